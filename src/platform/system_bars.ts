import { SystemBars, SystemBarsStyle } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export interface SystemBarsStyleChoice {
  /** The CSS colour of what lies under the bars. */
  readonly colour: string
  readonly hasDarkIcons: boolean
}

export interface SystemBarsPort {
  setStyle(style: SystemBarsStyleChoice): Promise<void>
}

/** On a phone the bars are transparent and show the page below them. So only the colour of their icons is set. */
const onPhone = (): SystemBarsPort => ({
  setStyle: ({ hasDarkIcons }) =>
    SystemBars.setStyle({ style: hasDarkIcons ? SystemBarsStyle.Light : SystemBarsStyle.Dark }),
})

/** A browser colours its bar by the page's "theme-color", and chooses the colour of the icons by itself. */
const inBrowser = (): SystemBarsPort => ({
  async setStyle({ colour }) {
    const meta =
      document.querySelector<HTMLMetaElement>('meta[name="theme-color"]') ??
      document.head.appendChild(Object.assign(document.createElement('meta'), { name: 'theme-color' }))
    meta.content = colour
  },
})

export const systemBars = definePort<SystemBarsPort>({
  name: 'systemBars',
  phone: onPhone,
  browser: inBrowser,
})
