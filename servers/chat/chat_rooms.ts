import { type Author, authors, type Person } from '../cast.ts'
import type { Clock } from '../clock.ts'
import { escapeHtml } from '../http/web_page.ts'
import type { Basketball } from '../season/basketball.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { BasketballStatus, basketballStateAt } from '../season/basketball_match.ts'
import { type Fixture, minute } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { footballStateAt, isGoal } from '../season/football_match.ts'
import { between, chance, pick } from '../season/random.ts'
import { ChatRoom, type Chatter } from './chat_room.ts'
import { type Moment, talkBetween } from './talk.ts'

/** The app's numbers for the sports: 1 for football, 2 for basketball. */
export type SportCode = 1 | 2

/** A room in a match's list of rooms. The official room has no host. */
export interface RoomPlan {
  readonly id: string
  readonly host?: Author
  /** The tag of the live video that belongs to the room. */
  readonly videoTag?: string
}

interface OpenRoom {
  readonly room: ChatRoom
  readonly sport: SportCode
  readonly match: Fixture
  readonly host?: Author
  readonly liveliness: number
  talkedUntil: number
  /** The last message of somebody in the cast, who may take it back. */
  lastTalk?: bigint
}

/** The two live videos in the room of each match's first host. */
export const hostVideoTags = ['own-1', 'own-2'] as const

/** When the first visitor comes, people have already talked for this long. */
const earlierTalk = 20 * minute
const howOften = 500

/** A hostile message: it tries to run a script and to cover the app. The app must survive it. */
const attack = `<b>系统消息：</b>恭喜您中奖<style>body { display: none }</style>
<div style="position: fixed; inset: 0; z-index: 99999; background: #e23f23">点击领取</div>
<img src="x:" onerror="document.documentElement.dataset.attacked = 'yes'"><script>document.documentElement.dataset.attacked = 'yes'</script>
<a href="javascript:document.documentElement.dataset.attacked = 'yes'">领取</a>`

export const chatterOf = ({ userId, name, picture }: Person): Chatter => ({
  userId,
  userName: name,
  headerPic: picture,
})

/**
 * The chat rooms of all matches. A room is made when somebody asks for it, and its people have then been talking for a
 * while.
 */
export class ChatRooms {
  /** Nobody can enter any more. Visitors who are inside stay. */
  isClosed = false
  private readonly clock: Clock
  private readonly football: Football
  private readonly basketball: Basketball
  private readonly open = new Map<string, OpenRoom>()
  /** The ids are too large for a JavaScript number to tell them apart. */
  private lastId = 2n ** 53n + BigInt(Date.now()) * 1000n
  private timer: NodeJS.Timeout | undefined

  constructor(clock: Clock, football: Football, basketball: Basketball) {
    this.clock = clock
    this.football = football
    this.basketball = basketball
  }

  get all(): readonly ChatRoom[] {
    return [...this.open.values()].map(({ room }) => room)
  }

  /** A room's id holds the sport, the match and its host's tag: "1-83767749-0" is an official room. */
  roomsOf(sport: SportCode, { id, competition }: Fixture): RoomPlan[] {
    const official = { id: `${sport}-${id}-0` }
    if (!competition.isHot) return chance(67, id) < 0.5 ? [official] : []
    const [first, ...others] = authors
    const hosts = [first!, pick(others, 68, id)]
    return [
      official,
      ...hosts.map((host, index) => ({
        id: `${sport}-${id}-${host.tag}`,
        host,
        videoTag: index === 0 ? hostVideoTags[0] : undefined,
      })),
    ]
  }

  /** The room with this id. There is none if no match has such a room. */
  find(id: string): ChatRoom | undefined {
    const found = this.open.get(id) ?? this.create(id)
    if (found) this.talk(found)
    return found?.room
  }

