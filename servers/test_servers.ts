import { constants, publicEncrypt } from 'node:crypto'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll } from 'vitest'
import { createServers } from './index.ts'

export const publicKey: string = import.meta.env.VITE_RSA_PUBLIC_KEY.replaceAll('\\n', '\n')

/** Encrypts a text with the public key, as the app does with passwords and phone numbers. */
export const encrypt = (text: string): string =>
  publicEncrypt({ key: publicKey, padding: constants.RSA_PKCS1_PADDING }, Buffer.from(text)).toString(
    'base64',
  )

/** Starts all servers and gives their address. They stop after the last test of the file. */
export async function startServers(settings: Record<string, string>): Promise<string> {
  const servers = createServers(settings)
  const server = createServer(async (request, response) => {
    if (!(await servers.handle(request, response))) response.writeHead(418).end()
  })
  server.on('upgrade', servers.upgrade)
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  afterAll(() => {
    server.closeAllConnections()
    server.close()
  })
  const base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  // On this evening there are matches in both sports.
  await fetch(`${base}/control/clock?now=2026-12-31T12:30:00Z`, { method: 'POST' })
  return base
}
