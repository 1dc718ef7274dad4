import { test } from 'vitest'
import { newDevice } from './player'
import { rule } from './quarters'

// Prints debates of the regular court as they are cast and heard in a fresh reign.

const { ASKED = '', SEED } = process.env
const seed = Number(SEED) || Date.now()

await newDevice({ seed })
await rule()
const { _ccRoles } = await import('../www/court/debate/casting')
const { scriptOf, written } = await import('../www/court/debate/pool')
const { _ccRunScript } = await import('../www/court/debate/runner')
const { placeFor } = await import('../www/court/debate/topics/rotation')
type Said = import('../www/court/debate/runner').Said

const heard = ({ fac, name, pos, txt }: Said): string => `${name}（${[fac, pos].filter(Boolean).join(' ')}）　${txt}`
const exact = scriptOf(ASKED)
const asked = exact ? [exact] : written().filter(({ id }) => new RegExp(ASKED).test(id))
if (!asked.length) throw new Error(`nobody has written ${ASKED}`)

test.each(asked.map((script) => [script.id, script] as const))('%s', (id, script) => {
  const steps = _ccRunScript(script, _ccRoles(script), placeFor(`${id}${seed}`))
  const lines = steps.flatMap((step) =>
    step.type === 'line'
      ? heard(step)
      : step.options.flatMap(({ t, hint, lines }) => ['', `  ▷ ${t}　〔${hint}〕`, ...lines.map((line) => `    ${heard(line)}`)]),
  )
  console.log([`\n◆ ${id}　${script.name}　${script.men}`, ...lines].join('\n'))
})
