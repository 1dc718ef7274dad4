// What the historians say when a throne was handed on, after the first time that it went so. 本朝 stands where a reign has no era.

import { own, S } from '../../core/state'

type Verdict = (era: string, years: number) => string
export const VERDICTS: Readonly<Record<string, readonly Verdict[]>> = {
  chanwei: [
    (era, years) => `${era}一朝凡${years}年，功过付之后人，去则适得其时。`,
    () => '以天下与子，而不以己之所好遗之；贤于恋栈者远矣。',
    () => '退居之日，不召一臣，不问一事。人皆以为易，史臣谓此其最难。',
  ],
  jingui: [(era, years) => `${era}凡${years}年，及开匮宣名，满朝无一人失色。`, () => '立嗣如植木，早则根深；授受之际，风过而不动。'],
  shoucheng: [(era, years) => `${era}凡${years}年，中兴未就，而宗庙之祀无一日之阙。`, () => '承敝之后，不求速功；所遗后人者，犹是可为之天下。'],
  zhisheng: [(era, years) => `${era}凡${years}年，仓有陈粟，狱少新囚，近世所罕。`, () => '治世之功，在于无事可书；起居注一日或仅得二字，曰如常。'],
  zhimian: [(era, years) => `${era}凡${years}年，拆东补西，终使梁柱不倾。`, () => '时事屡艰而不乱，疮痍满目而不弃；勉力之难，有甚于开创。'],
  guming: [() => '临去之言，十人听而十人异；朝廷之乱，始于不肯早言。'],
  neiting: [(era) => `${era}之末，宫门一夜不开；及开，君已定矣。`],
  pijia: [(era) => `${era}之终，以兵定策；此例一开，后之为将者皆有所望。`],
  xuezhao: [(era) => `${era}之季，兄弟争立，长街闭户三日；宫门之血可涤，史册之血不可涤。`],
}

/** The last emperor gave the throne away, and lives. */
export const livesOn = (): boolean => !!own(VERDICTS, S.lineage[S.lineage.length - 1]?.eid ?? '')
