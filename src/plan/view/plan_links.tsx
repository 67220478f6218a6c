/*
 * Builds links to a plan's page and an author's page from a bare id, so callers needn't create
 * page objects.
 */
import type { ComponentProps } from 'react'
import { PlanAuthorHome } from '#/pages/plan.ts'
import { PlanDetail } from '#/plan/routes.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'

/**
 * `page` is taken out because the spread after it could otherwise replace the page made from the
 * id.
 */
type Props = Omit<ComponentProps<typeof PageLink>, 'page'>

export const PlanLink = ({ periodId, ...link }: Props & { periodId: number }) => (
  <PageLink page={new PlanDetail({ planId: periodId })} {...link} />
)

/** Opens the page of an author who sells plans. */
export const PlannerLink = ({ authorId, ...link }: Props & { authorId: number }) => (
  <PageLink page={new PlanAuthorHome({ authorId })} {...link} />
)
