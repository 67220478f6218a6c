import { type ComponentProps, useEffect, useRef, useState } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { MatchDetailsTopic } from '#/pages/forum.ts'
import { GuessMatchDetail } from '#/pages/guess.ts'
import { PlanMatchPlanList } from '#/pages/plan.ts'
import type { ProspectMatchInformation } from '#/pages/prospect.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { informationTabSwitches, isSwitchedOn } from '#/prospect/type/feature_switches.ts'
import { ArticleList, useUnblockedArticles } from '#/prospect/view/article_list.tsx'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { TabPane } from '#/ui/view_kit/folding_page/tab_pane.tsx'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import styles from './match_information_view.module.css'

type Match = ArgumentsOf<typeof ProspectMatchInformation>

const { prospect, plan, guess, forum } = MatchInformationTabType

/** The tabs that show pages of other areas. */
const pages = { [plan]: PlanMatchPlanList, [guess]: GuessMatchDetail, [forum]: MatchDetailsTopic }

const seenEvents = { [prospect]: '122', [guess]: '123', [plan]: '124', [forum]: '125' }
/** These tabs are reported for both sports. The others are only reported for football. */
const eventsOfBothSports: readonly MatchInformationTabType[] = [prospect, guess]

/** Everything that is written about a match. It is a part of the match's page. */
export function MatchInformationView({ defaultTab, ...match }: Match) {
  const { sportsType, scheduleId } = match
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  const bloc = useBloc(() => new ContentBloc(() => service.getMatchInformation(sportsType, scheduleId)))
  const titles = useSubject(bloc.content)?.tabs
  // The page of another area doesn't wait for the titles. Only the articles come in the same reply.
  const wished = defaultTab === undefined || defaultTab === prospect ? [] : [defaultTab]
  const tabs = [...(titles?.keys() ?? wished)].filter(isSwitchedOn(useOpenControl(), informationTabSwitches))
  useFirstLoad(bloc.contentProgress, () => bloc.load())
  // A `ContentView` repeats a failed load too.
  useRecovery(useSubject(bloc.contentEmptyState), () => bloc.isLoading || bloc.load())
  const isUnblocked = useUnblockedArticles()
  const [chosen, choose] = useState(defaultTab)
  const shown = tabs.find((tab) => tab === chosen) ?? tabs[0]
  // Keeps the shown tab chosen. A tab that is switched on later must not replace it while the user reads.
  if (shown !== undefined && shown !== chosen) choose(shown)

  useEffect(() => {
    if (sportsType === SportsType.football)
      UmengEventHelper.addEvent(UmengEventType.football_match_detail_info)
  }, [sportsType])

  if (shown === undefined)
    return (
      <ContentView bloc={bloc} isEmpty>
        {() => null}
      </ContentView>
    )
  const bar = titles ? (
    tabs.length > 1 && (
      <SegmentedControl
        look="outlined"
        className={styles.tabs}
        segments={tabs}
        value={shown}
        onChanged={choose}
        titleBuilder={(tab) => titles.get(tab)}
      />
    )
  ) : (
    // Keeps the place of the bar, so that the page below doesn't move when the titles come.
    <span />
  )
  return (
    <LazyIndexedStack pages={tabs} value={shown}>
      {(tab) => (
        <Pane tab={tab} sportsType={sportsType} bar={bar} isShown={tab === shown}>
          {tab === prospect ? (
            <ContentView bloc={bloc} isRenewed isEmpty={!bloc.content.value?.articles.some(isUnblocked)}>
              {({ articles }) => <ArticleList articles={articles.filter(isUnblocked)} />}
            </ContentView>
          ) : (
            <EmbeddedPage page={new pages[tab](match)} />
          )}
        </Pane>
      )}
    </LazyIndexedStack>
  )
}

interface PaneProps extends ComponentProps<typeof TabPane> {
  tab: MatchInformationTabType
  sportsType: SportsType
}

function Pane({ tab, sportsType, ...props }: PaneProps) {
  const pane = useRef<HTMLDivElement>(null)
  useVisibility(pane, {
    onFullyVisibleAfterDelay() {
      const isFootball = sportsType === SportsType.football
      if (isFootball || eventsOfBothSports.includes(tab))
        UmengEventHelper.addEventString(seenEvents[tab], { sport: isFootball ? 'football' : 'basketball' })
    },
  })
  return <TabPane ref={pane} {...props} />
}
