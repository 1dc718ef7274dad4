import { beforeEach, describe, expect, test, vi } from 'vitest'
import { calmReign, choose, dismiss, heading, key, logged, newDevice, notice, ops, press, reign, text, wait } from './player'

// One window at a time; what must be answered stands in the state and comes back, whatever covers it and whenever
// the app is closed.

type Shell = typeof import('../www/core/shell/windows') &
  typeof import('../www/core/shell/questions') &
  typeof import('../www/core/shell/scene') &
  typeof import('../www/core/shell/decision') &
  typeof import('../www/core/shell/stage') &
  typeof import('../www/core/markup') &
  typeof import('../www/core/ops') &
  typeof import('../www/core/state')
let shell: Shell
const happened: string[] = []

beforeEach(async () => {
  await newDevice({ only: 'core' })
  shell = {
    ...(await import('../www/core/shell/windows')),
    ...(await import('../www/core/shell/questions')),
    ...(await import('../www/core/shell/scene')),
    ...(await import('../www/core/shell/decision')),
    ...(await import('../www/core/shell/stage')),
    ...(await import('../www/core/markup')),
    ...(await import('../www/core/ops')),
    ...(await import('../www/core/state')),
  }
  happened.length = 0
  let score = 0
  const { html, modal, on } = shell
  const samples = {
    audience: (id: string) => modal({ kind: 'audience', owner: id, title: `召对 ${id}`, body: html`<button ${on('closeModal')}>退下</button>` }),
    noted: (what: string) => void happened.push(what),
    ranking: () => ({ body: html`<p>第${score}名</p><button data-on='["rank"]'>再排</button>`, choices: [{ t: '定榜' }] }),
    rank: () => void score++,
  }
  shell.offer(samples)
  shell.later(samples)
  calmReign()
})
const call = (op: string, ...args: (string | number)[]) => ({ op, args })
/** closed and opened again: only what survives JSON is still there */
const reload = () => {
  shell.installState(JSON.parse(JSON.stringify(reign())))
  shell.goOn()
}

test('a question asked over a question: both are answered, also across a restart', () => {
  for (const between of [() => {}, reload]) {
    shell.ask(call('audience', '袁崇焕'))
    shell.ask(call('audience', '满桂'))
    between()
    expect(heading()).toBe('召对 满桂')
    press('退下')
    expect(heading()).toBe('召对 袁崇焕')
    press('退下')
    expect([heading(), reign().asked]).toEqual(['', []])
  }
})

test('a window opened over a question gives it back', () => {
  shell.memorial({ title: '兵变', choices: [{ t: '发饷', act: call('noted', '发饷') }, { t: '不理' }] })
  shell.modal({ kind: 'dossier', title: '履历', body: shell.html`` })
  dismiss()
  expect(heading()).toBe('兵变')
  choose(0)
  expect([heading(), happened]).toEqual(['', ['发饷']])
})

test('memorials raised in the settlement wait for its end, in their order', () => {
  shell.settling(() => {
    shell.memorial({ title: '一', choices: [{ t: '知道了' }] })
    shell.memorial({ title: '二', closed: call('noted', '搁置'), choices: [{ t: '准' }, { t: '驳' }] })
  })
  expect(heading()).toBe('')
  reload()
  expect(heading()).toBe('一')
  dismiss() // its only answer
  expect(heading()).toBe('二')
  dismiss()
  expect([heading(), happened]).toEqual(['', ['搁置']])
})

test('what must be answered stays, and says so', () => {
  shell.memorial({ title: '城下之盟', must: true, choices: [{ t: '战', dis: '无兵可战' }, { t: '和' }] })
  dismiss()
  expect(heading()).toBe('城下之盟')
  expect(notice()).toContain('圣裁')
  choose(0)
  expect([heading(), notice()]).toEqual(['城下之盟', '无兵可战'])
  choose(1)
  expect(heading()).toBe('')
})

test('a question lapses when nobody is left whom it is about', async () => {
  const { raise, scenes } = shell
  const living = new Set(['满桂', '袁崇焕'])
  scenes({ asking: (name: string) => (living.has(name) ? { tag: '召对', title: `问${name}`, body: '', answers: [{ t: '退下' }] } : undefined) })
  shell.settling(() => {
    for (const name of ['满桂', '袁崇焕', '毛文龙']) raise('asking', name)
  })
  living.delete('满桂')
  shell.goOn()
  expect([heading(), reign().waiting]).toEqual(['问袁崇焕', []])
})

test('the way back to a question that has lapsed leads out of the dossier', () => {
  const living = new Set(['满桂'])
  shell.scenes({
    besieged: (name: string) => (living.has(name) ? { tag: '急报', title: '主帅陷围', body: name, answers: [{ t: '死守' }] } : undefined),
  })
  shell.raise('besieged', '满桂')
  shell.follow(() => shell.modal({ kind: 'dossier', title: '满桂', body: shell.html`` }))
  living.clear()
  press('返回')
  expect([heading(), reign().asked]).toEqual(['', []])
})

