import { type ComponentType, lazy, Suspense, useState } from 'react'
import { applyThemeMode } from '#/ui/theme/theme_mode.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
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

  const tabs = useTabs(
    sections.map((section) => section.name),
    name,
    setName,
  )
  return (
    <div className={styles.page}>
      <AppBar
        actions={
          <SegmentedControl
            look="outlined"
            segments={modes}
            value={mode}
            onChanged={(choice) => {
              setMode(choice)
              if (choice !== 'both') applyThemeMode(choice)
            }}
            titleBuilder={(choice) => choice}
          />
        }
      />
      <TabBar tabs={tabs} titleBuilder={(name) => name.replaceAll('_', ' ')} className={styles.sections} />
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
