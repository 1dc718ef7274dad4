import { clamp } from '../../../core/keepers'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { priceList } from '../../../core/shell/price-list'
import { closeModal, modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { plainName } from '../../map/names'
import { obeys } from '../land/direct-lands'
import { _ensureProv } from '../relief/record'
import { backToPanel } from '../relief/soothing'
import { clanRichK, clanSum, deal, harshLeft, hasActed, resent, type Way, whyNoLevy, whyNotDealt } from './clans'
import { close } from './order'

// Where the emperor deals with a province's great families, or with the richest of the realm.

const LABELS = { fu: '安抚结欢', zheng: '加征收余', cheng: '惩治夺产' } as const

const byWealth = (province: string, words: readonly [string, string, string, string]): string => {
  const rich = clanRichK(province)
  return words[rich >= 1.6 ? 0 : rich >= 1.1 ? 1 : rich >= 0.8 ? 2 : 3]
}
const hints = (province: string): Record<Way, string> => ({
  fu: '赐匾旌善、岁时常馈——族势+10、省民心+3、士绅+1',
  zheng: `派其捐输助饷——族势−12、省民心−3、士绅−2、动乱+3（${byWealth(province, ['江南膏腴之家，出油自厚', '殷实之族，尚可榨取', '中等人家，所出有限', '瘠薄之地，大族亦无多油水'])}）`,
  cheng: '籍其逾制之产、治其豪横之罪——族势−18、动乱+6、士绅−4、皇威+1。籍没之入亦视其家底厚薄',
})

export function showClan(name: string): void {
  const province = _ensureProv(name)
  if (!province) return tip('此地无册。')
  const acted = hasActed(name)
  const wealth = ['（此省膏腴，大族之富甲于天下）', '（此省尚称殷实）', '（此省中等人家）', '（此省瘠薄，大族亦无多油水）'] as const
  modal({
    kind: 'clans',
    owner: name,
    title: `${name} · 地方大族`,
    size: 'flanked',
    lit: name,
    refresh: () => showClan(name),
    back: () => backToPanel(name),
    body: html`<p class="read">县官三年一换，祠堂三百年不换。催粮要借他们的斗，修堤要借他们的人，借多了，便不知是谁在管这个县。</p>
      <p class="read">族势 <b>${province.clan ?? 50}</b>${byWealth(name, wealth)}</p>
      ${acted && html`<p class="entry">此地今季已行一事——恩威不可并施于一时。</p>`}
      <p class="entry note">一省一季只行一事；加征、夺产，天下一季至多两遣（尚余 ${harshLeft()}）。取过一回，下回便薄一分。</p>`,
    acts: html`<button class="btn" ${on('clanSeizeAll')} ${barred(whyNotAll())}>通饬天下捐输</button>
      ${!acted && (['cheng', 'zheng', 'fu'] as const).map((way) => wayButton(name, way))}`,
  })
}
function wayButton(name: string, way: Way): Markup {
  const why = whyNotDealt(name, way)
  const sum = `国库${way === 'fu' ? '−' : '+'}${clanSum(name, way)}万`
  return html`<button class="btn told ${way === 'cheng' && 'danger'}" ${on('clanAct', name, way)} ${barred(why)}>${LABELS[way]}（${sum}）<small>${why || hints(name)[way]}</small></button>`
}

export function clanAct(name: string, way: Way): void {
  if (!Object.keys(LABELS).includes(way)) return
  const why = whyNotDealt(name, way)
  if (why) return tip(why, 4200)
  const sum = deal(name, way)
  const times = S.provinces[name]!._clanN ?? 0
  const again = (text: string): string => (times > 1 ? text : '')
  const said = {
    fu: () => `${name}大族输诚——赐匾旌善，乡绅感戴（族势+10、民心+3）。`,
    zheng: () =>
      `派${name}大族捐输助饷——库入 ${sum} 万；豪右肉痛，怨声窃起（族势−12、民心−3、动乱+3）。${again(`此族已 ${times} 遣征派——家底渐薄，所出日少。`)}${resent()}`,
    cheng: () =>
      `缇骑入${name}，籍大族逾制之产——库入 ${sum} 万，豪右震怖（族势−18、动乱+6、皇威+1）。${again(`籍没 ${times} 遣——逾制之产渐罄，所得日薄。`)}`,
  }[way]()
  close(name, { said, log: `${name}大族：${LABELS[way]}`, ms: 4600 })
}

// ---- the richest of the realm

const ENERGY = 3
/** those worth asking, the richest first */
const askable = (): string[] => {
  const worth = (name: string): number => (clanRichK(name) * (S.provinces[name]!.clan ?? 50)) / 50
  return Object.keys(S.provinces)
    .filter((name) => obeys(name) && !hasActed(name) && (S.provinces[name]!.clan ?? 50) >= 35)
    .sort((a, b) => worth(b) - worth(a))
}
function whyNotAll(): string {
  return (
    whyNoLevy('everywhere') ||
    (!harshLeft() && '今季加征籍没已行两遣——缇骑不可四出无休。') ||
    (!askable().length && '天下大族或已俯首（族势不足三五）、或今季已行——无可再征之处。') ||
    tired(ENERGY)
  )
}
export function clanSeizeAll(): void {
  const why = whyNotAll()
  if (why) return tip(why, 4200)
  const asked = askable().slice(0, harshLeft())
  priceList(() => ({
    kind: 'clans everywhere',
    title: '通饬天下捐输',
    unit: '省',
    accounts: [{ name: '精力', held: S.energy }],
    entries: asked.map((name) => ({ id: name, name: plainName(name), prices: [] })),
    total: () => [ENERGY],
    brings: `太仓可入：${asked.map((name) => `${plainName(name)}+${clanSum(name, 'zheng')}万`).join('、')}。各省族势−12、民心−3、动乱+3；每省士绅−2。`,
    deed: '派捐',
    does: (provinces) => on('clanSeizeDo', provinces),
  }))
}
export function clanSeizeDo(provinces: string[]): void {
  const chosen = askable()
    .filter((name) => provinces.includes(name))
    .slice(0, harshLeft())
  const why = whyNotAll()
  if (why || !chosen.length) return tip(why || '尚未择定一省。', 4200)
  const { gentry } = S
  S.energy -= ENERGY
  const sums = chosen.map((name) => deal(name, 'zheng'))
  const total = sums.reduce((sum, each) => sum + each, 0)
  const names = chosen.map((name, i) => `${name}（+${sums[i]}万）`).join('、')
  const closed = resent()
  S.log.push(`通饬天下加征大族 ${chosen.length} 省`)
  clamp()
  ops.save?.()
  closeModal()
  ops.showMain?.()
  tip(
    `通饬天下捐输：缇骑分道，驰赴 ${names}——共征得 ${total} 万两入太仓。豪右肉痛，怨声窃起（各省族势−12、民心−3、动乱+3，士绅−${gentry - S.gentry}）。${closed && ` ${closed}`}`,
    5200,
  )
}
