/*
 * Loads the index of a sport through a DatabaseContentBloc, narrows it with select and lists the
 * result as tappable rows. The caller decides what is listed and where a tap leads, so the same
 * page serves any entries that have an id and a name.
 */
import type { ServiceKey } from '#/framework/vq/object_container.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { DatabaseContentBloc } from '#/match_database/bloc/database_content_bloc.ts'
import type { DatabaseContentModel } from '#/match_database/model/database_content_model.ts'
import type { DatabaseContentService } from '#/match_database/service/database_content_service.ts'
import { SimpleListItem } from '#/match_database/view/simple_list_item.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './index_list_page.module.css'

/**
 * The least that a row needs. Countries have no fullName, so their name is shown; a league shows
 * its fullName if it has one.
 */
interface Entry {
  readonly id: number
  readonly name: string
  readonly fullName?: string
}

interface Props<E> {
  title: string
  content: ServiceKey<DatabaseContentService>
  /** Selects the entries of the index that the page lists. */
  select: (index: DatabaseContentModel) => readonly E[]
  routeOf: (entry: E) => RouterPage
}

/** A page with a list of countries or leagues. A tap opens one. */
export function IndexListPage<E extends Entry>({ title, content, select, routeOf }: Props<E>) {
  const bloc = useBloc((it) => new DatabaseContentBloc(it.getRequired(content), select))
  // The content is undefined until there is an index, and undefined is not equal to 0. So the page
  // counts as empty only when a loaded selection has no entries.
  const isEmpty = useSubject(bloc.content)?.length === 0
  return (
    <PageFrame title={title} className={styles.list}>
      <ContentView bloc={bloc} isFixed isEmpty={isEmpty}>
        {(entries) =>
          entries.map((entry) => (
            <SimpleListItem
              key={entry.id}
              title={entry.fullName ?? entry.name}
              onTap={() => router.navigate(routeOf(entry))}
            />
          ))
        }
      </ContentView>
    </PageFrame>
  )
}
