import type { IncomingMessage, Server, ServerResponse } from 'node:http'
import { join } from 'node:path'
import type { Duplex } from 'node:stream'
import { type Plugin, type PreviewServer, runnerImport, type ViteDevServer } from 'vite'

export interface LocalServers {
  /** Answers a request to one of the local servers. Gives false for any other request. */
  handle(request: IncomingMessage, response: ServerResponse): Promise<boolean>
  /** Takes over a socket connection to one of the local servers. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void
  /**
   * Breaks the open socket connections. Chat visitors would otherwise stay on the old servers and never meet those who
   * connect to the new ones.
   */
  close(): void
}

async function load(settings: Record<string, string>): Promise<LocalServers> {
  const { module } = await runnerImport<typeof import('./index.ts')>('/servers/index.ts', {
    resolve: { tsconfigPaths: true },
  })
  return module.createServers(settings)
}

/** Serves the local servers at the address that serves the app, in development and in preview. */
export function localServers(): Plugin {
  const attach = (host: ViteDevServer | PreviewServer) => {
    if (process.env.VITEST) return
    const { env, logger, root } = host.config
    let servers = load(env)
    let isOutdated = false

    /** Loads the servers again after an edit. If the edited code doesn't load, the former servers go on. */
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
    // Without a listener, a failed load would end the process. Each request reports the failure anyway.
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
