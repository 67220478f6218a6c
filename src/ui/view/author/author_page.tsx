import { type Key, type ReactNode, useState } from 'react'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible, useRouter } from '#/framework/vq_router2/use_router.ts'
import { useDarkStatusBar } from '#/ui/theme/theme_mode.ts'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import type { Tabs } from '#/ui/view_kit/list/use_tabs.ts'
import { BackButton } from '#/ui/view_kit/page/app_bar.tsx'
import { BlurredPicture } from '#/ui/view_kit/picture/blurred_picture.tsx'
import styles from './author_page.module.css'

interface Props<K extends Key> {
  /** The author's name. Until it is known, the bar only has the back button. */
  name?: string
  /** The picture behind the header, blurred. Without it the background is dark. */
  picture?: string
  /** Gives the header the app's colour, even if there is a picture. */
  isPlain?: boolean
  /**
   * The content of the header, with the author's name and the same `buttons`. Its text is white, because the background
   * is dark.
   */
  header: ReactNode
  /** Actions for this author. They also appear in the bar, with the author's name, when the header is folded. */
  buttons?: ReactNode
  /** Actions that are always in the bar. */
  actions?: ReactNode
  /** A page without visible tabs has a single tab and no `tabBar`. */
  tabs: Tabs<K>
  tabBar?: ReactNode
  /** The content of a tab, as on a `FoldingPage`. */
  children: (tab: K) => ReactNode
}

/** The page of an author or of somebody who gives tips. */
export function AuthorPage<K extends Key>({
  name,
  picture,
  isPlain,
  header,
  buttons,
  actions,
  tabs,
  tabBar,
  children,
}: Props<K>) {
  const [isFolded] = useState(() => new ValueSubject(false))
  useDarkStatusBar(useIsPageVisible())
  return (
    <FoldingPage
      tabs={tabs}
      bar={
        <header className={styles.bar}>
          <BackButton />
          <WhileFolded isFolded={isFolded} name={name}>
            {buttons}
          </WhileFolded>
          {actions}
        </header>
      }
      header={<WhileOpen isFolded={isFolded}>{header}</WhileOpen>}
      headerClass={isPlain ? styles.plain : styles.dark}
      ground={
        picture &&
        !isPlain && (
          <div className={styles.ground}>
            <BlurredPicture path={picture} />
          </div>
        )
      }
      tabBar={tabBar}
      onFolded={(next) => isFolded.next(next)}
    >
      {children}
    </FoldingPage>
  )
}

interface FoldProps {
  isFolded: SeededSubject<boolean>
  children: ReactNode
}

function WhileFolded({ isFolded, name, children }: FoldProps & { name?: string }) {
  const router = useRouter()
  const isShown = useSubject(isFolded)
  return (
    <div className={styles.inBar} inert={!isShown}>
      <button type="button" className={styles.name} onClick={() => router.back()}>
        <bdi>{name}</bdi>
      </button>
      {children}
    </div>
  )
}

const WhileOpen = ({ isFolded, children }: FoldProps) => <div inert={useSubject(isFolded)}>{children}</div>
