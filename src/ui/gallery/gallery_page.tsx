/*
 * Chooses between one section and the index: a missing or unknown section name matches nothing in
 * `sections`, so the index appears instead.
 */
import { GalleryIndex } from '#/ui/gallery/gallery_index.tsx'
import { GallerySection } from '#/ui/gallery/gallery_section.tsx'
import { sections } from '#/ui/gallery/load_sections.ts'

interface Props {
  section?: string
  piece?: string
}

export function GalleryPage({ section: name, piece }: Props) {
  const section = sections.find((section) => section.name === name)
  return section ? <GallerySection {...section} first={piece} /> : <GalleryIndex />
}
