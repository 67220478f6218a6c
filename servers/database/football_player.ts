import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import type { PlayerInfo2Schema } from '#/match_database_football/protos/player_info_pb.ts'
import { teamName } from '../football/analysed_football.ts'
import { pictureOf, positionOf, worthOf } from '../football/squads.ts'
import { homeCompetitionIdOf } from '../season/competition.ts'
import type { Football } from '../season/football.ts'
import { honoursOf } from '../season/honours.ts'
import { inLanguage, type Names, words } from '../season/names.ts'
import { ageOf, player } from '../season/players.ts'
import { between, chance } from '../season/random.ts'
import { lastTransfer } from '../season/transfers.ts'
import { countriesOf, feeOf, transferKindName } from './football_squad.ts'

const feet = words('右脚 右腳 Right, 左脚 左腳 Left, 双脚 雙腳 Both')

/** A player's qualities in groups, as the page numbers them. */
const characters: readonly {
  readonly type: number
  readonly name: Names
  readonly texts: readonly Names[]
}[] = [
  {
    type: 1,
    name: ['优势', '優勢', 'Strengths'],
    texts: words('速度 Pace, 射门 射門 Shooting, 头球 頭球 Headers'),
  },
  { type: 2, name: ['弱点', '弱點', 'Weaknesses'], texts: words('防守 Defence, 对抗 對抗 Duels') },
  {
    type: 3,
    name: ['风格', '風格', 'Style'],
    texts: words('喜欢盘带 喜歡盤帶 Dribbler, 喜欢直塞 喜歡直塞 Passer'),
  },
]

export function playerPage(
  football: Football,
  playerId: number,
  now: number,
  lang: string,
): MessageInitShape<typeof PlayerInfo2Schema> | undefined {
  const { calendar } = football
  const member = player(playerId)
  const { teamId } = member
  const home = calendar.competitions[homeCompetitionIdOf(teamId) - 1]
  if (!home?.teamIds.includes(teamId)) return undefined
  const [country, country2] = countriesOf(member).map((names) => inLanguage(names, lang))
  const transfer = lastTransfer(calendar, playerId, now)
  return {
    baseInfo: {
      playerId,
      playerName: inLanguage(member.names, lang),
      playerNameAlias: member.names[2],
      country,
      country2,
      age: ageOf(member, now),
      birthDay: timestampFromMs(member.birthday),
      height: member.height,
      weight: member.weight,
      playerPic: pictureOf(member).replace(/.*\//, ''),
      idiomaticFeet: inLanguage(feet[between(0, 2, 101, playerId)]!, lang),
      playerValue: String(worthOf(member)),
      // Some players have a contract of unknown length.
      contractTime:
        chance(102, playerId) < 0.8
          ? timestampFromMs(Date.UTC(new Date(now).getUTCFullYear() + between(1, 4, 103, playerId), 5, 30))
          : undefined,
    },
    currentTeam: [
      {
        teamId,
        teamName: teamName(teamId, lang),
        number: member.shirtNumber,
        position: inLanguage(positionOf(member), lang),
        isCountry: home.isCup,
        teamFlag: `/image/team/${teamId}.svg`,
      },
    ],
    transferInfo: transfer && [
      {
        transferTime: timestampFromMs(transfer.at),
        tranTeamId: transfer.toId,
        tranTeamName: teamName(transfer.toId, lang),
        outTeamId: transfer.fromId,
        outTeamName: teamName(transfer.fromId, lang),
        transferType: transferKindName(transfer.kind, lang),
        money: feeOf(transfer),
      },
    ],
    playerHonor: honoursOf(football, teamId, now, transfer?.at).map(({ competition, seasons }) => ({
      honorName: inLanguage(competition.fullName, lang),
      honorList: seasons.map((season) => ({ teamName: teamName(teamId, lang), season })),
    })),
    playerChar: characters
      .map(({ type, name, texts }) => ({
        type,
        typeName: inLanguage(name, lang),
        characterList: texts
          .filter((_, index) => chance(104, playerId, type, index) < 0.5)
          .map((text) => inLanguage(text, lang)),
      }))
      .filter(({ characterList }) => characterList.length > 0),
  }
}
