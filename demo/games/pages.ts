import { html, raw } from 'hono/html'
import { readJsonBody } from '../server/checks'
import { page, pages } from '../server/pages'
import { endRound, memory, ROUND_SECONDS, startRound, type WebGame } from './webGames'

const STYLE = `
  html, body { height: 100% }
  body { display: flex; flex-direction: column; padding: 16px; user-select: none; -webkit-user-select: none; touch-action: manipulation }
  h1 { margin: 0 0 4px }
  p { margin: 0 0 12px; color: #606267 }
  #bar { display: flex; justify-content: space-between; font-weight: 600; margin-bottom: 12px }
  #field { position: relative; flex: 1; min-height: 300px; overflow: hidden; border-radius: 16px; background: linear-gradient(#dff3ff, #f4fbff 62%, #cfe8b4 62%) }
  #field img { position: absolute; width: 64px; height: 64px; object-fit: contain; -webkit-user-drag: none }
  #field > button { position: absolute; width: 84px; min-height: 84px; padding: 10px; background: none }
  #field > button img { position: static }
  #field .road { position: absolute; left: 0; right: 0; bottom: 0; height: 60px; background: #4a4d55 }
  #cover { position: absolute; inset: 0; display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 8px; padding: 24px; text-align: center; background: #ffffffb8; z-index: 2 }
  #cover button { max-width: 240px; margin-top: 8px }
  #cover strong { font-size: 28px; line-height: 1.2 }
`

/** The app's own back button lies over the corner of a page that has the whole screen. */
const FULL_SCREEN = 'h1 { padding-left: 40px }'

