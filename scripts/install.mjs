import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'

const root = new URL('..', import.meta.url).pathname

/** Installs the packages when there are none yet, or when the lock file has changed since. Ends if Node is too old. */
export function installPackages() {
  if (Number(process.versions.node.split('.')[0]) < 20) {
    console.error(`Node ${process.version} is too old for the app. README.md says which version you need.`)
    process.exit(1)
  }
  const lockFile = readFileSync(`${root}package-lock.json`, 'utf8')
  const installed = `${root}node_modules/.package-lock.json`
  if (existsSync(installed) && hasSameVersions(lockFile, readFileSync(installed, 'utf8'))) return
  console.log('Installing packages (a minute or two, once) ...')
  const result = spawnSync('npm', ['ci', '--no-fund', '--no-audit', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
  })
  if (result.status !== 0) {
    console.error('npm could not install the packages; see above.')
    process.exit(1)
  }
}

function hasSameVersions(lockFile, installed) {
  const { packages: expected } = JSON.parse(lockFile)
  const { packages: present } = JSON.parse(installed)
  return Object.entries(expected).every(
    ([path, { version, optional }]) => !path || optional || present[path]?.version === version,
  )
}
