import { princeAge } from '../children/house'
import type { PrinceRecord } from '../person'

// What the windows about the emperor's sons tell. The rules know what follows.

type Words = (prince: PrinceRecord, aged: string) => string
export const aged = (prince: PrinceRecord): string => ['未及周岁', '才满周岁'][princeAge(prince)] ?? `年${princeAge(prince)}岁`

/** a son who was not the heir has died from one hour to the next */
export const SUDDEN = {
  // 小衣裳 · 奶娘晾好回来，孩子已没有气了 · 衣裳还在檐下滴水
  child: ({ name }, aged) => `奶娘晾好小衣裳回来，${name}已经没有气了，${aged}。\n太医问昨夜可有异样，满屋的人都说没有。衣裳还在檐下滴水。`,
  // 跑来报信的人 · 说了三遍才说清 · 在京的皇子
  court: ({ name }, aged) =>
    `宫门刚开，${name}府里的人便跑来了，说了三遍才说清：殿下没了，${aged}。昨日他进宫请安，走时还问起后日的天气。\n太医看过，说不出是什么病。说不出，就有人替他们说。`,
  // 急递 · 路上走了十日，进京时灵堂已撤了一半 · 就藩的皇子
  seat: ({ name, fiefed, _quanjin }, aged) =>
    `${_quanjin ? '凤阳' : fiefed}的急递进京，${name}薨已十日，${aged}。长史奏称暴疾；同一个驿夫还捎来一封没有落款的信，只问一句：王爷那晚的药，是谁煎的？`,
} satisfies Record<string, Words>

// 药碗 · 还温着，不知该放在哪里 · 太医 · 方子是众人同拟的
export const OF_ILLNESS: Words = ({ name }, aged) =>
  `${name}久病，薨，${aged}。末一剂药刚煎好，太医端着碗站在门口，不知该放在哪里。\n御史请治太医院之罪。院判回奏：方子是众人同拟，药是众人同尝，如今众人都在阶下跪着。`

/** the heir himself */
export const HEIR_GONE = {
  // 灯 · 人去了还点着，没有人敢先吹 · 守更的内侍
  sudden: ({ name, deathCause }, aged) =>
    `守更的内侍听见${name}翻了个身，以为睡稳了。天亮去看，手已经凉了。${aged}，太医只写了两个字：${deathCause}。\n灯还点着，没有人敢先去吹。`,
  // 指甲 · 太医擦了又擦，青的擦不掉
  poisoned: ({ name, deathCause }, aged) =>
    `太医守了两夜，${name}没有熬过去。${aged}，${deathCause}。\n入殓时宫人替他擦手，擦了又擦。那点青色在指甲底下，擦不掉。`,
} satisfies Record<string, Words>

// 丧仪 · 礼部还没有拟完，议储的疏先到了 · 各党
export const DEBATED: Words = ({ name, deathCause }, aged) =>
  `${name}${deathCause}，${aged}。礼部的丧仪才拟到第三日，请早建储贰的疏已先到了，每一道都从「臣不忍言」说起。`
// 皇太孙 · 抱来了，在宫门外睡着
export const HIS_SON = '也有人请立皇太孙。孩子已抱到宫门外，睡着，一只手攥着抱他那人的牙牌。'

// ---- they quarrel

interface Quarrel {
  /** whose prince is meant, and the party that attacks him */
  name: string
  own: string
  other: string
}
/** what a censor has found out about a prince, and what his friends answer */
export const FLAWS: readonly (readonly [flaw: string, told: (quarrel: Quarrel) => string])[] = [
  // 伞 · 讲官拂袖而去，又折回来取 · 笑出声的皇子 · 讲官自己也笑了
  [
    '失仪于经筵，讲官拂袖',
    ({ name, own, other }) =>
      `讲官正讲「巧言令色」，${name}笑出了声。讲官合上书便走，走到廊下，又折回来取伞。\n${other}的御史弹他失仪。${own}的人说，取伞的时候，讲官自己也在笑。`,
  ],
  // 更夫 · 三更还听见猜谜，输的总是同一个人 · 老门子做寿
  [
    '喧哗于府中，夜戏无度',
    ({ name, own, other }) =>
      `更夫说，${name}府里三更不灭灯，猜谜的喊声隔着两条街，输的总是同一个人。${other}的御史据此弹他夜戏无度。\n${own}的人说，府里的老门子那夜做六十岁寿，一辈子头一回有人让他赢。`,
  ],
  // 马鞍 · 比马贵 · 边将 · 已送御马监
  [
    '私交边将，馈赠逾制',
    ({ name, own, other }) =>
      `边上一位参将给${name}送来一匹马，鞍子比马贵。${other}的御史要问两件事：殿下要鞍子做什么，参将要殿下做什么。\n${own}的人说，马和鞍当日便送进了御马监，收条在此；今日弹马，明日便要弹东宫了。`,
  ],
  // 鱼摊 · 买办掀了摊子，打伤卖鱼人一条胳膊 · 奴已送官
  [
    '纵奴殴人于市，御史有疏',
    ({ name, own, other }) =>
      `${name}府里的买办嫌鱼不新鲜，掀了人家的摊子，打伤卖鱼人一条胳膊。${other}的御史问：奴才的胆子，是谁给的？\n${own}的人说，胳膊请太医接了，奴才也送了官。再弹下去，弹的就不是买办了。`,
  ],
  // 抱窝的母鸡 · 被鹰抓了，皇子上门赔钱 · 隔日又去看蛋
  [
    '好蓄鹰犬，日游无度',
    ({ name, own, other }) =>
      `${name}的鹰落进农家院子，抓走一只抱窝的母鸡。他上门赔了银子，隔日又去，说放心不下那窝蛋。\n${other}的御史弹他一旬倒有七日不在书房。${own}的人说，肯为一只鸡登门的皇子，书没有白读。`,
  ],
  // 床 · 柱上盘龙，数爪子 · 匠人
  [
    '私造逾制器物，物议籍籍',
    ({ name, own, other }) =>
      `${name}订了一张床，柱子上盘着龙。匠人说是四爪，${other}的御史听说是五爪，要亲自去数。\n${own}的人先到一步，床已拆了。他们说，是殿下嫌硌得慌。`,
  ],
]

