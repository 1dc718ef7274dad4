import { cpSync } from 'node:fs'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  root: 'www',
  base: './',
  publicDir: false, // assets ship as they stand, see below
  server: { host: '127.0.0.1', port: 7100 },
  build: {
    outDir: '../tools/game',
    emptyOutDir: true,
    assetsDir: 'code',
    target: ['chrome83', 'safari14'], // phones of 2020
    cssTarget: ['chrome83', 'safari14'],
    modulePreload: { polyfill: false }, // both pages share a little code: the title asks for all it needs at once
    rolldownOptions: {
      input: ['index.html', 'zhanzhen.html'], // the game, and the battle on a page of its own
      // Chrome compiles a function when it is first called, which was half of what a quarter's end took. So it compiles the whole game
      // while the title is read, in the background; other browsers see a remark.
      output: { postBanner: ({ name }) => (name === 'game' ? '//# allFunctionsCalledOnLoad' : '') },
    },
    chunkSizeWarningLimit: 6000, // all rules and texts of the game are one piece, by choice
  },
  plugins: [
    {
      name: 'ship-assets',
      writeBundle: ({ dir }) => cpSync('www/assets', `${dir}/assets`, { recursive: true }),
    },
  ],
  test: {
    root: '.',
    include: ['tests/**/*.test.ts'],
    environment: 'happy-dom',
    environmentOptions: { happyDOM: { settings: { handleDisabledFileLoadingAsSuccess: true } } },
    setupFiles: ['tests/page.ts'],
    isolate: false,
    testTimeout: 120_000, // a busy machine is no fault of the game
    hookTimeout: 120_000,
    silent: 'passed-only',
    slowTestThreshold: 10_000,
    experimental: { fsModuleCache: true },
    reporters: ['default', './tools/tally.ts'],
  },
})
