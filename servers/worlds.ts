import type { IncomingMessage } from 'node:http'
import type { Endpoint } from './http/endpoint.ts'
import { createWorld, type World } from './world.ts'

const endpointFiles = import.meta.glob<(world: World) => Endpoint[]>('./endpoints/*.ts', {
  eager: true,
  import: 'default',
})

/**
 * How many named worlds stay in memory, each with some megabytes of matches. It is far more than there are clients at a
 * time.
 */
const mostKept = 50

interface ServedWorld {
  readonly world: World
  readonly endpoints: readonly Endpoint[]
}

/**
 * Clients that name a world in the header "x-world" have it to themselves: their clock and the failures that they order
 * affect nobody else. All other clients share one world.
 */
export class Worlds {
  private readonly settings: Record<string, string>
  private readonly shared: ServedWorld
  /** Worlds by name. The one used last stands last. */
  private readonly named = new Map<string, ServedWorld>()

  constructor(settings: Record<string, string>) {
    this.settings = settings
    this.shared = this.create()
  }

  of({ headers }: IncomingMessage): ServedWorld {
    const name = headers['x-world']
    if (typeof name !== 'string') return this.shared
    const found = this.named.get(name) ?? this.create()
    this.named.delete(name)
    this.named.set(name, found)
    const [oldest] = this.named.keys()
    if (oldest !== undefined && this.named.size > mostKept) this.named.delete(oldest)
    return found
  }

  private create(): ServedWorld {
    const world = createWorld(this.settings)
    return { world, endpoints: Object.values(endpointFiles).flatMap((make) => make(world)) }
  }
}
