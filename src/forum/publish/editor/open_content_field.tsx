/*
 * Places an editor that manages its own DOM inside a React component and connects it to the texts
 * of the topic. The editor is made once after mounting, from the HTML written so far. From then on
 * text flows from the editor into `written` and not back, so a later change of `written` from
 * outside doesn't reach the screen. A picture goes from the picker to the editor, which calls back
 * for the upload and inserts the address that it gets.
 */
import { ChevronRight, ImagePlus } from 'lucide-react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { currentTexts, useTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import { TopicEditor } from '#/forum/publish/editor/topic_editor.ts'
import type { TopicTexts } from '#/forum/publish/topic_texts.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { imagePicker } from '#/platform/image_picker.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import { toSentPicture } from '#/ui/view_kit/picture/scale_picture.ts'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './open_content_field.module.css'

interface Props {
  written: TopicTexts
  uploadImage: (picture: File) => Promise<Result<string>>
  /** The formats that the text may have, for example pictures. Undefined allows all. */
  formats?: string[]
}

/** The public part of a topic: an editor, a button for pictures and the number of letters. */
export function OpenContentField({ written, uploadImage, formats }: Props) {
  const texts = useTexts(publishTexts)
  const { show, showMessage } = usePrompt()
  // React renders this element without children, so the editor can fill it without a conflict.
  const place = useRef<HTMLDivElement>(null)
  const editor = useRef<TopicEditor>(undefined)
  const [length, setLength] = useState(0)

  // The editor keeps the callback that it gets at its creation. As an effect event, this still
  // uses the `uploadImage` of the latest render.
  const upload = useEffectEvent(async (picture: File) => {
    // A file that can't be converted ends in a message. A rejected promise would also stop the
    // editor's loop over the remaining pictures.
    const sent = await toSentPicture(picture).catch(() => undefined)
    if (!sent) return void show(currentTexts(widgetTexts).notAPicture)
    const result = await showLoadingUnlessLeft(uploadImage(sent))
    if (result instanceof Failure) showMessage(result)
    // The result can also be missing, not just a failure. In both cases the editor gets undefined
    // and inserts nothing. A success is completed to an address on the picture server.
    return result && !(result instanceof Failure)
      ? UrlExt.fillWith(result.data, url(HttpRequestUrlType.pic))
      : undefined
  })
  const start = useEffectEvent((element: HTMLElement) => {
    // The editor gets an element of its own, so the cleanup can remove all of it and leave React's
    // element in place.
    const inner = element.appendChild(document.createElement('div'))
    editor.current = new TopicEditor(inner, {
      html: written.openContent.value.html,
      hint: texts.forumPublishTopicOpenContentHint,
      formats,
      upload: (picture) => upload(picture),
      onChanged(length, text) {
        setLength(length)
        // The first call, made while the editor is being created, has a length but no text. Thus
        // opening a topic doesn't replace its HTML with a converted one.
        if (text) written.openContent.next(text)
      },
    })
  })
  useEffect(() => {
    const element = place.current!
    start(element)
    // Without this, a second run of the effect, as in React's strict mode, would leave two editors
    // below each other.
    return () => element.replaceChildren()
  }, [])

  async function pickPicture() {
    const picture = await imagePicker.pick('gallery')
    // No position is given, so the editor uses its last cursor. It remembers that one even after
    // this button has taken the focus.
    if (picture) await editor.current!.insertPictures([picture])
  }
  return (
    <>
      <div ref={place} className={styles.editor} />
      <div className={styles.below}>
        <button type="button" className={styles.insert} onClick={() => void pickPicture()}>
          <ImagePlus size={18} />
          {texts.forumPublishTopicInsertImage}
          <ChevronRight size={14} />
        </button>
        <span className={styles.count}>{texts.forumPublishTopicWordCountTips(length)}</span>
      </div>
    </>
  )
}
