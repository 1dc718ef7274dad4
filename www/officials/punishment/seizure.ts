import { html, type Markup } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { tlv } from '../../core/saves/record'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { rewards } from '../../core/videos/reward'
import { deedButton, deeds } from '../dossier/deed'
import { seaLordFirst } from '../leaving/sea-lord/revolt'
import { atCourt, avgGraft } from '../offices/at-court'
import { partyOf } from '../offices/parties'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { outOfReach } from '../register/sea-lord'
import { isOnFile } from '../register/secret-file'
import { dlgImpeachLine } from '../voices/speaking'
import { _seizeCalc, isBlessed } from './estimate'
import { inPerson } from './face'
import { graftActDo, graftJail, isFounded, tooWeak } from './seizing'

// Before a house is seized, the emperor reads what it will bring and what it will cost him.

const KNOWN_TO_ALL = 40
const WORTH_IT = 25
/** He reads men, or the secret police have searched the court for him. */
export const readsMen = (): boolean => tlv('ren') >= 1 || S.talents.some(({ id }) => id === 'zhiren') || !!S.flags.miFang
const canTell = (official: OfficialRecord): boolean => isOnFile(official) || readsMen()

export function whyNoSeizure(official: OfficialRecord): string {
  const { graft = 25 } = official
  const away = outOfReach(official, '抄家')
  if (away) return away
  if (graft < KNOWN_TO_ALL && !canTell(official)) return '无密访卷宗，亦无知人之明——不可凭空抄家。宜先厂卫密访，或待贪墨昭著。'
  if (graft < WORTH_IT && !isOnFile(official)) return '其人贪墨未著，抄之恐清议哗然——非蠹国之甚，不可轻籍。'
  if (S.authority < 35) return '权威不足（须≥35）：六科给事中封还诏书，抄家之旨出不了皇城。'
  return S.intel < 20 ? '厂卫羸弱（须≥20）：缇骑不足，抄家之旨无人执行——宜先振厂卫。' : ''
}

const offered = deeds({
  graftAct: (official) => ({
    name: '抄家问罪',
    hint: '这不是白得的银子：籍没有限、同党衔恨、清议汹汹——先看后果再下旨',
    danger: true,
    whyNot: whyNoSeizure(official),
    act() {
      if (!seaLordFirst(official, '抄家')) raise('seizure', official.id, dlgImpeachLine(official))
    },
  }),
})
export const { graftAct } = offered
export const seizureBlock = (official: OfficialRecord): Markup | false => deedButton('graftAct', official)

function seizure(id: string, plea: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official) return
  const { seize0 } = _seizeCalc(official)
  const why = tooWeak()
  return {
    tag: '诏狱 · 籍没',
    title: `抄家问罪 · ${official.name}`,
    picture: '', // what it costs must fit beside the answers
    speaker: inPerson(official),
    body: consequences(official, plea),
    answers: [
      { t: '即行籍没', hint: `内帑+${seize0} · 承担上述后果——缇骑夜出，抄没立竟`, why, also: () => graftActDo(id) },
      {
        t: '收系候鞫 · 先鞫后抄',
        hint: '下狱不即抄——三法司会勘赃实而后籍没（同额，勘实才入）：同党忠−2、文官不损——依法查抄，清议无词',
        why,
        also: () => graftJail(id),
      },
      {
        t: '看广告 · 缇骑尽数清点',
        hint: `广告之间，中饱无所容——内帑实入加倍（+${fmtN(seize0 * 2)}），即行籍没`,
        ad: 'watchAdSeize',
        why,
        also: () => graftActDo(id, true),
      },
      { t: '再议', closing: true, also: () => ops.openOfficial(id) },
    ],
  }
}

function consequences(official: OfficialRecord, plea: string): Markup {
  const { name, graftAcc = 0 } = official
  const { gross, seize0, skim, chainK, n } = _seizeCalc(official)
  const founded = isFounded(official)
  const party = partyOf(official)
  const hoard =
    graftAcc >= 5 ? `历年赃私累积约 ${Math.round(graftAcc)} 万——家资系于任上多年，新进之官家资几何？` : '任日尚浅，家资无多——大鱼须养肥再抄'
  const court = party === '宦官' ? '宦官系' : '文官'
  return html`<p class="read">请慎思后果。抄得来银子，抄不来人心。</p>
    ${plea && html`<p class="read">旨意未下，${name}已知事发，${atCourt(official) ? '当堂' : '先对来人'}自陈：${plea}</p>`}
    ${isOnFile(official) && html`<p class="down">赃证在册（密录）——按图拿问，清议无可驳</p>`}
    <ul class="note">
      <li>· 卷宗估产约 <b>${gross}</b> 万两（${hoard}）</li>
      <li>· 缇骑胥吏过手中饱约 ${skim} 万（百官贪墨均 ${Math.round(avgGraft())}——吏治愈浊，中饱愈狠），内帑实入约 <b>${seize0}</b> 万${n > 0 && `，本季第 ${n + 1} 抄——墨吏闻风移产，抄获转薄（×${chainK}）`}</li>
      <li>· ${name}下诏狱待罪，其职阙员</li>
      <li>· <b>${party}</b>同党忠挫——<b>有实证 −2 / 无实据 −6</b>（赃证在册者按图拿问，清议无可驳；无据而抄，人人自危）；衔恨过甚，其党或交章反扑</li>
      <li>· ${isBlessed() ? '「皇恩浩荡」之季，外廷不怨' : `${court}${founded ? '微有怨言' : '好感大降'}`}；厂卫耳目−5</li>
      <li>· 民心略快（+2）；${founded ? '蠹国昭著，皇威微振（+1）' : html`<span class="down">其人贪墨未至极蠹，清议必攻「妄杀」，皇威−4</span>`}</li>
      <li>· 同朝墨吏略知敛迹（贪墨−1），然怨毒更深，非长久之计</li>
    </ul>`
}
scenes({ seizure })

rewards({ watchAdSeize: { slot: '抄没尽录 · 内帑加倍', unwatched: '广告未观毕，抄家如常例。' } })

declare module '../../core/state' {
  interface Flags {
    /** the secret police have searched the court for graft */
    miFang: 1 | boolean
  }
}
