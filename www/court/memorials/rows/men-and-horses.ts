import { recallMonitors } from '../../../officials/register/monitors'
import { serves } from '../realm-now'
import type { MemorialRow } from '../row'

// Who fills the ranks, who is paid for it, and what they ride.
export const MEN_AND_HORSES: readonly MemorialRow[] = [
  {
    id: 'horse',
    from: '太仆寺·兵部',
    title: '马政久弛疏',
    place: '京师(北直隶)',
    text: '太仆寺册载种马三万匹，内有枣骝一匹，年四岁。查上年之册，四岁；万历二十四年之册，亦四岁。请发四十万两、粮五万石，清还牧场，重置种马。牧场久为勋戚所佃，其言曰：边外马贱，十五万两可买现成的，何苦自养。臣等访得当年养马人，今七十八矣，力辩册中无误：那马死时，正是四岁。',
    choices: [
      {
        t: '清还牧场，重置种马',
        effect: { treasury: -40, army: 5, grain: -5, flag_mazheng: 1 },
        hint: '四十万两买来的马，明年许它五岁',
      },
      { t: '发十五万，市马边外', effect: { treasury: -15, army: 3, foreign: 3 }, hint: '先到的几营有了坐骑，卖马的也高兴' },
      { t: '牧场照佃，册籍照抄', effect: { army: -3, xungui: 2 }, hint: '勋戚称便，骑兵步行' },
    ],
  },
  {
    id: 'xunguiDrill',
    from: '五军都督府',
    title: '勋臣子弟挂名疏',
    place: '京师(北直隶)',
    text: '勋臣子弟三百二十人挂名京营，岁支六万两。操演之日人不至，各遣家仆送头盔来，以竿挑之，列于校场，谓之盔到即人到。请尽革其名，以饷给见兵。勋臣曰：祖宗以血易此，不可使子孙无名。臣持册唱名，三百二十盔，竟有一盔应声。掀开来，是看盔的老卒，在营三十年，册上没有他。',
    choices: [
      { t: '尽革虚名，饷给见兵', effect: { army: 5, xungui: -6 }, flag: 'guamingGe', hint: '盔下有了人头，勋臣家哭到太庙外' },
      { t: '限月亲操，不到停支', effect: { army: 2, xungui: -3, energy: -3 }, hint: '来与不来，须陛下亲自去数' },
      { t: '祖功宜念，照旧支给', effect: { xungui: 3, army: -2 }, hint: '勋臣感恩，竿子换了新的' },
    ],
  },
  {
    id: 'fanbuHorse',
    from: '兵部',
    title: '西边诸部市马疏',
    place: '甘肃',
    text: '西边诸部岁市马万匹，价二十万两，膘齿俱佳，惟尽是骟马：买一世，也生不出一匹驹。臣部请加银八万两，兼买牝马；或言加价则彼益富，彼富则我益忧。臣面诘其使：交易十年，何以无一匹母马？使者从怀中摸出一个小包，说他们也正要问：天朝卖去的茶籽，何以都是炒过的。',
    choices: [
      { t: '加银八万，茶籽不炒', effect: { treasury: -28, army: 5, fanbu: 4 }, hint: '八万两换两句实话，诸部很受用' },
      { t: '照旧二十万，买骟马', effect: { treasury: -20, army: 4 }, hint: '骑得，生不得；明年还是这个价' },
      { t: '今岁停买，各守各种', effect: { army: -2, fanbu: -2, energy: 1 }, hint: '骑兵两人一马，诸部往别家问价' },
    ],
  },
  {
    id: 'jingyingDrill',
    from: '五军都督府',
    title: '京营操演疏',
    place: '京师(北直隶)',
    text: '京营逢五操演，百姓不看黄历也知道：是日豆腐断市，轿价倍增，澡堂里无人搓背。月粮只够半月，兵丁皆另有生理。请发二十四万两，足其月粮，令专习战；巡城御史则以为操期宜减，免妨市面。臣前日阅操，阵势散漫，独收队极快，一声锣响，九千人顷刻散尽。锣声未绝，营门外已有人吆喝豆腐。',
    choices: [
      { t: '足其月粮，专心习战', effect: { treasury: -24, army: 5 }, hint: '二十四万两，街上少了几担豆腐' },
      { t: '每月并操三日，官给饭食', effect: { treasury: -8, army: 2 }, hint: '八万两管三日饱；余日各卖各的' },
      { t: '减其操期，以便市面', effect: { people: 1, army: -2 }, hint: '街坊称便，刀都用在案板上' },
    ],
  },
  {
    id: 'munan',
    from: '兵部',
    title: '募兵不应疏',
    place: '京师(北直隶)',
    if: (s) => s.year >= 1633,
    text: '臣部于通州立旗募兵，额三千。十日，应者一人，年六十四，能举石锁，臣等嘉其忠勇，当即记名。请发二十五万两，先给安家银；不然，抽各衙门皂隶充伍，亦可应急。科臣请责州县按丁佥派，不费一钱。那老者画过押，才说明来意：前年募去的是他儿子，如今他来了，儿子可否放回。',
    choices: [
      { t: '先给安家银，再立募旗', effect: { treasury: -25, army: 5 }, hint: '二十五万两先到灶上，人就到旗下' },
      { t: '抽衙门皂隶，充伍应急', effect: { army: 3, wenguan: -2 }, hint: '抬轿的扛了枪，百官自己走路' },
      { t: '责成州县，按丁佥派', effect: { army: -3, people: -2 }, hint: '不费一钱；来的少，躲的多' },
    ],
  },
  {
    id: 'v250_jiangshi',
    from: '兵部·武选司',
    title: '镇将私蓄家丁疏',
    if: (s) => s.forces.ming.length > 4,
    text: '某镇额兵八千，主将另蓄家丁六百，衣食倍给，俱改从其姓。遇敌，六百人冲，八千人看。臣司请散家丁归伍，使知有朝廷。主将辩称：官饷常缺，家丁之饷他不敢缺一日，岁费六万两，朝廷若肯出，他情愿不当这个爹。臣过其祖坟，阵亡家丁都葬在内，清明有人添土。那八千人死了葬在何处，臣没有问到。',
    choices: [
      { t: '散归行伍，各复本姓', effect: { army: -3, authority: 3 }, hint: '兵是朝廷的了，冲在前头的要另找' },
      { t: '岁给六万，仍令统带', effect: { army: 1, treasury: -6 }, hint: '六万两，朝廷认下这门亲' },
    ],
  },
  {
    id: 'v250_youshi',
    from: '都察院·监察御史',
    title: '请撤监军内臣疏',
    settled: ['jianjunChe'],
    if: (s) => s.eunuch >= 55 && serves('gao'),
    text: '高起潜监军，立旗高三丈，主将之旗八尺。进退先禀高旗，往返半日，战机早失。请尽撤各镇监军。内臣言将帅不可无人看着，近年冒功虚报，多半是监军揭出来的，此言不虚。臣遍询诸将，不料齐声请留那面旗：每战，敌箭都往那里射。臣忙问监军安否，诸将说安，他从来不在旗下。',
    choices: [
      {
        t: '尽撤监军，进退由将',
        effect: { army: 4, eunuch: -8, intel: -3 },
        flag: 'jianjunChe',
        hint: '将士畅快；内臣失色，宫中少了几双眼',
        fn: recallMonitors,
      },
      { t: '监军留营，不问进退', effect: { eunuch: -2, army: 1 }, hint: '旗还立着，话少了一半' },
    ],
  },
]
