import type { PrinceRecord } from '../person'

// What the windows about the emperor's sons tell. The rules know what follows.

type Words = (prince: PrinceRecord, age: number) => string

/** a son who was not the heir has died from one hour to the next */
export const SUDDEN = {
  // 奶娘 · 她还在替他留着门 · 幼子 · 没有人去告诉她
  child: ({ name }, age) =>
    `${name}昨日还满院子跑，今晨宫人去唤，唤不醒了。${age < 1 ? '未及周岁' : `年${age}`}。\n奶娘还在给他晾鞋，没有人去告诉她。`,
  // 跑来报信的人 · 说了三遍才说清 · 在京的皇子
  court: ({ name }, age) =>
    `宫门刚开，${name}府里的人便跑来了，说了三遍才说清：殿下没了，年${age}。昨日他进宫请安，走时还问起后日的天气。\n太医看过，说不出是什么病。说不出，就有人替他们说。`,
  // 急递 · 路上走了十日，进京时灵堂已撤了一半 · 就藩的皇子
  seat: ({ name, fiefed }, age) =>
    `${fiefed}的急递进京，${name}薨已十日，年${age}。长史奏称暴疾；同一个驿夫还捎来一封没有落款的信，只问一句：王爷那晚的药，是谁煎的？`,
} satisfies Record<string, Words>

// 药碗 · 还温着，不知该放在哪里 · 太医 · 方子是三人同拟的
export const OF_ILLNESS: Words = ({ name }, age) =>
  `${name}久病，薨，年${age}。末一剂药刚煎好，太医端着碗站在门口，不知该放在哪里。\n御史请治太医院之罪。院判回奏：方子是三人同拟，药是三人同尝，如今三人都在阶下跪着。`

/** the heir himself */
export const HEIR_GONE = {
  // 灯 · 人去了还点着，没有人敢先吹 · 守更的内侍
  sudden: ({ name, deathCause }, age) =>
    `守更的内侍听见${name}翻了个身，以为睡稳了。今晨去唤，唤不醒。年${age}，太医只写了两个字：${deathCause}。\n东宫的灯还点着，没有人敢先去吹。`,
  // 指甲 · 太医擦了又擦，青的擦不掉
  poisoned: ({ name, deathCause }, age) =>
    `太医守了两夜，${name}没有熬过去。年${age}，${deathCause}。\n入殓时宫人替他擦手，擦了又擦。那点青色在指甲底下，擦不掉。`,
} satisfies Record<string, Words>

// 丧仪 · 礼部还没有拟完，议储的疏先到了 · 各党
export const DEBATED: Words = ({ name, deathCause }, age) =>
  `${name}${deathCause}，年${age}。礼部的丧仪才拟到第三日，请早建储贰的疏已先到了，每一道都从「臣不忍言」说起。`
// 皇太孙 · 抱来了，在宫门外睡着
export const HIS_SON = '也有人请立皇太孙。孩子已抱到宫门外，睡着，一只手攥着抱他那人的牙牌。'
