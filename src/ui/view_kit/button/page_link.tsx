import type { ComponentProps } from 'react'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'

interface Props extends Omit<ComponentProps<'button'>, 'type' | 'onClick'> {
  /** The page to open. If it is missing, the content is shown without a button. */
  page: RouterPage | undefined
  /**
   * For a picture beside the name of what it shows, if both lead to the same page. Screen readers and the keyboard then
   * only meet the name.
   */
  isRepeated?: boolean
  /** Called before the page opens. */
  onOpen?: () => void
}

/** A button that opens a page. If it stands in a row that reacts to taps, the row doesn't get this tap. */
export function PageLink({ page, isRepeated, onOpen, ...button }: Props) {
  const router = useRouter()
  if (!page) return <span className={button.className}>{button.children}</span>
  return (
    <button
      type="button"
      aria-hidden={isRepeated}
      tabIndex={isRepeated ? -1 : undefined}
      {...button}
      onClick={(event) => {
        event.stopPropagation()
        onOpen?.()
        void router.navigate(page)
      }}
    />
  )
}
