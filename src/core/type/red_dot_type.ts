/** The places that get a red dot when there is something new. */
export enum RedDotType {
  message = 'message',
  guessFollow = 'guessFollow',
  prospectFollow = 'prospectFollow',
}

export namespace RedDotType {
  const places = [
    { type: RedDotType.message, channel: 0, kind: 6 },
    { type: RedDotType.guessFollow, channel: 1, kind: 1 },
    { type: RedDotType.prospectFollow, channel: 2, kind: 1 },
  ]

  /** Finds the place by the numbers that the server uses. */
  export function of(channel: number, kind: number): RedDotType | undefined {
    return places.find((place) => place.channel === channel && place.kind === kind)?.type
  }
}
