import { type ReactNode, useRef, useState } from 'react'
import { type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useWhenUnseen } from '#/ui/view/use_when_unseen.ts'

interface Props {
  /** Of the list below. */
  state: SeededSubject<EmptyState>
  /** Whether the children have something to show. */
  isReady: boolean
  children: ReactNode
}

/** Once there are articles to read, what comes late above them waits until its place is out of sight. */
export function AboveArticles({ state, isReady, children }: Props) {
  const place = useRef<HTMLDivElement>(null)
  const hasArticles = useSubject(state) instanceof HasContent
  // Another filter empties the list: whoever has tapped it taps the next one at the same place.
  const [hadArticles, setHadArticles] = useState(hasArticles)
  if (hasArticles && !hadArticles) setHadArticles(true)
  const isShown = useWhenUnseen(place, isReady, hadArticles || isReady)
  return <div ref={place}>{isShown && children}</div>
}
