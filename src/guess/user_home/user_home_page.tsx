/*
 * Puts together the page of a predictor: a header, a follow button, and a tab with a list of
 * predictions for each sport. Each sport has its own bloc for the predictor's figures, made here
 * and shared between the header and the list in the tab. The header takes its data from whichever
 * sport has loaded, with the open tab preferred. Failures are handled for the open tab's bloc, and
 * they replace the header only if neither sport has given any data.
 */
import { useState } from 'react'
import { FollowedPersonBloc } from '#/account/bloc/followed_person_bloc.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { mayPass } from '#/core/http/to_result.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { EmptyFailure } from '#/framework/vq/empty_state.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import type { UserHomeModel } from '#/guess/model/predictor_models.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { UserGuessListWidget } from '#/guess/user_home/user_guess_list_widget.tsx'
import { UserHomeHeader } from '#/guess/user_home/user_home_header.tsx'
import { FollowPredictorButton } from '#/guess/view/follow_predictor_button.tsx'
import type { GuessUserHome } from '#/pages/guess.ts'
import { AuthorPage } from '#/ui/view/author/author_page.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { IfKnown } from '#/ui/view_kit/refresh/if_known.tsx'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import styles from './user_home_page.module.css'

/**
 * These serve as the values of the tabs and as the keys of the records below, so `infos[type]`
 * finds the bloc of a tab.
 */
const { football, basketball } = SportsType

/** The height of the header in pixels, if the predictor has no introduction. */
const likelyHeight = 62

/** The page of a predictor, with the predictions in a tab for each sport. */
export function UserHomePage({ userId, defaultSportsType = football }: ArgumentsOf<typeof GuessUserHome>) {
  const texts = useTexts(rowTexts)
  // The default counts only for the first render. Afterwards the tabs change the sport through
  // `setSportsType`.
  const [sportsType, setSportsType] = useState(defaultSportsType)
  const tabs = useTabs([football, basketball], sportsType, setSportsType)
  // Both blocs are made in every render, whichever tab is open, because React needs hooks to run
  // in the same order each time. Making them in the function that builds a tab would break that
  // rule.
  const infos = {
    [football]: useUserHomeInfo(userId, football),
    [basketball]: useUserHomeInfo(userId, basketball),
  }
  // Both subjects are listened to, so that either sport can fill the header. If basketball is open
  // but only football has loaded, the header uses the football model until the basketball one
  // arrives.
  const homes = {
    [football]: useSubject(infos[football].content),
    [basketball]: useSubject(infos[basketball].content),
  }
  // The name and the picture come with the figures of either sport.
  const home = homes[sportsType] ?? homes[football] ?? homes[basketball]
  // Recovery and the failure below concern the open tab only. After a change of tab they follow
  // the other bloc.
  const info = infos[sportsType]
  // The list in the tab calls `load` on the same bloc with its first page. The check of
  // `isLoading` keeps this callback from sending a second request while that one is running.
  const { shown, retry } = useRecovery(
    useSubject(info.contentEmptyState),
    // The tab repeats a failed load too.
    () => info.isLoading || info.load(),
  )
  // Filled, the button "+关注" would have the colour of the header.
  const button = home && <FollowPredictorButton user={home} isFilled={home.isFollowed} />
  // A failure takes the header's place only while `home` is undefined. If basketball fails after
  // football has loaded, the header stays. The retry in the header loads the figures again, but
  // not the list of predictions.
  return (
    <AuthorPage
      name={home?.userName}
      isPlain
      header={
        shown instanceof EmptyFailure && !home ? (
          // If the servers don't know the predictor, the tab says so.
          mayPass(shown.error) && (
            <div className={styles.failure}>
              <EmptyLayout
                state={shown}
                layoutHeight={likelyHeight}
                onRetry={() => retry(() => info.load())}
              />
            </div>
          )
        ) : (
          <UserHomeHeader home={home} button={button} />
        )
      }
      buttons={button}
      tabs={tabs}
      tabBar={
        <TabBar
          tabs={tabs}
          titleBuilder={(type) => (type === football ? texts.gusFootball : texts.gusBasketball)}
          className={styles.tabs}
        />
      }
    >
      {(type) => (
        <KeepAliveWidget>
          <IfKnown bloc={infos[type]}>
            <UserGuessListWidget userId={userId} sportsType={type} info={infos[type]} />
          </IfKnown>
        </KeepAliveWidget>
      )}
    </AuthorPage>
  )
}

/**
 * Makes the bloc that loads a predictor's figures for one sport and is given the services for the
 * current user and for following. The kind `guess` matches the one that `FollowPredictorButton`
 * passes on, so both speak of the same sort of followed user.
 */
function useUserHomeInfo(userId: number, sportsType: SportsType): FollowedPersonBloc<UserHomeModel> {
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  return useBloc(
    (it) =>
      new FollowedPersonBloc({
        userId,
        kind: FollowedUserType.guess,
        // The sport comes before the user here, the reverse of this hook's own parameters.
        fetch: () => service.getUserHomepageInfo(sportsType, userId),
        // Gives a copy with the new flag and leaves the loaded model as it was. Only the flag
        // differs: `fans` keeps the number from the last load.
        withFollow: (home, isFollowed) => ({ ...home, isFollowed }),
        currentUser: it.getRequired(ICurrentUserService),
        followUserService: it.getRequired(IFollowUserService),
      }),
  )
}
