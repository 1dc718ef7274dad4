import { change } from '../../../../../core/effects'
import { chance } from '../../../../../core/random'
import type { Report } from '../../../../../core/report'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { loss, S } from '../../../../../core/state'
import { sundry } from '../../../../../core/sundries'
import { afresh, inTurn } from '../../../../../core/wordings'
import { _pBurn, _pCd, _pK, _pP, becomes } from './record'

// It comes in a chest among the spices. Three times the throne can still say no, and each time it costs more.

export function tryOpium(): boolean {
  const record = _pP()
  const { yapian = 0, yp1, yp2 } = record
  if (S.year >= 1640 && !yp1 && _pCd('yp', 1000)) {
    record.yp1 = 1
    _pBurn('yp')
    return raise('press-opium')
  }
  if (yapian >= 2 && !yp2 && _pCd('yp2', 4)) {
    record.yp2 = 1
    _pBurn('yp2')
    return raise('press-opium-dens')
  }
  if (yapian < 3 || !_pCd('yp3', 8)) return false
  _pBurn('yp3')
  change({ army: -5, people: -5, treasury: -20, authority: -4 })
  return raise('press-opium-ruin')
}

const opium = (): Scene => ({
  tag: '海疆 · 报',
  title: '阿芙蓉初入 · 西洋夹带之祸',
  must: true,
  body: '闽粤诸港奏：西洋船在胡椒箱底夹带一物，黑如膏药，名阿芙蓉。吸者三日忘忧，三月忘食，三年忘了自家的门。漳州、广州已有人开馆，灯小，帘厚，账却只收现银。',
  answers: [
    {
      t: '诏厉禁之——毁其货、逐其舶',
      hint: '外夷-2 · 民心+1、皇威+1 · 其祸遂绝',
      why: (S.intel < 40 || S.authority < 55) && '须厂卫≥40、皇威≥55',
      change: { foreign: -2, people: 1, authority: 1 },
      log: '厉禁阿芙蓉，毁货逐舶',
      said: '黑膏在海滩上拌了石灰，烧了九日，渔人三月不肯在那里下网。夹带的船逐出港去，船主在舷边记下了日子。',
      ms: 6000,
    },
    {
      t: '关税有利，姑许抽分',
      hint: '国库+10 · 烟毒自此入境',
      change: { treasury: 10 },
      also: becomes({ yapian: 1 }),
      log: '鸦片抽分入市——祸根已种',
      said: '税银当月解到，成色极好。烟馆领了税票，贴在门上，厚帘也就撤了。',
      ms: 4600,
    },
    {
      t: '蕞尔小物，何足为禁',
      hint: '不费不入 · 烟毒自此入境',
      also: becomes({ yapian: 1 }),
      said: '诏不必禁。消息到广州的那天，一条街上开张了三家，都说早就看好了铺面。',
      ms: 4200,
    },
  ],
})

const opiumDens = (): Scene => ({
  tag: '烟毒 · 蔓延',
  title: '烟馆栉比 · 兵民俱瘾',
  must: true,
  body: '都察院奏：江南市镇，米铺隔壁便是烟馆。京营点卯，有人站着睡去，手里的枪是租来的，自己的那杆换了烟。每岁漏银数十万两，出海时装的箱子，正是烟土来时的箱子。',
  answers: [
    {
      t: '雷厉风行，缇骑锁拿开馆者',
      hint: '内帑-8、皇威-2、文官-1 · 民心+2、军心+1 · 烟毒尽除',
      why: S.neichu < 8 && '内帑不足八万',
      change: { neichu: -8, authority: -2, wenguan: -1, people: 2, army: 1 },
      also: becomes({ yapian: 0 }),
      log: '缇骑全国禁毒，烟馆尽毁',
      said: '三月之内，烟馆尽闭。抄出的烟枪堆在午门外，有几杆镶着玉，刻着官衔。',
      ms: 5400,
    },
    {
      t: '弛禁征税，寓禁于征',
      hint: '国库+4 · 烟毒如故',
      change: { treasury: 4 },
      log: '鸦片弛禁征税——饮鸩止渴',
      said: '烟馆按灯纳税，一灯一票。有御史上疏：灯越多，税越多，这是禁，还是劝？',
      ms: 5000,
    },
    {
      t: '再观其变',
      hint: '留中不发 · 烟毒如故，来年或再奏',
      also: becomes({ yp2: 0 }),
      said: '奏疏留中。送疏的小校在门房等回话，靠着墙，打了一下午哈欠。',
      ms: 3800,
    },
  ],
})

