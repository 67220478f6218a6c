import { ArrowDownToLine, ArrowUpToLine } from 'lucide-react'
import { memo, useRef } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { HasContent } from '#/framework/vq/empty_state.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { CommentaryLine } from '#/match_detail/live/commentary_line.tsx'
import { useLiveRequests } from '#/match_detail/live/use_live_requests.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { basketballLiveTexts } from '#/match_detail_basketball/intl/basketball_live_texts.ts'
import { BasketballLiveRemote } from '#/match_detail_basketball/service/basketball_live_remote.ts'
import {
  allSections,
  BasketballTextLiveBloc,
} from '#/match_detail_basketball/text_live/basketball_text_live_bloc.ts'
import {
  type BasketballTextLiveModel,
  BasketballTextLiveType,
} from '#/match_detail_basketball/text_live/basketball_text_live_model.ts'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import styles from './basketball_text_live_widget.module.css'

interface Props {
  matchId: number
  header: ValueSubject<BasketballMatchDetailHeaderModel>
}

/** Apart from the page, which draws again with every header. */
export const BasketballTextLiveWidget = memo(function BasketballTextLiveWidget({ matchId, header }: Props) {
  const bloc = useBloc(
    (it) =>
      new BasketballTextLiveBloc(
        it,
        new BasketballLiveRemote(HttpService.createHttpClient(it)),
        matchId,
        header,
      ),
  )
  useLiveRequests(bloc.live)
  const state = useSubject(bloc.whole.state)
  const hasLines = useSelected(bloc.textLive, ({ length }) => length > 0)
  if (!hasLines && !(state instanceof HasContent))
    return <EmptyLayout state={state} onRetry={() => bloc.live.refresh()} />
  return (
    <>
      <Sections bloc={bloc} />
      {hasLines ? <Lines bloc={bloc} header={header} /> : <NoData />}
    </>
  )
})

const numerals = '一二三四'

function Sections({ bloc }: { bloc: BasketballTextLiveBloc }) {
  const texts = useTexts(basketballLiveTexts)
  const tabs = useTabs(useSubject(bloc.sectionList), useSubject(bloc.currentSection), (section) =>
    bloc.setSection(section),
  )
  const title = (section: number) => {
    if (section === allSections) return texts.maDeBaTextLiveTabAll
    return section > 4
      ? texts.maDeBaTextLiveTabOT(section - 4)
      : texts.maDeBaTextLiveSection(numerals[section - 1] ?? section)
  }
  return <TabBar className={styles.sections} tabs={tabs} titleBuilder={title} />
}

const { home, away } = BasketballTextLiveType

function Lines({ bloc, header }: Pick<Props, 'header'> & { bloc: BasketballTextLiveBloc }) {
  const texts = useTexts(basketballLiveTexts)
  const lines = useSubject(bloc.textLive)
  const names = {
    [home]: useSelected(header, (it) => it?.homeTeam.name),
    [away]: useSelected(header, (it) => it?.awayTeam.name),
  }
  const scroller = useRef<HTMLDivElement>(null)
  return (
    <>
      {/* The newest line comes first and stands at the bottom, where such a scroller begins and stays. */}
      <div ref={scroller} className={styles.scroller}>
        {lines.toReversed().map((line) => (
          <Line
            key={`${line.section} ${line.id}`}
            line={line}
            team={line.type === home || line.type === away ? names[line.type] : undefined}
          />
        ))}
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

const colors = { [home]: 'var(--red4-color)', [away]: 'light-dark(var(--green3-color), var(--green2-color))' }

interface LineProps {
  line: BasketballTextLiveModel
  /** The name of the team it is about. */
  team: string | undefined
}

const Line = memo(function Line({ line, team }: LineProps) {
  const texts = useTexts(basketballLiveTexts)
  const { section, timeText, type, homeScore, awayScore, content } = line
  const color = type === home || type === away ? colors[type] : undefined
  const period = section > 4 ? texts.maDeBaTextLiveTabOT(section - 4) : texts.maDeBaTextLiveSection(section)
  return (
    <CommentaryLine
      color={color}
      heading={
        <span className={styles.heading}>
          <span className={styles.time}>{`${period}   ${timeText}`}</span>
          {team && <span style={{ color }}>{team}</span>}
          <span>{`${homeScore}-${awayScore}`}</span>
        </span>
      }
    >
      {content}
    </CommentaryLine>
  )
})
