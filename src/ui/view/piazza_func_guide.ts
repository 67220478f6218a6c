import { createRef } from 'react'

let tellEntrancesLoaded = () => {}

/** A guide through the piazza, which has no steps at present: where it points, and what it waits for. */
export const PiazzaFuncGuide = {
  prospectBarItem: createRef<HTMLElement>(),
  piazzaEntranceBar: createRef<HTMLElement>(),
  entrancesLoaded: new Promise<void>((resolve) => {
    tellEntrancesLoaded = resolve
  }),
  setPiazzaEntrancesLoaded: (): void => tellEntrancesLoaded(),
  show: async (): Promise<void> => {},
}
