import { type GameState, loss } from '../../../../core/state'
import { isFree } from '../../../../officials/register/out-of-office'
import type { MemorialRow } from '../../row'

// Graft, learning and merit.
export const FURTHER_OFFICIALS: readonly MemorialRow[] = [
  {
    id: 'jinyiXun',
    from: '锦衣卫·指挥使',
    title: '缇骑巡察各道疏',
    if: (s) => s.intel >= 30,
    text: '外官入京，不送银子，送书，名曰书帕。臣截得《论语》一部，常本重二斤，此部重九斤。请遣缇骑分巡各道，专称书。或谓缇骑所过，州县又须备一份书，不如只查京畿。臣职在侦缉，无所避忌，故一并奏明：臣家近来也添了三部，都还没有翻开，谨连书匣封呈。',
    choices: [
      {
        t: '分巡各道，逢书便称',
        effect: { intel: -5, wenguan: -5, authority: 3 },
        hint: '百官贪墨-6；京中耳目一时稀了',
        fn: (s) => lowerGraft(s, 6),
      },
      { t: '只查京畿，余者自省', effect: { intel: -2, wenguan: -2 }, hint: '百官贪墨-3；外省的书走得慢些', fn: (s) => lowerGraft(s, 3) },
      { t: '读书是好事，勿查', effect: { energy: 1 }, hint: '京中纸价又涨' },
    ],
  },
  {
    id: 'shuyuan',
    from: '都察院',
    title: '书院聚徒疏',
    text: '某书院院规十条刻于廊壁，第一条：不谈朝政。臣往视，余九条字口如新，独第一条磨得几乎无字，盖诸生日日倚着它，谈朝政。请尽毁天下书院，以肃纪纲。同官持异议：堵了廊下，便谈到茶肆；茶肆无院规，谈得更高声。臣在廊下站得乏了，也倚了一会儿。',
    choices: [
      { t: '尽毁书院，禁其聚讲', effect: { wenguan: -6, authority: 3 }, flag: 'shuyuanHui', hint: '墙倒了，天下士人记得第一条' },
      { t: '留疏不下，听其自便', effect: { wenguan: 3, authority: -1 }, hint: '墙还要再磨；有人笑朝廷无威' },
    ],
  },
  {
    id: 'kaoman',
    from: '吏部·考功司',
    title: '外官考满疏',
    if: (s) => s.quarter === 1 && s.year % 3 === 1,
    text: '外官三年考满。甲县钱粮完足十分，户口减了一半；乙县钱粮只完七分，户口添了一半。以完粮论，甲当升，岁可多得二十万两；以安民论，乙当升，须蠲十万两。两令各有同年在部，争执不下。臣司调两县户册细对：甲县少掉的那一半，姓名住址，都在乙县册上。',
    choices: [
      { t: '以完粮为殿最', effect: { treasury: 20, people: -3 }, hint: '钱粮催得齐，邻县人更多' },
      { t: '以安民为殿最', effect: { people: 4, treasury: -10 }, hint: '蠲去十万，百姓不必再搬家' },
      { t: '两者参酌，各升一级', effect: { wenguan: 3 }, hint: '两边同年都满意' },
    ],
  },
]

function lowerGraft(s: GameState, by: number): void {
  for (const official of s.officials) if (isFree(official)) loss(official, 'graft', by)
}
