import type { Page } from 'playwright-core'
import { expect } from 'vitest'

// Plays a real browser by keys alone, and knows only what a screen reader gets.

interface Said {
  value: unknown
}
interface Node {
  nodeId: string
  parentId?: string
  backendDOMNodeId: number
  ignored: boolean
  name?: Said
  description?: Said
  properties?: { name: string; value: Said }[]
}
const lettersOf = (said: Said | undefined): string => String(said?.value ?? '').replace(/\s/g, '')

export async function listenTo(page: Page) {
  const reader = await page.context().newCDPSession(page)
  let keys = 0

  /** What has the focus, after whatever stands around it: names, and what describes them in brackets. Nothing on the page's body. */
  async function hear(): Promise<string> {
    const { result } = await reader.send('Runtime.evaluate', { expression: 'document.activeElement' })
    const { objectId } = result
    const { node } = await reader.send('DOM.describeNode', { objectId })
    if (!objectId || node.nodeName === 'BODY') return ''
    const { nodes } = (await reader.send('Accessibility.getPartialAXTree', { objectId, fetchRelatives: true })) as unknown as { nodes: Node[] }
    const told: string[] = []
    let at = nodes.find(({ backendDOMNodeId }) => backendDOMNodeId === node.backendNodeId)
    for (; at?.parentId; at = nodes.find(({ nodeId }) => nodeId === at!.parentId)) {
      const name = lettersOf(at.name)
      const about = lettersOf(at.description)
      const chosen = at.properties?.some(({ name, value }) => name === 'pressed' && value.value === 'true')
      if (name && !at.ignored) told.unshift(`${name}${about && `（${about}）`}${chosen ? '·已选' : ''}`)
    }
    return told.join(' ')
  }
  /** what is said without being asked for */
  const news = async (): Promise<string> => (await page.locator('[aria-live]').allTextContents()).join(' ').replace(/\s/g, '')

  async function press(key: string): Promise<void> {
    await page.keyboard.press(key)
    keys++
  }
  /** Goes on with the Tab key until he stands on it. */
  async function goTo(what: RegExp, key = 'Tab'): Promise<void> {
    const passed: string[] = []
    while (passed.length < 100) {
      await press(key)
      const heard = await hear()
      if (what.test(heard.split(' ').pop()!)) return
      passed.push(heard)
    }
    throw new Error(`${what} is not among ${passed.join('\n')}`)
  }
  /** A press is done when it is heard what has come of it; until then he waits, however slow the machine is. */
  async function enter(heard: RegExp): Promise<void> {
    await press('Enter')
    await expect.poll(hear, { timeout: 30_000 }).toMatch(heard)
  }
  const counted = (): number => keys
  return { hear, news, press, goTo, enter, counted }
}
