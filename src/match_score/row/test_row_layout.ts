/** With a smaller gap, in pixels, two texts look like one. */
const leastGap = 2
/**
 * The smallest size of text that can be read, in pixels. Only the name of the league may be smaller, because it gives
 * way first.
 */
const leastSize = 7

const badgeGap = 3

interface Shown {
  text: string
  box: DOMRect
}

/** The visible part of a text, without what other elements in the row cut off. */
function boxOf(node: Node, row: Element): DOMRect {
  const range = document.createRange()
  range.selectNodeContents(node)
  let { left, right, top, bottom } = range.getBoundingClientRect()
  for (let around = node.parentElement!; around !== row; around = around.parentElement!) {
    if (getComputedStyle(around).overflowX === 'visible') continue
    const edge = around.getBoundingClientRect()
    left = Math.max(left, edge.left)
    right = Math.min(right, edge.right)
    top = Math.max(top, edge.top)
    bottom = Math.min(bottom, edge.bottom)
  }
  return new DOMRect(left, top, right - left, bottom - top)
}

function textsOf(row: Element): Node[] {
  const walker = document.createTreeWalker(row, NodeFilter.SHOW_TEXT)
  const texts: Node[] = []
  while (walker.nextNode()) if (walker.currentNode.textContent!.trim()) texts.push(walker.currentNode)
  return texts
}

/** Whether two texts belong together, like the parts of "2:1" or "+1". Such texts stand in one element. */
const areOne = (one: Node, other: Node) =>
  one.parentElement!.contains(other) || other.parentElement!.contains(one)

const isRanking = (text: string) => /^\[.*\]$/.test(text)

const isCutOff = (element: Element) => element.scrollWidth > element.clientWidth

/**
 * The texts of a row that users can't read, because they are cut off, too small, outside of the row, or too close to
 * each other. A ranking may be missing, and has to be before the name of its team is cut off.
 */
export function faultsOf(row: Element, mayBeTiny: readonly string[]): string[] {
  const faults: string[] = []
  const frame = row.getBoundingClientRect()
  const seen: (Shown & { node: Node })[] = []
  for (const node of textsOf(row)) {
    const text = node.textContent!.trim()
    const box = boxOf(node, row)
    const size = Number.parseFloat(getComputedStyle(node.parentElement!).fontSize)
    const isMissing = box.width < 2 || box.height < 4
    if (isRanking(text)) {
      if (isMissing) continue
      const name = node.parentElement!.parentElement!.firstElementChild!
      if (isCutOff(node.parentElement!) || isCutOff(name))
        faults.push(`${name.textContent} ${text} is cut off`)
    }
    if (isMissing) faults.push(`${text} can't be seen`)
    if (size < leastSize && !mayBeTiny.includes(text)) faults.push(`${text} is ${size} px small`)
    if (box.left < frame.left || box.right > frame.right) faults.push(`${text} leaves the row`)
    for (const other of seen) {
      const isBeside = box.top < other.box.bottom - 1 && other.box.top < box.bottom - 1
      const gap = Math.max(box.left - other.box.right, other.box.left - box.right)
      if (isBeside && gap < leastGap && !areOne(node, other.node))
        faults.push(`${other.text} and ${text} are ${gap.toFixed(1)} px apart`)
    }
    seen.push({ text, box, node })
  }
  for (const badge of row.querySelectorAll('[data-kind]')) {
    const [one, other] = [badge, badge.previousElementSibling!].map((part) => part.getBoundingClientRect())
    const gap = Math.max(one!.left - other!.right, other!.left - one!.right)
    if (Math.abs(gap - badgeGap) > 0.5) faults.push(`a badge is ${gap.toFixed(1)} px from its team`)
  }
  return faults
}
