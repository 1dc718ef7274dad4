import { held } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { either, hasCamp, under, withSeaLord } from '../when'

// 守住的、收复的各省

export const PROVINCES: readonly MemorialRow[] = [
  // sea merchants ask for the court's flags to sail under, where the Zheng house's flags rule · issue flags and tax them · leave it to the Zheng house for a fixed sum
  {
    id: 'nmp_fj_qi',
    from: '月港海商联合会馆',
    title: '',
    place: '福建',
    if: withSeaLord,
    text: '',
    choices: [
      { t: '', effect: { treasury: 10, foreign: 2 }, nm: { zheng: { loyalty: -3, ambition: 2 } }, hint: '' },
      { t: '', effect: { treasury: 6 }, nm: { zheng: { loyalty: 3, ambition: 3 } }, hint: '' },
    ],
  },
  // hill people raid salt and grain · send troops · settle them as hill troops
  {
    id: 'nmp_fj_she',
    from: '福建按察使',
    title: '',
    place: '福建',
    text: '',
    choices: [
      { t: '', effect: { troops: -0.2, grain: -6, authority: 2 }, hint: '' },
      { t: '', effect: { treasury: -4, troops: 0.3, people: 2 }, hint: '' },
    ],
  },
  // miners in the passes rob the treasuries · enrol them to hold the pass · suppress them
  {
    id: 'nmp_jx_kuang',
    from: '南安知府',
    title: '',
    place: '江西',
    text: '',
    choices: [
      { t: '', effect: { troops: 0.4, treasury: -3 }, hint: '' },
      { t: '', effect: { troops: -0.3, authority: 2 }, hint: '' },
    ],
  },
  // river elders carry army grain in a thousand boats · reward them · record the debt for later
  {
    id: 'nmp_jx_yidu',
    from: '赣县父老',
    title: '',
    place: '江西',
    text: '',
    choices: [
      { t: '', effect: { neichu: -2, grain: 12, people: 4 }, hint: '' },
      { t: '', effect: { grain: 12, people: -1 }, hint: '' },
    ],
  },
  // mountain strongholds ask for salt and blades · supply them in secret · decline
  {
    id: 'nmp_zj_simingshan',
    from: '四明山义寨',
    title: '',
    place: '浙江',
    text: '',
    choices: [
      { t: '', effect: { neichu: -3, intel: 3, people: 2 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // fleet commanders quarrel over the island anchorages · one command, dues to the court · as before
  {
    id: 'nmp_zj_zhoushan',
    from: '水师诸将',
    title: '',
    place: '浙江',
    text: '',
    choices: [
      { t: '', effect: { treasury: 5, army: -2 }, hint: '' },
      { t: '', effect: { army: 1 }, hint: '' },
    ],
  },
  // the loyal camp riots for pay · pay at once · allow it to feed on nearby counties · refuse
  {
    id: 'nmp_hg_suoxiang',
    from: '忠贞营监军',
    title: '',
    place: '湖广',
    if: hasCamp,
    text: '',
    choices: [
      { t: '', effect: { treasury: -10, army: 5 }, hint: '' },
      { t: '', effect: { people: -4, army: 2 }, hint: '' },
      { t: '', effect: { army: -6, troops: -0.3 }, hint: '' },
    ],
  },
  // one command over the armies of the province · one veteran commands · keep them divided
  {
    id: 'nmp_hg_heying',
    from: '督师行辕',
    title: '',
    place: '湖广',
    text: '',
    choices: [
      { t: '', effect: { army: 4 }, hint: '' },
      { t: '', effect: { army: -2, authority: 2 }, hint: '' },
    ],
  },
  // foreign gunfounders offer cannon and ask to admit their priests · guns without priests · both · decline
  {
    id: 'nmp_gd_pao',
    from: '香山澳通事',
    title: '',
    place: '广东',
    text: '',
    choices: [
      { t: '', effect: { treasury: -12, army: 6, foreign: -1 }, hint: '' },
      { t: '', effect: { treasury: -12, army: 5, foreign: 3, gentry: -2 }, hint: '' },
      { t: '', effect: { wenguan: 2 }, hint: '' },
    ],
  },
  // the uplands of the southern island · an official for the uplands and a salt-and-cloth market · a show of force
  {
    id: 'nmp_gd_li',
    from: '琼州知府',
    title: '',
    if: either('广东', '琼州'),
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, people: 2 }, hint: '' },
      { t: '', effect: { troops: -0.1, authority: 1 }, hint: '' },
    ],
  },
  // calling up native troops · pay them in full · pay half
  {
    id: 'nmp_gx_langbing',
    from: '广西巡抚',
    title: '',
    place: '广西',
    text: '',
    choices: [
      { t: '', effect: { treasury: -6, troops: 0.3, army: 2 }, hint: '' },
      { t: '', effect: { treasury: -2, troops: 0.1 }, hint: '' },
    ],
  },
  // a hill revolt cuts the river route · suppress it · a patrol office and pacification
  {
    id: 'nmp_gx_yaotong',
    from: '浔州府',
    title: '',
    place: '广西',
    text: '',
    choices: [
      { t: '', effect: { troops: -0.2, grain: -5, authority: 1 }, hint: '' },
      { t: '', effect: { treasury: -4, people: 2 }, hint: '' },
    ],
  },
  // the hereditary lord of the province owes years of tax · survey and tax his estates · ask for a voluntary gift
  {
    id: 'nmp_yn_mufu',
    from: '云南巡按',
    title: '',
    place: '云南',
    text: '',
    choices: [
      { t: '', effect: { treasury: 8, xungui: -4, authority: 2 }, hint: '' },
      { t: '', effect: { treasury: 3, xungui: 3 }, hint: '' },
    ],
  },
  // a native chieftain rises in revolt · put it down with the hereditary lord · buy him off
  {
    id: 'nmp_yn_wubikui',
    from: '云南八百里加急',
    title: '',
    once: 'nmp_yn_wubikui',
    place: '云南',
    text: '',
    choices: [
      { t: '', effect: { troops: -0.2, authority: 2, xungui: 2 }, hint: '' },
      { t: '', effect: { treasury: -3, troops: 0.2, authority: -2 }, hint: '' },
    ],
  },
  // the succession of a native pacification commissioner · confirm it · delay and demand tribute
  {
    id: 'nmp_gz_shuixi',
    from: '贵州布政使',
    title: '',
    place: '贵州',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, people: 2 }, hint: '' },
      { t: '', effect: { treasury: 2, authority: -1 }, hint: '' },
    ],
  },
  // homage at the founder's tomb in the retaken old capital · in person · by proxy
  {
    id: 'nmp_nz_xiaoling',
    from: '礼部',
    title: '',
    once: 'nmp_nz_xiaoling',
    place: '南直隶',
    text: '',
    choices: [
      { t: '', effect: { treasury: -4, zhengtong: 8, people: 5 }, hint: '' },
      { t: '', effect: { zhengtong: 2 }, hint: '' },
    ],
  },
  // rebuilding the ministries of the old capital · rebuild · money to the front first
  {
    id: 'nmp_nz_liubu',
    from: '留都众正',
    title: '',
    place: '南直隶',
    text: '',
    choices: [
      { t: '', effect: { treasury: -20, zhengtong: 5, wenguan: 3 }, hint: '' },
      { t: '', effect: { troops: 0.3, zhengtong: -2 }, hint: '' },
    ],
  },
  // a partisan army of the north comes over · make it a vanguard · settle it on farms
  {
    id: 'nmp_hn_yuyuan',
    from: '河北侦讯',
    title: '',
    once: 'nmp_hn_yuyuan',
    if: either('河南', '山东'),
    text: '',
    choices: [
      { t: '', effect: { troops: 0.5, army: 3 }, hint: '' },
      { t: '', effect: { grain: 8, people: 2 }, hint: '' },
    ],
  },
  // the gentry ask for the provincial examinations · hold them · wait
  {
    id: 'nmp_hn_kejv',
    from: '河北荐绅',
    title: '',
    if: either('河南', '山东'),
    text: '',
    choices: [
      { t: '', effect: { treasury: -6, wenguan: 5, zhengtong: 3 }, hint: '' },
      { t: '', effect: { wenguan: -2 }, hint: '' },
    ],
  },
  // the two Guang provinces offer funds if half may stay with them · half is better than nothing · all of it is the court's
  {
    id: 'nm_guangdong',
    from: '广西巡抚行辕',
    title: '',
    place: '广西',
    if: held('广东'),
    text: '',
    choices: [
      { t: '', effect: { treasury: 15, authority: -3 }, hint: '' },
      { t: '', effect: { authority: 4, treasury: -6 }, hint: '' },
    ],
  },
  // copper from Yunnan for a mint · fetch it over the mountains · too far
  {
    id: 'nm_tongkuang',
    from: '云南布政司',
    title: '',
    place: '云南',
    if: under('longwu'),
    text: '',
    choices: [
      { t: '', effect: { treasury: 6, intel: 2 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
]
