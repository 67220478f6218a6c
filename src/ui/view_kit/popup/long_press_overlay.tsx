import type { Middleware } from '@floating-ui/react'
import { type ReactNode, useEffect, useRef } from 'react'
import { LongPressArea } from '#/ui/view_kit/popup/long_press_area.tsx'
import { Placed } from '#/ui/view_kit/popup/placed.tsx'
import { usePopup } from '#/ui/view_kit/popup/use_popup.ts'

interface Props {
  children: ReactNode
  overlayBuilder: (hide: () => void) => ReactNode
  /** The place of the row in its list. If it changes, the overlay closes. */
  positionKey: string
}

/** A row that a long press covers with its actions. The overlay is as large as the row. */
export function LongPressOverlay({ children, overlayBuilder, positionKey }: Props) {
  const row = useRef<HTMLDivElement>(null)
  const { open, close } = usePopup()
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `positionKey` closes the overlay.
  useEffect(() => close, [positionKey])

  const show = () =>
    open(
      (hide) => (
        <Placed anchor={row.current!} middleware={[cover]}>
          {overlayBuilder(hide)}
        </Placed>
      ),
      { barrier: 'clear' },
    )
  return (
    <LongPressArea ref={row} onLongPress={show}>
      {children}
    </LongPressArea>
  )
}

const cover: Middleware = {
  name: 'cover',
  fn: ({ rects: { reference }, elements: { floating } }) => {
    const { x, y, width, height } = reference
    Object.assign(floating.style, { display: 'grid', width: `${width}px`, height: `${height}px` })
    return { x, y }
  },
}
