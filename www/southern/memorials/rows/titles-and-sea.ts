import { noHeir } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { betterArms, curb, nameEldest, seaLord } from '../deeds'
import { bySea, lost } from '../when'

// 行在财用、海上、名分、忠义

export const TITLES_AND_SEA: readonly MemorialRow[] = [
  // salt certificates lie unsold since half the salt fields are lost; allow any merchant to buy salt tickets · adopt the ticket system · keep the official salt monopoly
  {
    id: 'nm250_yanke',
    from: '户部·盐课司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 14, people: 2, gentry: 2 }, hint: '' },
      { t: '', effect: { wenguan: 1 }, hint: '' },
    ],
  },
  // a licence tax on every sea merchant's voyage, while the Zheng house claims the sea as its own · issue licences and tax the ships · leave collection to the Zheng house for half the takings
  {
    id: 'nm250_huitong',
    from: '闽海饷司',
    title: '',
    place: '福建',
    text: '',
    choices: [
      { t: '', effect: { treasury: 16 }, hint: '', fn: () => seaLord(-4) },
      { t: '', effect: { treasury: 8 }, hint: '', fn: () => seaLord(6) },
    ],
  },
  // cast the reign's own coin from temple bells · cast and issue it · old coin will do
  {
    id: 'nm250_zhuju',
    from: '工部·宝源局',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 10, zhengtong: 4, people: -1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // survey the fields that the Fujian magnates hide from tax (the land that is found lowers 兼并 in 福建 by 10) · push the survey through · go slowly
  {
    id: 'nm250_jingjie',
    from: '户部·经界局',
    title: '',
    place: '福建',
    text: '',
    choices: [
      { t: '', effect: { gentry: -6, partyHeat: 3 }, hint: '', fn: () => curb('福建') },
      { t: '', effect: { gentry: 2 }, hint: '' },
    ],
  },
  // sell ranks for silver to pay the armies · sell honorary titles only · sell real posts down to company officers · refuse
  {
    id: 'nm250_juanna2',
    from: '行在户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 18, zhengtong: -3 }, hint: '' },
      { t: '', effect: { treasury: 32, wenguan: -5, zhengtong: -5 }, hint: '' },
      { t: '', effect: { wenguan: 3 }, hint: '' },
    ],
  },
  // win over the loyalist sea force holding Zhoushan as a screen at sea (name no island) · send an envoy with an edict · too far to help
  {
    id: 'nm250_haifang',
    from: '兵部·职方司',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: -5, foreign: 2, zhengtong: 3 }, hint: '' },
      { t: '', effect: { zhengtong: -1 }, hint: '' },
    ],
  },
  // ask the Japanese shogunate for troops once more; its text names the proposal's author, "郑芝龙" (names 郑芝龙 as the author) · send another embassy with rich gifts · refuse to beg
  {
    id: 'nm250_riben',
    from: '鸿胪寺·译馆',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: -10, foreign: 3 }, hint: '' },
      { t: '', effect: { wenguan: 3, zhengtong: 2 }, hint: '' },
    ],
  },
  // the Portuguese offer twelve heavy cannon with gunners, for silver or a trading port · pay silver, refuse the port · pay with trading rights · buy nothing
  {
    id: 'nm250_hongmao',
    from: '澳门·耶稣会士',
    title: '',
    place: '广东',
    text: '',
    choices: [
      { t: '', effect: { treasury: -8 }, hint: '', fn: betterArms },
      { t: '', effect: { foreign: 6, zhengtong: -2 }, hint: '', fn: betterArms },
      { t: '', effect: { wenguan: 1 }, hint: '' },
    ],
  },
  // sacrifice from afar to the founder whose tomb lies in enemy hands · hold the rite and proclaim it · keep rites simple in wartime
  {
    id: 'nm250_gaomiao',
    from: '礼部·太常寺',
    title: '',
    if: lost('南直隶'),
    text: '',
    choices: [
      { t: '', effect: { treasury: -4, zhengtong: 6, wenguan: 3 }, hint: '' },
      { t: '', effect: { zhengtong: -1 }, hint: '' },
    ],
  },
  // name the crown prince early · invest the eldest son · postpone
  {
    id: 'nm250_taizi',
    from: '詹事府',
    title: '',
    if: noHeir,
    text: '',
    choices: [
      { t: '', fn: nameEldest, effect: { neichu: -5, zhengtong: 5, wenguan: 2 }, hint: '' },
      { t: '', effect: { zhengtong: -2 }, hint: '' },
    ],
  },
  // coastal loyalists who prey only on enemy shipping ask for a title · grant them a loyalist title · disband them as pirates
  {
    id: 'nm250_shanhai2',
    from: '巡视台臣',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { army: 2, zhengtong: 3, troops: 0.4 }, hint: '' },
      { t: '', effect: { grain: -6, people: 2 }, hint: '' },
    ],
  },
  // a teacher under enemy rule keeps the old dress and teaches loyalty · commend him in secret and give him a court post · have the secret police guard him quietly
  {
    id: 'nm250_yimin',
    from: '府学教授',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 3, zhengtong: 3 }, hint: '' },
      { t: '', effect: { intel: -2, people: 2 }, hint: '' },
    ],
  },
  // village charity schools that teach loyalist verse spread · grant yearly stipends · leave them to the gentry
  {
    id: 'nm250_yixue',
    from: '礼部·仪制司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -4, people: 3, zhengtong: 2 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // officials of the temporary court go boating with courtesans while the front bleeds · flog the ringleaders, reprimand the rest · overlook it
  {
    id: 'nm250_jizhu2',
    from: '御史台',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: -3, army: 4 }, hint: '' },
      { t: '', effect: { wenguan: 2, army: -2 }, hint: '' },
    ],
  },
  // four Dutch warships cruise off the coast · send an envoy and show force · allow trade at one set place
  {
    id: 'nm250_haike2',
    from: '海防游击',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { foreign: -2, army: 1 }, hint: '' },
      { t: '', effect: { treasury: 6, foreign: 3 }, hint: '' },
    ],
  },
  // honour everyone who has died for the dynasty since 1644 · a great sacrifice with posthumous honours · wait for the restoration
  {
    id: 'nm250_xiaoyi',
    from: '礼科给事中',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, zhengtong: 6, people: 4 }, hint: '' },
      { t: '', effect: { zhengtong: -2 }, hint: '' },
    ],
  },
]
