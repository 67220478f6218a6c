/*
 * Draws the popular authors of a bloc as a grid of links above a feed, and holds the feed's rows
 * still when the grid appears after them. The bloc's content decides whether there is a grid, and
 * a layout effect makes up for its height.
 */
import { useEffect, useLayoutEffect, useRef } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { ExpertLink } from '#/prospect/view/expert_link.tsx'
import { AuthorRecordWidget } from '#/prospect/view/record_badges.tsx'
import { PictureWithCount } from '#/ui/view/author/picture_with_count.tsx'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import styles from './hot_author_widget.module.css'

interface Props {
  bloc: ContentBloc<AuthorModel[]>
  /** Whether rows are shown below. Authors that load after the rows are scrolled out of sight, so that no row moves. */
  hasRows: boolean
}

/** The popular authors, four side by side. Shows nothing if there are none. */
export function HotAuthorWidget({ bloc, hasRows }: Props) {
  useRecovery(useSubject(bloc.contentEmptyState), () => bloc.load())
  const authors = useSubject(bloc.content) ?? []
  const isThere = authors.length > 0
  const grid = useRef<HTMLDivElement>(null)
  // Holds `hasRows` from an earlier commit, because layout effects run before the effect that
  // writes it. If authors and rows arrive together, it is still false and nothing scrolls.
  const hadRows = useRef(false)
  // Scrolls before the browser paints: a grid 120 pixels high adds 120 to `scrollTop`. Swapping
  // one filled list for another does not scroll.
  useLayoutEffect(() => {
    if (isThere && hadRows.current) scrollerOf(grid.current!).scrollTop += grid.current!.offsetHeight
  }, [isThere])
  useEffect(() => {
    hadRows.current = hasRows
  }, [hasRows])
  if (!isThere) return null
  return (
    <div ref={grid} className={styles.grid}>
      {authors.map(({ id, name, avatar, articleNum, records }) => (
        <ExpertLink key={id} authorId={id} className={styles.author}>
          <PictureWithCount path={avatar} size={40} count={articleNum} />
          <bdi className={styles.name}>{name}</bdi>
          {records?.[0] && <AuthorRecordWidget {...records[0]} />}
        </ExpertLink>
      ))}
    </div>
  )
}
