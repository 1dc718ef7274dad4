import { chance } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { reported } from '../../../core/reign/reported'
import { gain, loss, S } from '../../../core/state'
import { mostGraft } from '../../../officials/register/hearts'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'
import { inDroughtBelt } from '../land/course'
import { countRelief, endDisaster } from '../land/relieved'
import type { ProvinceRecord } from '../province'
import { envoyOf, type Forecast, forecast, type ReliefPlan } from './plan'

// Relief goes out: some of it arrives, some makes officials richer, and with luck a disaster eases.

/** What the player is told. */
export function giveRelief(plan: ReliefPlan, province: ProvinceRecord): string {
  const { name } = plan
  const sent = forecast(plan)
  const { silver, grain, energy, rate, arrives } = sent
  const wasStruck = !!province.disaster
  const skimmed = Math.round(silver * rate)
  const envoy = envoyOf(plan)
  if (envoy) gain(envoy, 'loyalty', 2)
  if (plan.mode === 'changwei') {
    loss(S, 'intel', 5)
    loss(S, 'wenguan', 2)
  }
  fatten(name, envoy, skimmed)
  S.treasury -= silver
  S.grain -= grain
  S.energy -= energy

  const wasted = arrives <= 3 && chance(0.45)
  const told = wasted ? enrage(name, province, arrives) : [...relieve(plan, province, sent), account(plan, envoy, arrives, skimmed)]
  S.log.push(`赈${name}：太仓${silver}粮${grain} · 到民${arrives}成`)
  countRelief(name)
  const { morale, unrest } = reported(name, province)
  const { disaster, disasterLv = '较轻' } = province // whoever brings relief sees what its officials hide
  const left = disaster ? ` · 灾：${disaster}（${disasterLv}）` : wasStruck ? ' · 灾签已清' : ''
  return `${told.join('')}<br>本省民心 ${Math.round(morale)} · 动乱 ${Math.round(unrest)}${left}`
}

/** Silver that passes through hands: five men are the richer for it. */
function fatten(province: string, envoy: OfficialRecord | undefined, skimmed: number): void {
  const near = S.officials.filter((official) => isFree(official) && (official.post === province || official === envoy || chance(0.08)))
  for (const official of near.slice(0, 5)) gain(official, 'graft', 2 + Math.floor(skimmed / 25), mostGraft(official))
  if (envoy && envoy.graft >= 40 && chance(0.35)) gain(envoy, 'graft', 4, mostGraft(envoy))
}

/** Relief in name only is worse than none. */
function enrage(name: string, province: ProvinceRecord, arrives: number): string[] {
  gain(province, 'unrest', 6)
  loss(province, 'morale', 4, 10)
  loss(S, 'people', 2)
  loss(S, 'authority', 2)
  if (name === '陕西' && S.shaanxi < 4) gain(S, 'shaanxi', 0.5, 5)
  return [`赈银大半入私囊（到民仅约${arrives}成）——饥民焚香无望，反怨朝廷「徒有赈名」。皇威受损。`]
}

function relieve(plan: ReliefPlan, province: ProvinceRecord, { silver, grain, rate, arrives }: Forecast): string[] {
  const { name, heavy, mult } = plan
  const told = province.disaster ? [ease(name, province, mult, silver, grain, arrives), mend(province, arrives)] : ['发粟赈贫，民心稍安。']
  told.push(shelter(province, silver, grain, rate))
  loss(province, 'unrest', Math.max(0, Math.round(10 * mult * (1 - rate * 0.7)) - (arrives <= 3 ? 4 : 0)), 5)
  gain(province, 'morale', Math.max(2, Math.round(7 * (1 - rate) * mult)))
  gain(S, 'people', Math.max(0, Math.round((heavy ? 5 : 4) * mult * (1 - rate * 0.85))))
  if (name === '陕西' && S.shaanxi > 0 && arrives >= 5) {
    S.shaanxi = fmtN(Math.max(0, S.shaanxi - (arrives >= 7 ? 1 : 0.5)))
    told.push('关中闻赈，啸聚者略散。')
  }
  return told
}

