import { marked } from '../../../../core/marks'
import { chance } from '../../../../core/random'
import { provHeld } from '../../../../core/reign/lands'
import { loss } from '../../../../core/state'
import { endDisaster } from '../../../../realm/provinces/land/relieved'
import type { MemorialRow } from '../../row'

// What is owed to Heaven, to the dead and to the river.
export const FURTHER_RITES: readonly MemorialRow[] = [
  {
    id: 'qigu',
    from: '礼部·太常寺',
    title: '正月祈谷大祀',
    if: (s) => s.quarter === 1,
    text: '正月祈谷，陛下当亲耕籍田，三推而止。籍田之牛养在太常寺，每年走三趟，膘极好，角上描金，只是不会拐弯。礼臣言圣躬劳顿，遣官代之可也；户部言诚意在天，不在牛，不如停罢。余下九十亩，例由左近老农夜里耕完，牛在旁边看着。',
    choices: [
      { t: '亲耕籍田，躬行雩礼', effect: { energy: -6, people: 3, gentry: 2 }, flag: 'qigu', hint: '后年天时或许好些；老农看得见天子的脚印' },
      { t: '遣官代祭', effect: {}, hint: '牛认得路，换人牵也走三趟' },
      { t: '停罢此礼', effect: { wenguan: -2 }, hint: '礼臣失色，牛也闲着' },
    ],
  },
  {
    id: 'jingbiao',
    from: '礼部·祠祭司',
    title: '旌恤死事疏',
    text: '死事官军，例当立祠，请发五万两。臣司造神位，有老妪来寻其子，只知小名狗儿。查兵部册，此营阵亡六百一十四人，姓下皆写一个「丁」字，盖当日书手省墨。或言名氏不全，恐祀非其人，宜俟查明。老妪逐块看过，认不出来，问臣可否容她留下，把这六百多块都擦一遍。',
    choices: [
      { t: '立祠赐祭，小名亦书', effect: { treasury: -5, people: 3, authority: 2 }, ends: 1, hint: '五万两，六百一十四个名字' },
      { t: '名氏不全，俟查再议', effect: { people: -2 }, hint: '她还会再来' },
    ],
  },
  {
    id: 'xiangrui',
    from: '钦天监·地方有司',
    title: '三省进瑞疏',
    if: (s) => s.authority >= 70 && ['陕西', '河南', '山东'].every(provHeld) && chance(0.5),
    text: '陕西进白鹿一头，河南进嘉禾九穗，山东进清水一瓶，云黄河忽清。百官请宣付史馆，布告天下，以安人心。也有人说，天子但劝农桑，何须此物。臣监验收：嘉禾是活的，河水还是清的，唯白鹿途中遇雨，到京已是黄鹿。送鹿官请示，可否作另一种祥瑞收下。',
    choices: [
      { t: '宣付史馆，布告天下', effect: { authority: 3, people: 2 }, hint: '天下同喜，黄鹿也吃细料' },
      { t: '却瑞不受，诏劝农桑', effect: { wenguan: 3, authority: 1 }, hint: '文臣称圣，鹿自己走回山里' },
    ],
  },
  {
    id: 'hhgong',
    from: '工部·都水司',
    title: '黄河大工疏',
    place: '河南',
    if: (s) => s.year >= 1635 && !marked('hhgongDone'),
    text: '黄河岁修十万两，岁岁修，岁岁决。请一次发六十万两，自上而下，通段大治。部中多言大工易聚难散，夫役十万，最怕生事。臣司翻看岁修旧账，内有「镇河铁牛草料」一项，岁银四百。铁牛四头，早年已沉入河底，草料照领；去年具文，说牛老了，请加豆。',
    choices: [
      {
        t: '发六十万两，通段大治',
        effect: { treasury: -60, grain: 10 },
        flag: 'hhgongDone',
        hint: '河南、山东动乱-15，灾情得解；铁牛停料',
        fn(state) {
          if (state.grandEvent?.id === 'huanghe') state.grandEvent = null // the great breach is a part of it
          for (const province of [state.provinces.河南, state.provinces.山东]) {
            if (!province) continue
            loss(province, 'unrest', 15, 5)
            endDisaster(province)
          }
        },
      },
      { t: '照旧岁修，补其溃处', effect: { treasury: -10 }, hint: '十万两，连豆在内' },
    ],
  },
  {
    id: 'zunhao',
    from: '礼部·仪制司',
    title: '请上尊号疏',
    if: () => marked('zxDone') && !marked('zunhaoDone'),
    text: '四方底定，百官请上尊号十六字，颁赦天下，费十五万两。议了三月，字字有人驳：「武」字文臣不喜，「文」字武臣不服，「仁」字刑部低头不语。科臣谓功在百姓口中，不在册上，请辞之。十六字删来改去，满朝无人驳的，只剩一个「勤」字。守宫门的老军听说，也点了头。',
    choices: [
      { t: '受尊号，大赦天下', effect: { treasury: -15, authority: 5, people: 3 }, flag: 'zunhaoDone', hint: '余下十五字，翰林自己去凑' },
      { t: '再辞不受，一字足矣', effect: { wenguan: 3, authority: 1 }, flag: 'zunhaoDone', hint: '文臣拜服，老军替陛下开门' },
    ],
  },
  {
    id: 'dadian',
    from: '内阁·文渊阁',
    title: '纂修大典疏',
    if: () => marked('zxDone') && !marked('dadianDone'),
    text: '海内既定，请发三十万两，开馆纂修大典，征天下遗书。或言民力方苏，书可缓，种子不可缓。臣等先试征于近县，百姓送来的，十之八九是族谱，求官家替他们存着。臣等连夜翻阅：各姓各房，字迹不同，许多支派都断在那几年，后面留着空白，说是等人回来再填。',
    choices: [
      { t: '开馆纂修，族谱入藏', effect: { treasury: -30, wenguan: 6, authority: 3 }, flag: 'dadianDone', hint: '馆中先辟一室，专放空白页' },
      { t: '民力方苏，开馆稍缓', effect: { energy: 1 }, hint: '族谱发还，嘱其藏好' },
    ],
  },
]
