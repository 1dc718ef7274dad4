import { _q4, _q4Now } from '../../../../../core/calendar'
import { change } from '../../../../../core/effects'
import { chance, pick } from '../../../../../core/random'
import { tip } from '../../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { gain, S } from '../../../../../core/state'
import { afresh, inTurn } from '../../../../../core/wordings'
import { strengthenJin } from '../../../../../military/raids/later-jin'
import type { ArmyUnit } from '../../../../../military/register/army'
import { lose, unitOf } from '../../../../../military/register/doors'
import { strengthen } from '../../../../../military/register/enemy'
import { armies, commanderOf, type Expedition, loseMen } from '../../../../../military/war/expedition'
import { zhengOutlawGo } from '../../../../../officials/leaving/sea-lord/revolt'
import { inPerson } from '../../../../../officials/punishment/face'
import { courtier } from '../../../../../officials/register/courtiers'
import { die } from '../../../../../officials/register/death'
import { moveLoyalty } from '../../../../../officials/register/hearts'
import { nameOf } from '../../../../../officials/register/names'
import type { OfficialRecord } from '../../../../../officials/register/official'
import { isFree } from '../../../../../officials/register/out-of-office'
import { isAtSeaOrInFujian, SEA_LORD } from '../../../../../officials/register/sea-lord'
import { _czMainReb, _czOn, _czQingAlive, leaderOf, noteWindow, rested, stir } from '../signs'

// A general who has won much and loves the throne little.

/** how many follow him when he goes, and how many go home when he is dead */
const FOLLOWERS = 1.2
const SCATTERED = 0.5

export function fearGeneral(): boolean {
  if (!_czOn('N5') || S.year < 1635 || !rested('bahu')) return false
  const proud = S.officials.filter((official) => isProud(official) && !isBrotherOfSeaLord(official))
  if (!proud.length) return false
  noteWindow('bahu')
  const official = pick(proud)
  official._idleQ = _q4Now() // nobody calls him excellent that year
  return raise('crisis-general', official.id)
}
/** His quarrels are the fleet's, and the fleet is spoken to through its lord. */
const isBrotherOfSeaLord = ({ id, name }: OfficialRecord): boolean => name.startsWith('郑芝') && id !== SEA_LORD
const isProud = (official: OfficialRecord): boolean => {
  const { postRole, campaign, ledArmy, merit = 0, loyalty = 50, _sinceQ } = official
  const hasJustLeft = _q4(_sinceQ) === _q4Now() // the ministry posted him this very morning
  return isFree(official) && (postRole === '总兵' || !!campaign || !!ledArmy) && merit >= 40 && loyalty < 55 && !hasJustLeft
}
const armyOf = (official: OfficialRecord): Expedition | undefined => armies().find((army) => commanderOf(army) === official)
/** Whoever is out on campaign is paid where his men come from. */
function landOf(official: OfficialRecord): string {
  const { post, ledArmy = Object.keys(armyOf(official)?.drawn ?? {})[0] } = official
  return post || unitOf(ledArmy)?.prov || '陕西'
}

const INSOLENCE = [
  '差来的家丁不下马，把札子隔着马头递进衙门，末尾写的是「限三日」。\n其兵入市买布，从不还价，因为从不给钱。布商去营前喊冤，被留下缝了一个月号衣。',
  '领状是自己画的，印是营里刻的，比布政司那方还大一圈。\n其兵进城不下马，守门的倒要下。库官不敢不收领状，也不敢不报，折好了连夜送京。',
  '与报功的本子同日发出：报功的说斩首三百，索饷的说「饷到再战」。\n当地士绅另有一呈，求朝廷代问：那三百人里，可有他们进城卖柴的佃户？',
]
/** in the same order */
const PAID = [
  '主将亲出辕门谢恩，这回下了马。点过了数，又上了马。',
  '换回一张收条，上头那方印，又大了一圈。',
  '次日便有捷报到京：斩首四百。城里卖柴的，这几日没有进城。',
]
function general(id: string): Scene | undefined {
  const official = courtier(id)
  if (!official) return
  const name = nameOf(official)
  const land = landOf(official)
  return {
    tag: '军门 · 渐',
    title: `${name}拥兵跋扈 · 索饷不逊`,
    speaker: inPerson(official),
    must: true,
    body: `巡按御史密奏：${name}在${land}索饷十万，${inTurn(INSOLENCE)}`,
    answers: [
      {
        t: '姑予其饷，笼络其心',
        hint: '太仓-10；其人忠+6、功+3',
        why: S.treasury < 10 && '太仓不足十万',
        change: { treasury: -10 },
        also() {
          moveLoyalty(official, 6)
          official.merit ??= 40
          gain(official, 'merit', 3)
        },
        said: `十万两送到，${inTurn(PAID)}`,
        ms: 4200,
      },
      {
        t: '峻词斥之，一文不与',
        hint: `其人忠-8，纵兵掠市，民心-3${(official.loyalty ?? 50) < 38 ? '；其心已离，恐举兵叛去' : ''}`,
        also() {
          moveLoyalty(official, -8)
          if (official.loyalty < 30 && chance(0.35)) turn(official, true)
          else loot(name, land)
        },
      },
      {
        t: '密旨厂卫，图之于帷幄',
        hint: S.eunuch >= 50 ? '六成可擒斩：皇威+2；事泄则其人叛去，皇威-5' : '内侍离心，密旨必泄：其人叛去，皇威-5',
        also: () => (S.eunuch >= 50 && chance(0.6) ? behead(official) : turn(official, false)),
      },
    ],
  }
}
scenes({ 'crisis-general': general })

