/*
 * Serves single forum topics: reading one, filling in its edit form, unlocking its hidden part and
 * promoting it for some hours. The handlers for a topic look it up in the shared `topics`, check
 * who is asking and what state the topic is in, and only then build a reply or take coins. One
 * helper turns a promotion into a status code, which the detail shows and the promoting handler
 * tests. Another turns a pick into a match row for both the detail and the edit form. Where coins
 * are charged, `pay` must come before anything is changed or reported as done.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { TopicDetailSchema, TopicEditSchema, type TopicMatchSchema } from '#/forum/protos/topic_detail_pb.ts'
import { chinaTime } from '../clock.ts'
import { Crowd, praise } from '../forum/crowd.ts'
import { matchNames } from '../forum/match_names.ts'
import { type MatchPick, outcomeOf, PickKind, signsOf } from '../forum/picks.ts'
import { reviewStates, type Topic } from '../forum/topic.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { envelope, refusal, result, written } from '../http/reply.ts'
import { languageOf } from '../http/web_page.ts'
import { hour, minute } from '../season/calendar.ts'
import { forumProject } from '../wallet/coupons.ts'
import { pay } from '../wallet/pay.ts'

/**
 * An outcome as the app's number. The lookup is skipped while the outcome is undefined, so an
 * undecided pick has no number and can't be mistaken for an even one, which is 0.
 */
const wins = { won: 1, even: 0, lost: -1 } as const

