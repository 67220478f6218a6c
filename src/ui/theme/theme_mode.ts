import { useEffect } from 'react'
import type { ThemeMode } from '#/core/type/theme_mode.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { systemBars } from '#/platform/system_bars.ts'
import { cssColor } from '#/ui/theme/css_color.ts'
import { getYqTheme } from '#/ui/theme/yq_theme.ts'

/** Whether the app is dark now, by choice or after the phone. */
export const isDarkMode = new ValueSubject(false)

let mode: ThemeMode = 'system'
let phone: MediaQueryList | undefined

/** Shows the app in the mode: at once in the first call, which belongs before the first view, and blending later on. */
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

/** One picture fades into the other. Blending each colour would compute the styles of all open pages in every frame. */
function blend() {
  if (isDark() === isDarkMode.value) return
  if (!('startViewTransition' in document)) {
    show()
    return
  }
  // It is given up when the app is hidden or the mode changes again, but `show` runs in any case.
  document.startViewTransition(show).ready.catch(() => {})
}

function show() {
  isDarkMode.next(isDark())
  document.documentElement.dataset.theme = isDarkMode.value ? 'dark' : 'light'
  showStatusBar()
}

/** The pages that have something dark under the status bar just now, in both modes. */
const darkPages = new Set<symbol>()

function showStatusBar() {
  const isDark = isDarkMode.value || darkPages.size > 0
  void systemBars.setStyle({ colour: cssColor(getYqTheme(isDark).bg1), hasDarkIcons: !isDark })
}

/** While active, the status bar has light icons, for a picture that lies under it. */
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
