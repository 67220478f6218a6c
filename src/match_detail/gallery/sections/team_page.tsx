/*
 * Shows the parts of a team's page in the gallery: its season, who it is, its honours and its
 * players. The widgets take plain props, so the examples have neither state nor services, and the
 * rows are made once on import.
 */
import { TeamBaseInfoView } from '#/match_detail/team/team_base_info_view.tsx'
import { TeamHomepageStatisticType } from '#/match_detail/team/team_homepage_statistic_model.ts'
import { TeamHomepageStatisticWidget } from '#/match_detail/team/team_homepage_statistic_widget.tsx'
import { TeamHonorView } from '#/match_detail/team/team_honor_view.tsx'
import { TeamLineupDataWidget } from '#/match_detail/team/team_lineup_data_widget.tsx'
import type { Section } from '#/ui/gallery/section.ts'

const { total, home, away } = TeamHomepageStatisticType

/**
 * The three venues get the same figures. They are typed in, not computed, and agree where it is
 * easy to check: 12 + 4 + 4 = 20, and 12 of 20 is 60.
 */
const statistics = [total, home, away].map((type) => ({
  type,
  total: 20,
  win: 12,
  draw: 4,
  loss: 4,
  winScale: 60,
  panKouWin: 8,
  panKouWinScale: 40,
  over: 7,
  overScale: 33.333,
}))

/**
 * Holds what both sample players share. The value is a string without its unit or currency, which
 * the widget gets separately.
 */
const player = { name: '阿洛伊斯·贝克', country: '英格兰', expectedValue: '3500', playerId: 1 }

const teamPageSection: Section = {
  TeamHomepageStatisticWidget: {
    use: 'How a team did in its season, by venue.',
    Example: () => <TeamHomepageStatisticWidget rows={statistics} hasDraws />,
  },
  TeamBaseInfoView: {
    use: 'Who a team is.',
    Example: () => (
      <TeamBaseInfoView city="曼彻斯特" coach="佩普·阿尔特塔" since={{ title: '成立时间', value: '1878' }} />
    ),
  },
  TeamHonorView: {
    use: 'What a team has won.',
    Example: () => (
      <TeamHonorView honors={[{ name: '联赛杯', seasons: ['2025-2026', '2023-2024', '2019-2020'] }]} />
    ),
  },
  TeamLineupDataWidget: {
    use: 'The players of a team, by their positions.',
    // The second player has the number 0 and no age, so a zero stands beside a missing value.
    Example: () => (
      <TeamLineupDataWidget
        positions={[
          {
            name: '前锋',
            positionId: 1,
            players: [
              { ...player, number: 9, age: 24 },
              { ...player, number: 0 },
            ],
          },
        ]}
        currency="欧元"
        unit="万"
      />
    ),
  },
}

export default teamPageSection
