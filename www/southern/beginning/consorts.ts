import type { ConsortRecord } from '../../family/person'
import type { Regime } from '../record'

/** Whom each court has in its few back rooms. 典故 is no person: it tells how they live. */
export const NM_HAREM: Readonly<Record<Regime, readonly Readonly<ConsortRecord>[]>> = {
  longwu: [
    {
      id: 'hz_zeng',
      name: '曾皇后',
      title: '中宫',
      favor: 72,
      portrait: 'hf_lady_2',
      // 墙根的豆 · 种一季，数一年 · 曾后 · 在高墙里随他住了八年
      bio: '南阳诸生曾文彦之女。上系凤阳高墙八年，后随入墙中，岁种豆一畦，收豆时方知又过一年。今上听政，后坐屏内，奏对有未明处，夜间逐条问之。',
    },
    {
      id: 'hz_nm_gd',
      name: '行在妃嫔',
      title: '典故',
      favor: 0,
      // 选妃的银子 · 买了棉甲 · 有司请充六宫 · 三间屋住不下
      bio: '行宫借布政司旧署，后院止三间。有司请选淑女以备六宫，诏以其费买棉甲。宫人三十余，闽语、豫语各半，夜里传更，常要传两遍。',
    },
  ],
  luwang: [
    {
      id: 'hz_zhang',
      name: '张氏',
      title: '元妃',
      favor: 0,
      portrait: 'hf_lady_3',
      dead: true,
      // 兖州的空屋 · 渡江后仍留一间 · 元妃 · 无人来住
      bio: '兖州人。壬午冬城破，王伏乱尸中得脱，妃殁于火。王渡江以来五易居所，每至一处，必令东首留一间不住人。',
    },
    {
      id: 'hz_chen',
      name: '陈氏',
      title: '继妃',
      favor: 60,
      portrait: 'hf_lady_1',
      // 炮声 · 数着响数知火药将尽 · 陈妃 · 宫人都掩耳
      bio: '鄞县人，王至浙东后所纳。江上炮作，宫人掩耳，妃独数其响。一夕语王：「北岸如昨，我这边少了十一声。」明日查之，果是火药将尽。',
    },
  ],
  yongli: [
    {
      id: 'hz_wang',
      name: '王皇后',
      title: '中宫',
      favor: 66,
      portrait: 'gen_lady_6',
      // 箱笼 · 九只弃到两只 · 王后 · 剩下的一只是别人寄的
      bio: '粤中小官王略之女。流徙七次，箱笼自九减至二：其一太后之药，其一衡州邻妪所寄。左右请弃之，后曰：「她还要来取。」',
    },
    {
      id: 'hz_nm_yl',
      name: '行在妃嫔',
      title: '典故',
      favor: 0,
      // 一院两教 · 佛前香与十字架各半间 · 庞天寿 · 同一盏灯
      bio: '肇庆行宫，旧总督署也。两宫太后与中宫同居一院。内侍有奉西教者，有持斋者，各占廊下半间，灯油匀着用。雨季屋漏，则都搬到不漏的那半间去。',
    },
  ],
}
