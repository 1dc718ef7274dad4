export const ZUDO = '祖道'
export const DIRA = '帝赉'
