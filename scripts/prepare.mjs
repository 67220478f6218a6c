// Installs what a fresh clone needs to start or to run the tests. This file can only import Node's own modules, because
// no others may be installed yet.
import { execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { findChromium, findProgram } from './chromium.mjs'

const run = (command) => execSync(command, { stdio: 'inherit' })

const installed = 'node_modules/.package-lock.json'
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs) {
  run('npm ci --include=dev --no-audit --no-fund')
}

function installBrowser(packages, advice) {
  try {
    run(`apt-get update -qq && apt-get install -y -qq --no-install-recommends ${packages} fonts-noto-cjk`)
  } catch {
    console.error(advice)
    process.exit(1)
  }
}

if (process.argv.includes('--browser') && !findChromium()) {
  installBrowser(
    'chromium',
    'The tests need Chromium: install it, or name its path in the variable CHROMIUM.',
  )
}
if (process.argv.includes('--webkit') && !(findProgram('WebKitWebDriver') && findProgram('Xvfb'))) {
  installBrowser('webkit2gtk-driver xvfb', 'This needs WebKitGTK with its WebKitWebDriver, and Xvfb.')
}

const { generate } = await import('./generate.mjs')
await generate()
