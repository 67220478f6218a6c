/*
 * Creates the commentary bloc for a match and decides what stands in its place: a load state, a
 * notice that there is no data, or the period tabs with their lines. A tap on a tab goes to the
 * bloc, which publishes the lines of that period, and the list is then drawn afresh.
 */
import { memo } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { HasContent } from '#/framework/vq/empty_state.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useHasRows } from '#/match_detail/live/use_has_rows.ts'
import { useLiveRequests } from '#/match_detail/live/use_live_requests.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { basketballLiveTexts } from '#/match_detail_basketball/intl/basketball_live_texts.ts'
import { BasketballLiveRemote } from '#/match_detail_basketball/service/basketball_live_remote.ts'
import {
  allSections,
  BasketballTextLiveBloc,
} from '#/match_detail_basketball/text_live/basketball_text_live_bloc.ts'
import { BasketballTextLiveLines } from '#/match_detail_basketball/text_live/basketball_text_live_lines.tsx'
import { useSectionName } from '#/match_detail_basketball/text_live/use_section_name.ts'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import styles from './basketball_text_live_widget.module.css'

interface Props {
  matchId: number
  header: ValueSubject<BasketballMatchDetailHeaderModel>
}

/** The commentary of a match. `memo` keeps it from being drawn again with every new header. */
export const BasketballTextLiveWidget = memo(function BasketballTextLiveWidget({ matchId, header }: Props) {
  const bloc = useBloc(
    (it) =>
      new BasketballTextLiveBloc(
        it,
        new BasketballLiveRemote(HttpService.createHttpClient(it)),
        matchId,
        header,
      ),
  )
  useLiveRequests(bloc.live)
  const state = useSubject(bloc.whole.state)
  const section = useSubject(bloc.currentSection)
  const hasLines = useHasRows(bloc.textLive)
  // The load state takes the whole place only while there are no lines. Once the changes feed has
  // brought some, they are shown even if the whole commentary failed, and the list reports that
  // failure itself.
  if (!hasLines && !(state instanceof HasContent))
    return <EmptyLayout state={state} onRetry={() => bloc.live.refresh()} />
  // The `key` mounts a new list for each period. Otherwise the scroll position of the old period
  // would carry over, and the first drawing would not be limited to the newest lines again.
  return (
    <>
      <Sections bloc={bloc} header={header} />
      {hasLines ? <BasketballTextLiveLines key={section} bloc={bloc} header={header} /> : <NoData />}
    </>
  )
})

const numerals = '一二三四'

interface SectionsProps extends Pick<Props, 'header'> {
  bloc: BasketballTextLiveBloc
}

function Sections({ bloc, header }: SectionsProps) {
  const { maDeBaTextLiveTabAll } = useTexts(basketballLiveTexts)
  const nameOf = useSectionName(header)
  const tabs = useTabs(useSubject(bloc.sectionList), useSubject(bloc.currentSection), (section) =>
    bloc.setSection(section),
  )
  // Periods count from 1 and the numerals from 0, so period 2 takes `numerals[1]`, '二'. Period 5
  // finds no numeral, which does no harm: `nameOf` names overtimes by their own number, and halves
  // need no numeral either.
  const title = (section: number) =>
    section === allSections ? maDeBaTextLiveTabAll : nameOf(section, numerals[section - 1])
  return <TabBar className={styles.sections} tabs={tabs} titleBuilder={title} />
}
