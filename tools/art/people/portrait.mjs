// One portrait from back to front: what stands behind the head, the robe, the head, the hat, and what the hand holds.
import { stance } from '../form/solid.mjs'
import { onSilk } from '../ink/paper.mjs'
import { render, webp } from '../ink/pixels.mjs'
import { hash, seeded } from '../ink/random.mjs'
import { EYES, HEIGHT, WIDTH } from './canvas.mjs'
import { face } from './head/face.mjs'
import { skull, underHat } from './head/skull.mjs'
import { person } from './person.mjs'
import { torso } from './robes/body.mjs'

/** Heads are a little larger than life: the game shows them as small as 50 px. */
const SCALE = 0.98

const part = async (folder, name) => (await import(`./${folder}/${name}.mjs`)).default

/** @returns the portrait's pixels, without ground */
export async function portrait(id, row, shown) {
  const who = person(id, row, shown)
  const { f, look, stands } = who
  const chance = (what) => seeded(`${what} ${id}`)
  const scale = SCALE * f.size
  const yaw = who.turn * 0.34
  const x = WIDTH / 2 - Math.sin(yaw) * 58
  const head = skull(stance({ x, y: EYES, yaw, pitch: 0.03 - f.chinUp + f.old * 0.02, roll: stands.lean, scale }), f)
  look.headX = head.at(0, 60)[0] - Math.sin(yaw) * 64
  const body = torso({ ...stands, x: WIDTH / 2 - Math.sin(yaw) * 8 - stands.lean * 260 + stands.aside, y: EYES + (f.chinY + 27 - f.child * 10) * scale - stands.stoop, yaw: stands.turn * 0.36, neck: who.neck, fold: (hash(id) % 97) + 1 })

  const scene = { head, body, f, look, width: who.neck, chance: chance('dress'), id, robe: shown.robe }
  const hat = shown.hat ? await (await part('hats', shown.hat.kind))({ ...scene, head: underHat(head, f) }, shown.hat) : { front: '' }
  const robe = await (await part('robes', shown.robe.cut))(scene, shown.robe)
  const thing = shown.holds ? await (await part('things', shown.holds.thing))(scene, shown.holds) : ''
  const drawing = [hat.behind ?? '', robe, hat.nape ?? '', await face(head, who, (hat.shade ?? -84) - f.forehead, chance), hat.front, thing].join('')
  return onSilk(render(drawing, WIDTH, HEIGHT), { seed: hash(id) % 997 })
}

/** Strangers are many, and a little smaller. */
export const finished = async (id, row, shown) => webp(await portrait(id, row, shown), row.many ? 320 : 360, 74, 20)
