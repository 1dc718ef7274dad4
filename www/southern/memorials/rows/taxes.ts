import { autumn } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'

// 赋税、海商、钱法

export const TAXES: readonly MemorialRow[] = [
  // salt merchants offer more salt revenue for dearer salt certificates · approve it for army pay · refuse and seek contributions
  {
    id: 'nmx_cw02',
    from: '户部福建司',
    title: '',
    place: '福建',
    text: '',
    choices: [
      { t: '', effect: { treasury: 8, people: -2 }, hint: '' },
      { t: '', effect: { treasury: 3 }, hint: '' },
    ],
  },
  // ship owners fly foreign flags to dodge the sea tax · add patrol boats and check flags strictly · agree a tax by volume with the foreign merchants
  {
    id: 'nmx_cw03',
    from: '浙江布政司',
    title: '',
    place: '浙江',
    text: '',
    choices: [
      { t: '', effect: { treasury: 6, intel: 1 }, hint: '' },
      { t: '', effect: { treasury: 4, foreign: 2 }, hint: '' },
    ],
  },
  // cast a new coin of the temporary court for the armies · cast it at full weight · first call in and sort the old coin
  {
    id: 'nmx_cw04',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 10 }, hint: '' },
      { t: '', effect: { treasury: 3, people: 1 }, hint: '' },
    ],
  },
  // raise the tea tax by a tenth for army pay while tea merchants threaten to strike · approve it · invite merchants with tea licences instead
  {
    id: 'nmx_cw05',
    from: '福建布政司',
    title: '',
    place: '福建',
    text: '',
    choices: [
      { t: '', effect: { treasury: 5, people: -1 }, hint: '' },
      { t: '', effect: { treasury: 2 }, hint: '' },
    ],
  },
  // collect next year's land tax in advance · collect three tenths in advance · sell ranks instead
  {
    id: 'nmx_cw07',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 10, people: -4 }, hint: '' },
      { t: '', effect: { treasury: 5, wenguan: -1 }, hint: '' },
    ],
  },
  // well-armed foreign ships resist customs · naval escorts for the collectors · lower the rate to keep them trading
  {
    id: 'nmx_cw08',
    from: '广东布政司',
    title: '',
    place: '广东',
    text: '',
    choices: [
      { t: '', effect: { treasury: 6, foreign: -2 }, hint: '' },
      { t: '', effect: { treasury: 3, foreign: 3 }, hint: '' },
    ],
  },
  // abolish the long-dead paper money · abolish it and keep to silver · issue new notes as part of army pay
  {
    id: 'nmx_cw09',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 2, people: 1 }, hint: '' },
      { t: '', effect: { treasury: 4, army: -1 }, hint: '' },
    ],
  },
  // raise the fishing tax after a rich season · raise it · make it up from market tax
  {
    id: 'nmx_cw12',
    from: '福建布政司',
    title: '',
    place: '福建',
    if: autumn,
    text: '',
    choices: [
      { t: '', effect: { treasury: 3, people: -1 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // debased private coin drives official coin out of use · ban private casting and unify the coinage · leave trade to silver
  {
    id: 'nmx_cw13',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 4, authority: 2 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // silk exports stall and half the looms stop; remit the silk tax for a year · remit it for a year · refuse and give relief otherwise
  {
    id: 'nmx_cw14',
    from: '浙江布政司',
    title: '',
    place: '浙江',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, people: 2 }, hint: '' },
      { t: '', effect: { treasury: 1, people: -1 }, hint: '' },
    ],
  },
  // the maritime trade office lacks funds to stop smuggling · fund it and pursue smugglers · make it pay its own way
  {
    id: 'nmx_cw18',
    from: '福建布政司',
    title: '',
    place: '福建',
    text: '',
    choices: [
      { t: '', effect: { treasury: 5, intel: 1 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // the pearl-harvest eunuchs want a larger quota for the privy purse while divers drown · cut the quota · keep harvesting
  {
    id: 'nmx_cw20',
    from: '广东布政司',
    title: '',
    place: '广东',
    text: '',
    choices: [
      { t: '', effect: { neichu: -2, people: 2 }, hint: '' },
      { t: '', effect: { neichu: 3, people: -2 }, hint: '' },
    ],
  },
  // rich merchants have evaded half a million taels over three years · pursue the arrears hard · pardon the past under new rules
  {
    id: 'nmx_cw21',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 15, people: -2 }, hint: '' },
      { t: '', effect: { treasury: 5 }, hint: '' },
    ],
  },
  // simplify the tangled merchants' tax code · adopt the new code · keep the old code
  {
    id: 'nmx_cw24',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 4, people: 1 }, hint: '' },
      { t: '', effect: { treasury: 2 }, hint: '' },
    ],
  },
  // porcelain sells abroad; cut the porcelain tax to sell more (gated, see Algorithms) · cut it by a tenth · leave the rate unchanged
  {
    id: 'nmx_cw25',
    from: '福建布政司',
    title: '',
    place: '福建',
    text: '',
    choices: [
      { t: '', effect: { treasury: 4, foreign: 1 }, hint: '' },
      { t: '', effect: { treasury: 2 }, hint: '' },
    ],
  },
  // a drought-struck prefecture asks a year's remission of tax · remit a year · collect half
  {
    id: 'nmx_cw28',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 4, treasury: -3 }, hint: '' },
      { t: '', effect: { treasury: 1, people: 1 }, hint: '' },
    ],
  },
  // smuggled salt floods the market · crack down to protect official salt · relax the ban and reform the salt law
  {
    id: 'nmx_cw29',
    from: '广东布政司',
    title: '',
    place: '广东',
    text: '',
    choices: [
      { t: '', effect: { treasury: 4, people: -1 }, hint: '' },
      { t: '', effect: { people: 2, treasury: 1 }, hint: '' },
    ],
  },
  // merge the many customs stations · merge them and cut staff · keep them
  {
    id: 'nmx_cw31',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 3, people: 2 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // revive the closed silk weaving bureau · revive it · save the money
  {
    id: 'nmx_cw34',
    from: '浙江布政司',
    title: '',
    place: '浙江',
    text: '',
    choices: [
      { t: '', effect: { treasury: 5, people: 1 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // the pearl-harvest eunuchs extort the divers, who flee · investigate the eunuchs · ignore it for the privy purse
  {
    id: 'nmx_cw37',
    from: '广东布政司',
    title: '',
    place: '广东',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, people: 2 }, hint: '' },
      { t: '', effect: { neichu: 2, people: -2 }, hint: '' },
    ],
  },
  // sea merchants ask for official markets for foreign trade · open them under officials · refuse and ban dealings with foreigners
  {
    id: 'nmx_cw39',
    from: '福建布政司',
    title: '',
    place: '福建',
    text: '',
    choices: [
      { t: '', effect: { treasury: 6, foreign: 2 }, hint: '' },
      { t: '', effect: { authority: 1, treasury: 1 }, hint: '' },
    ],
  },
]
