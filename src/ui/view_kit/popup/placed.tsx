import {
  autoUpdate,
  type Middleware,
  type MiddlewareState,
  type Placement,
  type ReferenceType,
  useFloating,
} from '@floating-ui/react'
import { type ReactNode, useLayoutEffect } from 'react'
import { useOwnFocus } from '#/ui/view_kit/dialog/use_own_focus.ts'

interface Props {
  anchor: ReferenceType
  middleware: Middleware[]
  placement?: Placement
  className?: string
  children: ReactNode
}

/** The frame of the app. In a wide window it is narrower than the screen. */
export const frameOf = ({ elements: { floating } }: MiddlewareState) => floating.offsetParent!

/**
 * Places something beside its anchor, as the middleware decides, and follows the anchor. It must stand in a layer that
 * fills the app's frame.
 */
export function Placed({ anchor, middleware, placement, className, children }: Props) {
  const { refs, floatingStyles } = useFloating({
    placement,
    middleware,
    whileElementsMounted: autoUpdate,
  })
  useLayoutEffect(() => refs.setPositionReference(anchor), [refs, anchor])
  useOwnFocus(refs.floating)
  const element = anchor instanceof Element ? anchor : anchor.contextElement
  return (
    <div
      ref={refs.setFloating}
      className={className}
      style={{ ...floatingStyles, outline: 'none' }}
      tabIndex={-1}
      // If the anchor is in a part of the page that is always light, this is light too.
      data-theme={element?.closest('body [data-theme]')?.getAttribute('data-theme')}
    >
      {children}
    </div>
  )
}
