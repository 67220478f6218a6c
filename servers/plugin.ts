import type { IncomingMessage, Server, ServerResponse } from 'node:http'
import { join } from 'node:path'
import type { Duplex } from 'node:stream'
import { type Plugin, type PreviewServer, runnerImport, type ViteDevServer } from 'vite'

export interface LocalServers {
  /** Answers the request, or gives false when no server here is meant. */
  handle(request: IncomingMessage, response: ServerResponse): Promise<boolean>
  /** Takes the connection over when a server here is meant. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void
  /** Breaks the connections that it took over: who talks on them would never meet those who come later. */
  close(): void
}

async function load(settings: Record<string, string>): Promise<LocalServers> {
  const { module } = await runnerImport<typeof import('./index.ts')>('/servers/index.ts', {
    resolve: { tsconfigPaths: true },
  })
  return module.createServers(settings)
}

/** Puts the league's servers behind the address that serves the app, in development and in preview. */
export function localServers(): Plugin {
  const attach = (host: ViteDevServer | PreviewServer) => {
    if (process.env.VITEST) return
    const { env, logger, root } = host.config
    let servers = load(env)
    let isOutdated = false

    /** Loads them again after an edit. A half-finished edit leaves the former ones at work. */
    const getServers = () => {
      if (isOutdated) {
        isOutdated = false
        const former = servers
        servers = load(env).then(
          (loaded) => {
            former.then(
              (it) => it.close(),
              () => {},
            )
            return loaded
          },
          (error) => {
            logger.error(`The local servers can't be loaded: ${error.stack}`)
            return former
          },
        )
      }
      return servers
    }
    // Without a listener a failure would end the process; each request tells of it.
    servers.catch(() => {})

    if ('watcher' in host) {
      host.watcher.on('all', (_event, file) => {
        isOutdated ||= file.startsWith(join(root, 'servers/'))
      })
    }
    host.middlewares.use(async (request, response, next) => {
      try {
        if (!(await (await getServers()).handle(request, response))) next()
      } catch (error) {
        next(error)
      }
    })
    ;(host.httpServer as Server | null)?.on('upgrade', (request, socket, head) => {
      getServers().then(
        (it) => it.upgrade(request, socket, head),
        () => {},
      )
    })
  }
  return { name: 'local-servers', configureServer: attach, configurePreviewServer: attach }
}