/** A single topic, with what costs coins: unlocking and promoting it. */
export default endpoints((world) => {
  const { basketball, clock, football, posts } = world
  const { topics } = posts
  const crowd = new Crowd(world)
  // Also answers for a topic that exists but may not be shown, so the reader can't tell the two
  // cases apart.
  const missing = () => envelope(new Uint8Array(), { status: 1, message: '话题不存在或已删除' })

  // The status is -1 without a promotion, 0 when waiting, 1 when running, 2 when refused, 3 when
  // cancelled, 4 before the start and 5 after the end. Only 4 and 1 carry a time: the minutes to
  // the start and to the end.
  function promotionOf({ promotion }: Topic): { adStatus: number; adTimeLeft?: number } {
    if (!promotion) return { adStatus: -1 }
    if (typeof promotion !== 'object')
      return { adStatus: { waiting: 0, refused: 2, cancelled: 3 }[promotion] }
    // Rounds up, so 61 seconds show as 2 minutes and a promotion that still runs doesn't show 0.
    const left = (until: number) => Math.ceil((until - clock.now) / minute)
    // The start belongs to the promotion and the end doesn't: at exactly `from` the status is 1,
    // and at exactly `until` it is 5.
    if (promotion.from > clock.now) return { adStatus: 4, adTimeLeft: left(promotion.from) }
    return promotion.until > clock.now ? { adStatus: 1, adTimeLeft: left(promotion.until) } : { adStatus: 5 }
  }

  function shownPick(pick: MatchPick, language: string): MessageInitShape<typeof TopicMatchSchema> {
    const { subject, kind, line, option, markets } = pick
    const { code, match } = subject
    const state = code === 2 ? basketball.state(match, clock.now) : football.state(match, clock.now)
    // The state holds either `goals` or `score`, and the field that is there decides which is
    // read.
    const [hScore, gScore] = 'goals' in state ? state.goals : state.score
    const outcome = outcomeOf(world, pick, clock.now)
    const simplified = matchNames(subject, '0')
    // Falls back on the first market when none has the pick's line, so `markets` must not be
    // empty.
    const { home, draw, away } = markets.find((market) => market.line === line) ?? markets[0]!
    // `option` is an index into this list, so its length matters: option 1 is the draw in a
    // football lottery pick, but the away side in other picks.
    const odds = kind === PickKind.lottery && code !== 2 ? [home, draw, away] : [home, away]
    return {
      // The app shows these names to readers of English or traditional Chinese. The fields with a "J" are in simplified
      // Chinese.
      ...matchNames(subject, language === '4' ? '4' : '1'),
      hTeamJ: simplified.hTeam,
      gTeamJ: simplified.gTeam,
      sclassNameJ: simplified.sclassName,
      hTeamFlag: `/image/team/${match.homeId}.svg`,
      gTeamFlag: `/image/team/${match.awayId}.svg`,
      scheduleId: match.id,
      matchTime: chinaTime(match.startsAt),
      typeId: code,
      kind,
      goal: line,
      result: signsOf(kind, code)[option]![1],
      odds: odds[option],
      detail:
        kind === PickKind.lottery
          ? markets.flatMap((it) => [it.line ?? 0, it.home, it.draw ?? 0, it.away]).join()
          : '',
      winOrLose: outcome && wins[outcome],
      isEnd: outcome !== undefined,
      matchState: state.status,
      hScore,
      gScore,
    }
  }

  return [
    get('api', '/NewBallPub/NewThemeDetail', (request) => {
      const { query, headers, user } = request
      const topic = topics.find(Number(query.themeId))
      // With neither a topic nor a user both sides are undefined and this is true, so the next
      // line has to test for the topic first.
      const isMine = topic?.author.userId === user?.userId
      if (!topic || (topics.stateOf(topic) !== 'passed' && !isMine)) return missing()
      const host = headers.host ?? ''
      const head = crowd.headOf(topic)
      const { userId } = head
      // Undefined for an author without a record, hence the optional reads of it below.
      const record = crowd.records().get(userId)
      const state = reviewStates[topics.stateOf(topic)]
      // A hidden part costs coins or opens by a like or a follow. `content` is sent only if there
      // is one and `crowd.mayRead` agrees; otherwise the field stays undefined.
      const hasHidden = topic.price > 0 || topic.opensBy !== undefined
      // The order matters: a field further down replaces one of the same name from `head` or the
      // promotion.
      const detail = {
        ...head,
        ...promotionOf(topic),
        // The public part of the text, with what a test added to it.
        publicContent: posts.find(topic.id)!.content(host),
        content: hasHidden && crowd.mayRead(topic, user) ? topic.hidden?.(host) : undefined,
        desc1: praise(record),
        straightWin: record?.run,
        isFocus: user?.followed.fan.has(userId),
        isPay: user && crowd.hasBought(topic, user),
        isLike: posts.isLiked(topic, user?.userId),
        fansNum: crowd.fansOf(userId),
        isCloseComment: topic.closedBecause !== undefined,
        closeReason: topic.closedBecause,
        isMyTheme: isMine,
        isEnd: crowd.isOver(topic),
        canEdit: isMine && !crowd.isOver(topic),
        themeStatus: state.value,
        themeStatusTxt: state.text,
        likeToOpen: topic.opensBy === 'like',
        focusToOpen: topic.opensBy === 'follow',
        matches: topic.picks.map((pick) => shownPick(pick, languageOf(request))),
        totalQueryNum: record?.topics.reduce((sum, it) => sum + crowd.unlocksOf(it), 0),
      }
      return envelope(written(TopicDetailSchema, detail))
    }),

    get('api', '/NewBallPub/NewThemeEdit', (request) => {
      const topic = topics.find(Number(request.query.ThemeId))
      const { userId, userName } = request.requireUser()
      // A topic that isn't found has no author, so this one comparison covers both that case and
      // another person's topic.
      if (topic?.author.userId !== userId) return missing()
      const host = request.headers.host ?? ''
      // The hidden text goes out without asking `crowd.mayRead`, because only the author gets this
      // far.
      return envelope(
        written(TopicEditSchema, {
          themeId: topic.id,
          pubId: topic.boardId,
          pubName: topic.board,
          userId,
          userName,
          title: topic.title,
          publicContent: topic.content(host),
          content: topic.hidden?.(host),
          yuanbao: topic.price,
          ballType: topic.sport,
          matches: topic.picks.map((pick) => shownPick(pick, languageOf(request))),
        }),
      )
    }),

    post('api', '/NewBallPub/NewUnLockTheme', (request) => {
      const user = request.requireUser()
      // Compares as strings, so "007" doesn't find topic 7. Only passed topics can be unlocked,
      // though authors can read their others in the detail.
      const topic = topics.passed.find(({ id }) => String(id) === request.form.ThemeId)
      // Comes before the payment, so that nobody pays for a text that they can read already.
      if (topic && crowd.mayRead(topic, user)) return refusal('您已可以查看这篇话题')
      const item = topic && {
        name: topic.title,
        price: topic.price,
        projectId: forumProject,
        bought: { kind: 'topic', id: topic.id } as const,
      }
      // The return value isn't used, so only a throw from `pay` keeps the handler from reporting
      // success.
      pay(request, item)
      return result(undefined, '解锁成功')
    }),

    get('api', '/BallPub/ThemeAdvertBegin', ({ requireUser }) => {
      requireUser()
      // A forecast that reserves nothing: the promoting handler reads `nextPromotion` again.
      return result({ BeginTime: chinaTime(topics.nextPromotion) })
    }),

    post('api', '/BallPub/ThemeAdvertising', (request) => {
      const { userId } = request.requireUser()
      const topic = topics.find(Number(request.form.themeId))
      const hours = Number(request.form.hours)
      const { pricePerHour, hours: mostHours } = topics.settings
      if (topic?.author.userId !== userId) return refusal('只能推广自己的话题')
      if (topics.stateOf(topic) !== 'passed' || topic.price === 0 || crowd.isOver(topic))
        return refusal('这篇话题不能推广')
      // With -1, 2, 3 or 5 the author may start again, and the old promotion is then overwritten.
      if ([0, 1, 4].includes(promotionOf(topic).adStatus)) return refusal('这篇话题已在推广')
      // A field that isn't sent becomes NaN and an empty one 0. Both are refused here, before a
      // price is worked out from them.
      if (!Number.isInteger(hours) || hours < 1 || hours > mostHours) return refusal('请重新选择推广时长')
      // The promotion counts from this time and not from the purchase: if the next start is 14:00,
      // 3 hours bought at noon run until 17:00.
      const from = topics.nextPromotion
      pay(request, {
        name: `推广${hours}小时：${topic.title}`,
        price: pricePerHour * hours,
        isPriceUntold: true,
      })
      // Set only after `pay` has returned, so a payment that throws leaves the topic as it was.
      topic.promotion = { from, until: from + hours * hour }
      return result(undefined, '推广成功')
    }),
  ]
})
