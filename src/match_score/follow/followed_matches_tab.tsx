/*
 * Shows one sport's followed matches as a refreshable list, with an optional advert on top and
 * articles under an empty list. The bloc supplies the list state and the load failure, the live
 * service tells whether updates stand still, and the sync service brings followed matches from the
 * cloud. While a sync is under way, an empty list is presented as loading, so that the user is not
 * told too early that nothing is followed.
 */
import { useEffect, useRef } from 'react'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { Empty, EmptyLoading, HasContent } from '#/framework/vq/empty_state.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { FollowSyncIndicator } from '#/match_score/follow/follow_sync_indicator.tsx'
import type { FollowedMatchesBloc } from '#/match_score/follow/followed_matches_bloc.ts'
import { ArticlesBelow } from '#/match_score/list/articles_below.tsx'
import { NoFollowedMatches } from '#/match_score/list/empty_looks.tsx'
import { ScoreList } from '#/match_score/list/score_list.tsx'
import styles from '#/match_score/live/live_score_tab.module.css'
import lines from '#/match_score/live/standstill_line.module.css'
import { useSameList } from '#/match_score/live/use_same_list.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'

interface Props<S extends SportSchedule> {
  sport: SportList<S>
  bloc: FollowedMatchesBloc<S>
}

/** The height of the text in the empty list, in pixels. */
const wordsHeight = 156
/**
 * One instance serves all renders, so the state handed to the list keeps its identity while the
 * sync advances, for example from 0.2 to 0.6.
 */
const loading = new EmptyLoading()

export function FollowedMatchesTab<S extends SportSchedule>({ sport, bloc }: Props<S>) {
  const { showMessage } = usePrompt()
  const tab = useRef<HTMLDivElement>(null)
  const advertList = useWhenUnseen(tab, useSubject(useService(IAppConfigService).advertList))
  const syncService = useService(sport.sync)
  const syncProgress = useSubject(syncService.progress)
  const shown = useSubject(bloc.emptyState)
  // The sync may still bring followed matches from the cloud.
  const state = shown instanceof Empty && syncProgress > 0 && syncProgress < 1 ? loading : shown
  // Appears as a line below the list only while matches are on screen and the live service does
  // not report a standstill.
  const loadFailure = useSubject(bloc.loadFailure)
  const live = useService(sport.live)
  const isAllAtStandstill = useSubject(live.standsStillSince) !== undefined
  // States without content, such as loading and empty, give an empty array, so the list component
  // needs no case for them.
  const schedules = useSameList(state instanceof HasContent ? state.value : [])
  const advert = advertList && sport.adverts(advertList).topOfFollowed

  const { userId, isVip } = useSubject(useService(ICurrentUserService).user) ?? {}
  // Depends on the id and the VIP flag rather than on the user object, so a new object with the
  // same two values starts no further sync, while a change to VIP does. With nobody signed in both
  // are undefined and nothing runs.
  useEffect(() => {
    if (userId !== undefined && isVip) void syncService.sync(showMessage)
  }, [syncService, userId, isVip, showMessage])

  return (
    <div ref={tab} className={styles.tab}>
      {advert && <ImageAd advert={advert} />}
      <div className={styles.tab}>
        <EasyRefresh
          state={state}
          source={live}
          empty={<NoFollowedMatches />}
          onRefresh={() => bloc.refreshLoad(showMessage)}
        >
          <ScoreList sport={sport} items={schedules} isShowDate />
        </EasyRefresh>
        {state instanceof Empty && <ArticlesBelow sportsType={sport.sportsType} wordsHeight={wordsHeight} />}
      </div>
      {state instanceof HasContent && loadFailure && !isAllAtStandstill ? (
        <p className={lines.line} role="status">
          {FailureExt.explain(loadFailure)}
        </p>
      ) : null}
      <FollowSyncIndicator progress={syncProgress} />
    </div>
  )
}
