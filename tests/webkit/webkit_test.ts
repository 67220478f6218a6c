import { writeFile } from 'node:fs/promises'
import { test as journey } from '../journey.ts'
import { WebDriver } from './web_driver.ts'

export interface Options {
  /** Switches features of WebKit on or off, for example "-ScrollDrivenAnimations". */
  readonly features: string
}

/**
 * Each journey has a browser of its own. This browser has the real time and can't send the header "x-world", so the
 * local servers keep the real time too, and all journeys share them.
 */
export const test = journey.extend<Options & { phone: WebDriver }>({
  extraHTTPHeaders: {},
  evening: undefined,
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