test('what he orders in a dossier that he opened from a question is asked at once, with all that follows, and then that question again', () => {
  shell.later({ further: () => shell.memorial({ title: '爵号' }) })
  shell.ask(call('audience', '袁崇焕'))
  shell.modal({ kind: 'dossier', title: '满桂', body: shell.html`` })
  shell.uiConfirm('封爵', '', () => shell.memorial({ title: '爵等', choices: [{ t: '伯', act: call('further') }] }))
  press('准')
  expect(heading()).toBe('爵等')
  press('伯')
  expect(heading()).toBe('爵号')
  press('知道了')
  expect([heading(), reign().waiting]).toEqual(['召对 袁崇焕', []])
})

test('a button in the text acts, and the question shows it', () => {
  shell.memorial({ title: '殿试', fill: call('ranking') })
  press('再排')
  press('再排')
  expect(text()).toContain('第2名')
  press('定榜')
  expect(heading()).toBe('')
})

test('a button in the text that settles the matter closes the question', () => {
  shell.offer({ rank: () => shell.later({ ranking: () => undefined }) })
  shell.memorial({ title: '殿试', fill: call('ranking') })
  press('再排')
  expect([heading(), reign().asked]).toEqual(['', []])
})

/** What a browser sends to the first button of this kind, so many milliseconds from now. */
const send = (type: 'pointerdown' | 'click', button: string, ms: number, more: PointerEventInit & { isTrusted?: boolean } = {}): void => {
  const event = new PointerEvent(type, { bubbles: true, pointerType: 'touch', detail: 1, ...more })
  Object.defineProperties(event, { timeStamp: { value: from + ms }, isTrusted: { value: !!more.isTrusted } })
  document.querySelector(button)!.dispatchEvent(event)
}
const from = performance.now() + 60_000
const hit = (button: string, ms: number, more?: PointerEventInit): void => {
  send('pointerdown', button, ms, more)
  send('click', button, ms, more)
  wait(40) // it is drawn
}

describe('the second half of a double tap', () => {
  const ask = () => {
    for (const title of ['一', '二', '三']) shell.memorial({ title, choices: [{ t: '准', act: call('noted', title) }] })
  }
  test.each([
    ['a phone that does not count taps', 'touch', [1, 1, 1, 1]],
    ['a phone that does', 'touch', [1, 2, 1, 2]],
    ['a mouse', 'mouse', [1, 2, 3, 4]],
  ] as const)('does not answer the question that the first half opened, on %s; three answers a second are meant', (_, pointerType, taps) => {
    ask()
    hit('.answer', 0, { pointerType, detail: taps[0] })
    hit('.answer', 160, { pointerType, detail: taps[1] })
    expect([heading(), happened]).toEqual(['二', ['一']])
    hit('.answer', 333, { pointerType, detail: taps[2] })
    hit('.answer', 666, { pointerType, detail: taps[3] })
    expect([heading(), happened]).toEqual(['', ['一', '二', '三']])
  })

  test('nor do more taps on a busy phone, wherever: it sends their clicks after all of them, and before it has drawn', () => {
    ask()
    for (const type of ['pointerdown', 'click'] as const) send(type, '.answer', 0)
    send('pointerdown', '.answer', 100)
    send('pointerdown', '.answer', 400, { clientX: 300 })
    send('click', '.answer', 150)
    send('click', '.answer', 450, { clientX: 300 })
    expect([heading(), happened]).toEqual(['二', ['一']])
  })

  test('is no press that other news comes upon, nor one of software that only clicks', () => {
    ask()
    hit('.answer', 0)
    send('pointerdown', '.answer', 500)
    ops().tip('本朝政令落地约八成。')
    send('click', '.answer', 500)
    send('click', '.answer', 600)
    expect(happened).toEqual(['一', '二', '三'])
  })

  test('but whoever has it read out presses without a pointer, and means it, although Firefox counts a click', () => {
    ask()
    hit('.answer', 0)
    for (const ms of [100, 200]) send('click', '.answer', ms, { pointerType: '' })
    expect(happened).toEqual(['一', '二', '三'])
  })

  test.each([
    ['the next man, whose row has moved up under the finger', (name: string) => [name, '赐金荣归']],
    ['who has succeeded him', (name: string) => ['首辅', `${name}出阁`]],
  ] as const)('does not mean %s', (_, written) => {
    const draw = (name: string) => {
      const [who, words] = written(name)
      const button = shell.html`<button data-on="${JSON.stringify(['noted', who])}">${words}</button>`
      shell.modal({ kind: 'list', title: '甄别', body: shell.html`<p role="group" aria-label="${name}">${button}</p>` })
    }
    draw('黄立极')
    hit('#window .body button', 0)
    draw('施凤来')
    hit('#window .body button', 160)
    expect(happened).toHaveLength(1)
    hit('#window .body button', 500)
    expect(happened).toHaveLength(2)
  })

  test('does not press what has come under the finger since it came down', () => {
    const told = () => document.querySelector('#told')!.textContent
    ops().showTitle()
    send('pointerdown', '#page [data-on]', 0)
    ops().startIntro()
    const first = told()
    send('click', '#page .main', 60)
    expect(told()).toBe(first)
  })

  test('does not turn a second page of a story', () => {
    const told = () => document.querySelector('#told')!.textContent
    ops().startIntro()
    hit('#page .main', 0)
    const second = told()
    hit('#page .main', 160)
    expect(told()).toBe(second)
    hit('#page .main', 500)
    expect(told()).not.toBe(second)
  })
})

