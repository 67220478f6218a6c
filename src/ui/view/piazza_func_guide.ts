import { createRef } from 'react'

let finishLoading: () => void

/**
 * The elements that a guide through the articles' tab explains, and a promise that ends when the entrances have loaded.
 */
export const PiazzaFuncGuide = {
  prospectBarItem: createRef<HTMLElement>(),
  piazzaEntranceBar: createRef<HTMLElement>(),
  entrancesLoaded: new Promise<void>((resolve) => {
    finishLoading = resolve
  }),
  setPiazzaEntrancesLoaded: () => finishLoading(),
}
