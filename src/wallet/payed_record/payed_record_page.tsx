/*
 * Shows the user's purchases in three tabs: articles, plans and guesses. The chosen tab is kept in
 * the page's state, and useTabs ties it to both the bar and the pages, so a tap on a title and a
 * change of page move together. Each content sits in a KeepAliveWidget.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { MyPaidGuess } from '#/pages/guess.ts'
import { MyPaidPlan } from '#/pages/plan.ts'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { payedRecordTexts } from '#/wallet/intl/payed_record_texts.ts'
import { PayedArticleWidget } from '#/wallet/payed_record/payed_article_widget.tsx'
import styles from './payed_record_page.module.css'

/**
 * These elements are made once, outside the component, so a new render of the page passes on the
 * same objects and React needn't render their contents again.
 */
const contents = {
  article: <PayedArticleWidget />,
  plan: <EmbeddedPage page={new MyPaidPlan()} />,
  guess: <EmbeddedPage page={new MyPaidGuess()} />,
}

/** Everything that the user has paid to read. The plans and predictions are shown by their own areas. */
export function PayedRecordPage() {
  const texts = useTexts(payedRecordTexts)
  const [kind, setKind] = useState<keyof typeof contents>('article')
  // This array sets the order of the tabs. A new tab needs an entry here, in contents and in
  // titles.
  const tabs = useTabs(['article', 'plan', 'guess'], kind, setKind)
  const titles = {
    article: texts.mePayedRecordArticleTab,
    plan: texts.mePayedRecordPlanTab,
    guess: texts.mePayedRecordProspectTab,
  }
  return (
    <PageFrame title={texts.mePayedRecordPageTitle}>
      <TabBar tabs={tabs} titleBuilder={(kind) => titles[kind]} className={styles.tabs} />
      <TabPages tabs={tabs}>{(kind) => <KeepAliveWidget>{contents[kind]}</KeepAliveWidget>}</TabPages>
    </PageFrame>
  )
}
