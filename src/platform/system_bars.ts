import { SystemBars, SystemBarsStyle } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export interface SystemBarsStyleChoice {
  /** Of what lies under the bars, as CSS writes it. */
  readonly colour: string
  readonly hasDarkIcons: boolean
}

export interface SystemBarsPort {
  setStyle(style: SystemBarsStyleChoice): Promise<void>
}

/** The bars are transparent on the phone, so the colour there is the page's own. */
const onPhone = (): SystemBarsPort => ({
  setStyle: ({ hasDarkIcons }) =>
    SystemBars.setStyle({ style: hasDarkIcons ? SystemBarsStyle.Light : SystemBarsStyle.Dark }),
})

/** Browsers colour their own bar after the page's "theme-color", and choose its icons themselves. */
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
