import { marked } from '../../../../../core/marks'
import { provHeld } from '../../../../../core/reign/lands'
import { fledSouth } from '../../../../../core/reign/south'
import { S } from '../../../../../core/state'
import { loseCity } from '../../../../../military/raids/prefectures/seizing'
import { zhengInMin } from '../../../../../officials/register/sea-lord'
import { beyondNanjing, changeEra, loseNanjing } from '../../../../../southern/nanjing'
import type { StoryEvent } from '../event'
import { becomesDuke, changeRiverArmy, dies, goesToPrison, riverArmyMen } from '../people-and-units'

// 1644 to 1646: the court in Nanjing, and what is left of it in Fujian. Each answer opens or closes later moments.

/** Where rebels sat in Fujian already, the court went on to Guangdong. */
const cameToFujian = (): boolean => marked('st_longwu') || provHeld('福建')
/** The enemy is on the road only where one of the two is lost. */
const isPursued = (): boolean => !['浙江', '福建'].every(provHeld)

export const NANJING_TO_FUJIAN: readonly StoryEvent[] = [
  {
    id: 'sizhen',
    y: 1644,
    q: 3,
    title: '江北四镇内讧',
    from: '秋',
    place: '扬州府',
    if: fledSouth,
    text: `江北四镇都要驻扬州。高杰的兵先到城下，扬州人关了门，从城头挑出四块木牌，写着四镇各自要的粮数，加起来，是全城三年的口粮。
高杰问是谁写的。城上答：你们四家的催粮官，同一天来的，茶还没凉。`,
    choices: [
      {
        t: '遣史可法渡江调停',
        hint: '史可法忠+8。他只肯带一壶茶、四只杯',
        loy: { shi: 8 },
        cond: {
          key: 'army',
          gte: 45,
          pass: {
            text: '史可法单骑入营，四只杯摆在四镇当中，谁先拔刀，谁没有茶。四镇各退三十里，江淮新军添了两万人。收杯时少了一只，高杰说他留下，好记得自己答应过。',
            effect: { authority: 5 },
            flags: { sizhenPeace: true },
            fn: () => changeRiverArmy({ men: 2, morale: 8 }),
          },
          fail: {
            text: '史可法在高杰营中留了七日，出来时，身边的卫士都换成了生面孔。四镇照旧相攻。江淮营里，有人夜里泅过河去投了同乡。',
            effect: { authority: -5, army: -4 },
            fn: () => changeRiverArmy({ men: -1.5, least: 2 }),
          },
        },
      },
      {
        t: '各守汛地，不得擅移',
        hint: '一道旨，抄四份',
        effect: { authority: 2, enemyRate: 0.02 },
        result: { text: '四镇都回奏遵旨，并附各自的汛地图。兵部把四张图拼在一起，拼出了四个扬州。' },
      },
      {
        t: '召一镇过江，入卫南京',
        hint: '江淮新军得两万人。江北少一镇',
        effect: { wenguan: -3, enemyRate: 0.05 },
        fn: () => changeRiverArmy({ men: 2, supply: 10 }),
        result: { text: '一镇兵过江入卫，南京人夹道来看，顺手收了晾在外头的衣裳。江北空出的那段防线，暂由芦苇守着。' },
      },
    ],
  },
  {
    id: 'yangzhou',
    y: 1645,
    q: 2,
    title: '扬州告急',
    from: '四月',
    place: '扬州府',
    settled: ['beifa', 'liaoRetaken', 'jianzhouFallen'], // beaten in Liaodong, they dare not come south
    if: fledSouth,
    text: `清兵围了扬州。史可法写了五封信，托人缒城带出：一封给母亲，一封给妻子，一封给叔父，一封给还没有过继的儿子。
第五封给陛下，最短：粮够十日，药够三日。人够。`,
    choices: [
      {
        t: '江淮新军渡江往救',
        hint: '须江淮新军八万、军心五十',
        condFn: () => riverArmyMen() >= 8 && S.army >= 50,
        condPass: {
          text: '新军撞开东面的围子。史可法在城头往下看，先问来了多少人，又问吃过没有。那五封信，他后来一封一封要了回去，说留着，日后也许还用得着。',
          effect: { authority: 8, army: 4, enemyRate: -0.05 },
          flags: { yangzhouHeld: true },
          loy: { shi: 10 },
          fn: () => changeRiverArmy({ men: -1, least: 2, morale: 10 }),
        },
        condFail: {
          text: '援军败在瓜洲。扬州城破，清兵挨巷喊，哪个是督师。头一条巷子里应声的，有六十多人。',
          effect: { authority: -12, people: -8, wenguan: -5 },
          flags: { yangzhouFallen: true },
          fn: () => {
            loseCity('扬州府', 'qing')
            dies('shi', '殉国')
            changeRiverArmy({ share: 0.4, least: 1, morale: -20 })
          },
        },
      },
      {
        t: '令史可法死守，朝廷固守南京',
        hint: '一封回信。他会照着做',
        effect: { authority: -8, wenguan: -6 },
        flags: { yangzhouFallen: true },
        fn: () => {
          loseCity('扬州府', 'qing')
          dies('shi', '殉国')
          changeRiverArmy({ share: 0.6, least: 1.5 })
        },
        result: {
          text: '旨意上写着「卿其勉之」。史可法读完，压在砚台下，去守西门。城破以后，扬州下了三天大雨。南京的秦淮河涨了水，灯船停了几日，没有人问水从哪里来。',
        },
      },
      {
        t: '檄四镇齐赴扬州',
        hint: '去年的茶若喝成了，他们会来',
        condFn: () => marked('sizhenPeace'),
        condPass: {
          text: '四镇到了三镇半。够了。高杰的旧部在城下摆出一只茶杯，朝城上举了举，说：答应过的。',
          effect: { authority: 6, army: 3 },
          flags: { yangzhouHeld: true },
          loy: { shi: 6 },
          fn: () => changeRiverArmy({ men: 1 }),
        },
        condFail: {
          text: '四镇的回奏同日送到，都说正在集结。史可法站在城上，一份一份念给守兵听，念到第三份，自己先笑了，满城都笑。第二日，城破。',
          effect: { authority: -6, people: -6 },
          flags: { yangzhouFallen: true },
          fn: () => {
            loseCity('扬州府', 'qing')
            dies('shi', '殉国')
            changeRiverArmy({ share: 0.5, least: 1 })
          },
        },
      },
    ],
  },
  {
    id: 'guojiang',
    y: 1645,
    q: 3,
    title: '清军渡江',
    from: '秋',
    settled: ['beifa'],
    if: () => fledSouth() && marked('yangzhouFallen'),
    text: `大雾。江上漂来几百只木筏，筏上点着灯。南岸的炮打了一夜，报称击沉无数。
天亮捞起来看，筏子是门板、饭桌和床，有一块门板上，还贴着扬州人家的春联。清兵早从上游过了江，鞋也没有湿。`,
    choices: [
      {
        t: '背城一战',
        hint: '须江淮新军六万、太仓百万两。不足，则国祚尽于今日',
        condFn: () => riverArmyMen() >= 6 && S.treasury >= 100,
        condPass: {
          text: '江淮新军背靠聚宝门打了三日。第三夜又起大雾，这一回，雾里的灯是我们点的。清兵退过江去。南京人把那些门板捞上岸，靠墙立成一排，等扬州人来认。',
          effect: { authority: 10, army: 5, enemyRate: -0.1 },
          flags: { nanjingHeld: true },
          fn: () => changeRiverArmy({ men: -2, least: 2, morale: 15 }),
        },
        condFail: {
          text: '江淮新军打到最后一营。开城门的是几位勋臣，捧着户册，在雨里跪得很齐。清兵提灯进来，问你是谁。你说了。他不信，把灯举高照了照，照见你身后墙上，也挂着一块扬州的门板。弘光之朝，至此而终。',
          gameover: true,
          eid: 'hg',
        },
      },
      {
        get t() {
          return provHeld('福建') ? '弃南京，浮海入闽' : '弃南京，浮海南奔'
        },
        hint: '库银只带得走六成，南直隶入敌',
        effect: { authority: -15, people: -10, enemyRate: 0.05 },
        flags: { minLu: true },
        fn: () => {
          S.treasury = Math.round(S.treasury * 0.6)
          loseNanjing(true)
        },
        result: {
          text: '银子装到六成，潮水不等人。押库的小吏不肯上船，坐在剩下的箱子上，说总得有人交接。船出长江口，有人指着西边说，还看得见钟山。没有人告诉他，那是云。',
        },
      },
    ],
  },
  {
    id: 'longwu',
    y: 1645,
    q: 4,
    title: '闽中建极',
    from: '冬',
    place: '福建',
    if: () => beyondNanjing() && marked('minLu'),
    text: () => `福州没有大殿，借布政司衙门。${zhengInMin() ? '郑芝龙' : '郑家'}出了全部酒席和桌椅，单缺最上头那一把，城里三家木匠都说没有做过，不敢量尺寸。
聿键刚从凤阳高墙里放出来，袭了唐王，带来十车书、两件布袍。鲁王在绍兴也有人拥戴，使者已在门外，问往后两边的公文，谁写「奏」，谁写「谕」？`,
    choices: [
      {
        t: '唐王辅政，改元隆武',
        hint: '一个年号，一处发令',
        effect: { authority: 8, army: 3 },
        flags: { longwu: true },
        fn: () => changeEra('隆武'),
        result: { text: '玉玺没有带出来，头一道诏书盖的是账房的红泥手印。你看了半日自己的指头，说，这个好，别人仿不了。' },
      },
      {
        t: '唐鲁并立，分守闽浙',
        hint: '两边都体面',
        effect: { authority: 3, gentry: 4, wenguan: 3 },
        flags: { luwang: true },
        result: { text: '两边公文往来，都称对方「贵处」。最先看明白的是江上的渡夫，从此过一趟江，收两国的钱。' },
      },
      {
        t: '仍用旧号，以待恢复',
        hint: '百姓省一本新历',
        effect: { wenguan: 5, people: 3, authority: -3 },
        flags: { shouzhen: true },
        result: { text: '历书照刻旧号。书坊问刻到哪一年为止，礼部说先刻着。刻工多备了三十块板，堆在屋檐下，没有收定钱。' },
      },
    ],
  },
  {
    id: 'zheng',
    y: 1646,
    q: 2,
    title: '郑氏跋扈',
    from: '夏',
    place: '福建',
    if: () => beyondNanjing() && marked('longwu') && zhengInMin(),
    text: `郑芝龙上朝，自带椅子。他说腿上有旧伤。他说粮船遇风。仙霞关的守军说，没有见过粮船，也没有见过风。
昨夜，他的儿子跪在宫门外，求陛下一件事：若要动他父亲，请先告诉他一声。问他知道了要如何，他说，还没有想好。`,
    choices: [
      {
        t: '设宴擒之，夺其兵',
        hint: '不能告诉他儿子',
        risk: {
          rate: 0.5,
          win: {
            text: '酒过三巡，先抽走的是那把椅子。郑芝龙坐在地上，笑了一阵，说早该如此。水师换了旗，三万人归入江淮营。他儿子在廊下站了一夜，天亮进来，把椅子搬走了。',
            effect: { authority: 8, wenguan: 4 },
            flags: { zhengQin: true },
            fn: () => {
              changeRiverArmy({ men: 3, supply: 10 })
              goesToPrison('zheng', '跋扈')
            },
          },
          lose: {
            text: '郑芝龙没有来，来的是那把椅子，上头放着一封信：臣腿疾又犯。当夜仙霞关撤了守兵。关门开着，钥匙端端正正，留在锁上。',
            effect: { authority: -10, army: -5, enemyRate: 0.15 },
            fn: () => changeRiverArmy({ share: 0.7, least: 2 }),
          },
        },
      },
      {
        t: '厚加爵赏，以结其心',
        hint: '八十万两，买一个夏天',
        effect: { treasury: -80, army: 3, gentry: 2 },
        fn: () => becomesDuke('zheng', '平国'),
        result: { text: '郑芝龙进封国公，回赠一船荔枝。荔枝从安平到福州，走了两日，颗颗带露。粮船走同一条水路，走了一个月，说还在遇风。' },
      },
      {
        t: '置之不问',
        hint: '腿伤总会好的',
        effect: { authority: -3, gentry: -4, enemyRate: 0.1 },
        result: { text: '从此他不再自带椅子。他不来了。朝班里空出那一块地方，风从那里进来，谁也不肯站过去。' },
      },
    ],
  },
  {
    id: 'tingzhou',
    y: 1646,
    q: 3,
    title: '汀州惊变',
    from: '八月',
    settled: ['zhengQin'],
    if: () => beyondNanjing() && marked('longwu') && isPursued(),
    text: `车驾走到汀州，随行十车，全是书。追兵只差一日。
三更有一队人叩城，自称护驾的官兵。守门老卒问他们，皇上平日爱吃什么。城下答：自然是肉。老卒没有开门，来报：这队人不对，陛下吃了一年的咸菜了。`,
    choices: [
      {
        t: '闭城死守',
        hint: '须军心四十五、皇威三十五。不足，则国祚尽于此城',
        condFn: () => S.army >= 45 && S.authority >= 35,
        condPass: {
          text: '守到第四日，箭尽，扔砖；砖尽，有人抱来了书。你说，先扔史书，沉。第五日赣州的援兵到了。城下捡回来的书一册一册晾干，只少了《宋史》的末一卷。',
          effect: { authority: 8, army: -3 },
          flags: { longwuHeld: true },
        },
        condFail: {
          text: '城门从里头开了。乱兵进了府堂，问谁是隆武。你身边的人一个接一个站起来，都说是我。你等他们说完，也站了起来。那十车书烧了两天，纸灰飘过山去，落在赣州人晒谷的场上。隆武之朝，至此而终。',
          gameover: true,
          eid: 'lw',
        },
      },
      {
        t: '弃车轻骑，西奔赣州',
        hint: '书留下，人走',
        effect: { authority: -10, people: -3 },
        flags: { needYongli: true, qianxing: true },
        result: { text: '追兵打开十车书，一页一页翻，找藏在里头的玉玺，翻了大半日。你在赣州下马，听说此事，道：从前先生说，开卷有益。' },
      },
      {
        t: '南下出海',
        hint: '海图上有一半是空白',
        effect: { authority: -8, foreign: 3 },
        flags: { needYongli: true, haishang: true },
        result: { text: '船小，只带得一卷海图，有一半没有画。船家瞟了一眼，说空的地方不要紧，他外婆家就在那里。' },
      },
    ],
  },
  {
    id: 'minluo',
    y: 1646,
    q: 3,
    title: '闽浙不守',
    from: '八月',
    settled: ['longwu', 'zhengQin'],
    if: () => beyondNanjing() && marked('minLu') && cameToFujian() && isPursued(),
    text: `仙霞岭二百里关隘，守军一夜走空，墙上留了四个字：粮尽，自便。
闽浙的官员在码头上碰见，都说是来送人的，都提着行李。送到后来，码头上只剩船家，问到底是谁要走？`,
    choices: [
      {
        t: '随舟师入海岛',
        hint: '先学会不晕船',
        effect: { foreign: 3, authority: -5 },
        flags: { needYongli: true, haishang: true },
        result: { text: '船上点名，尚书五位，水手三名。半夜风向变了，满船朱紫不会收帆，最后是一位侍郎家的厨娘收的。天亮有人提议，给她补个官。' },
      },
      {
        t: '西走江西，联络义师',
        hint: '山路，雨季',
        effect: { authority: -6, army: 1 },
        flags: { needYongli: true, qianxing: true },
        result: { text: '翻过武夷山点人，后队少了一百二十，前队多了三百。多出来的都扛着锄头，说夜里听见山道上有人喊口令，喊的还是大明。' },
      },
    ],
  },
]
