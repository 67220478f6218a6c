import type { Plugin } from 'vite'
import type { Reporter } from 'vitest/node'

/**
 * Lets the test run fail if a test file has not run to its end. Vitest counts such a file as passed. On a busy machine,
 * that can happen to all browser tests.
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
    // A reporter in Vitest's settings would replace the usual reporters.
    configureVitest({ vitest, project }) {
      if (project === vitest.projects[0]) vitest.config.reporters.push(reporter)
    },
  }
}
