import type { Table } from '#/core/sqlite/repository.ts'
import type { StoredDeletion, StoredLeague, StoredNote } from '#/match/store/match_store.ts'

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
    userId: 'integer?',
  },
  naturalKey: ['scheduleId', 'userId'],
}

export const deletionTable: Table<StoredDeletion> = {
  name: 'deletion',
  columns: {
    id: 'integer?',
    userId: 'integer',
    scheduleId: 'integer',
    isNote: 'flag',
  },
}
