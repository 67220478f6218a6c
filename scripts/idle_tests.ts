import type { Plugin } from 'vite'
import type { Reporter } from 'vitest/node'

/**
 * A test file that was never run counts as passed, and on a busy machine that was once true of all browser tests. Here
 * it fails the run.
 */
export function refuseIdleTests(): Plugin {
  const reporter: Reporter = {
    onTestRunEnd(files) {
      const idle = files.filter((file) => ['queued', 'pending'].includes(file.state()))
      if (idle.length === 0) return
      process.exitCode = 1
      console.error(`Not run to the end:\n${idle.map(({ moduleId }) => moduleId).join('\n')}`)
    },
  }
  return {
    name: 'refuse-idle-tests',
    // A reporter in the settings would take the place of the usual ones.
    configureVitest({ vitest, project }) {
      if (project === vitest.projects[0]) vitest.config.reporters.push(reporter)
    },
  }
}
