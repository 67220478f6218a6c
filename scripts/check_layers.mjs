// Checks that no area imports an area above it, and that no feature imports another feature. Also checks that views
// don't use the app's container directly.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'

/** The areas of `src`, the lowest layer first. Areas of the same layer don't import each other. */
const layers = [
  ['platform'],
  ['framework'],
  ['core'],
  ['pages'],
  ['ui'],
  ['account'],
  ['match'],
  ['app/config'],
  ['app/app_services'],
  ['match_score', 'match_detail', 'match_database', 'post'],
  [
    'app/app_update',
    'app/setting',
    'match_score_football',
    'match_score_basketball',
    'match_detail_football',
    'match_detail_basketball',
    'match_database_football',
    'match_database_basketball',
    'member',
    'wallet',
    'hub',
    'cat',
    'message',
    'forum',
    'prospect',
    'guess',
    'plan',
  ],
  ['app/app_base'],
  ['main.ts'],
]
/** What several features share. Only these features and `app/app_base` may import it. */
const mayImport = {
  match_score: ['match_score_football', 'match_score_basketball'],
  match_detail: ['match_detail_football', 'match_detail_basketball'],
  match_database: ['match_database_football', 'match_database_basketball'],
  post: ['hub', 'forum'],
}

/** These files run outside of React, though they may draw something. So they may use the app's container, `Ioc`. */
const outsideOfReact = [
  'app/app_base/start.tsx',
  'framework/vq/mount.tsx',
  'ui/view/advert/ad_helper.tsx',
  'ui/view/floating_window/floating_window_helper.tsx',
]
/** Whether React runs the file: it is a view or a hook. */
const isDrawn = (file) =>
  /\.tsx$|(^|\/)use_[^/]*\.ts$/.test(file) && !/\.test\.tsx?$/.test(file) && !outsideOfReact.includes(file)

const rankOf = (area) => layers.findIndex((layer) => layer.includes(area))
const areaOf = (path) => layers.flat().find((area) => path === area || path.startsWith(`${area}/`))

function isAllowed(from, to) {
  if (from === to) return true
  if (rankOf(to) >= rankOf(from)) return false
  return !(to in mayImport) || from === 'app/app_base' || mayImport[to].includes(from)
}

const faults = []
for (const file of readdirSync('src', { recursive: true })) {
  if (!/\.tsx?$/.test(file) || file.endsWith('_pb.ts') || file.endsWith('.d.ts')) continue
  const area = areaOf(file)
  if (!area) faults.push(`src/${file}: belongs to no area`)
  const text = readFileSync(join('src', file), 'utf8')
  if (isDrawn(file) && /import\s*{[^}]*\bIoc\b/.test(text))
    faults.push(`src/${file}: a view gets its services from its bloc or from useService, not from Ioc`)
  for (const [, target] of text.matchAll(/(?:from|import)\s*\(?\s*['"]([^'"]+)['"]/g)) {
    const path = target.startsWith('#/')
      ? target.slice(2)
      : target.startsWith('.')
        ? relative('src', join('src', dirname(file), target))
        : undefined
    if (path === undefined) continue
    const other = areaOf(path)
    if (other && area && !isAllowed(area, other)) faults.push(`src/${file}: ${area} must not import ${other}`)
    if (path.startsWith('..')) faults.push(`src/${file}: imports ${target} from outside the app`)
  }
}
// The local servers may import the generated code of messages, but none of the app's decoders. Otherwise both sides
// could make the same mistake, and no test would notice it.
for (const file of readdirSync('servers', { recursive: true })) {
  if (!file.endsWith('.ts')) continue
  for (const [, target] of readFileSync(join('servers', file), 'utf8').matchAll(/from\s+['"]([^'"]+)['"]/g)) {
    if (/^#\/|\/src\//.test(target) && !/_pb(\.ts)?$/.test(target))
      faults.push(`servers/${file}: imports ${target}`)
  }
}

if (faults.length > 0) {
  console.error(faults.join('\n'))
  process.exit(1)
}
