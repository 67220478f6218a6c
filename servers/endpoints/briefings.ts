import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import { BriefingListSchema, BriefingSchema } from '#/cat/protos/briefings_pb.ts'
import { type Block, entryCountOf } from '../briefings/briefing.ts'
import { type Briefed, briefedMatches, briefingOf } from '../briefings/briefings.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { envelope, json, notFound, written } from '../http/reply.ts'
import { escapeHtml, languageOf, webPage } from '../http/web_page.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { inLanguage, type Names } from '../season/names.ts'

const pictureOf = ({ name }: Block) => `/sign.svg?text=${encodeURIComponent(name[0][0]!)}`

/** The briefings on matches, and the page behind a shared link. */
export default endpoints(({ football, basketball, clock }) => {
  const season = { football, basketball }

  function find(code: SportCode, id: number): Briefed | undefined {
    const sport = code === 2 ? basketball : football
    const match = sport.calendar.fixture(id)
    return match && sport.isBig(match) ? { code, match } : undefined
  }

  const namesOf = ({ code, match }: Briefed): [home: Names, away: Names] => {
    const nameOf = code === 2 ? basketballTeamName : footballTeamName
    return [nameOf(match.homeId), nameOf(match.awayId)]
  }

  /** The score of a match. It is empty before the match has begun. */
  function scoreOf({ code, match }: Briefed): readonly number[] {
    const { status } = (code === 2 ? basketball : football).state(match, clock.now)
    if (status !== -1 && status <= 0) return []
    return code === 2 ? basketball.state(match, clock.now).score : football.state(match, clock.now).goals
  }

  return [
    get('api', '/infocat', ({ query: { lang }, headers }) => {
      const list = briefedMatches(season, clock.now).map((briefed) => {
        const { code, match } = briefed
        const { competition, homeId, awayId } = match
        const briefing = briefingOf(season, briefed, clock.now)
        const [home, away] = namesOf(briefed)
        const [hScore, gScore] = scoreOf(briefed)
        // The app turns a file name into the address of a football badge. So a basketball badge needs its whole
        // address.
        const flagOf = (id: number) =>
          code === 2 ? `http://${headers.host}/nba/image/team/${id}.svg` : `${id}.svg`
        return {
          scheduleId: match.id,
          title: inLanguage(briefing.title, lang),
          content: inLanguage(briefing.text, lang),
          matchTime: timestampFromMs(match.startsAt),
          sclassId: competition.id,
          sclassName: inLanguage(competition.shortName, lang),
          hTeamId: homeId,
          gTeamId: awayId,
          hTeam: inLanguage(home, lang),
          gTeam: inLanguage(away, lang),
          hScore,
          gScore,
          num: entryCountOf(briefing),
          blocks: briefing.blocks
            .filter(({ layout }) => layout)
            .map((block) => ({
              blockId: block.id,
              blockName: inLanguage(block.name, lang),
              blockPic: pictureOf(block),
            })),
          hTeamFlag: flagOf(homeId),
          gTeamFlag: flagOf(awayId),
          sportType: code,
          color: competition.color || undefined,
          matchState: (code === 2 ? basketball : football).state(match, clock.now).status,
        }
      })
      return envelope(written(BriefingListSchema, { list }))
    }),

    /** The briefing on a football match. There is none in basketball, as the request doesn't name a sport. */
    get('api', '/infocat/:id.htm', ({ params, query: { lang } }) => {
      const briefed = find(1, Number(params.id))
      if (!briefed) return envelope(new Uint8Array(), { status: 1, message: '暂无内参' })
      const { match } = briefed
      const [home, away] = namesOf(briefed)
      const contentList = briefingOf(season, briefed, clock.now).blocks.map((block) => ({
        blockId: block.id,
        blockName: inLanguage(block.name, lang),
        blockPic: pictureOf(block),
        displayType: block.layout,
        subItemList: block.entries.map(({ side, title, text }) => ({
          cType: side,
          title: inLanguage(title, lang),
          content: inLanguage(text, lang),
        })),
        injuryList: block.missing?.map(({ isHome, name, position, intro, reason }) => ({
          isHome,
          playerName: inLanguage(name, lang),
          position: inLanguage(position, lang),
          intro: inLanguage(intro, lang),
          reason: inLanguage(reason, lang),
        })),
      }))
      const briefing = {
        scheduleId: match.id,
        hTeam: inLanguage(home, lang),
        gTeam: inLanguage(away, lang),
        hTeamFlag: `${match.homeId}.svg`,
        gTeamFlag: `${match.awayId}.svg`,
        contentList,
        sportType: 1,
      }
      return envelope(written(BriefingSchema, briefing))
    }),

    get('api', '/member/GetShareUrl', ({ query: { id, sportType }, headers }) => {
      const sport = sportType === '2' ? '?sportType=2' : ''
      return json({ shareUrl: `http://${headers.host}/api/infocat/share/${Number(id)}.html${sport}` })
    }),

    get('api', '/infocat/share/:id.html', (request) => {
      const briefed = find(request.query.sportType === '2' ? 2 : 1, Number(request.params.id))
      if (!briefed) return notFound()
      const language = languageOf(request)
      const inHtml = (names: Names) => escapeHtml(inLanguage(names, language))
      const { title, blocks } = briefingOf(season, briefed, clock.now)
      const [home, away] = namesOf(briefed).map(inHtml)
      const teams = ['', `${home}：`, `${away}：`, '']
      const sections = blocks
        .filter(({ layout }) => layout)
        .map(({ name, entries, missing = [] }) => {
          const rows = entries.map(
            (entry) => `<p><b>${teams[entry.side]}${inHtml(entry.title)}</b> ${inHtml(entry.text)}</p>`,
          )
          const players = missing.map((it) => `<p><b>${inHtml(it.name)}</b> ${inHtml(it.reason)}</p>`)
          return `<section><h2>${inHtml(name)}</h2>${[...rows, ...players].join('')}</section>`
        })
      const score = scoreOf(briefed).join(' : ') || 'VS'
      return webPage(
        request,
        title,
        `<section><h1>${home} ${score} ${away}</h1></section>${sections.join('')}`,
      )
    }),
  ]
})
