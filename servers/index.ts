import type { LocalServers } from './plugin.ts'

export function createServers(_settings: Record<string, string>): LocalServers {
  return {
    handle: async () => false,
    upgrade: () => false,
  }
}
