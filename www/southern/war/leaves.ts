import { barred, html, type Markup, on } from '../../core/markup'
import { fmtN } from '../../core/reign/figures'
import { S } from '../../core/state'
import { _provGarrison } from '../../military/register/counting'
import { _provGarrisonNeed } from '../../military/register/raising'
import { plainName } from '../../realm/map/names'
import { relation, rivalLands, rivalName } from '../clock/rival/mind'
import { fieldStrength, wallStrength } from './battles'
import type { Front } from './fronts'
import { capitalIsFree, theirLast, whyNoMarchBeyond } from './mop-up'
import { whyNoMarch } from './orders'
import { led, qingMen } from './strength'
import { raiders, sweepers, whyNoSweep } from './sweep'
import { type Foe, heldBy, KINDS } from './targets'

// One front: how it stands there, what it takes, and the order.

export interface Leaf {
  about: Markup
  order: Markup
}
export function leafOf({ name, state }: Front): Leaf {
  if (name === S.nmExp?.prov) return inField()
  if (state === 'contested') return contested(name)
  return state === 'beyond' ? beyond() : besieging(name, state)
}

const head = (place: string, tag: string, isNew = false): Markup =>
  html`<h3>${place}${isNew && html` <span class="tag red">新启</span>`}<em>${tag}</em></h3>`
/** Both sides, as they would meet there now. */
const sides = (ours: number, theirs: number, whose: string, more = ''): Markup =>
  html`<dl class="facts"><div><dt>王师可战</dt> <dd class="${ours < theirs && 'down'}">${ours.toFixed(1)}</dd></div><div><dt>${whose}</dt> <dd>约 ${theirs.toFixed(1)}</dd>${more && html`<small>（${more}）</small>`}</div></dl>`
const button = (does: Markup, words: string, price: string, why: string, look = 'main'): Markup =>
  html`<button class="btn ${look}" ${does} ${barred(why)}>${words}<small>${why || price}</small></button>`

// ---- the army in the field

function inField(): Leaf {
  const { prov, stage, seasons, foe, _hungry, _tired = 0 } = S.nmExp!
  const state = stage ? '外垒已拔，孤城在望——来季攻城，一战而定' : '前锋已抵，会战方殷'
  const worn = _hungry ? '王师乏食，攻击力大减——粮到则复振。' : _tired > 0 && '师老兵疲，锐气渐挫。'
  return {
    about: html`${head(plainName(prov), `${KINDS[foe].cause} · 第${stage + 1}战`)}
      <div class="stage-of-war"><ol class="steps" aria-label="第 ${stage + 1} 战，共 2 战"><li class="${stage ? 'done' : 'now'}"></li><li class="${stage && 'now'}"></li></ol>已历 ${seasons} 季</div>
      ${sides(fieldStrength(S.nmExp), wallStrength(foe, stage), '守军战力')}
      <p class="note">${state}。每点一次【季末结算】推进一战。兵钝则将溃，宜厚集再战。</p>${worn && html`<p class="note down">${worn}</p>`}`,
    order: button(on('nmRecall'), '班师 · 鸣金收兵还朝', '将士得全；皇威−2、军心−1', '', 'danger'),
  }
}

// ---- provinces that others hold

