/*
 * Handles the writing of a topic from start to end: the forum's rules, the matches and odds to
 * choose from, the upload of pictures, and publishing or editing. Publishing decodes the texts,
 * checks them, the board, the price and the picks, and only then adds the topic, logs it and
 * arranges a first comment. Helpers that find a mistake throw a refusal, while the handlers return
 * theirs. The log in the topics store is also what the daily limit is counted from, so a
 * publication has to be written there.
 */
import { SelectMatchListSchema, SelectOddsSchema } from '#/forum/protos/publish_pb.ts'
import { ForumSettingsSchema } from '#/forum/protos/settings_pb.ts'
import type { User } from '../accounts.ts'
import { type Person, personOf } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { talkers } from '../chat/talk.ts'
import { chinaTime } from '../clock.ts'
import { boards } from '../forum/boards.ts'
import { Crowd } from '../forum/crowd.ts'
import { matchNames } from '../forum/match_names.ts'
import { type MatchPick, offersOn, type PickKind, signsOf } from '../forum/picks.ts'
import type { Topic } from '../forum/topic.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { envelope, json, refusal, result, written } from '../http/reply.ts'
import { Refused, type ServerRequest } from '../http/request.ts'
import { subjectOf } from '../posts/match_articles.ts'
import { tellAuthor } from '../posts/tell_author.ts'
import { day, hasTeams, minute } from '../season/calendar.ts'
import { pick } from '../season/random.ts'

/** How many topics a user may publish in a day. */
const mostTopics = 5
/**
 * Compared with the length of a string, which counts UTF-16 units, so an emoji usually uses up two
 * or more.
 */
const longestTitle = 40
/**
 * The range for a paid topic. A free one has the price 0, which is allowed separately.
 */
const [leastPrice, highestPrice] = [5, 100]

/**
 * Users can't publish on official boards. The list offered to the app and the check when
 * publishing both use this, so they agree.
 */
const openTo = boards.filter(({ isOfficial }) => !isOfficial)

/**
 * Wraps a refusal in an exception, so that a helper can end the request without each caller
 * passing the refusal on.
 */
const refuse = (...reason: Parameters<typeof refusal>) => new Refused(refusal(...reason))

/**
 * Whatever isn't "2" means football, including a missing value.
 */
const codeOf = (text: string | undefined): SportCode => (text === '2' ? 2 : 1)

/** Decodes these fields once more: the app encodes them twice. */
function textsOf(form: ServerRequest['form'], names: readonly string[]): ServerRequest['form'] {
  try {
    // The decoded fields replace the encoded ones and the rest stay as they came. An absent field
    // is skipped, because decodeURIComponent would turn undefined into the text "undefined".
    return {
      ...form,
      ...Object.fromEntries(
        names.flatMap((name) => (form[name] === undefined ? [] : [[name, decodeURIComponent(form[name])]])),
      ),
    }
  } catch {
    // decodeURIComponent throws on a broken sequence, such as the lone percent sign in "100%". The
    // sender gets a refusal instead of an error.
    throw refuse('内容格式有误')
  }
}

/** Authors type the hidden part of a topic as plain text, but the app shows it as HTML. */
const withLineBreaks = (text: string) => text.replace(/\r?\n/g, '<br>')

/**
 * A picture alone counts as content. Otherwise tags and "&nbsp;" are removed and something has to
 * remain: "<p>&nbsp;</p>" is blank, "<p>a</p>" isn't.
 */
const isBlank = (html = '') => !/<img/i.test(html) && !html.replace(/<[^>]*>|&nbsp;/g, '').trim()

/**
 * Stops at the first mistake, so the author hears of one at a time. The title is trimmed just to
 * see whether it is empty; spaces around it do count towards its length.
 */
function checkTexts(title = '', open: string | undefined) {
  if (!title.trim()) throw refuse('请输入标题')
  if (title.length > longestTitle) throw refuse(`标题不能超过${longestTitle}个字`)
  if (isBlank(open)) throw refuse('请输入公开内容')
}

