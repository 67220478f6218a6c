import { ChevronDown } from 'lucide-react'
import { useLayoutEffect, useRef, useState } from 'react'
import styles from './expandable_text.module.css'

/** One line; a tap unfolds what doesn't fit into it. */
export function ExpandableText({ text }: { text: string }) {
  const line = useRef<HTMLSpanElement>(null)
  const [isLong, setIsLong] = useState(false)
  const [isExpanded, setIsExpanded] = useState(false)
  useLayoutEffect(() => {
    // Unfolded, it fits.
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
