import { change } from '../../../../../core/effects'
import { provLost } from '../../../../../core/reign/lands'
import { jinName } from '../../../../../core/reign/later-jin'
import { northernTowns } from '../../../../../core/reign/south'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { own, S } from '../../../../../core/state'
import { inTurn } from '../../../../../core/wordings'
import { haveEmperor, proclaimThrone, throneOf } from '../../../../../military/rebels/throne'
import type { EnemyArmy } from '../../../../../military/register/army'
import { plainName } from '../../../../../realm/map/names'
import { _czMainReb, _czOn, _czQingAlive, leaderOf, noteWindow, rested } from '../signs'

// The largest band stops roving: it appoints officials, then an emperor.

export function setUpGovernment(): boolean {
  const main = _czMainReb()
  if (!_czOn('N3') || !main || main.band.men < 8 || S.flags._czZuzhi || !rested('zuzhi')) return false
  const again = S.flags._czQ_zuzhi || haveEmperor() ? 1 : 0 // who is emperor has had officials before
  noteWindow('zuzhi')
  Object.assign(S.flags, { _czZuzhi: 1, _czZuzhiKey: main.key })
  change({ authority: -2, people: -2 })
  return raise('crisis-rebel-government', main.key, again)
}
export function proclaimState(): boolean {
  const main = _czMainReb()
  const { flags, year } = S
  if (!_czOn('N3') || !main || main.band.men < 15 || !flags._czZuzhi || haveEmperor() || year < 1641 || !rested('jianguo')) return false
  noteWindow('jianguo')
  proclaimThrone(main.band)
  flags._czJianGuo = 1
  change({ authority: -4, people: -3 })
  return raise('crisis-rebel-state', main.key)
}
/** They come back whenever he has fed the people instead of fighting. */
const AGAIN: readonly ((leader: string) => string)[] = [
  (leader) =>
    `贼之官府散而复聚，官是${leader}委的。伪知县还是从前那一个，只换了一方印，旧印刻错了字。他张榜安民，头一条写的是：领过朝廷赈粥的，照收。\n饥民两边的粥都喝过，如今只看哪边明日还有。`,
  (leader) =>
    `${leader}开了衙门，不挂匾，在打谷场上摆一张桌子，桌后坐着三个落第的童生，替人写状子，不收纸钱。\n头一日来的多是告官的，第二日来的多是告债主的。第三日起，有人来问哪天开征。`,
  (leader) =>
    `${leader}派人下乡丈地。绳子是新搓的，一头交给田主，一头交给佃户，说这样谁也不吃亏。\n量完立了木桩。官军路过拔去当柴，过了两夜，乡民自己又钉了回去。`,
]
const FED: readonly ((leader: string) => string)[] = [
  (leader) => `赈银先到一步。${leader}的县令开堂三日，等来一个告状的，告的是他的前任欠了豆腐钱。`,
  (leader) => `粥棚搭在地界这边，对面便是${leader}的衙门。晌午那边也散了堂，三班衙役排在队尾，把号衣翻过来穿。`,
  (leader) => `种粮一户发了三斗。${leader}的人来点丁，家家都说男人下田去了，这回是真的。`,
]
const bandOf = (key: string): EnemyArmy | undefined => own(S.forces.rebels, key)

function government(key: string, again: number): Scene | undefined {
  const band = bandOf(key)
  if (!band) return
  const leader = leaderOf(band)
  return {
    tag: '流氛 · 变',
    title: `${leader}建制设官 · 流贼立官府`,
    must: true,
    body: again
      ? `${inTurn(AGAIN)(leader)}（皇威-2、民心-2）`
      : `${leader}在${plainName(key)}委官置吏，竟也开科取士。头场的题目是「何以均田」。交卷的人里有两名本朝生员，用的还是县学发的墨。\n饥民闻风而往：投那边，当晚就有稠粥。（皇威-2、民心-2）`,
    answers: [
      {
        t: '着督师臣工议剿，灭此朝食',
        hint: '军心+2；贼立官府，其众每季自长',
        change: { army: 2 },
        said: `诏下会剿。各镇回奏都说即日进兵，日子各写各的。${leader}的官，先去量田了。`,
        ms: 4200,
      },
      {
        t: '先抚饥民，绝贼之源',
        hint: '太仓-15、民心+3；贼之官府无民可治，投他的人少一路',
        why: S.treasury < 15 && '太仓不足十五万——欲抚而不能。',
        change: { treasury: -15, people: 3 },
        also: () => void delete S.flags._czZuzhi,
        said: inTurn(FED)(leader),
        ms: 4800,
      },
    ],
  }
}

function state(key: string): Scene | undefined {
  const band = bandOf(key)
  if (!band) return
  const { state: name, emperor: leader } = throneOf(band)
  const [province, city] = name === '大西' ? ['四川', '成都'] : ['陕西', '西安']
  const capital = provLost(province) ? city : `${plainName(key)}营中`
  const enemies = _czQingAlive() ? `北有${jinName()}，西有${name}：从此天下两个敌国。` : `从此天下有两本历书，各写各的年号。`
  return {
    tag: '流氛 · 滔天',
    title: `${leader}僭号${capital} · 国号${name}`,
    urgent: true,
    must: true,
    body: `${leader}僭称皇帝，国号${name}，以${capital}为行宫，改元铸钱。伪檄列陛下十罪，头一条便是加派；檄文的纸，是藩库里印加派告示剩下的。\n${enemies}（皇威-4、民心-3）`,
    answers: [
      {
        t: '朕当亲任其咎，下诏罪己',
        hint: '皇威-2；民心+3、军心+2',
        change: { authority: -2, people: 3, army: 2 },
        log: `贼僭号${name}，下诏罪己`,
        said: '罪己诏贴出，有老儒在墙下逐字念给不识字的人听，念到「朕之过也」，停了许久。',
        ms: 4200,
      },
      {
        t: '彰天讨之威，倾国会战',
        hint: '军心+4、皇威+2',
        change: { army: 4, authority: 2 },
        said: `天讨之诏传谕${northernTowns()}。将士问的第一句是打谁，第二句是饷。${name}两个字，诏书里一次也没有写。`,
        ms: 4200,
      },
    ],
  }
}
scenes({ 'crisis-rebel-government': government, 'crisis-rebel-state': state })
