import type { MemorialRow } from '../../../court/memorials/row'

// 跋扈诸将：饷、田、盐、关

export const GENERALS_AND_MONEY: readonly MemorialRow[] = [
  // a commander keeps three thousand private retainers on his regulars' pay · reprimand him and cap the retainers · overlook it in wartime
  {
    id: 'nmx_jm01',
    from: '兵科给事中',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, army: -1 }, hint: '' },
      { t: '', effect: { intel: -2 }, hint: '' },
    ],
  },
  // a camp lists eight thousand men and musters under five thousand · muster every camp and recover the pay · blame that camp only
  {
    id: 'nmx_jm02',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 8, army: 2, authority: 3 }, hint: '' },
      { t: '', effect: { treasury: 3, army: -2 }, hint: '' },
    ],
  },
  // a garrison seizes the pay passing through its ground · order the silver back and censure him · allow him to keep half against his arrears
  {
    id: 'nmx_jm04',
    from: '户部贵州司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 3, authority: 2 }, hint: '' },
      { t: '', effect: { army: 1, authority: -3 }, hint: '' },
    ],
  },
  // a commander is sworn brother to salt merchants whose boats pass without inspection · transfer the garrison elsewhere · punish only the merchants
  {
    id: 'nmx_jm06',
    from: '某镇幕友密启',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, army: -2 }, hint: '' },
      { t: '', effect: { treasury: 4 }, hint: '' },
    ],
  },
  // river fleet officers run contraband salt on their warships · behead the ringleader and purge the fleet · fine them
  {
    id: 'nmx_jm08',
    from: '巡江御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 4, army: 1 }, hint: '' },
      { t: '', effect: { army: -2 }, hint: '' },
    ],
  },
  // five garrisons jointly refuse to march until paid · pay half to split them · rebuke them sternly
  {
    id: 'nmx_jm11',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, army: 2 }, hint: '' },
      { t: '', effect: { authority: 2, army: -4 }, hint: '' },
    ],
  },
  // a garrison casts its own debased coin · ban it and seize the furnaces · allow it to cast under court supervisors
  {
    id: 'nmx_jm13',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, treasury: 2, army: -1 }, hint: '' },
      { t: '', effect: { treasury: 3 }, hint: '' },
    ],
  },
  // a general seizes ten thousand mu of farmland and pays no tax · survey and return the land · compensate him with state land
  {
    id: 'nmx_jm14',
    from: '兵科给事中',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 4, army: -2, authority: 2 }, hint: '' },
      { t: '', effect: { treasury: -3, army: 1, people: 1 }, hint: '' },
    ],
  },
  // a third of the armour issued to a camp is sold off on the way · arrest the officers who handled it · tell the camp to make it up
  {
    id: 'nmx_jm15',
    from: '兵部武库司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, army: 1 }, hint: '' },
      { t: '', effect: { army: -2 }, hint: '' },
    ],
  },
  // a garrison trades grain and iron with sea raiders for horses · arrest the go-betweens · run an official horse market instead
  {
    id: 'nmx_jm19',
    from: '锦衣卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, authority: 2, army: -1 }, hint: '' },
      { t: '', effect: { treasury: 3, foreign: -2 }, hint: '' },
    ],
  },
  // a garrison's military farms have delivered no grain for five years · audit the farms and recover the grain · accept half from now on
  {
    id: 'nmx_jm21',
    from: '巡仓御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: 6, authority: 2, army: -2 }, hint: '' },
      { t: '', effect: { grain: 3 }, hint: '' },
    ],
  },
  // a garrison feeds a thousand idle retainers · cut the cost and keep the useful few · leave it, talent may be among them
  {
    id: 'nmx_jm23',
    from: '五军府',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 3 }, hint: '' },
      { t: '', effect: { wenguan: 1, treasury: -1 }, hint: '' },
    ],
  },
  // a garrison keeps three hundred captives as slaves on private estates · hand them to the state and censure it · allow it
  {
    id: 'nmx_jm27',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, grain: 2, army: -1 }, hint: '' },
      { t: '', effect: { army: 1 }, hint: '' },
    ],
  },
  // generals gamble away pay silver at a banquet · arrest the ringleaders · ban gambling in the army
  {
    id: 'nmx_jm28',
    from: '御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, army: 1 }, hint: '' },
      { t: '', effect: { authority: 1 }, hint: '' },
    ],
  },
  // a garrison sells ordination papers and able men escape service as monks · purge the false monks and sell the papers for the state · ignore it
  {
    id: 'nmx_jm29',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 2, troops: 0.5 }, hint: '' },
      { t: '', effect: { army: -1 }, hint: '' },
    ],
  },
  // a garrison withholds most of the transit customs silver · recover it and fine the garrison · allow it to keep the silver as self-raised pay
  {
    id: 'nmx_jm32',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 3, authority: 2 }, hint: '' },
      { t: '', effect: { army: 1, authority: -2 }, hint: '' },
    ],
  },
  // a commander claims a huge reward for a minor victory · reward by verified merit · pay in full
  {
    id: 'nmx_jm38',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, army: 1 }, hint: '' },
      { t: '', effect: { treasury: -5, army: 2 }, hint: '' },
    ],
  },
  // a garrison runs seven private toll barriers · remove them and confiscate the takings · license them for pay
  {
    id: 'nmx_jm39',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 2, authority: 2, people: 1 }, hint: '' },
      { t: '', effect: { treasury: 1, army: 1, people: -1 }, hint: '' },
    ],
  },
]
