/*
 * Flattens every section into entries of piece and use, filters them with the typed words and
 * renders what is left as links. The search text is the sole state; the matches are worked out
 * again on each render. A link carries the section's raw name and the piece, from which the
 * gallery page finds both again.
 */
import { useState } from 'react'
import { sections, titleOf } from '#/ui/gallery/load_sections.ts'
import { Gallery } from '#/ui/gallery/router.tsx'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { SearchField } from '#/ui/view_kit/control/search_field.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './gallery.module.css'

/** The list of all pieces by purpose. A search keeps the pieces whose name, section or use contains the typed words. */
export function GalleryIndex() {
  const [search, setSearch] = useState('')
  // A space at the end yields an empty last word, which any text includes, so it narrows nothing.
  const words = search.toLowerCase().split(/\s+/)
  const found = sections
    .map(({ name, pieces }) => ({
      name,
      pieces: Object.entries(pieces).filter(([piece, { use }]) => {
        const text = `${titleOf(name)} ${piece} ${use}`.toLowerCase()
        // All words must occur, in any order: "coupon bar" finds CouponMarketWidget in bars.
        return words.every((word) => text.includes(word))
      }),
    }))
    .filter(({ pieces }) => pieces.length > 0)

  return (
    <PageFrame title="Gallery">
      <div className={styles.search}>
        <SearchField hint="What should it do?" value={search} onChanged={setSearch} />
      </div>
      {found.map(({ name, pieces }) => (
        <section key={name} className={styles.purpose}>
          <h2>{titleOf(name)}</h2>
          {pieces.map(([piece, { use }]) => (
            <PageLink key={piece} page={new Gallery({ section: name, piece })}>
              <strong>{piece}</strong> {use}
            </PageLink>
          ))}
        </section>
      ))}
      {found.length === 0 && <p className={styles.nothing}>No piece of the kit does that.</p>}
    </PageFrame>
  )
}
