import { marked } from '../../../../core/marks'
import { hasTech } from '../../../../core/reign/reforms'
import { tip } from '../../../../core/shell/notice'
import { type GameState, gain, loss } from '../../../../core/state'
import { wonWithin } from '../../../../military/register/victory'
import { _isWuOfficial } from '../../../../officials/register/calling'
import { moveLoyalty } from '../../../../officials/register/hearts'
import type { OfficialRecord } from '../../../../officials/register/official'
import { isFree } from '../../../../officials/register/out-of-office'
import type { MemorialRow } from '../../row'
import { newLand } from '../new-lands'

// Walls, forts and fleets, and the men who hold them.
export const FURTHER_FRONTIER: readonly MemorialRow[] = [
  {
    id: 'liaoAfter',
    from: '兵部·辽东巡抚',
    title: '辽东复后安民疏',
    if: () => marked('liaoRetaken'),
    text: '辽东旧民渐归，人人怀里揣着一把钥匙，屋早没有了。臣令按匙授田，一匙一户，请发二十万两、粮三十万石，给牛给种。武臣以为先筑堡驻兵，民来方安，需二十五万两。法行十日，收钥匙四千把。第十一日起，关内锁匠的生意，忽然好得出奇。',
    choices: [
      {
        t: '给牛给种，按匙授田',
        effect: { treasury: -20, grain: -30 },
        ends: 1,
        hint: '辽东民心+8、动乱-6；假钥匙也能开荒',
        fn: ({ provinces: { 辽东: liaodong } }) => {
          if (!liaodong) return
          gain(liaodong, 'morale', 8)
          loss(liaodong, 'unrest', 6, 5)
        },
      },
      {
        t: '筑堡驻兵，先固其地',
        effect: { treasury: -25, army: -2 },
        hint: '辽东城防+2；士卒搬砖，颇有怨言',
        fn: ({ provinces: { 辽东: liaodong } }) => {
          if (liaodong) gain(liaodong, 'fort', 2, 10)
        },
      },
      { t: '休息一年，听民自便', effect: { people: 3 }, hint: '先让他们找到自家门槛' },
    ],
  },
  {
    id: 'yidi',
    from: '兵部·车驾司',
    title: '请复驿递疏',
    if: (s) => marked('yiCai') && s.year >= 1630 && !marked('yidiDone') && !hasTech('yidi'),
    text: '驿递裁后，边镇公文多托行商捎带。上月有急檄一件，到镇时封皮上记着三处布价。请发十五万两，逐站复设，召还旧卒；或言裁都裁了，省下的尚有八万待解，何必反复。边将回文，仍托那布商带来，臣司找了半日，才在账目底下找着一行：城中粮尽，布不要了。',
    choices: [
      {
        t: '逐站复设，召还旧卒',
        effect: { treasury: -15, shaanxi: -1 },
        flag: 'yidiDone',
        hint: '马有人喂，路上少些闲汉',
        fn: (s) => {
          s.flags.mianyiDone = 1
        },
      },
      { t: '裁者不复，岁省入库', effect: { treasury: 8, shaanxi: 0.5 }, flag: 'yidiDone', hint: '省八万两，布商记得清价钱' },
    ],
  },
  {
    id: 'bianxiang',
    from: '户部·山东司',
    title: '边粮复给本色疏',
    if: (s) => s.year >= 1631,
    text: '边军月粮折银，自部库至营门，凡过七手，每手剪去一角，谓之火耗。到兵手中，银块都是圆的。请仍给本色米十五万石，米剪不动。仓臣言运米一石，费脚三斗，不如严禁剪银。臣司取营中圆银一枚呈览，并附其兵原话：这一点，够到米铺门口闻一闻。',
    choices: [
      { t: '复给本色，运米赴营', effect: { grain: -15, army: 5 }, ends: 1, hint: '十五万石到灶边，这一季不必再闻' },
      { t: '仍给折色，严禁剪银', effect: { intel: -2, army: 1 }, hint: '厂卫去守七只手；守住几只，是几只' },
    ],
  },
  {
    id: 'paoJu',
    from: '工部·军器局',
    title: '增炉募匠疏',
    if: (s) => s.year >= 1632,
    text: '旧法，炮炸则匠论死。匠人惜命，炮便越铸越厚。去岁成四十位，试放无一炸裂，局官为此受赏；也无一位运得出局门，至今并排蹲在炉边。请宽其罪，发三十万两，增炉募匠；若只每年定额，十万亦可。言者谓宽了匠罪，炸的便是兵。有老匠说：让铸炮的人站在炮边点火，就行了。',
    choices: [
      { t: '增炉募匠，宽其旧罪', effect: { treasury: -30, army: 4 }, ends: 1, hint: '新炮抬得动，匠人亲手点火' },
      { t: '岁有定额，不增新炉', effect: { treasury: -10, army: 1 }, hint: '每年几位，薄厚适中' },
      { t: '四十位足矣，且缓', effect: { energy: 1 }, hint: '至少没有人偷得走' },
    ],
  },
  {
    id: 'haifang',
    from: '登莱巡抚',
    title: '沿海战船失修疏',
    place: '山东',
    if: (s) => s.year >= 1630,
    text: '登州战船二十艘，十四艘已拖上岸，住着水兵家眷，甲板种葱，炮眼里挂着蒜。请发十五万两修之。僚属劝臣勿急：海上久无事，赶人出船，孩子睡哪里。臣站在船头，半日不能下令。从此处扬帆，顺风三日可到京师；我们的船去不了，不等于别人的来不了。',
    choices: [
      { t: '发帑修船，另筑营舍', effect: { treasury: -15, army: 2 }, hint: '孩子上岸，葱也移了盆' },
      { t: '海上无事，从容再修', effect: { energy: 1 }, hint: '今年的葱长得不错' },
    ],
  },
  {
    id: 'mobeiJun',
    from: '兵部·职方司',
    title: '漠北残部议',
    if: () => (marked('jianzhouFallen') || !!newLand('后金')) && !marked('mobeiJing'),
    text: '残部远遁漠北，众不满万。臣司舆图，漠北一幅是白纸，二百年无人去画。主兵者言不除则复来；主静者言穷荒得之无用，人马先死在路上。近有商人来卖图，山水井泉，一一详备，乃从残部手中购得。臣等细看，漠北画得粗略；最精细的一角，是我们的关口。',
    choices: [
      {
        t: '除恶务尽，檄军北征',
        effect: {},
        hint: '此批只传檄；出师须赴【军务】誓师',
        fn: () => tip('兵部已檄五军府——批完折子，径赴【军务】点【三征残部之役】誓师。', 4200),
      },
      { t: '穷荒远徼，不足劳师', effect: { energy: 1 }, hint: '把图买下，那一角先收好' },
    ],
  },
  {
    id: 'bianqiang',
    from: '兵部·职方司',
    title: '修补边墙缺口疏',
    place: '蓟镇',
    if: (s) => s.year >= 1629 && !marked('liaoRetaken', 'bianqiangXiu', 'work_bianqiang'),
    text: '边墙缺口一百一十七处，臣逐一踏看，泥上皆有脚印。大修须三十万两，雇墙下军户为工；择要修之，十二万两。同僚言墙高则懈，不如养兵。臣初以为脚印是敌骑探路，量其鞋，都是我军所发。脚尖朝外的，比朝里的多。',
    choices: [
      {
        t: '大修边墙，雇军户为工',
        effect: { treasury: -30, army: 3, people: 2, flag_bianqiangXiu: 1 },
        hint: '有工钱可领，脚尖便转回来了',
      },
      { t: '择要修之，先堵大口', effect: { treasury: -12, army: 1 }, hint: '小口留给上山打柴的' },
      { t: '墙姑置之，俟来年', effect: { army: -1 }, hint: '过一场雨雪，脚印也就没有了' },
    ],
  },
  {
    id: 'bianxue',
    from: '兵部·职方司',
    title: '边堡团练疏',
    place: '宣府',
    if: (s) => s.year >= 1630 && !marked('liaoRetaken'),
    text: '边堡无兵可守，堡民自练，塾师为队长，以《百家姓》点名：喊「赵」，赵家六人出列，手持门闩铡刀。请发十万两，给旗给械，官为教习。或恐民有兵器，一旦有变，先向官府。臣往观操，点到「吴」字，无人应。塾师停了停，接着点「郑」。吴家上月出堡寻牛，五口都没有回来。',
    choices: [
      { t: '给旗给械，官为教习', effect: { treasury: -10, army: 3, people: 2 }, ends: 1, hint: '门闩换成长枪，夜里也敢关门' },
      { t: '许其筑堡，不给兵器', effect: { people: 1 }, hint: '墙是新的，门闩仍旧' },
      { t: '禁民持械，以防不测', effect: { people: -2 }, hint: '收上来的，多是菜刀' },
    ],
  },
  {
    id: 'wuju2',
    from: '兵部·武库司',
    title: '秋季武举疏',
    if: (s) => s.army < 55 && s.quarter === 3,
    text: '武举箭靶，定制八十步。考官爱惜人才，取中不足则挪近几步，年年如此。臣司丈量今科之靶，去射位三十步，靶后旧坑七处，排得很直。请陛下亲临，复还旧制，费八万两；或令兵部照常开考。同僚劝曰，还了八十步，今科恐无人可取。臣算过，若再挪一回，便到御座跟前了。',
    choices: [
      { t: '御驾亲临，靶还八十步', effect: { treasury: -8, energy: -4, army: 4 }, hint: '中者不多，个个将士都服' },
      { t: '兵部照常开考', effect: { army: 2 }, hint: '三十步，也总要拉得开弓' },
      { t: '临渴掘井，今科且罢', effect: { energy: 1 }, hint: '靶子留在原处' },
    ],
  },
  {
    id: 'v259_zhenlu',
    from: '五军都督府',
    title: '诸将叙功疏',
    text: '叙功簿积至十四册，年年写，未曾赏。近来各营报功，斩首只写「若干」，地名只写「某处」，书办问其详，诸将说：写细了费墨。请发八万两，按册行赏。司礼监言一赏则人人伸手，不如降旨褒嘉，也是体面。臣等翻到第一册第一页，那人去年已经老死，功名栏里仍写着：候叙。',
    choices: [
      {
        t: '按册行赏，先赏首页',
        effect: { treasury: -8, army: 1 },
        ends: 1,
        hint: '诸将忠诚+3；八万两，磨墨不嫌费了',
        fn: (s) => moveGenerals(s, 3),
      },
      { t: '降旨褒嘉，不费帑金', effect: {}, hint: '诸将忠诚+1；一纸好话，分给十四册', fn: (s) => moveGenerals(s, 1) },
      { t: '留中不发', effect: { energy: 1 }, hint: '第十五册，已经领了空本' },
    ],
  },
  {
    id: 'v259_xianfu_jun',
    from: '兵部',
    title: '献俘大典疏',
    if: () => wonWithin(4),
    text: '诸将请行献俘之礼，赐宴午门，费五万两。仪注须俘百人，军前解到三十七名，有司拟提刑部罪囚补足。礼科言胜而不矜，罢之为便。臣部往刑部挑人，罪囚皆不肯：问过了，俘虏跪完要砍头，他们不过偷鸡。唯有一人情愿，说午门那顿饭，他想看一眼。',
    choices: [
      {
        t: '三十七人亦行，赐宴诸将',
        effect: { treasury: -5, authority: 1 },
        hint: '诸将忠诚+3；偷鸡的不必跪',
        fn: (s) => moveGenerals(s, 3),
      },
      { t: '胜而不矜，罢此大典', effect: { wenguan: 1 }, hint: '文臣称善；诸将忠诚-1', fn: (s) => moveGenerals(s, -1) },
      { t: '留中不发', effect: { energy: 1 }, hint: '御膳房白问了三回' },
    ],
  },
]

const commands = (official: OfficialRecord): boolean => _isWuOfficial(official) || /总兵|都督|镇守|督师/.test(official.pos ?? '')
function moveGenerals(s: GameState, by: number): void {
  for (const official of s.officials) if (isFree(official) && commands(official)) moveLoyalty(official, by)
}