const RUIN = [
  '兵部请饷，户部请兵去护银车，两疏同日到，护车的兵却没有凑齐。',
  '铸钱局停了炉。炉工闲着没事，也学会了点灯。',
  '兵部查军械，短了六百杆枪；烟馆墙上数一数，一杆不少。',
]
const opiumRuin = (): Scene => ({
  tag: '烟毒 · 崩坏',
  title: '流毒天下 · 国将不国',
  must: true,
  body: `兵部、户部合奏：京营十人之中，三人举不动枪；岁漏白银百余万两。${inTurn(RUIN)}\n本季已损：军心-5、民心-5、太仓-20、皇威-4`,
  answers: [
    {
      t: '朕之过也——倾朝禁毒，不惜代价',
      hint: '内帑-15、皇威-3 · 文官+3 · 烟毒大减，余根未绝',
      why: S.neichu < 15 && '内帑不足十五万',
      change: { neichu: -15, authority: -3, wenguan: 3 },
      also: becomes({ yapian: 1 }),
      log: '罪己禁毒',
      said: '罪己诏颁行天下，烟馆毁去七成。京营有个把总折了烟枪，交上来抵他那杆真枪的缺，兵部照收。',
      ms: 5200,
    },
    {
      t: '朕亦无可如何……',
      hint: '烟毒如故，年年耗损',
      said: '御案上的灯熄了。城南的灯一夜没有熄，远远望去，倒像太平年月的上元。',
      ms: 4200,
    },
  ],
})
scenes({ 'press-opium': opium, 'press-opium-dens': opiumDens, 'press-opium-ruin': opiumRuin })

const SEEN = [
  '银出如水，田荒无人种；收成最好的，是种罂粟的那几亩',
  '义仓空了半边，另外半边租给了烟馆',
  '月课点名，有人交了白卷，袖口烧着三个洞',
  '县衙点卯，应声的先打一个呵欠',
  '药铺把人参收进里间，柜上摆的是烟膏',
  '有人卖了耕牛，牛认得回家的路，主人倒不认得了',
  '戏园子空着，戏箱都在当铺，唱戏的在隔壁',
  '棺材铺许人先付一半，余下的一半，说等不到也不要紧',
  '更夫敲到三更便歇了，灯下有人替他留着一张榻',
]
const TOLL = 3
export const opiumDue = (): number => ((_pP().yapian ?? 0) >= 2 ? TOLL : 0)
export function settleOpium(report: Report): void {
  const record = _pP()
  const { yapian = 0 } = record
  if (!yapian) return
  loss(S, 'people', 1)
  if (yapian >= 2) {
    loss(S, 'army', 1)
    sundry(report, '烟毒蚀课', { treasury: -TOLL })
  }
  if (yapian === 1 && chance(0.15 * _pK())) {
    record.yapian = 2
    report.line('邸报：闽粤烟馆日增，渐入江南。当铺新添一条规矩：烟枪不收，怕人当了又来赎。', 'warning')
  } else if (yapian === 2 && chance(0.12 * _pK())) record.yapian = 3
  if (yapian < 3 || !chance(0.3)) return
  loss(S, 'treasury', 4)
  report.line(`【烟毒流布】${afresh('烟毒', SEEN)}（太仓-4万）。`, 'warning')
}
