#!/usr/bin/env node
// Prints what the first visitor downloads, each feature's own download, and two times on a processor slowed four
// times: to the first usable screen, and until a page of sixty components is open. `npm run measure -- DIR` takes a finished web build instead of making one.
import { spawnSync } from 'node:child_process'
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { SourceMap } from 'node:module'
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
  const made = spawnSync('npx', ['expo', 'export', '-p', 'web', '--source-maps', '--output-dir', build], {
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

/** The start's modules, one a line, each with its source. A build that was made without source maps tells nothing. */
const modules = scripts
  .filter((name) => html.includes(basename(name)) && existsSync(join(build, `${name}.map`)))
  .flatMap((name) => {
    const map = new SourceMap(JSON.parse(readFileSync(join(build, `${name}.map`), 'utf8')))
    const lines = readFileSync(join(build, name), 'utf8').split('\n')
    return lines.map((code, at) => ({ code, source: map.findEntry(at, code.length >> 1).originalSource ?? '' }))
  })
const zipped = (some) => gzipSync(some.map(({ code }) => code).join('\n'), { level: 9 }).length
const others = modules.filter(({ source }) => !/\/src\/ui\/|\/lucide-react-native\//.test(source))
if (modules.length) console.log(`Shared components${kilobytes(zipped(modules) - zipped(others))} of it (at most 60)`)

console.log(`Loaded later     ${kilobytes(total(later))} in ${later.length} downloads`)
for (const { name, size } of later.slice(0, 40)) console.log(`  ${kilobytes(size)}  ${name}`)

const port = await freePort(4300)
const address = `http://localhost:${port}`
const server = start('npx', ['tsx', 'demo/server/start.ts'], {
  cwd: root,
  env: { ...process.env, PORT: String(port), WEB_BUILD: build },
})
if (!(await waitFor(address, 30, server))) throw new Error('The demo backend did not start.')

const browser = await launchBrowser()
const middle = (times) => times.sort((one, other) => one - other)[Math.floor(times.length / 2)]
async function slowDown(page) {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
}

const times = []
for (let run = 0; run < 5; run++) {
  const page = await browser.newPage(PHONE)
  await slowDown(page)
  await page.goto(address, { waitUntil: 'commit' })
  await page.waitForFunction(() => document.querySelector('[role="button"], button, input'), null, { timeout: 60_000 })
  times.push(await page.evaluate(() => performance.now()))
  await page.close()
}
console.log(`First usable screen ${(middle(times) / 1000).toFixed(2)} s (at most 1.50)`)

const page = await browser.newPage(PHONE)
await page.goto(address)
await page.waitForFunction(() => globalThis.rodana?.currentRoute())
const person = await (await fetch(`${address}/demo/session/sari`, { method: 'POST' })).json()
await page.evaluate((given) => globalThis.rodana.signIn(given), person)
await page.goto(address)
await page.waitForFunction(() => globalThis.rodana?.currentRoute() === 'Landing')
await page.waitForTimeout(3000)
const isAt = (name) => page.waitForFunction((route) => globalThis.rodana.currentRoute() === route, name)
await page.evaluate(() => globalThis.rodana.open('ComponentColection'))
await isAt('ComponentColection')
await page.waitForTimeout(1000)
await slowDown(page)
const openings = []
// The first one also loads the gallery and doesn't count.
for (let run = 0; run < 8; run++) {
  const time = await page.evaluate(async () => {
    const from = performance.now()
    globalThis.rodana.open('ComponentContent', { type: 'Mixed' })
    // The first picture that shows the page counts, not the one after it.
    do await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)))
    while (!document.querySelector('[placeholder="nama@contoh.id"]'))
    return performance.now() - from
  })
  if (run) openings.push(time)
  await page.waitForTimeout(1000)
  await page.evaluate(() => history.back())
  await isAt('ComponentColection')
  await page.waitForTimeout(1000)
}
console.log(`Sixty components open in ${middle(openings).toFixed(0)} ms (at most 100)`)
await browser.close()
stopAll()
