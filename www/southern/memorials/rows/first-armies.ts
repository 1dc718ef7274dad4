import type { MemorialRow } from '../../../court/memorials/row'
import { marchNorth, mayMarchNorth } from '../deeds'
import { bySea, noCamp } from '../when'

// 谁在打仗，拿什么打

export const FIRST_ARMIES: readonly MemorialRow[] = [
  // routed soldiers and volunteers crossing south · enrol them all · send them home · enrol the officers, settle the rest on farms
  {
    id: 'nm_yishi',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { troops: 1.5, grain: -25, army: 4 }, hint: '' },
      { t: '', effect: { grain: -8, people: -3 }, hint: '' },
      { t: '', effect: { troops: 0.8, grain: 10, army: 2 }, hint: '' },
    ],
  },
  // enrolling the remnant rebel hosts in Huguang as a loyal army · enrol and half-pay · refuse · enrol unpaid
  {
    id: 'nm_huguan',
    from: '湖广总督行辕',
    title: '',
    place: '湖广',
    if: noCamp,
    text: '',
    choices: [
      { t: '', effect: { troops: 6, army: 6, wenguan: -5, grain: -30 }, nm: { zhongzhen: 1 }, hint: '' },
      { t: '', effect: { wenguan: 3, army: -3, people: -4 }, hint: '' },
      { t: '', effect: { troops: 3, zhengtong: -3 }, nm: { zhongzhen: 1 }, hint: '' },
    ],
  },
  // 忠贞营 asks to march north and win back lost land · let it go, with regulars behind it (it may fail) · keep it in 湖广 · cut its pay, it shall farm
  {
    id: 'nm_zznorth',
    from: '湖广督师行辕',
    title: '',
    place: '湖广',
    if: mayMarchNorth,
    text: '',
    choices: [
      { t: '', effect: { energy: -3 }, hint: '', fn: marchNorth },
      { t: '', effect: { army: 1 }, hint: '' },
      { t: '', effect: { grain: 6, army: -2 }, hint: '' },
    ],
  },
  // the island fleet at Zhoushan · enfeoff its commander · let it feed itself
  {
    id: 'nm_hairen2',
    from: '兵部',
    title: '',
    place: '浙江',
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, army: 4, intel: 4 }, hint: '' },
      { t: '', effect: { army: -2 }, hint: '' },
    ],
  },
  // a new standing-army system · disband the idle, train and pay the rest · as before
  {
    id: 'nm_military',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { troops: -1, army: 8, treasury: -15 }, hint: '' },
      { t: '', effect: { army: -3 }, hint: '' },
    ],
  },
  // the generals ask for a northern expedition · march with all there is · not this year, the rice stays · a raid across the river only
  {
    id: 'nm_beifa',
    from: '兵部·督师行辕',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: -30, treasury: -15, army: 6, zhengtong: 5 }, hint: '' },
      { t: '', effect: { army: -2, grain: 10 }, hint: '' },
      { t: '', effect: { grain: -10, army: 2 }, hint: '' },
    ],
  },
  // volunteer hosts living off the granaries · register and pay · keep them all · make them farm
  {
    id: 'nm_liangtai',
    from: '浙闽粮台',
    title: '',
    place: '浙江',
    text: '',
    choices: [
      { t: '', effect: { grain: -20, army: 4, people: 3 }, hint: '' },
      { t: '', effect: { grain: -30, army: 2 }, hint: '' },
      { t: '', effect: { grain: 5, army: -3 }, hint: '' },
    ],
  },
  // stone gun platforms for the passes · build them in stone · earth and bamboo for now
  {
    id: 'nm_shitai',
    from: '工部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -12, army: 5 }, hint: '' },
      { t: '', effect: { treasury: -3, army: 1, people: -1 }, hint: '' },
    ],
  },
  // the army's wounded die for want of common herbs · buy a season's stock · every camp gathers its own
  {
    id: 'nm_yaocai',
    from: '太医院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, army: 5 }, hint: '' },
      { t: '', effect: { army: -2, people: -1 }, hint: '' },
    ],
  },
  // four hundred horses for a whole army, and the south breeds none · buy hill ponies · take horses from the relays
  {
    id: 'nm_mazheng',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -12, army: 4 }, hint: '' },
      { t: '', effect: { army: 2, intel: -3 }, hint: '' },
    ],
  },
  // every third musket bursts · recast them and test each one · bows for the rest
  {
    id: 'nm_huoqi',
    from: '工部军器局',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -15, army: 6 }, hint: '' },
      { t: '', effect: { treasury: -3, army: -1 }, hint: '' },
    ],
  },
  // soldiers take chickens and doors; the villages hide when the army comes · pay in coin, and flog for a chicken · camps keep outside the villages
  {
    id: 'nm_junji',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -6, army: -2, people: 5 }, hint: '' },
      { t: '', effect: { army: -3, people: 2 }, hint: '' },
    ],
  },
  // recruiting money skimmed by camp officers · pay by head count · leave it
  {
    id: 'nm_mujiang',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 4, treasury: 6 }, loy: { faction: '军门', delta: -4 }, hint: '' },
      { t: '', loy: { faction: '军门', delta: 3 }, hint: '' },
    ],
  },
  // drill stops whenever it rains, and here it rains · sheds and an extra meal on drill days · drill on dry days
  {
    id: 'nm_xuelian',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -5, grain: -8, army: 6 }, hint: '' },
      { t: '', effect: { army: -1 }, hint: '' },
    ],
  },
  // a camp mutinies for pay · behead the ringleaders, pay the rest · pay all · kill them all
  {
    id: 'nm_panbing',
    from: '御史台',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, army: 3 }, hint: '' },
      { t: '', effect: { treasury: -15, army: -2 }, hint: '' },
      { t: '', effect: { authority: 6, army: -6, people: -4 }, hint: '' },
    ],
  },
  // routed troops camped at the border · take the best · take all · turn them away
  {
    id: 'nm_guibing',
    from: '兵部职方司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { troops: 0.8, grain: -12 }, hint: '' },
      { t: '', effect: { troops: 1.5, grain: -25, people: -3 }, hint: '' },
      { t: '', effect: { zhengtong: -2 }, hint: '' },
    ],
  },
  // pensions for the families of the fallen are two years behind · pay them before the living · land in place of silver
  {
    id: 'nm_xufu',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -15, army: 4, people: 4 }, hint: '' },
      { t: '', effect: { grain: -8, people: 2 }, hint: '' },
    ],
  },
  // signal fires along the coast: half of the watchers have gone fishing · pay them by the night · let the fishermen keep watch
  {
    id: 'nm_haifang',
    from: '兵部',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: -6, army: 3, intel: 2 }, hint: '' },
      { t: '', effect: { people: 2, army: -1 }, hint: '' },
    ],
  },
  // the vanguard can hold what it has or take one more town; it has rice for one of the two · send rice and take the town · hold
  {
    id: 'nm_beifa2',
    from: '督师行辕',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: -25, army: 6, zhengtong: 2 }, hint: '' },
      { t: '', effect: { army: -3, people: 1 }, hint: '' },
    ],
  },
  // generals keep private guards beyond the limit · limit them · tolerate it
  {
    id: 'nm_wuzhuang',
    from: '五军都督府',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 4 }, loy: { faction: '军门', delta: -5 }, hint: '' },
      { t: '', effect: { army: 1 }, hint: '' },
    ],
  },
  // craftsmen bound to the state have fled; those left work for ten · wages in place of bondage · bring the fugitives back
  {
    id: 'nm_jiangzuo',
    from: '工部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, army: 3, people: 2 }, hint: '' },
      { t: '', effect: { treasury: 2, army: 1, people: -4 }, hint: '' },
    ],
  },
  // hill-tribe chieftains offer shield troops · take them, at their price · gifts, and home
  {
    id: 'nm_miaozhen',
    from: '湖广行辕',
    title: '',
    place: '湖广',
    text: '',
    choices: [
      { t: '', effect: { troops: 1.2, treasury: -6, people: -2 }, hint: '' },
      { t: '', effect: { treasury: -2 }, hint: '' },
    ],
  },
  // relay riders carry officers' furniture, and dispatches wait · two horses in each station for dispatches alone · charge for the furniture
  {
    id: 'nm_yizhan',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -5, army: 2, intel: 3 }, hint: '' },
      { t: '', effect: { treasury: 4, army: -1 }, hint: '' },
    ],
  },
]
