import type { MemorialRow } from '../../../court/memorials/row'

// 义民、流民、盗贼

export const COMMONERS: readonly MemorialRow[] = [
  // villagers fortify a mountain stockade that shuts out bandits and officials alike · recognise them as a militia · order the stockade broken up
  {
    id: 'nmx_ym01',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 3, troops: 0.5 }, hint: '' },
      { t: '', effect: { authority: 1, people: -2 }, hint: '' },
    ],
  },
  // eight hundred men of a broken rebel band ask for amnesty · accept · refuse and destroy them
  {
    id: 'nmx_ym02',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { troops: 0.3, grain: 1 }, hint: '' },
      { t: '', effect: { treasury: -2, army: 1 }, hint: '' },
    ],
  },
  // famine crowds break into a rich family's granary · open the state granaries, set a rule to protect private stores · seize the ringleaders
  {
    id: 'nmx_ym03',
    from: '巡按',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: -3, people: 4 }, hint: '' },
      { t: '', effect: { authority: 1, people: -3 }, hint: '' },
    ],
  },
  // unpaid deserters rob travellers on the roads · call them back to camp with their arrears · hunt them down
  {
    id: 'nmx_ym04',
    from: '地方官',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, troops: 0.1, army: 1 }, hint: '' },
      { t: '', effect: { treasury: -1, army: -1 }, hint: '' },
    ],
  },
  // thousands of refugees crowd into a prefectural city as sickness spreads · soup kitchens and shelters, settlement by register · drive them on
  {
    id: 'nmx_ym05',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, grain: -2, people: 3 }, hint: '' },
      { t: '', effect: { people: -3 }, hint: '' },
    ],
  },
  // a village militia that fought off bandits asks for firearms · issue thirty, entered in an official register · reward in silver and cloth instead
  {
    id: 'nmx_ym06',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 2, intel: 1 }, hint: '' },
      { t: '', effect: { treasury: -1, people: 1 }, hint: '' },
    ],
  },
  // a sworn brotherhood rises against grasping officials and wins the people's sympathy · fight and pacify, first scatter those who were forced to join · a full campaign
  {
    id: 'nmx_ym07',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, people: 2 }, hint: '' },
      { t: '', effect: { treasury: -5, army: 1, people: -2 }, hint: '' },
    ],
  },
  // townsfolk helped hold the walls and now ask for relief · record their merit, excuse them from labour service · a word of praise
  {
    id: 'nmx_ym08',
    from: '地方官',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 3 }, hint: '' },
      { t: '', effect: { people: 1 }, hint: '' },
    ],
  },
  // salt-smuggling bands scatter and regroup · a standing salt patrol · lift the salt ban
  {
    id: 'nmx_ym09',
    from: '刑部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, intel: 1 }, hint: '' },
      { t: '', effect: { people: 2, treasury: -1 }, hint: '' },
    ],
  },
  // a gang of war orphans steals in the city · an orphanage that teaches trades · seize the leader
  {
    id: 'nmx_ym10',
    from: '巡按',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, people: 2 }, hint: '' },
      { t: '', effect: { authority: 1 }, hint: '' },
    ],
  },
  // local bandits seize a pay convoy · high bounties and local guides for the hunt · reroute the convoys under stronger escort
  {
    id: 'nmx_ym11',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, intel: 1 }, hint: '' },
      { t: '', effect: { treasury: -1 }, hint: '' },
    ],
  },
  // ten thousand refugees ask to reclaim waste land · allow it, tax from the third year · refuse for fear of land suits
  {
    id: 'nmx_ym12',
    from: '地方官',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: 5, people: 3 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // landless peasants dig mines illegally and hold a mountain · license mining and hire them · close the mountain and drive them off
  {
    id: 'nmx_ym13',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 4, people: 1 }, hint: '' },
      { t: '', effect: { treasury: -1, people: -1 }, hint: '' },
    ],
  },
  // volunteers from the lost provinces ask to march north, unpaid · form them into a guides' battalion · send them home with kind words
  {
    id: 'nmx_ym14',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, intel: 2 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // a sect holds night gatherings and draws many villagers · watch them in secret · break them up and seize the leader
  {
    id: 'nmx_ym15',
    from: '刑部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2 }, hint: '' },
      { t: '', effect: { authority: 2, people: -2 }, hint: '' },
    ],
  },
  // after a disaster the victims sell their land cheaply to magnates · land sold in a famine year redeemable for three years · leave it to the market
  {
    id: 'nmx_ym16',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 3, authority: 2 }, hint: '' },
      { t: '', effect: { people: -3 }, hint: '' },
    ],
  },
  // a fishing boss in league with clerks holds a ferry and extorts fares · arrest him, the ferry passes to the state · order lower fares
  {
    id: 'nmx_ym17',
    from: '地方官',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, people: 2, treasury: 1 }, hint: '' },
      { t: '', effect: { people: 1 }, hint: '' },
    ],
  },
  // routed soldiers drift home, some turning bandit · oxen and seed for those who farm, a hunt for the bandits · hold them all for screening
  {
    id: 'nmx_ym18',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: -1, people: 2 }, hint: '' },
      { t: '', effect: { authority: 1, people: -2 }, hint: '' },
    ],
  },
  // a beggar chief levies protection money on the shops · seize him, disband his men, open a poorhouse · make him answerable, with a monthly rice ration
  {
    id: 'nmx_ym19',
    from: '巡按御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, people: 2, treasury: -1 }, hint: '' },
      { t: '', effect: { treasury: -1, people: 1 }, hint: '' },
    ],
  },
  // settlers and natives fight over hills and water · draw boundaries and post an official · punish the ringleaders of both sides
  {
    id: 'nmx_ym20',
    from: '地方官',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, people: 2 }, hint: '' },
      { t: '', effect: { authority: 1, people: -1 }, hint: '' },
    ],
  },
  // mountain hunters offer to serve as village soldiers · enlist them with monthly pay · reward and send them home
  {
    id: 'nmx_ym21',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, troops: 0.1 }, hint: '' },
      { t: '', effect: { treasury: -1 }, hint: '' },
    ],
  },
  // a wrongful case long undecided; the prisoners' kin surround the county office · retry it at the province · disperse the crowd by force
  {
    id: 'nmx_ym22',
    from: '刑部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 1, people: 2 }, hint: '' },
      { t: '', effect: { authority: 1, people: -3 }, hint: '' },
    ],
  },
  // refugees growing indigo in the hills live outside the registers · register them with light taxes · drive them out of the hills
  {
    id: 'nmx_ym23',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 2, people: 2 }, hint: '' },
      { t: '', effect: { people: -2 }, hint: '' },
    ],
  },
  // villagers guard imperial tombs of earlier reigns, though no money is left for their upkeep · feed them, the state repairs the tombs · praise them
  {
    id: 'nmx_ym24',
    from: '巡按',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, zhengtong: 3 }, hint: '' },
      { t: '', effect: { zhengtong: 1 }, hint: '' },
    ],
  },
  // runaway bondservants band together in the hills · seize the leaders, the rest may buy their freedom and farm · return them all to their masters
  {
    id: 'nmx_ym25',
    from: '地方官',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 1, people: 1 }, hint: '' },
      { t: '', effect: { authority: 2, people: -2 }, hint: '' },
    ],
  },
]
