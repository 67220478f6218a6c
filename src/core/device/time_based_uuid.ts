const gregorianCalendarStartMs = Date.UTC(1582, 9, 15)

const hex = (value: number | bigint, digits: number): string => value.toString(16).padStart(digits, '0')

/** Creates a UUID of version 1 (RFC 4122). A random number takes the place of the network card's number. */
export function timeBasedUuid(): string {
  const ticks = BigInt(Date.now() - gregorianCalendarStartMs) * 10_000n
  const [sequence = 0, first = 0, ...rest] = crypto.getRandomValues(new Uint16Array(4))
  // This bit says that the number doesn't belong to a network card.
  const node = [first | 0x0100, ...rest]
  return [
    hex(ticks & 0xffffffffn, 8),
    hex((ticks >> 32n) & 0xffffn, 4),
    hex((ticks >> 48n) | 0x1000n, 4),
    hex((sequence & 0x3fff) | 0x8000, 4),
    node.map((part) => hex(part, 4)).join(''),
  ].join('-')
}
