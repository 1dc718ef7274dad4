import { marked } from '../marks'
import { southernScenario } from './south'

// What the enemy beyond the wall calls his realm.

export const isQing = (): boolean => marked('qing')
export const jinName = (): string => (isQing() || southernScenario() ? '清' : '后金')
