import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { CatMain } from '#/pages/cat.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

export const CatMainPage = (_: ArgumentsOf<typeof CatMain>) => <UnfinishedPage />
