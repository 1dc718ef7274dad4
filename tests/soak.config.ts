import config from '../vite.config.ts'

// The long games: `npm run soak`. Everything else is as in the tests.
export default { ...config, test: { ...config.test, include: ['tests/soak.ts'], testTimeout: 600_000 } }
