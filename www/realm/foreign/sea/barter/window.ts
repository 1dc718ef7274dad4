import { html, type Markup, on } from '../../../../core/markup'
import { koreaKneels } from '../../../../core/reign/later-jin'
import { doneWith, shownDeed } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { modal } from '../../../../core/shell/windows'
import { forgetWith, S } from '../../../../core/state'
import { MONGOL_LANDS } from '../../../../military/marches/gates'
import { jinBroken } from '../../../../military/raids/later-jin'
import { whyNoDealings } from '../../../../military/war/targets/dealings'
import { opening } from '../../../buildings/trade/routes'
import { silkShips } from '../../../buildings/trade/silk-ships'
import { backToPanel } from '../../../provinces/relief/soothing'
import { dominionOf, domKey } from '../../names'
import { type DealKind, isWatched, trade, whyNoDeal } from './deals'
import { grainPrices, hasTraded, shipsSent, silkGain } from './market'

// The market of one land. The Later Jin has none; peace in secret opens a back door to it.

interface Offer {
  kind: DealKind
  name: string
  hint: string
  silver?: number
  said: string
}

/** whose market the open window shows */
let visited = ''
forgetWith(() => {
  visited = ''
})

const DONE = '本季互市已毕，下季再来。'
const isHostileJin = (land: string): boolean => land === '后金' && !S.flags.jianzhouFallen && !dominionOf(land)

export function openBarter(place: string): void {
  const land = place === '建州' ? '后金' : place
  const why = whyNoDealings(land)
  if (why) return tip(why)
  visited = land
  if (!isHostileJin(land)) return showMarket(land)
  if (S.flags.jianPeace) showBackDoor(land)
  else showClosedMarket(land)
}

function showMarket(land: string): void {
  const { famine } = grainPrices()
  const mood = famine ? html`<b class="down">方今灾荒，粮价腾贵。</b>` : S.quarter === 4 ? '冬月粮贵。' : '粮价平。'
  const done = hasTraded(land)
  modal({
    kind: 'barter',
    owner: land,
    title: `互市 · ${land}`,
    size: 'small',
    look: 'barter',
    lit: land,
    refresh: () => openBarter(land),
    body: html`<p class="read">以货易货，互通有无。行情随时势而变——${mood}</p>
      ${land === '土默特部' && !jinBroken() && html`<p class="entry red">土默特首鼠两端——市易之利，须防其转输建州。</p>`}
      ${done && html`<p class="entry"><b>${DONE}</b></p>`}
      ${offersOf(land).map((offer) => deed(offer, done ? DONE : ''))}`,
  })
}
const deed = ({ kind, name, hint, silver }: Offer, done: string): Markup => {
  const whyNot = done || whyNoDeal(kind, silver)
  return shownDeed(on('barterDo', kind), { name, hint: (!done && whyNot) || hint, whyNot })
}

function offersOf(land: string): Offer[] {
  if (isHostileJin(land)) return S.flags.jianPeace ? [smuggling()] : []
  const { sell, buy } = grainPrices()
  return [
    {
      kind: 'sell',
      name: `卖粮三十万石（国库+${sell}万）`,
      hint: `粮-30万石 → 国库+${sell}万两。余粮换银，济太仓之急`,
      silver: sell,
      said: `粜粮三十万石于${land}，得银${sell}万两。`,
    },
    {
      kind: 'buy',
      name: `籴粮三十万石（国库-${buy}万）`,
      hint: `国库-${buy}万两 → 粮+30万石。银钱换粮，备荒备战`,
      silver: buy,
      said: `发帑${buy}万两，籴粮三十万石入仓。`,
    },
    ...speciality(land),
  ]
}

