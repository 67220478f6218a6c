/*
 * Runs the editor in a browser and compares the HTML that it reports with the HTML that went in. A
 * helper opens an editor with a mocked upload, and the tests type, paste or insert pictures and
 * then read the latest text given to `onChanged`. The two tables at the end check the functions
 * for blank and plain texts without an editor.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { url } from '#/core/http/server_url.ts'
import { TopicEditor } from '#/forum/publish/editor/topic_editor.ts'
import { type EditedText, isBlankHtml, plainTextOf } from '#/forum/publish/editor/topic_html.ts'

/**
 * Begins with the address of the picture server, which is how the editor recognises its own
 * pictures.
 */
const ownPicture = `${url(HttpRequestUrlType.pic)}/forum/31.png`
const foreignPicture = 'https://elsewhere.example/1.png'
/**
 * Has the same attributes in the same order as the converter writes them, since the tests compare
 * whole strings.
 */
const pictureOf = (src: string) => `<img style="max-width: 100%; object-fit: contain" src="${src}"/>`

function openEditor(html: string, formats?: string[]) {
  const place = document.body.appendChild(document.createElement('div'))
  onTestFinished(() => place.remove())
  const onChanged = vi.fn<(length: number, text?: EditedText) => void>()
  const upload = vi.fn<(picture: File) => Promise<string | undefined>>().mockResolvedValue(ownPicture)
  const editor = new TopicEditor(place, { html, hint: 'write', formats, upload, onChanged })
  const field = place.querySelector<HTMLElement>('.ql-editor')!
  return {
    editor,
    field,
    upload,
    onChanged,
    // Undefined until the first change, because the call at the start carries no text.
    htmlNow: () => onChanged.mock.lastCall![1]?.html,
    paste(pasted: string, ...files: File[]) {
      field.focus()
      const clipboardData = new DataTransfer()
      if (pasted) clipboardData.setData('text/html', pasted)
      for (const file of files) clipboardData.items.add(file)
      // The browser inserts nothing for an event made by a script, so whatever appears comes from
      // the editor's own handler.
      field.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
    },
  }
}

test.each([
  ['indents and lines', '<p>\u3000\u3000第一段</p><p><br/></p><p>第二段</p>'],
  ['several blanks', '<p>\u00a0a\u00a0 b</p>'],
  ['sizes and colours', '<p><span style="color:#ff0000;font-size:20px">大</span>小</p>'],
  [
    'a link and a foreign picture',
    `<p><a href="https://a.example/">a</a></p><p>${pictureOf(foreignPicture)}</p>`,
  ],
  ['a list', '<ul><li>a</li><li>b</li></ul>'],
])('a text keeps its %s when something is typed at its end', async (_, html) => {
  // The letter goes into an extra paragraph, so the HTML of the case itself stays untouched. Any
  // change converts the whole text, though, so a lost format would show up.
  const { field, htmlNow, onChanged } = openEditor(`${html}<p>end</p>`)
  expect(onChanged.mock.lastCall![1]).toBeUndefined()
  field.focus()
  getSelection()!.selectAllChildren(field.lastElementChild!)
  getSelection()!.collapseToEnd()
  await userEvent.keyboard('!')
  await expect.poll(htmlNow).toBe(`${html}<p>end!</p>`)
})

test('pictures of other sites aren’t pasted, our own are, and pictures from the phone are uploaded first', async () => {
  // Pictures are the only format allowed here, which is why the bold "a" comes out plain.
  const { paste, htmlNow, upload } = openEditor('', ['image'])
  paste(
    `<b>a</b>${pictureOf(foreignPicture)}<img src="data:image/png;base64,iVBORw0KGgo=">${pictureOf(ownPicture)}`,
  )
  await expect.poll(htmlNow).toBe(`<p>a${pictureOf(ownPicture)}</p>`)
  paste('', new File(['x'], 'x.png', { type: 'image/png' }))
  await expect.poll(() => upload).toHaveBeenCalledOnce()
  // A line break follows each inserted picture. Together with the one that always ends the text,
  // it makes the empty paragraph.
  await expect.poll(htmlNow).toBe(`<p>a${pictureOf(ownPicture)}${pictureOf(ownPicture)}</p><p><br/></p>`)
})

test('a picture goes to the last position of the cursor, or to the end if there was none', async () => {
  const { editor, field, htmlNow, upload } = openEditor('<p>ab</p>')
  const picture = new File([], '')
  // There has been no cursor yet. The text has length 3 with its final line break, so the picture
  // goes to index 2, right after "b".
  await editor.insertPictures([picture])
  expect(htmlNow()).toBe(`<p>ab${pictureOf(ownPicture)}</p><p><br/></p>`)
  expect(document.activeElement).not.toBe(field)

  field.focus()
  // Puts the cursor before "a". The typed "x" then moves it to index 1, where the next picture
  // must go. The line break after that picture pushes "ab" into a new paragraph.
  getSelection()!.collapse(field.querySelector('p')!.firstChild, 0)
  await userEvent.keyboard('x')
  const other = document.body.appendChild(document.createElement('input'))
  onTestFinished(() => other.remove())
  // The browser reports a moved cursor with a delay. The editor has to learn of it before the
  // other field takes the focus.
  await new Promise((resolve) => setTimeout(resolve, 50))
  other.focus()
  await editor.insertPictures([picture])
  expect(htmlNow()).toMatch(/^<p>x<img [^>]*><\/p><p>ab<img/)

  // Stands for a failed upload, which must leave the text as it was.
  upload.mockResolvedValue(undefined)
  const before = htmlNow()
  await editor.insertPictures([picture])
  expect(htmlNow()).toBe(before)
})

// Wide blanks and `&nbsp;` count as nothing, but a picture without any text is content.
test.each([
  ['', true],
  ['<p><br/></p>', true],
  ['<p>&nbsp;\u3000</p>', true],
  ['<p>a</p>', false],
  ['<p><img src="a"/></p>', false],
])('%j is blank: %s', (html, isBlank) => expect(isBlankHtml(html)).toBe(isBlank))

// A line break in the source right after `<br>` is dropped, or one break would become two. The
// second case keeps the indent and loses the break after the last paragraph.
test.each([
  ['主胜<br>\n稳胆 &lt;3', '主胜\n稳胆 <3'],
  ['<p>a</p><p>\u3000b</p>', 'a\n\u3000b'],
])('%j as a plain text', (html, text) => expect(plainTextOf(html)).toBe(text))
