import { ops } from '../../../core/ops'
import { inSouth } from '../../../core/reign/south'
import { gain, loss, S } from '../../../core/state'
import type { ArmyUnit } from '../../../military/register/army'
import { _mingMenByKind } from '../../../military/register/counting'
import { canLose, lose } from '../../../military/register/doors'
import { toll } from '../../../military/register/toll'
import { moveLoyalty } from '../../../officials/register/hearts'
import type { ArcStage, StoryArc } from './arc'

// What an open sea brings: merchants with presents, ships that quarrel, pirates, and those who watch from afar.

/** ten-thousands of men afloat */
const navy = (): number => _mingMenByKind().shui

const TRADE: readonly ArcStage[] = [
  {
    id: 'arc_kh0',
    from: '市舶司',
    title: '海商纳贿沿海诸司疏',
    text: '海商送礼，如今不送银子，送自鸣钟：走得准的归知府，走得不准的归知县。沿海各衙门到了正午，此起彼落响上一刻，只有税簿不响。臣司查得收钟者十一员，其中两员，是请臣吃饭时自己敲给臣听的。',
    answers: [
      {
        t: '拿问纳贿之吏',
        hint: '皇威+2 · 罚没+10 · 外夷−2——海商胆寒',
        take: () => ({
          change: { authority: 2, treasury: 10, foreign: -2 },
          next: { step: 1, after: 4 },
          log: '拿问纳贿海吏',
          said: '拿问十一员，追银十万两。钟也一并入库，那一夜，库里从三更敲到五更。',
          ms: 3600,
        }),
      },
      {
        t: '优容海商，责其自新',
        hint: '外夷+2 · 士绅−2 · 党争+3——清议必哗然',
        take: () => ({
          change: { foreign: 2, gentry: -2, partyHeat: 3 },
          next: { step: 1, after: 4 },
          log: '优容海商',
          said: '海商具结：从此不送钟。下一船带来的是千里镜，说是请诸位大人看清楚些。',
          ms: 3600,
        }),
      },
    ],
  },
  {
    id: 'arc_kh1',
    from: '礼部',
    title: '月港华番争泊疏',
    text: '月港泊位不足，番舶与闽船相争，先动篙，后动手，落水十九人。捞上来换了干衣，谁也认不出谁，仍旧各骂各的话。番人要恤银八万两；闽商要一块木牌，上写「先到」。',
    answers: [
      {
        t: '抚恤番人，以安远商',
        hint: '国库−8 · 外夷+4——市舶愈通',
        take: () => ({
          change: { treasury: -8, foreign: 4 },
          next: { step: 2, after: 4 },
          log: '抚恤番舶',
          said: '恤银发下，次月番舶多来了六艘。木牌也立了，两面都写「先到」。',
          ms: 3600,
        }),
      },
      {
        t: '严惩滋事，明正典刑',
        hint: '皇威+2 · 外夷−4——法不可枉',
        take: () => ({
          change: { authority: 2, foreign: -4 },
          next: { step: 2, after: 4 },
          log: '严惩月港滋事者',
          said: '两边为首的同枷一副，示众于港口。番人起锚前把那副枷量了尺寸，记在海图边上。',
          ms: 3600,
        }),
      },
    ],
  },
  {
    id: 'arc_kh2',
    from: '兵部',
    title: '海寇夜犯月港',
    text: '海寇夜入月港，不抢银，只抢税司的账簿。次日差人送回一封信：「某船某日载货若干，路过请先付钱。」水师请剿；也有人说，六万两赏格买他们那个会看账的，比买一百艘船便宜。',
    answers: [
      {
        t: '遣水师剿之',
        hint: '水军≥2万则胜算大——胜则皇威+3，败则军心−2',
        take: () =>
          navy() >= 2
            ? { change: { authority: 3 }, log: '水师剿平海寇', said: '舟师出海，乘风纵击——海寇授首，月港复靖，皇威+3。', ms: 4200 }
            : {
                change: { army: -2 },
                log: '剿寇失利',
                said: '舟师追到外洋，追的比逃的先断了淡水。水军不足二万，先在【兵马】里把船与人添齐，再谈出海。（军心-2）',
                ms: 4200,
              },
      },
      {
        t: '悬赏购其魁首',
        hint: '国库−6——寇患渐弭，非长远策',
        take: () => ({
          change: { treasury: -6 },
          log: '悬赏购海寇',
          said: '赏格贴出九日，魁首被自家账房捆了送来。账房领完六万两，问朝廷还缺不缺人。',
          ms: 3600,
        }),
      },
    ],
  },
]