/** the three scandals that come once */
export const SCANDALS = {
  // 凉了的羹 · 平日过七双手还烫，这一碗多过了一双 · 尚膳监七名庖役
  poison: ({ name, own, other }: Quarrel): string =>
    `${name}喝了两口，说今日的羹怎么是凉的。半夜毒发。\n从灶上到案前，平日过七双手，端到时还烫嘴；这一碗，多过了一双。七名庖役已下狱，第八双手还没有找到。${own}诸臣跪在阙下哭，指名${other}；${other}的人说，哭得这样齐，是昨夜排过的。`,
  // 疯子 · 闯过三道宫门，一道弯也没有走错 · 枣木棍
  club: ({ name, own, other }: Quarrel): string =>
    `一个汉子提着枣木棍闯进宫门，打翻两名老内侍，直走到${name}的殿檐下才被按住。他说话颠三倒四，路却一道弯也没有走错。\n${own}诸臣请穷究：疯子怎会认得殿下的门？${other}的人说，疯子撞对一回门，也叫谋逆么。`,
  // 门缝里的书 · 满城都收到了，单单漏了几家 · 造书者
  pamphlet: ({ name, own, other }: Quarrel): string =>
    `一夜之间，京中大小门缝里都塞进一册薄书，说陛下属意${name}，储位早晚是他的；又骂${other}拥立旁人，为的是将来的阁老。\n${other}诸臣请缉造书之人：满城都收到了，单单漏了${own}那几家。${own}的人连忙说，没有漏，是烧得快。`,
}
// 靴底的泥 · 昨夜宫里没有下雨 · 当值侍卫
export const COUP = (name: string): string =>
  `今早当值的侍卫里，有十二双靴子沾着新泥。昨夜他们该在宫里，宫里没有泥。\n问了不到半个时辰，便都说了：${name}的旧党约他们趁陛下御门，先闭左右掖门，再迎旧储。刀已经发了，只差一个时辰。（皇威-8、宦官-5）`

// ---- in the next reign, a prince who was passed over

export const RIVALS: readonly ((name: string) => string)[] = [
  // 座次 · 宾客仍照议储那年的次序坐 · 落选的皇子
  (name) => `${name}府上近来常有客。席间不议朝政，只猜新政还能行几日。来的都是议储那年替他说过话的人，坐的还是那年的次序。`,
  // 谢表 · 当年拟好了没有用上 · 清客
  (name) => `诏书到部不过半日，${name}府里已有人编成了笑话，天黑前传遍六科。编笑话的清客，当年替他拟过一道谢表。储位落在别家，表也就没有用上。`,
  // 称病 · 每下一道新诏便病一回 · 探病的人坐满前厅
  (name) => `新政每行一条，${name}便称病一回。探病的人坐满前厅，药罐子倒是凉的。议储那年，在这间厅里等消息的，也是他们。`,
]

// ---- the emperor himself

export const ILLNESS = {
  // 炭盆 · 批疏到三更，几时熄的都说不知 · 声音哑了
  cold: [
    '昨夜批疏到三更，炭盆几时熄的，左右都说不知。今晨开口，声音是哑的。\n太医请脉：风寒在表，静养几日便好。（精力-10）',
    // 喷嚏 · 满殿跪下
    '早朝打了一个喷嚏，满殿都跪下了。第二个没有忍住，太医已到了阶前。\n请过脉，说是风寒在表，静养几日便好。（精力-10）',
    // 手炉 · 手是烫的
    '案上的茶换了三盏，都没有动。内侍递上手炉，碰着手，才觉出手比炉子烫。\n太医请脉：风寒在表，静养几日便好。（精力-10）',
  ],
  // 廊下的争论 · 一个主攻，一个主缓 · 帘内问了一声，廊下都静了
  grave: [
    '寒热三日不退。两位太医在廊下争了半个时辰：一个说邪盛，当攻；一个说本虚，攻不得。\n陛下隔着帘子问了一句：可议定了？廊下都静了。过了一会儿，院判进来跪下，说：请陛下自择。',
    // 脉案 · 一日比一日字少 · 两行不是一个人的字
    '寒热三日不退。脉案一日比一日字少，今日只剩两行：一行说宜攻，一行说宜缓。两行不是一个人的字。\n院判跪着捧上来，请陛下指一行。',
  ],
}
