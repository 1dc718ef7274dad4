import { guard } from '../core/guard'
import { html, paragraphs } from '../core/markup'
import { pick } from '../core/random'
import { raise, type Scene, scenes } from '../core/shell/scene'
import { own, S } from '../core/state'
import { powerOf } from '../realm/foreign/neighbours/powers/power'
import { governed } from '../realm/governance/governed'
import { file, talkedOf } from './cases'
import { openPage } from './codex/unlock'
import { apply } from './gains'
import { hereIn } from './memory'
import { goOnTo, inStreet, told, weighted } from './play'
import { RUMOURS, type Rumour } from './streets/rumours'
import type { Zone } from './zones'

// Talk at the next table. It is about a man who serves, or a province that stirs, and so it can be followed up.

interface Ground {
  /** of whom or where it speaks; with nobody to name, the talk waits for another day */
  about?: () => string | undefined
  /** what he learns by listening closely */
  heard: (about: string) => string
}
const official = (id: string) => S.officials.find((man) => man.id === id)
const restless = (): string[] => governed().filter((name) => S.provinces[name]!.unrest >= 55)

const thief: Ground = { about: () => talkedOf()?.id, heard: (id) => file(official(id)) }
const GROUNDS: Readonly<Record<string, Ground>> = {
  r_graft1: thief,
  r_graft2: thief,
  r_unrest: {
    about: () => (restless().length ? pick(restless()) : undefined),
    heard(name) {
      S.log.push(`微服闻${name}乱兆`)
      return `此言非虚——${name}乱象已深（动乱 ${Math.round(S.provinces[name]?.unrest ?? 0)}），奏报上可没写得这么直白。宜早为之所：赈、抚，或移兵弹压。`
    },
  },
  r_talent: {
    about: () => (S.officials.some(({ name }) => name === '顾炎武') ? undefined : ''), // whom the court uses, or has used
    heard() {
      openPage('ren_guyanwu')
      return '名姓与乡里都记下了，日后好去访他。'
    },
  },
  r_enemy: {
    about: () => (powerOf('后金')?.fallen ? undefined : ''),
    heard: () => '你默默记下：关外囤粮。边事或可先备一手。',
  },
  r_price: {
    heard() {
      apply({ foreign: 1 })
      return '商机入耳：瓷器南贱北贵。外夷+1（洋商亦闻风）。'
    },
  },
  r_fake1: known('「十二道？」你看了看自己碗里的豆腐，没有作声。'),
  r_fake2: { heard: () => '再问是哪一段墙根，四个人指了四个方向。' },
  r_fake3: { heard: () => '问到末了，不过是佃户不肯交租，田主吓得说成了造反。' },
  r_huang: known('说的人比划着碗的大小，你险些替他改正过来。'),
  r_shibao: {
    heard() {
      apply({ intel: 1 })
      return '厂卫眼线遍市井——你的暗桩也在这人群里。厂卫+1。'
    },
  },
}
function known(said: string): Ground {
  return {
    heard() {
      apply({ know: 1 })
      return `${said}（相识度+1）`
    },
  }
}

/** Those that he has not heard, with whom they speak of. */
function unheard(): [rumour: Rumour, about: string][] {
  const found: [Rumour, string][] = []
  for (const rumour of RUMOURS) {
    const { about } = GROUNDS[rumour.id]!
    const whom = about ? about() : ''
    if (rumour.text && !own(S.mifu.rumors, rumour.id) && whom !== undefined) found.push([rumour, whom])
  }
  return found
}
function filled({ text }: Rumour, about: string): string {
  const man = official(about)
  return text.replace(/{prov}/g, man?.post ?? about).replace(/{role}/g, man?.postRole ?? '官')
}

export function overhear(zone: Zone): boolean {
  const all = unheard()
  if (!all.length) return false
  const [{ id }, about] = weighted(all, ([{ w }]) => w)
  S.mifu.rumors[id] = 1
  apply({ know: 1 })
  return raise('rumour', id, about, zone)
}

const HEARD_OUT = '茶还没凉——听他们把话说完。'
function rumour(id: string, about: string, zone: Zone): Scene | undefined {
  const found = RUMOURS.find((one) => one.id === id)
  if (!found) return
  const drink = zone === 'jiuguan' ? '酒' : '茶'
  return {
    ...inStreet(hereIn(zone, 'day')),
    must: HEARD_OUT,
    body: told(S.mifu.walk.said, `你拣了个角落坐下，要了一壶${drink}——\n${filled(found, about)}`),
    answers: [
      {
        t: '仔细听听',
        also() {
          S.mifu.walk.said = hear(found, about)
          raise('heard', id, about, zone)
        },
      },
    ],
  }
}
const hear = ({ id }: Rumour, about: string): string => guard('rumour', () => GROUNDS[id]!.heard(about)) ?? '听个热闹罢了。'

const VERDICT = {
  true: '这话听着有根有据，不像瞎编——你默默记下了。',
  false: '听着玄乎，左耳朵进右耳朵出——街面上的话，信一半都多。',
}
function heard(id: string, about: string, zone: Zone): Scene | undefined {
  const found = RUMOURS.find((one) => one.id === id)
  return (
    found && {
      ...inStreet(hereIn(zone, 'day'), zone === 'jiuguan' ? '酒桌听壁脚' : '茶棚听壁脚'),
      body: told('', html`${paragraphs(`${filled(found, about)}\n${VERDICT[`${found.real}`]}`)}<p class="found">${S.mifu.walk.said}</p>`),
      answers: [{ t: zone === 'jiuguan' ? '放下酒盏，接着逛' : '放下茶盏，接着逛', also: () => goOnTo('city') }],
    }
  )
}
scenes({ rumour, heard })

const stories = (): ReturnType<typeof unheard> => unheard().filter(([{ real }]) => real)
export const hasStory = (): boolean => stories().length > 0
/** A storyteller always knows something true that he has not heard yet. */
export function storyTold(): string {
  const all = stories()
  if (!all.length) return '说书先生今日歇了场子，只与你攀谈了几句。'
  const [found, about] = pick(all)
  S.mifu.rumors[found.id] = 1
  return `${filled(found, about)}\n${hear(found, about)}`
}
