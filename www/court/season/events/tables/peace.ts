import type { QuietRow } from '../court/palace'

export const ZHISHI_EVENTS: readonly QuietRow[] = [
  {
    id: 'zs_remnant',
    title: '残清扰边',
    settled: ['mobeiJing'],
    text: '残部百余骑夜入边堡，银子没动，只抢走六口铁锅。老卒说这才要当心：没锅的人，不会回头。',
    choices: [
      { t: '增饷缮堡', hint: '墙高一尺，他们便远一程', effect: { treasury: -30, army: 3, enemyRate: -0.04 } },
      { t: '以辽屯养兵', hint: '兵自己种粮，头一年的种子由官出', effect: { grain: -12, army: 1 } },
      { t: '坚壁清野，不浪战', hint: '锅都收进堡里，百姓也得搬', effect: { people: -2, energy: -2 } },
    ],
  },
  {
    id: 'zs_xungui',
    title: '勋贵坐大',
    text: '中兴叙功，一位国公报上家丁二百人，个个斩将夺旗。兵部传来领赏的，有厨子，有轿夫，还有一个说书的。',
    choices: [
      { t: '裁抑勋贵', hint: '功册重写，说书的先划去', effect: { xungui: -6, authority: 3, wenguan: 2 } },
      { t: '小惠羁縻', hint: '赏照发，话说清楚：只此一回', effect: { treasury: -20, xungui: 3 } },
      { t: '引厂卫监视', hint: '国公府添了几个新家丁，是厂里的', effect: { intel: -3, xungui: -2 } },
    ],
  },
  {
    id: 'zs_sea',
    title: '开海与士绅之争',
    text: '泉州到岸一船胡椒。士绅要先抽行钱，番商不肯，争了半个月。胡椒受潮霉了，税吏一文也没抽着。',
    choices: [
      { t: '均平抽分', hint: '两家各让一步，船先卸货', effect: { treasury: 20, gentry: 2, foreign: -1 } },
      { t: '厚商薄绅', hint: '番商踊跃，缙绅闭门写信', effect: { treasury: 12, gentry: -4, foreign: 3 } },
      { t: '交户部与市舶会议', hint: '几衙门会议，费些口舌，先收一点', effect: { energy: -4, treasury: 8 } },
    ],
  },
  {
    id: 'zs_flood',
    title: '黄河再决口',
    text: '当年塞口，核准秫秸四十万束。料官嫌草湿易烂，一概折了银。如今河又从旧口子出来：银子果然没有烂。',
    choices: [
      { t: '发帑大修', hint: '这回只收草，不收银', effect: { treasury: -35, grain: -10, people: 5 } },
      { t: '工部与地方合办', hint: '工部出图，地方出夫，士绅出怨言', effect: { treasury: -18, gentry: -2, people: 2, energy: -4 } },
      { t: '先赈后议工', hint: '人先吃饭，口子先开着', effect: { grain: -20, people: 3, authority: -1 } },
    ],
  },
]
