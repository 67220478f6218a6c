/*
 * Draws the pictures that the program serves: badges, flags, portraits, banners and signs as SVG
 * text, and the two covers as PNG bytes. The SVG functions fill a template and hand it to
 * `drawing`, which adds the frame. Where a picture belongs to an id, its colours and shapes are
 * drawn from that id, so nothing has to be stored. The covers instead give a function that tells
 * the colour of each point, in which the first match wins.
 */
import { escapeHtml } from '../http/web_page.ts'
import { chance, pick } from '../season/random.ts'
import { png } from './png.ts'

/**
 * Badges, flags, portraits and banners pick from this list by id. Adding, removing or moving a
 * colour can therefore change pictures that already exist.
 */
const inks = [
  '#c0392b',
  '#1f618d',
  '#b9770e',
  '#117a65',
  '#6c3483',
  '#2e86c1',
  '#a04000',
  '#1e8449',
  '#283747',
  '#ad1457',
]
/**
 * Light colours, to stand out against the inks in badges and flags.
 */
const papers = ['#fdf2e9', '#ffffff', '#fef9e7', '#eaf2f8', '#f9ebea', '#e9f7ef']

/**
 * One unit of the content is one pixel at the picture's own size. The content goes in as it is, so
 * a caller with a free text has to escape it first, as `banner`, `sticker` and `sign` do.
 */
