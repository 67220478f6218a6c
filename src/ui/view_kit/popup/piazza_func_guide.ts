import { createRef } from 'react'

let finishLoading: () => void

/** What a guide to the news page points at, and when it can: once the page's entrances have loaded. */
export const PiazzaFuncGuide = {
  articlesTab: createRef<HTMLElement>(),
  entranceBar: createRef<HTMLElement>(),
  entrancesLoaded: new Promise<void>((resolve) => {
    finishLoading = resolve
  }),
  setPiazzaEntrancesLoaded: () => finishLoading(),
}