test('nor does a finger that came down again for want of an answer dismiss what has only just appeared', () => {
  const clock = vi.spyOn(performance, 'now')
  shell.later({ settled: () => void clock.mockReturnValue(from + 700) })
  shell.memorial({ title: '一', choices: [{ t: '准', act: call('settled') }] })
  shell.memorial({ title: '二', choices: [{ t: '准', act: call('noted', '二') }] })
  hit('.answer', 0)
  hit('.answer', 760)
  expect([heading(), happened]).toEqual(['二', []])
  wait(200)
  hit('.answer', 1200)
  expect([heading(), happened]).toEqual(['', ['二']])
  clock.mockRestore()
})

test('a busy phone that sends two clicks after both touches, and as of then, presses what each finger touched', () => {
  const button = (id: string) => shell.html`<button id="${id}" data-on="${JSON.stringify(['noted', id])}">＋</button>`
  shell.modal({ kind: 'steps', title: '编练', body: shell.html`${button('bu')}${button('qi')}` })
  const spots = { bu: 300, qi: 0 }
  Object.assign(document.querySelector('#bu')!, { getBoundingClientRect: () => new DOMRect(290, 0, 20, 20) })
  Object.assign(document, { elementsFromPoint: (x: number) => [document.querySelector(x ? '#bu' : '#qi')] })
  for (const type of ['pointerdown', 'click'] as const) {
    for (const [id, clientX] of Object.entries(spots)) send(type, `#${id}`, type === 'click' ? 900 : 300 - clientX, { clientX, isTrusted: true })
  }
  Reflect.deleteProperty(document, 'elementsFromPoint')
  expect(happened).toEqual(['bu', 'qi'])
})

test.each(['touch', 'mouse'])('a double press (%s) makes one present; pressed again after a moment it is another', (pointerType) => {
  const show = () => shell.modal({ kind: 'dossier', title: '满桂', body: shell.html`<button data-on='["give"]'>厚赏</button>` })
  shell.offer({ give: () => [happened.push('厚赏'), show(), ops().tip('叩谢天恩')] })
  show()
  hit('#window .body [data-on]', 0, { pointerType, detail: 1 })
  hit('#window .body [data-on]', 160, { pointerType, detail: 2 })
  expect(happened).toEqual(['厚赏'])
  hit('#window .body [data-on]', 500, { pointerType, detail: 3 })
  expect(happened).toEqual(['厚赏', '厚赏'])
})

test('a portrait cannot be drawn off its button, so that an unsteady hand still presses it', () => {
  shell.modal({ kind: 'people', title: '朝班', body: shell.html`<button ${shell.on('goBack')}><img alt=""></button>` })
  expect(document.querySelector('#window img')!.dispatchEvent(new Event('dragstart', { bubbles: true, cancelable: true }))).toBe(false)
})

test('a chain that fails holds up no other', () => {
  shell.whenFree(() => {
    throw new Error('no such campaign')
  })
  shell.whenFree(() => happened.length || shell.ask(call('audience', '满桂')))
  shell.goOn()
  expect(heading()).toBe('召对 满桂')
})

test('a save can neither name an operation that is not offered to it nor bring a button of its own', () => {
  calmReign({ asked: [{ op: 'installState', args: [] }] })
  shell.goOn()
  expect([heading(), reign().asked, logged.length]).toEqual(['', [], 1])
  shell.memorial({ title: '旧档', choices: [{ t: '发饷', act: call('payMutineers') }] }) // answers that only an older version knows
  expect([heading(), reign().asked, logged.length]).toEqual(['', [], 2])
  shell.memorial({ title: '<img src=x onerror=alert(1)>', body: `<button data-on='["rank"]'>按</button></div></section>` })
  expect(document.querySelectorAll('#window img, #window .body button').length).toBe(0)
  expect(text()).toContain('<img src=x onerror=alert(1)>')
})

test('what is asked during a battle waits until it is over; once a reign is over nobody comes any more', () => {
  shell.stage({ kind: 'battle', label: '战阵', body: shell.html`<h1>战</h1>` })
  shell.memorial({ title: '捷报' })
  key('Escape')
  expect(heading()).toBe('')
  ops().closeStage()
  shell.goOn()
  expect(heading()).toBe('捷报')
  choose(0)
  reign().dead = true
  reign().waiting.push(call('audience', '满桂'))
  shell.goOn()
  expect(heading()).toBe('')
})

test('a notice stays long enough to be read; a long one goes with a tap', () => {
  ops().tip('精力不济。', 1800)
  wait(2700)
  expect(notice()).toBe('精力不济。')
  wait(20)
  expect(notice()).toBe('')
  ops().tip('字'.repeat(181))
  wait(11_000)
  document.querySelector<HTMLElement>('#notice button')!.click()
  expect(notice()).toBe('')
})
