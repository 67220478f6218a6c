/*
 * Reads all notes once when the page opens and filters them in memory on each key press, so typing
 * starts no new read. The bloc holds the notes and the state of loading, and the component holds
 * only the query. The matches found are worked out again on each render and drawn as rows with
 * their note. Until something is typed, the space for results stays empty, even if the read has
 * failed.
 */
import { ChevronLeft } from 'lucide-react'
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { FollowQueryRow } from '#/match_score/follow/follow_query_row.tsx'
import type { NoteScheduleModel } from '#/match_score/follow/match_follow_query_bloc.ts'
import { NoteListBloc } from '#/match_score/follow/note_list_bloc.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import { SearchField } from '#/ui/view_kit/control/search_field.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './follow_query.module.css'

interface Props<S extends SportSchedule> {
  sport: SportList<S>
  isAlwaysHorizontal?: boolean
  load: () => Promise<readonly NoteScheduleModel<S>[]>
}

/**
 * Applied to both the query and the note, or they would not match: ' Corner ' becomes 'corner',
 * which 'Many Corners' contains as 'many corners'.
 */
const comparable = (text: string) => text.trim().toLowerCase()

/** Finds followed matches by the notes that the user has written on them. */
export function NoteSearchPage<S extends SportSchedule>({ sport, isAlwaysHorizontal, load }: Props<S>) {
  const texts = useTexts(matchScoreTexts)
  const { back } = useTexts(widgetTexts)
  const router = useRouter()
  const bloc = useBloc(() => new NoteListBloc(load))
  const notes = useSubject(bloc.content)
  const [query, setQuery] = useState('')
  // Empty for a query of spaces alone. Every text includes the empty string, so without the check
  // on this value below, such a query would list all notes.
  const wanted = comparable(query)
  // The notes are undefined until they have been read. That counts as nothing found.
  const found = notes?.filter(({ note }) => comparable(note.text).includes(wanted)) ?? []
  return (
    <div className={styles.page}>
      <header className={styles.searchBar}>
        <button type="button" className={bars.iconButton} aria-label={back} onClick={() => router.back()}>
          <ChevronLeft />
        </button>
        <SearchField hasAutoFocus hint={texts.maScFollowQuerySearchHint} value={query} onChanged={setQuery} />
      </header>
      <div className={styles.list}>
        {wanted && (
          <ContentView bloc={bloc} isFixed isEmpty={found.length === 0}>
            {() => (
              <VirtualList
                items={found}
                itemKey={({ note }) => note.scheduleId}
                estimateHeight={() => 82}
                hasDividers
              >
                {({ schedule, note }) => (
                  <FollowQueryRow
                    sport={sport}
                    schedule={schedule}
                    note={note}
                    isAlwaysHorizontal={isAlwaysHorizontal}
                  />
                )}
              </VirtualList>
            )}
          </ContentView>
        )}
      </div>
    </div>
  )
}
