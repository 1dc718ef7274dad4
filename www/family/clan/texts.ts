// ---- what is known of the lord of a great house, when he is not the first one or has been sent elsewhere

// 风筝 · 八个人牵，高处看得见邻县 · 少年藩王
// 酒碗 · 老卒饮酒，按斩级斟 · 少年藩王
// 马厩 · 马夫叫不全马的名字 · 少年藩王
export const BOLD_HEIRS = [
  '好放风筝。最大的一只要八个人牵，说是升到高处，看得见邻县的城门。',
  '好召退伍老卒同饮。酒按斩级斟，杀过几个，斟几碗。',
  '府中旧有马四十匹。自他嗣位，马夫便叫不全它们的名字了。',
] as const
// 菊 · 怕风怕狗，怕阅操 · 少年藩王
// 蚕 · 酒窖填平了养蚕，夜里去听 · 少年藩王
// 河 · 落过水，出门绕着河走 · 少年藩王
export const MILD_HEIRS = [
  '好种菊。怕风，怕狗，怕长史请他阅操。',
  '嫌酒窖太深，填平了养蚕。夜里睡不着，便去听它们吃叶子。',
  '幼时落过水，出门宁可多走二十里，也要绕开河。',
] as const
// 一车土 · 说是种花，谁也不许动 · 徙国
// 老猫 · 走失三回，都在来路上找着 · 徙国
// 水 · 厨子跟来了，水没有 · 徙国
export const MOVED_HOUSES = [
  (from: string) => `旧封${from}。徙国时带了一车土，说是种花用，到了地方，谁也不许动。`,
  (from: string) => `旧封${from}。府里的老猫走失三回，三回都在来时的路上找着。`,
  (from: string) => `旧封${from}。厨子跟着来了，水没有。王每日尝一口汤，放下，不怪厨子。`,
] as const

/** What will be said when he has been made to drink. */
export const ON_DEATH = {
  hated: (land: string) => `${land}受他的苦久了。去年他叫人拆了半条街跑马，街上的人如今见马还躲。清议必说该死。`,
  mourned: '只是他罪不至反。好端端一位亲王忽然暴薨，清议必说陛下杀了骨肉。',
} as const
/** Who has brought the plea for him. */
export const ON_PROTEST = {
  many: '几府的长史同日到京，住同一家客店，马也拴在一处。',
  one: '送疏的长史跪在宫门外。小雨下了一阵，停了，他还在那里。',
} as const

/** What princes are reported for, and what somebody has seen of it. */
export const EXCESSES: Readonly<Record<string, { what: string; scene: string }>> = {
  // 龙爪 · 五趾，线头没剪 · 绣工
  僭用龙凤: { what: '王府器服仪仗，僭拟宫闱之制', scene: '绣工供称，袍上的龙原是四爪，试穿那日，王爷自己伸出手来比了一比，添成五爪。' },
  // 湖心亭 · 石头是戍卒背的，那夜城上只有灯 · 戍卒
  擅役军民: { what: '擅征其地军民修治宫室，有司不敢问', scene: '湖心亭的石头，是守城的兵一块一块背过去的。上梁那夜，城头点着灯，没有人。' },
  // 茶 · 查库的吃到第三盏，听见后院试弓 · 巡按
  私蓄甲仗: { what: '王府库中甲仗逾额，又广收亡命为爪牙', scene: '按臣去查库，先被请去吃茶。吃到第三盏，后院有人试弓，一连响了四十几声。' },
  // 麦子 · 插桩时还青，割时已是租 · 庄户
  侵占民田: { what: '护卫四出圈占，小民田宅半入王府', scene: '护卫来插桩时，麦子还青着。等到开镰，桩里头的人才知道，割的是别人家的麦。' },
  // 长史 · 上疏自陈，字是趴着写的 · 长史
  杖辱长史: { what: '王府长史谏之则杖，朝廷命官视同仆隶', scene: '长史自己也有一疏，字比往常大，行也斜。按臣附了一句：他是趴着写的。' },
}

// ---- explanations

export const ON_AMBITION = '护卫不入兵额，也不出征，只壮藩仪。先帝诸子之野心，长于护卫盛、宗室疏、皇威弱；过七十，便不听召还，只剩缇骑一途。'
export const ON_CHAIN =
  '治罪有序：先有逾制密报（密察可得，地方亦会弹劾），凭此削其护卫；再有密报，方可圈禁、夺爵；密报两款，方议赐死。诸藩看着，或联名上疏。'
export const ON_HOUSES_FIRST =
  '诸藩各有庄田、私财、护卫。加恩则亲谊厚，亲谊厚则劝捐易成；查田得银，伤亲谊；裁护卫、下削藩令，须皇威撑得住。恩威并用，诸藩便是外府；只用威，人人自危。'
export const ON_HOUSES = '太祖封二十余国以屏藩王室。宗禄出自太仓，可在户部议裁；诸府的庄田私财，太仓管不着。每季每藩，各术一行。'
