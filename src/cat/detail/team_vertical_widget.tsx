import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import { CatBlockContent } from '#/cat/detail/cat_block_content.tsx'
import { TeamRow } from '#/cat/detail/team_row.tsx'
import { catTexts } from '#/cat/intl/cat_texts.ts'
import type { CatBlockContentModel } from '#/cat/model/cat_models.ts'
import { useTexts } from '#/core/intl/texts.ts'
import styles from './team_vertical_widget.module.css'

interface Props {
  /** The entries about one side. There is at least one. */
  entries: readonly CatBlockContentModel[]
  teamName?: string
  teamFlag?: string
  onShare: (entry: CatBlockContentModel) => void
}

/** Shows the first entry about a side. A tap shows the others. */
export function TeamVerticalWidget({ entries, teamName, teamFlag, onShare }: Props) {
  const texts = useTexts(catTexts)
  const [isExpanded, setIsExpanded] = useState(false)
  const shown = isExpanded ? entries : entries.slice(0, 1)
  const remaining = entries.length - shown.length
  return (
    <section>
      {teamName && <TeamRow name={teamName} flag={teamFlag} />}
      <div className={styles.entries}>
        {shown.map((entry, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: entries have nothing else to tell them apart.
          <CatBlockContent key={index} entry={entry} onShare={onShare} />
        ))}
      </div>
      {remaining > 0 && (
        <button type="button" className={styles.more} onClick={() => setIsExpanded(true)}>
          {texts.catDetailRemainingContent(remaining)}
          <ChevronDown size={14} />
        </button>
      )}
    </section>
  )
}
