import { useEffect } from 'react'
import type { ThemeMode } from '#/core/type/theme_mode.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { systemBars } from '#/platform/system_bars.ts'
import { cssColor } from '#/ui/theme/css_color.ts'
import { getYqTheme } from '#/ui/theme/yq_theme.ts'

/** Whether the app is in dark mode now, either by the user's choice or by the phone's setting. */
export const isDarkMode = new ValueSubject(false)

let mode: ThemeMode = 'system'
let phone: MediaQueryList | undefined

/** Sets the mode. Call it first before anything is drawn: then it applies at once. Later changes fade. */
export function applyThemeMode(next: ThemeMode): void {
  mode = next
  if (phone) {
    blend()
    return
  }
  phone = matchMedia('(prefers-color-scheme: dark)')
  phone.addEventListener('change', blend)
  show()
}

const isDark = () => mode === 'dark' || (mode === 'system' && phone!.matches)

/**
 * Fades from a picture of the old page to the new one. Animating each colour would make the browser compute the styles
 * of all open pages in every frame.
 */
function blend() {
  if (isDark() === isDarkMode.value) return
  if (!('startViewTransition' in document)) {
    show()
    return
  }
  // The promise is rejected if the app is hidden or the mode changes again. `show` runs all the same.
  document.startViewTransition(show).ready.catch(() => {})
}

function show() {
  isDarkMode.next(isDark())
  document.documentElement.dataset.theme = isDarkMode.value ? 'dark' : 'light'
  showStatusBar()
}

/** The pages that have something dark under the status bar now, whatever the mode. */
const darkPages = new Set<symbol>()

function showStatusBar() {
  const isDark = isDarkMode.value || darkPages.size > 0
  void systemBars.setStyle({ colour: cssColor(getYqTheme(isDark).bg1), hasDarkIcons: !isDark })
}

/** While `isActive` is true the status bar has light icons, for a dark picture below it. */
export function useDarkStatusBar(isActive: boolean): void {
  useEffect(() => {
    if (!isActive) return
    const page = Symbol()
    darkPages.add(page)
    showStatusBar()
    return () => {
      darkPages.delete(page)
      showStatusBar()
    }
  }, [isActive])
}
