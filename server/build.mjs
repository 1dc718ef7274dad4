// Writes the folder to deploy: the function as one file, its settings, and the collection with its rules and indexes.
import { cpSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { build } from 'vite'
import { isStarted } from '../tools/preview.mjs'

/** @param {string} name */
const here = (name) => fileURLToPath(new URL(name, import.meta.url))

export async function buildServer(folder = here('deploy')) {
  await build({
    configFile: false,
    logLevel: 'warn',
    build: {
      ssr: here('main.ts'),
      outDir: `${folder}/cloudfunctions/mzczAdReward`,
      emptyOutDir: true,
      target: 'es2019',
      // old runtimes know the module by its short name only
      rolldownOptions: { output: { format: 'cjs', entryFileNames: 'index.js', paths: { 'node:crypto': 'crypto' } } },
    },
  })
  cpSync(here('platform'), folder, { recursive: true })
  return folder
}

if (isStarted(import.meta.url)) console.log(`可部署：${await buildServer()}`)
