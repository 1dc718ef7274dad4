import { marked } from '../../../../core/marks'
import { type GameState, gain } from '../../../../core/state'
import { die } from '../../../../officials/register/death'
import { moveLoyalty } from '../../../../officials/register/hearts'
import { vacateOffice } from '../../../../officials/register/leaving'
import type { OfficialRecord } from '../../../../officials/register/official'
import type { MemorialRow } from '../../row'

// What the accession case leaves behind, whether its eunuch chief still lives or not.

const alive = (s: GameState): OfficialRecord | undefined => s.officials.find(({ id, dead }) => id === 'wei' && !dead)

export const EUNUCH_CHIEF: readonly MemorialRow[] = [
  {
    id: 'yudang',
    from: '都察院 · 台谏合疏',
    title: '请定逆案疏',
    if: (s) => s.wei === 'dead' && s.year <= 1630 && !marked('nianAn'),
    text: '元恶既除，其邸中抄得认父帖三百一十七张。有一人两帖，先认父，嫌太近，改认祖。请按帖定案，分等治罪。阁中有人说，当日递帖，多为保命，追则人人自危，止其一身可也。本疏具名四十人，臣等先拿帖子对过一遍，对上六人。仍许其列名，排在末尾，墨用淡些。',
    choices: [
      {
        t: '按帖定案，分等治罪',
        effect: { wenguan: 5, intel: -4 },
        purge: 'listed',
        chain: 'yudang2',
        hint: '阉余忠诚-8、贪墨+5；落职的人不会都回乡',
        fn(s) {
          s.flags.nianAn = 1
          for (const official of followers(s)) {
            moveLoyalty(official, -8)
            gain(official, 'graft', 5, 95)
          }
        },
      },
      {
        t: '止治元恶，帖子焚之',
        effect: { eunuch: 3, wenguan: -3 },
        hint: '火盆边暖和了三百多人，台谏背过脸去',
        fn: (s) => {
          s.flags.nianAn = 1
        },
      },
    ],
  },
  {
    id: 'yudang2',
    from: '锦衣卫 · 密报',
    title: '落职诸人聚斋密报',
    if: () => false, // comes only by its chain
    text: '逆案落职诸人，每月十五聚于城南僧舍吃素，席次仍照旧日品级，说的都是冤枉。严搜可绝后患；宽之，令各领路费还乡，也就散了。番子扮作火工，进去添过三回茶。首席始终空着，无人敢坐，前头也摆一盏。三回去添，那盏茶都是热的，都少了一半。',
    choices: [
      { t: '严搜僧舍，查其首席', effect: { intel: -3, authority: 2 }, hint: '番子尽出，城南今夜没有人添茶' },
      {
        t: '给路费还乡，不复追论',
        effect: { people: 1, wenguan: 2 },
        hint: '阉余忠诚+6；僧舍空了，茶也凉了',
        fn: (s) => {
          for (const official of followers(s)) moveLoyalty(official, 6)
        },
      },
    ],
  },
  {
    id: 'qingyiWei',
    from: '国子监 · 监生叩阍',
    title: '监生伏阙疏',
    if: (s) => (s.wei === 'kept' || s.wei === 'pressed') && s.year <= 1629 && !marked('qyWei'),
    text: '臣等监生八百人，伏阙请诛魏忠贤。或言其人尚能催办钱粮、弹压厂卫，骤去则中外无所统属，臣等不敢谓其全非。名册随疏进呈。陛下或见册首有旧字刮痕：先帝时，监中请以魏忠贤配祀孔子，用的也是这一本。八百个名字，没有重写。臣等不求免罪，只求换一个题目。',
    choices: [
      {
        t: '其人尚有用，照旧供职',
        effect: { eunuch: 4, wenguan: -6 },
        hint: '魏忠贤忠诚+10；名册还给监生，墨已干透',
        fn(s) {
          s.flags.qyWei = 1
          const wei = alive(s)
          if (wei) moveLoyalty(wei, 10)
        },
      },
      {
        t: '夺其东厂，留身备用',
        effect: { wenguan: 4, eunuch: -4, intel: -3 },
        hint: '魏忠贤忠诚-8；东厂换人，耳目要重新认路',
        fn(s) {
          s.flags.qyWei = 1
          const wei = alive(s)
          if (!wei) return
          vacateOffice(wei.id)
          wei.pos = '司礼监太监（东厂已夺）'
          moveLoyalty(wei, -8)
        },
      },
      {
        t: '逮治其罪，远窜赐死',
        effect: { wenguan: 8, people: 4, eunuch: -12, intel: -8 },
        hint: '天下称快；厂卫一夜聋了半边',
        fn(s) {
          s.flags.qyWei = 1
          s.wei = 'dead'
          const wei = alive(s)
          if (wei) die(wei, '赐死')
        },
      },
    ],
  },
]

/** His party, in prison or out of it. */
const followers = (s: GameState): OfficialRecord[] => s.officials.filter(({ dead, faction }) => !dead && faction?.startsWith('阉余'))

declare module '../../../../core/state' {
  interface Flags {
    /** the traitors' case has been decided; so has the students' petition against the chief */
    nianAn: 1
    qyWei: 1
  }
}
