/*
 * Writes the articles about a match: a preview with the recent form of both teams and a report
 * with the scorers. A subject joins the match to its sport and team names, and the links, pictures
 * and texts are all built from it. The title is ready at once, while the content is a function of
 * the host that gathers its facts only when somebody reads the article. Whoever calls chooses the
 * number and the time, and the number also steers the varying parts, such as the phrases and the
 * cover.
 */
import type { Person } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { expertsOf } from '../experts.ts'
import { escapeHtml } from '../http/web_page.ts'
import type { Basketball } from '../season/basketball.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { type Fixture, hour } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { footballCourse } from '../season/football_course.ts'
import { isGoal, minuteOf, minuteText } from '../season/football_match.ts'
import { playedMatches } from '../season/history.ts'
import { player } from '../season/players.ts'
import { chance, pick } from '../season/random.ts'
import type { Post } from './post.ts'

/**
 * The keys must equal the values of `names`, since a sport is looked up here by that word.
 */
export interface Season {
  readonly football: Football
  readonly basketball: Basketball
}

/** A match with its sport and the names of its teams. */
export interface Subject {
  readonly code: SportCode
  readonly match: Fixture
  readonly home: string
  readonly away: string
}

/**
 * A team has several names, and the first one is used. Any code but 2 counts as football.
 */
export function subjectOf(code: SportCode, match: Fixture): Subject {
  const nameOf = code === 2 ? basketballTeamName : footballTeamName
  return { code, match, home: nameOf(match.homeId)[0], away: nameOf(match.awayId)[0] }
}

/** Previews come out this long before the match. */
export const previewLead = 5 * hour

/**
 * These words serve twice: as keys of `Season` and as parts of page addresses, so that match 55 in
 * basketball opens `/basketballmatchdetail?matchId=55`. Changing one breaks both uses.
 */
const names = { 1: 'football', 2: 'basketball' } as const

export const matchPage = ({ code, match }: Subject): string =>
  `/${names[code]}matchdetail?matchId=${match.id}`

export const matchLink = (subject: Subject): string =>
  `<a href="${matchPage(subject)}">${escapeHtml(`${subject.home} VS ${subject.away}`)}</a>`

/** The path of a picture that goes with a text about this sport. */
export const coverOf = (id: number, code: SportCode = 1): string =>
  `/${code === 2 ? 'court' : 'cover'}/${id}.png`

/** The same picture within a text. It has its whole address, since the app completes no addresses there. */
export const pictureOf = (host: string, id: number, code: SportCode): string =>
  `<p><img src="http://${host}/pic${coverOf(id, code)}" alt=""></p>`

const leagueLink = ({ code, match: { competition } }: Subject) =>
  `<a href="/matchdatabase${names[code]}detailmain?leagueId=${competition.id}">${escapeHtml(competition.fullName[0])}</a>`

/**
 * Picked without regard to the sport, so each sentence has to suit football and basketball alike.
 */
const openings = [
  '两队都不缺进攻手段，胜负多半要看谁先犯错。',
  '赛程密集，轮换会成为教练组最头疼的问题。',
  '客队客场作战的底气，来自近来越来越稳的防线。',
]
const questions = ['你更看好哪一边？评论区见。', '欢迎留下你的比分。', '赛后再来对答案。']

/** Styles that come along when a writer copies a paragraph from elsewhere. */
const pasted = 'color: #111; font-size: 15px; background: #fff'

/**
 * What previews and reports have in common; the caller adds title and content. A draw below 0.15
 * leaves the article without a cover, which gives the list some rows with no picture. The picture
 * within the text is there in any case.
 */
function written(subject: Subject, id: number, at: number, author: Person) {
  return {
    id,
    at,
    author,
    board: subject.match.competition.shortName[0],
    sport: subject.code,
    cover: chance(92, id) < 0.15 ? undefined : coverOf(id, subject.code),
  }
}

