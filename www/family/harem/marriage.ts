import { html } from '../../core/markup'
import { ops } from '../../core/ops'
import { pick } from '../../core/random'
import { isFatherOfMen } from '../../core/reign/age'
import type { Deed } from '../../core/shell/deed'
import { whyNotDone } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, S } from '../../core/state'
import { isEunuch } from '../../officials/register/calling'
import { inOffice, nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { _posIdle, awaitsVerdict, freeOfficial } from '../../officials/register/out-of-office'
import { pinOf } from '../../officials/register/ranks'
import type { PrincessRecord } from '../person'
import { COME_OF_AGE } from './texts'

// A princess who has come of age marries into a noble house, or the son of a high official, who never forgets it.

export const OF_AGE = 14
export const ageOf = ({ born = S.year }: PrincessRecord): number => Math.max(0, S.year - born)
const DOWRY = 5

export const marrying = (princess: PrincessRecord): Omit<Deed, 'act'> => ({
  name: '议下嫁',
  hint: '公主及笄——下嫁勋戚或大臣之子，联姻固心',
  whyNot: (ageOf(princess) < OF_AGE && `${princess.name} 尚未及笄——议婚过早，物议非之。`) || (S.neichu < DOWRY && '内帑不足五万——妆奁之资无出。'),
})

const unmarried = (id: string): PrincessRecord | undefined => S.princesses.find((one) => one.id === id && !one.dead && !one.married)

/** of the four highest ranks, in office, and with sons */
const isMatch = (official: OfficialRecord): boolean =>
  !!freeOfficial(official.id) &&
  !_posIdle(official.pos) &&
  !awaitsVerdict(official) &&
  pinOf(official) <= 4 &&
  !isEunuch(official) &&
  isFatherOfMen(official)

export function princessMarry(id: string): void {
  const princess = unmarried(id)
  if (!princess) return
  const why = whyNotDone(marrying(princess))
  if (why) return tip(why)
  const fathers = S.officials.filter(isMatch)
  raise('princess-match', id, fathers.length ? pick(fathers).id : '')
}

function match(id: string, fatherId: string): Scene | undefined {
  const princess = unmarried(id)
  if (!princess) return
  const father = S.officials.find((official) => official.id === fatherId && isMatch(official))
  const { name } = princess
  const weds = (consort: string): void => {
    Object.assign(princess, { married: 1, consort })
    ops.showHarem?.(id)
  }
  return {
    tag: '宗人府',
    title: `${name} 议婚`,
    body: html`<p class="read">${name}年已及笄。${COME_OF_AGE[S.princesses.filter(({ married }) => married).length % COME_OF_AGE.length]}</p>
      <p class="read">勋戚之家：世爵相承，府第宽敞，与国同休。</p>
      <p class="read">大臣之子：${father ? html`<b>${father.name}</b>（${inOffice(father)}）家有佳儿，读书有成。` : '朝无适龄之臣子——此路暂不可行。'}</p>
      <p class="note">妆奁之费，内帑−5。公主一适，不可复悔。</p>`,
    answers: [
      {
        t: '下嫁勋戚之家',
        hint: '内帑−5 · 勋贵+3 · 六宫+1',
        change: { neichu: -DOWRY, xungui: 3, harem: 1 },
        also: () => weds('勋戚子'),
        log: `${name}下嫁勋戚之家`,
        said: `${name} 下嫁勋戚之家——十里红妆，世胄迎主。勋臣阖府感戴天恩：「尚主之恩，粉身以报！」（勋贵+3 · 六宫+1）`,
        ms: 4800,
      },
      {
        t: '下嫁大臣之子',
        hint: father ? `内帑−5 · ${father.name}忠+12 · 文官+1` : '',
        why: !father && '朝无适龄臣子——且候佳儿。',
        change: { neichu: -DOWRY, wenguan: 1 },
        also() {
          gain(father!, 'loyalty', 12)
          weds(`${father!.name}之子`)
        },
        log: father && `${name}下嫁${father.name}之子`,
        said:
          father &&
          `${name} 下嫁 <b>${nameOf(father)}</b> 之子——${nameOf(father)}顿首涕零：「臣之子得尚公主，此恩此德，臣一门以死答之！」满朝闻之，皆知陛下待下之厚（其忠+12 · 文官+1）。`,
        ms: 5200,
      },
      { t: '且缓', hint: '收回成命', closing: true, also: () => ops.showHarem?.(id) },
    ],
  }
}
scenes({ 'princess-match': match })
