// Installs what the project needs when it is missing or out of date, so that each command works on a fresh clone.
import { execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'

const [major = 0, minor = 0] = process.versions.node.split('.').map(Number)
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`要 Node 20.19 或更新，这里是 ${process.versions.node}。`)
  process.exit(1)
}
const installed = 'node_modules/.package-lock.json'
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs) {
  console.log('npm ci …')
  execSync('npm ci --include=dev --no-audit --no-fund', { stdio: 'inherit' })
}
