import { stampNow } from '../../core/calendar'
import { type Change, change } from '../../core/effects'
import { chance } from '../../core/random'
import { tellAfterwards } from '../../core/shell/in-turn'
import { gain, loss, own, S } from '../../core/state'
import { signsFor } from '../../officials/offices/sender'
import { _isWuOfficial } from '../../officials/register/calling'
import { cvAdd } from '../../officials/register/career'
import { _demoteLoyHit, moveLoyalty } from '../../officials/register/hearts'
import { vacateOffice } from '../../officials/register/leaving'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial, isFree, livingOfficial } from '../../officials/register/out-of-office'
import { jail, release } from '../../officials/register/prison'
import { holdersOf } from '../../officials/register/provinces'
import { plainName } from '../../realm/map/names'
import { ease } from '../../realm/provinces/land/course'
import { countRelief } from '../../realm/provinces/land/relieved'
import { unpaid } from '../debate/grounds'
import type { Act, Deeds, FolderMemorial, Word } from './memorial'

// What a word in vermilion changes. Everything happens at once; what is found out later is only told later.

type Doing = { [D in Exclude<keyof Deeds, 'loyV'>]-?: (value: NonNullable<Deeds[D]>, memorial: FolderMemorial, by: Deeds) => void }
const DEEDS: Doing = {
  graftDown(by) {
    for (const official of S.officials.filter(isFree)) {
      official.graft ??= 25
      loss(official, 'graft', by)
    }
  },
  supplyUp(by) {
    for (const unit of unpaid()) gain(unit, 'supply', by)
  },
  supplyDown(by) {
    for (const unit of unpaid()) loss(unit, 'supply', by)
  },
  jail(id, { fake }) {
    const accused = freeOfficial(id)
    if (accused && fake) clearName(accused)
    else if (accused) jail(accused, '贪墨')
  },
  dismiss: (id) => sendHome(freeOfficial(id), '为御史所劾，革职闲住'),
  rangXian(id) {
    const official = freeOfficial(id)
    sendHome(official, '吏部题请让贤，诏准革职闲住')
    if (official) S.log.push(`贪墨让贤：${nameOf(official)}革职闲住`)
  },
  loyUp(id, _, { loyV = 0 }) {
    const official = livingOfficial(id)
    if (official) moveLoyalty(official, loyV)
  },
  relief(name, memorial) {
    loss(S.provinces[name]!, 'unrest', 8, 5)
    relieve(name, 4, memorial)
  },
  reliefHalf(name, memorial) {
    gain(S.provinces[name]!, 'unrest', 3)
    relieve(name, 2, memorial)
  },
  disVerify: verify,
  calm([name, by]) {
    const province = own(S.provinces, name)
    if (province) loss(province, 'unrest', by, 5)
  },
}

export function carryOut(memorial: FolderMemorial, [, , by = {}]: Act): void {
  const figures: Change = {}
  for (const [key, value] of Object.entries(by)) {
    if (key in DEEDS) (DEEDS[key as keyof Doing] as (value: unknown, memorial: FolderMemorial, by: Deeds) => void)(value, memorial, by)
    else if (key !== 'loyV') figures[key as keyof Change] = value as number
  }
  change(figures)
  if (memorial.fake && (by.relief || by.reliefHalf)) followTheSilver(memorial.prov!)
}

function sendHome(official: OfficialRecord | undefined, line: string): void {
  if (!official) return
  const resented = _demoteLoyHit(official)
  vacateOffice(official.id, [], '其人去任')
  official.pos = '革职闲住'
  moveLoyalty(official, -resented)
  cvAdd(official, line)
}

/** The charge was made up: he is free before the quarter is over, and everybody knows who believed it. */
function clearName(accused: OfficialRecord): void {
  const { loyalty } = accused
  jail(accused, '贪墨')
  release(accused)
  delete accused.crime
  accused.loyalty = loyalty
  change({ authority: -2, wenguan: -2 })
  S.flags._doneBoth = { ...S.flags._doneBoth, [`cc_tan_${accused.id}`]: stampNow() } // nor does the regular court try him for it
  const lesson = '然朝野皆知陛下误听，皇威-2、文官-2。耳目不聪，则真伪莫辨——厂卫宜振。'
  tellAfterwards(`后账：${nameOf(accused)}之狱乃构陷——三法司勘明无罪，人已释还。${lesson}`, 5200)
}