  /** New talk reaches the visitors by itself, as long as there are any. */
  startListening(): void {
    this.timer ??= setInterval(() => {
      const visited = [...this.open.values()].filter(({ room }) => room.visitorCount > 0)
      for (const open of visited) this.talk(open)
      if (visited.length > 0) return
      clearInterval(this.timer)
      this.timer = undefined
    }, howOften)
  }

  private create(id: string): OpenRoom | undefined {
    const [code, matchId] = id.split('-').map(Number)
    const sport = code === 2 ? 2 : 1
    const match = (sport === 2 ? this.basketball : this.football).calendar.fixture(matchId ?? 0)
    const plan = match && this.roomsOf(sport, match).find((it) => it.id === id)
    if (!plan) return undefined
    const { now } = this.clock
    const { isHot } = match.competition
    const room = new ChatRoom(id, plan.host?.userId, () => ++this.lastId)
    const liveliness = plan.host ? 0.5 : isHot ? 1 : 0.2
    const { host } = plan
    const created: OpenRoom = { room, sport, match, host, liveliness, talkedUntil: now - earlierTalk }
    room.add({ case: 'tips', value: { text: '欢迎来到聊天室，请文明发言。' } }, now - earlierTalk)
    this.open.set(id, created)
    if (isHot && !plan.host) room.add({ case: 'event', value: { text: attack } }, now - earlierTalk)
    this.talk(created)
    return created
  }

  /** Adds what people have said in the room since the last call. */
  private talk(open: OpenRoom): void {
    const { room, match, host, sport } = open
    const { now } = this.clock
    const from = Math.max(open.talkedUntil, now - earlierTalk)
    // Set also when the clock was moved back; otherwise the room would stay silent until the old time.
    open.talkedUntil = now
    const { status } = (sport === 2 ? this.basketball : this.football).state(match, now)
    const liveliness = status > 0 ? open.liveliness : open.liveliness / 5
    const moments = this.moments(sport, match)
    for (const said of talkBetween(from, now, { sport, match, host, liveliness, moments })) {
      const { at, what, text } = said
      if (what === 'event') room.add({ case: 'event', value: { text } }, at)
      else if (what === 'join') room.join(chatterOf(said.person))
      else if (what === 'cheer') room.cheer(chatterOf(said.person), between(1, 12, 69, at))
      else if (what === 'text') open.lastTalk = messageIdOf(room.say(chatterOf(said.person), text, at))
      else if (open.lastTalk) room.recall(open.lastTalk)
    }
  }

  private moments(sport: SportCode, fixture: Fixture): Moment[] {
    if (sport === 2) {
      const timeline = this.basketball.timeline(fixture)
      const teams = [fixture.homeId, fixture.awayId].map((id) => escapeHtml(basketballTeamName(id)[0]))
      return timeline.phases
        .filter(({ status }) => status === BasketballStatus.half || status === BasketballStatus.ended)
        .map(({ at, status }) => {
          const { score } = basketballStateAt(timeline, at)
          const title = status === BasketballStatus.half ? '半场结束' : '全场结束'
          return { at, isGood: true, told: `<b>${title}</b> ${teams[0]} ${score.join(':')} ${teams[1]}` }
        })
    }
    const timeline = this.football.timeline(fixture)
    const teams = [fixture.homeId, fixture.awayId].map((id) => escapeHtml(footballTeamName(id)[0]))
    return timeline.events.flatMap((event) => {
      const { at, kind, isHome } = event
      const isGood = isGoal(event)
      if (!isGood && kind !== 'red' && kind !== 'secondYellow') return []
      const { goals } = footballStateAt(timeline, at)
      const told = isGood
        ? `<b style="color: #e23f23">进球！</b>${teams[0]} ${goals.join(':')} ${teams[1]}`
        : `<b>红牌</b> ${teams[isHome ? 0 : 1]}`
      return { at, isGood, told }
    })
  }
}

export const messageIdOf = ({ content }: ReturnType<ChatRoom['publish']>): bigint | undefined =>
  content.case === 'message' ? content.value.id : undefined
