#!/usr/bin/env node
// Prints what the first visitor downloads, each feature's own download, and the time to the first usable screen on a
// processor slowed four times. `npm run measure -- DIR` takes a finished web build instead of making one.
import { spawnSync } from 'node:child_process'
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { basename, join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { installPackages } from './install.mjs'
import { freePort, start, stopAll, waitFor } from './processes.mjs'

installPackages()
const { launchBrowser, PHONE } = await import('./browser.mjs')

const root = new URL('..', import.meta.url).pathname
const place = mkdtempSync(join(tmpdir(), 'rodana-measure-'))
process.on('exit', () => rmSync(place, { recursive: true, force: true }))

const build = process.argv[2] ?? place
if (!process.argv[2]) {
  const made = spawnSync('npx', ['expo', 'export', '-p', 'web', '--output-dir', build], {
    cwd: root,
    env: { ...process.env, CI: '1', EXPO_PUBLIC_API_URL: 'same-origin' },
    encoding: 'utf8',
  })
  if (made.status !== 0) {
    console.error(made.stdout + made.stderr)
    process.exit(1)
  }
}

const kilobytes = (bytes) => `${(bytes / 1024).toFixed(0).padStart(5)} KB`
const html = readFileSync(join(build, 'index.html'), 'utf8')
const scripts = readdirSync(build, { recursive: true }).filter((name) => name.endsWith('.js'))
const sizes = scripts.map((name) => ({
  name: basename(name).replace(/-[0-9a-f]{20,}/, ''),
  size: gzipSync(readFileSync(join(build, name)), { level: 9 }).length,
  atStart: html.includes(basename(name)),
}))
const total = (rows) => rows.reduce((sum, { size }) => sum + size, 0)
const first = sizes.filter(({ atStart }) => atStart)
const later = sizes.filter(({ atStart }) => !atStart).sort((one, other) => other.size - one.size)

console.log(`Start download   ${kilobytes(total(first))} gzipped (at most 400)`)
console.log(`Loaded later     ${kilobytes(total(later))} in ${later.length} downloads`)
for (const { name, size } of later.slice(0, 40)) console.log(`  ${kilobytes(size)}  ${name}`)

const port = await freePort(4300)
const address = `http://localhost:${port}`
const server = start('npx', ['tsx', 'demo/server.ts'], {
  cwd: root,
  env: { ...process.env, PORT: String(port), WEB_BUILD: build },
})
if (!(await waitFor(address, 30, server))) throw new Error('The demo backend did not start.')

const browser = await launchBrowser()
const times = []
for (let run = 0; run < 5; run++) {
  const page = await browser.newPage(PHONE)
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  await page.goto(address, { waitUntil: 'commit' })
  await page.waitForFunction(() => document.querySelector('[role="button"], button, input'), null, { timeout: 60_000 })
  times.push(await page.evaluate(() => performance.now()))
  await page.close()
}
await browser.close()
stopAll()
times.sort((one, other) => one - other)
console.log(`First usable screen ${(times[2] / 1000).toFixed(2)} s on a processor slowed four times (at most 1.50)`)
