import { TextBoolDecoder } from '#/core/text/text_decoder.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import { fieldsOf, readableRecords, sectionsOf, withoutRepeats } from '#/match/feed/feed.ts'
import type {
  FootballCountryModel,
  FootballLeagueModel,
  LeagueAndCountryListModel,
} from '#/match/model/league_model.ts'

function decodeLeague(record: string): FootballLeagueModel {
  const [shortName, id, isHot, count] = fieldsOf(record, 4)
  return { id: toInt(id), shortName: shortName!, isHot: TextBoolDecoder.decode(isHot!), count: toInt(count) }
}

function decodeCountry(record: string): FootballCountryModel {
  const [id, name, count] = fieldsOf(record, 3)
  return { id: toInt(id), name: name!, count: toInt(count) }
}

const leaguesOf = (section: string) => withoutRepeats(readableRecords(section, decodeLeague))

export const LeagueAndCountryListModelDecoder = {
  decode(text: string): LeagueAndCountryListModel {
    const [all = '', zc = '', jc = '', bd = '', country = ''] = sectionsOf(text, 5)
    return {
      allLeagueList: leaguesOf(all),
      zcLeagueList: leaguesOf(zc),
      jcLeagueList: leaguesOf(jc),
      bdLeagueList: leaguesOf(bd),
      countryList: withoutRepeats(readableRecords(country, decodeCountry)),
    }
  },
}
