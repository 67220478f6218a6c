import { type RefObject, useEffect } from 'react'

const ways: Readonly<Record<string, (place: number, last: number, columns: number) => number>> = {
  ArrowUp: (place, _last, columns) => place - columns,
  ArrowDown: (place, _last, columns) => place + columns,
  ArrowLeft: (place) => place - 1,
  ArrowRight: (place) => place + 1,
  Home: () => 0,
  End: (_place, last) => last,
}

/** Lets the arrow keys move through a list of choices. It begins at the selected choice, or at the first one. */
export function useArrowKeys(list: RefObject<HTMLElement | null>, columns = 1): void {
  useEffect(() => {
    const element = list.current!
    const choices = () => [...element.querySelectorAll<HTMLElement>('[role=option], [role=menuitem]')]
    const present = element.querySelector<HTMLElement>('[aria-selected=true]') ?? choices()[0]
    present?.focus({ preventScroll: true })

    const move = (event: KeyboardEvent) => {
      const all = choices()
      const place = all.indexOf(document.activeElement as HTMLElement)
      const next = ways[event.key]?.(place, all.length - 1, columns)
      if (next === undefined) return
      event.preventDefault()
      all[next]?.focus()
    }
    element.addEventListener('keydown', move)
    return () => element.removeEventListener('keydown', move)
  }, [list, columns])
}
