import { marked } from '../../../../core/marks'
import { borrowsSeat } from '../../../../core/reign/in-exile'
import { provHeld } from '../../../../core/reign/lands'
import { fledSouth } from '../../../../core/reign/south'
import { type GameState, loss } from '../../../../core/state'
import { isOfHouse } from '../../../../family/children/house'
import type { EnemyArmy } from '../../../../military/register/army'
import { weaken } from '../../../../military/register/enemy'
import type { MemorialRow } from '../../row'
import { pupils, sendToSchool } from '../pupils'

// The emperor's own kin: what they eat, learn and dare.

export const FURTHER_CLAN: readonly MemorialRow[] = [
  {
    id: 'zongLu',
    from: '户部·宗人府',
    title: '藩禄积重疏',
    place: '山西',
    if: (s) => s.year >= 1633 && provHeld('河南'),
    text: '山西一府，亲兄弟百人，岁时家宴，先递名帖，方知谁是兄长。河南一省存留粮，尽给宗禄，尚欠其半。裁下等禄米，岁省三十五万两；许其应试经商，可省十二万。宗人府言骨肉之亲，不当论银。臣部不敢争，只问过赴宴的一位：百人之中识得几人？答：识得厨子。',
    choices: [
      { t: '裁下等宗室禄米', effect: { treasury: 35, xungui: -6, harem: -4 }, ends: 1, hint: '家宴减了菜，宫里宫外都有人说闲话' },
      {
        t: '许其应试经商',
        effect: { treasury: 12, people: 2, authority: -2 },
        flag: 'zongshiMou',
        dis: () => (marked('zongshiKj', 'zongshiMou') ? '宗室应试，前已有诏。' : ''),
        hint: '天潢开了铺子，街坊觉得亲近',
      },
      { t: '骨肉之亲，照数给之', effect: { treasury: -15 }, hint: '明年名帖要印得更多' },
    ],
  },
  {
    id: 'zongshiJiufan',
    from: '宗人府',
    title: '清核赐田疏',
    if: (s) => s.year >= 1636 && !borrowsSeat(), // the estates lie in what is lost
    text: '某府赐田二万顷，本省田不足，割邻省；邻省又不足，量至江心，插桩为界。旧年江上打鱼的，从此交租。尽核各府庄田，可得二十五万两；只裁新封者，亦得十万。长史执赐田诏书来争，诏书是真的，臣府不敢慢。去夏水涨，界桩漂走一根，他们沿江追了三十里，说田跑了。',
    choices: [
      { t: '尽核庄田，江心不算', effect: { treasury: 25, xungui: -5, eunuch: -2 }, ends: 1, hint: '各府与管庄内臣，同哭一根桩' },
      { t: '旧封不动，只裁新封', effect: { treasury: 10, xungui: -2 }, hint: '十万两，留着江心' },
    ],
  },
  {
    id: 'zongyi',
    from: '五军都督府·宗人府',
    title: '宗室从军议',
    if: (s) => s.year >= 1634,
    text: '军前叙功，有小校斩级七，查其籍贯，乃宗室，冒母姓投军。照律，宗室私自出城，当押还本府禁锢。将官乞留；宗人府言天潢执兵，尾大可虑，宁给银八万两厚养于家。臣等提其同队来问，可知此人来历。十人跪下九人，自首说，小人也姓朱。',
    choices: [
      { t: '许宗室从军，不问姓氏', effect: { army: 3, xungui: -2 }, ends: 1, hint: '营里点名，朱字排了一队' },
      { t: '厚给于家，不令典兵', effect: { treasury: -8, xungui: 1 }, hint: '七颗首级，换一份好禄米' },
    ],
  },
  {
    id: 'huangziSchool',
    from: '詹事府·礼部',
    title: '皇子讲章疏',
    if: (s) => pupils(s).some(({ study }) => !study) && !marked('chugeDone', 'gbOut'),
    text: '皇子将开讲读，宿儒预拟讲章，凡亡国之事概从删避，以为不祥。一部《通鉴》，删毕余十一页，写的都是某年大熟。请发三万两，延宿儒进讲；陛下或可亲定讲官。或言再候两年，俟其懂事。臣等问删书者，何不留一两件为戒。他说都留过，一留，就看得出像谁。',
    choices: [
      { t: '延宿儒进讲，书不许删', effect: { treasury: -3, wenguan: 2 }, flag: 'chugeDone', hint: '讲官有得讲，皇子有得问', fn: sendToSchool },
      { t: '朕亲定讲官', effect: { energy: -2, wenguan: -1 }, flag: 'chugeDone', hint: '选一个敢讲第十二页的', fn: sendToSchool },
      { t: '再候两年', effect: { wenguan: -2 }, hint: '那十一页，够他自己看' },
    ],
  },
  {
    id: 'linggong',
    from: '工部·营缮司·内官监',
    title: '寿陵规制疏',
    place: '京师(北直隶)',
    if: (s) => s.year >= 1635 && !marked('linggongDone'),
    text: '寿陵规制未定：从俭十五万两，从隆三十五万两。礼臣言四方多事，不如缓之，非不忠也。石匠请示，神道石像照谁的面目雕。内官监已许诸臣认捐，谁捐便照谁，所得五万两归内库。文臣像两躯，报名者九人；武臣像两躯，刀也雕好了，至今无人来认。',
    choices: [
      { t: '四方多事，陵工不举', effect: { harem: -1 }, flag: 'linggongDone', hint: '九位文臣，各自把银子收好' },
      { t: '从俭营建，石像无面', effect: { treasury: -15 }, flag: 'linggongDone', hint: '十五万两，谁也不像' },
      { t: '从隆营建，许臣认捐', effect: { treasury: -35, neichu: 5, authority: 2 }, flag: 'linggongDone', hint: '神道很长，文臣站得很近' },
    ],
  },
  {
    id: 'v259_fanwang',
    from: '宗人府',
    title: '藩王请自募兵疏',
    if: (s) => !s.nmMode && s.clanPrinces.filter(isOfHouse).length > 0 && bandsInReach(s).some(([, { men }]) => men >= 2),
    text: '某王奏：盗贼日逼，愿出私财募兵三千，自守藩封，为陛下分忧。宗人府言祖制藩王不得典兵，然城破之日，祖制也不能守城。王疏所开甲仗极细：甲若干领，刀若干口，某色旗若干面。臣等逐项核算，计其工期，当须半年。翻到末页，另有两个小字：已齐。',
    choices: [
      {
        t: '嘉其忠勤，许募三千',
        effect: { authority: -2, wenguan: -3 },
        hint: '一股流贼兵-0.5万，所据之省动乱-10；宗藩忠诚+3',
        fn(s) {
          strikeFirstBand(s)
          movePrinces(s, 3)
        },
      },
      { t: '温旨辞之，厚加赏赐', effect: { authority: 1 }, hint: '宗藩忠诚+1；甲仗请他自己收好', fn: (s) => movePrinces(s, 1) },
      { t: '祖制森严，切责其僭', effect: { authority: 2, wenguan: 2 }, hint: '文臣称善；宗藩忠诚-5', fn: (s) => movePrinces(s, -5) },
    ],
  },
]

/** In exile no prince reaches those who sit in what is lost. */
const bandsInReach = (s: GameState): [land: string, band: EnemyArmy][] =>
  Object.entries(s.forces.rebels).filter(([land]) => !fledSouth() || provHeld(land))

/** The nearest band of any strength loses men, and the province breathes. */
function strikeFirstBand(s: GameState): void {
  const [land, band] = bandsInReach(s).find(([, { men }]) => men >= 1) ?? []
  if (!land || !band) return
  weaken(band, 0.5)
  const province = s.provinces[land]
  if (province) loss(province, 'unrest', 10, 5)
}

function movePrinces(s: GameState, by: number): void {
  for (const prince of s.clanPrinces.filter(isOfHouse)) prince.loyalty = Math.min(100, Math.max(0, (prince.loyalty ?? 40) + by))
}
