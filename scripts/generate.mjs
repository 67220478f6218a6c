// Writes the code that belongs to each .proto file and the types of each CSS module, where they are out of date.
import { execFileSync } from 'node:child_process'
import { mkdirSync, readdirSync, rmSync, statSync } from 'node:fs'
import { join, relative } from 'node:path'

const modifiedAt = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0

const listFiles = (folder) => readdirSync(folder, { recursive: true }).map((file) => join(folder, file))
/** A folder of their own keeps them from between the sources; `rootDirs` and `paths` in tsconfig.json lay it over src. */
const styleTypes = 'style_types'

const protoOutput = (file) => file.replace(/\.proto$/, '_pb.ts')
const styleOutput = (file) => join(styleTypes, relative('src', file)).replace(/\.css$/, '.d.css.ts')

export async function generate() {
  mkdirSync(styleTypes, { recursive: true })
  const files = listFiles('src')
  const isStale = (source, output) => modifiedAt(output) <= modifiedAt(source)

  const protos = files.filter((file) => file.endsWith('.proto'))
  const staleProtos = protos.filter((file) => isStale(file, protoOutput(file)))
  if (staleProtos.length > 0) {
    execFileSync('node_modules/.bin/buf', ['generate', ...staleProtos.flatMap((file) => ['--path', file])], {
      stdio: 'inherit',
    })
  }

  const styles = files.filter((file) => file.endsWith('.module.css'))
  const staleStyles = styles.filter((file) => isStale(file, styleOutput(file)))
  if (staleStyles.length > 0) {
    const { default: typedCssModules } = await import('typed-css-modules')
    const creator = new typedCssModules.default({
      searchDir: 'src',
      outDir: styleTypes,
      allowArbitraryExtensions: true,
    })
    for (const file of staleStyles) await (await creator.create(file, undefined, true)).writeFile()
  }

  const outputs = new Set([...protos.map(protoOutput), ...styles.map(styleOutput)])
  for (const file of [...files, ...listFiles(styleTypes)]) {
    if (/_pb\.ts$|\.module\.d\.css\.ts$/.test(file) && !outputs.has(file)) rmSync(file)
  }
}

if (import.meta.url === `file://${process.argv[1]}`) await generate()
