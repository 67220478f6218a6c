import { type ComponentProps, Fragment, type Key, type ReactNode, useContext } from 'react'
import { EMPTY } from 'rxjs'
import { RefreshEventBusContext } from '#/core/service/refresh_event_bus.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { PictureWithCount } from '#/ui/view/author/picture_with_count.tsx'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './author_strip.module.css'

interface StripProps<T> {
  bloc: RxContentBloc<readonly T[]>
  /** The height in pixels while there is nobody to show. */
  emptyHeight: number
  itemKey: (author: T) => Key
  /** Draws one author, usually as an `AuthorCell`. */
  children: (author: T) => ReactNode
}

/** A row of authors that scrolls sideways. It loads again together with the page around it. */
export function AuthorStrip<T>({ bloc, emptyHeight, itemKey, children }: StripProps<T>) {
  const bus = useContext(RefreshEventBusContext)
  useListen(bus?.stream ?? EMPTY, () => void bloc.load())
  const isEmpty = useSubject(bloc.content)?.length === 0
  return (
    <ContentView bloc={bloc} isEmpty={isEmpty} layoutHeight={emptyHeight} isFixed>
      {(authors) => (
        <div className={styles.strip}>
          {authors.map((author) => (
            <Fragment key={itemKey(author)}>{children(author)}</Fragment>
          ))}
        </div>
      )}
    </ContentView>
  )
}

interface CellProps extends Pick<ComponentProps<typeof PageLink>, 'page' | 'onOpen'> {
  name: ReactNode
  picture?: string
  /** How many things the author offers now. */
  count?: number
  /** The author's best record. */
  children?: ReactNode
}

/** An author in an `AuthorStrip`. Five of them fit side by side. */
export const AuthorCell = ({ name, picture, count, children, ...link }: CellProps) => (
  <PageLink className={styles.cell} {...link}>
    <PictureWithCount path={picture} size={44} count={count} />
    <bdi className={styles.name}>{name}</bdi>
    {children}
  </PageLink>
)
