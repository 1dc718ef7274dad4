import { S } from '../state'

/** Lives are written for the first emperor of the run. Under the next one they name him, and whom he followed. */
export const retold = (life: string): string => (S.generation ? life.replace(/先帝/g, '熹庙').replace(/今上/g, '崇祯天子') : life)
