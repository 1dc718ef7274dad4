// Rivers and lakes. The Yellow River runs its course of 1627 into the Huai. It is seen whole, by night too, and is no yellow:
// that is the colour of roads and borders.
import { project } from '../land/projection.mjs'
import { NATURE } from '../tables.mjs'
import { curve, lineThrough, short } from './brush.mjs'

export const courses = (noise) => NATURE.rivers.map((river) => ({ ...river, course: curve(river.line.map(project), 9, 1.5, noise) }))

export const isYellowRiver = ({ name }) => name.startsWith('黄河')

export function rivers({ noise }) {
  let dark = ''
  let banks = ''
  let water = ''
  for (const { canal, width, course } of courses(noise).filter((river) => !isYellowRiver(river))) {
    if (canal) {
      banks += `<path d="${lineThrough(course)}" stroke="#4b7480" stroke-width="1.1" stroke-dasharray="3 1.6"/>`
      continue
    }
    for (const [stretch, wide] of stretches(course, 0.5, width)) {
      dark += `<path d="${stretch}" stroke-width="${short(wide * 0.8)}"/>`
      banks += `<path d="${stretch}" stroke="#2f5e70" stroke-width="${short(wide + 0.9)}"/>`
      water += `<path d="${stretch}" stroke="#7fa9ae" stroke-width="${short(Math.max(0.35, wide - 0.1))}"/>`
    }
  }
  return `<g fill="none" stroke-linecap="round" stroke-linejoin="round">
    <g clip-path="url(#land)" stroke="#587079" stroke-opacity=".75">${dark}</g><g clip-path="url(#lit)">${banks}${water}</g></g>`
}
function* stretches(course, source, mouth) {
  for (let i = 0; i < course.length - 1; i += 3) {
    yield [lineThrough(course.slice(i, i + 5)), source + (mouth - source) * Math.sqrt(i / course.length)]
  }
}

/** Over the borders: some run along it. */
export function yellowRiver({ noise }) {
  const { width, course } = courses(noise).find(isYellowRiver)
  const drawn = (colour, more) =>
    [...stretches(course, 1.3, width)].map(([stretch, wide]) => `<path d="${stretch}" stroke="${colour}" stroke-width="${short(wide + more)}"/>`).join('')
  return `<g fill="none" stroke-linecap="round" stroke-linejoin="round" clip-path="url(#land)">${drawn('#1d4a5a', 1.4)}${drawn('#6fa6ae', 0)}</g>`
}

export function lakes({ isLit }) {
  return NATURE.lakes
    .map(({ at, size, turned = 0 }) => {
      const [x, y] = project(at).map(short)
      const [fill, stroke] = isLit(+x, +y) ? ['#8fb1b2', '#2f5e70'] : ['#2c424c', '#587079']
      return `<ellipse cx="${x}" cy="${y}" rx="${size[0]}" ry="${size[1]}" fill="${fill}" stroke="${stroke}" stroke-width=".8" transform="rotate(${turned} ${x} ${y})"/>`
    })
    .join('')
}
