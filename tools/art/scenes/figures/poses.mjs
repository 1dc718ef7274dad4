// How a body stands: joints as [x, y], in heights of the person, y upwards, facing right. The second of each pair of
// limbs is the far one. Mirror with `facing: -1`.
export const POSES = {
  stand: { hip: [0, 0.5], neck: [0.01, 0.83], hands: [[0.08, 0.5], [-0.05, 0.5]], knees: [[0.03, 0.26], [-0.04, 0.26]], feet: [[0.05, 0], [-0.05, 0]] },
  walk: { hip: [0, 0.49], neck: [0.05, 0.82], hands: [[0.16, 0.56], [-0.12, 0.52]], knees: [[0.12, 0.27], [-0.04, 0.25]], feet: [[0.17, 0], [-0.2, 0.04]] },
  /** under a load on the shoulder, one hand holding it */
  carry: { hip: [-0.01, 0.47], neck: [0.06, 0.78], hands: [[0.13, 0.82], [-0.1, 0.52]], knees: [[0.13, 0.27], [-0.05, 0.23]], feet: [[0.15, 0], [-0.2, 0.03]] },
  /** leaning back against a rope that leads to the right */
  haul: { hip: [-0.12, 0.37], neck: [-0.33, 0.66], hands: [[0.06, 0.57], [-0.02, 0.55]], knees: [[0.07, 0.28], [-0.02, 0.2]], feet: [[0.2, 0.0], [0.05, 0]] },
  /** the whole weight against something */
  push: { hip: [-0.1, 0.44], neck: [0.16, 0.68], hands: [[0.38, 0.62], [0.36, 0.5]], knees: [[0.06, 0.26], [-0.2, 0.22]], feet: [[0.0, 0], [-0.42, 0.01]] },
  point: { hip: [0, 0.5], neck: [0.02, 0.83], hands: [[0.34, 0.82], [-0.08, 0.5]], knees: [[0.05, 0.26], [-0.05, 0.26]], feet: [[0.08, 0], [-0.07, 0]] },
  run: { hip: [0, 0.48], neck: [0.13, 0.78], hands: [[0.28, 0.64], [-0.12, 0.6]], knees: [[0.18, 0.32], [-0.08, 0.24]], feet: [[0.22, 0.06], [-0.32, 0.12]] },
  kneel: { hip: [-0.08, 0.2], neck: [0.06, 0.52], hands: [[0.2, 0.22], [0.14, 0.22]], knees: [[0.14, 0.03], [0.08, 0.03]], feet: [[-0.18, 0.03], [-0.2, 0.03]] },
  prostrate: { hip: [-0.16, 0.22], neck: [0.16, 0.17], hands: [[0.36, 0.02], [0.33, 0.03]], knees: [[0.02, 0.03], [-0.02, 0.03]], feet: [[-0.26, 0.04], [-0.28, 0.04]] },
  dig: { hip: [-0.06, 0.46], neck: [0.14, 0.7], hands: [[0.26, 0.42], [0.16, 0.52]], knees: [[0.08, 0.25], [-0.08, 0.24]], feet: [[0.14, 0], [-0.2, 0]] },
}
