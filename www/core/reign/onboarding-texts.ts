export interface OnboardStep {
  t: string
  /** its paragraphs */
  b: readonly string[]
}

export const ONBOARD_STEPS: readonly OnboardStep[] = [
  {
    t: '第一件事 · 认清案头六本账',
    b: [
      '顶上这一排，自左往右：<b>国库、内帑、漕粮、兵马、皇威、精力</b>；中间夹着的「口」是天下户口。前两本点开是户部，其余点开有图例。',
      '末一本最要紧，它连着皇爷的寿数。批折、出征、遣使都耗精力，到季末才补回一截。',
      '乏了，就照准内阁的票拟，不费精神。只是事情也就照内阁的意思走了。',
    ],
  },
  {
    t: '第二件事 · 日子是这么过的',
    b: [
      '一季两件正事：到【朝政▾】里开<b>常朝</b>，再把<b>奏折</b>批了。',
      '办完，点<b>【季末结算】</b>，天下才往前走一季。招的兵、走的军、修的城，都等着这一下。',
      '哪天觉得天下不动了，没有坏，是忘了点它。',
    ],
  },
  {
    t: '第三件事 · 燃眉三急',
    b: [
      '<b>旱。</b>点舆图上的陕西，发【赈灾】。这些年一冬冷过一冬，漕粮别花到见底。',
      '<b>边。</b>秋后马肥，北骑惯常南下。银子和粮食，入秋前先留一份。',
      '<b>人。</b>忠心不到四十的官，旨意到他手里会拐弯，去【朝政▾·官员】认一认脸。内廷缺人，在【厂卫▾·内廷】补。老奴知道的，都抄在【起居▾·须知】里。',
    ],
  },
]

export const NM_ONBOARD_STEPS: readonly OnboardStep[] = [
  {
    t: '第一件事 · 残局的账本法',
    b: [
      '账还是那六本：国库、内帑、漕粮、兵马、皇威、精力。南渡之后多了一本，写作<b>「统」</b>，记的是名分。这一本空了，前六本再满也没人认。',
      '要走的路分四阶：稳住阵脚、偏安有成、饮马长江、大中兴。到一阶，赏一阶，走到哪里看【宫闱▾·好感】。',
    ],
  },
  {
    t: '第二件事 · 日子是这么过的',
    b: [
      '每季到【朝政▾】里开常朝、批奏折，再点<b>【季末结算】</b>。地方小了，章法没有改。',
      '要收复失地，去【军务▾·军机处】。一役两仗，结算一次打一仗，两季才见分晓。',
      '对面城头上的兵，口音有时与我们一样。【军务▾·策反绿营】，一封信有时比两万兵走得远。',
    ],
  },
  {
    t: '第三件事 · 残局三把刀',
    b: [
      '<b>清军。</b>他们在北边一季一季添兵。拖着不打，也是输。',
      '<b>家底。</b>收复一省，开头便要兵三万、粮三十万石、银十五万两。攒够了再誓师。',
      '<b>身边的强人。</b>每家行在都有一个，兵在他手里，饷也在他手里。朝上送来加急密奏时，别留到下一季。',
    ],
  },
]

/** the three whom the new emperor meets, by their id */
export const MINISTERS_INTRO = '这三位都已在朝。老奴请他们站近些，皇爷好看清脸。先简拔哪一位，明早宫门一开，外头就都知道了。'
export const MINISTER_USES: Readonly<Record<'shi' | 'lu' | 'wang', string>> = {
  shi: '委他办差、放他外任，他不挑地方。考语攒厚了，堂上该有他一把椅子。',
  lu: '进士出身，练功的刀重一百多斤。治得了一府，也领得了一军。',
  wang: '话少，心实，夜里添灯没有声响。宜留内廷，日后司礼监、东厂都使得。',
}

/** The gift that every device gets once: to a reign under way, or to one that had already ended. */
export const PENSION_GIFT = {
  live: '内帑+50万 · 国库+30万 · 历世天赋点+1',
  ended: '天赋点+2',
}
interface GiftLetter {
  title: string
  told: readonly string[]
  /** names it in the chronicle */
  log: string
}
/** for whoever plays since a faulty update */
export const APOLOGY: GiftLetter = {
  title: '罪己诏 · 抚恤',
  log: '罪己抚恤',
  told: ['前番更新出了差错：有人进不了宫门，有人点遍舆图，没有一省答应。', '查得明白：罪在誊诏的几个书办，与陛下无干。他们凑出这份赔礼，不敢抬头：'],
}
/** for whoever has never been shut out of anything */
export const BEQUEST: GiftLetter = {
  title: '登极 · 先帝遗匣',
  log: '先帝遗匣',
  told: [
    '内侍打扫先帝的木工房，从刨花里扫出一只匣子。没有上锁，只有一张字条：「给五弟。头一年，样样要钱。」',
    '匣里两把钥匙，一把开了内库的夹墙，一把开了太仓的旧廒。底下垫着一块刨光的木头，什么也没有刻，想是留给陛下自己刻的。',
  ],
}
/** the same where the court has only what it could carry */
export const FOUND_GIFT: GiftLetter = {
  title: '行在 · 无名米缸',
  log: '无名米缸',
  told: [
    '行在宫门外一早放着三口米缸，守门的兵抬不动。问遍半条街，没有人认。',
    '揭开来，米只有一层，底下全是银子。奴婢想，铺这层米的人，是怕银子受潮，也怕兵饿着肚子数银子。',
  ],
}
