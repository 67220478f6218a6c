import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

export const ForumCommunityPage = () => <UnfinishedPage />
