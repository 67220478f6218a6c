import {
  AutoScrollActivator,
  closestCenter,
  DndContext,
  type Modifier,
  MouseSensor,
  TouchSensor,
  useSensor,
  useSensors,
} from '@dnd-kit/core'
import { SortableContext, useSortable, verticalListSortingStrategy } from '@dnd-kit/sortable'
import type { PersonalizationType } from '#/match_detail/sections/personalization_type.ts'
import { SectionRow } from '#/match_detail/sections/section_row.tsx'
import styles from './sortable_sections.module.css'

interface Props {
  types: readonly PersonalizationType[]
  /** Moves a section to the place of another. The sections in between make room. */
  onMove: (from: PersonalizationType, to: PersonalizationType) => void
  onRemove: (type: PersonalizationType) => void
}

/** Dragging starts after this delay. A finger that moves sooner scrolls the page. */
const longPress = { delay: 500, tolerance: 8 }

/**
 * Moves a section only up and down, and no further than the list. Beyond its end the section would make the page longer,
 * and the page would scroll on and on.
 */
const withinList: Modifier = ({ transform, draggingNodeRect: row, containerNodeRect: list }) => {
  const y =
    row && list ? Math.min(Math.max(transform.y, list.top - row.top), list.bottom - row.bottom) : transform.y
  return { ...transform, x: 0, y }
}

/** The shown sections of a tab. The user orders them by dragging. */
export function SortableSections({ types, onMove, onRemove }: Props) {
  const sensors = useSensors(
    useSensor(TouchSensor, { activationConstraint: longPress }),
    useSensor(MouseSensor, { activationConstraint: { distance: 6 } }),
  )
  const typeOf = (id: unknown) => types.find(({ value }) => value === id)
  return (
    <DndContext
      sensors={sensors}
      modifiers={[withinList]}
      autoScroll={{ activator: AutoScrollActivator.DraggableRect }}
      // A section that is dropped beyond the first or the last one takes the place of that one.
      collisionDetection={closestCenter}
      onDragEnd={({ active, over }) => {
        const [from, to] = [typeOf(active.id), typeOf(over?.id)]
        if (from && to && from !== to) onMove(from, to)
      }}
    >
      <SortableContext items={types.map(({ value }) => value)} strategy={verticalListSortingStrategy}>
        <div>
          {types.map((type) => (
            <SortableRow key={type.value} type={type} onRemove={() => onRemove(type)} />
          ))}
        </div>
      </SortableContext>
    </DndContext>
  )
}

function SortableRow({ type, onRemove }: { type: PersonalizationType; onRemove: () => void }) {
  const { setNodeRef, listeners, transform, transition, isDragging } = useSortable({ id: type.value })
  return (
    <div
      ref={setNodeRef}
      className={styles.row}
      data-dragged={isDragging}
      style={{ transform: `translateY(${transform?.y ?? 0}px)`, transition }}
      {...listeners}
    >
      <SectionRow type={type} isShown onTap={onRemove} />
    </div>
  )
}
