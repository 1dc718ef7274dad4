import type { Change } from '../../../core/effects'
import { html } from '../../../core/markup'
import { hasTech } from '../../../core/reign/reforms'
import { type Answer, type Scene, scenes } from '../../../core/shell/scene'
import { S } from '../../../core/state'
import { _offShown } from '../../../officials/register/revealed'
import { commanderOf, type Expedition, moveOdds } from '../expedition'
import { oddsKnown } from '../known-odds'
import { stageName, stageOf } from '../stages'
import { commanderSpeaks } from '../windows/speaker'
import { dispatches, goTo, order } from './phase'

// Before four fortresses the emperor chooses how they are to be taken.

interface Fortress {
  name: string
  text: string
  /** there is water to turn against it */
  river?: true
}
const FORTRESSES: Readonly<Record<string, Fortress>> = {
  'liao@1': {
    name: '锦州坚城',
    text: '锦州四门，敌堵死三门，独留北门运粮。城上垛口新旧两色，新砖是拆民房砌的。降卒说，城里马已杀到第三百匹，守将的坐骑还在，天天牵出来遛给人看。攻，要填平两道壕；围，要比他多一个冬天的粮。',
    river: true,
  },
  'liao@2': {
    name: '松山摧锋',
    text: '松山城小，半日可绕一周，炮却比锦州还多，都架在南坡。斥候夜里数灶，得七百；天亮再数，得九百。多出来的二百灶没有灰，是堆给我们看的。仰攻要走一里光坡，坡上连一块能蹲人的石头也没有。',
  },
  'jianzhou@1': {
    name: '赫图阿拉坚巢',
    text: '老寨依山，木栅三重，栅后埋着他们的祖坟。守的多是老人和半大孩子，壮丁死在了辽沈。前锋劝降，寨里射出一支箭，箭杆上刻着七个名字，都是愿意死在这里的。山道只容两骑，大炮得拆开了背上去。',
  },
  'beifa@1': {
    name: '京师城垣',
    text: '城是自家的城。哪段墙是哪年修的、哪个窑烧的砖，随军老匠闭着眼也数得出，所以他不肯指。德胜门外有人夜里缒下来，带着半袋炒豆和一张图，图上标出炮位，也标出了他家的胡同，求王师的炮往西偏三尺。',
    river: true,
  },
}
const fortressOf = ({ tid }: Expedition): Fortress | undefined => FORTRESSES[`${tid}@${stageOf(tid)}`]

/** A commander who decides by himself asks nobody, and who fights in person decides on the field; nobody is asked twice about the
 * same walls. */
export const bearsAsking = (army: Expedition): boolean =>
  !army.dushi && army.mode !== 'battle' && !!fortressOf(army) && !army._hbDone?.[stageOf(army.tid)]

