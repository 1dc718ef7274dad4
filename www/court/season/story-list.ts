import { type GivingUp, matter, type Tests } from './steps'

// What history brings to a new quarter. After every window the list is gone through again from its top, until nothing
// is due: so a quarter may hold several of these, in this order.
//
// The lines are written like those of the events (event-list.ts) and marked as dealt with before they open anything,
// or they are asked again at once. One that fails, or whose window does not open, is tried three times in a quarter.
// Then it rests until the next one, and the second name, if there is one, marks it as given up.

export const STORY = [
  matter('askConquest'), // a conquered land still waits for its fate
  matter('askImpeachment'), // of whoever has won a battle
  matter('pressArmy'), // the court wants it to hurry: while an army reports, no event comes
  matter('askPendingExam', 'giveUpPendingExam'),
  matter('askPendingGrace', 'giveUpGrace'),
  matter('askExam', 'giveUpExam'),
  matter('askGrace', 'giveUpGrace'),
  matter('askCapitalEvaluation'),
  matter('askOuterEvaluation'),
  matter('askGossip'),
  matter('askGovernorsReport'),
  matter('_weiAftermath'),
  matter('askInvasion'), // the second winter
  matter('askDatedStory'),
  matter('askFeat'),
  matter('askVictory'),
  matter('askSecondVictory'),
  matter('askThirdVictory'),
  matter('warnOf1644'),
  matter('ask1644', 'giveUp1644'),
  matter('askAbdication'),
] as const

type Awaited = Tests<typeof STORY>
type AwaitedToo = GivingUp<typeof STORY>
declare module '../../core/ops' {
  interface Listed extends Awaited, AwaitedToo {}
}