// ---- the disaster

const LEVELS = ['较轻', '中等', '严重'] as const
const levelOf = ({ disasterLv }: ProvinceRecord): number => Math.max(0, LEVELS.indexOf(disasterLv as '较轻'))

/** How many tenths must arrive before a disaster eases at all. */
export function needed(name: string, province: ProvinceRecord): number {
  const level = levelOf(province)
  return level === 2 || (level === 0 && inDroughtBelt(name, province)) ? 5 : 4
}
/** by how many levels relief of this size eases it */
export function steps(mult: number): 0 | 1 | 2 {
  if (mult <= 0.5) return 0
  return mult < 2 ? 1 : 2
}

const EASED = {
  1: ['', '赈济继进，灾情由中转轻——庆父未去，仍须一赈方可告靖。', '赈济稍见起色，灾情由重转中——然饿殍载道，亟须再赈。'],
  2: ['', '', '厚赈立效，灾情由重骤轻——然庆父未去，仍须一赈方可告靖。'],
} as const

function ease(name: string, province: ProvinceRecord, mult: number, silver: number, grain: number, arrives: number): string {
  const dry = inDroughtBelt(name, province)
  const level = levelOf(province)
  if (silver >= 30 && grain >= 40 && arrives >= 5 && chance(0.4)) {
    endDisaster(province)
    return dry ? '重赈立效，连旱终得甘霖——灾情告靖，疮痍渐复。' : '重赈立效，灾情告靖，饥民稍安。'
  }
  if (arrives < needed(name, province)) {
    const stays = `银粮已发，灾情仍${level === 2 ? '重' : LEVELS[level]}——到民无几，杯水车薪。`
    return dry ? `${stays}连旱多年，非厚赈连赈不足以回天年。` : stays
  }
  const by = steps(mult)
  if (!by) return `银粮已发——薄赈只抚得民心，灾情仍${LEVELS[level]}，不足以降等。`
  if (level >= by) {
    province.disasterLv = LEVELS[level - by]!
    return EASED[by][level]!
  }
  endDisaster(province)
  if (by === 1) return dry ? '连旱多年，终得甘霖——灾情告靖，疮痍渐复。' : '灾情告靖，饥民稍安。'
  return dry ? '厚赈立效，连旱终得甘霖——灾情告靖。' : '厚赈立效，灾情告靖，饥民稍安。'
}
function mend(province: ProvinceRecord, arrives: number): string {
  if (!province.ruin || arrives < 5) return ''
  loss(province, 'ruin', 6)
  if (!province.ruin) delete province.ruin
  return '赈使所至，招抚流散——地方疮痍稍平。'
}

// ---- those on the roads

function shelter(province: ProvinceRecord, silver: number, grain: number, rate: number): string {
  const { refugees = 0 } = province
  const saved = fmtN(Math.min(refugees, (grain * 0.25 + silver * 0.1) * (1 - rate * 0.7)))
  if (saved <= 0) return ''
  province.refugees = fmtN(Math.max(0, refugees - saved))
  gain(province, 'morale', 2)
  return `<br>赈棚之下，流民得活 ${saved} 万（册上尚余 ${province.refugees} 万）——活一人即省一分乱萌。`
}

function account({ mode }: ReliefPlan, envoy: OfficialRecord | undefined, arrives: number, skimmed: number): string {
  const escort = { court: '', changwei: '（厂卫）', army: '（边军）' }[mode]
  return [
    `到民约${arrives}成${envoy ? `（钦差${envoy.name}）` : ''}${escort}。`,
    skimmed >= 8 && `中饱约${skimmed}万两，墨吏私囊又厚一分。`,
    arrives <= 5 && '清议侧目：赈名在官，利归胥吏。',
  ]
    .filter(Boolean)
    .join('')
}
