import { ArrowDownToLine, ArrowUpToLine } from 'lucide-react'
import { memo, useDeferredValue, useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { CommentaryLine } from '#/match_detail/live/commentary_line.tsx'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { basketballLiveTexts } from '#/match_detail_basketball/intl/basketball_live_texts.ts'
import type { BasketballTextLiveBloc } from '#/match_detail_basketball/text_live/basketball_text_live_bloc.ts'
import {
  type BasketballTextLiveModel,
  BasketballTextLiveType,
} from '#/match_detail_basketball/text_live/basketball_text_live_model.ts'
import { type SectionName, useSectionName } from '#/match_detail_basketball/text_live/use_section_name.ts'
import { useSteadyReading } from '#/match_detail_basketball/text_live/use_steady_reading.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import styles from './basketball_text_live_lines.module.css'

const { home, away } = BasketballTextLiveType
type OfSides = Partial<Record<BasketballTextLiveType, string>>
/** How many lines are drawn first: more than fit on a screen. The hundreds before them follow while the user reads. */
const firstLines = 40
/** The height of what stands at the top until the older lines have come. */
const olderLinesHeight = 120

interface Props {
  bloc: BasketballTextLiveBloc
  header: ValueSubject<BasketballMatchDetailHeaderModel>
}

/** The lines of one period, or of all periods. */
export function BasketballTextLiveLines({ bloc, header }: Props) {
  const texts = useTexts(basketballLiveTexts)
  const nameOf = useSectionName(header)
  const all = useSubject(bloc.textLive)
  const lines = useDeferredValue(all, all.slice(-firstLines))
  const teams: OfSides = {
    [home]: useSelected(header, (it) => it?.homeTeam.name),
    [away]: useSelected(header, (it) => it?.awayTeam.name),
  }
  const scroller = useRef<HTMLDivElement>(null)
  useSteadyReading(scroller)
  return (
    <>
      {/* In a reversed scroller, the first element stands at the bottom, where scrolling begins. So the newest line
          comes first. */}
      <div ref={scroller} className={styles.scroller}>
        {lines.toReversed().map((line) => (
          <Line
            key={`${line.section} ${line.id}`}
            line={line}
            nameOf={nameOf}
            team={line.type && teams[line.type]}
          />
        ))}
        <EmptyLayout
          state={useSubject(bloc.whole.state)}
          layoutHeight={olderLinesHeight}
          onRetry={() => bloc.whole.renew()}
        />
      </div>
      <div className={styles.jumps}>
        <button
          type="button"
          aria-label={texts.toOldestLine}
          onClick={() => scroller.current!.lastElementChild!.scrollIntoView()}
        >
          <ArrowUpToLine size={20} />
        </button>
        <button
          type="button"
          aria-label={texts.toNewestLine}
          onClick={() => scroller.current!.scrollTo({ top: 0 })}
        >
          <ArrowDownToLine size={20} />
        </button>
      </div>
    </>
  )
}

const colors: OfSides = {
  [home]: 'var(--red4-color)',
  [away]: 'light-dark(var(--green3-color), var(--green2-color))',
}

interface LineProps {
  line: BasketballTextLiveModel
  /** Passed on from the list. Otherwise each of hundreds of lines would listen for a change of the language. */
  nameOf: SectionName
  /** The name of the team that the line is about. */
  team: string | undefined
}

const Line = memo(function Line({ line, nameOf, team }: LineProps) {
  const { section, timeText, type, homeScore, awayScore, content } = line
  const color = type && colors[type]
  return (
    <CommentaryLine
      color={color}
      heading={
        <span className={styles.heading}>
          <span className={styles.time}>{`${nameOf(section)}   ${timeText}`}</span>
          {team && <span style={{ color }}>{team}</span>}
          <span>{`${homeScore}-${awayScore}`}</span>
        </span>
      }
    >
      {content}
    </CommentaryLine>
  )
})
