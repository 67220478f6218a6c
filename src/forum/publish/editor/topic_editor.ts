import Quill, { Delta, Range } from 'quill'
import { SizeStyle } from 'quill/formats/size.js'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { url } from '#/core/http/server_url.ts'
import { KeepingClipboard } from '#/forum/publish/editor/keeping_clipboard.ts'
import { EditedText } from '#/forum/publish/editor/topic_html.ts'
import 'quill/dist/quill.core.css'

// By default, the editor only knows three font sizes and drops all others.
SizeStyle.whitelist = undefined
Quill.register({ 'modules/clipboard': KeepingClipboard, 'formats/size': SizeStyle }, true)

interface Options {
  /** The first text. All its pictures are kept, wherever they come from. */
  html: string
  hint: string
  /** The formats that the text may have, for example pictures. Undefined allows all. */
  formats?: string[]
  /** Uploads the picture. Resolves to its address, or to undefined if that fails. */
  upload: (picture: File) => Promise<string | undefined>
  /** Called with the number of letters, at the start and after each change. After a change it also gets the text. */
  onChanged: (length: number, text?: EditedText) => void
}

/** An editor for text and pictures. */
export class TopicEditor {
  private readonly quill: Quill
  private readonly options: Options
  /** The last position of the cursor. The editor itself has none while another field has the focus. */
  private lastCursor: Range | undefined

  constructor(place: HTMLElement, options: Options) {
    this.options = options
    this.quill = new Quill(place, {
      placeholder: options.hint,
      formats: options.formats,
      modules: {
        uploader: {
          mimetypes: ['image/png', 'image/jpeg', 'image/gif', 'image/webp'],
          handler: (at: Range, pictures: File[]) => void this.insertPictures(pictures, at),
        },
      },
    })
    const { quill } = this
    quill.setContents(quill.clipboard.convert({ html: options.html }))
    quill.history.clear()
    // From here on, HTML only comes from pasted texts. Leave out the pictures of other sites, and pictures that are
    // written into the HTML as megabytes of text.
    quill.clipboard.addMatcher('img', (node, delta) =>
      isOwnPicture((node as HTMLImageElement).src) ? delta : new Delta(),
    )
    // Typing moves the cursor too, but the event `selection-change` doesn't report that.
    quill.on('editor-change', (what, cursor) => {
      if (what === 'selection-change') this.lastCursor = (cursor as Range | null) ?? this.lastCursor
    })
    quill.on('text-change', () => options.onChanged(this.length, new EditedText(quill.getContents())))
    options.onChanged(this.length)
  }

  /** Inserts the pictures at the cursor, or at the end if there has been no cursor yet. */
  async insertPictures(pictures: readonly File[], at = this.lastCursor): Promise<void> {
    this.lastCursor = at ?? new Range(this.quill.getLength() - 1)
    for (const picture of pictures) {
      const address = await this.options.upload(picture)
      if (address) this.insert(address)
    }
  }

  private insert(image: string): void {
    const { index, length } = this.lastCursor!
    const change = new Delta().retain(index).delete(length).insert({ image }).insert('\n')
    this.quill.updateContents(change, 'user')
    // Setting the editor's own cursor would open the keyboard.
    this.lastCursor = new Range(index + 2)
  }

  /** The editor's text always ends with a line break, which doesn't count. */
  private get length(): number {
    return this.quill.getText().length - 1
  }
}

const isOwnPicture = (address: string) =>
  address.startsWith(`${url(HttpRequestUrlType.pic).replace(/\/$/, '')}/`)
