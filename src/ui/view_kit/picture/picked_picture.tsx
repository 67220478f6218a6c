import { Plus } from 'lucide-react'
import { useEffect, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { imagePicker } from '#/platform/image_picker.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { toSentPicture } from '#/ui/view_kit/picture/scale_picture.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './picked_picture.module.css'

interface Props {
  picture?: File
  onPicked: (picture: File) => void
}

/** Lets the user add a picture from the phone's gallery to a text. It is made small enough to be sent. */
export function PickedPicture({ picture, onPicked }: Props) {
  const texts = useTexts(widgetTexts)
  const prompt = usePrompt()
  const [isScaling, setIsScaling] = useState(false)
  const pick = async () => {
    const file = await imagePicker.pick('gallery')
    if (!file) return
    setIsScaling(true)
    try {
      onPicked(await toSentPicture(file))
    } catch {
      prompt.show(texts.notAPicture)
    }
    setIsScaling(false)
  }
  if (picture) return <Preview picture={picture} />
  return (
    <button
      type="button"
      className={styles.add}
      aria-label={texts.addPicture}
      disabled={isScaling}
      onClick={pick}
    >
      {isScaling ? <Spinner /> : <Plus size={28} />}
    </button>
  )
}

function Preview({ picture }: { picture: File }) {
  const [address, setAddress] = useState<string>()
  useEffect(() => {
    const url = URL.createObjectURL(picture)
    setAddress(url)
    return () => URL.revokeObjectURL(url)
  }, [picture])
  return <img src={address} alt="" className={styles.picture} />
}
