import { Share2 } from 'lucide-react'
import { catTexts } from '#/cat/intl/cat_texts.ts'
import type { CatBlockContentModel } from '#/cat/model/cat_models.ts'
import { useTexts } from '#/core/intl/texts.ts'
import styles from './cat_block_content.module.css'

interface Props {
  entry: CatBlockContentModel
  /** For an entry that has only half of the width. */
  isSmall?: boolean
  /** If missing, the entry has no button to share it. */
  onShare?: (entry: CatBlockContentModel) => void
}

/** An entry of a briefing. */
export function CatBlockContent({ entry, isSmall, onShare }: Props) {
  const texts = useTexts(catTexts)
  return (
    <div className={styles.entry} data-small={isSmall}>
      {entry.title && (
        <div className={styles.headline}>
          <h3 className={styles.title}>{entry.title}</h3>
          {onShare && (
            <button
              type="button"
              className={styles.share}
              aria-label={texts.catShare}
              onClick={() => onShare(entry)}
            >
              <Share2 size={16} />
            </button>
          )}
        </div>
      )}
      <p className={styles.content}>{entry.content}</p>
    </div>
  )
}
