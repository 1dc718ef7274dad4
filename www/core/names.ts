export const DAV = 'dav'
export const ZUDO = 'zudo'
export const DIRA = 'dira'
