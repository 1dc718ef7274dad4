import type { CityScene } from '../form'

// 党争与传言

export const PARTIES_AND_OPINION: readonly CityScene[] = [
  // 茶馆里为三十年前的旧案打起来 · 赔碗，请两边说清楚 · 听谁先提的
  {
    id: 'b3_01',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, wenguan: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 揭帖骂大臣，没有署名 · 公开查问 · 由它贴着
  {
    id: 'b3_02',
    text: '',
    choices: [
      { t: '', fx: { authority: 2 }, say: '' },
      { t: '', fx: { authority: -1 }, say: '' },
    ],
  },
  // 书院里辩忠与用 · 上去说一段 · 记下谁没有开口
  {
    id: 'b3_03',
    text: '',
    choices: [
      { t: '', fx: { wenguan: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 两位官的轿子在窄巷顶住了 · 叫两边都下来走 · 绕过去
  {
    id: 'b3_04',
    text: '',
    choices: [
      { t: '', fx: { authority: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 手抄的小报，一半是真的 · 买一份，问来处 · 禁了
  {
    id: 'b3_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, intel: 2 }, say: '' },
      { t: '', fx: { authority: 1, people: -1 }, say: '' },
    ],
  },
  // 落第士子，卷子被两党各批了一遍 · 替他付房钱，荐去教书 · 看两边各批了什么
  {
    id: 'b3_06',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, wenguan: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 两党人家同日嫁娶，抢一班吹鼓手 · 看热闹 · 再请一班来
  {
    id: 'b3_07',
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
    ],
  },
  // 田产官司，状子里写的全是党籍 · 问田到底是谁的 · 走开
  {
    id: 'b3_08',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 戏台上的奸臣，扮得像某公 · 赏戏班，问谁点的戏 · 笑一笑走
  {
    id: 'b3_09',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 受雇在茶馆里说人坏话的 · 出双倍，问谁雇的 · 听他说坏话的本事
  {
    id: 'b3_10',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, intel: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 书坊把两党文章订成一册，卖得最好 · 买几部送国子监 · 翻一翻
  {
    id: 'b3_11',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, wenguan: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 同乡会馆里分两桌吃饭 · 把两桌拼起来 · 听两桌各说什么
  {
    id: 'b3_12',
    text: '',
    choices: [
      { t: '', fx: { wenguan: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 门生改投别家，把旧帖退还老师 · 劝老师收下他再来的那一日 · 不作声
  {
    id: 'b3_13',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 御史家仆天天打听别家买什么菜 · 问他打听来做什么 · 告诉他自家吃豆腐
  {
    id: 'b3_14',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 两党同修一座桥，各修半截，对不上 · 出钱补当中那一段 · 请两边的匠人吃一顿饭
  {
    id: 'b3_15',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 2 }, say: '' },
      { t: '', fx: { wenguan: 2 }, say: '' },
    ],
  },
  // 邸报说大捷，卖报的自己不信 · 叫人把真数印上 · 买一张
  {
    id: 'b7_01',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 假告示，字写得比真的好 · 揭下来，当众指出真假 · 找那个写字的
  {
    id: 'b7_02',
    text: '',
    choices: [
      { t: '', fx: { intel: 2, zhengtong: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 茶客争战与和 · 请两边喝茶，各说一条办法 · 听着
  {
    id: 'b7_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, zhengtong: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 街上的顺口溜，骂的是米价 · 跟着唱，把米价问明白 · 问从哪条巷传来
  {
    id: 'b7_04',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 石头上刻着谶语，刻痕是新的 · 问石匠 · 拿它垫脚
  {
    id: 'b7_05',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 传言要逃，人人收拾箱笼 · 当街买一口大水缸，叫人抬进行宫 · 帮人把箱笼搬回去
  {
    id: 'b7_06',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 北边劝降的信，贴了一夜 · 当众撕了包点心 · 看谁在抄
  {
    id: 'b7_07',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 茶馆里压低声音说话的一桌 · 坐到邻桌 · 换个地方
  {
    id: 'b7_08',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 说书的讲到一半，没有人知道结局 · 出钱，请他往好里编 · 请听众各说一个结局
  {
    id: 'b7_09',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, zhengtong: 1 }, say: '' },
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
    ],
  },
  // 醉汉说他认得皇上 · 替他付酒钱，听他说皇上什么样 · 不打扰
  {
    id: 'b7_10',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
