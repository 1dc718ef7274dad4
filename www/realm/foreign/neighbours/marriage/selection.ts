import { _q4, _q4Now, type QuarterNumber } from '../../../../core/calendar'
import { type Change, change } from '../../../../core/effects'
import { html } from '../../../../core/markup'
import { ops } from '../../../../core/ops'
import { shuffle } from '../../../../core/random'
import { asHere } from '../../../../core/reign/in-exile'
import { inSouth, southernScenario } from '../../../../core/reign/south'
import { tip } from '../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { own, S } from '../../../../core/state'

// 大选: three maidens of good family wait before the gate, and the emperor names one.

interface Family {
  kind: string
  desc: string
  favor: number
  change: Change
  hint: string
  said: string
}
const XIU_FAM: Readonly<Record<string, Family>> = {
  wen: {
    kind: '文官之女',
    desc: '父为部院司官，幼承庭训，通书史',
    favor: 30,
    change: { wenguan: 3 },
    hint: '文官+3——清议称得贤',
    said: '文官之家颂陛下重德，清议翕然。',
  },
  xun: {
    kind: '勋贵之女',
    desc: '世爵之家，将门闺秀，举止端凝',
    favor: 28,
    change: { xungui: 3 },
    hint: '勋贵+3——世爵之家感奋',
    said: '勋戚之家张灯相贺，五军府与有荣焉。',
  },
  shang: {
    kind: '富商之女',
    desc: '扬州盐商之女，妆奁百万，容貌冠绝',
    favor: 32,
    change: { neichu: 10, gentry: -2, wenguan: -1 },
    hint: '内帑+10（陪嫁）· 士绅-2 · 文官-1——清议讥「与商贾连姻」',
    said: '妆奁抬入大内，车载斗量——言官已有折子讥「与商贾连姻」。',
  },
  min: {
    kind: '民间淑女',
    get desc() {
      return `${inSouth() ? '江南' : '顺天'}良家，荆钗布裙，德容兼备`
    },
    favor: 38,
    change: { people: 2 },
    hint: '民心+2 · 宠眷独厚——民间称圣德',
    said: '闾巷相传：皇上选了布衣家的女儿——民心大悦。',
  },
}
const XIU_XING = [...'王李张刘陈杨赵周吴徐孙马朱胡郭何沈韩曹谢林高梁宋']
/** Two consorts of one family name would be told apart by nothing; when all names are taken, the later one is the younger. */
function threeNames(): string[] {
  const borne = (name: string): boolean => S.haremLadies.some((lady) => lady.name.startsWith(name))
  const free = shuffle(XIU_XING.filter((name) => !borne(name)))
  const younger = shuffle(XIU_XING.filter((name) => !borne(`小${name}`))).map((name) => `小${name}`)
  return [...free, ...younger, ...XIU_XING].slice(0, 3)
}

const EVERY = 12
export function whyNoGrandSelection(): string {
  if (southernScenario()) return '行在草创，不行大选。'
  const passed = S.flags.grandSelAt ? _q4Now() - _q4(S.flags.grandSelAt) : EVERY
  if (passed < EVERY) return `大选之礼，三年一举——前选未满三年，不可渎也。（${EVERY - passed}季后可再选）`
  if (S.energy < 4) return '精力不济。'
  return S.neichu < 8 ? '内帑不足八万——大选铺宫、赏赐秀女之家，所费不赀。' : ''
}

export function haremGrand(): void {
  const why = whyNoGrandSelection()
  if (why) return tip(why)
  const candidates = shuffle(Object.keys(XIU_FAM)).slice(0, 3)
  const names = threeNames()
  raise('grand-selection', _q4Now(), ...candidates.map((family, i) => `${names[i]!}${family}`))
}

function selection(at: number, ...drawn: string[]): Scene | undefined {
  const maidens = drawn.map((maiden) => {
    const [, surname = '', family = ''] = /^(\W*)(\w*)$/.exec(maiden) ?? []
    return { name: `${surname}氏`, family: own(XIU_FAM, family) }
  })
  if (!maidens.length || maidens.some(({ family }) => !family)) return
  return {
    tag: '宫闱 · 大选',
    title: '淑女待选',
    body: html`<p class="read">礼部选进淑女三人，${asHere('停午门外待旨')}——</p>
      <dl class="rowed">${maidens.map(({ name, family }) => html`<dt>${name}（${family!.kind}）</dt><dd>${family!.desc}</dd>`)}</dl>
      <p class="read">祖制：选秀重德不重色，然外家之籍，亦系朝局。陛下亲笔点之。</p>`,
    answers: maidens.map(({ name, family }, index) => ({
      t: `册${name}（${family!.kind}）`,
      fx: '精力-4 · 内帑-8',
      hint: family!.hint,
      change: { energy: -4, neichu: -8 },
      also: () => choose(at, index, name, family!),
      log: `大选册${name}`,
      said: `册${name}为答应——${family!.said}`,
      ms: 4600,
    })),
  }
}
scenes({ 'grand-selection': selection })

function choose(at: number, index: number, name: string, { desc, favor, change: effect }: Family): void {
  S.flags.grandSelAt = at as QuarterNumber
  S.haremLadies.push({ id: `hz_xiu_${at}_${index}`, name, title: '答应', favor, bio: `${desc}——大选出身的低位女官。` })
  change(effect)
  change({ waiqi: 3, harem: 2 })
  ops.sgUnlock?.('sg_daxuan')
  ops.showHarem?.()
}

declare module '../../../../core/state' {
  interface Flags {
    grandSelAt: QuarterNumber
  }
}
