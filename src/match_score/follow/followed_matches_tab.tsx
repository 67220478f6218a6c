import { useRef } from 'react'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { Empty, HasContent } from '#/framework/vq/empty_state.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import type { SportSchedule } from '#/match/sport_matches.ts'
import type { FollowedMatchesBloc } from '#/match_score/follow/followed_matches_bloc.ts'
import { NoFollowedMatches } from '#/match_score/list/empty_looks.tsx'
import { ScoreList } from '#/match_score/list/score_list.tsx'
import styles from '#/match_score/live/live_score_tab.module.css'
import { useSameList } from '#/match_score/live/use_same_list.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { ProspectRandomArticleList } from '#/pages/prospect.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { useWhenUnseen } from '#/ui/view/use_when_unseen.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'

interface Props<S extends SportSchedule> {
  sport: SportList<S>
  bloc: FollowedMatchesBloc<S>
}

/** What stands above and below the articles that fill an empty list, in pixels. */
const aroundArticles = 330

export function FollowedMatchesTab<S extends SportSchedule>({ sport, bloc }: Props<S>) {
  const { showMessage } = usePrompt()
  const tab = useRef<HTMLDivElement>(null)
  const advertList = useWhenUnseen(tab, useSubject(useService(IAppConfigService).advertList))
  const state = useSubject(bloc.emptyState)
  const schedules = useSameList(state instanceof HasContent ? state.value : [])
  const advert = advertList && sport.adverts(advertList).topOfFollowed
  return (
    <div ref={tab} className={styles.tab}>
      {advert && <ImageAd advert={advert} />}
      <EasyRefresh
        state={state}
        empty={<NoFollowedMatches />}
        onRefresh={() => bloc.refreshLoad(showMessage)}
      >
        <ScoreList sport={sport} items={schedules} isShowDate />
      </EasyRefresh>
      {state instanceof Empty && (
        <div className={styles.articles}>
          <EmbeddedPage
            page={
              new ProspectRandomArticleList({
                sportsType: sport.sportsType,
                height: window.innerHeight - aroundArticles,
              })
            }
          />
        </div>
      )}
    </div>
  )
}
