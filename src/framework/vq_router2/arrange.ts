import type { Layer, LayerLevel } from '#/framework/vq_router2/layer.ts'
import type { RoutePage } from '#/framework/vq_router2/route_page.ts'

export interface ArrangedEntry {
  readonly entry: RoutePage | Layer
  /** Lies under another page: it stays as it is, unseen. */
  readonly isCovered: boolean
  /** Something above it takes all taps. */
  readonly isBlocked: boolean
  readonly isUnseen: boolean
}

/** Everything that is open, the lowest first. */
export function arrange(pages: readonly RoutePage[], layers: readonly Layer[]): ArrangedEntry[] {
  const ofLevel = (level: LayerLevel) => layers.filter((layer) => layer.options.level === level)
  const stacked = [...pages, ...layers.filter((layer) => layer.owner)].sort((a, b) => a.id - b.id)
  const top = stacked.findLastIndex((entry) => entry.isPage)
  const ordered = [
    ...stacked.slice(0, top + 1),
    ...ofLevel('floating'),
    ...stacked.slice(top + 1),
    // A dialog that was opened before the first page lies over it.
    ...layers.filter(
      ({ owner, options }) => !owner && options.level !== 'floating' && options.level !== 'toast',
    ),
    ...ofLevel('toast'),
  ]
  const topModal = ordered.findLastIndex((entry) => entry.isModal)
  return ordered.map((entry, index) => ({
    entry,
    isCovered: index < top,
    isBlocked: index < topModal,
    isUnseen: entry.isUnseen,
  }))
}
