import { type ComponentType, memo, type ReactNode, useState } from 'react'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import type { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { TeamBar } from '#/match_detail/team/team_bar.tsx'
import { TeamHeaderInfoView, type TeamHeadline } from '#/match_detail/team/team_header_info_view.tsx'
import { TeamMenuType } from '#/match_detail/type/team_menu_type.ts'
import { useDarkStatusBar } from '#/ui/theme/theme_mode.ts'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './team_page.module.css'

export interface TeamTabProps<Team> {
  teamId: number
  team: Team
}

/** What one sport brings to the page of a team, which both sports share. */
export interface TeamSport<Team> {
  headline(team: Team): TeamHeadline
  /** The tabs in the order of the tab bar. A tab stays mounted once it was shown. */
  tabs(team: Team): readonly TeamMenuType[]
  readonly views: Readonly<Partial<Record<TeamMenuType, ComponentType<TeamTabProps<Team>>>>>
  /** The height in pixels of the header below the bar. */
  readonly headerHeight: number
  /** While these last pixels of the header scroll away, the team's name appears in the bar. */
  readonly titleFadesOver: number
}

interface Props<Team> {
  sport: TeamSport<Team>
  teamId: number
  /** Loads the team. Undefined content means that the servers don't know the team. */
  bloc: RxContentBloc<Team | undefined>
}

/** Stands in for the tabs until it is known which tabs the team has. */
const waiting = 'waiting'

interface TabViewProps<Team> extends TeamTabProps<Team> {
  View: ComponentType<TeamTabProps<Team>>
}

/** The content of a tab. `memo` keeps it from being drawn again while the user swipes from one tab to the next. */
const TabView = memo(({ View, ...props }: TabViewProps<unknown>) => (
  <KeepAliveWidget>
    <View {...props} />
  </KeepAliveWidget>
)) as <Team>(props: TabViewProps<Team>) => ReactNode

export function TeamPage<Team>({ sport, teamId, bloc }: Props<Team>) {
  const team = useSubject(bloc.content)
  const headline = team && sport.headline(team)
  const types = team ? sport.tabs(team) : [waiting]
  const [type, setType] = useState<string>(TeamMenuType.information)
  const tabs = useTabs<string>(types, team ? type : waiting, setType)
  const [isFolded] = useState(() => new ValueSubject(false))
  useDarkStatusBar(useIsPageVisible())
  return (
    <FoldingPage
      tabs={tabs}
      bar={<TeamBar headline={headline} fadesOver={sport.titleFadesOver} isFolded={isFolded} />}
      header={
        <div style={{ minHeight: sport.headerHeight }}>
          {headline && <TeamHeaderInfoView {...headline} />}
        </div>
      }
      headerClass={styles.header}
      tabBar={
        team && (
          <TabBar
            tabs={tabs}
            className={styles.tabBar}
            titleBuilder={(type) => TeamMenuType.text(type as TeamMenuType)}
          />
        )
      }
      onFolded={(next) => isFolded.next(next)}
    >
      {(type) => {
        const View = sport.views[type as TeamMenuType]
        if (team && View) return <TabView View={View} teamId={teamId} team={team} />
        return (
          <ContentView bloc={bloc} isFixed>
            {() => null}
          </ContentView>
        )
      }}
    </FoldingPage>
  )
}
