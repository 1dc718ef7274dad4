import type { MemorialRow } from '../../../court/memorials/row'
import { lost } from '../when'

// 北边动静

const ROWS: readonly MemorialRow[] = [
  // northern horsemen probe the border, perhaps ahead of an invasion · strengthen the border and stand ready · send scouts to learn their strength
  {
    id: 'nmx_lq01',
    from: '兵部职方司',
    title: '北骑窥边塘报',
    text: '有北骑二十，每日薄暮立于对岸，饮马而去，不发一矢。昨少其一，明日复二十，而末一骑非前人。请增防，或遣哨探其实。',
    choices: [
      { t: '增兵设防', effect: { army: 2, treasury: -2 }, hint: '对岸饮马挪远了些' },
      { t: '派哨探去', effect: { intel: 2 }, hint: '补上来的那个，是昨日才到的' },
    ],
  },
  // the enemy chief moves his troops as if to strike south · order every garrison to prepare for war · an envoy to sound out peace
  {
    id: 'nmx_lq02',
    from: '塘报',
    title: '敌酋调兵南向急报',
    text: '敌中调兵，营灶日增五十。有自其营来者言：灶多而米少，一灶仅煮水。或其将南犯，或其诈也。请敕诸镇备战，或遣使探之。',
    choices: [
      { t: '各镇备战', effect: { army: 3, treasury: -3 }, hint: '真来了，灶里有米' },
      { t: '遣使去探口风', effect: { intel: 2, foreign: -1 }, hint: '使者回来，说水很烫' },
    ],
  },
  // the enemy's princes fight over the throne · march north while they quarrel · watch and wait
  {
    id: 'nmx_lq03',
    from: '锦衣卫',
    title: '敌中诸王争立密报',
    text: '敌酋病，诸王争立，各率其兵环宫而立，三日无人敢先去解手。此千载之机也，请乘之；或谓其外侮至则内和，不如坐观。',
    choices: [
      { t: '趁乱北上', effect: { army: 3, treasury: -5 }, hint: '他们果然也急着和了' },
      { t: '坐观', effect: { intel: 1 }, hint: '第四天，有一位先去了' },
    ],
  },
  // enemy spies steal in to learn military secrets · hunt them down · feed them false reports
  {
    id: 'nmx_lq04',
    from: '兵部',
    title: '奸细潜入请搜捕',
    text: '敌谍潜入，或扮行脚僧。有一僧不识「阿弥陀佛」四字，惟口诵甚熟，问其寺，曰在北；问其师，曰姓王。请搜捕，或故以假报与之。',
    choices: [
      { t: '搜捕', effect: { intel: 3, authority: 1 }, hint: '真和尚也会背寺名了' },
      { t: '给他假消息带回去', effect: { intel: 2 }, hint: '他谢了，还化了一碗斋' },
    ],
  },
  // raiders carry thousands of border people off to the north · pursue them and bring the people back · strengthen the border forts against the next raid
  {
    id: 'nmx_lq05',
    from: '塘报',
    title: '北骑掠民北去急报',
    text: '敌掠边民数千，驱之北行。有妇人沿途撕其衣，悬于荆棘，一步一缕，今缕尚在，可循而追。请追之，或固堡以备再来。',
    choices: [
      { t: '循着布条追', effect: { army: 2, treasury: -2, people: 2 }, hint: '追到末一缕，是孩子的肚兜' },
      { t: '固守，防下一回', effect: { treasury: -1, army: 1 }, hint: '风一大，布条都没有了' },
    ],
  },
  // an enemy envoy comes to ask for peace · agree, and prepare for war behind the truce · expel the envoy and fight on
  {
    id: 'nmx_lq06',
    from: '锦衣卫',
    title: '敌使请和候旨',
    text: '敌使来请和，礼甚恭，所携国书，纸甚薄，对日可见背面有前稿，措辞颇不恭。请暂许以修战备，或逐之。',
    choices: [
      { t: '暂且许和，暗里备战', effect: { foreign: 3, army: -1 }, hint: '回书用的是厚纸' },
      { t: '逐回去', effect: { army: 3, foreign: -3 }, hint: '他把国书忘在了案上' },
    ],
  },
  // the enemy casts heavy cannon · cast cannon in reply, at speed · beat them in the field with foot and horse
  {
    id: 'nmx_lq07',
    from: '兵部',
    title: '敌铸重炮侦报',
    text: '敌铸重炮，一具须牛四十。试放，炮先退三十步，伤其牛。其匠多我旧人，有一人密刻小字于炮膛，曰「偏左」。请速铸以应，或以步骑胜之。',
    choices: [
      { t: '赶铸炮应它', effect: { treasury: -4, army: 2 }, hint: '也刻了字，刻的是「正中」' },
      { t: '靠步骑去冲', effect: { army: 1 }, hint: '都往右边跑' },
    ],
  },
  // the enemy seizes land in the north and the people there grow bitter · spread proclamations inviting them south · watch
  {
    id: 'nmx_lq08',
    from: '塘报',
    title: '敌中圈地民怨塘报',
    if: lost('京师(北直隶)'),
    text: '敌圈民田，一骑所至，插旗为界。农人夜起拔旗移之，未敢远，每旗一尺，一冬得地三亩。请遣人传檄招之，或静观。',
    choices: [
      { t: '传檄招抚', effect: { zhengtong: 2, people: 2, intel: 1 }, hint: '檄文垫在了旗杆底下' },
      { t: '静观', hint: '旗又移了一尺' },
    ],
  },
  // a unit of the enemy's Green Standard troops mutinies, kills its officers and offers to come over · accept them into the army · refuse, fearing a ruse
  {
    id: 'nmx_lq09',
    from: '锦衣卫',
    title: '敌营兵变来归请示',
    text: '敌绿旗一营杀其将来归，三百人，皆向南坐，不起，问之，言：许久没有朝南坐过。请收之，或恐其诈。',
    choices: [
      { t: '收，编入营伍', effect: { troops: 0.3, army: 2 }, hint: '他们夜里睡觉也朝南' },
      { t: '恐是诈，不收', effect: { army: -1 }, hint: '他们又坐了一夜，才散' },
    ],
  },
  // the enemy builds forts on the border for a long stand · harass the builders · build forts facing theirs
  {
    id: 'nmx_lq10',
    from: '兵部',
    title: '敌筑堡对岸请应',
    text: '敌于对岸筑堡，昼夜夯土，其夯歌乃我乡旧调，筑者皆掠去之民。此岸军士闻之，不觉以足应拍。请扰其工，或对筑之。',
    choices: [
      { t: '派人去扰', effect: { army: 1, treasury: -1 }, hint: '夯歌停了，有人朝这边望' },
      { t: '对着筑一座', effect: { treasury: -3, army: 1 }, hint: '两岸唱成了一个调子' },
    ],
  },
  // raiders seize three grain boats · stronger escorts for the grain boats · strike back
  {
    id: 'nmx_lq11',
    from: '塘报',
    title: '粮船三艘被劫急报',
    text: '粮船三艘为敌游骑所劫，马上水，骑士多晕，劫后不能操舟，顺流漂十里，仍泊我岸，米少三成，马多六匹。请增护，或反击。',
    choices: [
      { t: '多派护船', effect: { treasury: -1, army: 1 }, hint: '那六匹马拉纤很好' },
      { t: '反击', effect: { treasury: -2, army: 2 }, hint: '他们这回在岸上等着' },
    ],
  },
  // the enemy bribes a border general, who wavers · investigate in secret and arrest him · have him feign acceptance and pass back false news
  {
    id: 'nmx_lq12',
    from: '锦衣卫',
    title: '敌贿边将密报',
    text: '敌以金贿某边将，将收而藏之，夜夜点视，不能眠，其妻察之。将未复书，亦未出首。请密拿，或令其佯许，传假报。',
    choices: [
      { t: '密查，拿下', effect: { intel: 2, authority: 3 }, hint: '他松了口气，说可以睡了' },
      { t: '叫他假意答应', effect: { intel: 3 }, hint: '信写得太真，他手抖' },
    ],
  },
  // an enemy envoy offers a border garrison rank and riches to surrender · behead the envoy · keep the envoy and draw him out
  {
    id: 'nmx_lq13',
    from: '兵部',
    title: '敌使招降边镇请处',
    text: '敌使至边镇，许主将以王。主将问其部下：我若为王，诸位何如？有哨长答：还是站岗。众大笑。使者尚在。请斩之，或留而诱其言。',
    choices: [
      { t: '斩使', effect: { authority: 3, army: 3 }, hint: '笑声在城上传了一圈' },
      { t: '留着，套他的话', effect: { intel: 2 }, hint: '他说，那边站岗的也这样答' },
    ],
  },
  // famine in the enemy's lands · guard against raids · march north while they starve
  {
    id: 'nmx_lq14',
    from: '塘报',
    title: '敌境大饥侦报',
    text: '敌境大饥，易子而食者有之，其军亦减粮，马瘦可数其骨。饿者恐将南掠；亦或其不能战矣。请防之，或乘之。',
    choices: [
      { t: '严防南掠', effect: { army: 2, treasury: -1 }, hint: '来的人先看的是灶' },
      { t: '乘饥北上', effect: { army: 3, treasury: -5 }, hint: '沿路有人伸出手来' },
    ],
  },
  // plague at the enemy's court and among his troops · attack now · guard against the plague spreading south
  {
    id: 'nmx_lq15',
    from: '锦衣卫',
    title: '敌中大疫密报',
    text: '敌中大疫，诸贵人避于野，各居一帐，互不相见，以旗语议事，近日有二旗久不动。请乘之，或先防其疫南来。',
    choices: [
      { t: '乘疫进兵', effect: { army: 3, treasury: -4 }, hint: '进去三日，自己也设了病坊' },
      { t: '先防着疫', effect: { treasury: -1, people: 1 }, hint: '口子上烧了一个月的艾' },
    ],
  },
  // the enemy calls in Mongol horsemen · envoys to the Mongols to turn them away · prepare for battle
  {
    id: 'nmx_lq16',
    from: '兵部',
    title: '敌召蒙古骑助战侦报',
    text: '敌召蒙古诸部助战，约一骑一匹布。部中老人量之，布短二尺，正相持。我若遣使，携足尺之布，或可止其来。或径备战。',
    choices: [
      { t: '带足尺的布去说', effect: { intel: 2, treasury: -2 }, hint: '他们当场量，量完把弓收了' },
      { t: '备战', effect: { army: 2, treasury: -2 }, hint: '来了一半，另一半还在量布' },
    ],
  },
  // raiders sack several villages · strike back · move the villagers into forts
  {
    id: 'nmx_lq17',
    from: '塘报',
    title: '北骑焚掠村落急报',
    text: '敌焚三村。有一村闻警，先自开其门，置热粥于路，人皆入山。敌食毕，焚其屋，独留灶房。请反击，或迁民入堡。',
    choices: [
      { t: '反击', effect: { army: 2, treasury: -2 }, hint: '粥还摆着，这回是给自己人' },
      { t: '迁民入堡', effect: { treasury: -1, people: 1 }, hint: '灶房也拆进了堡里' },
    ],
  },
  // a general who went over to the enemy writes to urge the border commanders to follow him · put the turncoat's family to death · spare them as a show of leniency
  {
    id: 'nmx_lq18',
    from: '锦衣卫',
    title: '降将致书边帅揭',
    text: '降敌之将某，致书诸边帅，劝其早来，言彼处冬暖，实则谁都知其地苦寒。其母在我境，年八十，闻之，请自作复书。应诛其家，或宽之。',
    choices: [
      { t: '诛其家', effect: { authority: 2, army: 1 }, hint: '那封复书没有写完' },
      { t: '宽其家，许他母亲写信', effect: { people: 1, army: -1 }, hint: '信上只问，冬衣够不够' },
    ],
  },
  // small enemy bands test the border's defences · strike hard, reveal nothing · feign weakness to draw them in
  {
    id: 'nmx_lq19',
    from: '兵部',
    title: '敌小队试探请方略',
    text: '敌小队屡试我防，或五骑，或八骑，至壕而返，每次掷一石入壕，听其声。今壕中石已成堆，水浅一尺。请痛击之，或示弱诱之。',
    choices: [
      { t: '痛击，别叫他看清', effect: { army: 2, treasury: -1 }, hint: '石头掷了回去' },
      { t: '示弱，引他进来', effect: { intel: 2, army: 1 }, hint: '他们多掷了两块，走近了' },
    ],
  },
  // enemy detachments forage to drain the court's grain · ambush the foragers · hide the grain among the people
  {
    id: 'nmx_lq20',
    from: '塘报',
    title: '敌掠秋粮请应对',
    if: (s) => s.quarter > 2,
    text: '敌分队就食于我界，专取仓廪。有里长以土覆仓，上种菜，菜已可食，敌过，摘菜而去，不知仓在其下。请伏击，或令各处仿之。',
    choices: [
      { t: '设伏击其粮队', effect: { army: 2, grain: 1 }, hint: '抢去的粮，原车推了回来' },
      { t: '藏粮于民，照他的法子', effect: { people: 1, grain: 1 }, hint: '满地都是菜园' },
    ],
  },
]

/** Once he is broken, nobody hears of him any more. */
export const ENEMY: readonly MemorialRow[] = ROWS.map((row) => ({ ...row, settled: ['nmLiaoDing'] }))
