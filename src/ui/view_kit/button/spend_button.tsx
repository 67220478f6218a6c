import { type ComponentProps, useEffect, useRef, useState } from 'react'
import { useTakesTaps } from '#/framework/vq_router2/use_router.ts'

/** Nobody reads a button and taps it sooner. It must be longer than the pause between two hasty taps. */
const readAfterMs = 700

interface Props extends ComponentProps<'button'> {
  /** What a tap costs. The user has to see a new price first, too. */
  price?: number | string
}

/**
 * A button that spends the user's coins. It takes no taps until it has been in sight for a moment in which the user
 * hasn't tapped. Otherwise users would pay who tap again and again on the button before it, because nothing seems to
 * happen.
 */
export const SpendButton = ({ price, ...button }: Props) => <UnreadButton key={price} {...button} />

function UnreadButton({ disabled, ...button }: ComponentProps<'button'>) {
  const element = useRef<HTMLButtonElement>(null)
  const takesTaps = useTakesTaps()
  const [isRead, setIsRead] = useState(false)
  useEffect(() => {
    if (!takesTaps) return
    let isInSight = false
    let timer: ReturnType<typeof setTimeout> | undefined
    const wait = () => {
      clearTimeout(timer)
      if (isInSight) timer = setTimeout(() => setIsRead(true), readAfterMs)
    }
    // Also tells that the button has been painted. A busy phone does that late.
    const observer = new IntersectionObserver((changes) => {
      isInSight = changes.at(-1)!.isIntersecting
      if (!isInSight) setIsRead(false)
      wait()
    })
    observer.observe(element.current!)
    window.addEventListener('pointerdown', wait, true)
    return () => {
      observer.disconnect()
      window.removeEventListener('pointerdown', wait, true)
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
