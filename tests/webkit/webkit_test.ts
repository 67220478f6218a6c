import { writeFile } from 'node:fs/promises'
import { test as journey } from '../journey.ts'
import { WebDriver } from './web_driver.ts'

export interface Options {
  /** Switches features of WebKit on or off, for example "-ScrollDrivenAnimations". */
  readonly features: string
}

/** The browser has Beijing's time. */
const beijingMs = 8 * 60 * 60 * 1000

/**
 * Each journey has a browser of its own. This browser can't send the header "x-world", so all journeys share the local
 * servers. Nor can its date be changed, which some pages compare with the servers' date. So here each journey begins on
 * the evening of today.
 */
export const test = journey.extend<Options & { phone: WebDriver }>({
  extraHTTPHeaders: {},
  evening: async ({ request }, use) => {
    const today = new Date(Date.now() + beijingMs).toISOString().slice(0, 10)
    await request.post(`/control/clock?now=${today}T14:10Z`)
    await use(undefined)
  },
  features: ['', { option: true }],
  phone: async ({ features }, use, info) => {
    const phone = new WebDriver()
    try {
      const hasStarted = await phone.start(features)
      info.skip(!hasStarted, `This version of WebKit can't switch ${features}`)
      await use(phone)
      if (info.errors.length > 0) {
        const path = info.outputPath('screen.png')
        await writeFile(path, await phone.takePicture())
        info.attachments.push({ name: 'screen', path, contentType: 'image/png' })
      }
    } finally {
      await phone.stop()
    }
  },
})
