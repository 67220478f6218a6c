import { ChevronDown } from 'lucide-react'
import { useLayoutEffect, useRef, useState } from 'react'
import styles from './expandable_text.module.css'

/** Shows a text in one line. If it is too long, a tap unfolds it. */
export function ExpandableText({ text }: { text: string }) {
  const line = useRef<HTMLSpanElement>(null)
  const [isLong, setIsLong] = useState(false)
  const [isExpanded, setIsExpanded] = useState(false)
  useLayoutEffect(() => {
    // An unfolded text always fits. Measuring it would take away the button that folds it again.
    if (isExpanded) return
    const { current } = line
    const observer = new ResizeObserver(() => setIsLong(current!.scrollWidth > current!.clientWidth))
    observer.observe(current!)
    return () => observer.disconnect()
  }, [isExpanded])
  return (
    <button
      type="button"
      className={styles.expandable}
      disabled={!isLong}
      aria-expanded={isLong ? isExpanded : undefined}
      onClick={() => setIsExpanded(!isExpanded)}
    >
      <span ref={line}>{text}</span>
      {isLong && <ChevronDown size={14} />}
    </button>
  )
}
