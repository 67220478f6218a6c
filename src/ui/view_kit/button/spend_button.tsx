import { type ComponentProps, useEffect, useRef, useState } from 'react'
import { useTakesTaps } from '#/framework/vq_router2/use_router.ts'

/** Nobody reads a button and taps it sooner. */
const readAfterMs = 500

interface Props extends ComponentProps<'button'> {
  /** What a tap costs. The user has to see a new price first, too. */
  price?: number | string
}

/**
 * A button that spends the user's coins. It takes no taps until it has been in sight for half a second. Otherwise users
 * would pay who tap again on the button before it, because nothing seems to happen.
 */
export const SpendButton = ({ price, ...button }: Props) => <UnreadButton key={price} {...button} />

function UnreadButton({ disabled, ...button }: ComponentProps<'button'>) {
  const element = useRef<HTMLButtonElement>(null)
  const takesTaps = useTakesTaps()
  const [isRead, setIsRead] = useState(false)
  useEffect(() => {
    if (!takesTaps) return
    let timer: ReturnType<typeof setTimeout> | undefined
    // Also tells that the button has been painted. A busy phone does that late.
    const observer = new IntersectionObserver((changes) => {
      clearTimeout(timer)
      if (changes.at(-1)!.isIntersecting) timer = setTimeout(() => setIsRead(true), readAfterMs)
      else setIsRead(false)
    })
    observer.observe(element.current!)
    return () => {
      observer.disconnect()
      clearTimeout(timer)
      setIsRead(false)
    }
  }, [takesTaps])
  return (
    <button
      type="button"
      {...button}
      ref={element}
      disabled={disabled || !isRead}
      data-unread={(!disabled && !isRead) || undefined}
    />
  )
}
