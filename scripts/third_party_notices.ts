import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import type { Plugin } from 'vite'

const fileName = 'licenses.txt'
const licenseFile = /^(licen[cs]e|copying|notice|third[-_]party)[^/]*$/i
const comment = /\/\*.*?\*\/|(^[ \t]*\/\/[^\n]*\n)+/gms
const commentMarks = /[ \t]*\*\/$|^[ \t]*(\/\/|\/?\*+!?)[ \t]?/gm

const mitTerms = `Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated
documentation files (the "Software"), to deal in the Software without restriction, including without limitation the
rights to use, copy, modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit
persons to whom the Software is furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all copies or substantial portions of the
Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE
WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR
COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR
OTHERWISE, ARISING FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.`

/** The part of musl that calculates sines, powers and the like. SQLite offers these functions too. */
const muslMath = `Copyright (c) 2012-2018 Arm Limited

Copyright (C) 1993, 2004 by Sun Microsystems, Inc. All rights reserved.
Developed at SunPro, a Sun Microsystems, Inc. business.
Permission to use, copy, modify, and distribute this software is freely granted, provided that this notice is preserved.`

/** Libraries that were compiled into SQLite's WebAssembly. Its package names them without their licences. */
const compiledIn = [
  `Emscripten (MIT)\n\nCopyright (c) 2010-2022 The Emscripten Authors\n\n${mitTerms}`,
  `musl (MIT)\n\nCopyright (c) 2005-2020 Rich Felker, et al.\n${muslMath}\n\n${mitTerms}`,
]

/** Some files come from other projects. Then the terms of these are in a comment, which the build removes. */
function termsIn(file: string): string[] {
  const comments = readFileSync(file, 'utf8').match(comment) ?? []
  return comments
    .filter((text) => /copyright/i.test(text) && /licen[cs]e|permission/i.test(text))
    .map((text) => text.replace(commentMarks, '').trim())
}

/** The folder of the library that the file belongs to. */
function libraryOf(file: string): string {
  const folder = dirname(file)
  const description = join(folder, 'package.json')
  // Some libraries have further such files without a name, which only tell the type of the scripts beside them.
  const isLibrary = existsSync(description) && JSON.parse(readFileSync(description, 'utf8')).name
  return isLibrary ? folder : libraryOf(folder)
}

function noticesOf(folder: string, files: readonly string[]): string {
  const { name, version, license } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'))
  const licenses = readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isFile() && licenseFile.test(entry.name))
    .map((entry) => readFileSync(join(folder, entry.name), 'utf8').trim())
  const notices = new Set([...licenses, ...files.flatMap(termsIn)])
  if (notices.size === 0) throw new Error(`${name} has no licence text that could be added to ${fileName}`)
  return [`${name} ${version} (${license})`, ...notices].join('\n\n')
}

/**
 * Writes the licences of all libraries in the build into a file beside it. Vite's own list lacks the libraries that only
 * a worker loads, and all notices within their files. This plugin has to be among those of the workers too.
 */
export function thirdPartyNotices(): Plugin {
  const files = new Set<string>()
  return {
    name: 'third-party-notices',
    apply: 'build',
    generateBundle(_options, bundle) {
      for (const chunk of Object.values(bundle)) {
        for (const id of chunk.type === 'chunk' ? chunk.moduleIds : []) {
          const [file] = /^[^\0?]*\/node_modules\/[^?]*/.exec(id) ?? []
          if (file) files.add(file)
        }
      }
    },
    // Only called for the whole build, and not for the workers in it.
    writeBundle({ dir }) {
      const libraries = new Map<string, string[]>()
      for (const file of files) {
        const folder = libraryOf(file)
        libraries.set(folder, [...(libraries.get(folder) ?? []), file])
      }
      const entries = [...libraries].map(([folder, files]) => noticesOf(folder, files))
      const text = [...entries, ...compiledIn].sort().join(`\n\n${'='.repeat(80)}\n\n`)
      writeFileSync(join(dir!, fileName), `Kairon contains these libraries.\n\n${text}\n`)
    },
  }
}
