import { stampNow } from '../../../../core/calendar'
import { chance } from '../../../../core/random'
import { fmtN } from '../../../../core/reign/figures'
import { provHeld, provinceNamed } from '../../../../core/reign/lands'
import { southernScenario } from '../../../../core/reign/south'
import type { Report } from '../../../../core/report'
import { flagsHold } from '../../../../core/saves/check'
import { mark, number } from '../../../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { gain, loss, S } from '../../../../core/state'
import { afresh, inTurn, isFresh } from '../../../../core/wordings'
import { opening } from '../../../buildings/trade/routes'
import { isTaiwanRetaken } from '../../dominions'
import { isHard, navy } from './threat'

// The Dutch, as long as they sit on Taiwan: they rob, they ask to trade, and they remember the answer.

export function dutchQuarter(report: Report): void {
  if (southernScenario() || isTaiwanRetaken()) return
  const hostile = harass(report)
  askToTrade()
  if (S.flags.helMarket) {
    S.treasury = fmtN(S.treasury + 3)
    const flag = hostile && isFresh('红毛旗') ? '，与来犯的船挂的是同一面旗' : ''
    report.line(`红毛商舶${hostile ? '照旧' : '依约'}输税${flag}：太仓+3万。`, 'finance')
  }
  if (S.flags.helAngry && provHeld('福建') && chance(0.12)) {
    stir('福建')
    const [grudge, lesson] = S.flags.helMarket ? ['犹衔前番', '许市易，制夷仍难'] : ['衔', '拒市易，制夷难']
    report.line(`红毛${grudge}被拒之恨，纵舶掠【福建】海——${afresh('红毛泄愤', AVENGED)}。${lesson}：不驱大员之夷，此患终不止。`, 'warning', ['福建'])
  }
}
const AVENGED = [
  '焚我渔船，掳我渔民',
  '漂回来两只空船，灶上的饭还温着',
  '晒在滩上的网都割了，一张没有留',
  '近岸三村，夜里不敢点灯',
  '掳去的人里有个补帆的，叫他们留下了，余下的逐一放回来报数',
]
function stir(name: string): void {
  const province = provinceNamed(name)
  if (province) gain(province, 'unrest', 3, 95)
}

const DRIVEN_OFF = [
  '夷炮虽利，不敢近岸，扬帆远遁',
  '追到天黑，只捞着他抛下来减重的两锚',
  '他的船高，我的船多；他数了一数，转舵走了',
  '两边各放了一通炮，打湿的都是海',
  '他等南风，风不来；我船摇橹先到，他砍缆而去',
]
const PROWLING = [
  '截我商艘、窥我汛地',
  '商船过一艘，截一艘，货留下，人放回来报信',
  '夜里熄了灯近岸，天亮时港外少了两条船',
  '泊在外岛，见帆便追，追不上的放一炮',
  '借口避风入港，量过水深，出港时顺手带走一船生丝',
]
/** Says whether they came as enemies. */
function harass(report: Report): boolean {
  if (!chance(isHard() ? 0.22 : 0.14)) return false
  if (navy() >= 2) {
    gain(S, 'army', 1)
    report.line(`大员红毛的夹板船来窥海口，水师出战——${afresh('红毛窥澎湖', DRIVEN_OFF)}。（军心+1）`)
    return true
  }
  const name = chance(0.6) && provHeld('福建') ? '福建' : '广东'
  if (!provHeld(name)) return false
  stir(name)
  const trades = opening() >= 2
  if (trades) loss(S, 'treasury', 2)
  const robbed = trades ? '——商舶胆落，市舶之课大减（国库-2）' : ''
  report.line(`红毛夷舶游弋【${name}】洋面，${afresh('红毛游弋', PROWLING)}${robbed}。大员之夷不驱，海疆终无宁日。`, 'warning', [name])
  return true
}

/** between two requests, as stamps differ */
const PATIENCE = 8
function askToTrade(): void {
  if (S.flags.helMarket || opening() < 2 || S.foreign < 45 || stampNow() - (S.flags._helAskQ ?? 0) <= PATIENCE || !chance(0.25)) return
  S.flags._helAskQ = stampNow()
  raise('dutchEnvoy')
}

/** he has been refused before */
const AGAIN = [
  '红毛使者又自大员来，仍求准其船入港，岁输税银十万两。上回那番话，通事替他记在本子上，他当堂念了一遍，一字不差，念完说：税银还是那个数。\n礼部说，大员还是那个大员。户部没有说话，把算盘带来了。',
  '红毛使者换了人，所求没有换：准其入港，岁税十万两。这一个会说几句闽南话，进门先问吃过没有。\n漳州的船户说，他们在外洋早已同红毛做了买卖，只是税没有人收。礼部问是哪几户，船户说记不得了。',
  '红毛使者再来求市，岁税仍许十万两，另献海图一卷。图上闽广的港湾画得比兵部的细，连哪口井是甜的都注明了。\n户部看税，兵部看图。兵部问：不许他来，这图是怎么画的？',
]
const TURNED_AWAY = [
  '「大员乃我大明之地，尔筑城其上，尚敢言市？」——使者怫然去。朝野闻之，皆称天子正气。',
  '「先把那座城拆了，再来说船。」——使者请通事译了两遍，两遍都一样，行礼而去。',
  '「大员几时还，海口几时开。」——使者问可有第二句。没有第二句。',
]
const dutchEnvoy = (): Scene => ({
  tag: '市舶 · 红毛来使',
  title: '红毛酋遣使求市',
  body: S.flags.helAngry
    ? inTurn(AGAIN)
    : '红毛使者自大员来，献自鸣钟一架、羽缎十匹，愿岁输税银十万两，求准其船入港。钟走得极准，只是表盘上刻着大员的城楼。\n户部说，十万两够造福船二十艘；礼部说，收了税，便是认了那座城。两部堂官在阶下等旨，钟先响了。',
  answers: [
    {
      t: '许其互市',
      hint: '每季市舶+银3 · 外夷+4——然其据台益固（后日驱夷之战愈难）',
      change: { foreign: 4 },
      also() {
        S.flags.helMarket = 1
      },
      log: '许红毛互市',
      said: '红毛商舶自此入港——白银滚滚入太仓，然使者临走那句「大员商馆照常营业」，听着总不是滋味。（市舶季利+3、外夷+4）',
      ms: 4600,
    },
    {
      t: '正色拒之：大员乃明土',
      hint: '外夷-3 · 皇威+2——其恼羞，掠海或甚',
      change: { foreign: -3, authority: 2 },
      also() {
        S.flags.helAngry = 1
      },
      log: '却红毛求市',
      said: `${inTurn(TURNED_AWAY)}（皇威+2、外夷-3——恐其纵舶泄愤，海防宜备。）`,
      ms: 4600,
    },
  ],
})
scenes({ dutchEnvoy })

flagsHold({ _helAskQ: number, helMarket: mark, helAngry: mark })
declare module '../../../../core/state' {
  interface Flags {
    /** the quarter of the last request */
    _helAskQ: number
    /** it was granted, and it was refused: both may be true */
    helMarket: 1
    helAngry: 1
  }
}
