import Quill, { Delta, Range } from 'quill'
import { SizeStyle } from 'quill/formats/size.js'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { url } from '#/core/http/server_url.ts'
import { KeepingClipboard } from '#/forum/publish/editor/keeping_clipboard.ts'
import { EditedText } from '#/forum/publish/editor/topic_html.ts'
import 'quill/dist/quill.core.css'

// It knows three sizes and would drop all others.
SizeStyle.whitelist = undefined
Quill.register({ 'modules/clipboard': KeepingClipboard, 'formats/size': SizeStyle }, true)

interface Options {
  /** What it starts with. All its pictures stay, wherever they are. */
  html: string
  hint: string
  /** What the text may have beside letters. Without it, everything. */
  formats?: string[]
  /** Gives the address of the picture, or nothing when it couldn't be sent. */
  upload: (picture: File) => Promise<string | undefined>
  /** Hears how many letters there are, and at each change but the first also the text. */
  onChanged: (length: number, text?: EditedText) => void
}

/** Text and pictures that are typed, pasted and picked. */
export class TopicEditor {
  private readonly quill: Quill
  private readonly options: Options
  /** While another field has the focus, the editor has none. */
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
    // From here on HTML comes from the clipboard only: pictures of other sites, or whole ones as a text of megabytes.
    quill.clipboard.addMatcher('img', (node, delta) =>
      isOwnPicture((node as HTMLImageElement).src) ? delta : new Delta(),
    )
    // The event for the cursor alone is silent about what typing does to it.
    quill.on('editor-change', (what, cursor) => {
      if (what === 'selection-change') this.lastCursor = (cursor as Range | null) ?? this.lastCursor
    })
    quill.on('text-change', () => options.onChanged(this.length, new EditedText(quill.getContents())))
    options.onChanged(this.length)
  }

  /** At the cursor, or at the end before there has been one. */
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
    // To set the editor's own cursor would bring up the keyboard.
    this.lastCursor = new Range(index + 2)
  }

  /** The editor ends with a line break of its own. */
  private get length(): number {
    return this.quill.getText().length - 1
  }
}

const isOwnPicture = (address: string) =>
  address.startsWith(`${url(HttpRequestUrlType.pic).replace(/\/$/, '')}/`)
