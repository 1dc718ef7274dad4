import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { portraitSrc } from '../../core/reign/portraits'
import { carryOut, type Deed, shownPrice, whyNotDone } from '../../core/shell/deed'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { attendLecture, isLectured, LECTURE_COST, lecturer } from '../../realm/treasury/quarter/lecture'
import { _liubuBest } from '../offices/ministries'
import { nameOf } from '../register/names'
import { _offLine } from '../register/revealed'

// Once a quarter the minister of rites reads the classics to the emperor. He may call him to it, or leave it to the calendar.

export function showJingyan(): void {
  const { official, able } = lecturer()
  const more = official && able && html`；讲官 ${official.name} 才具通达，讲筵生色，再+1`
  modal({
    kind: 'lecture',
    title: '经筵日讲',
    refresh: showJingyan,
    // 金尺 · 讲官够不着御案，由内侍翻页 · 内侍 · 翻早了一页 · 先生背着讲完
    body: html`<p class="read">文华殿里两张案，隔着六尺。先生在那头讲，内侍在这头替陛下翻书，用金尺压住。翻快了一页，先生看见了，也不停，背着往下讲。</p>
      <p class="note">每季一讲：精力−${LECTURE_COST}、文官好感+2${more}。</p>
      <h4>本季讲官</h4>${reader()}`,
    acts: html`${auto()}${now()}`,
  })
}

function reader(): Markup {
  const { official } = lecturer()
  if (!official)
    return html`<div class="person"><i class="face" data-first="阙"></i><span class="down">${_liubuBest('礼') ? '礼部堂官奉差在外' : '礼部堂官阙'}——无侍讲之臣，讲亦减色（仅 +1）</span></div>`
  const { id, name } = official
  return html`<div class="person">${portrait(portraitSrc(id, official), name, 'face', id)}
    <span>礼部堂官 <button class="link" ${on('openPerson', id)}>${name}</button>（${_offLine(official, 'ability', 'graft')}）侍讲</span></div>`
}

const SUBJECTS = [
  '论义利之辨、陈君德之要',
  '讲到《尚书·无逸》，停下来问陛下昨夜几时就寝',
  '讲「民为贵」一章，声音比平日低，字字都听得清',
  '讲唐太宗纳谏，说难的不在听，在第二日还记得',
  '讲汉文帝惜百金之台，讲完看了一眼殿上的新帘',
  '讲《大学》首章，陛下问「止于至善」止在哪里，答了三遍，三遍不同',
]
function reading(): Deed {
  const { official, favour } = lecturer()
  return {
    name: '开 讲',
    price: { energy: LECTURE_COST },
    hint: official ? `文官+${favour}` : '文官+1（礼部无堂官）',
    whyNot: isLectured() && '本季经筵已讲——学问无骤进之理。',
    act() {
      attendLecture()
      const who = official ? `<b>${nameOf(official)}</b>执经侍讲，${afresh('经筵', SUBJECTS)}。` : '诸词臣轮值进讲。'
      return {
        said: `经筵开讲——${who}陛下执经问难，唤呼「先生」而不名——儒臣感此礼遇，莫不奋发（文官+${favour}${official ? '、其忠+2' : ''}）。`,
        log: `经筵日讲${official ? `，${nameOf(official)}侍讲` : ''}`,
        ms: 5200,
      }
    },
  }
}
function now(): Markup {
  const deed = reading()
  const why = whyNotDone(deed)
  return html`<button class="btn told main" ${on('doJingyan')} ${barred(why)}>${deed.name}<small>${why || `${shownPrice(deed.price!)} · ${deed.hint}`}</small></button>`
}
export const doJingyan = (): void => carryOut(reading(), showJingyan)

const isAuto = (): boolean => (S.flags._jyAuto ?? 1) === 1
const auto = (): Markup =>
  html`<button class="btn told" aria-pressed="${String(isAuto())}" ${on('jingyanAuto')}>每季自讲：${isAuto() ? '开' : '关'}<small>开则每季季末如仪自讲（同耗精力−2，本季亲讲则不自讲）——学问常务，勿劳逐季亲点；嫌烦者关之</small></button>`
export function jingyanAuto(): void {
  S.flags._jyAuto = isAuto() ? 0 : 1
  ops.save?.()
  showJingyan()
}
