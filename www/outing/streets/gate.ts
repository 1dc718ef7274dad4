import { chance } from '../../core/random'
import { hasTech } from '../../core/reign/reforms'
import { S } from '../../core/state'
import { fileWorst } from '../cases'
import type { StreetEvent } from '../form'
import { hardTimes, inPlague, inQuarter, inWarmth } from '../when'

// 正阳门外：庙会百货、吃食、节令

export const GATE: readonly StreetEvent[] = [
  // 筛子 · 筛下来的糠也论斤卖 · 买糠的兵说喂马，马早没了
  {
    id: 'mj02',
    zone: ['zhengyang'],
    w: 8,
    when: () => S.grain < 400 || S.year >= 1634,
    text: '',
    choices: [
      { t: '', fx: { neichu: -1, qi: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 河工的柳筐 · 掏空筐底，一筐土报作两筐 · 量水的绳子他还系在腰上
  {
    id: 'mj04',
    zone: ['zhengyang'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, page: ['cj_shuili'], also: () => (chance(0.5) ? fileWorst() : undefined), say: '' },
      { t: '', fx: { know: 2 }, say: '' },
    ],
  },
  // 木匠的刨子 · 当了家伙，便没法挣赎当的钱 · 当铺的柜台正好缺一条腿
  {
    id: 'mj05',
    zone: ['zhengyang'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { neichu: -1, qi: 1 }, say: '' },
      { t: '', fx: { know: 1 }, back: ['dangpu:work', 4], say: '' },
    ],
  },
  // 门上的艾绳 · 家有病人便挂一根，邻居绕着走 · 没病的也挂，为的是躲债
  {
    id: 'mj09',
    zone: ['zhengyang', 'tianqiao'],
    w: 6,
    when: () => inPlague() || (S.year >= 1640 && chance(0.5)),
    text: '',
    choices: [
      { t: '', fx: { neichu: -1, qi: 1 }, say: '' },
      // 太医院更张已行与未行，各说一番
      { t: '', say: () => (hasTech('taiyi') ? '' : '') },
    ],
  },
  // 城根的锅 · 九家逃荒人合一口，轮着刮锅底 · 空锅也有人守，怕丢了位次
  {
    id: 'mj10',
    zone: ['zhengyang'],
    w: 7,
    when: hardTimes(1634, 52),
    text: '',
    choices: [
      { t: '', fx: { neichu: -2, qi: 2 }, say: '' },
      { t: '', fx: { people: -1, qi: -2 }, say: '' },
    ],
  },
  // 井绳 · 妇人在绳上打结，丈夫去辽东一月一结 · 她只问那边的井冻不冻
  {
    id: 'mj13',
    zone: ['zhengyang'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, meets: ['jingtai', '井台的妇人'], back: ['liaodongWife:asked', 4], say: '' },
      { t: '', say: '' },
    ],
  },
  // 磨刀石 · 一把菜刀磨了半日，不肯收钱 · 那刀是他从前家里的
  {
    id: 'mj15',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 掩骸的铁锹 · 工钱按坑算，一坑可埋几个 · 他每坑多挖一尺，怕野狗
  {
    id: 'mj18',
    zone: ['zhengyang'],
    w: 6,
    when: hardTimes(1638, 55),
    text: '',
    choices: [
      { t: '', fx: { neichu: -1, qi: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 卖水的独轮车 · 车漏，一路洒 · 漏得最多的地方是一个瞎婆婆的门口
  {
    id: 'mj19',
    zone: ['zhengyang', 'tianqiao'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 糊窗的面浆 · 主家嫌稀，匠人嫌稠 · 他儿子的嘴角是白的
  {
    id: 'mj20',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { neichu: -1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 脚行的垫肩 · 新来的先扛砖练肩 · 他十二岁，报十六，嗓子还没变
  {
    id: 'mj21',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { neichu: -1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 城砖 · 砖上打着窑户的名，塌了按名拿人 · 窑户自己来补墙，只求把名字砌在里头
  {
    id: 'mj25',
    zone: ['zhengyang'],
    w: 6,
    when: hardTimes(1637, 55),
    text: '',
    choices: [
      { t: '', fx: { treasury: -5, people: 2, qi: 3, know: 2 }, say: '' },
      { t: '', fx: { qi: -2 }, say: '' },
    ],
  },
  // 豆汁锅 · 外乡人闻着便走，老客连锅底也要 · 第三口才喝出滋味
  {
    id: 'bs02',
    zone: ['zhengyang'],
    w: 9,
    text: '',
    choices: [
      { t: '', page: ['cs_douzhi', 'cs_jiaoquan'], say: '' },
      { t: '', page: ['cs_miancha'], say: '' },
    ],
  },
  // 卖冰的棉被 · 大热天给冰盖被子 · 化下来的水也有人蹲着接
  {
    id: 'bs03',
    zone: ['zhengyang'],
    w: 7,
    when: inWarmth,
    text: '',
    choices: [
      { t: '', fx: { qi: 1, know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 两顶花轿 · 窄街相逢，谁退谁不吉利 · 轿里两个新娘先隔着帘子说上了话
  {
    id: 'bs04',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { qi: 1, know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 混堂的木牌 · 一池热汤，按牌先后 · 泡在水里，谁也看不出谁的品级
  {
    id: 'bs06',
    zone: ['zhengyang'],
    w: 7,
    when: inWarmth,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', fx: { energy: 2 }, say: '' },
    ],
  },
  // 糖葫芦 · 每串少一颗，说是孝敬了神仙 · 神仙四岁，坐在担子底下
  {
    id: 'bs07',
    zone: ['zhengyang'],
    w: 8,
    when: inQuarter(3, 4),
    text: '',
    choices: [
      { t: '', page: ['cs_tanghulu'], say: '' },
      { t: '', fx: { qi: 2 }, page: ['cs_tanghulu'], say: '' },
    ],
  },
  // 洗象 · 象奴领象去河边，半城人跟着 · 象记得去年拿瓜皮扔它的人
  {
    id: 'bs09',
    zone: ['zhengyang'],
    w: 7,
    when: inQuarter(2),
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 花糕 · 枣都在面上，底下是空的？ · 掌柜叫客人翻过来：底下藏着一颗整栗子
  {
    id: 'bs10',
    zone: ['zhengyang'],
    w: 7,
    when: inQuarter(3),
    text: '',
    choices: [
      { t: '', page: ['cs_huagao'], say: '' },
      { t: '', fx: { qi: 1 }, page: ['cs_huagao'], say: '' },
    ],
  },
  // 糖瓜 · 粘灶王的嘴 · 孩子替灶王先试，一下午没能告状
  {
    id: 'bs12',
    zone: ['zhengyang'],
    w: 6,
    when: inQuarter(4),
    text: '',
    choices: [{ t: '', page: ['cs_tanggua'], say: '' }],
  },
  // 鸽哨 · 满天的哨子各有各的音 · 老人闭着眼，听出少了一只
  {
    id: 'bs17',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 孔雀羽线 · 一根羽搓成三丈线，织进御用的料子 · 老匠眼花了，拿嘴唇认线
  {
    id: 'bs18',
    zone: ['zhengyang', 'tianqiao'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 3 }, page: ['cj_kongque'], say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 哭丧的婆子 · 论桥收钱，过一座桥哭一场 · 孝子绕远路避桥，她跟着走，白哭了一场
  {
    id: 'bs22',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { qi: 1, know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 靴底 · 出来采买的内监蹲着挑鞋，先认出你的靴底 · 他的手停了，不敢抬头
  {
    id: 'bs25',
    zone: ['zhengyang', 'badahu'],
    w: 5,
    when: () => S.mifu.know >= 35,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, back: ['eunuchSaw:fled', 2], say: '' },
      { t: '', fx: { know: 3 }, back: ['eunuchSaw:followed', 1], say: '' },
    ],
  },
  // 焦圈 · 草绳穿着卖，绳断了，满街滚 · 孩子们捡回来，数一数还多出一个
  {
    id: 'pk_douzhi',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', page: ['cs_douzhi', 'cs_jiaoquan'], say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 山里红 · 熬了四十年糖，牙全坏了，自己咬不动 · 你把糖壳敲碎，给他含一片
  {
    id: 'pk_tanghulu',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { qi: 1, ry: 1 }, page: ['cs_tanghulu'], say: '' },
      { t: '', say: '' },
    ],
  },
  // 面茶 · 不用勺，转着碗沿喝 · 生客烫了嘴，满棚的人一起教他转
  {
    id: 'pk_miancha',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', page: ['cs_miancha'], say: '' },
      { t: '', fx: { fan: 1 }, say: '' },
    ],
  },
  // 女儿节 · 重阳接出嫁的女儿回家，花糕搭在额上说吉利话 · 有位老妇端着糕，等的人没有来
  {
    id: 'pk_huagao',
    zone: ['zhengyang'],
    w: 6,
    when: inQuarter(3),
    text: '',
    choices: [
      { t: '', fx: { qi: 1, ry: 1 }, page: ['cs_huagao'], say: '' },
      { t: '', say: '' },
    ],
  },
  // 八样米豆 · 谁家也凑不齐，隔着墙头换 · 换到末了，一锅煮出十三样
  {
    id: 'pk_laba',
    zone: ['zhengyang'],
    w: 7,
    when: inQuarter(4),
    text: '',
    choices: [
      { t: '', fx: { neichu: -1, qi: 2, ry: 2 }, page: ['cs_labazhou', 'fw_laba'], say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 胡椒 · 回回商人和牙人在袖子里捏手指议价 · 捏到一半两人都笑了：报的是同一个数
  {
    id: 'pk_huihui',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { foreign: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 相面摊 · 先看鞋，再看手，末了才看脸 · 看到你的手，他把卦金推了回来
  {
    id: 'pk_xiangtan',
    zone: ['zhengyang'],
    w: 5,
    text: '',
    choices: [
      { t: '', fx: { wen: 1 }, say: '' },
      { t: '', fx: { yl: 2 }, say: '' },
    ],
  },
]
