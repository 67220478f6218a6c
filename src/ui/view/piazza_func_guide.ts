import { createRef } from 'react'

let finishLoading: () => void

/** What a guide through the piazza points at, and when it can: once the entrances have loaded. */
export const PiazzaFuncGuide = {
  prospectBarItem: createRef<HTMLElement>(),
  piazzaEntranceBar: createRef<HTMLElement>(),
  entrancesLoaded: new Promise<void>((resolve) => {
    finishLoading = resolve
  }),
  setPiazzaEntrancesLoaded: () => finishLoading(),
}
