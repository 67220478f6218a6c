/*
 * Lists the matches of one league and leads from a tapped match to a pick. The lines come from the
 * topic's earlier pick on that match or, if there is none, from the service. They then go to the
 * sheet where a side is chosen, and its result closes this page. If any step ends without a
 * result, the page stays open and another match can be tapped.
 */
import type { MatchInfoModel, MatchModel } from '#/forum/model/match_info_model.ts'
import { selectPick } from '#/forum/pick/game_select_widget.tsx'
import type { LeagueInfoModel } from '#/forum/pick/match_select_bloc.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { Success } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { MatchLine } from '#/match/view/match_line.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './select_match_page.module.css'

interface Props {
  league: LeagueInfoModel
  /** The matches that the topic already has. */
  selectedMatchList: readonly MatchInfoModel[]
}

/** Does the same as `selectMatch`, but only offers the matches of one league. */
export const selectMatchOf = (
  league: LeagueInfoModel,
  selectedMatchList: readonly MatchInfoModel[],
): OpenLayer<MatchInfoModel> =>
  router.showLayer<MatchInfoModel>(
    () => <SelectMatchPage league={league} selectedMatchList={selectedMatchList} />,
    { level: 'page' },
  )

function SelectMatchPage({ league, selectedMatchList }: Props) {
  const close = useClose<MatchInfoModel>()
  const { showResultMessage } = usePrompt()
  const service = useBloc((it) => it.getRequired(IForumRemoteService))

  /** Loads the lines of the match. Resolves to undefined if that fails, or if the user goes back before the answer. */
  async function loadLines(match: MatchModel): Promise<MatchInfoModel | undefined> {
    // There are three outcomes: the lines, a failure, or undefined if the user has left. Only a
    // failure gives a message, so someone who went back isn't disturbed by a late error.
    const result = await showLoadingUnlessLeft(
      service.getMatchRecommendInfoList(match.sportsType, match.scheduleId),
    )
    if (result instanceof Success) return { match, options: result.data }
    if (result) showResultMessage(result)
    return undefined
  }
  async function choose(match: MatchModel) {
    // Compares ids, because the match in the topic and the one in the list can be different
    // objects. The earlier pick brings its own lines and its chosen side, so nothing is loaded and
    // the sheet opens with that side marked.
    const earlier = selectedMatchList.find((info) => info.match.scheduleId === match.scheduleId)
    const info = earlier ?? (await loadLines(match))
    // Skips the sheet when there are no lines to show.
    const pick = info && (await selectPick(info))
    if (pick) close(pick)
  }
  return (
    <PageFrame title={<bdi>{league.leagueName}</bdi>} className={styles.matches}>
      {league.matches.map((match) => (
        <button
          key={match.scheduleId}
          type="button"
          className={styles.match}
          onClick={() => void choose(match)}
        >
          <MatchLine match={match} home={match.homeTeam} away={match.awayTeam} />
        </button>
      ))}
    </PageFrame>
  )
}
