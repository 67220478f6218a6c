import type { Middleware } from '@floating-ui/react'
import type { ReactNode } from 'react'
import type { CloseLayer } from '#/framework/vq_router2/layer.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { Placed } from '#/ui/view_kit/popup/placed.tsx'
import styles from './show_as_drop_down.module.css'

interface Options {
  /** The distance from the lower edge of the anchor. */
  offset?: number
}

/**
 * Opens a window right below an element, as wide as the app. It scrolls if there isn't enough room. The result is the
 * value passed to `close`, or undefined if the user has closed it.
 */
export function showAsDropDown<R = void>(
  anchor: Element,
  content: (close: CloseLayer<R>) => ReactNode,
  { offset = 0 }: Options = {},
): OpenLayer<R> {
  const below: Middleware = {
    name: 'below',
    fn: ({ rects: { reference }, elements: { floating } }) => {
      const y = Math.max(0, reference.y + reference.height + offset)
      floating.style.setProperty('--top', `${y}px`)
      return { x: 0, y }
    },
  }
  return router.showLayer<R>(
    (close) => (
      <Placed anchor={anchor} middleware={[below]} className={styles.window}>
        {content(close)}
      </Placed>
    ),
    { place: 'fill', barrier: 'clear' },
  )
}
