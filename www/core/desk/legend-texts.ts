import { courtCity, guards, inSouth, southernScenario } from '../reign/south'

/** the accounts at the top of the main screen, under the keys of their icons */
export const LEGEND = [
  { key: 'treasury', label: '国库 · 太仓', text: '公中的钱。发饷、发俸、赈灾都从这里出；欠得太深，朝廷便散了。' },
  { key: 'neichu', label: '内帑 · 内库', text: '宫里的体己。赈灾、犒军、赏人，不必经过内阁，只是言官都看着。' },
  { key: 'grain', label: '漕粮存积', text: '赈灾与行军都要吃它。仓里没有粮，先来饥民，后来乱民。' },
  {
    key: 'troops',
    label: '天下兵马',
    get text() {
      return `${guards()}与${inSouth() ? '诸' : '边'}镇的总数。出征、移防，都从这里抽人。`
    },
  },
  { key: 'pop', label: '天下户口', text: '田赋的根，也是养兵的底。赋轻则添丁，赋重则逃户。' },
  {
    key: 'authority',
    label: '皇权威严',
    text: '高，旨意走得动。低于三十五，抄家的旨出不了宫；低于二十五，政令更加迟滞，定了罪的官也难处置。',
  },
  {
    key: 'energy',
    label: '精力',
    text: '批折、亲断、出征都耗它，季末补回。<b>季末低于二十五，积劳一分，日久伤身。</b>二十五到四十只是倦，睡得回来。',
  },
] as const

/** under the table, before the present state of the emperor's health */
export const HEALTH_TEXT = '一连几季，季末的精力都不到二十五，积劳便越积越厚：先是欠安，再是沉疴。'

export interface Favour {
  key: 'wenguan' | 'eunuch' | 'xungui' | 'harem' | 'intel' | 'people' | 'army' | 'gentry' | 'foreign' | 'fanbu' | 'zongshi'
  label: string
  note: string
}
/** the favour panel's meters in their two groups */
export const FAVOURS: readonly { title: string; meters: readonly Favour[] }[] = [
  {
    title: '朝 堂',
    meters: [
      { key: 'wenguan', label: '文官', note: '票拟与廷议，看他们肯出几分力。纳谏、召对、下诏罪己，便近一步；廷杖、诏狱、皇店、矿税，便远一步。' },
      { key: 'eunuch', label: '宦官', note: '内廷差遣、皇店买卖都靠他们。喜欢内帑行赏、许开皇店；怕内帑见底，也怕当众申饬。' },
      {
        key: 'xungui',
        label: '勋贵',
        get note() {
          if (southernScenario()) return '行营安危所系。酬功封爵、与世臣设宴联姻，他们记恩；清丈田亩、核减禄米，他们记账。'
          return `五军府与${courtCity()}安危所系。设宴、配宗女、许掌${guards()}，他们记恩；清丈田亩、核减禄米，他们记账。`
        },
      },
      {
        key: 'harem',
        label: '后宫',
        get note() {
          if (southernScenario()) return '行在草草，六宫不全。纳妃、临幸、册立中宫，仍能添几分。'
          return '选妃、临幸、体恤中宫，能添几分；宫里的事一回不问，便凉一回。'
        },
      },
      { key: 'intel', label: '厂卫', note: '这一条量的是本事：探得到多少，拿得动谁。最高一百五十。' },
    ],
  },
  {
    title: '天 下',
    meters: [
      { key: 'people', label: '民心', note: '赈灾、蠲免、薄赋养得起来；灾荒不理、一再加派，掉得更快。' },
      { key: 'army', label: '军队', note: '饷足、季季有赏、打得赢，军心便在；欠饷与败仗都伤它。' },
      { key: 'gentry', label: '士绅', note: '蠲逋赋、开海贸、赐荣名，慢慢暖；清丈、加派，一下就冷。户部的「厘正缙绅」能硬拨回来。' },
      { key: 'foreign', label: '外夷', note: '开市、受贡、遣使，他们来得勤；闭了市，贡船也就不来了。' },
      { key: 'fanbu', label: '藩部', note: '漠南诸部。有市可做，是邻居；市一关，他们自己进来取。' },
      { key: 'zongshi', label: '宗室', note: '厚待就藩诸王、按时祭祖，能安其心；削爵、圈禁则伤。低于三十，诸王怨望，封地也跟着不稳。' },
    ],
  },
]

export const FAVOUR_CLOSING = '人情靠赏多于罚。哪一家跌破十五，祸事当季就来；一次狠挫掉三点以上，约有三季自己缓不过来。'
