import type { ThemePart } from '#/core/contract/package_module.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { isDarkMode } from '#/ui/theme/theme_mode.ts'

/** A theme's colours in the present mode, for drawing code; a style sheet reads its variables instead. */
export function useTheme<T extends ReturnType<ThemePart>>(part: (isDarkMode: boolean) => T): T {
  return part(useSubject(isDarkMode))
}
