import type { MemorialRow } from '../row'

// What a new emperor finds on his desk. The first two are read whatever became of the eunuch chief, the last only when he is dead.
export const FIRST_COURT: readonly MemorialRow[] = [
  {
    id: 'jingcha',
    from: '吏部',
    title: '六部旧人去留疏',
    text: '先帝朝，六部司官二百四十员，由厂臣门下进身者一百六十三。尽罢之，明日公文堆在堂上，无人用印；不罢，用印的还是那只手。户部已来说情：此辈旧账熟，换了新人，先要学半年。臣部拟成去留名单，须钤印方可进呈。掌印郎中名在头一行，他看过一遍，把印盖得很正。',
    choices: [
      {
        t: '穷治到底，一体罢黜',
        effect: { wenguan: 10, eunuch: -10, energy: -8 },
        loy: { faction: '东林', delta: 6, opposite: '阉余' },
        purge: 'dismissed',
        hint: '东林扬眉，余党丧胆；空了的案头，陛下陪着熬夜',
      },
      {
        t: '首恶必办，胁从不问',
        effect: { wenguan: 4, eunuch: -4 },
        loy: { faction: '东林', delta: 3, opposite: '阉余' },
        hint: '一百六十三人，今夜有一半睡得着',
      },
      {
        t: '概不问罪，以示宽仁',
        effect: { eunuch: 8, people: -5, wenguan: -4 },
        loy: { faction: '阉余', delta: 6, opposite: '东林' },
        hint: '旧人谢恩，清流闭门，街上骂的是另一个人了',
      },
    ],
  },
  {
    id: 'taicang',
    from: '户部',
    title: '辽饷无着疏',
    text: '太仓岁入不足四百万两，辽东一处便用去三百余万，旧欠尚不在内。陛下发内帑二十万，可救眼前；加征六十万，可支一季；或言兵士欠惯了，不妨再欠。辽东领饷官来部坐候，盘缠早尽，现替臣部库房搬空箱，日给三十文。辽东十万兵，今年领着朝廷钱的，只有他一个。',
    choices: [
      { t: '发内帑二十万以济燃眉', effect: { neichu: -20, army: 10, harem: -2 }, hint: '领饷官可以回去了；六宫少裁一季衣裳' },
      { t: '着户部加征筹饷', effect: { treasury: 60, people: -6, gentry: -3 }, hint: '六十万两，先从锅里找，再从柜里找' },
      { t: '暂且拖欠，徐图良策', effect: { army: -10, enemyRate: 0.02 }, hint: '再来搬箱子的，怕不止他一个' },
    ],
  },
  {
    id: 'nian',
    from: '刑部',
    title: '阉党在逃诸臣拟罪疏',
    text: '元恶已死，其党在系者六十一人，在逃者三十八人。严办，则人人先告别人以自保，不知牵到何处为止；从宽，则今日在逃，明日便是在籍。臣部悬像缉拿，画师旧日专替此辈画寿容，落笔惯了，个个蟒袍含笑。图贴九门三日，未获一人。守门军士走过，还有下跪的。',
    choices: [
      {
        t: '依律严惩，立《钦定逆案》',
        effect: { wenguan: 6, eunuch: -8, people: 3, flag_nianAn: 1 },
        loy: { faction: '东林', delta: 5, opposite: '阉余' },
        purge: 'listed',
        chain: 'yudang2',
        hint: '百姓称快，内臣噤声；画师学着画囚衣',
      },
      {
        t: '从宽发落，罪止其身',
        effect: { eunuch: 5, wenguan: -3, flag_nianAn: 1 },
        loy: { faction: '阉余', delta: 4, opposite: '东林' },
        hint: '三十八人听见风声，东林咽不下这口气',
      },
    ],
  },
]
