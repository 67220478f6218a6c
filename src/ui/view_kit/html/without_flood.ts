/** These elements go on in the next paragraph unless the author closes them. */
const marks = 'a b big code em font i nobr s small strike strong tt u'.split(' ')

/** A long article comes to 10,000. */
const mostRepeats = 50_000

/**
 * A browser repeats every open mark in each new paragraph. So a few kilobytes with hundreds of open marks become
 * hundreds of thousands of elements, which freeze the phone. Such a text loses its tags. This must happen before
 * anything parses it, since the parsing alone takes most of the time.
 */
export function withoutFlood(html: string): string {
  /** For each mark, because the end of one that isn't open closes no other. */
  const open = new Map(marks.map((mark) => [mark, 0]))
  let allOpen = 0
  let repeats = 0
  for (const [, slash, tag] of html.matchAll(/<(\/?)([a-z][a-z0-9]*)/gi)) {
    const mark = tag!.toLowerCase()
    const count = open.get(mark)
    if (count !== undefined && (!slash || count > 0)) {
      const change = slash ? -1 : 1
      open.set(mark, count + change)
      allOpen += change
    }
    repeats += allOpen
    if (repeats > mostRepeats) return html.replace(/<[^>]*>?/g, ' ')
  }
  return html
}
