// Installs what the project needs when it is missing or out of date, so that each command works on a fresh clone.
import { execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'

const installed = 'node_modules/.package-lock.json'
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs) {
  console.log('npm ci …')
  execSync('npm ci --include=dev --no-audit --no-fund', { stdio: 'inherit' })
}
