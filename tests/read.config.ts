import config from '../vite.config.ts'

// Debates for reading aloud: `npm run read -- dis_shui`. Part of an id reads all that hold it, and SEED=… another cast.
const ASKED = process.argv[process.argv.indexOf('-t') + 1] ?? ''
export default {
  ...config,
  test: { ...config.test, include: ['tests/read.ts'], env: { ASKED }, disableConsoleIntercept: true, reporters: ['dot'] },
}
