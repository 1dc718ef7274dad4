import { type Change, change, fxText } from '../../core/effects'
import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { own, S } from '../../core/state'
import { rewards } from '../../core/videos/reward'
import { legitimacy } from '../clock/telling'
import { nmOwnerOf } from '../owners'
import { NM_ERCHEN_LIST } from './turncoats'

// Nanjing is free: the prisoners are judged before its gate, once and for all.

export const isDue = (): boolean => !!S.nmMilestones?.m3
export function whyNoReckoning(): string {
  if (S.flags.nm_autumnDone) return '大典已毕——该算的帐，都算过了。'
  return nmOwnerOf('南直隶') === 'own' ? '' : '南京又起烽烟，公审且待靖定。'
}
export function nmAutumn(): void {
  if (!southernScenario() || !isDue()) return
  const why = whyNoReckoning()
  if (why) return tip(why)
  raise('reckoning')
}

interface Way {
  t: string
  sentence: string
  zhengtong: number
  more: Change
  ad?: string
  /** what the crowd saw, and what it saw with nobody on the stage */
  told: readonly [held: string, absent: string]
}
const WAYS: Readonly<Record<string, Way>> = {
  yan: {
    t: '明正典刑：首恶弃市，从逆者流徙',
    sentence: '弃市',
    ...{ zhengtong: 10, more: { people: 8, wenguan: 4, authority: 6 } },
    told: [
      '首恶弃市，从逆者流徙。散场以后，戏班来收台板，先拿水冲了三遍。',
      '首恶当弃市，从逆当流徙，一款一款都定了。台上空着的那几步，散场后也没有人肯踩过去。',
    ],
  },
  kuan: {
    t: '宽其死罪，夺爵禁锢终身',
    sentence: '禁锢终身',
    ...{ zhengtong: 4, more: { wenguan: -2, people: 2 } },
    told: [
      '夺爵，禁锢终身。有人说陛下仁厚，有人把带来的石头扔在台下。戏班扫出两筐。',
      '拿到了也只夺爵、禁锢。有人说陛下仁厚，有人把带来的石头又揣了回去。',
    ],
  },
  mie: {
    t: '看广告 · 诛其十族',
    sentence: '族诛',
    ...{ zhengtong: 14, more: { people: 10, authority: 10, wenguan: -4 } },
    ad: 'nmTenClans',
    told: ['诛其十族。点名点到第四日，戏班托人带话：台板不要了。', '罪及十族。人还没有拿到，城里同姓的铺子，一夜之间改了招牌。'],
  },
}
rewards({ nmTenClans: { slot: '大典广告', unwatched: '广告未观毕——此事不行。' } })

// 戏台的板子 · 搭在宫门外 · 没拿到的，空出一步宽，也站足时辰
const reckoning = (): Scene | undefined => {
  if (!isDue() || whyNoReckoning()) return
  return {
    tag: '大典',
    title: '秋后算账 · 留都公审',
    picture: '',
    body: '留都宫门外搭起一座台，板子是向夫子庙的戏班借的。都御史按榜点名。在押的，提上台来站着；还没有拿到的，台上空出一步宽，也照样站足时辰。\n底下的人从天不亮等到这会儿，没有一个坐着。',
    answers: Object.entries(WAYS).map(
      ([way, { t, zhengtong, more, ad }]): Answer => ({ t, ad, fx: fxText({ zhengtong, ...more }), also: () => judge(way) }),
    ),
  }
}
/** Whoever has been sentenced before stays what he is. */
function judge(way: string): void {
  const { sentence, zhengtong, more } = WAYS[way]!
  const caught = S.flags.nmErchenCaught ?? {}
  const held = Object.keys(caught).filter((name) => caught[name] === 1)
  S.flags.nm_autumnDone = 1
  S.flags.nmErchenCaught = { ...caught, ...Object.fromEntries(held.map((name) => [name, sentence])) }
  legitimacy(zhengtong)
  change(more)
  S.log.push(`秋后算账（留都公审）${held.length ? `：${held.join('、')}${way === 'kuan' ? sentence : '伏法'}` : ''}`)
  raise('reckoning-over', way, held.join('、'))
}

const over = (way: string, held: string): Scene | undefined => {
  const judged = own(WAYS, way)
  if (!judged) return
  const names = held ? held.split('、') : []
  const listed = names.map((name) => `<b>${name}</b>（${judged.sentence}）`).join('、')
  const before = NM_ERCHEN_LIST.filter(({ name }) => own(S.flags.nmErchenCaught ?? {}, name) && !names.includes(name)).map(({ name }) => name)
  const rest = listed ? `已擒在狱者唱名定罪：${listed}——贰臣榜上一一勾销。` : '贰臣尚多逋逃敌境——缇骑缉拿不辍，榜上有名者，一个也跑不了。'
  return {
    tag: '大典 · 已毕',
    title: '秋后算账 · 公审定谳',
    body: [judged.told[listed ? 0 : 1], rest, before.length > 0 && `先前伏法者：${before.join('、')}，${before.length > 1 ? '各' : ''}宣其罪。`]
      .filter(Boolean)
      .join('\n'),
    answers: [{ t: '退朝', also: () => ops.showErchen() }],
  }
}
scenes({ reckoning, 'reckoning-over': over })

declare module '../../core/state' {
  interface Flags {
    nm_autumnDone: 1
  }
}
