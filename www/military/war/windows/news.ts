import { raise, type Scene, scenes } from '../../../core/shell/scene'

/** News of an army in the field: a notice would be gone with the next one. */
export const newsFrom = (title: string, words: string): void => void raise('war-news', title, words)

const news = (title: string, words: string): Scene => ({ tag: '军报', title, body: words, answers: [{ t: '知道了', closing: true }] })
scenes({ 'war-news': news })
