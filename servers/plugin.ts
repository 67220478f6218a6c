import type { IncomingMessage, Server, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import { type Plugin, runnerImport } from 'vite'

export interface LocalServers {
  /** Answers the request, or gives false when no server here is meant. */
  handle(request: IncomingMessage, response: ServerResponse): Promise<boolean>
  /** Takes the connection over, or gives false when no server here is meant. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean
}

type Host = {
  middlewares: {
    use(handler: (q: IncomingMessage, r: ServerResponse, next: (e?: unknown) => void) => void): void
  }
  httpServer: unknown
  config: { env: Record<string, string> }
}

/** Puts the league's servers behind the address that serves the app, in development and in preview. */
export function localServers(): Plugin {
  const attach = async ({ middlewares, httpServer, config }: Host) => {
    if (process.env.VITEST) return
    const { module } = await runnerImport<typeof import('./index.ts')>('/servers/index.ts', {
      resolve: { tsconfigPaths: true },
    })
    const servers = module.createServers(config.env)
    middlewares.use((request, response, next) => {
      servers.handle(request, response).then((isHandled) => isHandled || next(), next)
    })
    ;(httpServer as Server | null)?.on('upgrade', (request, socket, head) =>
      servers.upgrade(request, socket, head),
    )
  }
  return { name: 'local-servers', configureServer: attach, configurePreviewServer: attach }
}
