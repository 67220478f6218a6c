import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

/** The matches of a team. */
export function FootballTeamScheduleWidget(_: { teamId: number }) {
  return <UnfinishedPage />
}
