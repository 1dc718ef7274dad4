import { marked } from '../../../core/marks'
import type { MemorialRow } from '../row'

// What the army shoots with, what it wears, and what it stands behind.
export const ARMS_AND_WALLS: readonly MemorialRow[] = [
  {
    id: 'jisiPrep',
    from: '兵部',
    title: '蓟镇烽燧疏',
    place: '蓟镇',
    if: ({ flags }) => !flags.yongping, // the enemy sits below the pass
    text: '蓟镇烽台，例举一火，半日达京。臣自喜峰口举火，骑骡而归，抵京三日，火尚未到。查台军无柴，近台山林皆为勋臣别业，折一枝要赔。请发二十八万两，修台给柴；不然，收回山林，以柴还台。勋臣言一台不举，尚有邻台，何必劳扰。臣回部之日，正有公文递到，是第二台来问：前日那把火，该不该接。',
    choices: [
      {
        t: '修台给柴，按月试火',
        effect: { treasury: -28, army: 4, energy: -4, flag_jisiFeng: 1 },
        hint: '二十八万两，火比骡快；试火之夜陛下也醒着',
      },
      { t: '尚有邻台，不必劳扰', effect: { army: -2, xungui: 1 }, hint: '山林很绿，台上很黑' },
      { t: '收回山林，以柴还台', effect: { army: 2, xungui: -4, energy: -5 }, ends: 1, hint: '台军有柴；勋臣一家一家来哭' },
    ],
  },
  {
    id: 'westGun',
    from: '历局·徐光启',
    title: '历局铸炮疏',
    text: '臣局测星有铜仪一架，仰之得星之高，俯之可得城之远。近以此法教炮手，三发中二。请发三十五万两，就局铸炮，一炮配一仪。礼臣言历局奉天，不宜与闻杀伐，且问三发中二，余下一发何在。臣不敢隐：在钦天监后院，墙倒丈余，幸无人伤。臣查监中所颁历书，是日宜动土。',
    choices: [
      {
        t: '发三十五万，就局铸炮',
        effect: { treasury: -35, army: 6, foreign: 3, wenguan: -3, flag_lijuGun: 1 },
        hint: '炮手有了准头，西士高兴；礼臣绕墙而行',
      },
      { t: '历局观天，毋预兵事', effect: { wenguan: 2 }, hint: '礼臣称善，后院可以晒衣' },
      { t: '不另铸炮，借仪教习', effect: { energy: -3, army: 1 }, hint: '陛下亲看试放，后院先清人' },
    ],
  },
  {
    id: 'hongyiBuy',
    from: '兵部·历局',
    title: '澳门购炮疏',
    text: '徐光启与孙元化同议：购炮澳门，全数需五十万两，减半亦可先守要冲。言者谓彼必留其精者自用，不如招匠自铸，十二万两足矣。臣等取样炮一位细验，声洪体坚，诚非中土所有。惟炮尾有匠名一行：佛山陈四。问来人，云此人手艺为澳中第一，当年欠官府匠班银四钱五分，逃过去的。',
    choices: [
      {
        t: '发五十万，全数购之',
        effect: { treasury: -50, army: 8, foreign: 4, flag_hongpao: 1 },
        hint: '五十万两；炮来了，陈四没有来',
      },
      {
        t: '减半购之，先守要冲',
        effect: { treasury: -25, army: 4, foreign: 2, flag_hongpao: 1 },
        hint: '二十五万两，要冲有炮，别处听响',
      },
      {
        t: '发十二万，招匠自铸',
        effect: { treasury: -12, army: 2, energy: -3, flag_hongpaoSelf: 1 },
        hint: '陈四托人来问：那四钱五分，还算不算',
      },
    ],
  },
  {
    id: 'junkuang',
    from: '工部·军器局',
    title: '京营棉甲疏',
    place: '京师(北直隶)',
    text: '京营棉甲三千领送局修补，破洞九千余处，营官因请叙功，谓非百战不至于此。重造需二十五万两，缝补八万两。部中有言，历次重造，银进局时胖，甲出局时瘦，不如先究库官。臣在局中，不便置辩。惟令匠人逐洞看过：布边一概朝外翻，是老鼠在里头住不下，咬出来的。',
    choices: [
      {
        t: '发二十五万，尽行重造',
        effect: { treasury: -25, army: 3, flag_xinkui: 1 },
        leak: 'half',
        hint: '将士换新甲；银子过局，照例要瘦一些',
      },
      { t: '发八万两，逐洞缝补', effect: { treasury: -8, army: 1 }, hint: '针脚细密，老鼠另觅住处' },
      { t: '先究库官，甲且不补', effect: { intel: -1, wenguan: -1, army: -1 }, hint: '厂卫数洞，库官供鼠，将士穿风' },
    ],
  },
  {
    id: 'bianqiang',
    from: '兵部·职方司',
    title: '蓟镇边墙颓坏疏',
    place: '蓟镇',
    if: (s) => !marked('liaoRetaken', 'bianqiangXiu', 'work_bianqiang') && !s.nanming,
    text: '蓟镇边墙裂口三十七处，皆因杏树：历年戍卒倚墙食杏，吐核砖缝，遂成林。请发四十万两、粮三十万石，伐树重修；或先塞要口，十五万两。守将乞勿伐，谓月粮常迟，全台赖卖杏度夏。臣登墙，守将捧杏干一把相待，果然好杏。最大一株长在墙外，枝干滑亮，齐墙头处，系着一截马缰，不是我军的结法。',
    choices: [
      {
        t: '伐树重修，全墙一新',
        effect: { treasury: -40, grain: -30, army: 3, enemyRate: -0.03, flag_bianqiangXiu: 1 },
        hint: '四十万两、三十万石；墙外的人要另找树',
      },
      { t: '先塞要口，余树且留', effect: { treasury: -15, army: 1, enemyRate: -0.01 }, hint: '十五万两，堵住最甜的几处' },
      { t: '戍卒赖之，一株不伐', effect: { enemyRate: 0.02, army: -2 }, hint: '明年杏熟，两边都来' },
    ],
  },
  {
    id: 'tangrw',
    from: '兵部·历局',
    title: '西士铸炮疏',
    if: (s) => s.year >= 1635,
    text: '西士汤若望愿为朝廷铸炮，请料银三十万两，不取工钱。言者疑之：不取工钱，必有所图；况其教首戒杀人，手中却铸杀人之器，言行相悖，不可留在京师。臣部召来诘问，他并不辩，只取出公文一纸，上面写明：炮成之后，方许他开堂，劝人勿杀。公文是臣部去年发的。',
    choices: [
      { t: '发三十万，听其铸造', effect: { treasury: -30, army: 6, foreign: 3 }, ends: 1, hint: '将士得炮，西士得堂' },
      { t: '召入便殿，问其所图', effect: { foreign: 1, energy: -2, intel: 1 }, hint: '半日长谈，听来些海外情形' },
      { t: '言行相悖，不许铸炮', effect: { wenguan: 2, foreign: -5 }, hint: '言者称快；海上的人都听说了' },
    ],
  },
  {
    id: 'dongyi',
    from: '兵部·职方司',
    title: '边军冬衣疏',
    if: (s) => s.quarter > 2,
    text: '边军冬衣，厚而不暖。臣拆一袭观之，絮的不是棉，是各衙门的旧纸。管库者言纸能挡风，今年棉贵，足数补棉须十五万两；边地再冷，不过两月，忍过去便省下了。臣将左袖之纸展平，字尚可辨，乃臣前年所上，请给边军冬衣疏。又拆右袖，是去年的。',
    choices: [
      { t: '发十五万，尽絮新棉', effect: { treasury: -15, army: 4 }, hint: '将士暖了，今年这道疏不必做袖子' },
      { t: '棉价方贵，且再忍一冬', effect: { army: -3, energy: 1 }, hint: '营里都把手缩进袖中；明年纸更多' },
    ],
  },
]
