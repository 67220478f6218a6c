/*
 * Opens a full page with a tab for each sport on offer, and in each tab the leagues that have
 * matches to choose from. A tap on a league opens the page of its matches on top and waits for it.
 * A pick made there closes this page as well and becomes the result of the whole layer. Each tab
 * builds its own bloc, so the sports load separately.
 */
import { useState } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { pickTexts } from '#/forum/intl/pick_texts.ts'
import type { MatchInfoModel } from '#/forum/model/match_info_model.ts'
import { type LeagueInfoModel, MatchSelectBloc } from '#/forum/pick/match_select_bloc.ts'
import { selectMatchOf } from '#/forum/pick/select_match_page.tsx'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { MultipageContainer } from '#/ui/view_kit/list/multipage_container.tsx'
import { OptionListWidget } from '#/ui/view_kit/list/option_list_widget.tsx'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './select_league_main_page.module.css'

interface Props {
  /** The matches that the topic already has. */
  selectedMatchList: readonly MatchInfoModel[]
}

/**
 * Lets the user choose a match, and then a side on one of its lines. The new pick may replace an earlier one on the
 * same match. All matches of a topic belong to the same sport.
 */
export const selectMatch = (selectedMatchList: readonly MatchInfoModel[]): OpenLayer<MatchInfoModel> =>
  router.showLayer<MatchInfoModel>(() => <SelectLeagueMainPage selectedMatchList={selectedMatchList} />, {
    level: 'page',
  })

function SelectLeagueMainPage({ selectedMatchList }: Props) {
  const texts = useTexts(pickTexts)
  // The first match decides the sport for the whole topic, which leaves a single tab. An empty
  // list has no first match, so both sports are offered.
  const sports = selectedMatchList[0]
    ? [selectedMatchList[0].match.sportsType]
    : [SportsType.football, SportsType.basketball]
  const [sport, setSport] = useState(sports[0])
  return (
    <MultipageContainer
      look="largen"
      pages={sports}
      value={sport}
      onTap={setSport}
      titleBuilder={(page) =>
        page === SportsType.football ? texts.forumFootballText : texts.forumBasketballText
      }
    >
      {(page) => <SelectLeaguePage sportsType={page} selectedMatchList={selectedMatchList} />}
    </MultipageContainer>
  )
}

function SelectLeaguePage({ sportsType, selectedMatchList }: Props & { sportsType: SportsType }) {
  const close = useClose<MatchInfoModel>()
  // The language is read once, when the bloc is created, and must have a value by then.
  const bloc = useBloc(
    (it) =>
      new MatchSelectBloc(
        sportsType,
        it.getRequired(IAppService).languageType.value!,
        it.getRequired(IForumRemoteService),
      ),
  )
  // Before the content arrives the length is undefined, not 0, so only a list that has loaded
  // without leagues counts as empty.
  const isEmpty = useSubject(bloc.content)?.length === 0

  // If the user leaves the match page without a pick, the result is undefined and this page stays
  // open for another league.
  async function choose(league: LeagueInfoModel) {
    const pick = await selectMatchOf(league, selectedMatchList)
    if (pick) close(pick)
  }
  return (
    <div className={styles.page}>
      <AppBar />
      <ContentView bloc={bloc} isFixed isEmpty={isEmpty}>
        {(sections) => (
          <OptionListWidget
            sections={sections}
            crossAxisCount={4}
            childAspectRatio={2.67}
            itemTitleBuilder={({ leagueName }) => leagueName}
            itemSelectedBuilder={() => false}
            onItemTap={(league) => void choose(league)}
          />
        )}
      </ContentView>
    </div>
  )
}
