/*
 * Builds the match predictions and statistics that are sold with membership, for football and
 * basketball alike. A table of sports supplies the odds, expected scores, words and badges, and
 * the helpers work on any entry of it. The detail endpoint finds the sport and fixture, sends the
 * prediction and the experts to everybody, and adds the analysis for members only. The
 * `/aiservice` page reuses the same prediction for football. Nothing is stored here: each answer
 * is worked out from the season, the predictions and the clock.
 */
import { type AnalysedSport, crownId, openingOf } from '../analysis/analysed_sport.ts'
import { analysedBasketball } from '../basketball/analysed_basketball.ts'
import { predictors } from '../cast.ts'
import { chinaTime } from '../clock.ts'
import { analysedFootball } from '../football/analysed_football.ts'
import { Standings } from '../guess/standings.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { json, refusal } from '../http/reply.ts'
import { barScript, languageOf, linkScript, webPage } from '../http/web_page.ts'
import { matchLink, subjectOf } from '../posts/match_articles.ts'
import { expectedPoints } from '../season/basketball_match.ts'
import { day, type Fixture, hasTeams, type Pair } from '../season/calendar.ts'
import { expectedGoals } from '../season/football_match.ts'
import { playedMatches } from '../season/history.ts'
import { inLanguage } from '../season/names.ts'
import { basketballOdds, footballOdds, type Odds } from '../season/odds.ts'
import { between } from '../season/random.ts'

const expertsShown = 6
/**
 * Also the longest row that a warning can report, as `rowOf` sees no more matches than these.
 */
const lastMatches = 10
/** This many wins or defeats in a row are worth a warning. */
const longRow = 3

/**
 * What differs between the sports, so that the functions below need no case for either.
 */
interface VipSport {
  /** The bet that the total will be higher than its line. */
  readonly over: string
  /** What can be expected of the favourite. */
  readonly success: string
  readonly analysed: AnalysedSport
  /**
   * The prices at a given time; `movement` asks twice, for the opening and for now.
   */
  readonly odds: (fixture: Fixture, at: number) => Odds
  readonly expected: (fixture: Fixture) => Pair
  /**
   * The host matters only to sports whose badges need a full address; football ignores it.
   */
  readonly badge: (teamId: number, host: string) => string
}

/**
 * Each share is rounded by itself, so shares that belong together may add up to 99% or 101%.
 */
const percent = (share: number) => `${Math.round(share * 100)}%`

const banner = (id: number, text: string) => `/banner/${id}.svg?text=${encodeURIComponent(text)}`

