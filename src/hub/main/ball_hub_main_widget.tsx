import { useState } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ChatRoomListWidget } from '#/hub/chat_room/chat_room_list_widget.tsx'
import { HotMatches } from '#/hub/main/hot_matches.tsx'
import { HubMainBloc } from '#/hub/main/hub_main_bloc.ts'
import { chatRoomTab } from '#/hub/main/hub_tab_model.ts'
import { HubTabTitle } from '#/hub/main/hub_tab_title.tsx'
import { NewsListWidget } from '#/hub/news/news_list_widget.tsx'
import { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './ball_hub_main_widget.module.css'

/** The key of a placeholder. It takes the place of the tabs while they load, or when they can't be loaded. */
const waiting = -1

/** The hot matches, and below them the tabs with news and chat rooms. */
export function BallHubMainWidget() {
  const bloc = useBloc((it) => new HubMainBloc(it.getRequired(IHubRemoteService)))
  const { isOpenHubLive } = useOpenControl()
  const models = (useSubject(bloc.content) ?? []).filter(({ tab }) => isOpenHubLive || tab !== chatRoomTab)
  const modelOf = (tab: number) => models.find((model) => model.tab === tab)
  const [chosen, setChosen] = useState(waiting)
  const shown = modelOf(chosen) ?? models.find(({ isDefault }) => isDefault) ?? models[0]
  const keys = models.length > 0 ? models.map(({ tab }) => tab) : [waiting]
  const tabs = useTabs(keys, shown?.tab ?? waiting, setChosen)

  return (
    <FoldingPage
      tabs={tabs}
      bar={null}
      header={<HotMatches bloc={bloc.hotMatchs} />}
      tabBar={
        shown && (
          <TabBar
            tabs={tabs}
            align="start"
            className={styles.tabBar}
            titleBuilder={(tab) => <HubTabTitle model={modelOf(tab)!} isChosen={tab === shown.tab} />}
          />
        )
      }
    >
      {(tab) => {
        const model = modelOf(tab)
        if (!model) {
          return (
            <ContentView bloc={bloc} isFixed isEmpty>
              {() => null}
            </ContentView>
          )
        }
        return (
          <KeepAliveWidget>
            {tab === chatRoomTab ? (
              <ChatRoomListWidget hub={bloc} />
            ) : (
              <NewsListWidget hub={bloc} tab={model} />
            )}
          </KeepAliveWidget>
        )
      }}
    </FoldingPage>
  )
}
