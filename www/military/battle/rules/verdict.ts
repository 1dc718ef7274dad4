import { placeOf } from '../../../core/reign/battle-names'
import { type BattleState, menOf, type Outcome, placed, tenths } from './battle'
import { PIRATE } from './kinds'

// How a battle ends, what is left of both sides, and how it is told.

const counted = (units: ReturnType<typeof placed>, share: number): number =>
  menOf(units.filter(({ rout }) => !rout)) + share * menOf(units.filter(({ rout }) => rout))
/** Who ran may come back: more of ours than of theirs. */
const leftOfMine = ({ mine }: BattleState): number => counted(placed(mine), 0.65)
const leftOfFoes = ({ foes, gone }: BattleState): number => counted([...placed(foes), ...gone], 0.45)

/** Ten bouts are over and nobody has broken. */
export function judgeBattle(battle: BattleState): Outcome {
  const mine = leftOfMine(battle) / Math.max(1, battle.myStart)
  const his = leftOfFoes(battle) / Math.max(1, battle.foeStart)
  if (mine - his > 0.08) return 'foeRetreat'
  return his - mine > 0.08 ? 'myRetreat' : 'draw'
}

/** what the game is told */
export interface BattleResult {
  how: Outcome
  myLossPct: number
  foeLossPct: number
  rounds: number
  /** no volley could be fired */
  wet?: true
}
/** How the battle stands: whoever leaves it now withdraws. The game takes our losses from the whole army, so the share is that of
 * everybody who came, also of those who were never sent onto the field. */
export function resData(battle: BattleState): BattleResult {
  const lost = (left: number, start: number, spared = 0): number =>
    start ? Math.round((1 - (left + spared) / Math.max(1, start + spared)) * 100) : 0
  return {
    how: battle.over ?? 'retreat',
    myLossPct: lost(leftOfMine(battle), battle.myStart, menOf(placed(battle.bench))),
    foeLossPct: lost(leftOfFoes(battle), battle.foeStart),
    rounds: battle.bout,
    ...(battle.wet && battle.mode === 'land' && { wet: true as const }),
  }
}

export interface Verdict {
  title: string
  text: string
}
export function verdict(battle: BattleState): Verdict {
  const { mode, bn, fn, embed, gen, myStart, foeStart, over } = battle
  const loss = (start: number, left: number): string => (mode === 'sea' ? `${tenths(start - left)}百` : `${tenths((start - left) / 1000)}千`)
  const ours = loss(myStart, leftOfMine(battle))
  const theirs = loss(foeStart, leftOfFoes(battle))
  const told = mode === 'sea' ? atSea : bn && !DEFENCE.test(bn) ? onTheirs : onLand
  const place = placeOf(bn) || (mode === 'land' ? '广宁' : embed ? '海疆' : '料罗湾')
  const foe = fn || (mode === 'land' ? '八旗' : embed ? '番寇' : '红夷')
  return told(place, foe, gen.name, ours, theirs)[over ?? 'retreat']
}

/** the place where it was, when the battle has a name of its own: 山西会战, 收复陕西 */
const groundOf = (battle: string): string => battle.replace(/^收复|(保卫战|会战|之战|之役)$/g, '') || battle

type Told = Readonly<Record<Outcome, Verdict>>
const onLand = (place: string, foe: string, general: string, ours: string, theirs: string): Told => ({
  win: { title: `${place}大捷`, text: `${foe}溃走，遗尸蔽野。此役我军折损约${ours}，毙敌约${theirs}——捷报传京，人心为之一振。` },
  foeRetreat: {
    title: '挫敌而退',
    text: `血战十余合，敌折损过半，锐气尽丧，终卷旗退去。我折${ours}，敌折${theirs}——${groundOf(place)}城头，王旗不倒。`,
  },
  myRetreat: { title: '敛军入城', text: `久战力竭，我军伤亡渐重，${general}鸣金敛军，入城固守。我折${ours}，敌折${theirs}。城虽幸全，元气已伤。` },
  draw: { title: '两军相持', text: `鏖战竟日不分胜负，各自收兵。我折${ours}，敌折${theirs}。${groundOf(place)}仍在，然敌锋未钝。` },
  retreat: { title: '鸣金收兵', text: '将军传令收兵，全军且战且退，保全实力——留得青山，徐图再举。' },
  lose: { title: `${place.replace(/之役$/, '')}之败`, text: `我军溃散，折损约${ours}。败报至京，举朝震动——萨尔浒之辙，复见于今日。` },
})

/** Whoever came to take the place has no walls of his own behind him. */
const DEFENCE = /(保卫战|会战)$/
const onTheirs: typeof onLand = (place, foe, general, ours, theirs) => ({
  ...onLand(place, foe, general, ours, theirs),
  foeRetreat: { title: '挫敌而进', text: `血战十余合，敌折损过半，锐气尽丧，终卷旗退去。我折${ours}，敌折${theirs}——王旗往前移了一程。` },
  myRetreat: { title: '敛军而退', text: `久战力竭，我军伤亡渐重，${general}鸣金敛军，退回大营。我折${ours}，敌折${theirs}。敌没有追，也不必追。` },
  draw: { title: '两军相持', text: `鏖战竟日不分胜负，各自收兵。我折${ours}，敌折${theirs}。寸土未得，敌锋亦未钝。` },
})

function atSea(place: string, foe: string, general: string, ours: string, theirs: string): Told {
  const ships = shipsOf(foe)
  return {
    win: { title: `${place}大捷`, text: `${foe}${ships}或焚或遁，竖白旗乞和。我折船卒约${ours}，焚沉${ships}折${theirs}——海疆一时粗安。` },
    foeRetreat: {
      title: '番寇遁走',
      text: `鏖战竟日，${foe}${ships}折损过半，终撑不住，扯帆远遁外洋。我折${ours}，敌折${theirs}——虽非全功，海上一时清晏。`,
    },
    myRetreat: {
      title: '且战且却',
      text: `炮战迁延，我舰伤残渐重，${general}令各舰收队入港。我折${ours}，敌折${theirs}。海氛未靖，当缮舰养锐，徐图再战。`,
    },
    draw: { title: '海上相持', text: `炮战竟日，各自收队。我折${ours}，敌折${theirs}。海氛未靖。` },
    retreat: { title: '收兵退泊', text: '我舰队且战且退，驶入内港锚泊。实力犹存，徐图后举。' },
    lose: { title: `${place.replace(/之役$/, '')}之败`, text: `我舟师大溃，折损约${ours}。${foe}纵掠沿海，海防骚然——水军之溃，举国震怖。` },
  }
}
function shipsOf(foe: string): string {
  if (/红毛|红夷|和兰|荷/.test(foe)) return '夹板巨舰'
  if (/日本|倭/.test(foe)) return '倭船'
  return foe.includes(PIRATE) || /[寇盗]/.test(foe) ? '寇船' : '敌舰'
}
