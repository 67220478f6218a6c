import type { ThemeMode } from '#/core/type/theme_mode.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

/** Whether the app is dark now, by choice or after the phone. */
export const isDarkMode = new ValueSubject(false)

let mode: ThemeMode = 'system'
let phone: MediaQueryList | undefined

/** Shows the app in the mode. The first call belongs before the first view: it takes effect at once, later ones blend. */
export function applyThemeMode(next: ThemeMode): void {
  const root = document.documentElement
  if (phone) root.dataset.blends = ''
  mode = next
  root.dataset.theme = next
  if (!phone) {
    phone = matchMedia('(prefers-color-scheme: dark)')
    phone.addEventListener('change', () => {
      root.dataset.blends = ''
      publish()
    })
  }
  publish()
}

function publish() {
  const isDark = mode === 'dark' || (mode === 'system' && phone!.matches)
  if (isDark !== isDarkMode.value) isDarkMode.next(isDark)
}
