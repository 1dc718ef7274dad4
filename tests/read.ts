import { test } from 'vitest'
import { newDevice } from './player'
import { rule } from './quarters'

// Prints debates of the regular court as they are cast and heard in a fresh reign, memorials of the folder and events of the streets.

const { ASKED = '', SEED } = process.env
const seed = Number(SEED) || Date.now()

await newDevice({ seed })
await rule()
const { loadMeta } = await import('../www/core/saves/record')
const { S } = await import('../www/core/state')
const { _ccRoles } = await import('../www/court/debate/casting')
const { scriptOf, written } = await import('../www/court/debate/pool')
const { _ccRunScript } = await import('../www/court/debate/runner')
const { placeFor } = await import('../www/court/debate/topics/rotation')
const { hintOf } = await import('../www/court/folder/memorial')
const { ZZ_MORE } = await import('../www/court/folder/packs')
const { eventsAloud } = await import('./street')
type Said = import('../www/court/debate/runner').Said

const heard = ({ fac, name, pos, txt }: Said): string => `${name}（${[fac, pos].filter(Boolean).join(' ')}）　${txt}`
const exact = scriptOf(ASKED)
const asked = exact ? [exact] : written().filter(({ id }) => new RegExp(ASKED).test(id))
const memorials = ZZ_MORE.filter(({ id }) => new RegExp(ASKED).test(id))
const met = eventsAloud(ASKED)
if (![...asked, ...memorials, ...met].length) throw new Error(`nobody has written ${ASKED}`)

if (met.length) test(ASKED, () => console.log(met.join('\n')))
test.each(memorials.map((memorial) => [memorial.id, memorial] as const))('%s', (id, { from, title, text, acts }) => {
  const answers = acts.map((act) => `  ▷ ${act[1]}　${act[0]}　〔${hintOf(act)}〕`)
  console.log([`\n◆ ${id}　${title}　${from}`, text, ...answers].join('\n'))
})
if (asked.length)
  test.each(asked.map((script) => [script.id, script] as const))('%s', (id, script) => {
    loadMeta().heard = { [id]: seed % 6 } // other wordings each time
    const pleads = S.officials.find(({ name }) => name === script.minister)
    const cast = { ..._ccRoles(script, script), ...(pleads && { A: pleads }) }
    const steps = _ccRunScript(script, cast, placeFor(`${id}${seed}`))
    const lines = steps.flatMap((step) =>
      step.type === 'line'
        ? heard(step)
        : step.options.flatMap(({ t, hint, lines }) => ['', `  ▷ ${t}　〔${hint}〕`, ...lines.map((line) => `    ${heard(line)}`)]),
    )
    console.log([`\n◆ ${id}　${script.name}　${script.men}`, ...lines].join('\n'))
  })
