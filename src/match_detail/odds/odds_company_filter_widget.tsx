/*
 * Draws a sheet with a grid of visible bookmakers, which can be swapped by dragging, and a grid of
 * hidden ones below it. The parent owns both lists and the editing state; the only state kept here
 * is the id of the tile being dragged. A tap or a drop builds new lists and hands both to
 * `onChanged`, and the tiles move once the parent passes them back. Changes are made on the full
 * lists, not on the tiles shown, so ids of bookmakers that this match lacks are kept.
 */
import {
  DndContext,
  DragOverlay,
  MouseSensor,
  pointerWithin,
  TouchSensor,
  useDraggable,
  useDroppable,
  useSensor,
  useSensors,
} from '@dnd-kit/core'
import { X } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import styles from './odds_company_filter_widget.module.css'

export interface OddsCompanyFilterModel {
  readonly companyId: number
  readonly companyName: string
}

type Ids = readonly number[]

interface Props {
  /** The bookmakers of this match. The lists of ids can hold others too, which aren't shown. */
  companies: readonly OddsCompanyFilterModel[]
  /** The ids of the visible and of the hidden bookmakers, in their order. */
  visibleCompanyIds: Ids
  hiddenCompanyIds: Ids
  isEditing: boolean
  onEditingChanged: (isEditing: boolean) => void
  /**
   * Gets both lists whole, including the ids that have no tile here. A swap passes the hidden list
   * on unchanged.
   */
  onChanged: (visible: Ids, hidden: Ids) => void
}

/** Dragging starts after this delay. A finger that moves sooner scrolls the list. */
const longPress = { delay: 500, tolerance: 8 }

/**
 * The user chooses which bookmakers a list of odds shows. A tap hides a bookmaker or brings it back, and dragging one
 * onto another swaps them.
 */
export function OddsCompanyFilterWidget(props: Props) {
  const {
    visibleCompanyIds: visible,
    hiddenCompanyIds: hidden,
    isEditing,
    onEditingChanged,
    onChanged,
  } = props
  const texts = useTexts(oddsListTexts)
  // Touch and mouse have separate sensors because they need different thresholds. The mouse must
  // move 6 pixels before a drag starts, so a plain click still reaches the tile as a tap.
  const sensors = useSensors(
    useSensor(TouchSensor, { activationConstraint: longPress }),
    useSensor(MouseSensor, { activationConstraint: { distance: 6 } }),
  )
  const [draggedId, setDraggedId] = useState<number>()
  const names = new Map(props.companies.map(({ companyId, companyName }) => [companyId, companyName]))
  // Only ids with a name pass, which is why the grids can read `names.get(id)!` without a check.
  const shown = (ids: Ids) => ids.filter((id) => names.has(id))
  // Four tiles make a row. Hiding or showing a bookmaker moves an id from one list to the other,
  // so the sum and the height stay the same: 7 visible and 3 hidden ids give 3 rows, and so 42 * 3
  // + 98 = 224 pixels, as do 6 and 4.
  const lines = Math.ceil((visible.length + hidden.length) / 4)
  return (
    <section className={styles.sheet} aria-label={texts.maDeOddsCompanyFilter}>
      <header className={styles.head}>
        <h2 className={styles.title}>{texts.maDeCompanyFilterCustom}</h2>
        <span className={styles.hint}>{texts.maDeCompanyFilterSortHint}</span>
        <button
          type="button"
          className={styles.edit}
          data-active={isEditing}
          onClick={() => onEditingChanged(!isEditing)}
        >
          {isEditing ? texts.maDeCompanyFilterDone : texts.maDeCompanyFilterEdit}
        </button>
      </header>
      <div className={styles.scroller}>
        {/* The height doesn't depend on what is hidden. Otherwise the sheet would jump under the finger. */}
        <div style={{ minHeight: `calc(${42 * lines + 98}px + var(--safe-bottom))` }}>
          <DndContext
            sensors={sensors}
            collisionDetection={pointerWithin}
            onDragStart={({ active }) => setDraggedId(active.id as number)}
            onDragCancel={() => setDraggedId(undefined)}
            onDragEnd={({ active, over }) => {
              setDraggedId(undefined)
              // `over` is null when the tile is dropped outside the grid. That, like a drop on its
              // own place, changes nothing and isn't reported.
              if (over && over.id !== active.id)
                onChanged(swapped(visible, active.id as number, over.id as number), hidden)
            }}
          >
            <div ref={isEditing ? keepFromSheet : undefined} className={styles.grid}>
              {shown(visible).map((id) => (
                <SwappingTile key={id} id={id} isEditing={isEditing}>
                  <Tile
                    name={names.get(id)!}
                    isEditing={isEditing}
                    onTap={() => onChanged(without(visible, id), [...hidden, id])}
                  />
                </SwappingTile>
              ))}
            </div>
            <DragOverlay dropAnimation={null}>
              {draggedId !== undefined && <Tile name={names.get(draggedId) ?? ''} isEditing />}
            </DragOverlay>
          </DndContext>
          <h3 className={styles.hidden}>{texts.maDeCompanyFilterHidden}</h3>
          <div className={styles.grid}>
            {shown(hidden).map((id) => (
              <Tile
                key={id}
                name={names.get(id)!}
                isEditing={isEditing}
                isHidden
                onTap={() => onChanged([...visible, id], without(hidden, id))}
              />
            ))}
          </div>
        </div>
      </div>
    </section>
  )
}

const without = (ids: Ids, id: number) => ids.filter((other) => other !== id)

/**
 * Exchanges both ids in one pass and leaves the others in place: swapping 5 and 9 in [5, 7, 9]
 * gives [9, 7, 5].
 */
const swapped = (ids: Ids, one: number, other: number) =>
  ids.map((id) => (id === one ? other : id === other ? one : id))

/** Keeps a drag with the mouse from the sheet, which would move down with it. */
function keepFromSheet(grid: HTMLElement | null) {
  // Only pointerdown is stopped. The drag sensors listen to mousedown and touchstart, so they
  // still start. React calls the returned function when the ref is taken away, which happens when
  // editing ends.
  const stop = (event: Event) => event.stopPropagation()
  grid?.addEventListener('pointerdown', stop)
  return () => grid?.removeEventListener('pointerdown', stop)
}

interface SwappingTileProps {
  id: number
  isEditing: boolean
  children: ReactNode
}

/**
 * One id serves as both drag source and drop target. The outer element is the target and the inner
 * one carries the drag listeners. Neither is moved during a drag, since the copy in the overlay
 * follows the pointer.
 */
function SwappingTile({ id, isEditing, children }: SwappingTileProps) {
  const disabled = !isEditing
  const drag = useDraggable({ id, disabled })
  const { setNodeRef, isOver } = useDroppable({ id, disabled })
  return (
    <div ref={setNodeRef} className={styles.place} data-dragged={drag.isDragging} data-over={isOver}>
      <div ref={drag.setNodeRef} {...drag.listeners}>
        {children}
      </div>
    </div>
  )
}

interface TileProps {
  name: string
  isEditing: boolean
  isHidden?: boolean
  onTap?: () => void
}

/**
 * Outside editing the button is disabled, so a tap can't change the lists. The copy in the overlay
 * has no `onTap`.
 */
const Tile = ({ name, isEditing, isHidden, onTap }: TileProps) => (
  <button type="button" className={styles.tile} disabled={!isEditing} onClick={onTap}>
    <span className={styles.name}>{name}</span>
    {isEditing && <X className={styles.mark} data-hidden={isHidden} size={12} />}
  </button>
)
