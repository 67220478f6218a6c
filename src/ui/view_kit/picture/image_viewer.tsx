import { ImageOff } from 'lucide-react'
import { useLayoutEffect, useRef, useState } from 'react'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { useOwnFocus } from '#/ui/view_kit/dialog/use_own_focus.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './image_viewer.module.css'

interface Props {
  images: readonly string[]
  initialIndex: number
  onClose: () => void
}

/** Shows pictures over the whole screen, one at a time. A tap or "back" closes them. */
export function showImageViewer(images: readonly string[], initialIndex = 0): void {
  if (images.length === 0) return
  const index = initialIndex in images ? initialIndex : 0
  router.showLayer((close) => <ImageViewer images={images} initialIndex={index} onClose={close} />, {
    place: 'fill',
  })
}

function ImageViewer({ images, initialIndex, onClose }: Props) {
  const track = useRef<HTMLDivElement>(null)
  const [current, setCurrent] = useState(initialIndex)

  // The braces are needed: in newer browsers `scrollIntoView` returns a promise, which React would take for a clean-up
  // function.
  useLayoutEffect(() => {
    track.current!.children[initialIndex]?.scrollIntoView()
  }, [initialIndex])
  // With the focus, the arrow keys turn the pictures.
  useOwnFocus(track)

  return (
    <div className={styles.viewer} role="dialog" onClick={onClose}>
      <div
        ref={track}
        className={styles.pictures}
        tabIndex={-1}
        onScroll={({ currentTarget: { scrollLeft, clientWidth } }) =>
          setCurrent(Math.round(scrollLeft / clientWidth))
        }
      >
        {images.map((image, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes, and may show a picture twice.
          <Picture key={index} image={image} />
        ))}
      </div>
      {images.length > 1 && <p className={styles.place}>{`${current + 1} / ${images.length}`}</p>}
    </div>
  )
}

function Picture({ image }: { image: string }) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading')
  return (
    <div className={styles.picture}>
      {state === 'loading' && <Spinner size={36} />}
      {state === 'failed' && <ImageOff size={48} />}
      {/* It stays after a failure, because it loads again when the network is back. */}
      <img src={image} alt="" onLoad={() => setState('loaded')} onError={() => setState('failed')} />
    </div>
  )
}
