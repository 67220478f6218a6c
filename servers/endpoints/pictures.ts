/*
 * Answers requests for pictures. Apart from uploads, they come from drawing functions that are fed
 * with the number, name or text in the request. The same path can stand under several server
 * names, and the number may then mean something else: under nba team 5 asks for badge 100005,
 * where info and zq ask for badge 5. Stickers and signs depend on the text in the query, so the
 * number in a sticker's path has no effect on the drawing.
 */
import {
  badge,
  banner,
  court,
  flag,
  icon,
  payWay,
  pitch,
  portrait,
  sign,
  sticker,
  tabBadge,
  tabLogo,
} from '../drawings/drawings.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { bytes, notFound, svg } from '../http/reply.ts'

/** Pictures by number. Feeds name them by these paths. Some feeds leave out the folder, and the app adds it. */
export default endpoints(({ uploads }) => [
  get('info', '/image/team/:id.svg', ({ params }) => svg(badge(Number(params.id)))),
  get('nba', '/image/team/:id.svg', ({ params }) => svg(badge(Number(params.id) + 100_000))),
  get('zq', '/image/team/:id.svg', ({ params }) => svg(badge(Number(params.id)))),
  get('zq', '/Image/player/:id.svg', ({ params }) => svg(portrait(Number(params.id)))),
  get('info', '/flag/:id.svg', ({ params }) => svg(flag(Number(params.id)))),
  get('pic', '/flag/:id.svg', ({ params }) => svg(flag(Number(params.id)))),
  get('pic', '/avatar/:id.svg', ({ params }) => svg(portrait(Number(params.id)))),
  get('pic', '/banner/:id.svg', ({ params, query }) => svg(banner(Number(params.id), query.text ?? ''))),
  get('pic', '/icon/:name.svg', ({ params }) => svg(icon(params.name ?? ''))),
  get('pic', '/pay/:way.svg', ({ params }) => svg(payWay(params.way === 'card'))),
  get('pic', '/sticker/:id.svg', ({ query }) => svg(sticker(query.text ?? ''))),
  get('pic', '/sign.svg', ({ query }) => svg(sign(query.text ?? ''))),
  get('pic', '/tab/logo/:theme.svg', ({ params }) => svg(tabLogo(params.theme === 'dark'))),
  get('pic', '/tab/badge.svg', () => svg(tabBadge())),
  get('pic', '/cover/:id.png', ({ params }) => bytes(pitch(Number(params.id)), 'image/png')),
  get('pic', '/court/:id.png', ({ params }) => bytes(court(Number(params.id)), 'image/png')),
  get('pic', '/upload/:id', async ({ params }) => {
    // An upload goes out with its own type, and its bytes have to be awaited before the reply is
    // made. An unknown id ends in notFound.
    const file = uploads.find(params.id ?? '')
    return file ? bytes(await file.bytes(), file.type) : notFound()
  }),
])
