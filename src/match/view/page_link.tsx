import type { ReactNode } from 'react'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'

interface Props {
  page?: RouterPage
  className?: string
  children: ReactNode
}

/** Without a page it is just its content. */
export function PageLink({ page, className, children }: Props) {
  const router = useRouter()
  if (!page) return <span className={className}>{children}</span>
  return (
    <button type="button" className={className} onClick={() => void router.navigate(page)}>
      {children}
    </button>
  )
}
