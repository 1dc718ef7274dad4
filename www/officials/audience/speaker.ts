import { stampNow } from '../../core/calendar'
import { clamp } from '../../core/keepers'
import { call, later, ops } from '../../core/ops'
import { pick } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import { tellInTurn } from '../../core/shell/in-turn'
import type { BuiltMemorial } from '../../court/memorials/row'
import { servingFirst } from '../offices/at-court'
import { moveLoyalty } from '../register/hearts'
import { inOffice, nameOf } from '../register/names'
import { freeOfficial } from '../register/out-of-office'
import { colouredVoice, dlgMark } from '../voices/memory'
import { dlgMemEcho, dlgSayAs } from '../voices/speaking'
import { inTheRanks } from './quarrel'

// Before anything is read at court, one of those present may step out of the ranks. What he says is kept with the court.

export function dlgCourtMemoItem(): BuiltMemorial | null {
  const present = southernScenario() ? [] : servingFirst(inTheRanks())
  if (!present.length) return null
  const official = pick(present)
  const voice = colouredVoice(official)
  const line = dlgSayAs('court_memo', official, voice)
  if (!line) return null
  const name = nameOf(official)
  const echo = dlgMemEcho(official)
  return {
    id: `tingdui_${stampNow()}`,
    tag: '廷对 · 御前奏事',
    title: `${official.name} 出班有本`,
    from: '御前',
    spoken: true,
    text: `朝班未散，${name}（${inOffice(official)}）出班执笏：\n${echo && `${echo}\n`}${line}`,
    choices: [
      { t: '温言答之', hint: '好言抚慰——其人忠心+2，群臣称温厚', act: call('answerSpeaker', official.id, 1) },
      { t: '知道了，令其退下', hint: '不置可否', act: call('answerSpeaker', official.id, 0) },
    ],
  }
}

function answerSpeaker(id: string, kindly: 0 | 1): void {
  const official = freeOfficial(id)
  if (!official) return
  if (kindly) {
    moveLoyalty(official, 2)
    dlgMark(official, 'grace')
  }
  clamp()
  ops.save?.()
  tellInTurn(`${nameOf(official)}${kindly ? '叩首称谢，' : '躬身'}退回班中。`, 2600) // after the receipt of the answer itself
}

const kept = { answerSpeaker }
later(kept)
type Kept = typeof kept
declare module '../../core/ops' {
  interface Ops extends Kept {}
}