const HELD: Readonly<Record<Foe, { tag: () => string; note: string; whose: string; more: () => string }>> = {
  qing: {
    tag: () => '陷于清',
    note: '剃发令下，此省绅民或在隐忍，或在结寨——等王师久矣。',
    whose: '守军战力',
    more: () => '随清军总力涨落',
  },
  daxi: {
    tag: () => '大西所据',
    note: '献贼伪号窃据——贼平之后，疮痍方议。',
    whose: '贼势',
    more: () => '流窜剽疾，守备弱于清军',
  },
  rival: {
    tag: () => `${rivalName()}治下`,
    note: '彼亦朱明之胤，亦举抗清之旗——然名分不容两立。',
    whose: '守军战力',
    more: () => '敌体之地愈蹙，其守愈孤',
  },
}
function besieging(name: string, foe: Foe): Leaf {
  const { tag, note, whose, more } = HELD[foe]
  const { price, order } = KINDS[foe]
  return {
    about: html`${head(plainName(name), tag())}${sides(fieldStrength(), wallStrength(foe), whose, more())}
      <p class="note">${S.provinces[name]?.note1645 || note}</p>${foe === 'rival' && aboutRival()}`,
    order: button(on('nmAttack', name), order, `兵≥3万 · 粮${price.grain}万石 · 银${price.treasury}万 · 精力6`, whyNoMarch(name)),
  }
}

const FEELINGS = [
  [-60, '势不两立'],
  [-30, '交恶'],
  [-10, '猜忌'],
  [9, '冷淡'],
  [39, '通好'],
] as const
const MOST = 14
function aboutRival(): Markup {
  const { persona, troops = 0 } = S.nmRivalMind ?? {}
  const word = FEELINGS.find(([most]) => relation() <= most)?.[1] ?? '亲洽'
  const army = troops || Math.min(MOST, 1.5 * rivalLands().length)
  return html`<p class="entry">敌体态势：其兵约 ${army.toFixed(1)} 万 · 两朝之交 ${fmtN(relation())}（${word}）${persona && ` · 其主性${persona}`}</p>
    <p class="note">交恶既深，彼或袭我边省、诱我疆臣；关系稍洽，则遣使乞粮、约兵会猎。其地尽蹙而交恶不解，恐竟降清——正朔虽归一，遗民椎心。</p>
    <p class="note down">同室操戈：克一城，民心−2、两朝之交大损——清人在北，隔岸而笑。然正朔定于一尊之日，正统+15、皇威+8。</p>`
}

// ---- raiders in a province of ours

function contested(name: string): Leaf {
  const { unrest = 0, watchCalm = 0 } = S.provinces[name]!
  const [held, need] = [_provGarrison(name), _provGarrisonNeed(name)]
  const state =
    held < 0.8 * need
      ? `戍守不足（${held}/${need} 万）——赴【兵马】移防增戍`
      : unrest < 45
        ? `固圉有成（已保 ${watchCalm}/2 季）`
        : `动乱 ${Math.round(unrest)}（须低于 45）——赴行省【赈灾/抚民】`
  return {
    about: html`${head(plainName(name), '拉锯 · 课税半入')}${sides(sweepers(), raiders(), '入寇偏师')}
      <p class="note">北骑入寇、郡县震动${!S.flags.nm_seaCourt && '——久拖不守则易帜'}。进剿一役，当季见分晓；或增兵固圉，戍守达标且动乱低于45，连保两季北骑自退。</p>
      <p class="entry">当前：<b>${state}</b></p>`,
    order: button(on('nmJinjiao', name), '进剿北骑 · 一役一季', '兵≥2万 · 粮15 · 银8 · 精力4', whyNoSweep()),
  }
}

// ---- beyond the pass

function beyond(): Leaf {
  const isFirst = capitalIsFree() && !S.flags.nmMopQ
  const also = heldBy('qing').length > 0 && '（内地尚有清占之省，亦可先复）'
  return {
    about: html`${head('盛京 · 敌庭', `残部 ${fmtN(qingMen())} 万`, isFirst)}${sides(led(), theirLast(), '敌庭战力')}
      <p class="note">${capitalIsFree() ? '两京虽复，敌廷犹在关外——八旗残部据盛京，日夜思卷土。' : '敌廷根本之地，在山海关外。'}歼其残部，犁其庭穴，方是<b>大中兴</b>。${also}</p>`,
    order: button(on('nmMopUp'), '誓 师 出 塞', '兵≥6万 · 粮40万石 · 银20万 · 精力8 · 两季一役', whyNoMarchBeyond()),
  }
}
