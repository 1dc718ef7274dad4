// Rivers and lakes. The Yellow River is yellow, as the old maps have it, and runs its course of 1627 into the Huai.
import { project } from '../land/projection.mjs'
import { NATURE } from '../tables.mjs'
import { curve, lineThrough, short } from './brush.mjs'

export const courses = (noise) => NATURE.rivers.map((river) => ({ ...river, course: curve(river.line.map(project), 9, 1.5, noise) }))

export function rivers({ noise }) {
  let dark = ''
  let banks = ''
  let water = ''
  for (const { name, canal, width, course } of courses(noise)) {
    if (canal) {
      banks += `<path d="${lineThrough(course)}" stroke="#4b7480" stroke-width="1.1" stroke-dasharray="3 1.6"/>`
      continue
    }
    const isYellow = name.startsWith('黄河')
    for (let i = 0; i < course.length - 1; i += 3) {
      const stretch = lineThrough(course.slice(i, i + 5))
      const wide = 0.5 + (width - 0.5) * Math.sqrt(i / course.length)
      dark += `<path d="${stretch}" stroke-width="${short(wide * 0.8)}"/>`
      banks += `<path d="${stretch}" stroke="${isYellow ? '#8a5a1c' : '#2f5e70'}" stroke-width="${short(wide + 0.9)}"/>`
      water += `<path d="${stretch}" stroke="${isYellow ? '#d9a441' : '#7fa9ae'}" stroke-width="${short(Math.max(0.35, wide - 0.1))}"/>`
    }
  }
  return `<g fill="none" stroke-linecap="round" stroke-linejoin="round">
    <g clip-path="url(#land)" stroke="#587079" stroke-opacity=".75">${dark}</g><g clip-path="url(#lit)">${banks}${water}</g></g>`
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
