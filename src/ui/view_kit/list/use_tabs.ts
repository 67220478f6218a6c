import { type Key, useId, useState } from 'react'
import { EventSubject } from '#/framework/vq/subject.ts'

export interface Tabs<K extends Key> {
  readonly keys: readonly K[]
  readonly value: K
  readonly onChanged: (key: K) => void
  /** The position of the pages while the user swipes. 1.5 is halfway between the second and the third page. */
  readonly drag: EventSubject<number>
  readonly id: string
}

/**
 * Connects a `TabBar` with its `TabPages`. The two can stand anywhere on the page:
 *
 *   const tabs = useTabs(['live', 'odds'], tab, setTab)
 *   <TabBar tabs={tabs} titleBuilder={(tab) => texts[tab]} />
 *   <TabPages tabs={tabs}>{(tab) => tab === 'live' ? <Live /> : <Odds />}</TabPages>
 */
export function useTabs<K extends Key>(keys: readonly K[], value: K, onChanged: (key: K) => void): Tabs<K> {
  const [drag] = useState(() => new EventSubject<number>())
  return { keys, value, onChanged, drag, id: useId() }
}