/** Script of all games. A round has a time limit; `gameKinds` holds what differs from game to game. */
const SCRIPT = `
  const field = document.getElementById('field'), cover = document.getElementById('cover')
  const left = document.getElementById('left'), score = document.getElementById('score')
  const image = (name) => Object.assign(new Image(), { src: '/pictures/' + name + '.webp', alt: '', draggable: false })
  const randomItem = (list) => list[Math.floor(Math.random() * list.length)]
  const moveTo = (item, x, y) => { item.style.left = x + 'px'; item.style.top = y + 'px' }
  let catches = 0, running = false
  const changeScore = (change) => { catches = Math.max(0, catches + change); score.textContent = catches }
  const send = async (path, body) => {
    const answer = await fetch(path, { method: 'POST', body: JSON.stringify(body) })
    if (!answer.ok) throw new Error(answer.status)
    return answer.json()
  }

  const gameKinds = {
    catch() {
      const show = () => {
        if (!running) return
        const isHazard = game.hazard && Math.random() < 0.25
        const item = document.createElement('button')
        item.setAttribute('aria-label', isHazard ? 'Jangan diketuk' : 'Tangkap')
        item.append(image(isHazard ? game.hazard : randomItem(game.pieces)))
        moveTo(item, Math.random() * (field.clientWidth - 84), Math.random() * (field.clientHeight - 84))
        item.onpointerdown = () => { item.remove(); changeScore(isHazard ? -2 : 1) }
        field.append(item)
        setTimeout(() => item.remove(), 1300)
        setTimeout(show, 480)
      }
      show()
    },
    aim() {
      const basket = image('game-piece-basket'), ball = image(randomItem(game.pieces))
      field.append(basket, ball)
      const startTime = performance.now()
      let falling = 0, x = 0
      const step = (now) => {
        if (!running) return
        const width = field.clientWidth - 64, bottom = field.clientHeight - 80
        const aim = width / 2 + Math.sin(now / 1700) * width / 3
        moveTo(basket, aim, bottom)
        if (!falling) x = (1 + Math.sin((now - startTime) / 620)) * width / 2
        const y = falling ? 20 + (now - falling) * 0.9 : 20
        moveTo(ball, x, y)
        if (y >= bottom - 20) { if (Math.abs(x - aim) < 46) changeScore(1); falling = 0 }
        requestAnimationFrame(step)
      }
      requestAnimationFrame(step)
      field.onpointerdown = () => { falling = falling || performance.now() }
    },
    ride() {
      const road = Object.assign(document.createElement('div'), { className: 'road' })
      const motor = image(game.pieces[0]), cone = image(game.hazard)
      motor.style.width = '96px'
      field.append(road, motor, cone)
      let jump = 0, x = field.clientWidth, hasHit = false, lastTime = performance.now()
      const step = (now) => {
        if (!running) return
        const ground = field.clientHeight - 100, t = (now - jump) / 700
        const height = jump && t < 1 ? 4 * 130 * t * (1 - t) : 0
        x -= (now - lastTime) * 0.26
        lastTime = now
        if (x < 90 && x > 10 && height < 36) hasHit = true
        motor.style.opacity = hasHit ? 0.4 : 1
        if (x < -64) { if (!hasHit) changeScore(1); hasHit = false; x = field.clientWidth + Math.random() * 80 }
        moveTo(motor, 24, ground - height)
        moveTo(cone, x, ground)
        requestAnimationFrame(step)
      }
      requestAnimationFrame(step)
      field.onpointerdown = () => { if (performance.now() - jump > 700) jump = performance.now() }
    },
  }

  const showCover = (title, text, button) => {
    cover.replaceChildren()
    const add = (tag, words) => cover.append(Object.assign(document.createElement(tag), { textContent: words }))
    add('strong', title)
    add('span', text)
    const startButton = Object.assign(document.createElement('button'), { textContent: button, onclick: play })
    cover.append(startButton)
    field.append(cover)
  }
  async function play() {
    cover.querySelector('button').disabled = true
    let round
    try {
      round = (await send('/pages/games/rounds', { key: game.key })).round
    } catch {
      return showCover('Belum bisa dimulai', 'Periksa koneksi internet kamu.', 'Coba lagi')
    }
    field.replaceChildren()
    field.onpointerdown = null
    catches = 0
    changeScore(0)
    running = true
    gameKinds[game.kind]()
    const endTime = Date.now() + game.seconds * 1000
    const clock = setInterval(() => {
      const secondsLeft = Math.max(0, Math.ceil((endTime - Date.now()) / 1000))
      left.textContent = secondsLeft
      if (secondsLeft) return
      clearInterval(clock)
      running = false
      finish(round)
    }, 200)
  }
  async function finish(round) {
    field.replaceChildren()
    try {
      const { coins, balance } = await send('/pages/games/rounds/' + round, { catches })
      showCover('+' + coins + ' Poin Game', 'Poin Game kamu sekarang ' + balance.toLocaleString('id-ID') + '.', 'Main lagi')
    } catch {
      showCover('Hasil belum terkirim', 'Periksa koneksi internet kamu.', 'Kirim lagi')
      cover.querySelector('button').onclick = () => finish(round)
    }
  }
  document.getElementById('start').onclick = play
`

const settings = (key: string, { kind, pieces, hazard }: WebGame) =>
  JSON.stringify({ key, kind, pieces, hazard, seconds: ROUND_SECONDS }).replace(/</g, '\\u003c')

pages.get('/games/:key', (c) => {
  const key = c.req.param('key')
  const game = memory.gameKeys.get(key)?.game
  if (!game) return page(c, 'Permainan tidak ditemukan', html`<p>Buka lagi permainannya dari aplikasi, ya.</p>`)
  return page(
    c,
    game.name,
    html`<style>
        ${raw(STYLE)} ${raw(game.kind === 'ride' ? FULL_SCREEN : '')}
      </style>
      <p>${game.rule}</p>
      <div id="bar"><span>Waktu: <span id="left">${ROUND_SECONDS}</span> detik</span><span>Skor: <span id="score">0</span></span></div>
      <div id="field">
        <div id="cover">
          <strong>Siap?</strong>
          <span>Setiap skor bernilai ${game.coins} Poin Game.</span>
          <button id="start">Mulai</button>
        </div>
      </div>
      <script>
        const game = ${raw(settings(key, game))}
        ${raw(SCRIPT)}
      </script>`,
  )
})

pages.post('/games/rounds', async (c) => {
  const round = startRound(String((await readJsonBody(c)).key))
  return round ? c.json({ round }) : c.json({}, 404)
})

pages.post('/games/rounds/:id', async (c) => {
  const result = endRound(c.req.param('id'), Number((await readJsonBody(c)).catches))
  return result ? c.json(result) : c.json({}, 409)
})
