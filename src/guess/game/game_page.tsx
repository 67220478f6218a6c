import { useEffect, useEffectEvent } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { GameFilterButton } from '#/guess/game/game_filter_button.tsx'
import { GameListBloc } from '#/guess/game/game_list_bloc.ts'
import { GameRow } from '#/guess/game/game_row.tsx'
import type { GameModel } from '#/guess/model/game_models.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { GuessHead } from '#/guess/view/guess_head.tsx'
import { SportToggle } from '#/guess/view/sport_toggle.tsx'
import { TabPage } from '#/guess/view/tab_page.tsx'
import { useGuess } from '#/guess/view/use_guess.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { PeriodicRefreshBloc } from '#/ui/view_kit/refresh/periodic_refresh_bloc.ts'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'

const refreshSeconds = 300

/** The tab 预测 of the game. Here the user predicts the matches of the day. */
export function GamePage() {
  const bloc = useBloc(
    (it) =>
      new GameListBloc(
        it.getRequired(IGuessRemoteService),
        it.getRequired(ICurrentUserService),
        it.getRequired(IAppService),
      ),
  )
  const sportsType = useSubject(bloc.sportsType)
  const leagueIds = useSubject(bloc.leagueIds)
  const guess = useGuess(bloc)
  const { showMessage } = usePrompt()
  useRefreshes(bloc)
  return (
    <TabPage
      bar={
        <>
          <SportToggle value={sportsType} onChanged={(type) => bloc.setSportsType(type, showMessage)} />
          <GameFilterButton bloc={bloc} />
        </>
      }
    >
      <ContentView
        // Another sport starts at the top, and doesn't show the failure of the first one.
        key={sportsType}
        bloc={bloc}
        filter={leagueIds && (({ leagueId }) => leagueIds.includes(leagueId))}
        top={<GuessHead state={bloc.contentEmptyState} />}
      >
        {(games) => (
          <VirtualList items={games} itemKey={gameKey} estimateHeight={likelyHeight} gap={8}>
            {(game) => <GameRow game={game} sportsType={sportsType} onGuess={guess} />}
          </VirtualList>
        )}
      </ContentView>
    </TabPage>
  )
}

const gameKey = ({ guessId }: GameModel) => guessId
const likelyHeight = () => 160

/** Loads the list again from time to time, because matches begin and end while the user looks at it. */
function useRefreshes(bloc: GameListBloc): void {
  const refreshes = useBloc((it) => new PeriodicRefreshBloc(it.getRequired(ILogger), refreshSeconds))
  const isPageVisible = useIsPageVisible()
  const isActive = useEffectEvent(() => isPageVisible && bloc.content.value !== undefined)
  useEffect(() => {
    refreshes.isActive = () => isActive()
    refreshes.lastAnswer = () => bloc.lastAnswer
    refreshes.onRefresh = () => bloc.load()
  }, [refreshes, bloc])
  // The user may have made a prediction on the page of a match.
  useOnReturn(() => void bloc.load())
}
