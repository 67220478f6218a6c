import { TextBoolDecoder, TextListDecoder } from '#/core/text/text_decoder.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import { fieldsOf, sectionsOf } from '#/match/feed/feed.ts'
import type {
  FootballCountryModel,
  FootballLeagueModel,
  LeagueAndCountryListModel,
} from '#/match/model/league_model.ts'

const leagues = new TextListDecoder('!', (record): FootballLeagueModel => {
  const [shortName, id, isHot, count] = fieldsOf(record, 4)
  return { id: toInt(id), shortName: shortName!, isHot: TextBoolDecoder.decode(isHot!), count: toInt(count) }
})

const countries = new TextListDecoder('!', (record): FootballCountryModel => {
  const [id, name, count] = fieldsOf(record, 3)
  return { id: toInt(id), name: name!, count: toInt(count) }
})

export const LeagueAndCountryListModelDecoder = {
  decode(text: string): LeagueAndCountryListModel {
    const [all = '', zc = '', jc = '', bd = '', country = ''] = sectionsOf(text, 5)
    return {
      allLeagueList: leagues.decode(all),
      zcLeagueList: leagues.decode(zc),
      jcLeagueList: leagues.decode(jc),
      bdLeagueList: leagues.decode(bd),
      countryList: countries.decode(country),
    }
  },
}
