// Writes the code that belongs to each .proto file and the types of each CSS module, where they are out of date.
import { execFileSync } from 'node:child_process'
import { readdirSync, rmSync, statSync } from 'node:fs'
import { join } from 'node:path'

const modifiedAt = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0

export async function generate() {
  const files = readdirSync('src', { recursive: true }).map((file) => join('src', file))
  const isStale = (source, output) => modifiedAt(output) <= modifiedAt(source)

  const protos = files.filter((file) => file.endsWith('.proto'))
  const staleProtos = protos.filter((file) => isStale(file, file.replace(/\.proto$/, '_pb.ts')))
  if (staleProtos.length > 0) {
    execFileSync('node_modules/.bin/buf', ['generate', ...staleProtos.flatMap((file) => ['--path', file])], {
      stdio: 'inherit',
    })
  }

  const styles = files.filter((file) => file.endsWith('.module.css'))
  const staleStyles = styles.filter((file) => isStale(file, file.replace(/\.css$/, '.d.css.ts')))
  if (staleStyles.length > 0) {
    const { default: typedCssModules } = await import('typed-css-modules')
    const creator = new typedCssModules.default({ allowArbitraryExtensions: true })
    for (const file of staleStyles) await (await creator.create(file, undefined, true)).writeFile()
  }

  const sources = new Set([...protos, ...styles])
  for (const file of files) {
    const source = file.replace(/_pb\.ts$/, '.proto').replace(/\.module\.d\.css\.ts$/, '.module.css')
    if (source !== file && !sources.has(source)) rmSync(file)
  }
}

if (import.meta.url === `file://${process.argv[1]}`) await generate()
