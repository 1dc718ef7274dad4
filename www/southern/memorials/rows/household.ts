import { winter } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'

// 行宫

export const HOUSEHOLD: readonly MemorialRow[] = [
  // the temporary palace, a prince's borrowed mansion, is shabby · modest repairs, no luxury · leave it plain as a mark of thrift
  {
    id: 'nmx_gw01',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, zhengtong: 2 }, hint: '' },
      { t: '', effect: { people: 1, zhengtong: -1 }, hint: '' },
    ],
  },
  // cut the costly imperial table to share the people's hardship · halve it and tell the officials · the table befits the throne
  {
    id: 'nmx_gw02',
    from: '尚膳监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 2, people: 2, zhengtong: 1 }, hint: '' },
      { t: '', effect: { treasury: -1 }, hint: '' },
    ],
  },
  // release the older palace women · release a hundred · keep them, hands are short
  {
    id: 'nmx_gw03',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 2, treasury: 1 }, hint: '' },
      { t: '', effect: { eunuch: 1 }, hint: '' },
    ],
  },
  // the palace asks for more eunuchs · add twenty · make do with those there are
  {
    id: 'nmx_gw04',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: -1, eunuch: 2 }, hint: '' },
      { t: '', effect: { eunuch: -1 }, hint: '' },
    ],
  },
  // one of the imperial seals was lost in the flight · search for it quietly · cast a new seal
  {
    id: 'nmx_gw05',
    from: '尚宝司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, treasury: -1 }, hint: '' },
      { t: '', effect: { treasury: -2, zhengtong: 1 }, hint: '' },
    ],
  },
  // a thrift order for the palace, to set an example to the officials · issue it and live by it · the palace has its own rules
  {
    id: 'nmx_gw06',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 2, wenguan: 1, zhengtong: 1 }, hint: '' },
      { t: '', effect: { eunuch: 1 }, hint: '' },
    ],
  },
  // the eunuchs who buy the tribute goods skim and substitute · investigate them · a palace custom, leave it
  {
    id: 'nmx_gw07',
    from: '尚膳监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { eunuch: -2, neichu: 1 }, hint: '' },
      { t: '', effect: { eunuch: 1 }, hint: '' },
    ],
  },
  // the guard of the temporary palace is thin · five hundred more guards · make do
  {
    id: 'nmx_gw08',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, authority: 2, army: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // the dragon robe is worn · a new robe · patch the old one
  {
    id: 'nmx_gw09',
    from: '尚衣监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: -3, zhengtong: 2 }, hint: '' },
      { t: '', effect: { people: 1 }, hint: '' },
    ],
  },
  // no medicines kept at the palace · set up a dispensary with stores · treat illness when it comes
  {
    id: 'nmx_gw10',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: -1, eunuch: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // food prices double the kitchen's daily cost · halve the imperial table · serve as before
  {
    id: 'nmx_gw11',
    from: '尚膳监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: 2, people: 1 }, hint: '' },
      { t: '', effect: { neichu: -1 }, hint: '' },
    ],
  },
  // the eunuchs ask for players to entertain the emperor · a small troupe for festivals · no players, the palace stays quiet
  {
    id: 'nmx_gw12',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: -1, eunuch: 2 }, hint: '' },
      { t: '', effect: { eunuch: -1, zhengtong: 1 }, hint: '' },
    ],
  },
  // seals and credentials in disorder after the flight · sort them and enter them in a register · later
  {
    id: 'nmx_gw13',
    from: '尚宝司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 1, treasury: -1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // the cost of the palace candles · three tenths fewer candles · the palace must stay lit
  {
    id: 'nmx_gw14',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: 1 }, hint: '' },
      { t: '', effect: { neichu: -1 }, hint: '' },
    ],
  },
  // a vegetable garden in the rear court to save on purchases · plant it · unseemly for a palace
  {
    id: 'nmx_gw15',
    from: '尚膳监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: 1, people: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // fire precautions for a palace built of wood · water pumps and sand · care with candles will do
  {
    id: 'nmx_gw16',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: -1, authority: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // winter is coming and the palace lacks winter clothing · make new clothing · alter old clothes
  {
    id: 'nmx_gw17',
    from: '尚衣监',
    title: '',
    if: winter,
    text: '',
    choices: [
      { t: '', effect: { neichu: -2, eunuch: 1 }, hint: '' },
      { t: '', effect: { neichu: 1 }, hint: '' },
    ],
  },
  // too few sweepers for the palace · ten more · make do
  {
    id: 'nmx_gw18',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: -1 }, hint: '' },
      { t: '', effect: { eunuch: -1 }, hint: '' },
    ],
  },
  // a palace winery to save on purchases · set one up · keep buying
  {
    id: 'nmx_gw19',
    from: '尚膳监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: 1 }, hint: '' },
      { t: '', effect: { neichu: -1 }, hint: '' },
    ],
  },
  // no bells and drums to mark the hours of the temporary court · install them · leave it plain
  {
    id: 'nmx_gw20',
    from: '司礼监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: -1, zhengtong: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
]
