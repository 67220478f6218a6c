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
  /** As long as it isn't known, the bar has just the way back. */
  name?: string
  /** Stands blurred behind the header; without one that is dark. */
  picture?: string
  /** The header has the app's colour, whatever his picture. */
  isPlain?: boolean
  /** White on dark, with his name and the same buttons as the bar. */
  header: ReactNode
  /** What the reader can do about him. They come into the bar with his name when the header folds. */
  buttons?: ReactNode
  /** They are always in the bar. */
  actions?: ReactNode
  /** A page without tabs has one, and no bar for it. */
  tabs: Tabs<K>
  tabBar?: ReactNode
  /** As on a `FoldingPage`. */
  children: (tab: K) => ReactNode
}

/** The page of somebody who writes or tips. */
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
