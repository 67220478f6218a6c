/*
 * Turns one section of the index text into league models, a record at a time, with the fields
 * taken by position.
 */
import { toInt } from '#/framework/vq/value_ext.ts'
import { fieldsOf, readableRecords } from '#/match/feed/feed.ts'
import type { LeaguePlusModel } from '#/match_database/model/database_content_model.ts'
import { LeagueType } from '#/match_database/type/league_type.ts'

/** Reads the leagues in the index. Both sports use the same form. */
export const leaguesOf = (section: string): LeaguePlusModel[] =>
  readableRecords(section, (record) => {
    const [id, countryId, fullName, name, type, seasons, image] = fieldsOf(record, 6)
    // An empty full name or image becomes undefined. An empty season field gives an empty list,
    // because the filter drops the '' that split returns.
    return {
      id: toInt(id),
      countryId: toInt(countryId),
      fullName: fullName || undefined,
      name: name!,
      type: LeagueType.of(toInt(type)),
      seasonList: seasons!.split(',').filter((season) => season !== ''),
      image: image || undefined,
    }
  })