/** What a match's page shows to members, and the preview that all others see. */
export default endpoints(({ football, basketball, clock, predictions }) => {
  // The keys are the values of `sportType` in the query. The type is partial, so a caller has to
  // deal with a sport that isn't here.
  const sports: Readonly<Partial<Record<string, VipSport>>> = {
    1: {
      over: '大球',
      success: '不败',
      analysed: analysedFootball(football),
      odds: (fixture, at) => footballOdds(football, fixture, crownId, at),
      expected: expectedGoals,
      badge: (teamId) => `/image/team/${teamId}.svg`,
    },
    2: {
      over: '大分',
      success: '取胜',
      analysed: analysedBasketball(basketball),
      odds: (fixture, at) => basketballOdds(basketball, fixture, crownId, at),
      expected: expectedPoints,
      badge: (teamId, host) => `http://${host}/nba/image/team/${teamId}.svg`,
    },
  }

  /** A team's last matches: its own goals or points, the opponent's, and the expected total of both. */
  function formOf({ analysed }: VipSport, fixture: Fixture, teamId: number) {
    const { sport, scores, lines } = analysed
    // The eve keeps out matches that weren't over before this fixture, so the form of an old match
    // doesn't include later ones.
    return playedMatches(sport, [teamId], sport.eveOf(fixture, clock.now), lastMatches).map((match) => {
      const [home, away] = scores(match)[0]!
      // The line as it stood at that match's own kick-off, for the whole match (part 0), not the
      // line of the fixture on the page.
      const { total } = lines(match, crownId, match.startsAt, 0)
      const { settled } = sport.resultOf(match)!
      // Turned round for away matches: a 1:2 away win gives `own` 2 and `other` 1.
      const [own, other] = match.homeId === teamId ? [home, away] : [away, home]
      // Strictly above the line: 2:1 is big against 2.5, but not against 3.
      return { own, other, total, isBig: settled[0] + settled[1] > total }
    })
  }

  type Form = ReturnType<typeof formOf>

  // Half of the expected total is the measure for one team. With a line of 2.5 that is 1.25, so a
  // 2:1 win counts towards `GoalOdds` and `BigOdds` but not towards `LossOdds`.
  function rates(form: Form) {
    const shareOf = (isCounted: (match: Form[number]) => boolean) =>
      form.length === 0 ? 0 : form.filter(isCounted).length / form.length
    return {
      GoalOdds: shareOf(({ own, total }) => own > total / 2),
      LossOdds: shareOf(({ other, total }) => other > total / 2),
      BigOdds: shareOf(({ isBig }) => isBig),
    }
  }

  // Describes the row that a team is in now, draws included. It relies on the newest match coming
  // first: the signs 1, 1, 1, -1 give a row of three wins, whatever came before.
  function rowOf(side: string, form: Form): string | undefined {
    const signs = form.map(({ own, other }) => Math.sign(own - other))
    const end = signs.findIndex((sign) => sign !== signs[0])
    // No differing sign means that all the matches belong to the row.
    const length = end < 0 ? signs.length : end
    // The sign plus 1 picks the word: -1 defeat, 0 draw, 1 win. An empty form has length 0 and
    // never gets as far as reading `signs[0]`.
    return length >= longRow ? `${side}连续${length}场${['失利', '打平', '取胜'][signs[0]! + 1]}` : undefined
  }

  /** How the prices have changed since the opening. */
  function movement({ odds, over }: VipSport, fixture: Fixture) {
    const [first, live] = [odds(fixture, openingOf(fixture, clock.now)), odds(fixture, clock.now)]
    // Prices that haven't moved are dropped first, so whatever isn't a rise afterwards is a fall.
    return [
      { name: '主队水位', from: first.handicap.home, to: live.handicap.home },
      { name: `${over}水位`, from: first.total.home, to: live.total.home },
      { name: '主胜赔率', from: first.result.home, to: live.result.home },
    ]
      .filter(({ from, to }) => from !== to)
      .map(({ name, from, to }) => ({
        Records: {
          ChangeKind: to > from ? 1 : 2,
          FirstValue: from.toFixed(2),
          LiveValue: to.toFixed(2),
          Explain: name + (to > from ? '上升' : '下降'),
        },
      }))
  }

  function prediction(sport: VipSport, fixture: Fixture, lang: string, host: string) {
    const { homeId, awayId, id } = fixture
    const { home, draw, away } = sport.odds(fixture, openingOf(fixture, clock.now)).result
    // The inverse prices add up to more than 1 when the bookmaker keeps a margin, so each is
    // divided by their sum. Prices of 1.8, 3.6 and 4.5 add up to about 1.056 and give 53%, 26% and
    // 21%. Without a price for the draw, it adds nothing here and gets no row below.
    const all = 1 / home + (draw ? 1 / draw : 0) + 1 / away
    const [HomeScore, AwayScore] = sport.expected(fixture).map(Math.round)
    const name = (teamId: number) => inLanguage(sport.analysed.teamName(teamId), lang)
    return {
      AvgWinRate: percent(between(6, 18, 91, id) / 100),
      Tips: '赛前更新',
      HomeTeam: name(homeId),
      HomeTeamFlag: sport.badge(homeId, host),
      AwayTeam: name(awayId),
      AwayTeamFlag: sport.badge(awayId, host),
      HomeScore,
      AwayScore,
      PredictContent: [
        `<b>主胜</b> ${percent(1 / home / all)}`,
        ...(draw ? [`<b>平局</b> ${percent(1 / draw / all)}`] : []),
        `<b>客胜</b> ${percent(1 / away / all)}`,
      ],
      IsWin: false,
    }
  }

  function analysis(sport: VipSport, fixture: Fixture) {
    const { id, homeId, awayId, competition } = fixture
    // The current lines of the whole match. A handicap of 0 or more makes the home side the
    // favourite in `Result`.
    const { handicap, total } = sport.analysed.lines(fixture, crownId, clock.now, 0)
    // Nobody predicts the matches of small leagues, so there are no votes.
    const votes = (seed: number) => (competition.isHot ? between(2, 60, seed, id) : 0)
    const [home, away] = [formOf(sport, fixture, homeId), formOf(sport, fixture, awayId)]
    // Only one warning fits: the away team's row is looked at only if the home team has none.
    const warning = rowOf('主队', home) ?? rowOf('客队', away)
    return {
      PredictData: {
        StatData: [
          { Goal: handicap, HTxt: '主', HCount: votes(92), GTxt: '客', GCount: votes(93) },
          { Goal: total, HTxt: '大', HCount: votes(94), GTxt: '小', GCount: votes(95) },
        ],
      },
      GmmModelData: {
        HomeOdds: rates(home),
        GuestOdds: rates(away),
        Result: (handicap >= 0 ? '主队' : '客队') + sport.success,
      },
      ExtremeWarning: warning && { Warning: warning, Tips: '留意首发' },
      DataAnomaly: { DataChange: movement(sport, fixture) },
    }
  }

  return [
    /** The predictions for the big football matches of the next day. */
    get('api', '/aiservice', (request) => {
      const { now } = clock
      const list = football.bigMatches(now, now + day).map((match) => {
        const { HomeScore, AwayScore, PredictContent } = prediction(
          sports[1]!,
          match,
          languageOf(request),
          request.headers.host ?? '',
        )
        // Cuts month, day, hour and minute out of the digits: 20240518193000 becomes 05-18 19:30.
        const kickOff = chinaTime(match.startsAt).replace(/^.{4}(..)(..)(..)(..).*$/, '$1-$2 $3:$4')
        return `<section><small>${kickOff}</small><p onclick="openInApp(event)">${matchLink(subjectOf(1, match))}</p>
          <p>预测比分 <b>${HomeScore} : ${AwayScore}</b></p><small>${PredictContent.join('　')}</small></section>`
      })
      const body = list.join('') || '<section>今天没有可以预测的比赛</section>'
      return webPage(request, ['AI预测', 'AI預測', 'AI predictions'], body, barScript + linkScript)
    }),

    /** Refuses users who aren't members, but still sends them the part that everybody may see. */
    get('api', '/vip/VipMatchDetail', (request) => {
      const { query, headers, user } = request
      const sport = sports[query.sportType ?? '']
      const fixture = sport?.analysed.sport.calendar.fixture(Number(query.scheduleId))
      // Covers an unknown sport, an unknown match and a fixture whose teams aren't settled yet;
      // the prediction needs both teams.
      if (!sport || !fixture || !hasTeams(fixture)) return refusal('暂无数据')
      const isMember = user?.IsVip ?? false
      const AiPredict = prediction(sport, fixture, languageOf(request), headers.host ?? '')
      const standings = new Standings(predictions, query.sportType === '2' ? 2 : 1)
      const first = fixture.id % predictors.length
      // The match id decides who comes first, and the list wraps round at its end. With eight
      // predictors, match 21 starts at index 5 and shows 5, 6, 7, 0, 1 and 2. The same match thus
      // keeps its experts between requests.
      const experts = [...predictors.slice(first), ...predictors.slice(0, first)].slice(0, expertsShown)
      return json({
        Result: isMember,
        Msg: isMember ? undefined : '开通会员查看全部数据',
        data: {
          IsShow: false,
          VipActivateCount: 1234,
          UnLockedCount: 0,
          TotalUnLockCount: 2,
          TopLogoUrl: banner(61, '会员看懂每场比赛'),
          MidLogoUrl: banner(62, '数据每天更新'),
          FeeExpertsTips: `共<b>${experts.length}</b>位`,
          FeeExperts: experts.map(({ userId, name, picture }) => ({
            UserId: userId,
            UserName: name,
            HeadPic: picture,
            WarRecord: standings.of(userId).recentText,
            TodayJoin: standings.todayOf(userId),
          })),
          VipMatchDetailData: { AiPredict, ...(isMember && analysis(sport, fixture)) },
        },
      })
    }),
  ]
})
