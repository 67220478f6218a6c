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

/** The phone's frame, which on a wide window is narrower than the screen. */
export const frameOf = ({ elements: { floating } }: MiddlewareState) => floating.offsetParent!

/** In a layer that fills the phone's frame: stands where the middleware says, and follows its anchor. */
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
      // Where a part of a page is always light, so is what opens from it.
      data-theme={element?.closest('body [data-theme]')?.getAttribute('data-theme')}
    >
      {children}
    </div>
  )
}
