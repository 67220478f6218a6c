import type { IncomingMessage, Server, ServerResponse } from 'node:http'
import { join } from 'node:path'
import type { Duplex } from 'node:stream'
import { type Plugin, type PreviewServer, runnerImport, type ViteDevServer } from 'vite'

export interface LocalServers {
  /** Answers the request, or gives false when no server here is meant. */
  handle(request: IncomingMessage, response: ServerResponse): Promise<boolean>
  /** Takes the connection over, or gives false when no server here is meant. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean
}

async function load(settings: Record<string, string>): Promise<LocalServers> {
  const { module } = await runnerImport<typeof import('./index.ts')>('/servers/index.ts', {
    resolve: { tsconfigPaths: true },
  })
  return module.createServers(settings)
}

/** Puts the league's servers behind the address that serves the app, in development and in preview. */
export function localServers(): Plugin {
  const attach = async (host: ViteDevServer | PreviewServer) => {
    if (process.env.VITEST) return
    let servers = await load(host.config.env)
    let isOutdated = false
    if ('watcher' in host) {
      const folder = join(host.config.root, 'servers/')
      host.watcher.on('all', (_event, file) => {
        isOutdated ||= file.startsWith(folder)
      })
    }

    host.middlewares.use(async (request, response, next) => {
      try {
        if (isOutdated) {
          isOutdated = false
          servers = await load(host.config.env)
        }
        if (!(await servers.handle(request, response))) next()
      } catch (error) {
        next(error)
      }
    })
    ;(host.httpServer as Server | null)?.on('upgrade', (request, socket, head) =>
      servers.upgrade(request, socket, head),
    )
  }
  return { name: 'local-servers', configureServer: attach, configurePreviewServer: attach }
}
