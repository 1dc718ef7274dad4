import { chance, pick } from '../../../core/random'
import { officialAge } from '../../../core/reign/age'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, S } from '../../../core/state'
import { freshPlace } from '../../../core/wordings'
import { sitsAtCourt } from '../../offices/at-court'
import { cvAdd } from '../../register/career'
import { neigeHas } from '../../register/duty'
import { vacateOffice } from '../../register/leaving'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { freeOfficial, leftCourt } from '../../register/out-of-office'
import { _offLine } from '../../register/revealed'
import { courtShift, courtTrust, courtTrustWord } from '../trust'

// Where throne and court distrust each other, the able go first.

const mayResign = (official: OfficialRecord): boolean =>
  sitsAtCourt(official) &&
  !leftCourt(official.pos) &&
  (official.ability ?? 0) >= 70 &&
  (official.loyalty ?? 50) < 70 &&
  !neigeHas(official.id) &&
  officialAge(official) >= 45

export function jcResign(): void {
  const trust = courtTrust()
  if (trust >= 35 || !chance((35 - trust) / 90)) return
  const weary = S.officials.filter(mayResign)
  if (weary.length) raise('minister-resigns', pick(weary).id, freshPlace('疏请致仕', ILLNESSES))
}

/** what ails him, and {} how throne and court stand */
const ILLNESSES = [
  '说的是腿疾。递疏那天，他自己走完了从午门到文华殿的路。\n疏末有一段不像病人写的：「臣同年二十七人，死杖下者三，死狱中者二，以赃败者五。臣每过其门，门皆换姓。臣非畏死，畏不知为何而死。」\n{}嘉靖朝也有过这样一年，告病的折子比告灾的多，太医院却很清闲。',
  '说的是眼疾。疏上的小字匀净，一笔没有出格。\n疏末写道：「臣近来看奏稿，先看哪一句会害了旁人；看批语，先看哪一句会害了臣。这样看下去，眼睛不能不坏。」\n{}太医请过脉，方子只有两个字：少看。',
  '说的是耳疾。传旨的内侍在门外咳了一声，他已经迎了出来。\n疏末写道：「从前臣出班奏事，身后有附议的声音。近来只听见衣袖响，人人往后退了半步。臣没有动，便成了最前头的一个。」\n{}通政司照例问病在哪一只。他想了想，说：听见得多的那只。',
]
function ministerResigns(id: string, told = 0): Scene | undefined {
  const official = freeOfficial(id)
  if (!official || leftCourt(official.pos)) return
  const name = nameOf(official)
  return {
    tag: '君臣 · 请告',
    title: `${name} 疏请致仕`,
    body: `${name}（${_offLine(official, 'ability')}）上疏乞休，${(ILLNESSES[told] ?? '只说多病。\n{}').replace('{}', `君臣之际，今「${courtTrustWord()}」。`)}`,
    answers: [
      {
        t: '温旨慰留，手诏褒勉',
        hint: '君臣+4 · 其忠+6——陛下低头，士为知己者留',
        also() {
          courtShift(4)
          gain(official, 'loyalty', 6)
          cvAdd(official, '疏请致仕，温旨慰留')
        },
        log: `慰留${name}`,
        said: `手诏送到，${name}读了两遍，叫家人把箱笼搬回内院。君臣+4，其忠+6。`,
        ms: 4200,
      },
      {
        t: '准其致仕，赐金驰驿',
        hint: '失一能臣 · 君臣+2——好聚好散，朝中反少怨谤',
        also() {
          vacateOffice(id, [], '其人去任')
          Object.assign(official, { pos: '致仕归田', retired: true })
          cvAdd(official, '疏请致仕，许之')
          courtShift(2)
        },
        log: `${name}致仕归里`,
        said: `${name}出了城门才上轿。送他的人比贺他升官那天多。君臣+2。`,
        ms: 4200,
      },
      {
        t: '留中不允——国家多故，岂容高卧',
        hint: '其忠-8 · 君臣相疑+2——人是留下了，心是凉的',
        also() {
          loss(official, 'loyalty', 8)
          courtShift(-2)
        },
        log: `留中不允${name}致仕`,
        said: `疏留中。${name}照常入署，照常画押，只是不再改下属的稿子了。其忠-8，君臣相疑+2。`,
        ms: 4200,
      },
    ],
  }
}
scenes({ 'minister-resigns': ministerResigns })
