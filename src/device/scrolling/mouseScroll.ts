interface Drag {
  row: HTMLElement
  from: number
  left: number
  moved: boolean
}

/** Below this a press stays a press. */
const SLACK = 6
const SETTLE = 400

const scrollsSideways = (node: Element) =>
  node.scrollWidth > node.clientWidth + 1 && /auto|scroll/.test(getComputedStyle(node).overflowX)

function rowAround(target: EventTarget | null) {
  let node = target instanceof Element ? target : null
  while (node && !scrollsSideways(node)) node = node.parentElement
  return node as HTMLElement | null
}

const pagesOf = (row: HTMLElement) =>
  [...(row.firstElementChild?.children ?? [])].filter(
    (page): page is HTMLElement => getComputedStyle(page).scrollSnapAlign === 'start',
  )
const placeOf = (page: HTMLElement, row: HTMLElement) =>
  page.offsetLeft - (Number.parseFloat(getComputedStyle(row).scrollPaddingLeft) || 0)

/** Where a row of pages comes to rest next to `left`; any other row stays where it is. */
function restOf(row: HTMLElement, left: number) {
  const rests = pagesOf(row).map((page) => placeOf(page, row))
  return rests.reduce((best, rest) => (Math.abs(rest - left) < Math.abs(best - left) ? rest : best), rests[0] ?? left)
}

/** Rows are swiped on a phone. With a mouse they are dragged; else what lies beyond the edge could not be reached. */
export function installMouseScroll() {
  let drag: Drag | undefined

  document.addEventListener('pointerdown', ({ pointerType, button, target, clientX }) => {
    const row = pointerType === 'mouse' && button === 0 ? rowAround(target) : null
    drag = row ? { row, from: clientX, left: row.scrollLeft, moved: false } : undefined
  })

  document.addEventListener('pointermove', ({ clientX }) => {
    if (!drag) return
    const distance = clientX - drag.from
    if (!drag.moved && Math.abs(distance) < SLACK) return
    if (!drag.moved) {
      drag.moved = true
      drag.row.style.scrollSnapType = 'none'
      document.body.style.userSelect = 'none'
    }
    drag.row.scrollLeft = drag.left - distance
  })

  const end = () => {
    if (!drag) return
    const { row, moved } = drag
    drag = undefined
    if (!moved) return
    document.body.style.userSelect = ''
    // Not `scrollTo`: the scroll view has put its own in that place.
    row.scroll({ left: restOf(row, row.scrollLeft), behavior: 'smooth' })
    setTimeout(() => {
      row.style.scrollSnapType = ''
    }, SETTLE)
    // The click that follows belongs to the drag, not to the card under the mouse.
    const swallow = (event: Event) => {
      event.stopPropagation()
      event.preventDefault()
    }
    document.addEventListener('click', swallow, { capture: true, once: true })
    setTimeout(() => document.removeEventListener('click', swallow, { capture: true }))
  }
  document.addEventListener('pointerup', end)
  document.addEventListener('pointercancel', end)

  // The snapping would keep a page that the keyboard has reached half beyond the edge.
  document.addEventListener('focusin', ({ target }) => {
    const row = target instanceof Element && target.matches(':focus-visible') ? rowAround(target) : null
    const page = row && pagesOf(row).find((one) => one.contains(target as Element))
    if (page) row.scroll({ left: placeOf(page, row), behavior: 'smooth' })
  })
}
