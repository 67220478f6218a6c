import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'

/** The path of an installed program that has one of these names, if there is one. */
export function findProgram(...names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      try {
        accessSync(join(folder, name), constants.X_OK)
        return join(folder, name)
      } catch {
        // The program isn't in this folder.
      }
    }
  }
}

/** The path of the Chromium that the tests drive. Gives nothing if none is installed. */
export const findChromium = () =>
  process.env.CHROMIUM || findProgram('chromium', 'chromium-browser', 'google-chrome')
