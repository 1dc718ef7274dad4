import { autumn, growing } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { all, bySea } from '../when'

// 市舶、水师、外洋商人

export const HARBOURS: readonly MemorialRow[] = [
  // the Portuguese offer a higher rent for Macao and ask to build a church · take the rent, refuse the church · refuse both
  {
    id: 'nmx_hz01',
    from: '市舶司',
    title: '',
    place: '广东',
    text: '',
    choices: [
      { t: '', effect: { treasury: 5, foreign: 2 }, hint: '' },
      { t: '', effect: { foreign: -3, authority: 1 }, hint: '' },
    ],
  },
  // Dutch ships ask to trade and offer heavy duties · trade at an appointed harbour · drive them out to sea
  {
    id: 'nmx_hz02',
    from: '海道副使',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: 8, foreign: 3 }, hint: '' },
      { t: '', effect: { foreign: -3, authority: 1 }, hint: '' },
    ],
  },
  // pirates plunder merchant ships; the merchant guilds offer to pay for escorts · navy escorts at the guilds' cost · merchants sail together and defend themselves
  {
    id: 'nmx_hz03',
    from: '水师提督衙门',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: 4, army: 1, foreign: 1 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // cheap foreign goods drive native weavers out of work · a landing tax on foreign goods · leave the trade free for the people's sake
  {
    id: 'nmx_hz04',
    from: '市舶司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: 4, foreign: -1 }, hint: '' },
      { t: '', effect: { people: 1, treasury: 1 }, hint: '' },
    ],
  },
  // Jesuits ask to build churches and preach inland · preaching in the trading ports only · forbid it altogether
  {
    id: 'nmx_hz05',
    from: '海道副使',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { foreign: 2, intel: 1 }, hint: '' },
      { t: '', effect: { foreign: -3, zhengtong: 1 }, hint: '' },
    ],
  },
  // a merchant ship caught carrying a thousand catties of saltpetre and sulphur · confiscate the cargo, try the owner · tax it and allow it to sail south, never north
  {
    id: 'nmx_hz06',
    from: '水师提督衙门',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { authority: 2, treasury: 1 }, hint: '' },
      { t: '', effect: { treasury: 3, intel: -1 }, hint: '' },
    ],
  },
  // a Ryukyu tribute ship brings meagre gifts and hopes for rich ones · reward generously · the customary reward
  {
    id: 'nmx_hz07',
    from: '市舶司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, foreign: 3, zhengtong: 1 }, hint: '' },
      { t: '', effect: { treasury: -1 }, hint: '' },
    ],
  },
  // remnant Japanese pirates raid the coast with local sea bandits · a joint naval sweep · the coastal counties defend themselves
  {
    id: 'nmx_hz08',
    from: '海道副使',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, army: 2, people: 2 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // sea merchants ask for sailing licences and offer double the yearly dues · issue licences · keep things as they are
  {
    id: 'nmx_hz09',
    from: '市舶司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: 6 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // the navy asks for twenty great warships armed with heavy cannon · build ten, paid in instalments · repair the old ships for now
  {
    id: 'nmx_hz10',
    from: '水师提督衙门',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, army: 3 }, hint: '' },
      { t: '', effect: { treasury: -2, army: 1 }, hint: '' },
    ],
  },
  // foreign merchants default on silk and porcelain bought on credit · hold their next ship against the debt · the state pays the guild and collects the debt itself
  {
    id: 'nmx_hz11',
    from: '市舶司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: 3, foreign: -2 }, hint: '' },
      { t: '', effect: { treasury: -3, people: 1 }, hint: '' },
    ],
  },
  // fishermen beaten off by foreign ships in disputed waters · a note to the foreign chief fixing the sea boundary · tell the fishermen to stay on their side
  {
    id: 'nmx_hz12',
    from: '海道副使',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { foreign: 1, people: 2 }, hint: '' },
      { t: '', effect: { people: -2 }, hint: '' },
    ],
  },
  // the navy far below its establishment, half of it old and weak · recruit fishermen, good swimmers first · discharge the old and weak
  {
    id: 'nmx_hz13',
    from: '水师提督衙门',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, troops: 0.2, army: 2 }, hint: '' },
      { t: '', effect: { army: 1 }, hint: '' },
    ],
  },
  // a foreign monopoly on spices keeps prices tenfold · open the trade to competing merchants · agree prices with them under official supervision
  {
    id: 'nmx_hz14',
    from: '市舶司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: 4, foreign: -1 }, hint: '' },
      { t: '', effect: { treasury: 2 }, hint: '' },
    ],
  },
  // fishermen ask to salvage a sunken foreign ship said to be full of silver · allow it, three tenths to the state · forbid it
  {
    id: 'nmx_hz15',
    from: '海道副使',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: 3 }, hint: '' },
      { t: '', effect: { authority: 1 }, hint: '' },
    ],
  },
  // foreign traders offer horses for tea · allow tea for horses · refuse, keep the tea trade in hand
  {
    id: 'nmx_hz16',
    from: '市舶司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { army: 1, foreign: 1 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // a pirate chief offers to surrender with three hundred men and ten ships · enrol them as sea scouts and split up their ships · refuse them
  {
    id: 'nmx_hz17',
    from: '水师提督衙门',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { army: 1, intel: 2 }, hint: '' },
      { t: '', effect: { army: -1 }, hint: '' },
    ],
  },
  // foreign silver of uneven fineness confuses exchange · fix official conversion rates · leave exchange to the market
  {
    id: 'nmx_hz18',
    from: '市舶司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: 2, people: 1 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // a typhoon wrecks warships and merchant ships · fund repairs and replacements · defer until funds allow
  {
    id: 'nmx_hz19',
    from: '海道副使',
    title: '',
    if: all(bySea, autumn),
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, army: 2 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // foreign merchants pay well for charts of the coast · no chart may leave the country · sell trading charts with the vital points left out
  {
    id: 'nmx_hz20',
    from: '市舶司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { intel: 2, authority: 1 }, hint: '' },
      { t: '', effect: { treasury: 3, intel: -2 }, hint: '' },
    ],
  },
  // fishing fleets ask for escort in the fishing season · the navy escorts them · the boats guard themselves
  {
    id: 'nmx_hz21',
    from: '水师提督衙门',
    title: '',
    if: all(bySea, growing),
    text: '',
    choices: [
      { t: '', effect: { treasury: 2, people: 2, army: 1 }, hint: '' },
      { t: '', effect: { people: -1 }, hint: '' },
    ],
  },
  // opium found aboard a foreign ship, declared as medicine · ban it, confiscate offending ships · tax it and admit it
  {
    id: 'nmx_hz22',
    from: '市舶司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { authority: 2, people: 2 }, hint: '' },
      { t: '', effect: { treasury: 2, people: -3 }, hint: '' },
    ],
  },
  // refugees ask to settle offshore islands · allow it, three years free of tax · refuse for fear of pirates
  {
    id: 'nmx_hz23',
    from: '海道副使',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { people: 2, grain: 2 }, hint: '' },
      { t: '', effect: { authority: 1 }, hint: '' },
    ],
  },
  // naval drills neglected, ships idle in harbour · a small drill every month and a great one every quarter · leave it to the admiral
  {
    id: 'nmx_hz24',
    from: '水师提督衙门',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, army: 3 }, hint: '' },
      { t: '', effect: { army: 1 }, hint: '' },
    ],
  },
  // foreign merchants ask for a resident trading house at the port · allow it under official inspection · trade on arrival, depart when done
  {
    id: 'nmx_hz25',
    from: '市舶司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: 5, foreign: 3 }, hint: '' },
      { t: '', effect: { foreign: -2 }, hint: '' },
    ],
  },
]
