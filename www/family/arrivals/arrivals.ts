import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, reigning, S } from '../../core/state'
import { sundry } from '../../core/sundries'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial, livingOfficial } from '../../officials/register/out-of-office'
import type { ConsortRecord } from '../person'
import { CONSORT_BIOS, SEASON_REPORTS } from './texts'

// What a quarter's settlement raises by its date, and the western scholar who is paid by the quarter.

/** Called once by every settlement, before the quarter advances. */
export function _v296Seasonal(report: Report): void {
  if (!reigning() || S.dead || southernScenario()) return
  if (S.flags._keqingTang === 1) payAdviser(report)
  if (S.year >= 1633 && !S.flags._liurushi) {
    S.flags._liurushi = 1
    raise('liurushi')
  }
  if (S.year >= 1639 && !S.flags._chenyy) {
    S.flags._chenyy = 1
    raise('chenyy')
  }
  if (S.seaOpen >= 2 && !S.flags._keqingTang) {
    S.flags._keqingTang = adviser() ? 'offered' : 'gone'
    if (adviser()) raise('tangr')
  }
}

const adviser = (): OfficialRecord | undefined => livingOfficial('tangr')

function payAdviser(report: Report): void {
  if (!adviser()) S.flags._keqingTang = 'gone'
  else if (S.treasury < 1) {
    S.flags._keqingTang = 'stopped'
    loss(S, 'foreign', 2)
    tip('太仓告罄，客卿俸银不继——汤若望辞馆归历局。（外夷-2）', 4200)
  } else {
    sundry(report, '客卿俸银', { treasury: -1 })
    gain(S, 'foreign', 0.3) // makes a point in some quarters
  }
}

// ---- the three memorials

const liurushi = (): Scene => ({
  tag: '宫闱',
  title: '柳如是及笄',
  body: SEASON_REPORTS.liurushi,
  answers: [
    {
      t: '诏选入宫',
      hint: '后宫+4 · 民心-1——清议或讥',
      change: { harem: 4, people: -1 },
      also: () => takeConsort({ id: 'hz_liurushi', name: '柳如是', favor: 55, portrait: 'hf_liurushi' }),
      said: '柳氏入宫，册为贵人——江南士林，啧啧称羡。（后宫+4 · 民心-1）',
      ms: 4600,
    },
    {
      t: '成人之美 · 赐婚钱谦益',
      hint: '文官+2 · 后宫-1——绛云楼一段佳话',
      why: !freeOfficial('qian') && (livingOfficial('qian') ? '钱谦益身在狱中，此婚无从赐起。' : '钱谦益已故，此婚无从赐起。'),
      change: { wenguan: 2, harem: -1 },
      said: '赐婚钱谦益——白发红颜，江左传为「佳话」，清议颇有讥之，然东林感陛下之厚。（文官+2 · 后宫-1）',
      ms: 4800,
    },
    { t: '不纳', hint: '各安其分', said: '陛下置之——柳氏之姻缘，自有其去处。', ms: 3000 },
  ],
})
const chenyy = (): Scene => ({
  tag: '宫闱',
  title: '陈圆圆及笄',
  body: freeOfficial('wu') ? SEASON_REPORTS.chenyy : SEASON_REPORTS.chenyy.replace('有一位辽东骁将', '有人'),
  answers: [
    {
      t: '诏选入宫',
      hint: '后宫+4 · 民心-1',
      change: { harem: 4, people: -1 },
      also: () => takeConsort({ id: 'hz_chenyy', name: '陈圆圆', favor: 58, portrait: 'hf_lady_3' }),
      said: '陈氏入宫，册为贵人——田弘遇以进献有功，益骄。（后宫+4 · 民心-1）',
      ms: 4600,
    },
    {
      t: '赐婚吴三桂 · 以结骁将',
      hint: '军心+3 · 边将感奋',
      why: !freeOfficial('wu') && (livingOfficial('wu') ? '吴三桂身在狱中，此婚无从赐起。' : '吴三桂已故，此婚无从赐起。'),
      change: { army: 3 },
      said: '诏以陈氏赐吴三桂——三桂拜恩，泣誓效死疆场。辽将闻之，皆言陛下知兵。（军心+3）',
      ms: 4800,
    },
    {
      t: '不纳 · 亦不许外戚进献',
      hint: '文官+1——杜渐防微',
      change: { wenguan: 1 },
      said: '陛下却之，并申饬田氏——外戚进献之风，自此稍戢。（文官+1）',
      ms: 4200,
    },
  ],
})
const tangr = (): Scene => ({
  tag: '市舶 · 客卿',
  title: '客卿汤若望',
  body: SEASON_REPORTS.tangr,
  answers: [
    {
      t: '聘为客卿',
      hint: '每季国库-1万俸银 · 外夷观感逐季渐长 · 即日军心+2 外夷+3',
      change: { army: 2, foreign: 3 },
      also: hireAdviser,
      said: '诏聘汤若望为客卿——钦天监侧设客卿馆，泰西之学自此有司。（每季俸银一万自国库出，外夷观感渐长）',
      ms: 4800,
    },
    { t: '婉拒', hint: '清议不饶——且缓（后不再提）', said: '事且搁置——汤若望退归历局，神色黯然。', ms: 3000 },
  ],
})
scenes({ liurushi, chenyy, tangr: () => adviser() && tangr() })

function takeConsort(consort: Omit<ConsortRecord, 'title' | 'bio'> & { id: keyof typeof CONSORT_BIOS }): void {
  if (S.haremLadies.some(({ id }) => id === consort.id)) return
  S.haremLadies.push({ ...consort, title: '贵人', bio: CONSORT_BIOS[consort.id] })
}
function hireAdviser(): void {
  const scholar = adviser()
  S.flags._keqingTang = scholar ? 1 : 'gone'
  if (!scholar) return
  scholar.loyalty = Math.min(100, (scholar.loyalty || 75) + 5)
  scholar.pos = scholar.pos.replace('历局译士', '历局客卿')
}

declare module '../../core/state' {
  interface Flags {
    _liurushi: 1
    _chenyy: 1
    /** 1 while he is paid */
    _keqingTang: 'offered' | 1 | 'stopped' | 'gone'
  }
}
