import type { ReactNode } from 'react'
import { laterAreas } from '#/app/app_base/later_areas.ts'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'

const Content = ({ children }: { children: ReactNode }) => children

const frames = new Map(
  laterAreas.names.map((name) => [
    name,
    lazyScreen(async () => {
      await laterAreas.load([name])
      return Content
    }),
  ]),
)

export function isPageAwaited(path: string): boolean {
  const area = laterAreas.areaOf(path)
  return area !== undefined && !laterAreas.loaded.value.has(area)
}

/** Loads the area of a page if necessary, and shows the page only after that. */
export function WithArea({ path, children }: { path: string; children: ReactNode }) {
  const area = laterAreas.areaOf(path)
  const Frame = (area && frames.get(area)) ?? Content
  return <Frame>{children}</Frame>
}
