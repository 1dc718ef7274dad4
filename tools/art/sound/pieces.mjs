// Music and effects.
import { readFileSync } from 'node:fs'
import { readScore } from './score.mjs'
export const scoreOf = (key) => readScore(readFileSync(new URL(`./scores/${key}.txt`, import.meta.url), 'utf8'))
export const pieces = () => []
