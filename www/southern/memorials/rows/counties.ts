import type { MemorialRow } from '../../../court/memorials/row'
import { canBeCurbed, nmCurbJianbing } from '../deeds'

// 州县

export const COUNTIES: readonly MemorialRow[] = [
  // a county without a magistrate for half a year, its clerks running riot · appoint one at once and look into the clerks · the deputies stand in
  {
    id: 'nmx_df01',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 2, authority: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // a prefecture three tenths behind with its taxes, the gentry leading the refusal · press the gentry · wait for the harvest
  {
    id: 'nmx_df02',
    from: '布政司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 4, people: 1, authority: 2 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // prisons overfull with petty offenders and sickness spreading · clear the old cases, release petty offenders on surety · keep them held
  {
    id: 'nmx_df03',
    from: '按察使',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 2, intel: 1 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // canals and dykes neglected, fields parched or flooded · fund repairs · later
  {
    id: 'nmx_df04',
    from: '布政司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, grain: 4, people: 2 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // the post relays worn out, dispatches late · restore horses and men · the localities pay for it themselves
  {
    id: 'nmx_df05',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, intel: 2 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // litigation tricksters stir up suits and paralyse the courts · crack down on them · leave them
  {
    id: 'nmx_df06',
    from: '按察使',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, people: 1 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // the charity granaries are empty · raise donations to fill them · wait for a good year
  {
    id: 'nmx_df07',
    from: '布政司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, grain: 3, people: 2 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // the mutual-responsibility registers decayed, households unrecorded · restore them and count the households · as before
  {
    id: 'nmx_df08',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, people: 1 }, hint: '' },
      { t: '', effect: { intel: -1 }, hint: '' },
    ],
  },
  // robbery rife in a prefecture, trade at a standstill · send troops against the robbers · the locality defends itself
  {
    id: 'nmx_df09',
    from: '按察使',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, people: 2, authority: 1 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // an epidemic in a county · doctors, medicine and quarantine · leave it to heaven
  {
    id: 'nmx_df10',
    from: '布政司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, people: 3 }, hint: '' },
      { t: '', effect: { people: -3 }, hint: '' },
    ],
  },
  // magnates swallow the small holders' land (gated, see below) · restrict annexation and clear fraudulent land registrations · leave it
  {
    id: 'nmx_df11',
    from: '巡按御史',
    title: '',
    if: canBeCurbed,
    text: '',
    choices: [
      { t: '', effect: { people: 3, authority: 2, treasury: 2 }, hint: '', fn: nmCurbJianbing },
      { t: '', effect: { people: -2 }, hint: '' },
    ],
  },
  // a county office in ruins · fund repairs · later
  {
    id: 'nmx_df12',
    from: '按察使',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, authority: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // prefecture and county schools derelict, students scattered · restore the schools and call the students back · after peace returns
  {
    id: 'nmx_df13',
    from: '布政司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, wenguan: 2 }, hint: '' },
      { t: '', effect: { wenguan: -1 }, hint: '' },
    ],
  },
  // excessive tolls at passes and fords · abolish the excess tolls · as before
  {
    id: 'nmx_df14',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 2, treasury: 1 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // a heterodox sect gathers followers and money · ban it · leave it
  {
    id: 'nmx_df15',
    from: '按察使',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, people: 1 }, hint: '' },
      { t: '', effect: { people: -2 }, hint: '' },
    ],
  },
  // the bridge at a key crossing has collapsed · fund a new bridge · ferry boats meanwhile
  {
    id: 'nmx_df16',
    from: '布政司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, people: 1 }, hint: '' },
      { t: '', effect: { treasury: -1 }, hint: '' },
    ],
  },
  // corrupt county officials · investigate them · transfer them elsewhere
  {
    id: 'nmx_df17',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, people: 2 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // wrongful convictions · review them · as before
  {
    id: 'nmx_df18',
    from: '按察使',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, people: 2 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // households flee and the registers are hollow · check the registers and call the fugitives home · as before
  {
    id: 'nmx_df19',
    from: '布政司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: 2, treasury: 2, people: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // the fortified farm posts decayed · repair them · as before
  {
    id: 'nmx_df20',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, army: 1 }, hint: '' },
      { t: '', effect: { army: -1 }, hint: '' },
    ],
  },
  // private punishment outside the law · forbid it · leave it
  {
    id: 'nmx_df21',
    from: '按察使',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, people: 1 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // weights and measures differ from place to place · make them uniform · as before
  {
    id: 'nmx_df22',
    from: '布政司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 1, treasury: 1 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // the local militias decayed, their weapons rusting · reorganise them · as before
  {
    id: 'nmx_df23',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, army: 1, people: 1 }, hint: '' },
      { t: '', effect: { army: -1 }, hint: '' },
    ],
  },
  // prisoners dying in foul prisons · improve the prisons · as before
  {
    id: 'nmx_df24',
    from: '按察使',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, people: 1 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // compiling a local gazetteer · fund it · later
  {
    id: 'nmx_df25',
    from: '布政司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, wenguan: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
]
