import { change } from '../../core/effects'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { int, pick, shuffle } from '../../core/random'
import { HAREM_NAME_POOL } from '../../core/reign/consorts'
import { asHere } from '../../core/reign/in-exile'
import { haremPortraitSrc } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { carryOut, type Deed, whyNotDone } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { closeModal, modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import type { ConsortRecord } from '../person'
import { isPerson } from './ranks'
import { MAIDENS, SOUTHERN_MAIDENS } from './texts'

// 选秀: three girls without any family stand before the emperor, and he takes one or none.

type Maiden = Omit<ConsortRecord, 'id'>
let maidens: Maiden[] = []
forgetWith(() => {
  maidens = []
})

/** in short, as long as no girl is chosen */
export function selecting(maiden?: Maiden): Deed {
  const south = southernScenario()
  const price = south ? { energy: 4, neichu: 3 } : { energy: 6, neichu: 5 }
  const full = S.haremLadies.filter(isPerson).length >= (south ? 8 : 10)
  const poor = south ? '内帑不足三万两——纳妃赏赉之费。' : '内帑不足五万两——选秀赏赐、脂粉之费。'
  return {
    name: south ? '行在纳妃' : '选秀纳妃',
    price,
    hint: south ? '行朝草创，选良家女为选侍' : '低位女官入宫（史多佚名）',
    whyNot:
      (full && (south ? '行在掖廷简陋，不宜再纳。' : '掖廷已满，不宜再纳。')) ||
      (S.energy < price.energy && '精力不济。') ||
      (S.neichu < price.neichu && poor),
    act() {
      if (!maiden) return
      const { name } = maiden
      const serial = (S.flags.haremRecruitN ?? 0) + 1
      S.flags.haremRecruitN = serial
      S.haremLadies.push({ id: `hz_r${serial}`, ...maiden })
      maidens = []
      change({ harem: 1 })
      const said = south ? `${name}入行在。乱世之中，一点人间烟火。` : `${name}入宫。脂粉赏赐已出内帑。`
      return { said, log: `${south ? '行在' : '选秀'}纳${name}` }
    },
  }
}

/** Nothing is paid before he has chosen. */
export function haremRecruit(): void {
  const why = whyNotDone(selecting())
  if (why) return tip(why)
  maidens = threeMaidens()
  showMaidens()
}
function showMaidens(): void {
  const { name, price } = selecting()
  modal({
    kind: 'maidens',
    title: `${name}<small> · 御览点选</small>`,
    size: 'wide',
    refresh: showMaidens,
    body: html`<p class="note">礼部选进淑女三人，${asHere('停午门外待旨')}——陛下御览其容，亲笔点之。（精力−${price!.energy} · 内帑−${price!.neichu}）</p>
      <div class="maidens">${maidens.map(shown)}</div>`,
    acts: html`<button class="btn" ${on('showHarem')}>一个不留，退牌</button>`,
  })
}
const shown = (maiden: Maiden, i: number): Markup =>
  html`<button ${on('haremRecruitPick', i)}>${portrait(haremPortraitSrc({ id: '', ...maiden }), maiden.name, 'whole')}
    <strong>${maiden.name}</strong><span>品貌端庄 · 出身家世清白</span><small>${maiden.bio}</small><b>点 此 女</b></button>`

export function haremRecruitPick(i: number): void {
  const maiden = maidens[i]
  closeModal()
  if (!maiden) return ops.showHarem()
  const deed = selecting(maiden)
  const why = whyNotDone(deed)
  if (!why) return carryOut(deed, () => ops.showHarem(S.haremLadies[S.haremLadies.length - 1]?.id))
  ops.showHarem()
  tip(why)
}

// ---- who they are

const FACES = ['1', '2-2', '3', '5', '7', '8', '9', '10'].map((face) => `gen_lady_${face}`).concat('hf_lady_1')
const FAMILIES = [...'王李张刘陈杨赵周吴徐孙马朱胡郭何沈韩曹谢']

/** Nobody shares her family's name, her face or her story with another, as long as there are enough. */
function threeMaidens(): Maiden[] {
  const south = southernScenario()
  const families = new Set(S.haremLadies.map(({ name }) => name[0]))
  const without = <T>(list: readonly T[], used: (entry: T) => boolean): T[] => {
    const free = shuffle(list.filter((entry) => !used(entry)))
    return free.length >= 3 ? free : [...free, ...shuffle(list.filter(used))]
  }
  const known = shuffle(HAREM_NAME_POOL.filter(({ name }) => !families.has(name[0])))
  const unknown = without(
    FAMILIES.filter((family) => !known.some(({ name }) => name[0] === family)),
    (family) => families.has(family),
  ).map((family) => {
    const title = pick(['答应', '常在', '贵人'])
    return { name: family + title, title }
  })
  const faces = without(FACES, (face) => S.haremLadies.some((lady) => !lady.dead && lady.portrait === face))
  const lives = without<string>(south ? SOUTHERN_MAIDENS : MAIDENS, (bio) => S.haremLadies.some((lady) => lady.bio === bio))
  return [...known, ...unknown].slice(0, 3).map(({ name, title }, i) => ({
    ...(south ? { name: `${name[0]}选侍`, title: '选侍' } : { name, title }),
    favor: int(28, 45),
    portrait: faces[i]!,
    bio: lives[i]!,
  }))
}

declare module '../../core/state' {
  interface Flags {
    /** how many were chosen so */
    haremRecruitN: number
  }
}
