import type { ReactNode } from 'react'
import { usePageExists, useRouter } from '#/framework/vq_router2/use_router.ts'
import { PersonalHomePage } from '#/pages/forum.ts'

interface Props {
  userId: number
  className?: string
  children: ReactNode
}

/** The picture or the name of whoever wrote something. Opens what else he has written. */
export function AuthorLink({ userId, className, children }: Props) {
  const router = useRouter()
  const hasPage = usePageExists(PersonalHomePage)
  return (
    <button
      type="button"
      className={className}
      disabled={!hasPage}
      onClick={() => void router.navigate(new PersonalHomePage({ userId }))}
    >
      {children}
    </button>
  )
}
