/*
 * Serves the tab bar of the first screen and the big matches, both as protobuf messages in an
 * envelope. The tabs are a constant, while the matches are worked out anew for each request from
 * the two seasons and the clock. One helper makes the rows of either sport, chosen by a code that
 * is 1 for football and 2 for basketball. The handler calls it for both and sorts the joined rows
 * by their start.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import { HotMatchListSchema, type HotMatchSchema, TabListSchema } from '#/hub/protos/main_pb.ts'
import { entryCount } from '../briefings/briefings.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { envelope, written } from '../http/reply.ts'
import { languageOf } from '../http/web_page.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { day, longest } from '../season/calendar.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { inLanguage } from '../season/names.ts'

const tabs = [
  {
    tab: 1,
    name: '推荐',
    isDefault: true,
    lightLogoUrl: '/tab/logo/light.svg',
    darkLogoUrl: '/tab/logo/dark.svg',
  },
  { tab: 2, name: '足球' },
  { tab: 3, name: '篮球' },
  { tab: 5, name: '聊天室', badgeUrl: '/tab/badge.svg' },
]

/** The tabs of the first screen, and the big matches above them. */
export default endpoints(({ football, basketball, articles, clock }) => {
  /** The big matches that are running or begin within a day. */
  function hotMatches(code: SportCode, language: string): MessageInitShape<typeof HotMatchSchema>[] {
    const sport = code === 2 ? basketball : football
    const nameOf = (id: number) =>
      inLanguage((code === 2 ? basketballTeamName : footballTeamName)(id), language)
    // The window reaches back by `longest`, so that matches that have already begun are in it too.
    // The filter then drops those with a negative status, which are over or weren't played.
    return sport
      .bigMatches(clock.now - longest, clock.now + day)
      .filter((match) => sport.state(match, clock.now).status >= 0)
      .map((match) => {
        const { id, competition, homeId, awayId, startsAt } = match
        // One entry per article, not per writer, so its length is the number of articles. Writers
        // without a picture add nothing to headerPicList.
        const experts = articles.on(code, id).map(({ writer }) => writer)
        return {
          scheduleId: id,
          sportType: code,
          sclassId: competition.id,
          sclassName: inLanguage(competition.shortName, language),
          sclassColor: competition.color,
          homeTeam: nameOf(homeId),
          awayTeam: nameOf(awayId),
          homeTeamId: homeId,
          awayTeamId: awayId,
          homeTeamFlag: `/image/team/${homeId}.svg`,
          awayTeamFlag: `/image/team/${awayId}.svg`,
          matchTime: timestampFromMs(startsAt),
          matchState: sport.state(match, clock.now).status,
          newsNum: experts.length,
          infoCatNum: entryCount({ football, basketball }, { code, match }, clock.now),
          headerPicList: experts.flatMap(({ picture }) => picture || []),
        }
      })
  }

  return [
    get('api', '/newsplus/tabs', () => envelope(written(TabListSchema, { itemList: tabs }))),

    get('api', '/news/GetHotNewsSchedules', (request) => {
      const language = languageOf(request)
      // Every row from hotMatches has a matchTime, hence the "!". Its seconds are a bigint, which
      // a sort function can't return, so they become numbers first.
      const scheduleList = [...hotMatches(1, language), ...hotMatches(2, language)].sort(
        (a, b) => Number(a.matchTime!.seconds) - Number(b.matchTime!.seconds),
      )
      return envelope(written(HotMatchListSchema, { scheduleList }))
    }),
  ]
})
