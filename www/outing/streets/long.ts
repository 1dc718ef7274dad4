import { S } from '../../core/state'
import type { StreetEvent } from '../form'
import { hardTimes, inCold, inQuarter } from '../when'

// 一桩事走几步，哪一步都能回头：长的街头事

export const LONG: readonly StreetEvent[] = [
  // 老军的棉裤 · 棉花是一把一把给别人掏走的 · 他守过的那个垛口，如今没有人
  {
    id: 'mj01',
    zone: ['tianqiao', 'zhengyang'],
    w: 9,
    know: 2,
    when: () => S.year >= 1632 || inCold(),
    text: '',
    choices: [
      { t: '', next: 'talk', say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
    scenes: {
      talk: {
        text: '',
        choices: [
          { t: '', fx: { neichu: -2, qi: 2, ry: 3 }, meets: ['laojun', '老军周头'], back: ['laojun:warm', 6], say: '' },
          { t: '', fx: { intel: 2 }, meets: ['laojun', '老军周头'], say: '' },
          { t: '', fx: { neichu: -1, ry: 1 }, say: '' },
        ],
      },
    },
  },
  // 草标 · 插在女儿头上，风一吹便掉，老汉又插回去 · 欠的是一副棺材钱，死的是她娘
  {
    id: 'mj03',
    zone: ['tianqiao', 'shuntian'],
    w: 7,
    know: 2,
    when: hardTimes(1633, 50),
    text: '',
    choices: [
      { t: '', next: 'ask', say: '' },
      { t: '', fx: { yl: 1 }, say: '' },
    ],
    scenes: {
      ask: {
        text: '',
        choices: [
          // 六季后，留下女儿的老汉摆着自己的菜摊来打招呼
          { t: '', fx: { neichu: -2, qi: 2, ry: 3 }, meets: ['mainv', '卖女的老汉'], back: ['mainv:saved', 6], say: '' },
          // 赎出来，送进善堂；八季后有下文
          { t: '', fx: { neichu: -3, know: 2 }, meets: ['mainv', '卖女的父女'], back: ['mainv:shan tang', 8], say: '' },
          // 追查放债的人；没有下文
          { t: '', fx: { intel: 2 }, say: '' },
        ],
      },
    },
  },
  // 小偷的手 · 偷了钱袋，先数出药钱，余下的塞了回去 · 他有个弟弟，还有个「爷」
  {
    id: 'mj06',
    zone: ['tianqiao'],
    w: 9,
    know: 2,
    text: '',
    choices: [
      { t: '', next: 'ask', say: '' },
      { t: '', fx: { yl: 2 }, say: '' },
    ],
    scenes: {
      ask: {
        text: '',
        choices: [
          { t: '', fx: { qi: 1, ry: 2 }, say: '' },
          { t: '', next: 'home', say: '' },
          { t: '', next: 'boss', say: '' },
        ],
      },
      // 病着的弟弟
      home: {
        text: '',
        choices: [
          { t: '', fx: { neichu: -1, qi: 2, ry: 3 }, meets: ['gaier', '兄弟俩'], say: '' },
          { t: '', fx: { ry: 1 }, say: '' },
        ],
      },
      // 管着一窝孩子的丐头
      boss: {
        text: '',
        choices: [
          // 五季后，那孩子（小石头）来寻他
          { t: '', fx: { intel: 2, people: 1 }, back: ['gaitou:busted', 5], say: '' },
          { t: '', fx: { qi: 1, yl: 2 }, say: '' },
        ],
      },
    },
  },
  // 稳婆的膝盖 · 坐在门槛上讲价，听着里头喊一声，添一句 · 她怕的不是白跪一夜，是弄不了
  {
    id: 'mj07',
    zone: ['zhengyang'],
    w: 7,
    know: 2,
    text: '窄巷里有扇门半开着，稳婆坐在门槛上，剪刀搁在膝头，铜盆里的水已经不冒气了。屋里的女人喊一声，她便添一句：「横着呢。横着的，二两。」\n男人把身上翻遍了，翻出六钱银子，一双刚做好的虎头鞋。鞋他看了看，又揣了回去。',
    choices: [
      { t: '站到门边，听听里头', next: 'wait', say: '稳婆往边上让了让，没有起身。' },
      { t: '「二两，是看着人命开的价？」', next: 'argue', say: '她抬头看你，先看见的是你的鞋。' },
    ],
    scenes: {
      argue: {
        text: '「看着膝盖开的。」她卷起裤脚，两个膝盖肿得发亮，「跪一夜，接下来了，都说是恩人。到满月吃面，没有一家记得我住哪儿。」\n屋里的声音忽然低了。她侧过头去听，脸色变了：「不是钱的事。这一个，我弄不了。药局有位大夫会转胎，可药局夜里不开门。」',
        choices: [
          { t: '你来试，钱不用管', next: 'wait', say: '「我试。」她说，「你们谁也别在门口叹气。」' },
          {
            t: '叫开药局的门',
            hint: '往后夜里也有人应门',
            fx: { neichu: -1 },
            next: 'doctor',
            say: '随从砸了半日门。里头问是谁，他报了个能叫所有门都开的名字。',
          },
        ],
      },
      doctor: {
        text: '大夫跑丢了一只鞋，进门先洗手，水换了三盆。稳婆在旁边看着，看了一会儿，跪下去替他托住产妇的腰。\n鸡叫头遍，里头哭了一声，断了。整条巷子跟着没了声音。然后那哭声又起来，一声比一声长，像是在骂人。',
        choices: [
          {
            t: '问大夫：京里会这一手的有几个？',
            fx: { neichu: -1, qi: 3, ry: 2 },
            say: '「连我，两个。那一个七十了。」\n你回宫拨了一万两，叫他收徒弟，不拘男女。过了些日子去问，头一个来学的是那位稳婆，跪着学，垫了个蒲团。',
          },
        ],
      },
      wait: {
        text: '稳婆把剪刀在灯上烧了烧，进去了。过不多久，门里伸出一只手：「热水！」\n灶是冷的，柴也没有。男人端着空盆在院里转。左右邻居都关着门，隔着门板说，不是不帮，家里有人要赶考，这几日见不得血光。',
        choices: [
          {
            t: '叫随从去买一车柴来',
            hint: '这条巷子，一冬都用得着',
            fx: { neichu: -1, qi: 2, ry: 2 },
            say: '柴到了，灶着了，孩子也到了，是个姑娘。男人把虎头鞋给她套上，大了一圈，拿红绳扎住。\n那年冬天，南城每条巷口多了一间官家的热水灶。看灶的老头只认一条规矩：端盆跑着来的，先打。',
          },
          {
            t: '自己挨家去敲门',
            fx: { ry: 1 },
            say: '头一家不开。第二家不开。第三家是做豆腐的，看了看你手里的盆，把一锅正要点卤的浆水全让给了你。\n孩子落地，满屋豆腥气。做豆腐的那一日没有出摊，逢人便说，他家的豆腐会哭了。',
          },
        ],
      },
    },
  },
  // 田埂上的界石 · 侯府一年挪一步，挪过了军户家的坟 · 老汉把界石背来了
  {
    id: 'mj08',
    zone: ['shuntian'],
    w: 7,
    know: 2,
    text: '',
    choices: [
      { t: '', next: 'ask', say: '' },
      { t: '', say: '' },
    ],
    scenes: {
      ask: {
        text: '',
        choices: [
          // 五季后，他家儿子有下文
          { t: '', fx: { intel: 2 }, back: ['juntian:evidence', 5], say: '' },
          { t: '', fx: { neichu: -1 }, say: '' },
          { t: '', fx: { know: 2, ry: 1 }, say: '' },
        ],
      },
    },
  },
  // 插筷子的粥 · 筷子立不住，管粥的说是筷子不好 · 排队的自带一双重的
  {
    id: 'mj16',
    zone: ['zhengyang', 'tianqiao'],
    w: 6,
    know: 2,
    when: () => S.grain < 300 || S.year >= 1638,
    text: '',
    choices: [
      { t: '', next: 'taste', say: '' },
      { t: '', fx: { neichu: -2, qi: 2, ry: 2 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
    scenes: {
      taste: {
        text: '',
        choices: [
          { t: '', fx: { intel: 2, people: 1 }, say: '' },
          { t: '', fx: { neichu: -2, qi: 2, ry: 2 }, say: '' },
        ],
      },
    },
  },
  // 瞎婶的针 · 拿舌头引线，拿指头认料子 · 摸到你袖口的里子，她站了起来
  {
    id: 'mj22',
    zone: ['zhengyang'],
    w: 6,
    know: 2,
    text: '',
    choices: [
      { t: '', next: 'sew', say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
    scenes: {
      sew: {
        text: '',
        choices: [
          { t: '', fx: { know: 2 }, say: '' },
          { t: '', fx: { neichu: -1, ry: 3 }, meets: ['xiafu', '缝补的瞎婶'], say: '' },
        ],
      },
    },
  },
  // 代写的家书 · 人家骂什么，他都写成「平安」 · 轮到他自己的信，写不下去
  {
    id: 'mj23',
    zone: ['chaguan', 'liuli'],
    w: 6,
    know: 2,
    text: '',
    choices: [
      { t: '', next: 'test', say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
    scenes: {
      test: {
        text: '',
        choices: [
          // 荐他去教几个孩子；五季后有下文
          { t: '', fx: { neichu: -1, know: 2 }, meets: ['jiaoshu', '教书先生'], back: ['jiaoshu:hired', 5], say: '' },
          // 指他去国子监碰碰运气；没有下文
          { t: '', meets: ['jiaoshu', '教书先生'], say: '' },
          { t: '', fx: { neichu: -1, ry: 1 }, say: '' },
        ],
      },
    },
  },
  // 斗鸡的红布 · 输急了的汉子把冬衣押上 · 他的鸡是自家孩子养的，不知道拿来斗
  {
    id: 'bs05',
    zone: ['tianqiao'],
    w: 8,
    text: '',
    choices: [
      { t: '', next: 'watch', say: '' },
      { t: '', say: '' },
    ],
    scenes: {
      watch: {
        text: '',
        choices: [
          { t: '', fx: { know: 1, ry: 1 }, say: '' },
          { t: '', say: '' },
          { t: '', next: 'bet', say: '' },
        ],
      },
      bet: {
        text: '',
        // 常胜的鸡又赢了，汉子输；或者它倒下，汉子赢
        choices: [
          {
            t: '',
            luck: [
              { p: 6, say: '' },
              { p: 4, say: '' },
            ],
          },
        ],
      },
    },
  },
  // 施粥的长队 · 庙里的腊八粥人人一勺，穿绸的也排 · 排在你前头的人替你占了两回位子
  {
    id: 'bs11',
    zone: ['shuntian', 'zhengyang'],
    w: 7,
    when: inQuarter(4),
    text: '',
    choices: [
      { t: '', page: ['cs_labazhou', 'fw_laba'], next: 'queue', say: '' },
      { t: '', fx: { neichu: -2, qi: 2, ry: 2 }, page: ['cs_labazhou'], say: '' },
    ],
    scenes: {
      queue: {
        text: '',
        choices: [
          { t: '', fx: { know: 2 }, say: '' },
          { t: '', fx: { know: 1 }, say: '' },
        ],
      },
    },
  },
]
