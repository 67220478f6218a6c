import type { Obstacle } from '#/ui/view_kit/floating_aside/free_shift.ts'

/** Wider buttons, such as whole rows, can still be tapped beside what covers them. In pixels. */
const smallWidth = 100
const smallControls = 'button, a, [role=switch]'
/** The pages that the user has parked lie above all others, and would cover what floats on this one. */
export const parkedPages = '[data-parked-pages]'
const alwaysFree = `[role=tab], label:has(input), ${parkedPages}`
/** The header and the video of a match. The user looks at them as a whole, not only at their texts. */
const lookedAt = 'header, figure'
const odds = '[data-odds]'

/**
 * How bad it is to cover something. Controls come first, then what the user reads, and last odds and pictures, such as
 * adverts.
 */
export const weights = { control: 10_000, text: 100, picture: 1 }

function weightOf(element: Element, { width }: DOMRect): number {
  if (element.matches(alwaysFree)) return weights.control
  if (element.matches(smallControls)) return width <= smallWidth ? weights.control : 0
  if (element.matches(lookedAt)) return weights.text
  return element.matches('img') ? weights.picture : 0
}

/** What a floating thing could cover: everything in `root` whose box is in its reach, apart from `except`. */
export function obstaclesIn(
  root: Element,
  except: Element,
  isInReach: (box: DOMRect) => boolean,
): Obstacle[] {
  const found: Obstacle[] = []
  const range = document.createRange()
  const add = (element: Element, box: DOMRect, weight: number) => {
    if (weight > 0 && isInReach(box) && element.checkVisibility({ visibilityProperty: true }))
      found.push({ top: box.top, bottom: box.bottom, weight })
  }
  const search = (element: HTMLElement) => {
    if (element === except || element.inert) return
    const box = element.getBoundingClientRect()
    // Most of a list lies elsewhere. An element without a size may have children that have one.
    if (box.width * box.height > 0 && !isInReach(box)) return
    add(element, box, weightOf(element, box))
    for (const child of element.childNodes) {
      if (child instanceof HTMLElement) search(child)
      else if (child instanceof Text && child.data.trim()) {
        range.selectNode(child)
        add(element, range.getBoundingClientRect(), element.closest(odds) ? weights.picture : weights.text)
      }
    }
  }
  search(root as HTMLElement)
  return found
}
