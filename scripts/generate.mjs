// Generates the code for each .proto file and the types for each CSS module, if the file has changed.
import { execFileSync } from 'node:child_process'
import { mkdirSync, readdirSync, rmSync, statSync } from 'node:fs'
import { join, relative } from 'node:path'

const modifiedAt = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0

const listFiles = (folder) => readdirSync(folder, { recursive: true }).map((file) => join(folder, file))
/** The folder for the types of CSS modules. TypeScript finds them by `rootDirs` and `paths` in tsconfig.json. */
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