const drawing = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>`

/** A club's badge. The same number always gives the same badge. */
export function badge(id: number): string {
  // The number before the id differs for each trait. A new trait needs a number of its own, or it
  // would follow another one instead of varying by itself.
  const [ink, paper] = [pick(inks, 1, id), pick(papers, 2, id)]
  // The patterns may reach beyond the shield, since the clip path cuts them to its shape.
  const patterns = [
    `<path d="M50 4v92M30 4v92M70 4v92" stroke="${paper}" stroke-width="9"/>`,
    `<path d="M0 96 96 0" stroke="${paper}" stroke-width="22"/>`,
    `<path d="M0 38h100M0 62h100" stroke="${paper}" stroke-width="10"/>`,
    `<path d="M50 0h50v100H50z" fill="${paper}" opacity=".35"/>`,
    `<path d="M0 60 50 24l50 36" fill="none" stroke="${paper}" stroke-width="14"/>`,
  ]
  const shield = 'M50 4 92 16v34c0 24-18 38-42 46C26 88 8 74 8 50V16z'
  // A star with five tips: the ten corners lie 36 degrees apart, in turn 15 and 6 from the centre
  // at 50, 48. Corner 0 is the upper tip at 50.0, 33.0, and corner 1 the notch at 53.5, 43.1.
  const points = Array.from({ length: 10 }, (_, index) => {
    const [angle, radius] = [(index * Math.PI) / 5, index % 2 === 0 ? 15 : 6]
    return `${(50 + radius * Math.sin(angle)).toFixed(1)},${(48 - radius * Math.cos(angle)).toFixed(1)}`
  })
  // Later shapes cover earlier ones: the ground with its pattern, the disc, the star. The outline
  // comes last and outside the clipped group, so it keeps its full width and hides the cut edge.
  return drawing(
    100,
    100,
    `<clipPath id="a"><path d="${shield}"/></clipPath><g clip-path="url(#a)"><path d="M0 0h100v100H0z" fill="${ink}"/>${pick(patterns, 3, id)}</g>
    <circle cx="50" cy="48" r="21" fill="${paper}" stroke="${ink}" stroke-width="3"/><polygon points="${points.join(' ')}" fill="${ink}"/>
    <path d="${shield}" fill="none" stroke="${ink}" stroke-width="4"/>`,
  )
}

/**
 * Three stripes, upright or level, at times with a sun in the middle. The same id gives the same
 * flag.
 */
export function flag(id: number): string {
  const [first, second, third] = [pick(inks, 4, id), pick(papers, 5, id), pick(inks, 6, id + 1)]
  const isUpright = chance(7, id) < 0.5
  // Places run from 0 to 2. Three stripes of 30 fill the width of 90, and three of 20 fill the
  // height of 60.
  const stripe = (place: number, color: string) =>
    isUpright
      ? `<path d="M${place * 30} 0h30v60h-30z" fill="${color}"/>`
      : `<path d="M0 ${place * 20}h90v20H0z" fill="${color}"/>`
  // The sun lies on the middle stripe, which is light, and has the colour of the first. With a
  // radius of 9 it fits into a stripe in both directions.
  const sun = chance(8, id) < 0.4 ? `<circle cx="45" cy="30" r="9" fill="${first}"/>` : ''
  return drawing(90, 60, stripe(0, first) + stripe(1, second) + stripe(2, third) + sun)
}

/** A portrait for a user or a player. */
export function portrait(id: number): string {
  const [shirt, wall] = [
    pick(inks, 9, id),
    pick(['#d6eaf8', '#fadbd8', '#d5f5e3', '#fcf3cf', '#e8daef'], 10, id),
  ]
  const [skin, hair] = [
    pick(['#f5cba7', '#e0ac69', '#c68642', '#8d5524'], 11, id),
    pick(['#1c1c1c', '#4a2c17', '#a0522d', '#777'], 12, id),
  ]
  // From 8 to 20. It lifts the lower edge of the hair by three quarters of its value above the
  // line at 42: 8 puts the middle of that edge at 36, and 20 puts it at 27, which leaves more
  // forehead.
  const fringe = 8 + Math.round(chance(13, id) * 12)
  // The order is from back to front: wall, shoulders, neck, head, hair, and the eyes and mouth on
  // top.
  return drawing(
    100,
    100,
    `<path d="M0 0h100v100H0z" fill="${wall}"/><path d="M14 100c0-24 16-32 36-32s36 8 36 32z" fill="${shirt}"/>
    <path d="M42 56h16v18H42z" fill="${skin}"/><ellipse cx="50" cy="42" rx="19" ry="23" fill="${skin}"/>
    <path d="M30 42c-3-30 43-30 40 0-3-${fringe}-37-${fringe}-40 0z" fill="${hair}"/>
    <circle cx="43" cy="44" r="2" fill="#222"/><circle cx="57" cy="44" r="2" fill="#222"/><path d="M43 54q7 5 14 0" fill="none" stroke="#7b241c" stroke-width="2"/>`,
  )
}

/** A wide picture with a line of text, for adverts and notices. */
export function banner(id: number, text: string): string {
  const [first, second] = [pick(inks, 14, id), pick(inks, 15, id + 1)]
  // The text is neither wrapped nor shrunk. It starts at 44 with letters of 46, so about 15
  // Chinese characters fit into the width of 750.
  return drawing(
    750,
    240,
    `<linearGradient id="a"><stop stop-color="${first}"/><stop offset="1" stop-color="${second}"/></linearGradient>
    <path d="M0 0h750v240H0z" fill="url(#a)"/><g fill="none" stroke="#fff" stroke-width="3" opacity=".35"><circle cx="620" cy="120" r="70"/>
    <path d="M620 0v240M550 0h200v240H550"/></g>
    <text x="44" y="136" fill="#fff" font-family="sans-serif" font-size="46" font-weight="700">${escapeHtml(text)}</text>`,
  )
}

/**
 * Each sign is a path of lines in a square of 24 units. `icon` doubles it and moves it by 26, so
 * the middle of the square, 12, lands on 50, the centre of the disc. The strokes get twice as wide
 * too.
 */
const icons: Readonly<Record<string, string>> = {
  noAdverts: 'M12 20a8 8 0 1 0 0-16 8 8 0 0 0 0 16zM6.5 6.5l11 11',
  star: 'm12 4 2.4 5 5.6.8-4 3.9 1 5.5-5-2.7-5 2.7 1-5.5-4-3.9 5.6-.8z',
  chart: 'M5 19v-7M12 19V5M19 19v-5',
  bell: 'M5.5 17h13L17 14.5V10a5 5 0 0 0-10 0v4.5zM10.5 20h3',
  crown: 'm4 8 4 4 4-6 4 6 4-4-1.5 10h-13z',
  headset: 'M5 15v-3a7 7 0 0 1 14 0v3M5 13.5h2.5v5H5zM16.5 13.5H19v5h-2.5z',
  ticket: 'M4 7h16v3.5a1.5 1.5 0 0 0 0 3V17H4v-3.5a1.5 1.5 0 0 0 0-3zM14 7v10',
  gift: 'M4 8h16v4H4zM5.5 12v7.5h13V12M12 8v11.5M12 8C9 8 7 6.7 8 5s3.5 0 4 3c.5-3 3-4.7 4-3s-1 3-4 3',
  list: 'M6 4.5h12v15H6zM9 9h6M9 12.5h6M9 16h3',
  eye: 'M3 12s3.5-6 9-6 9 6 9 6-3.5 6-9 6-9-6-9-6zM12 14.5a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5z',
  stopwatch: 'M12 20a6.5 6.5 0 1 0 0-13 6.5 6.5 0 0 0 0 13zM12 13.5V10M10 4h4M12 4v3',
  target: 'M12 20a8 8 0 1 0 0-16 8 8 0 0 0 0 16zM12 15.5a3.5 3.5 0 1 0 0-7 3.5 3.5 0 0 0 0 7z',
  spark: 'm12 4 1.8 6.2L20 12l-6.2 1.8L12 20l-1.8-6.2L4 12l6.2-1.8z',
  talk: 'M4.5 5.5h15v10h-8l-4 3.5v-3.5h-3zM8.5 10.5h7',
}

/** A white sign on a golden disc, for the benefits of a membership and for the ways to other pages. */
export const icon = (name: string): string =>
  drawing(
    100,
    100,
    `<circle cx="50" cy="50" r="46" fill="#fbe3b5"/><circle cx="50" cy="50" r="36" fill="#d9a441"/>
    <path d="${icons[name] ?? ''}" transform="translate(26 26) scale(2)" fill="none" stroke="#fff" stroke-width="2" stroke-linejoin="round" stroke-linecap="round"/>`,
  )

/** The picture of a way to pay: a bank card or a wallet. */
export const payWay = (isCard: boolean): string =>
  drawing(
    48,
    48,
    isCard
      ? `<rect x="3" y="9" width="42" height="30" rx="5" fill="#2e86c1"/><path d="M3 16h42v7H3z" fill="#1b4f72"/><path d="M9 31h12" stroke="#fff" stroke-width="3"/>`
      : `<rect x="4" y="10" width="40" height="30" rx="6" fill="#1e8449"/><path d="M28 20h16v10H28z" fill="#a9dfbf"/><circle cx="33" cy="25" r="2" fill="#1e8449"/>`,
  )

/** A gift with a ribbon, to float over a page. The text can have four Chinese characters. */
export function sticker(text: string): string {
  // The gift is laid out on 216 units and scaled to 144. The band for the text is 200 wide, and
  // four characters of 40 take 160 of it; a fifth would run into the round ends.
  return drawing(
    144,
    144,
    `<g transform="scale(0.667)"><g stroke="#b3261e" stroke-width="6" stroke-linejoin="round"><path d="M108 62C84 8 38 26 52 52c8 14 36 12 56 10 20 2 48 4 56-10 14-26-32-44-56 10Z" fill="#ffd25e"/>
    <path d="M36 92h144v74a12 12 0 0 1-12 12H48a12 12 0 0 1-12-12Z" fill="#e23f23"/><path d="M26 60h164v34H26z" fill="#f4694a"/>
    <path d="M92 60h32v118H92z" fill="#ffd25e"/></g><rect x="8" y="142" width="200" height="56" rx="28" fill="#ffd25e" stroke="#fff" stroke-width="6"/>
    <text x="108" y="184" fill="#9c1c10" font-family="sans-serif" font-size="40" font-weight="700" text-anchor="middle">${escapeHtml(text)}</text></g>`,
  )
}

/** The logo that the hub's first tab shows in place of its name. */
export const tabLogo = (isDark: boolean): string =>
  drawing(
    56,
    24,
    `<path d="M4 3h48l-4 18H0z" fill="#e23f23"/><text x="26" y="18" fill="${isDark ? '#121211' : '#fff'}"
    font-family="sans-serif" font-size="16" font-weight="700" font-style="italic" text-anchor="middle">推荐</text>`,
  )

/** A red square with one Chinese character. */
export const sign = (character: string): string =>
  drawing(
    48,
    48,
    `<rect x="3" y="3" width="42" height="42" rx="12" fill="#e23f23"/><text x="24" y="33" fill="#fff"
    font-family="sans-serif" font-size="25" font-weight="700" text-anchor="middle">${escapeHtml(character)}</text>`,
  )

/** A badge that floats over the name of a tab. */
export const tabBadge = (): string =>
  drawing(
    84,
    42,
    `<path d="M2 21a19 19 0 0 1 19-19h42a19 19 0 0 1 0 38H2z" fill="#fe3b18"/>
    <text x="42" y="30" fill="#fff" font-family="sans-serif" font-size="24" font-weight="700" text-anchor="middle">热聊</text>`,
  )

/**
 * The places of balls and lines in both covers are plain numbers of pixels that suit this size.
 * Changing it means adjusting them too.
 */
const [coverWidth, coverHeight] = [320, 180]

/** A pitch from above, as the cover of an article or a link. It is a PNG, because other apps take no SVG. */
export function pitch(id: number): Uint8Array {
  // Keeps the ball away from the edges: 60 to 260 across and 40 to 140 down.
  const [ballX, ballY] = [60 + chance(16, id) * 200, 40 + chance(17, id) * 100]
  // Runs for each point. The ball is checked before the lines and the lines before the grass, so
  // the ball lies on top.
  return png(coverWidth, coverHeight, (x, y) => {
    const toMiddle = Math.hypot(x - coverWidth / 2, y - coverHeight / 2)
    const toEdge = Math.min(x, y, coverWidth - 1 - x, coverHeight - 1 - y)
    // The halfway line, the circle with a radius of 34 around the middle, and the border 5 points
    // from the edge. As `x` is whole, the halfway line is one point wide.
    const isLine = Math.abs(x - coverWidth / 2) < 1 || Math.abs(toMiddle - 34) < 1 || toEdge === 5
    if (Math.hypot(x - ballX, y - ballY) < 7) return [250, 250, 250]
    if (isLine) return [214, 232, 214]
    // The grass has stripes 32 points wide, and each step of the id moves them by 13.
    return Math.floor((x + id * 13) / 32) % 2 === 0 ? [46, 125, 50] : [56, 142, 60]
  })
}

/** The cover of what is about basketball: a court from above. */
export function court(id: number): Uint8Array {
  // The same draws as in `pitch`, so one id has the ball at the same spot on both covers.
  const [ballX, ballY] = [60 + chance(16, id) * 200, 40 + chance(17, id) * 100]
  return png(coverWidth, coverHeight, (x, y) => {
    const [toBallX, toBallY] = [Math.abs(x - ballX), Math.abs(y - ballY)]
    // The ball is orange, with a dark cross through its centre as seams.
    if (Math.hypot(toBallX, toBallY) < 8)
      return Math.min(toBallX, toBallY) < 0.6 ? [150, 66, 24] : [232, 108, 36]
    // Both halves are alike: `depth` counts from the nearer end, `aside` from the line between the baskets.
    const depth = Math.min(x, coverWidth - 1 - x)
    const aside = Math.abs(y - coverHeight / 2)
    // Measures for the three-point line, which is where this equals 74. Up to a depth of 20 it
    // runs straight, parallel to the sides; from there it is an arc around the basket. Straight
    // ahead of the basket it is crossed at depth 20 + 74 = 94.
    const toBasket = depth < 20 ? aside : Math.hypot(depth - 20, aside)
    const isLine =
      Math.min(depth, y, coverHeight - 1 - y) === 5 ||
      Math.abs(x - coverWidth / 2) < 1 ||
      Math.abs(Math.hypot(x - coverWidth / 2, aside) - 24) < 1 ||
      Math.abs(toBasket - 74) < 1 ||
      (depth > 62 && Math.abs(Math.hypot(depth - 62, aside) - 24) < 1)
    // The straight ends of the three-point line would otherwise run on past the end line, which
    // lies at depth 5.
    if (isLine && depth >= 5) return [255, 246, 230]
    // The painted area before the basket comes after the lines, so it doesn't cover them.
    if (depth > 5 && depth < 63 && aside < 24) return [176, 74, 48]
    // Boards 9 points high in two shades; an odd id swaps the shades.
    return (Math.floor(y / 9) + id) % 2 === 0 ? [214, 160, 98] : [206, 151, 89]
  })
}
