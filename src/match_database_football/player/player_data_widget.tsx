import { format } from 'date-fns'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { FeatureRow } from '#/match/view/feature_row.tsx'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import { footballPlayerTexts } from '#/match_database_football/intl/football_player_texts.ts'
import { CellGrid } from '#/match_database_football/player/cell_grid.tsx'
import type {
  PlayerBaseInfoModel,
  PlayerCharacterInfoModel,
  PlayerCurrentTeamModel,
  PlayerHonorInfoModel,
  PlayerInfoModel,
} from '#/match_database_football/player/player_info.ts'
import { PlayerInfoSectionWidget } from '#/match_database_football/player/player_info_section_widget.tsx'
import { PlayerTransfers } from '#/match_database_football/player/player_transfers.tsx'
import { FootballTeamHomePage } from '#/pages/match_detail_football.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './player_data_widget.module.css'

const dateText = (date: Date | undefined) => (date ? format(date, 'yyyy/MM/dd') : '-')

/** The tab with a player's club, personal data and career. */
export function PlayerDataWidget({ player }: { player: PlayerInfoModel }) {
  const { baseInfo, currentTeams, characters, transfers, honors } = player
  const team = currentTeams.find(({ isCountry }) => !isCountry) ?? currentTeams[0]
  return (
    <div className={styles.sections}>
      <section className={styles.present}>
        {team && <CurrentTeam team={team} info={baseInfo} />}
        <Facts team={team} info={baseInfo} />
      </section>
      {characters.length > 0 && <Characters characters={characters} />}
      {transfers.length > 0 && <PlayerTransfers transfers={transfers} />}
      {honors.length > 0 && <Honors honors={honors} />}
    </div>
  )
}

function CurrentTeam({
  team: { teamId, teamName, teamFlag },
  info: { contractTime, playerValue },
}: {
  team: PlayerCurrentTeamModel
  info: PlayerBaseInfoModel
}) {
  const texts = useTexts(footballPlayerTexts)
  return (
    <div className={styles.team}>
      <PageLink page={teamId > 0 ? new FootballTeamHomePage({ teamId }) : undefined} className={styles.club!}>
        <TeamPicture address={teamFlag && UrlExt.fillWith(teamFlag, url(HttpRequestUrlType.zq))} size={42} />
        <span className={styles.pair}>
          <span>{teamName}</span>
          {contractTime && (
            <span>{`${texts.maDaFoPlayerInfoLabelContractExpiry}: ${dateText(contractTime)}`}</span>
          )}
        </span>
      </PageLink>
      {playerValue && (
        <p className={`${styles.pair} ${styles.worth}`}>
          <span>{texts.maDaFoPlayerInfoLabelEuroValue(playerValue)}</span>
          <span>{texts.maDaFoPlayerInfoLabelMarketValue}</span>
        </p>
      )}
    </div>
  )
}

function Facts({ team, info }: { team: PlayerCurrentTeamModel | undefined; info: PlayerBaseInfoModel }) {
  const texts = useTexts(footballPlayerTexts)
  const { age, birthday, height, weight, idiomaticFeet = '-', country = '-', country2 } = info
  const { number, position = '-' } = team ?? {}
  const facts = [
    [age ? texts.maDaFoPlayerInfoLabelAge(age) : '-', dateText(birthday)],
    [
      number === undefined ? '-' : texts.maDaFoPlayerInfoLabelJerseyNumber(number),
      `${position}/${idiomaticFeet}`,
    ],
    [
      `${height ? `${height}cm` : '-'}/${weight ? `${weight}kg` : '-'}`,
      `${texts.maDaFoPlayerInfoLabelHeight}/${texts.maDaFoPlayerInfoLabelWeight}`,
    ],
    [country2 ? `${country}(${country2})` : country, texts.maDaFoPlayerInfoLabelNationality],
  ]
  return (
    <ul className={styles.facts}>
      {facts.map(([value, note], index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a fact is identified by its place.
        <li key={index} className={styles.pair}>
          <span>{value}</span>
          <span>{note}</span>
        </li>
      ))}
    </ul>
  )
}

function Characters({ characters }: { characters: readonly PlayerCharacterInfoModel[] }) {
  const { maDaFoPlayerInfoSectionCharacter: title } = useTexts(footballPlayerTexts)
  return (
    <PlayerInfoSectionWidget title={title}>
      {characters.map(({ typeName, characterList }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two kinds may have the same name.
        <FeatureRow key={index} title={typeName} features={characterList} />
      ))}
    </PlayerInfoSectionWidget>
  )
}

function Honors({ honors }: { honors: readonly PlayerHonorInfoModel[] }) {
  const texts = useTexts(footballPlayerTexts)
  return (
    <PlayerInfoSectionWidget title={texts.maDaFoPlayerInfoSectionHonor}>
      {honors.map(({ honorName, honorList }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two honours may lack a name.
        <div key={index}>
          <h3 className={styles.honor}>
            <span>{honorName}</span>
            {texts.maDaFoPlayerInfoLabelTimes(honorList.length)}
          </h3>
          <CellGrid
            columns={3}
            cellHeight={58}
            cells={honorList.map(({ season, teamName }) => ({ value: season, note: teamName }))}
          />
        </div>
      ))}
    </PlayerInfoSectionWidget>
  )
}
