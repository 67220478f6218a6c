import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

/** The tab 关注 of the forum. */
export const ForumFocusPage = () => <UnfinishedPage />
