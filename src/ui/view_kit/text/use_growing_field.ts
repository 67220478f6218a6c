import { type RefObject, useLayoutEffect, useRef } from 'react'

/**
 * Returns the ref for a text field that is as high as its text. The style sheet does the same with `field-sizing`, which
 * Safari before 26.2 lacks. The view must draw again after each change of the text.
 */
export function useGrowingField(): RefObject<HTMLTextAreaElement | null> {
  const field = useRef<HTMLTextAreaElement>(null)
  useLayoutEffect(() => {
    if (CSS.supports('field-sizing: content')) return
    const { style } = field.current!
    // Otherwise the field would never shrink.
    style.height = ''
    const { scrollHeight, offsetHeight, clientHeight } = field.current!
    style.height = `${scrollHeight + offsetHeight - clientHeight}px`
  })
  return field
}