/** An article before the match. It uses only what was known by then. */
export function preview(season: Season, subject: Subject, id: number, at: number): Post {
  const { code, match, home, away } = subject
  const sport = season[names[code]]
  const form = (teamId: number, name: string) => {
    // Asks for up to five matches as of the time of the article, not the time of reading, so the
    // text stays the same after the match is played. With team 12, the winners 12, nobody and 30
    // read 胜平负.
    const results = playedMatches(sport, [teamId], at, 5).map((played) => {
      const { winnerId } = sport.resultOf(played)!
      return winnerId === undefined ? '平' : winnerId === teamId ? '胜' : '负'
    })
    return `<p><b>${escapeHtml(name)}</b>近况（由近及远）：${results.join('') || '本赛季尚未出场'}</p>`
  }
  return {
    ...written(subject, id, at, expertsOf(code, match)[0]!),
    title: `${match.competition.shortName[0]}前瞻：${home}对阵${away}`,
    content: (host) =>
      `<p>${leagueLink(subject)}焦点战即将开打：${matchLink(subject)}。</p>${pictureOf(host, id, code)}
      ${form(match.homeId, home)}${form(match.awayId, away)}
      <p style="${pasted}">${pick(openings, 93, id)}</p><p>${pick(questions, 94, id)}</p>`,
  }
}

function footballScorers({ football }: Season, { match, home, away }: Subject): string[] {
  const timeline = football.pastTimeline(match)
  // Goals from period 4 on are left out.
  return footballCourse(match, timeline.events)
    .filter((deed) => isGoal(deed) && deed.period < 4)
    .map((deed) => {
      // The player is named even for an own goal, but the goal is credited to the side that the
      // deed belongs to.
      const how = deed.kind === 'ownGoal' ? '（乌龙球）' : deed.kind === 'penalty' ? '（点球）' : ''
      const scorer = player(deed.playerId).names[0]
      return `第${minuteText(minuteOf(timeline, deed))}分钟，${scorer}${how}为${deed.isHome ? home : away}得分`
    })
}

function basketballScorers({ basketball }: Season, match: Fixture): string[] {
  // Adds up the points by player over the whole course of the match. Deeds without a player or
  // without points don't count, so nobody enters the list with zero.
  const points = new Map<number, number>()
  for (const { player: scorer, points: scored } of basketball.course(match, Number.POSITIVE_INFINITY).deeds)
    if (scorer && scored > 0) points.set(scorer.id, (points.get(scorer.id) ?? 0) + scored)
  // The four best, highest first. The sort is stable, so among equals the one who scored earlier
  // stays ahead.
  return [...points]
    .sort((a, b) => b[1] - a[1])
    .slice(0, 4)
    .map(([id, scored]) => `${player(id).names[0]}得到${scored}分`)
}

/** An article after the match, with the names of those who scored. */
export function report(season: Season, subject: Subject, id: number, at: number): Post {
  const { code, match, home, away } = subject
  // Needs a match with a result. `Posts` asks for a report only once the match has ended.
  const { score } = season[names[code]].resultOf(match)!
  const result = `${home} ${score.join(':')} ${away}`
  // The second expert writes the report, as the first wrote the preview. If there is only one,
  // that one writes both.
  const [first, second = first] = expertsOf(code, match)
  return {
    ...written(subject, id, at, second!),
    title: `${match.competition.shortName[0]}战报：${result}`,
    content: (host) => {
      // Gathered on reading, so that a list of titles doesn't have to go through the course of
      // every match.
      const scorers = code === 2 ? basketballScorers(season, match) : footballScorers(season, subject)
      const told = scorers.map((line) => `<p>${escapeHtml(line)}。</p>`).join('') || '<p>双方都没有进球。</p>'
      return `<p>${leagueLink(subject)}，${escapeHtml(result)}。</p>${pictureOf(host, id, code)}${told}
        <p>完整数据见比赛页：${matchLink(subject)}</p>`
    },
  }
}
