import type { Table } from '#/core/sqlite/repository.ts'
import type { StoredLeague, StoredNote } from '#/match/store/match_store.ts'

export const leagueTable: Table<StoredLeague> = {
  name: 'league',
  columns: {
    id: 'integer',
    shortName: 'text',
    fullName: 'text?',
    isLevel1: 'flag',
    leagueColor: 'text?',
  },
}

export const noteTable: Table<StoredNote> = {
  name: 'note',
  columns: {
    id: 'integer?',
    scheduleId: 'integer',
    text: 'text',
    updateTime: 'time?',
  },
  naturalKey: ['scheduleId'],
}
