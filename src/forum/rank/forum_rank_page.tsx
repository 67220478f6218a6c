import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

/** The tab 排榜 of the forum. */
export const ForumRankPage = () => <UnfinishedPage />
