import { autumn, growing } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { bySea } from '../when'

// 军饷、军粮、军器

export const ARMY_PAY: readonly MemorialRow[] = [
  // the grain tribute's old route is blocked: send it by sea or overland · by sea under naval escort · overland in relays
  {
    id: 'nmx_cw01',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: 8, treasury: -3 }, hint: '' },
      { t: '', effect: { grain: 5, treasury: -2 }, hint: '' },
    ],
  },
  // stored grain has gone mouldy in the rains · destroy it and fine the granary officer · sift out what the troops can eat
  {
    id: 'nmx_cw06',
    from: '户部仓场',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: -3, authority: 1 }, hint: '' },
      { t: '', effect: { grain: -1, army: -1 }, hint: '' },
    ],
  },
  // a contribution drive to repair the walls of the seat city · open the drive and engrave the donors' names · repair from state funds
  {
    id: 'nmx_cw10',
    from: '工部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 6, people: 1 }, hint: '' },
      { t: '', effect: { treasury: -4, authority: 1 }, hint: '' },
    ],
  },
  // open the privy purse for army pay · release a hundred thousand taels · keep the purse shut
  {
    id: 'nmx_cw11',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 10, neichu: -10, army: 2 }, hint: '' },
      { t: '', effect: { treasury: -2, army: -2 }, hint: '' },
    ],
  },
  // the front needs more silver each month than two months of reserves · a surcharge with a deadline · borrow from rich merchants against future taxes
  {
    id: 'nmx_cw15',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 12, people: -3 }, hint: '' },
      { t: '', effect: { treasury: 8, people: -1 }, hint: '' },
    ],
  },
  // the arsenal lacks money for copper and iron · grant it in full · grant half and order thrift
  {
    id: 'nmx_cw16',
    from: '工部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, army: 2 }, hint: '' },
      { t: '', effect: { treasury: -1 }, hint: '' },
    ],
  },
  // convert the failing military farms' grain dues into silver · convert them · survey the farms and return them to the soldiers
  {
    id: 'nmx_cw17',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 5, army: -1 }, hint: '' },
      { t: '', effect: { grain: 4, army: 1, authority: 2 }, hint: '' },
    ],
  },
  // pay officials' salaries in paper and cloth instead of silver · approve it for the crisis · keep paying silver
  {
    id: 'nmx_cw19',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 6, wenguan: -3 }, hint: '' },
      { t: '', effect: { treasury: -4, wenguan: 2 }, hint: '' },
    ],
  },
  // a bumper harvest on the military farms · half stays with the troops · all of it to the state granaries
  {
    id: 'nmx_cw22',
    from: '户部',
    title: '',
    if: autumn,
    text: '',
    choices: [
      { t: '', effect: { army: 2, grain: 2 }, hint: '' },
      { t: '', effect: { grain: 6, army: -1 }, hint: '' },
    ],
  },
  // the sea walls need repair before the storms · fund the repair · defer it for the army
  {
    id: 'nmx_cw23',
    from: '浙江布政司',
    title: '',
    place: '浙江',
    if: growing,
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, grain: 3, people: 1 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // whether officials or merchants buy the army's grain · jointly, each checking the other · officials first, merchants aiding
  {
    id: 'nmx_cw26',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 3, intel: 1 }, hint: '' },
      { t: '', effect: { treasury: 2 }, hint: '' },
    ],
  },
  // the shipyard lacks money for warships · grant it in full · grant half and order thrift
  {
    id: 'nmx_cw27',
    from: '工部',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, army: 2 }, hint: '' },
      { t: '', effect: { treasury: -1 }, hint: '' },
    ],
  },
  // cavalry horses grow dear · spend a hundred thousand taels on horses · half, for the neediest units
  {
    id: 'nmx_cw30',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -10, army: 3 }, hint: '' },
      { t: '', effect: { treasury: -5, army: 1 }, hint: '' },
    ],
  },
  // the coastal patrol boats need repair · fund the repair · land defence first
  {
    id: 'nmx_cw32',
    from: '福建布政司',
    title: '',
    place: '福建',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, army: 2 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // separate winter and summer uniforms for the troops · adopt them · keep the old issue
  {
    id: 'nmx_cw33',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, army: 3 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // three tenths of the army's grain is lost on the road · take a new route · add escorts against robbers
  {
    id: 'nmx_cw35',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: 3, treasury: -1 }, hint: '' },
      { t: '', effect: { army: 1, treasury: -1 }, hint: '' },
    ],
  },
  // arsenal craftsmen ask for larger food allowances · raise them · refuse and order thrift
  {
    id: 'nmx_cw36',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, army: 1 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // lease the neglected military farms to civilian tenants · lease them for rent · keep them and recruit soldier-farmers
  {
    id: 'nmx_cw38',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 4, army: -1 }, hint: '' },
      { t: '', effect: { grain: 2, army: 1 }, hint: '' },
    ],
  },
  // army pay is three months in arrears · borrow, open the privy purse and collect in advance together · borrow from merchants only
  {
    id: 'nmx_cw40',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 10, people: -2, army: 2 }, hint: '' },
      { t: '', effect: { treasury: 5 }, hint: '' },
    ],
  },
]
