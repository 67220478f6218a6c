import { useState } from 'react'
import { FollowedPersonBloc } from '#/account/bloc/followed_person_bloc.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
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
import { IfKnown } from '#/ui/view_kit/refresh/if_known.tsx'
import styles from './user_home_page.module.css'

const { football, basketball } = SportsType

/** The page of a predictor, with the predictions in a tab for each sport. */
export function UserHomePage({ userId, defaultSportsType = football }: ArgumentsOf<typeof GuessUserHome>) {
  const texts = useTexts(rowTexts)
  const [sportsType, setSportsType] = useState(defaultSportsType)
  const tabs = useTabs([football, basketball], sportsType, setSportsType)
  const infos = {
    [football]: useUserHomeInfo(userId, football),
    [basketball]: useUserHomeInfo(userId, basketball),
  }
  const homes = {
    [football]: useSubject(infos[football].content),
    [basketball]: useSubject(infos[basketball].content),
  }
  // The name and the picture come with the figures of either sport.
  const home = homes[sportsType] ?? homes[football] ?? homes[basketball]
  // Filled, the button "+关注" would have the colour of the header.
  const button = home && <FollowPredictorButton user={home} isFilled={home.isFollowed} />
  return (
    <AuthorPage
      name={home?.userName}
      isPlain
      header={<UserHomeHeader home={home} button={button} />}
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

function useUserHomeInfo(userId: number, sportsType: SportsType): FollowedPersonBloc<UserHomeModel> {
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  return useBloc(
    (it) =>
      new FollowedPersonBloc({
        userId,
        kind: FollowedUserType.guess,
        fetch: () => service.getUserHomepageInfo(sportsType, userId),
        withFollow: (home, isFollowed) => ({ ...home, isFollowed }),
        currentUser: it.getRequired(ICurrentUserService),
        followUserService: it.getRequired(IFollowUserService),
      }),
  )
}
