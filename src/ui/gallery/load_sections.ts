import type { Section } from '#/ui/gallery/section.ts'

const files = Object.entries(import.meta.glob<{ default: Section }>('/src/*/gallery/sections/*.tsx'))

/** What an area adds for its own screens comes after what all share. */
const isShared = ([path]: (typeof files)[number]) => path.startsWith('/src/ui/')

/** Each file in `sections` is one section: its name is the title, its default export has the pieces. */
export const sections = await Promise.all(
  [...files.filter(isShared), ...files.filter((file) => !isShared(file))].map(async ([path, load]) => ({
    name: path.replace(/^.*\/|\.tsx$/g, ''),
    // A section that someone is just working on must not take the others down.
    pieces: await load().then(
      (file) => file.default,
      (error): Section => ({ [path]: { use: `${error}`, Example: () => null } }),
    ),
  })),
)

export const titleOf = (section: string) => section.replaceAll('_', ' ')
