import type { Section } from '#/ui/gallery/section.ts'

const files = Object.entries(import.meta.glob<{ default: Section }>('/src/*/gallery/sections/*.tsx'))

/** The sections of the shared views come first, those of single areas after them. */
const isShared = ([path]: (typeof files)[number]) => path.startsWith('/src/ui/')

/** Each file in a folder `sections` is a section. Its name is the title, and its default export contains the pieces. */
export const sections = await Promise.all(
  [...files.filter(isShared), ...files.filter((file) => !isShared(file))].map(async ([path, load]) => ({
    name: path.replace(/^.*\/|\.tsx$/g, ''),
    // An error in one section, such as one that somebody is just working on, must not break the others.
    pieces: await load().then(
      (file) => file.default,
      (error): Section => ({ [path]: { use: `${error}`, Example: () => null } }),
    ),
  })),
)

export const titleOf = (section: string) => section.replaceAll('_', ' ')