const LOOTED = [
  '接旨，恭敬读完，次日其兵大掠三日。报到京里的名目是「就地筹饷」。',
  '接旨，当夜便开了营门。天亮时，城里的布店只剩招牌。',
  '把旨意念给全营听，念完营里便散了。傍晚都回来，人人背着东西。',
]
function loot(name: string, land: string): void {
  stir(land, 10)
  change({ people: -3 })
  tip(`${name}${afresh('纵兵', LOOTED)}（民心-3）`, 4200)
}
const CAUGHT = [
  (name: string, men: string) => `缇骑以犒军为名入营，${name}正验酒，刀在酒担里。首级传示诸镇，部下${men}一夜散去。`,
  (name: string, men: string) => `缇骑扮作解饷的，${name}亲自来点银，箱子里坐着人。首级挂出辕门，部下${men}各自回了家。`,
  (name: string, men: string) => `诏${name}进京领赏，走到驿站换马，牵马的先动了手。消息到营，部下${men}分了存粮，散了。`,
]
function behead(official: OfficialRecord): void {
  const name = nameOf(official)
  const land = landOf(official)
  const men = loseHisMen(official, SCATTERED)
  die(official, '伏诛')
  change({ authority: 2 })
  stir(land, 5)
  tip(`${afresh('密旨擒斩', CAUGHT)(name, men ? ` ${men} 万人` : '')}（皇威+2）`, 5200)
}

const LEAKED = ['截得密旨，当众念与三军听', '留缇骑吃酒，从靴筒里搜出密旨，钉在辕门上', '比缇骑早一日得了信，连夜出营']
/** Whoever goes over takes his men along. */
function turn(official: OfficialRecord, openly: boolean): void {
  if (isAtSeaOrInFujian(official)) {
    change({ authority: -5 })
    return void zhengOutlawGo(openly ? '闻切责之旨，遂叛' : '截得密旨，遂叛') // he has ships, and needs no other master
  }
  const name = nameOf(official)
  const north = openly && _czQingAlive() && /辽东|山西|京师/.test(landOf(official))
  const men = loseHisMen(official, FOLLOWERS)
  const main = _czMainReb()
  die(official, '叛去')
  change({ authority: -5 })
  if (north) strengthenJin(men)
  else if (main) strengthen(main.band, men)
  const where = north ? '出边投敌' : main ? `投${leaderOf(main.band)}` : '遁入深山'
  const how = openly ? '焚旨于辕门' : afresh('密旨泄', LEAKED)
  tip(`${name}${how}，${men ? `率所部 ${men} 万人` : '单骑'}${where}。（皇威-5）`, 5200)
}
function loseHisMen(official: OfficialRecord, most: number): number {
  const army = armyOf(official)
  if (army) return loseMen(army, Math.min(most, army.men / 2))
  const unit = unitOf(official.ledArmy) ?? largestIn(landOf(official))
  return unit ? lose(unit, most, 0.3) : 0
}
const largestIn = (land: string): ArmyUnit | undefined => S.forces.ming.filter(({ prov }) => prov === land).sort((a, b) => b.men - a.men)[0]
