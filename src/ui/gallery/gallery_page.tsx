import { type ComponentType, lazy, Suspense, useState } from 'react'
import bars from '#/ui/theme/bar.module.css'
import buttons from '#/ui/theme/button.module.css'
import { applyThemeMode } from '#/ui/theme/theme_mode.ts'
import styles from './gallery_page.module.css'

/** Each file in `sections` is one section: its name is the title, its default export the view. */
const sections = Object.entries(
  import.meta.glob<{ default: ComponentType }>('/src/*/gallery/sections/*.tsx'),
).map(([path, load]) => ({
  name: path.replace(/^.*\/|\.tsx$/g, ''),
  // A section that someone is just working on must not take the others down.
  View: lazy(() => load().catch((error) => ({ default: () => <pre>{`${error}`}</pre> }))),
}))

const modes = ['light', 'dark', 'both'] as const

/** Every shared view, in light, in dark, or side by side at half the size. */
export function GalleryPage({ section }: { section?: string }) {
  const [name, setName] = useState(section ?? sections[0]!.name)
  const [mode, setMode] = useState<(typeof modes)[number]>('both')
  const View = sections.find((section) => section.name === name)?.View

  return (
    <div className={styles.page}>
      <header className={styles.header}>
        <div className={bars.appBar}>
          <h1 className={bars.appBarTitle}>Gallery</h1>
          <div className={bars.appBarActions}>
            <div className={buttons.toggles}>
              {modes.map((choice) => (
                <button
                  key={choice}
                  type="button"
                  className={buttons.toggle}
                  aria-pressed={choice === mode}
                  onClick={() => {
                    setMode(choice)
                    if (choice !== 'both') applyThemeMode(choice)
                  }}
                >
                  {choice}
                </button>
              ))}
            </div>
          </div>
        </div>
        <nav className={bars.tabBar}>
          {sections.map((section) => (
            <button
              key={section.name}
              type="button"
              role="tab"
              className={bars.tab}
              aria-selected={section.name === name}
              onClick={() => setName(section.name)}
            >
              <span className={bars.tabLabel}>{section.name.replaceAll('_', ' ')}</span>
            </button>
          ))}
        </nav>
      </header>
      <main className={styles.modes} data-half={mode === 'both' || undefined}>
        {(mode === 'both' ? (['light', 'dark'] as const) : [undefined]).map((mode) => (
          <div key={`${mode}`} data-theme={mode} className={styles.mode}>
            <Suspense>{View ? <View /> : `There is no section "${name}"`}</Suspense>
          </div>
        ))}
      </main>
    </div>
  )
}
