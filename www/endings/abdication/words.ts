import { type Handover, restored } from './outcome'

// How the throne passed, as the last page begins.
const WORDS: Readonly<Record<Handover, string>> = {
  chanwei: '大业未竟，陛下先把玺交了出去，退养大内。新君问头一件该办什么，你说：先用早膳，折子不会跑。',
  shoucheng: '陛下传位于储。交接那日，户部呈上欠账，兵部呈上边图，新君都双手接了，没有问是谁欠下的。',
  zhisheng: '陛下传位于储。新君问朝中可有急务，六部堂官想了半日，只想起太庙的瓦，今年该换几片。',
  zhimian: '陛下勉力撑到新君登极。大典一切从简，诏书里「从简」两个字，写得比旁边的小。',
  jingui: '陛下禅位，开匮宣名，与百官所料一字不差。那日退朝最早：没有人需要留下来打听。',
  guming: '陛下降诏传位，东林捧出一位皇子，浙党也捧出一位。鸿胪寺官念诏时停了两回，等两边的咳嗽过去。',
  neiting: '传位的诏书还没有送到内阁，宫门先落了锁。天亮时司礼监出来报喜，阁臣这才知道自己拥立了谁。',
  pijia: '禅位大典上，甲士站得比百官更近。勋臣高呼所拥皇子之名，呼到第三声，文官也跟上了。',
  xuezhao: '储位悬得太久，陛下放手得太晚。一夜之间，宫门换了三拨人把守；天明登极的那位，袖口有血。',
}
const AFTER_VICTORY = '中兴既成，陛下趁天下无事，降诏禅位。新君的礼服略长，授玺之前，你先替他把袖口挽了一道。'

export const handoverWords = (eid: Handover): string => (eid === 'chanwei' && restored() ? AFTER_VICTORY : WORDS[eid])
/** when nobody could tell how it came */
export const PASSED_ON = '中兴既成，陛下传国于储，退养大内。'
