/*
 * Shows one stage of a cup under a bar that chooses the stage and, once content is there, the
 * tables or the matches. The outer component owns the bloc and a counter; the inner one reads the
 * bloc's content and keeps the user's choice of view. When the content turns undefined, the
 * counter changes the inner component's key, so its state is dropped while the bloc lives on. A
 * choice of stage goes to bloc.cupGroup, and the rows come back through bloc.content.
 */
import { type ReactNode, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { CupMainBloc, type GetCupContent } from '#/match_database/cup/cup_main_bloc.ts'
import { leaguePageTexts } from '#/match_database/intl/league_page_texts.ts'
import { ChoiceBar } from '#/match_database/league/choice_bar.tsx'
import type { CupContentModel } from '#/match_database/league/cup_content_model.ts'
import { DropDownButton } from '#/match_database/league/drop_down_button.tsx'
import { GroupedTables } from '#/match_database/league/grouped_tables.tsx'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './cup_main_widget.module.css'

type CupMainTabType = 'points' | 'schedule'

interface Props<Team, Match> extends LeagueTabProps {
  getCupContent: GetCupContent<Team, Match>
  pointsTable: TableProps<Team>
  scheduleTable: TableProps<Match>
  /** The title above the table of a group. */
  pointsTitle?: (groupName: string) => string
  /** Draws the cup's rules below the tables of all groups. */
  ruleBuilder?: (rule: string) => ReactNode
}

/** The page of a cup. It shows one of its stages, with the tables of the groups or with the matches. */
export function CupMainWidget<Team, Match>(props: Props<Team, Match>) {
  const bloc = useBloc((it) => new CupMainBloc(it, props, props.getCupContent))
  const [visit, setVisit] = useState(0)
  // Content that goes back to undefined raises the count, say from 0 to 1. React then sees a new
  // key and mounts a fresh Stage, whose chosen view is unset again. Content that replaces other
  // content directly leaves the key, and so the user's view, as it is.
  useListen(bloc.content, (content) => {
    if (content === undefined) setVisit((count) => count + 1)
  })
  return <Stage key={visit} bloc={bloc} {...props} />
}

interface StageProps<Team, Match> extends Props<Team, Match> {
  bloc: CupMainBloc<Team, Match>
}

/** One stage of a cup. It is built anew for each stage, so that it begins with the tables and with no group folded. */
function Stage<Team, Match>({ bloc, pointsTable, scheduleTable, ...looks }: StageProps<Team, Match>) {
  const { pointsTitle = (name) => name, ruleBuilder } = looks
  const texts = useTexts(leaguePageTexts)
  const content = useSubject(bloc.content)
  // Without content there are no types: the switch is left out, and ContentView is told that it is
  // empty.
  const types = content ? typesOf(content) : []
  const [chosen, setChosen] = useState<CupMainTabType>()
  // The user's tap wins; until then the first type with groups is shown. This is worked out at
  // each render, as the types aren't known yet when the state is created.
  const type = chosen ?? types[0]
  const titles = { points: texts.maDaMainGroupPoints, schedule: texts.maDaMainSchedule }
  return (
    <>
      <ChoiceBar
        start={
          <DropDownButton
            {...useSubject(bloc.cupGroup.offer)}
            titleOf={({ name }) => name}
            onChosen={bloc.cupGroup.choose}
          />
        }
        end={
          types.length > 0 && (
            <SegmentedControl
              segments={types}
              value={type}
              onChanged={setChosen}
              titleBuilder={(type) => titles[type]}
              className={styles.switch}
            />
          )
        }
      />
      <ContentView bloc={bloc} isFixed isRenewed isEmpty={types.length === 0}>
        {(content) => (
          <LazyIndexedStack pages={types} value={type}>
            {(type) =>
              type === 'points' ? (
                <GroupedTables
                  {...pointsTable}
                  groups={content.rankGroups.map(({ name, teamPoints }) => ({
                    name: name && pointsTitle(name),
                    rows: teamPoints,
                  }))}
                >
                  {content.rule && ruleBuilder?.(content.rule)}
                </GroupedTables>
              ) : (
                <GroupedTables
                  {...scheduleTable}
                  groups={content.scheduleGroups.map(({ name, matches }) => ({ name, rows: matches }))}
                />
              )
            }
          </LazyIndexedStack>
        )}
      </ContentView>
    </>
  )
}

function typesOf({ rankGroups, scheduleGroups }: CupContentModel<unknown, unknown>) {
  const groups = { points: rankGroups, schedule: scheduleGroups }
  // Keeps the order points, schedule, so the tables come first where both exist. A stage with no
  // rank groups and two schedule groups gives ['schedule'] and opens on the matches. Groups are
  // counted, not their rows, so a group without rows still gets its type.
  return (['points', 'schedule'] as const).filter((type) => groups[type].length > 0)
}
