import type { ConsortRecord } from '../../family/person'

/** The harem as the new emperor finds it. */
export const HAREM_LADIES: readonly Readonly<ConsortRecord>[] = [
  {
    id: 'hz_zhou',
    name: '周皇后',
    title: '中宫',
    favor: 70,
    portrait: 'hf_hz_zhou',
    bio: '幼居苏州，随父徙京师，天启中选为信王妃。王府菜价，常先买办知之；入主中宫，先问灯油几文。',
  },
  {
    id: 'hz_tian',
    name: '田贵妃',
    title: '贵妃',
    favor: 62,
    portrait: 'hf_hz_tian',
    bio: '长于扬州，能琴善画，又善驰马。画遍江南山水，不画宫墙。曰：太近。',
  },
  {
    id: 'hz_yuan',
    name: '袁贵妃',
    title: '贵妃',
    favor: 55,
    portrait: 'hf_hz_yuan',
    bio: '与田氏同入信邸，性静寡言。宴罢众人争诗，独数杯盏，命早散席。',
  },
  {
    id: 'hz_wang',
    name: '王皇后（信邸时）',
    title: '先逝',
    favor: 0,
    portrait: 'hf_hz_wang',
    dead: true,
    bio: '信邸结发；殁时，府中未悬灯。',
  },
  {
    id: 'hz_shen',
    name: '沈常在',
    title: '常在',
    favor: 40,
    portrait: 'hf_hz_shen',
    bio: '江南绣户之女，应募绣工，误书于选妃册。尚衣监来索人，册已用印，不可改矣。自此夜夜仍绣，绣成辄拆。宫人笑其徒劳，则理所拆之线，徐徐穿回针上，曰：外间一线，值一文。',
  },
  {
    id: 'hz_li',
    name: '李选侍',
    title: '移宫案余波',
    favor: 35,
    portrait: 'hf_lady_1',
    bio: '移宫之日，年方九岁，为选侍捧匣，行在最末。旧案久结，宫人仍拿它称呼她。',
  },
]

/** The ranks that may end a name; the longest one that fits is meant. */
export const HAREM_TITLE_RE = /(皇贵妃|贵妃|答应|常在|贵人|选侍|皇后|嫔|妃)$/

/** Who may be chosen later. */
export const HAREM_NAME_POOL: readonly Readonly<Pick<ConsortRecord, 'name' | 'title'>>[] = [
  { name: '张答应', title: '答应' },
  { name: '王贵人', title: '贵人' },
  { name: '李常在', title: '常在' },
  { name: '陈答应', title: '答应' },
  { name: '赵贵人', title: '贵人' },
  { name: '刘常在', title: '常在' },
  { name: '杨答应', title: '答应' },
  { name: '黄贵人', title: '贵人' },
  { name: '周常在', title: '常在' },
  { name: '吴答应', title: '答应' },
  { name: '徐贵人', title: '贵人' },
  { name: '孙常在', title: '常在' },
]
