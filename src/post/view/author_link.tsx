import type { ReactNode } from 'react'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { PersonalHomePage } from '#/pages/forum.ts'

interface Props {
  userId: number
  className?: string
  children: ReactNode
}

/** The picture or the name of whoever wrote something. Opens what else he has written. */
export function AuthorLink({ userId, className, children }: Props) {
  const router = useRouter()
  return (
    <button
      type="button"
      className={className}
      onClick={() => void router.navigate(new PersonalHomePage({ userId }))}
    >
      {children}
    </button>
  )
}
