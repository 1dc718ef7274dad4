// Serves the cloud function on this machine, for `npm run host app` and for trying it by hand.
import { fileURLToPath } from 'node:url'
import { runnerImport } from 'vite'
import { isStarted, notServed } from '../tools/preview.mjs'

export const PORT = 7101
/** What the function believes here; the deployed one has no such word to fall back on. */
export const SECRET = process.env.MZCZ_AD_SECRET || 'pretended'

if (isStarted(import.meta.url)) {
  const local = fileURLToPath(new URL('local.ts', import.meta.url))
  /** @type {{ module: typeof import('./local') }} */
  const { module } = await runnerImport(local, { configFile: false })
  await module.serveFunction(PORT, SECRET).catch(notServed(PORT))
  console.log(`mzczAdReward：http://127.0.0.1:${PORT}/`)
}