// ---- a stricken province

/** An exaggerated disaster does not grow smaller by silver. */
function relieve(name: string, comfort: number, { fake }: FolderMemorial): void {
  const province = S.provinces[name]!
  gain(province, 'morale', comfort)
  if (province.disaster && !fake) {
    ease(province)
    countRelief(name)
  }
  if (!fake) province._zouPraise = stampNow() // nobody gives thanks for what the officials kept
}
/** Whose name stands under what the province has asked for. */
function signerOf(province: string): { role: string; signer?: OfficialRecord } {
  const role = signsFor(province)
  return { role, signer: holdersOf(province, role)[0] }
}
/** The quarter's report will tell of it too: only the figures can have been false. */
export const isSevere = (name: string): boolean => S.provinces[name]!.disasterLv === '严重'

function verify(name: string, { fake }: FolderMemorial): void {
  const place = plainName(name)
  const { role, signer } = signerOf(name)
  if (!fake) {
    change({ people: -1 })
    const words = '灾情属实——赤地数百里，老弱转于沟壑。驳回之批，饥民悬望（民心-1）。灾仍未赈，宜速拨帑，迟则生变。'
    return tellAfterwards(`勘灾御史回奏：${place}${words}`, 5600)
  }
  change({ authority: 1 })
  const found = isSevere(name)
    ? `勘灾御史回奏：${place}灾情是实，册上的灾民却多是虚数。`
    : `勘灾御史回奏：${place}灾情并无其奏之甚——灾民不过数千，仓廪尚可支吾。`
  if (!signer) return tellAfterwards(`${found}邀赈者已去任，无从追究（皇威+1）。`, 5600)
  signer.graft ??= 25
  gain(signer, 'graft', 8, 92)
  cvAdd(signer, '赈灾虚报，为勘灾御史所劾，记过')
  tellAfterwards(`${found}${role}粉饰邀赈，着记过一次，弹章随至（皇威+1）。`, 5600)
}

/** Silver for a disaster that is none makes officials rich. Whoever has good eyes gets some of it back. */
function followTheSilver(name: string): void {
  const place = plainName(name)
  S.provinces[name]!._eaten = stampNow()
  change({ people: -2 })
  const found = isSevere(name) ? '灾民未见赈银' : '灾情并无其奏之甚'
  tellAfterwards(`后账：${place}${found}——帑银下去，大半饱了地方官胥。言官已有弹章在路上了。（民心-2）`, 4800)
  if (!chance(0.3 + S.intel / 300)) return
  const { role, signer } = signerOf(name)
  change({ treasury: 4, authority: 1 })
  if (signer) {
    gain(signer, 'graft', 10, 95)
    cvAdd(signer, '侵吞赈银，缇骑勘实，锁拿候讯')
    jail(signer, '侵吞赈银')
  }
  const taken = signer ? `，${role} ${nameOf(signer)} 锁拿候讯` : ''
  tellAfterwards(`缇骑核查：${place}赈银半入私囊——厂卫勘实，抄赃入库（太仓+4、皇威+1）${taken}。耳目既振，蠹吏知儆。`, 5600)
}

// ---- who is pleased by an approval

const APPROVES: readonly Word[] = ['准', '依议']
const PLEASED = { eunuch: '宦官', army: '军心', people: '民心', wenguan: '文官' } as const

/** Whoever is named in an approved memorial takes it for himself. Returns it as it is told: it comes on top of what the button said. */
export function please(memorial: FolderMemorial, [, word]: Act): string {
  if (!APPROVES.includes(word)) return ''
  const whom = pleasedBy(memorial)
  const moved = change({ [whom]: 1 })
  if (whom === 'army') for (const official of S.officials) if (isFree(official) && _isWuOfficial(official)) gain(official, 'loyalty', 1)
  return moved[whom] ? `${PLEASED[whom]}另+1` : ''
}
function pleasedBy({ from, title, text }: FolderMemorial): keyof typeof PLEASED {
  const source = from + title
  if (/司礼|东厂|太监|内臣|宦/.test(source)) return 'eunuch'
  if (/兵部|五军|总兵|都督|军门|卫所/.test(source)) return 'army'
  return /赈|饥|流民|抚恤/.test(source + text) ? 'people' : 'wenguan'
}