/** What authors need to write a topic: the rules, the matches and their lines, and a place for texts and pictures. */
export default endpoints((world) => {
  const { accounts, basketball, clock, football, posts, uploads } = world
  const { topics } = posts
  const crowd = new Crowd(world)
  const sportOf = (code: SportCode) => (code === 2 ? basketball : football)

  // Counts publications in the log over the day before now, not since midnight; edits don't count.
  // After 2 of them 3 are left, and the result never drops below 0.
  const leftOf = ({ userId }: User) =>
    Math.max(
      mostTopics -
        topics.sent.filter((it) => it.userId === userId && it.what === 'publish' && it.at > clock.now - day)
          .length,
      0,
    )

  /**
   * The picks in a form, such as "2400001,1,-0.5,g^2400002,3,0.0,d": match, kind, line and the letter of the choice.
   */
  const picksIn = ({ SportType, MatchInfo }: ServerRequest['form']): MatchPick[] =>
    (MatchInfo?.split('^') ?? []).map((text) => {
      const [id, number, line, letter] = text.split(',')
      const code = codeOf(SportType)
      const match = sportOf(code).calendar.fixture(Number(id))
      const kind = Number(number) as PickKind
      // The offers are those of this moment, and the pick carries them along as its markets. An
      // unknown match or a kind without offers gives undefined.
      const markets = match && offersOn(world, code, match, clock.now)[kind]
      // The option is the position of the letter among the signs of this kind and sport; -1 stands
      // for a letter that doesn't belong there.
      const option = markets ? signsOf(kind, code).findIndex((it) => it[0] === letter) : -1
      if (!markets || option < 0 || !Number.isFinite(Number(line))) throw refuse('比赛选项有误，请重新选择')
      // Only a match with the status 0, not yet started, may be picked. This is checked again
      // here, since time passes between choosing a match and sending the form.
      if (sportOf(code).state(match, clock.now).status !== 0) throw refuse('比赛已开始，请重新选择')
      return { subject: subjectOf(code, match), kind, line: Number(line), option, markets }
    })

  // Someone from the cast keeps their own entry. For another user a person is made from the
  // account, in the role of a fan.
  const personFor = ({ userId, userName, headerPic, desc }: User): Person =>
    personOf(userId) ?? { userId, name: userName, picture: headerPic, about: desc, role: 'fan' }

  /** Every new topic gets a comment after two minutes. */
  function letSomebodyComment(topic: Topic): void {
    // The comment is stored at once with a time two minutes ahead, so no timer is involved. What
    // the store returns goes on to the topic's author.
    const { userId } = pick(talkers, 134, topic.id)
    tellAuthor(accounts, topic, posts.comment(topic, userId, '抢个沙发，写得不错', clock.now + 2 * minute))
  }

  return [
    get('api', '/BallPub/WebSetting', () => {
      // These values are read anew for each request, so an order to /control/forum shows in the
      // next reply. The limits of the price are constants and can't be changed that way.
      const { pricePerHour, hours, prices, matches, closedFrom, closedHours } = topics.settings
      return envelope(
        written(ForumSettingsSchema, {
          themeTopYuanbao: pricePerHour,
          themeTopMaxHours: hours,
          themeSetMinPay: leastPrice,
          themeSetMaxPay: highestPrice,
          themeMatchNum: matches,
          themePayNumbers: prices,
          closeThemeAdBegin: closedFrom,
          closeThemeAdHours: closedHours,
          isNeedMatch: true,
        }),
      )
    }),

    get('api', '/BallPub/GetAllSchedule', ({ query: { lang = '0', BallType } }) => {
      const code = codeOf(BallType)
      const sport = sportOf(code)
      // Offers only matches that can still be picked: of a hot competition, with both teams known
      // and not yet started.
      const matchList = sport
        .live(clock.now)
        .filter(
          (match) => match.competition.isHot && hasTeams(match) && sport.state(match, clock.now).status === 0,
        )
        .map((match) => ({
          ...matchNames({ code, match }, lang),
          typeId: code,
          scheduleId: match.id,
          matchTime: chinaTime(match.startsAt),
          isHot: sport.isBig(match),
        }))
      return envelope(written(SelectMatchListSchema, { matchList }))
    }),

    get('api', '/BallPub/GetOdds', ({ query: { BallType, scheduleId } }) => {
      const code = codeOf(BallType)
      const match = sportOf(code).calendar.fixture(Number(scheduleId))
      if (!match) return envelope(new Uint8Array(), { status: 1, message: '比赛不存在' })
      // Takes one line each for the handicap and the total, but two for the third kind. The empty
      // defaults let a kind without offers come out as undefined instead of failing.
      const {
        1: [handicap] = [],
        2: [total] = [],
        3: [first, second] = [],
      } = offersOn(world, code, match, clock.now)
      // Each flag tells the app whether that kind has odds. Without them the flag is false and its
      // numbers stay undefined.
      return envelope(
        written(SelectOddsSchema, {
          scheduleId: match.id,
          isLetGoal: handicap !== undefined,
          letGoal: handicap?.line,
          letUpOdds: handicap?.home,
          letDownOdds: handicap?.away,
          isTotalGoal: total !== undefined,
          totalGoal: total?.line,
          totalUpOdds: total?.home,
          totalDownOdds: total?.away,
          isJcGoal: first !== undefined,
          jcGoal1: first?.line,
          jcHome1: first?.home,
          jcDraw1: first?.draw,
          jcAway1: first?.away,
          jcGoal2: second?.line,
          jcHome2: second?.home,
          jcDraw2: second?.draw,
          jcAway2: second?.away,
        }),
      )
    }),

    post('api', '/NewBallPub/GetThemeNumBySchId', ({ query: { sportType, scheduleId } }) => {
      const themeNum = topics.about(codeOf(sportType), Number(scheduleId)).length
      return json({ themeNum })
    }),

    post('api', '/NewBallPub/PrePublishTheme', ({ requireUser }) => json({ leftNum: leftOf(requireUser()) })),

    post('api', '/NewBallPub/GetValidPub', () =>
      json(openTo.map(({ id, name }) => ({ PubId: id, PubName: name }))),
    ),

    post('api', '/NewBallPub/UploadThemeImg', ({ files, requireUser }) => {
      // Called for its demand of a user alone; the user's data isn't needed here.
      requireUser()
      const picture = files.find(({ field }) => field === 'fupload')?.file
      // A missing file ends up here as well, because the negation of undefined is true.
      if (!picture?.type.startsWith('image/')) return refusal('请上传图片')
      return result({ picSrc: uploads.keep(picture) })
    }),

    post('api', '/NewBallPub/NewPublishTheme', ({ form, requireUser }) => {
      const user = requireUser()
      // The names must match the form exactly, as a name that isn't found is skipped. Editing
      // sends "PublicContent" with a capital letter, publishing doesn't.
      const fields = textsOf(form, ['Title', 'publicContent', 'Content'])
      if (!user.IsBindIdNumber) return refusal('请先完成实名认证', 'bindid')
      if (leftOf(user) === 0) return refusal('今日发表次数已用完')
      checkTexts(fields.Title, fields.publicContent)
      const { Title = '', publicContent = '', Content } = fields
      // Searches only the open boards, so the id of an official one is refused like an unknown
      // one.
      const board = openTo.find(({ id }) => String(id) === fields.PubId)
      if (!board) return refusal('请选择板块')
      const price = Number(fields.Yuanbao)
      // 0 passes as free, 5 and 100 pass, and 3 doesn't. Text that isn't a number becomes NaN,
      // which differs from 0 and fails the range too.
      if (price !== 0 && !(price >= leastPrice && price <= highestPrice))
        return refusal(`价格应为${leastPrice}至${highestPrice}球币`)
      // If both boxes are ticked, the like wins.
      const opensBy = fields.isLikeCheck === '1' ? 'like' : fields.isFocusCheck === '1' ? 'follow' : undefined
      const picks = picksIn(fields)
      if (picks.length > topics.settings.matches) return refusal(`最多选择${topics.settings.matches}场比赛`)
      // A topic that asks for payment, a like or a follow must have something to give in return:
      // at least one match here, and a hidden text in the next check.
      if ((price > 0 || opensBy) && picks.length === 0) return refusal('请选择推荐的赛事')
      if ((price > 0 || opensBy) && isBlank(Content)) return refusal('请输入隐藏内容')

      // The sport comes from the first pick. Without picks it stays undefined, and the feeds then
      // list the topic as chat.
      const topic = topics.add({
        author: personFor(user),
        title: Title,
        board: board.name,
        boardId: board.id,
        sport: picks[0]?.subject.code,
        picks,
        price,
        opensBy,
        // Texts are kept as functions that return them; an edit puts new functions in their place.
        content: () => publicContent,
        hidden: Content === undefined ? undefined : () => withLineBreaks(Content),
        commentCount: 0,
      })
      // Comes after adding the topic, whose id it needs. This entry uses up one of the day's
      // publications and also appears in the log that /control/forum shows.
      topics.sent.push({ topicId: topic.id, userId: user.userId, at: clock.now, what: 'publish', fields })
      letSomebodyComment(topic)
      return result(undefined, '发表成功，等待审核')
    }),

    post('api', '/NewBallPub/NewDoEditTheme', ({ form, requireUser }) => {
      const { userId } = requireUser()
      const fields = textsOf(form, ['Title', 'PublicContent', 'Content'])
      const topic = topics.find(Number(fields.ThemeId))
      // An unknown id gives undefined as the author, which differs from the user's id, so this
      // single check refuses missing topics and those of others.
      if (topic?.author.userId !== userId || crowd.isOver(topic)) return refusal('这篇话题不能修改')
      checkTexts(fields.Title, fields.PublicContent)
      const { Title = '', PublicContent = '', Content } = fields
      topic.title = Title
      topic.content = () => PublicContent
      // A form without this field leaves the hidden part as it was, while an empty one replaces
      // it.
      if (Content !== undefined) topic.hidden = () => withLineBreaks(Content)
      topic.sentAt = clock.now
      // Takes away a state that was set by an order of /control/, so the old decision doesn't
      // stick to the new text.
      topic.state = undefined
      // Logged as an edit, which doesn't count towards the day's publications.
      topics.sent.push({ topicId: topic.id, userId, at: clock.now, what: 'edit', fields })
      return result(undefined, '修改成功，等待审核')
    }),
  ]
})
