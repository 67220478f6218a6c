// What `tap_around.mjs` runs in the page. Each function goes there alone, without anything around it.
// biome-ignore-all lint/performance/useDomNodeTextContent: what can't be seen doesn't count.

/** Counts in `window.changes` what a person could notice. */
export function watchChanges() {
  window.changes = 0
  const count = () => window.changes++
  const all = { attributes: true, characterData: true, childList: true, subtree: true }
  const watch = (root) => {
    new MutationObserver(count).observe(root, all)
    for (const type of ['scroll', 'input', 'invalid', 'play', 'pause'])
      root.addEventListener(type, count, true)
  }
  watch(document)
  // The phone's own sheets.
  const attach = Element.prototype.attachShadow
  Element.prototype.attachShadow = function (init) {
    const root = attach.call(this, init)
    watch(root)
    return root
  }
}

/** Whatever a finger hits and something listens to, each with a point for the finger. */
export function findTargets() {
  const grid = 10
  const selector =
    'button, a[href], label, summary, input, textarea, select, [contenteditable="true"], [role="tab"]'
  // A choice that stands, the ground under a layer and a link that a user wrote may do nothing, as may the initial of a
  // section that is on top already.
  const still = `[aria-selected="true"], [aria-current], [aria-pressed="true"], [role="radio"][aria-checked="true"],
    [type="radio"]:checked, [data-barrier], [class*="_html_"] *`
  const field = 'input:not([type="checkbox"], [type="radio"]), textarea, [contenteditable="true"]'
  const reactProps = (element) => {
    const key = Object.keys(element).find((name) => name.startsWith('__reactProps'))
    return key ? element[key] : {}
  }
  // What a user wrote listens only for its links, and a page's title opens something to those who know.
  const hears = (element) => reactProps(element).onClick && !element.matches('[class*="_html_"], h1 *')
  const hitAt = (x, y) => {
    let hit = document.elementFromPoint(x, y)
    while (hit?.shadowRoot) hit = hit.shadowRoot.elementFromPoint(x, y)
    return hit
  }
  const points = new Map()
  for (let y = grid / 2; y < innerHeight; y += grid) {
    for (let x = grid / 2; x < innerWidth; x += grid) {
      let hit = hitAt(x, y)
      while (hit && !hit.matches(selector) && !hears(hit)) hit = hit.parentElement
      if (!hit) continue
      // A label and its field are one thing.
      hit = hit.control ?? hit
      points.set(hit, [...(points.get(hit) ?? []), { x, y }])
    }
  }
  const path = location.pathname
  return [...points]
    .filter(([element]) => !element.matches(':disabled, [aria-disabled="true"]'))
    .map(([element, hits]) => {
      const title = element.innerText || element.labels?.[0]?.innerText
      const text = (element.ariaLabel || title || '').replace(/\s+/g, ' ').trim()
      const kind = `${element.localName}.${element.className}`
      // Rows of a list are one thing, whatever they say.
      const name = text.length <= 8 ? text.replace(/\d+/g, '#') : ''
      return {
        ...hits[Math.floor(hits.length / 2)],
        key: `${path} ${kind} ${name}`,
        label: text.slice(0, 24) || kind,
        isTab: hits[0].y > innerHeight - 60,
        isBack: /^返回|^Back/.test(element.ariaLabel ?? ''),
        isField: element.matches(field),
        isStill: element.matches(still) || /^[A-Z]$/.test(text),
      }
    })
}

/** What no screen should ever show. */
export function readScreen() {
  const text = document.body.innerText
  const frame = [...document.querySelectorAll('header, [role="tablist"]')].map((bar) => bar.innerText)
  const shown = frame.reduce((rest, bar) => rest.replace(bar, ''), text).trim()
  const hasPicture = [...document.querySelectorAll('iframe, canvas, video, img')].some(
    (element) => element.checkVisibility({ visibilityProperty: true }) && element.clientHeight > 40,
  )
  const sheet = [...document.querySelectorAll('body > div')].some(({ shadowRoot }) =>
    shadowRoot?.querySelector('dialog'),
  )
  const faults = []
  const wrong =
    /.{0,20}(\b(null|NaN|undefined|Infinity)\b|\[object|Invalid Date|\$\{|\{\d\}|No route defined|重试|重試).{0,20}/
  const word = wrong.exec(text)
  if (word) faults.push(['Words that nobody should read', word[0]])
  const key = /\b[a-z]+[A-Z][a-z]+[A-Z]\w+\b/.exec(text)
  if (key) faults.push(['A raw key', key[0]])
  // What scrolls down and also sideways. A row that only does the latter means it.
  const isWide = (element) => {
    const { overflowX, overflowY } = getComputedStyle(element)
    const scrollsBoth = [overflowX, overflowY].every((overflow) => /auto|scroll/.test(overflow))
    return (
      element.scrollWidth > element.clientWidth + 1 &&
      (element === document.scrollingElement ||
        (scrollsBoth && element.scrollHeight > element.clientHeight + 1)) &&
      element.checkVisibility({ visibilityProperty: true })
    )
  }
  const wide = [document.scrollingElement, ...document.querySelectorAll('body *')].find(isWide)
  if (wide) faults.push(['It scrolls sideways', `${wide.localName}.${wide.className}`])
  return { isEmpty: !shown && !hasPicture && !sheet, faults }
}
