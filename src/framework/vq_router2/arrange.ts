import type { Layer, LayerLevel } from '#/framework/vq_router2/layer.ts'
import type { RoutePage } from '#/framework/vq_router2/route_page.ts'

export interface ArrangedEntry {
  readonly entry: RoutePage | Layer
  /** Whether another page lies over it. It is then hidden but keeps its state. */
  readonly isCovered: boolean
  /** Whether something above it keeps all taps away from it. */
  readonly isBlocked: boolean
  readonly isUnseen: boolean
}

/** Puts all open pages and layers into their order, the lowest first. */
export function arrange(pages: readonly RoutePage[], layers: readonly Layer[]): ArrangedEntry[] {
  const ofLevel = (level: LayerLevel) => layers.filter((layer) => layer.options.level === level)
  const stacked = [...pages, ...layers.filter((layer) => layer.owner)].sort((a, b) => a.id - b.id)
  const top = stacked.findLastIndex((entry) => entry.isPage)
  const ordered = [
    ...stacked.slice(0, top + 1),
    ...ofLevel('floating'),
    ...stacked.slice(top + 1),
    // Layers without an owner lie over all pages. This also goes for a dialog that was opened before the first page.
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
