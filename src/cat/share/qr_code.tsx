import { encodeQR } from 'qr'

/** In pixels. */
const SIZE = 45
/** The least that the library draws. It is cut off: the code needs its room. */
const BORDER = 1

/** For a phone's camera. It needs white around it. */
export function QrCode({ text }: { text: string }) {
  const modules = encodeQR(text, 'raw', { ecc: 'high', encoding: 'byte', border: BORDER })
  const size = modules.length - 2 * BORDER
  const dark = modules.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? [`M${x} ${y}h1v1h-1z`] : [])))
  return (
    <svg
      width={SIZE}
      height={SIZE}
      viewBox={`${BORDER} ${BORDER} ${size} ${size}`}
      shapeRendering="crispEdges"
      aria-hidden="true"
    >
      <path d={dark.join('')} />
    </svg>
  )
}
