// How metres become points of the picture. We look straight ahead and shift the picture up or down, as one does with
// a tall building: so walls and pillars stay upright.

/**
 * @param {object} view
 * @param {number[]} view.eye where we stand, [x, y, z]
 * @param {number} [view.turn] degrees to the left
 * @param {number} view.lens points a metre takes at a distance of one metre
 * @param {number} view.horizon height of the eye in the picture
 * @param {number} [view.middle] the point straight ahead
 */
export function look({ eye, turn = 0, lens, horizon, middle = 600 }) {
  const a = (turn * Math.PI) / 180
  const [c, s] = [Math.cos(a), Math.sin(a)]
  /** as seen from the eye: to the right, up, away */
  const from = (x, y, z) => [(x - eye[0]) * c + (z - eye[2]) * s, y - eye[1], -(x - eye[0]) * s + (z - eye[2]) * c]
  return {
    eye, lens, horizon, middle, c, s, from,
    /** the point of the picture for a place, and how far away it is */
    at: ([x, y, z]) => {
      const [right, up, away] = from(x, y, z)
      return [middle + (lens * right) / away, horizon - (lens * up) / away, away]
    },
    /** points to a metre there */
    scale: (place) => lens / from(...place)[2],
    /** the place on the ground (or at a height) under a point of the picture */
    ground: (px, py, height = 0) => {
      const away = (lens * (eye[1] - height)) / (py - horizon)
      const right = ((px - middle) * away) / lens
      return [eye[0] + right * c - away * s, height, eye[2] + right * s + away * c]
    },
  }
}
