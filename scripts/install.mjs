import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'

const root = new URL('..', import.meta.url).pathname

/** Installs the packages when there are none yet, or when the lock file has changed since. */
export function installPackages() {
  const wanted = readFileSync(`${root}package-lock.json`, 'utf8')
  const installed = `${root}node_modules/.package-lock.json`
  if (existsSync(installed) && sameVersions(wanted, readFileSync(installed, 'utf8'))) return
  console.log('Installing packages (a minute or two, once) ...')
  const done = spawnSync('npm', ['ci', '--no-fund', '--no-audit', '--loglevel=error'], { cwd: root, stdio: 'inherit' })
  if (done.status !== 0) {
    console.error('npm could not install the packages; see above.')
    process.exit(1)
  }
}

function sameVersions(wanted, installed) {
  const { packages: want } = JSON.parse(wanted)
  const { packages: have } = JSON.parse(installed)
  return Object.entries(want).every(
    ([path, { version, optional }]) => !path || optional || have[path]?.version === version,
  )
}
