import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

const hashOf = (script: string) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`

/**
 * Lets the built page run only the scripts of the build. The policy limits nothing else: the list of servers may name
 * new ones at any time, and so may the addresses of pictures and web pages.
 */
export const contentSecurityPolicy = (): Plugin => ({
  name: 'content-security-policy',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html) {
      const inline = [...html.matchAll(/<script>(.*?)<\/script>/gs)].map(([, script]) => hashOf(script!))
      const scripts = ["'self'", "'wasm-unsafe-eval'", ...inline].join(' ')
      const content = `script-src ${scripts}; object-src 'none'; base-uri 'none'`
      const attrs = { 'http-equiv': 'Content-Security-Policy', content }
      return [{ tag: 'meta', attrs, injectTo: 'head-prepend' }]
    },
  },
})
