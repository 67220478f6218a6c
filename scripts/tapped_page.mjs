// The functions that `tap_around.mjs` runs in the page. Each is sent there alone, so it can't use anything outside of
// it.
// biome-ignore-all lint/performance/useDomNodeTextContent: only text that can be seen counts.

/** Counts the changes of the page that a user could notice, in `window.changes`. */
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
  // The stand-ins for the phone's own dialogs are in shadow roots.
  const attach = Element.prototype.attachShadow
  Element.prototype.attachShadow = function (init) {
    const root = attach.call(this, init)
    watch(root)
    return root
  }
}

/** Finds everything that reacts to taps and isn't covered, each with a point to tap. */
export function findTargets() {
  const grid = 10
  const selector =
    'button, a[href], label, summary, input, textarea, select, [contenteditable="true"], [role="tab"]'
  // A tap on these may have no effect: what is chosen already, the ground under a dialog, and text that a user wrote.
  // The same goes for a letter that scrolls to a section which is at the top already.
  const still = `[aria-selected="true"], [aria-current], [aria-pressed="true"], [role="radio"][aria-checked="true"],
    [type="radio"]:checked, [data-barrier], [class*="_html_"] *`
  const field = 'input:not([type="checkbox"], [type="radio"]), textarea, [contenteditable="true"]'
  const reactProps = (element) => {
    const key = Object.keys(element).find((name) => name.startsWith('__reactProps'))
    return key ? element[key] : {}
  }
  // Two things have a listener though most taps on them do nothing. A text that a user wrote listens for taps on links,
  // and a page's title for the secret taps of developers.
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
      // A label and its field count as one target.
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
      // All rows of a list count as one target. So only short texts become part of the key.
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

/** Looks for what no screen should ever show, such as "undefined". Also tells whether the screen is empty. */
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
  // Finds what scrolls both down and sideways. If something only scrolls sideways, that is intended.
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
