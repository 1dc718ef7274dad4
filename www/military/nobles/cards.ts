import { shownDeed } from '../../core/shell/deed'
import { titledOfficials } from './merit'
import './nobles.css'
import { html, Markup, on } from '../../core/markup'
import { noblePortraitSrc } from '../../core/reign/portraits'
import { courtCity, southernScenario } from '../../core/reign/south'
import { toPerson } from '../../core/shell/mentions'
import { portrait } from '../../core/shell/pictures'
import { S } from '../../core/state'
import { titleOf } from './commissions'
import { banquet, capitalCommand, marriage } from './favours'
import { drill } from './gatherings'
import { commandsCapital, errandName, houses, isAfield, type NobleHouse } from './house'
import { calms, holdOn, whyAtHome, whyAway, whyJailed, whyNoPosting } from './posting'
import { OVERMIGHTY } from './power'
import { isInHand } from './roster'
import { _seedNobles } from './seeding'
import { whereabouts } from './whereabouts'

// The noble houses as a part of the armies' roster: a card tells how a house stands, and unfolds to what can be done with it.

export function nobleSection(): Markup {
  _seedNobles()
  const south = southernScenario()
  return html`<h4 id="nobleSec">${south ? '世臣余泽' : '五军府勋臣 · 世臣推心'}</h4>
    <p class="note">${
      south
        ? `京师既陷，旧勋或死或降，五府星散；${houses().length ? '惟黔国公沐氏尚奉正朔。世臣不在官员册，可召还，可再命出镇。' : '黔国公镇云南二百余年，今亦绝。'}`
        : '公侯伯世袭罔替，掌五府之印，不在官员册，其用在此：出镇一省，或提督京营。忠诚非俸所养，几代恩义所积。'
    } <button class="link" title="登极时不许。许则世臣屡受差遣而势长，势大或议新政、问储君，允驳在陛下——局面更险，也更难。" ${on('nbPowerToggle')}>世臣揽权：${S.flags.nbPower ? '许' : '不许'}</button></p>
    ${!south && outsideTheHouses()}
    <div class="armies">${houses().map((house) => card(house, south))}</div>
    <div class="twos">${(S.nobles?.length ?? 0) > 0 && shownDeed(on('wjHuishao'), drill())}${!south && shownDeed(on('showWujun'), { name: '五军府 · 都督府', hint: '五府署理（世臣军心渐固）· 亲军十二卫（宿卫宫禁、勋贵得官）· 清勾军户（兵源上限+3%/次）' })}</div>`
}

function outsideTheHouses(): Markup | false {
  const titled = titledOfficials()
  if (!titled.length) return false
  return html`<p class="note"><b>在朝带爵者 ${titled.length} 员</b>（流官册内，未入五军府——不可出镇、提督）：${titled.map(
    (official, i) => html`${i > 0 && '、'}${toPerson(official.id, `${titleOf(official)}·${official.name}`)}`,
  )}。欲使典兵：点其名赴官员页【晋入五军府】——须解任回京、军门之资、功勋八十、其忠五十五。</p>`
}

// ---- one house

function card(house: NobleHouse, south: boolean): Markup {
  const { id, oid, house: title, name, loy, mil, adm, power = 0 } = house
  const idler = mil < 40 && adm < 40
  const mighty = S.flags.nbPower && html` · <span class="${power >= OVERMIGHTY && 'down'}">权势 ${Math.round(power)}</span>`
  return html`<details class="army house" id="noble-${id}"${isInHand(id) && new Markup(' open')}><summary>${portrait(noblePortraitSrc(house), name, 'face', oid ?? '')}<strong>${title}·${name}</strong> <b>${whereabouts(house)}</b>
      <span>忠诚 ${worth(loy)} · 武略 ${worth(mil)} · 干才 ${worth(adm)}${mighty}</span>${idler && html`<span class="down">纨绔之性，恐不堪大任</span>`}</summary>
    <p class="note">${standing(house, south)}</p><div class="armies" role="group" aria-label="${title}·${name}">${charges(house, south)}${favours(house)}</div></details>`
}
const worth = (value: number): Markup => html`<b class="${value >= 60 ? 'up' : value < 40 ? 'down' : ''}">${value}</b>`

function standing(house: NobleHouse, south: boolean): string {
  const { post } = house
  const hold = post ? holdOn(post) : undefined
  if (hold === 'held') return `佩印守土——${post}动乱每季−${calms(house)}，岁费俸饷一万`
  if (hold === 'claimed') return '政令不及——镇抚、俸饷俱辍，可【间道召回】'
  if (hold === 'lost') return south ? '其地已陷——每季有或殉或逃之险，可【间道潜归】（险）' : '其地已陷——季末或殉或逃，召还宜速'
  if (hold) return `世镇${post}——其地之治乱，在新附之册`
  const out = whyJailed(house) || whyAtHome(house)
  if (out) return out
  if (south) return '播迁从驾，世臣余泽——可命出镇一省，代天守土'
  return commandsCapital(house) ? `掌五军府营操，宿卫${courtCity()}——京营之柄在其手` : `宿卫${courtCity()}，五军府听用`
}

function charges(house: NobleHouse, south: boolean): Markup {
  const { id, post } = house
  if (post)
    return shownDeed(on('nobleRecall', id), {
      name: recallName(post, south),
      hint: south && holdOn(post) === 'lost' ? '四去三还——密诏遣死士迎之' : '交印还朝，另议新命',
      whyNot: whyJailed(house),
    })
  return html`${shownDeed(on('noblePost', id), {
    name: '出镇一省',
    hint: `该省动乱−${calms(house)}/季 · 岁饷1万 · 出镇以二员为限`,
    whyNot: whyNoPosting(house),
  })}${!south && shownDeed(on('nobleJing', id, commandsCapital(house) ? 'off' : 'on'), capitalCommand(house))}`
}
function recallName(post: string, south: boolean): string {
  const hold = holdOn(post)
  if (!south) return `召还${courtCity()}`
  return hold === 'claimed' ? '间道召回' : hold === 'lost' ? '间道潜归（险）' : '召还行在'
}

function favours(house: NobleHouse): Markup {
  const { id, post, chai } = house
  const errand = chai
    ? shownDeed(on('nbChaiRecall', id), { name: `${errandName(chai)}中`, done: true, hint: '点此召回' })
    : shownDeed(on('nbChaiAsk', id), { name: '差遣', hint: '监军·奉使·督漕——世臣非惟守府', whyNot: whyAway(house, '再议新命') })
  return html`${shownDeed(on('nobleAct', id, 'yan'), banquet(house))}${shownDeed(on('nobleAct', id, 'pei'), marriage(house))}${!post && !isAfield(house) && errand}${shownDeed(
    on('noblePunishAsk', id),
    { name: '处置', danger: true, hint: '夺爵除券/流放/赐死——须其忠＜40 或权势≥70 方有其名' },
  )}`
}
