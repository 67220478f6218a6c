import type { Argb } from '#/core/contract/package_module.ts'

/** The colour in a form that CSS and a canvas understand. */
export function cssColor(color: Argb): string {
  const [alpha, rgb] = [color >>> 24, color & 0xffffff]
  return `#${rgb.toString(16).padStart(6, '0')}${alpha === 0xff ? '' : alpha.toString(16).padStart(2, '0')}`
}
