/*
 * Lays out the facts about a basketball team, all taken from the one `team` model it is given,
 * without a request of its own. The season's statistics come first, then the base facts, then the
 * titles, with the sport's own texts passed into views that are shared between sports.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'
import { TeamBaseInfoView } from '#/match_detail/team/team_base_info_view.tsx'
import { TeamHomepageStatisticWidget } from '#/match_detail/team/team_homepage_statistic_widget.tsx'
import { TeamHonorView } from '#/match_detail/team/team_honor_view.tsx'
import type { TeamTabProps } from '#/match_detail/team/team_page.tsx'
import sections from '#/match_detail/team/team_sections.module.css'
import { basketballTeamTexts } from '#/match_detail_basketball/intl/basketball_team_texts.ts'
import type { BasketballTeamModel } from '#/match_detail_basketball/team/basketball_team_model.ts'

/** The first tab of a team's page: its season, its facts and its titles. */
export function TeamInformationWidget({ team }: TeamTabProps<BasketballTeamModel>) {
  const { info, statistics, honors } = team
  const texts = useTexts(basketballTeamTexts)
  const { maDeYear } = useTexts(teamTexts)
  // Empty statistics vanish together with their heading, and empty titles vanish too, but the base
  // facts are drawn in either case. A missing or blank `joinYear` passes no text with a lone unit:
  // '1946' becomes '1946' plus `maDeYear`, while '  ' becomes ''.
  return (
    <div className={sections.sections}>
      {statistics.length > 0 && (
        <section>
          <SectionHeader look="band">
            {`${info.currentSeason}${texts.maDeBaTeamHomepageStatisticTitle}`}
          </SectionHeader>
          <TeamHomepageStatisticWidget rows={statistics} hasDraws={false} />
        </section>
      )}
      <TeamBaseInfoView
        city={info.teamCity}
        stadium={info.teamHomeStadium}
        coach={info.coachName}
        since={{
          title: texts.maDeBaTeamHomepageBuildTime,
          value: info.joinYear?.trim() && `${info.joinYear}${maDeYear}`,
        }}
      />
      {honors.length > 0 && <TeamHonorView honors={honors} />}
    </div>
  )
}