const withZheng = (): boolean => !!ops.zhengInMin?.()
const WAR: readonly ArcStage[] = [
  {
    id: 'arc_hz0',
    from: '浙闽水师',
    title: '海寇合倭船掠浙闽',
    text: () =>
      `海寇合倭船四十余艘，沿浙闽一路掠来。过一村，割一村的井绳，晒网的竹竿都削成了枪。我舟师或出海邀击，或收港自守。${withZheng() ? '郑芝龙亦上书请缨，说那四十余艘，他叫得出三十艘的名字。' : ''}`,
    answers: [
      {
        t: '命水师出海邀击',
        hint: '水军≥2.5万则可与之一战——来季大放洋，决胜于海上',
        take: () =>
          navy() >= 2.5
            ? {
                next: { step: 1, after: 1 },
                log: '水师出海邀击倭寇',
                said: '舟师放洋。寇船不退，在外洋列开了等风。提督来报：来季风转，便见分晓。',
                ms: 3800,
              }
            : {
                change: { army: -2 },
                log: '水师寡弱，巡海失利',
                said: '船出了港，才知道帆索是朽的。寇船绕着走了一圈，像来验货。水军须有二万五千，方可言战。（军心-2）',
                ms: 4200,
              },
      },
      {
        t: '收港严防，勿与浪战',
        hint: '市舶稍滞（国库−6 · 外夷−2）——保全舟师',
        take: () => ({
          change: { treasury: -6, foreign: -2 },
          log: '收港严防海氛',
          said: '诸港下栅，商船停了半季。寇船在外头等得无聊，索性向岸上卖起鱼来。',
          ms: 3800,
        }),
      },
      {
        t: '命郑芝龙为先锋进剿',
        hint: '海氛可靖（外夷+2）——然郑氏之势益大',
        dis: () => (withZheng() ? '' : '郑芝龙已不为朝廷所用。'),
        take: () => ({
          change: { foreign: 2 },
          also: rewardZheng,
          log: '郑芝龙剿平海氛',
          said: '郑芝龙出海十七日，带回船二十一艘。旗换了，水手没有换，点名时应得极齐。',
          ms: 4200,
        }),
      },
    ],
  },
  {
    id: 'arc_hz1',
    from: '水师提督',
    title: '外洋决战请旨',
    text: '寇船以铁索相连，聚于外洋，人在船上走动如街市，夜里还有卖粥的。臣备火船二十艘，只等东北风，可一战溃之。若不战，稳结水寨亦可：彼船载的淡水，只够十日。',
    answers: [
      {
        t: '乘风纵火，一战溃之',
        hint: () =>
          navy() >= 3 ? '水军三万有余，可操胜券——国库+20 · 皇威+3 · 外夷+2 · 军心+3' : '水军不足三万，战则必败——折损兵船，诸营士气受挫 · 军心−3',
        take: () =>
          navy() >= 3
            ? {
                change: { treasury: 20, authority: 3, foreign: 2, army: 3 },
                next: { step: 2, after: 4 },
                log: '大放洋海战大捷',
                said: '火船入阵，满海通红，卖粥的头一个跳了水。焚船三十余，所获折银二十万两。外洋上另有几艘高桅船，看完才走。',
                ms: 5200,
              }
            : {
                change: { army: -3 },
                also: loseShips,
                log: '大放洋海战失利',
                said: `风到三更改了主意。火船烧着自家两艘，余船夺路而回。水军不足三万，各营又${toll(fleets().reduce((sum, unit) => sum + atStake(unit), 0))}。（军心-3）`,
                ms: 4800,
              },
      },
      {
        t: '稳结水寨，待其自溃',
        hint: '无大胜亦无大损——外夷+1，事了',
        take: () => ({
          change: { foreign: 1 },
          log: '水寨相持，寇饥自溃',
          said: '水寨不动。第九日，寇船差人来借水。第十日没有来，船也散了。',
          ms: 4000,
        }),
      },
    ],
  },
  {
    id: 'arc_hz2',
    from: '福建巡抚',
    title: '红毛船游弋闽海',
    text: '外洋那一战之后，红毛夹板船三艘来到闽海，不靠岸，只放小艇量水深。渔人问量来做什么，答：画图。问画图做什么，答：卖。船上炮门十六，都关着，漆是新的。',
    answers: [
      {
        t: '耀兵慑之，示以海上有备',
        hint: '水军≥2万则皇威+2 · 外夷−1；不足则皇威−2',
        take: () =>
          navy() >= 2
            ? {
                change: { foreign: -1, authority: 2 },
                log: '耀兵慑红毛',
                said: '舟师列于港外，鸣炮一通。红毛船也还了一通，少放一响，调头去了。',
                ms: 3800,
              }
            : {
                change: { authority: -2 },
                log: '耀兵不成，红毛哂之',
                said: '舟师列于港外，有一艘自己搁了浅。红毛船放下小艇，帮着拖了出来。（皇威-2）',
                ms: 3800,
              },
      },
      {
        t: '听其自去，毋生事端',
        hint: '外夷+1——来者是客，去者留图',
        take: () => ({
          change: { foreign: 1 },
          log: '红毛游弋，听其自去',
          said: '夹板船量了七日，走了。渔人捞到一张废图，岸上连他家的晒网场也画着。',
          ms: 3600,
        }),
      },
    ],
  },
]

function rewardZheng(): void {
  const zheng = S.officials.find((official) => official.id === 'zheng')
  if (!zheng) return
  moveLoyalty(zheng, 3)
  gain(zheng, 'merit', 6)
}
const fleets = (): ArmyUnit[] => S.forces.ming.filter(({ kind }) => kind === 'shui')
const atStake = (unit: ArmyUnit): number => canLose(unit, 0.3, 0.3)
function loseShips(): void {
  const burnt = (['sha', 'fu', 'pj', 'jb'] as const).find((kind) => S.ships[kind] > 0)
  if (burnt) loss(S.ships, burnt, 2)
  for (const unit of fleets()) {
    lose(unit, atStake(unit))
    loss(unit, 'morale', 6, 10)
  }
}

export const ARC_KH: StoryArc = { id: 'arc_kh', cond: () => S.seaOpen >= 3 && !inSouth(), steps: TRADE }
export const ARC_HZ: StoryArc = { id: 'arc_hz', cond: () => S.seaOpen >= 2 && S.year >= 1632 && !inSouth(), steps: WAR }
