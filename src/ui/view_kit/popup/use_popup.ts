import { type ReactNode, useEffect, useRef, useState } from 'react'
import type { CloseLayer, LayerOptions } from '#/framework/vq_router2/layer.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'

/**
 * Opens a layer that belongs to the present view. Only one is open at a time, and it closes when the view is unmounted.
 */
export function usePopup() {
  const layer = useRef<OpenLayer<void>>(undefined)
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => () => layer.current?.close(), [])

  const open = async (content: (close: CloseLayer<void>) => ReactNode, options: LayerOptions) => {
    if (layer.current) return
    setIsOpen(true)
    layer.current = router.showLayer(content, { place: 'fill', ...options })
    await layer.current
    layer.current = undefined
    setIsOpen(false)
  }
  return { isOpen, open, close: () => layer.current?.close() }
}
