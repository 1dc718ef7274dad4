import type { MemorialRow } from '../../../court/memorials/row'

// 北边动静

export const ENEMY: readonly MemorialRow[] = [
  // northern horsemen probe the border, perhaps ahead of an invasion · strengthen the border and stand ready · send scouts to learn their strength
  {
    id: 'nmx_lq01',
    from: '兵部职方司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, treasury: -2 }, hint: '' },
      { t: '', effect: { intel: 2 }, hint: '' },
    ],
  },
  // the enemy chief moves his troops as if to strike south · order every garrison to prepare for war · an envoy to sound out peace
  {
    id: 'nmx_lq02',
    from: '塘报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 3, treasury: -3 }, hint: '' },
      { t: '', effect: { intel: 2, foreign: -1 }, hint: '' },
    ],
  },
  // the enemy's princes fight over the throne · march north while they quarrel · watch and wait
  {
    id: 'nmx_lq03',
    from: '锦衣卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 3, treasury: -5 }, hint: '' },
      { t: '', effect: { intel: 1 }, hint: '' },
    ],
  },
  // enemy spies steal in to learn military secrets · hunt them down · feed them false reports
  {
    id: 'nmx_lq04',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 3, authority: 1 }, hint: '' },
      { t: '', effect: { intel: 2 }, hint: '' },
    ],
  },
  // raiders carry thousands of border people off to the north · pursue them and bring the people back · strengthen the border forts against the next raid
  {
    id: 'nmx_lq05',
    from: '塘报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, treasury: -2, people: 2 }, hint: '' },
      { t: '', effect: { treasury: -1, army: 1 }, hint: '' },
    ],
  },
  // an enemy envoy comes to ask for peace · agree, and prepare for war behind the truce · expel the envoy and fight on
  {
    id: 'nmx_lq06',
    from: '锦衣卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { foreign: 3, army: -1 }, hint: '' },
      { t: '', effect: { army: 3, foreign: -3 }, hint: '' },
    ],
  },
  // the enemy casts heavy cannon · cast cannon in reply, at speed · beat them in the field with foot and horse
  {
    id: 'nmx_lq07',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -4, army: 2 }, hint: '' },
      { t: '', effect: { army: 1 }, hint: '' },
    ],
  },
  // the enemy seizes land in the north and the people there grow bitter · spread proclamations inviting them south · watch
  {
    id: 'nmx_lq08',
    from: '塘报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 2, people: 2, intel: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // a unit of the enemy's Green Standard troops mutinies, kills its officers and offers to come over · accept them into the army · refuse, fearing a ruse
  {
    id: 'nmx_lq09',
    from: '锦衣卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { troops: 0.3, army: 2 }, hint: '' },
      { t: '', effect: { army: -1 }, hint: '' },
    ],
  },
  // the enemy builds forts on the border for a long stand · harass the builders · build forts facing theirs
  {
    id: 'nmx_lq10',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 1, treasury: -1 }, hint: '' },
      { t: '', effect: { treasury: -3, army: 1 }, hint: '' },
    ],
  },
  // raiders seize three grain boats · stronger escorts for the grain boats · strike back
  {
    id: 'nmx_lq11',
    from: '塘报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, army: 1 }, hint: '' },
      { t: '', effect: { treasury: -2, army: 2 }, hint: '' },
    ],
  },
  // the enemy bribes a border general, who wavers · investigate in secret and arrest him · have him feign acceptance and pass back false news
  {
    id: 'nmx_lq12',
    from: '锦衣卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, authority: 3 }, hint: '' },
      { t: '', effect: { intel: 3 }, hint: '' },
    ],
  },
  // an enemy envoy offers a border garrison rank and riches to surrender · behead the envoy · keep the envoy and draw him out
  {
    id: 'nmx_lq13',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, army: 3 }, hint: '' },
      { t: '', effect: { intel: 2 }, hint: '' },
    ],
  },
  // famine in the enemy's lands · guard against raids · march north while they starve
  {
    id: 'nmx_lq14',
    from: '塘报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, treasury: -1 }, hint: '' },
      { t: '', effect: { army: 3, treasury: -5 }, hint: '' },
    ],
  },
  // plague at the enemy's court and among his troops · attack now · guard against the plague spreading south
  {
    id: 'nmx_lq15',
    from: '锦衣卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 3, treasury: -4 }, hint: '' },
      { t: '', effect: { treasury: -1, people: 1 }, hint: '' },
    ],
  },
  // the enemy calls in Mongol horsemen · envoys to the Mongols to turn them away · prepare for battle
  {
    id: 'nmx_lq16',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, treasury: -2 }, hint: '' },
      { t: '', effect: { army: 2, treasury: -2 }, hint: '' },
    ],
  },
  // raiders sack several villages · strike back · move the villagers into forts
  {
    id: 'nmx_lq17',
    from: '塘报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, treasury: -2 }, hint: '' },
      { t: '', effect: { treasury: -1, people: 1 }, hint: '' },
    ],
  },
  // a general who went over to the enemy writes to urge the border commanders to follow him · put the turncoat's family to death · spare them as a show of leniency
  {
    id: 'nmx_lq18',
    from: '锦衣卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, army: 1 }, hint: '' },
      { t: '', effect: { people: 1, army: -1 }, hint: '' },
    ],
  },
  // small enemy bands test the border's defences · strike hard, reveal nothing · feign weakness to draw them in
  {
    id: 'nmx_lq19',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, treasury: -1 }, hint: '' },
      { t: '', effect: { intel: 2, army: 1 }, hint: '' },
    ],
  },
  // enemy detachments forage to drain the court's grain · ambush the foragers · hide the grain among the people
  {
    id: 'nmx_lq20',
    from: '塘报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, grain: 1 }, hint: '' },
      { t: '', effect: { people: 1, grain: 1 }, hint: '' },
    ],
  },
]
