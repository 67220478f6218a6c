import type { Middleware } from '@floating-ui/react'
import { type ReactNode, useEffect, useRef } from 'react'
import { LongPressArea } from '#/ui/view_kit/popup/long_press_area.tsx'
import { Placed } from '#/ui/view_kit/popup/placed.tsx'
import { usePopup } from '#/ui/view_kit/popup/use_popup.ts'

interface Props {
  children: ReactNode
  overlayBuilder: (hide: () => void) => ReactNode
  /** Where the row stands in its list: the overlay closes when it stands elsewhere. */
  positionKey: string
}

/** A row that a long press covers with something as large as itself: its actions. */
export function LongPressOverlay({ children, overlayBuilder, positionKey }: Props) {
  const row = useRef<HTMLDivElement>(null)
  const { open, close } = usePopup()
  // biome-ignore lint/correctness/useExhaustiveDependencies: another place is what closes it.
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
