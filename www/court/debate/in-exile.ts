import { asHere, borrowsSeat } from '../../core/reign/in-exile'

// The debates also name the halls around the throne.

const PLACES: Readonly<Record<string, string>> = { 乾清宫: '行宫', 上天坛: '登坛' }
const WORDS = new RegExp(Object.keys(PLACES).join('|'), 'g')

export const saidHere = (text: string): string => asHere(borrowsSeat() ? text.replace(WORDS, (word) => PLACES[word]!) : text)
