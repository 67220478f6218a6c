/*
 * Builds the section with the score table and, below it, the newest line of the commentary. The
 * hook watches only whether a score exists, and the body watches the score itself, so a changed
 * score leaves the hook's selected value as it was.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { useLiveSection } from '#/match_detail/live/use_live_section.tsx'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { basketballLiveTexts } from '#/match_detail_basketball/intl/basketball_live_texts.ts'
import type { BasketballMatchDetailMatchNowBloc } from '#/match_detail_basketball/live/basketball_match_detail_match_now_bloc.ts'
import { MatchDetailMatchKaironWidget } from '#/match_detail_basketball/live/match_detail_match_kairon_widget.tsx'
import { BasketballTextLive } from '#/pages/match_detail_basketball.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './use_score_section.module.css'

/** The height of the score of a running match in pixels, with the newest line of its commentary. */
const height = 158

/**
 * The fixed height is handed to the live section together with the content, so it has to be
 * adapted when the table or the line below it changes in size.
 */
export const useScoreSection = (bloc: BasketballMatchDetailMatchNowBloc): MatchSection =>
  useLiveSection(
    bloc.now,
    {
      hasData: useSelected(bloc.score, (score) => score !== undefined),
      body: <Score bloc={bloc} />,
    },
    height,
  )

function Score({ bloc }: { bloc: BasketballMatchDetailMatchNowBloc }) {
  // Undefined means that there is no score, and the body is empty then. An empty textLive leaves
  // out the commentary line but keeps the table.
  const score = useSubject(bloc.score)
  return (
    score && (
      <>
        <MatchDetailMatchKaironWidget score={score} />
        {score.textLive && <NewestLine matchId={bloc.matchId}>{score.textLive}</NewestLine>}
      </>
    )
  )
}

/** The newest line of the commentary. A tap opens the whole commentary. */
function NewestLine({ matchId, children }: { matchId: number; children: string }) {
  const { maDeBaNowTextLive } = useTexts(basketballLiveTexts)
  return (
    <PageLink className={styles.line} page={new BasketballTextLive({ matchId })}>
      <span className={styles.text}>{children}</span>
      {`${maDeBaNowTextLive}>>`}
    </PageLink>
  )
}
