import { beforeAll, expect, it, onTestFinished } from 'vitest'
import { mount } from '#/framework/vq/mount.tsx'
import { replaceSide } from '#/platform/port.ts'
import { systemBars } from '#/platform/system_bars.ts'
import buttons from '#/ui/theme/button.module.css'
import { installThemes } from '#/ui/theme/theme.ts'
import { applyThemeMode, isDarkMode, useDarkStatusBar } from '#/ui/theme/theme_mode.ts'

/** The computed style of the innermost element. */
function styleOf(html: string): CSSStyleDeclaration {
  document.body.innerHTML = html
  return getComputedStyle([...document.body.querySelectorAll('*')].at(-1)!)
}

beforeAll(() => {
  const getGuessTheme = (isDarkMode: boolean) => ({ panelColor: isDarkMode ? 0xff1b1b1a : 0x80f5f5f4 })
  installThemes([{}, { theme: { guess: getGuessTheme } }])
})

/** The running animations that fade from the page's old look to the new one. */
const fades = () =>
  document
    .getAnimations()
    .filter(({ effect }) => (effect as KeyframeEffect).pseudoElement?.includes('(root)'))

it('shows the first mode at once and blends into the next for 200 ms', async () => {
  const page = styleOf('<p style="background: var(--bg1)">')
  applyThemeMode('dark')
  expect(page.backgroundColor).toBe('rgb(20, 20, 19)')
  expect(isDarkMode.value).toBe(true)

  applyThemeMode('light')
  await expect.poll(() => fades().map(({ effect }) => effect!.getTiming().duration)).toContain(200)
  expect(page.backgroundColor).toBe('rgb(255, 255, 255)')
  await expect.poll(fades).toEqual([])
})

it('ends in the mode that was chosen last', async () => {
  applyThemeMode('dark')
  applyThemeMode('light')
  applyThemeMode('dark')
  await expect.poll(() => document.documentElement.dataset.theme).toBe('dark')
  await expect.poll(fades).toEqual([])
  expect(document.documentElement.dataset.theme).toBe('dark')
})

it.each([
  {
    of: 'the shared colours',
    style: 'color: var(--primary-bg2)',
    light: 'rgb(255, 243, 240)',
    dark: 'rgb(51, 37, 34)',
  },
  {
    of: "an area's own colours",
    style: 'color: var(--guess-panel-color)',
    light: 'rgba(245, 245, 244, 0.5)',
    dark: 'rgb(27, 27, 26)',
  },
  {
    of: 'lines',
    style: 'color: red; border: var(--divider)',
    light: 'rgb(235, 235, 234)',
    dark: 'rgb(67, 67, 66)',
  },
  { of: 'plain text', style: '', light: 'rgb(38, 38, 37)', dark: 'rgb(245, 245, 244)' },
])('keeps a part of the page in its own mode: $of', ({ style, light, dark }) => {
  const colourIn = (mode: 'light' | 'dark') =>
    styleOf(`<div data-theme="${mode}"><p style="border: 1px solid; ${style}">`).borderTopColor
  expect(colourIn('light')).toBe(light)
  expect(colourIn('dark')).toBe(dark)
})

it('lets a view change a ready look, whatever is loaded first', () => {
  document.head.insertAdjacentHTML('afterbegin', '<style>.mine { color: blue }</style>')
  expect(styleOf(`<button class="mine ${buttons.filled}" disabled>`).color).toBe('rgb(0, 0, 255)')
})

it('leaves the place of a picture empty while it can’t be loaded', async () => {
  const picture = styleOf('<img alt="" src="data:image/gif;base64,none" width="30" height="30">')
  await expect.poll(() => picture.visibility).toBe('hidden')
  document.querySelector('img')!.src = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>'
  await expect.poll(() => picture.visibility).toBe('visible')
})

function Match({ isDark }: { isDark: boolean }) {
  useDarkStatusBar(isDark)
  return null
}

it('has light icons over a dark picture, in both modes and until the last such page has closed', async () => {
  const icons: boolean[] = []
  replaceSide(systemBars, { setStyle: async ({ hasDarkIcons }) => void icons.push(hasDarkIcons) })
  onTestFinished(() => replaceSide(systemBars, undefined))
  applyThemeMode('light')
  await expect.poll(() => icons.at(-1)).toBe(true)
  const [one, other] = [mount(<Match isDark />), mount(<Match isDark />)]
  await expect.poll(() => icons.at(-1)).toBe(false)
  one.show(<Match isDark={false} />)
  applyThemeMode('dark')
  applyThemeMode('light')
  await expect.poll(fades).toEqual([])
  expect(icons.at(-1)).toBe(false)
  other.unmount()
  await expect.poll(() => icons.at(-1)).toBe(true)
})
