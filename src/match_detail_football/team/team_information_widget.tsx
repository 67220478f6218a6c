/*
 * Draws the information tab from the team that the page has already loaded, without a request of
 * its own. The season's table, the facts, the qualities and the titles follow one another, and
 * each part has its own rule for missing data.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { FeatureRow } from '#/match/view/feature_row.tsx'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { TeamBaseInfoView } from '#/match_detail/team/team_base_info_view.tsx'
import { TeamHomepageStatisticWidget } from '#/match_detail/team/team_homepage_statistic_widget.tsx'
import { TeamHonorView } from '#/match_detail/team/team_honor_view.tsx'
import type { TeamTabProps } from '#/match_detail/team/team_page.tsx'
import sections from '#/match_detail/team/team_sections.module.css'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { footballTeamTexts } from '#/match_detail_football/intl/football_team_texts.ts'
import {
  type FootballTeamFeatureModel,
  type FootballTeamModel,
  TeamFeatureType,
} from '#/match_detail_football/team/football_team_model.ts'
import styles from './team_information_widget.module.css'

/** The first tab of a team's page: its season, its facts, its qualities and its titles. */
export function TeamInformationWidget({ team }: TeamTabProps<FootballTeamModel>) {
  const { info, statistics, features, honors } = team
  const texts = useTexts(footballTeamTexts)
  // The table and the titles disappear with their headings when their lists are empty. The facts
  // are drawn in any case, with values that may be undefined. The qualities depend on the kind of
  // team and not on the data, so a club without them still gets the section.
  return (
    <div className={sections.sections}>
      {statistics.length > 0 && (
        <section>
          <SectionHeader look="band">
            <div className={styles.season}>
              {texts.maDeFoTeamHomePageTabInformationTitleOfSeason}
              <span className={styles.league}>{`${info.leagueName} ${info.season}`}</span>
            </div>
          </SectionHeader>
          <TeamHomepageStatisticWidget rows={statistics} hasDraws />
        </section>
      )}
      <TeamBaseInfoView
        city={info.city}
        stadium={info.gym}
        coach={info.coach}
        since={{ title: texts.maDeFoTeamHomepageBuildTime, value: info.establish }}
      />
      {!info.isNational && <Features features={features} />}
      {honors.length > 0 && <TeamHonorView honors={honors} />}
    </div>
  )
}

function Features(props: { features: readonly FootballTeamFeatureModel[] }) {
  const texts = useTexts(footballTeamTexts)
  // A group can be empty because its texts exist only in other languages, and would then show a
  // title with nothing beside it. The filtered list also decides about the note below, so a club
  // whose groups are all empty sees the heading and the note.
  const features = props.features.filter(({ features }) => features.length > 0)
  // The rows look up their titles by type, so a new member of TeamFeatureType needs an entry here.
  const titles = {
    [TeamFeatureType.advantage]: texts.maDeFoTeamHomePageTeamFeatureTypeOfAdvantage,
    [TeamFeatureType.disadvantage]: texts.maDeFoTeamHomePageTeamFeatureTypeOfDisadvantage,
    [TeamFeatureType.style]: texts.maDeFoTeamHomePageTeamFeatureTypeOfStyle,
  }
  // The type is also the key of a row, which expects one group per type.
  return (
    <section className={styles.features}>
      <SectionHeader look="band">{texts.maDeFoTeamHomePageTabFeatureTitle}</SectionHeader>
      {features.map(({ type, features }) => (
        <FeatureRow key={type} title={titles[type]} features={features} />
      ))}
      {features.length === 0 && <NoData />}
    </section>
  )
}
