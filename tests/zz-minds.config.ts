import config from '../vite.config'
export default { ...config, test: { ...config.test, include: ['tests/zz-minds-soak.ts'], testTimeout: 600_000 } }
