// The ground under everything, as a sheet of small fields: what lies behind us is left out.

/** `area` is [x0, x1, z0, z1]; `height(x, z)` makes hills. */
export function land(world, [x0, x1, z0, z1], material, height = () => 0, cell = Math.max(2, (x1 - x0) / 80)) {
  const [across, down] = [Math.ceil((x1 - x0) / cell), Math.ceil((z1 - z0) / cell)]
  world.put({}, () =>
    world.bent(across, down, (s, t) => {
      const [x, z] = [x0 + (x1 - x0) * s, z0 + (z1 - z0) * t]
      return [x, height(x, z), z]
    }, material, { mark: (s, t) => [x0 + (x1 - x0) * s, z0 + (z1 - z0) * t] }),
  )
}
