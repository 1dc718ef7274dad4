import type { StreetEvent } from '../../form'
import { known } from '../../when'
import { ALL } from '../../zones'

// 卖艺的、卖药的、看相的

export const SHOWS: readonly StreetEvent[] = [
  // A face reader declares that the stranger has an emperor's face · laugh it off as a dangerous thing to say · tip him a tael · scowl him away
  {
    id: 'pk2_cg_03',
    zone: ['chaguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
      { t: '', fx: { yl: 1 }, say: '' },
    ],
  },
  // A dice cheat is caught and knives come out · get out of the way · shout that the city censor is coming
  {
    id: 'pk2_jg_25',
    zone: ['jiuguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A fortune teller sees a worry on the stranger's brow that weighs on the realm · answer that the realm is not his to worry about · have a reading · dismiss him
  {
    id: 'pk2_jg_28',
    zone: ['jiuguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', luck: [{ say: '' }, { say: '' }, { say: '' }] },
      { t: '', say: '' },
    ],
  },
  // A monkey showman shares his last bun with his old monkey · tip generously · ask where he will winter
  {
    id: 'pk2_tq_01',
    zone: ['tianqiao'],
    w: 8,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A hawker of strength pills draws a crowd · expose the pills as flour · taste one · watch and leave
  {
    id: 'pk2_tq_02',
    zone: ['tianqiao'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { people: 1, know: 1 }, say: '' },
      { t: '', say: '' },
      { t: '', say: '' },
    ],
  },
  // A peep-show man shows foreign scenes for a copper · take a look · treat every child there to a look
  {
    id: 'pk2_tq_03',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', page: ['rw_xiyangjing'], say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1, qi: 1 }, page: ['rw_xiyangjing'], say: '' },
    ],
  },
  // A child shouts out where the conjurer hides his beans · cover for the conjurer · study the trick
  {
    id: 'pk2_tq_04',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A wrestler laid off from the court wrestling corps floors all comers · cheer and tip · ask about the corps
  {
    id: 'pk2_tq_08',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { know: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // A performer balances a great jar with his son perched on top · tip · watch to the end
  {
    id: 'pk2_tq_09',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A physiognomist calls the visitor's face too weighty to read · cut him short · hear him out
  {
    id: 'pk2_tq_10',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', say: '' },
    ],
  },
  // A sword swallower coughs blood after his act · tip and urge another trade · ask who taught him
  {
    id: 'pk2_tq_15',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A blind fortune-teller assures a conscript's wife that her husband lives · ask how he can know · give him a few coins
  {
    id: 'pk2_tq_19',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', hint: '些许铜钱', fx: { ry: 1 }, say: '' },
    ],
  },
  // An old man watching a diabolo act recalls the market's better days · ask what the market was like · tip the performer
  {
    id: 'pk2_tq_20',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', page: ['rw_tianqiao'], say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
    ],
  },
  // A plaster seller works the crowd with a planted stooge · expose the trick · memorise both faces · leave them to it
  {
    id: 'pk2_tq_21',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { people: 1, know: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A strongman challenges anyone to draw his hard bow · try it · ask about the bow
  {
    id: 'pk2_tq_22',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      {
        t: '',
        luck: [
          { p: 6, fx: { army: 1 }, say: '' },
          { p: 4, say: '' },
        ],
      },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // Old performers hail the visitor as a long-missed regular · sit and watch a turn · wave and move on
  {
    id: 'pk2_tq_25',
    zone: ['tianqiao'],
    w: 7,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { qi: 1, know: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An old martial artist seeks a future for his strong, hot-headed apprentice · meet the apprentice · decline as a man of leisure
  {
    id: 'pk2_tq_33',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', meets: ['tuli', '天生神力的徒弟'], back: ['tudi:intro', 5], say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // a fortune-teller and a medicine-seller call each other cheats before a crowd · mediates · watches the fun
  {
    id: 'pk2_ty_05',
    zone: ALL,
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
