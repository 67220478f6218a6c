/** The servers send 0 for a number that they don't know. This makes it undefined. */
export const knownNumber = (value = 0): number | undefined => (value > 0 ? value : undefined)
