/*
 * Describes the columns of the football match and country tables, which the football DAO passes on
 * to the code that reads and writes them.
 */
import type { Table } from '#/core/sqlite/repository.ts'
import type { StoredCountry, StoredFootballMatch } from '#/match/store/match_store.ts'

/**
 * A type ends in `?` exactly where the field of `StoredFootballMatch` is optional, so change both
 * together. `league` and `country` have no column: the row keeps only their ids, and the objects
 * are attached on reading.
 */
export const matchTable: Table<StoredFootballMatch> = {
  name: 'match',
  columns: {
    id: 'integer',
    matchStatus: 'integer',
    leagueId: 'integer',
    matchTime: 'time',
    actualStartTime: 'time?',
    homeTeam: 'text',
    homeTeamId: 'integer?',
    awayTeam: 'text',
    awayTeamId: 'integer?',
    homeScore: 'integer?',
    awayScore: 'integer?',
    homeHalfScore: 'integer?',
    awayHalfScore: 'integer?',
    homeRedCard: 'integer?',
    awayRedCard: 'integer?',
    homeYellowCard: 'integer?',
    awayYellowCard: 'integer?',
    letgoal: 'real?',
    matchNo: 'text?',
    tvList: 'text?',
    isHasLineup: 'flag',
    homeRanking: 'text?',
    awayRanking: 'text?',
    explain: 'text?',
    homeCornerKick: 'integer?',
    awayCornerKick: 'integer?',
    explain2: 'text?',
    overUnder: 'real?',
    countryId: 'integer?',
    isHasAnimationLive: 'flag',
    isHasHdLive: 'flag',
    varExplain: 'text?',
    addedTime: 'text?',
    isNeutrality: 'flag',
    isJcSinglePass: 'flag',
    isRqSinglePass: 'flag',
    updateTime: 'time?',
  },
}

/**
 * `order` holds the value that the country model calls `sort`.
 */
export const countryTable: Table<StoredCountry> = {
  name: 'country',
  columns: {
    id: 'integer',
    name: 'text',
    order: 'integer?',
  },
}
