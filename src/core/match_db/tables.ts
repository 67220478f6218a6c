import type { StoredLeague, StoredNote } from '#/core/contract/match_store.ts'
import type { Table } from '#/core/sqlite/repository.ts'

export const leagueTable: Table<StoredLeague> = {
  entity: 'League',
  columns: {
    id: 'integer',
    shortName: 'text',
    fullName: 'text?',
    isLevel1: 'flag',
    leagueColor: 'text?',
  },
}

export const noteTable: Table<StoredNote> = {
  entity: 'Note',
  columns: {
    id: 'integer?',
    scheduleId: 'integer',
    text: 'text',
    updateTime: 'time?',
  },
  naturalKey: ['scheduleId'],
}
