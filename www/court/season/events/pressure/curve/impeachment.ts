import { chance } from '../../../../../core/random'
import { flagsHold } from '../../../../../core/saves/check'
import { number } from '../../../../../core/saves/shapes'
import { type Scene, scenes } from '../../../../../core/shell/scene'
import { loss, S } from '../../../../../core/state'
import { inTurn } from '../../../../../core/wordings'
import { _DP } from '../../../../../military/minds/record'
import { _inOffice, atCourt } from '../../../../../officials/offices/at-court'
import { whoIsChiefNow } from '../../../../../officials/register/cabinet'
import { cvAdd } from '../../../../../officials/register/career'
import { moveLoyalty } from '../../../../../officials/register/hearts'
import { vacateOffice } from '../../../../../officials/register/leaving'
import { nameOf } from '../../../../../officials/register/names'
import type { OfficialRecord } from '../../../../../officials/register/official'
import { freeOfficial } from '../../../../../officials/register/out-of-office'
import { askFirst, type Turn, turnedOut } from '../turn'

// When the parties are hot, all censors at once go for the first minister.

const HOT = 60
const INFORMED = 45

export function impeachChief(turn: Turn): void {
  const chief = freeOfficial(S.neigeId)
  if (!chief || !atCourt(chief) || turn.taken || S.partyHeat < HOT || (S.flags._dgYr ?? 0) >= S.year || !chance(0.22 * _DP().mockK)) return
  S.flags._dgYr = S.year
  askFirst(turn, 'press-impeachment', chief.id, Math.round(S.partyHeat), S.intel)
}

const SIGNED = [
  '第九款与第四款一字不差，想是两处分抄，没有对过。',
  '列名四十七人，有一人三月前已经病故。他的门生说，先生若在，必定署名。',
  // 换气 · 念到第七款停下来 · 首辅替他接了下一句
  '领衔的给事中念到第七款，停下来换了口气，首辅替他把下一句接了上来。',
  // 旧过 · 六款他上月自己请过处分 · 那便算招了
  '十二款里有六款，首辅上月已自请处分。都察院说：那便算他招了。',
  // 昧死 · 末一位年轻御史把两个字描了两遍 · 他母亲昨日进京
  '疏末照例写着「昧死以闻」。末一位署名的御史最年轻，把「昧死」二字描了两遍。',
  '末一款是「貌似恭谨」。首辅看完抄本，恭谨地说，这一款他不辩。',
]
/** `heat` and `intel` as they stood when the censors signed. */
function impeachment(id: string, heat: number, intel: number): Scene | undefined {
  const chief = S.neigeId === id && freeOfficial(id)
  if (!chief) return
  const isInformed = intel >= INFORMED
  return {
    tag: '都察院 · 弹章',
    title: '科道合疏攻首辅',
    must: true,
    body: `六科十三道合疏，劾首辅<b>${nameOf(chief)}</b>（${chief.faction || '其党'}）十二罪。${inTurn(SIGNED)}\n烈度 ${heat}。各党都在记账：谁署了名，谁那天告了病。`,
    answers: [
      {
        t: '彻查到底，倒此阁',
        hint: isInformed ? '耳目既周——首辅罢、其党势衰：烈度-12 · 皇威+3 · 国本-4' : '耳目不足45——恐查无实据，反受其噬',
        change: isInformed ? { partyHeat: -12, authority: 3 } : { partyHeat: 6 },
        also: () => (isInformed ? topple(chief) : missed()),
      },
      {
        t: '留中不发，温谕首辅',
        hint: '首辅感戴（其党忠+3）· 清议哗然：烈度+4 · 国本-3',
        change: { partyHeat: 4 },
        also() {
          moveLoyalty(chief, 10)
          moveParty(chief, 3)
          loss(S, 'guoben', 3)
        },
        log: '弹章留中，首辅感戴',
        said: `${nameOf(chief)}捧着温谕哭了一场。当夜弹章的抄本满城可买，二十文一份，比邸报好卖。（其党忠+3、烈度+4、国本-3）`,
        ms: 4800,
      },
      {
        t: '两造各杖三十，都给我闭嘴',
        hint: '烈度-4 · 文官-2 · 两造俱怨——和稀泥的账，青史记着',
        change: { partyHeat: -4, wenguan: -2 },
        also() {
          for (const official of S.officials.filter(_inOffice)) moveLoyalty(official, -1)
        },
        log: '弹章两罚',
        said: '两边各杖三十，数目不多不少。朝上果然静了；散朝时，两边的人走了同一道门，谁也不扶谁。（烈度-4、文官-2、百官忠-1）',
        ms: 4800,
      },
    ],
  }
}
scenes({ 'press-impeachment': impeachment })

function moveParty({ faction }: OfficialRecord, by: number): void {
  for (const mate of faction ? S.officials.filter(_inOffice) : []) if (mate.faction === faction) moveLoyalty(mate, by)
}

function topple(chief: OfficialRecord): void {
  const name = nameOf(chief)
  moveLoyalty(chief, -15)
  moveParty(chief, -4)
  loss(S, 'guoben', 4)
  vacateOffice(chief.id, [], '科道交劾')
  chief.pos = '革职闲住'
  cvAdd(chief, '科道合疏交劾，罢首辅')
  const next = whoIsChiefNow(chief.id) || '新首辅赴【官员·内阁】廷推。'
  turnedOut(`${name}褫职出都，行李只有两车，验的人数了三遍。（烈度-12、皇威+3、国本-4）${next}`, 5200, `倒阁：${name}罢`)
}
function missed(): void {
  loss(S, 'guoben', 2)
  turnedOut('十二罪查了一月，一款也坐不实。领衔的言官当廷受杖，首辅在旁替他求情，求得很大声。（烈度+6、国本-2）', 5200, '倒阁不成，言官被杖')
}

flagsHold({ _dgYr: number })
declare module '../../../../../core/state' {
  interface Flags {
    /** the year in which the first minister was last impeached */
    _dgYr: number
  }
}
