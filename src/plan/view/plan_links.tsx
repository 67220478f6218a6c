import type { ComponentProps } from 'react'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { PlanAuthorHome, PlanDetail } from '#/plan/routes.ts'

type Props = Pick<ComponentProps<'button'>, 'className' | 'children' | 'tabIndex' | 'aria-hidden'>

/** Leads to a plan. */
export function PlanLink({ periodId, ...rest }: Props & { periodId: number }) {
  const router = useRouter()
  return (
    <button
      type="button"
      onClick={() => void router.navigate(new PlanDetail({ planId: periodId }))}
      {...rest}
    />
  )
}

/** Leads to the page of an author. */
export function AuthorLink({ authorId, onOpen, ...rest }: Props & { authorId: number; onOpen?: () => void }) {
  const router = useRouter()
  return (
    <button
      type="button"
      onClick={() => {
        onOpen?.()
        void router.navigate(new PlanAuthorHome({ authorId }))
      }}
      {...rest}
    />
  )
}
