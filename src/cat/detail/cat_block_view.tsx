import { CatBlockContent } from '#/cat/detail/cat_block_content.tsx'
import { CatInjuryView } from '#/cat/detail/cat_injury_view.tsx'
import { TeamRow } from '#/cat/detail/team_row.tsx'
import { TeamVerticalWidget } from '#/cat/detail/team_vertical_widget.tsx'
import { catTexts } from '#/cat/intl/cat_texts.ts'
import {
  type CatBlockContentModel,
  type CatBlockModel,
  CatBlockType,
  CatContentDisplayType,
  CatTeamType,
  type MatchModel,
} from '#/cat/model/cat_models.ts'
import { useTexts } from '#/core/intl/texts.ts'
import styles from './cat_block_view.module.css'

interface Props {
  match: MatchModel
  block: CatBlockModel
  onShare: (entry: CatBlockContentModel) => void
}

const { home, away, middle, unknow } = CatTeamType

/** The content of a block. The layout depends on the kind of the block, or else on the display type from the server. */
export function CatBlockView(props: Props) {
  const { match, block } = props
  if (block.blockId === CatBlockType.xRay) return <CatInjuryView match={match} block={block} />
  // The side-by-side layout only has columns for the two teams. A block with entries about neither would be empty.
  const isAboutTeams = block.contents.some(({ teamType }) => teamType === home || teamType === away)
  const isHorizontal = block.displayType === CatContentDisplayType.horizontal && isAboutTeams
  return isHorizontal ? <SideBySide {...props} /> : <OneBelowTheOther {...props} />
}

function SideBySide({ match, block: { contents } }: Props) {
  return (
    <div className={styles.sides}>
      <TeamRow name={match.homeTeam} flag={match.homeTeamFlag} />
      <TeamRow name={match.awayTeam} flag={match.awayTeamFlag} />
      {[home, away].map((side) => (
        <div key={side} className={styles.side}>
          {contents
            .filter(({ teamType }) => teamType === side)
            .map((entry, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: entries have nothing else to tell them apart.
              <CatBlockContent key={index} entry={entry} isSmall />
            ))}
        </div>
      ))}
    </div>
  )
}

function OneBelowTheOther({ match, block: { contents }, onShare }: Props) {
  const teams = {
    [home]: { teamName: match.homeTeam, teamFlag: match.homeTeamFlag },
    [away]: { teamName: match.awayTeam, teamFlag: match.awayTeamFlag },
    [middle]: { teamName: useTexts(catTexts).catDetailTeamMiddle },
    [unknow]: {},
  }
  return (
    <div className={styles.groups}>
      {[home, away, middle, unknow].map((side) => {
        const entries = contents.filter(({ teamType }) => teamType === side)
        return (
          entries.length > 0 && (
            <TeamVerticalWidget key={side} entries={entries} {...teams[side]} onShare={onShare} />
          )
        )
      })}
    </div>
  )
}
