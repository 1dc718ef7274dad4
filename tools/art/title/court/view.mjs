// What the emperor sees from his seat in the gate: metres become points of the picture. x to the right, y up from the
// court's pavement, z away from him.
export const WIDE = 1600
export const HIGH = 900
export const HORIZON = 326
const EYE = 4
const LENS = 1150

export const scale = (z) => LENS / z
export const at = (x, y, z) => [WIDE / 2 + (x * LENS) / z, HORIZON + ((EYE - y) * LENS) / z]
