/** The servers send 0 for what they don't know. */
export const positive = (value = 0): number | undefined => (value > 0 ? value : undefined)
