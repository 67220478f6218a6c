/**
 * Draws a football from five directions, 72 degrees apart. The first is -90 degrees, which is
 * straight up because y grows downwards in SVG. Coordinates are rounded to whole units, so the
 * first corner at radius 5 is 12,7.
 */
const corners = Array.from({ length: 5 }, (_, index) => (index * 72 - 90) * (Math.PI / 180))
const at = (radius: number) =>
  corners.map((angle) => [12 + radius * Math.cos(angle), 12 + radius * Math.sin(angle)].map(Math.round))

/**
 * The outer point is an array put into a string, which joins it with a comma. The first seam is
 * therefore `M12 7L12,2`, a valid path.
 */
const seams = at(5)
  .map(([x, y], index) => `M${x} ${y}L${at(10)[index]}`)
  .join('')

/** A football. */
export const GoalIcon = ({ size }: { size: number }) => (
  <svg width={size} height={size} viewBox="0 0 24 24" aria-hidden="true">
    <circle cx="12" cy="12" r="10.5" fill="#fff" stroke="#222" strokeWidth="1.5" />
    <polygon points={at(5).join(' ')} fill="#222" />
    <path d={seams} stroke="#222" strokeWidth="1.5" />
  </svg>
)
