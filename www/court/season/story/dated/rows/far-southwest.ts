import { marked } from '../../../../../core/marks'
import { provHeld } from '../../../../../core/reign/lands'
import { fledSouth } from '../../../../../core/reign/south'
import { S } from '../../../../../core/state'
import { loseCity } from '../../../../../military/raids/prefectures/seizing'
import { isGoverned } from '../../../../../realm/foreign/names'
import { beyondNanjing, changeEra } from '../../../../../southern/nanjing'
import type { StoryEvent } from '../event'

// 1646 to 1661: the last court, from Zhaoqing to the far side of the border.

/** With a province left on the coast it never came to Yunnan. */
const isInland = (): boolean => !['福建', '广东'].some(provHeld)

export const FAR_SOUTHWEST: readonly StoryEvent[] = [
  {
    id: 'yongli',
    y: 1646,
    q: 4,
    title: '永历建极',
    from: '十一月',
    place: '广东',
    if: () => beyondNanjing() && marked('needYongli'),
    text: `肇庆立了永历，隔着二百里，广州又立了绍武。广州赶不及做百官冠服，跟戏班子借。
肇庆笑了三天。第四天礼部尚书来请罪：我们这方玉玺，是拿城隍庙的签筒底改的。`,
    choices: [
      {
        t: '改元永历，诏告西南',
        hint: '诏书要翻很多座山',
        effect: { authority: 6, gentry: 3 },
        flags: { yongli: true },
        fn: () => changeEra('永历'),
        result: { text: '诏书到云南边上，走了两个月。有个土司先问永历是谁，又问，还是大明么？听说是，把祖上的旧印擦亮，盖得比哪一家都正。' },
      },
      {
        t: '先平广州，再议北伐',
        hint: '自己人打自己人，外人在看',
        risk: {
          rate: 0.6,
          win: {
            text: '三水一战，绍武兵溃。缴来的冠服还给戏班，班主清点，多出一顶，是真的。他追出来还，没有人肯认。',
            effect: { authority: 5 },
            flags: { yongli: true, shaowu: true },
          },
          lose: {
            text: '两军在三水打得正紧，清兵从东边进了广州。守门的当是自己人得胜回来，放了一挂鞭炮。',
            effect: { authority: -6, enemyRate: 0.08 },
            flags: { yongli: true },
            fn: () => void loseCity('广州府', 'qing'),
          },
        },
      },
      {
        t: '两存年号，各守其地',
        hint: '名分让一步，兵省一仗',
        effect: { authority: -4, wenguan: 2 },
        flags: { yongli: true },
        result: { text: '一省两个年号，催粮的来一拨，又来一拨。有户人家生了孩子，请先生写庚帖，写了两份，说长大以后，看哪份用得上。' },
      },
    ],
  },
  {
    id: 'guilin',
    y: 1647,
    q: 1,
    title: '桂林保卫战',
    from: '春',
    needs: ['quss', '焦琏'],
    place: '桂林府',
    if: () => fledSouth() && marked('yongli') && !['湖广', '广东'].every(provHeld), // the enemy comes by one of them
    text: `清兵冲进桂林文昌门时，瞿式耜正在吃饭。焦琏光着膀子，提刀上马，把人赶出城去，又追了十里。回来坐下，饭还温着。
瞿式耜来疏：城守得住。只是照这个吃法，米还有二十顿。`,
    choices: [
      {
        t: '发援军入桂',
        hint: '路比城难走',
        cond: {
          key: 'army',
          gte: 42,
          pass: {
            text: '援军赶到，城上正拿头盔煮粥。焦琏让新来的先吃，说你们走了远路。新来的掏出干粮倒进去，头盔满了，清兵退过平乐。',
            effect: { authority: 6, army: 3, enemyRate: -0.05 },
            flags: { guilinHeld: true },
          },
          fail: {
            text: '援军散在半路。桂林的米吃到第二十顿，一顿不多。瞿式耜换了朝服坐在堂上，他的学生从城外赶回来，在旁边添了一把椅子，问先生，今日讲哪一章？',
            effect: { authority: -8, army: -6 },
            flags: { guilinLost: true },
            fn: () => void loseCity('桂林府', 'qing'),
          },
        },
      },
      {
        t: '付瞿式耜独守',
        hint: '他没有开口要兵',
        effect: { authority: -3 },
        flags: { guilinHeld: true },
        result: { text: '留守夫人摘下头上的簪子犒军，当了四十两。第二日当铺伙计来投军，把簪子也带来了，说掌柜讲，利钱不要。' },
      },
      {
        t: '弃广西，全军入黔',
        hint: '兵保住了，城没有',
        effect: { authority: -5, army: 2, enemyRate: 0.04 },
        flags: { guilinLost: true },
        fn: () => void loseCity('桂林府', 'qing'),
        result: { text: '大军走得齐整。桂林人隔江喊，几时回来？后队的鼓手回头敲了三下。过了很多年，江边的孩子还在争，三下是三个月，还是三年。' },
      },
    ],
  },
  {
    id: 'liangui',
    y: 1652,
    q: 3,
    title: '两蹶名王',
    from: '秋',
    needs: ['李定国', '孙可望'],
    place: '桂林府',
    settled: ['guilinLost'],
    if: () => fledSouth() && marked('yongli'),
    text: () => `李定国解了桂林之围，又在衡州阵斩尼堪。两个月里，清朝折了两位王。
${
  marked('st_wuqiao') && !marked('kongStayed')
    ? '死在桂林的那位，就是当年吴桥的孔有德。他闭门举火，左右听见他在里头说：那年若是有饭吃，谁要他家的鸡。'
    : '桂林那一位闭门举火，把历年的赏赐堆在身边。火灭以后，兵士扒出一只没有化的金碗，里头还有半碗饭。'
}
捷报送到行在，驿卒讨赏，说跑死了三匹马。兵部翻册子，行在一共只有四匹。`,
    choices: [
      {
        t: '命李定国乘胜东进',
        hint: '粮要靠孙可望发',
        risk: {
          rate: 0.5,
          win: {
            text: '兵出肇庆，沿江换旗三十里。有个老人捧出藏了多年的《大统历》，翻到折角的那页，问将军，今天该是哪一天？',
            effect: { army: 6, authority: 6, enemyRate: -0.08 },
            flags: { liangui: true },
          },
          lose: {
            text: '李定国在江边等粮，等了二十日，等来孙可望一封贺信，贺他大捷，写了六页。信纸厚实，兵士拿去糊了灯笼。',
            effect: { army: -5 },
          },
        },
      },
      {
        t: '据守湘桂，徐图进取',
        hint: '先把打下来的地种上',
        effect: { army: 2, authority: 2 },
        result: { text: '衡州开了秋耕。战死的马埋在田头，撒种的人走到那里，多撒了一把。' },
      },
      {
        t: '许清人议和',
        hint: '北边肯谈，是因为疼',
        effect: { authority: -6, wenguan: -4, enemyRate: -0.1 },
        result: { text: '使者谈了半个月，划界的图改了九稿。请李定国来看，他不来，说图上每一座山，他都背着人下来过。' },
      },
    ],
  },
  {
    id: 'sunli',
    y: 1656,
    q: 1,
    title: '孙李内讧',
    from: '春',
    needs: ['孙可望', '李定国'],
    if: () => fledSouth() && marked('yongli'),
    text: `孙可望领兵来攻李定国，两军隔河列阵。阵前照例先骂，骂了几句，听出都是同乡，有人隔着河问起家里的牛。
孙可望的前军放下了枪，接着是中军。他带几十骑走了，投了清营，怀里揣着一张云贵地图，是他自己画的，连小路都有。`,
    choices: [
      {
        t: '以李定国总统诸军',
        hint: '认得那些小路的人，还有一个',
        effect: { army: 3, authority: 3 },
        flags: { liHu: true },
        result: { text: '两营合灶，头一顿饭盐放重了，谁也不肯先说。李定国喝了三瓢水，说，明日起，换我那边的厨子。满营都笑了。' },
      },
      {
        t: '赦其旧部，一体编伍',
        hint: '有人不服，有人安心',
        effect: { authority: -2, army: 1, gentry: 2 },
        result: { text: '赦令念完，八千人跪着不起，问是真的么。宣旨的人想了想，把诏书递下去，叫他们自己传着看。传回来时，边上都摸毛了。' },
      },
      {
        t: '穷治附逆诸将',
        hint: '军法快，人少得也快',
        effect: { authority: 3, army: -3 },
        result: { text: '斩了十一将。行刑的鼓手认出第七个，小时候教过他打鼓。那天的鼓点，乱了一处，没有人追究。' },
      },
    ],
  },
  {
    id: 'haishi',
    y: 1658,
    q: 2,
    title: '海上会师之议',
    from: '夏',
    needs: ['郑成功'],
    if: () => beyondNanjing() && marked('minLu'),
    text: () => `郑成功的使者从海上来，${isInland() ? '走了七个月' : '叫逆风耽搁了'}，剖开蜡丸，里头是会师的日子。算一算，已经过了十一天。
${
  marked('st_zheng')
    ? '使者说不妨，国姓爷还在船上等。船头放着一把旧椅子，是他父亲的，他从来不坐，留给陛下。'
    : '使者说不妨，国姓爷还在船上等。他说潮水误了期，也是会再来的。'
}`,
    choices: [
      {
        t: '约期并举，东西夹攻',
        hint: '这一回，日子往后多写三个月',
        risk: {
          rate: 0.5,
          win: {
            text: '舟师入江，瓜洲一鼓而下。夜里，南京城头悄悄缒下一只篮子，里头是一顶压扁的旧纱帽，附了张条子：还收不收？',
            effect: { authority: 8, army: 4, enemyRate: -0.06 },
            flags: { haiBeifa: true },
          },
          lose: {
            text: '海上遇了大风，损船百余。西边的兵按期赶到渡口，站了三天。第三天傍晚，江上漂来一面旗，是自己人的，他们捞起来，拧干，带回去了。',
            effect: { army: -5, authority: -5 },
          },
        },
      },
      {
        t: '留舟师通洋裕饷',
        hint: '炮船改运生丝',
        effect: { treasury: 25, foreign: 3 },
        result: { text: '一季得银二十五万两。水手改不过来，靠岸先看炮位，再看价牌。红毛商人觉得这样的卖家，不好还价。' },
      },
      {
        t: '召舟师溯江护驾',
        hint: '海船吃水深',
        effect: { authority: 2, army: -2, enemyRate: 0.03 },
        result: { text: '大船搁在浅滩上四条。岸边的孩子爬上去，分作两国，打了三天。到了饭点，两国一同被各家叫了回去。' },
      },
    ],
  },
  {
    id: 'modupan',
    y: 1659,
    q: 1,
    title: '磨盘山血战',
    from: '春',
    needs: ['李定国'],
    settled: ['beifa'],
    if: () => beyondNanjing() && marked('yongli') && isInland(),
    text: () => `李定国在磨盘山设了三道伏兵，山路只容一骑。他请陛下再等一日。
有个大理寺的小官昨夜不见了，铺盖叠得很好，鞋不在。同日，缅甸${isGoverned('缅甸') ? '守臣也有信来：关门开着，米已经下锅' : '关吏也有回信：可以入关，铁器要留下'}。`,
    choices: [
      {
        t: '驻跸督战，与李定国共进退',
        hint: '须军心五十、皇威三十。不足，则国祚尽于此山',
        condFn: () => S.army >= 50 && S.authority >= 30,
        condPass: {
          text: '那名小官引着清兵上山，按他记得的路走。李定国夜里把三道伏兵都挪了一个山头。山下的溪水红了一日。第二日挑水的人照旧来，在溪边捡到一双官靴，很新。',
          effect: { authority: 8, army: -4 },
          flags: { dianBao: true },
        },
        condFail: {
          text: '伏兵被人说破，清兵的炮先打进草里。李定国在山头坐到黄昏，一块土溅在脸上，他没有擦。你的车驾停在路当中，车夫跑了，轮子还在转。有人掀开帘子，你先开口，问他今天是几月初几。大明之祚，至此而终。',
          gameover: true,
          eid: 'zw',
        },
      },
      {
        t: '移驻滇南，以图再举',
        hint: '越走，山越高',
        effect: { authority: -5, army: 2 },
        flags: { dianBao: true },
        result: {
          text: '往南走了十九日，沿路寨子送米，一处比一处少，一处比一处热。安顿下来，翰林们没有衙门可去，借了间竹楼，教寨里的孩子认字。头一个字，教的是「明」。',
        },
      },
      {
        t: '入缅甸避兵',
        get hint() {
          return isGoverned('缅甸') ? '那里也是大明的地方' : '铁器要留下'
        },
        condFn: () => isGoverned('缅甸'),
        condPass: {
          text: '守关的兵在阿瓦住久了，先用缅话问路上苦不苦，才想起换官话。他们把自己的竹床让给伤兵，睡在象棚里。夜里下雨，象站着没有动。',
          flags: { dianBao: true },
        },
        condFail: {
          text: '关吏收铁器收得仔细，御厨的菜刀也登了册，编作第四百零一号。过关以后，四下很静。那晚的菜，是用手撕的。',
          flags: { rumian: true },
        },
      },
    ],
  },
  {
    id: 'zhoushui',
    y: 1661,
    q: 4,
    title: '咒水之难',
    from: '冬',
    settled: ['dianBao'],
    if: () => beyondNanjing() && marked('rumian') && !isGoverned('缅甸'),
    text: `缅王换了人，请从臣过河，饮咒水，结盟好。四十二人去了。对岸摆着四十二只碗，水很清。
留在草屋里的人，听见那边齐齐喊了一声，以为开席了。御厨忽然站起来，去摸墙上挂刀的钉子。刀在关上，第四百零一号。`,
    choices: [
      {
        t: '整衣冠，出见来人',
        hint: '来人穿的是清朝的号衣，说的是辽东话',
        result: {
          get text() {
            return `来的是降清的旧将。他进屋先跪下了，跪了一会，才想起自己不该跪。他问：您是谁？你说：你从前的皇帝。他哭了，哭完，还是把人带走。昆明城外，一根弓弦。行刑的人手抖，你教他该怎么打结。${S.generation ? '' : '煤山那一次，你打过。'}大明二百九十四年，至此而终。`
          },
          gameover: true,
          eid: 'zw',
        },
      },
    ],
  },
]
