/*
 * Shows the text commentary on a match, with the match's header and a paged list of lines. The
 * outer component reads the header feed and is drawn again with each new value. The list gets the
 * subject and not its value, so its props stay the same and memo can skip it. One bloc serves both
 * the paging view and the live requests, which fill the same list.
 */
import { memo } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useMatchHeader } from '#/match_detail/header/use_match_header.ts'
import { CommentaryLine } from '#/match_detail/live/commentary_line.tsx'
import { CommentaryPage } from '#/match_detail/live/commentary_page.tsx'
import { useLiveRequests } from '#/match_detail/live/use_live_requests.ts'
import { footballMatchSport } from '#/match_detail_football/football_match_sport.ts'
import { FootballStage } from '#/match_detail_football/header/football_scoreboard.tsx'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import { FootballTextLiveBloc } from '#/match_detail_football/live/text_live/football_text_live_bloc.ts'
import { FootballLiveRemote } from '#/match_detail_football/service/football_live_remote.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './football_text_live_page.module.css'

interface Props {
  matchId: number
}

export function FootballTextLivePage({ matchId }: Props) {
  const texts = useTexts(footballLiveTexts)
  const feed = useMatchHeader(footballMatchSport, matchId)
  const header = useSubject(feed.header)
  // Lines is passed along even while there is no header, so the commentary doesn't depend on it
  // here.
  return (
    <CommentaryPage
      title={texts.maDeFoTextLiveTitle}
      match={header && { match: header, state: <FootballStage header={header} /> }}
    >
      <Lines matchId={matchId} header={feed.header} />
    </CommentaryPage>
  )
}

/**
 * One estimate serves for each line, however long its text is.
 */
const lineHeight = 80

/** The lines have a component of their own, because the page is drawn again with every new header. */
const Lines = memo(function Lines({ matchId, header }: Props & { header: ValueSubject<MatchBaseModel> }) {
  // The bloc disposes the remote together with itself, so each bloc needs a remote of its own.
  const bloc = useBloc(
    (it) =>
      new FootballTextLiveBloc(it, new FootballLiveRemote(HttpService.createHttpClient(it)), matchId, header),
  )
  useLiveRequests(bloc.live)
  // New lines come in on top, so the id is the key. An index would pass to another line with each
  // addition.
  return (
    <PagingView bloc={bloc}>
      {(lines) => (
        <div className={styles.lines}>
          <VirtualList items={lines} itemKey={({ liveId }) => liveId} estimateHeight={() => lineHeight}>
            {({ content }) => <CommentaryLine>{content}</CommentaryLine>}
          </VirtualList>
        </div>
      )}
    </PagingView>
  )
})
