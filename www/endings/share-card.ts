// How the picture looks that a player shows around after an ending.
export const _WAR_CARD_STYLE = {
  victory: { background: '#f3e6c8', ink: '#5a3210', accent: '#8a1f14', seal: '中兴令主', sealColour: '#a0191f', title: '中 兴 战 报' },
  defeat: { background: '#e8e2d5', ink: '#3a3a3a', accent: '#4a4a4a', seal: '史笔存鉴', sealColour: '#4a4a4a', title: '国 殇 战 报' },
  nm: { background: '#e2e9dc', ink: '#2f4a35', accent: '#3a5f46', seal: '半壁江山', sealColour: '#3a5f46', title: '残 明 战 报' },
}

const _WAR_CARD_VICTORY = `zx zxnm fuliao dingkou kaihai shengshi chanwei shoucheng zhisheng zhimian jingui pingmo fuchao weihai liwan
  nm_dzx nm_zz nm_pianan liting dayuan yuanmai zaihun mobeijing`.split(/\s+/)
const _WAR_CARD_NM = 'nm hg lw zw nm_fall nm_betray nm_captive'.split(' ')

export function cardStyleOf(eid: string): keyof typeof _WAR_CARD_STYLE {
  if (_WAR_CARD_VICTORY.includes(eid)) return 'victory'
  return _WAR_CARD_NM.includes(eid) || eid.startsWith('nm_') ? 'nm' : 'defeat'
}