function speciality(land: string): Offer[] {
  if (MONGOL_LANDS.includes(land)) {
    const said = '茶马互市两利：易得上驷数百匹，藩部献马谢恩。'
    return [{ kind: 'horse', name: '以茶易马（国库-15万）', hint: '→ 军心+3、藩部+4。茶马两利，藩部日渐亲厚', said }]
  }
  if (land === '朝鲜') {
    const said = `朝鲜${koreaKneels() ? '商船绕海来，易得' : '贡船至，进'}老参数斤、东珠一斛——参汤进补，龙体稍康。`
    return [{ kind: 'ginseng', name: '易东珠老参（国库-10万）', hint: '→ 精力+4、外夷+2。人参补气，龙体甚宜', said }]
  }
  if (domKey(land) === '苦夷岛') {
    const said = '舟至苦夷岛，以米布易貂皮、海东青——绝域小市，利薄而风土奇。'
    return [{ kind: 'sable', name: '易貂皮海东青（粮-10万石）', hint: '→ 国库+8万两、外夷+1。绝域小市，利甚微薄', said }]
  }
  return opening() < 2 ? [] : [silk(land)]
}
function silk(land: string): Offer {
  const silver = silkGain(land)
  const most = silkShips()
  const japan = land === '日本'
  return {
    kind: 'silk',
    name: `绸缎瓷器易银（国库+${silver}万）`,
    hint: `→ 国库+${silver}万两、外夷+2。${japan ? '长崎之市，白银所聚' : '海舶所至，白银内流'}——本季丝绸船已发${shipsSent()}/${most}艘（风浪船料所限，每季至多${most}艘）`,
    silver,
    said: japan ? `唐船入长崎，易白银${silver}万两而归——锁国之邦，利之所在。` : `绸缎瓷器下番舶，白银${silver}万两入库——海利之厚如此。`,
  }
}

// ---- the Later Jin

function smuggling(): Offer {
  const risk = isWatched() ? '厂卫严密，事机不泄' : '厂卫不密，敌得粮而势稍振（敌势+2%）'
  const leak = isWatched() ? '幸厂卫严密，事机未泄。' : '「粒米出塞，饱彼饿敌！」敌得粮，势稍振。'
  return {
    kind: 'secret',
    name: '粜粮密渠三十万石（国库+22万）',
    hint: `粮-30万石 → 国库+22万两，文官-2。${risk}`,
    said: `粜粮三十万石于密渠，得银二十二万——然清流已有微词：${leak}`,
  }
}

function showClosedMarket(land: string): void {
  modal({
    kind: 'barter',
    owner: land,
    title: `互市 · ${land}`,
    size: 'small',
    look: 'barter',
    lit: land,
    refresh: () => openBarter(land),
    body: html`<p class="read">辽边诸市久闭。开原、抚顺的市圈里长了荒草，验马的石槽还在，没有人敢去喂马。粒米寸铁，例不得出塞。</p>
      <p class="entry">欲通边市，必先遣使议和。密使一成，密渠自开——然资敌之实，清议难容。</p>`,
    acts: html`<button class="btn told" ${on('closeMarket')}>闭市困敌，正合我意<small>维持粮禁</small></button>
      <button class="btn main" ${on('envoyAct', land)}>转议遣使缓兵</button>`,
  })
}
export const closeMarket = (): void => backToPanel(visited)

function showBackDoor(land: string): void {
  const done = hasTraded(land)
  modal({
    kind: 'barter',
    owner: land,
    title: `边市密渠 · ${land}`,
    size: 'small',
    look: 'barter',
    lit: land,
    refresh: () => openBarter(land),
    body: html`<p class="read">密使既通，海上有船肯走夜路。粮包不写字号，船户不问收货的是谁，只问银子当面点不点。</p>
      ${!isWatched() && html`<p class="entry red">厂卫羸弱，密渠之事恐难尽掩。</p>`}
      ${done && html`<p class="entry"><b>本季密市已毕。</b></p>`}
      ${deed(smuggling(), done ? '本季密市已毕。' : '')}
      <p class="note down">三十万石，够八旗吃过一个冬天。来年他们骑马来谢，走的未必是这条渠。</p>`,
  })
}

// ----

export function barterDo(kind: DealKind): void {
  const offer = visited && !hasTraded(visited) && offersOf(visited).find((each) => each.kind === kind)
  if (!offer) return
  const why = whyNoDeal(kind, offer.silver)
  if (why) return tip(why)
  trade(visited, kind, offer.silver)
  S.log.push(`互市·${visited}：${offer.said.split(/——|。/)[0]}`)
  doneWith({ said: offer.said, ms: 3600 }, () => backToPanel(visited))
}