interface Way {
  t: string
  hint: string
  why?: string | false
  /** what it does to the odds, and how far it can raise them */
  odds: number
  most?: number
  /** what it makes of the losses if it fails */
  risk?: number
  change?: Change
  log: string
  said: string
}
const ways = ({ river }: Fortress): Way[] => [
  {
    t: '长围断粮 · 困其自溃',
    hint: '四面合围，绝其馈饷——胜算+5%、若不利折损减二成；惟军粮-4万石（旷日持久）',
    why: S.grain < 4 && '军粮不足四万石，难为长围——惟强攻或亲裁。',
    ...{ odds: 0.05, most: 0.9, risk: 0.8, change: { grain: -4 } },
    log: '长围断粮，绝其馈饷',
    said: '四面合围，壕堑三重——城中炊烟日稀，降旗可待。',
  },
  {
    t: '红衣炮击 · 轰摧城垣',
    hint: '须有红衣大炮——胜算+8%，轰城如捣',
    why: !hasTech('hongyi') && '新政未行「红衣大炮」——炮击之策，无从谈起。',
    ...{ odds: 0.08, most: 0.92 },
    log: '红衣炮击，昼夜轰摧',
    said: '红衣大炮列于高阜，昼夜轰摧——城堞崩摧，敌胆已寒。',
  },
  {
    t: '穴地攻城 · 暗掘地道',
    hint: '穴地至城下，实以火药——胜算+5%；地道或塌，不利则折损加一成五',
    ...{ odds: 0.05, most: 0.9, risk: 1.15 },
    log: '穴地攻城，实药轰城',
    said: '矿工穴地，昼夜掘进——轰然一声，城垣坍数丈！',
  },
  {
    t: '诈降诱敌 · 赚开城门',
    hint: '遣死士诈降，赚城以夜——胜算+10%；事泄则大挫，不利折损加三成五',
    ...{ odds: 0.1, most: 0.93, risk: 1.35 },
    log: '诈降诱敌，赚城之策',
    said: '死士衔刀诈降，约以内应——赚城之策，成则奇功，泄则大挫。',
  },
  {
    t: '引水灌城 · 借势摧城',
    hint: '仅城傍有河者可行——胜算+6%；灌城伤民，民心-1',
    why: !river && '此城不临可引之水——水攻无由。',
    ...{ odds: 0.06, most: 0.9, change: { people: -1 } },
    log: '引水灌城',
    said: '决河引水，灌其城壕——城基日浸，垣颓在望。',
  },
  {
    t: '持重结营 · 步步为营',
    hint: '添筑营垒、深沟自固——国库-4万，胜算稍减（-3%），纵不利折损减半',
    why: S.treasury < 4 && '国库不足四万，营垒难筑——惟强攻或亲裁。',
    ...{ odds: -0.03, risk: 0.5, change: { treasury: -4 } },
    log: '持重结营，步步为营',
    said: '王师深沟高垒，步步为营——纵有不利，亦不至糜烂。',
  },
  {
    t: '锐卒先登 · 孤注强攻',
    hint: '悬重赏、驱死士，一鼓拔之——胜算+7%；然若不利，折损加二成五',
    ...{ odds: 0.07, risk: 1.25 },
    log: '悬赏强攻，先登者爵',
    said: '赏格悬于辕门：先登者赏千金、爵一级——死士蚁附而上！',
  },
]

function fortress(): Scene | undefined {
  const army = S.expedition
  const found = army && fortressOf(army)
  if (!found || army.round?.phase !== 'fortress') return
  const known = commanderOf(army)
  const stage = stageOf(army.tid)
  const place = stageName(army.tid)
  const decided = (): void => {
    army._hbDone = { ...army._hbDone, [stage]: 1 }
    goTo('battle')
  }
  const answer = ({ odds, most, risk, log, ...way }: Way): Answer => ({
    ...way,
    log: `${place}：${log}`,
    ms: 3600,
    also() {
      moveOdds(army, odds, most)
      if (risk) army.round!.risk = risk
      decided()
    },
  })
  return {
    tag: '军报 · 坚城',
    speaker: commanderSpeaks(army),
    title: `${place} · ${found.name}`,
    body: html`<p class="read">${found.text}</p>
      <p class="read">在营 <b>${army.men}</b> 万，主帅 ${army.genName}（能${known ? _offShown(known, 'ability') : army.genAbility}），眼下<b>${oddsKnown(army)}</b>。此城不拔，前路不通——如何进止，伏候圣裁。</p>
      ${dispatches(army)}`,
    answers: [
      {
        t: '固守休整',
        hint: '深沟高垒，士卒得息——来季再议攻城',
        closing: true,
        also: () => order('camp'),
      },
      ...ways(found).map(answer),
      inPerson(army, place, decided),
    ],
  }
}
scenes({ 'war-fortress': fortress })

/** From here on he fights every battle of this army himself. */
const inPerson = (army: Expedition, place: string, decided: () => void): Answer => ({
  t: '亲裁战阵 · 御驾庙算',
  hint: '亲赴战棋之上——胜负损失，皆由阵上亲手定夺',
  log: `${place}：陛下亲裁战阵`,
  also() {
    army.mode = 'battle'
    decided()
  },
})
