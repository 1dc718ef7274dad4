import { seasonOf } from '../../core/calendar'
import { html, on } from '../../core/markup'
import { ZUDO } from '../../core/names'
import { ops } from '../../core/ops'
import { startReign } from '../../core/reign/beginning/making'
import { loadSave } from '../../core/saves/found'
import { loadMeta } from '../../core/saves/record'
import { continueGame } from '../../core/saves/resume'
import { _dropMirrorKeys, REWIND } from '../../core/saves/storage'
import { raise, scenes } from '../../core/shell/scene'
import { closeModal, modal } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import type { Regime } from '../record'
import { newNanmingState } from './new-state'
import { NM_REGIMES } from './regimes'
import { nmIntro } from './scroll'

// The title's second way into a reign.

export function nmEnter(): void {
  const standing = loadSave(true)
  if (!standing || standing.dead) return nmIntro()
  const { name = '' } = own<{ name: string }>(NM_REGIMES, standing.nmRegime ?? '') ?? {}
  modal({
    kind: 'southernEntry',
    title: ZUDO,
    label: `${ZUDO} · 续`,
    size: 'small',
    body: html`<h3>${ZUDO} · 续</h3><p class="read">有残局未竟：${name} · ${standing.year} 年${seasonOf(standing.quarter ?? 1)}。</p>`,
    acts: html`<button class="btn" ${on('closeModal')}>再看看</button>
      <button class="btn" ${on('nmAnew')}>另起一局<small>旧局封存，可自【存档管理】接回</small></button>
      <button class="btn main" ${on('nmGoOn')}>接着撑下去</button>`,
  })
}
export function nmAnew(): void {
  closeModal()
  nmIntro()
}
export function nmGoOn(): void {
  closeModal()
  continueGame(true)
}

export function nmGo(court: Regime, iron: 0 | 1): void {
  closeModal()
  startReign({
    southern: true,
    waits: '存档镜像尚未读回——请稍候再正位。',
    make() {
      const state = newNanmingState(court, !!iron, loadMeta().tree)
      _dropMirrorKeys([REWIND]) // no new reign can be rewound into the one before it
      ops.MZCZ_ACH?.track('ach_start')
      return state
    },
    begun: () => raise('southernAccession'),
  })
}

// ---- the first window of the reign

const ACCESSION: Readonly<Record<string, string>> = {
  longwu: '即位才一月。行宫的匾是新的，漆还粘手。窗外便是闽江口，郑家的船从这一头泊到那一头，桅杆比城里的旗多。\n北边来的人说，江阴还没有破。',
  luwang: '监国之宝是绍兴一个刻木戏台的匠人赶出来的，印文清楚，只是份量轻。\n登上西兴的堤，看得见钱塘江对岸的旗。顺风的时候，听得见他们操练的口令。',
  yongli: '肇庆新铸的宝玺还带着炉温。桂林留守瞿式耜来书，请车驾西移，说城墙已经补好。\n广州也有船来。来使先问，该行哪一种礼。',
}
scenes({
  southernAccession: () => {
    const court = own<{ name: string }>(NM_REGIMES, S.nmRegime ?? '')
    return (
      court && {
        tag: '即位',
        title: `${court.name} · 残局开始`,
        body: `1645 年秋。${own(ACCESSION, S.nmRegime!) ?? ''}\n<b>这局棋没有「韬光养晦」</b>——清廷的绿营整编一日不停，拖得越久，南面越弱。\n【朝政▾】批折，【军务▾】图复，舆图上灰色的江山，等你一寸一寸拿回来。`,
        answers: [{ t: '朕知道了' }],
      }
    )
  },
})
