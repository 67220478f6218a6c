/**
 * The browser gets the text in pieces of this many letters. The elements that one piece can bring are made in a moment.
 */
const pieceLength = 200
/** Allows for elements that the browser adds without a tag in the text, such as the body and the parts of a table. */
const withoutTags = 100
/** Matches an element that stands in at least a hundred others. No author nests so many on purpose. */
const tooDeep = `${'* > '.repeat(100)}*`

/**
 * Until an author closes a mark such as `<b>`, browsers repeat it in each new paragraph. So a few kilobytes with
 * hundreds of open marks become hundreds of thousands of elements, which freeze the phone. Such a text loses its tags.
 *
 * Only the browser knows which marks are open, because the end of a mark may stand in a comment or in a table. So this
 * lets it read the text piece by piece, into a document that loads and runs nothing. The shortest tag has three
 * letters. If there are more elements than such tags could make, the browser repeats some. With a thousand marks open,
 * a single piece could take half a minute. So the reading also ends when elements stand too deep.
 */
export function withoutFlood(html: string): string {
  return isFlood(html) ? html.replace(/<[^>]*>?/g, ' ') : html
}

function isFlood(html: string): boolean {
  // Elements in a template could not be counted.
  if (/<template/i.test(html)) return true
  const page = document.implementation.createHTMLDocument()
  const elements = page.getElementsByTagName('*')
  page.open()
  for (let start = 0; start < html.length; start += pieceLength) {
    page.write(html.slice(start, start + pieceLength))
    if (elements.length > html.length / 3 + withoutTags || page.querySelector(tooDeep)) return true
  }
  return false
}
