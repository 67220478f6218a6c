import { useState } from 'react'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenSwitches } from '#/core/contract/open_control_model.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { Empty, EmptyLoading } from '#/framework/vq/empty_state.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { CouponMarketWidget } from '#/ui/view/bar/coupon_market_widget.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'
import { CouponRulesButton } from '#/wallet/coupon/coupon_rules_button.tsx'
import { MyCouponWidget } from '#/wallet/coupon/my_coupon_widget.tsx'
import { myCouponTexts } from '#/wallet/intl/my_coupon_texts.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './my_coupon_page.module.css'

type Projects = ReadonlyMap<number, string>

/** The coupons that the user can use. There is a tab for each project for which the user has some. */
export function MyCouponPage() {
  const texts = useTexts(myCouponTexts)
  const bloc = useBloc((it) => new ContentBloc(() => it.getRequired(IWalletService).getCouponProjects()))
  useOnReturn(() => void bloc.load())
  const actions = (
    <>
      <CouponRulesButton />
      <CouponMarketWidget />
    </>
  )
  return (
    <PageFrame title={texts.meCouponTitle} actions={actions}>
      <ContentView bloc={bloc} isFixed isEmpty={useSubject(bloc.content)?.size === 0}>
        {(projects) => <ProjectTabs projects={projects} />}
      </ContentView>
    </PageFrame>
  )
}

/** The switch that can close each project. */
const switches: Readonly<Record<number, keyof OpenSwitches>> = {
  [CouponProject.prospect]: 'isOpenProspectChannel',
  [CouponProject.guess]: 'isOpenGuessChannel',
  [CouponProject.forum]: 'isOpenForumChannel',
  [CouponProject.plan]: 'isOpenPlan',
  [CouponProject.aiPrediction]: 'isOpenAiPredict',
  [CouponProject.vip]: 'isOpenVip',
}

const { all } = CouponProject

function ProjectTabs({ projects }: { projects: Projects }) {
  const texts = useTexts(myCouponTexts)
  const control = useOpenControl()
  const { isConfigured } = useService(IAppConfigService)
  const titles = new Map([[all, texts.meCouponTabAll], ...projects])
  const open = [...titles.keys()].filter((project) => {
    const name = switches[project]
    return !name || control[name]
  })
  const [chosen, setChosen] = useState<number>(all)
  const tabs = useTabs(open, open.includes(chosen) ? chosen : all, setChosen)
  // In the first run of the app the switches may not have loaded yet.
  if (open.length <= 1) return <EmptyLayout state={isConfigured ? new Empty() : new EmptyLoading()} />
  const projectsOf = (tab: number) => (tab === all ? open.filter((project) => project !== all) : [tab])
  return (
    <>
      <TabBar
        tabs={tabs}
        titleBuilder={(project) => titles.get(project)}
        align="start"
        className={styles.tabs}
      />
      <TabPages tabs={tabs}>
        {(tab) => (
          <KeepAliveWidget>
            <MyCouponWidget key={projectsOf(tab).join()} projects={projectsOf(tab)} />
          </KeepAliveWidget>
        )}
      </TabPages>
    </>
  )
}
