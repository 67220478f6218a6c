import type { IDispose } from '#/framework/vq/dispose.ts'
import { Moment } from '#/framework/vq/moment.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { publishNews } from '#/match_detail/live/keep_same.ts'
import { type LiveRequest, livePhase } from '#/match_detail/live/live_request.ts'
import { LiveRequests } from '#/match_detail/live/live_requests.ts'
import { basketballMatchSport } from '#/match_detail_basketball/basketball_match_sport.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import type { BasketballLiveRemote } from '#/match_detail_basketball/service/basketball_live_remote.ts'
import {
  BasketballTextLiveRefreshTextDecoder,
  type BasketballTextLiveModel as Line,
  TextLiveDecoder,
} from '#/match_detail_basketball/text_live/basketball_text_live_model.ts'

/** Stands for all periods together. */
export const allSections = 0

/** The feed of the latest lines covers this much time. After a longer gap, lines may be missing. */
const longestGapMs = 20_000

interface Reply {
  readonly lines: readonly Line[]
  /** The number of the request. If two replies have the same line, that of the later request has the newer wording. */
  readonly asked: number
}

/** The commentary on a match, the oldest line first. */
export class BasketballTextLiveBloc implements IDispose {
  readonly live: LiveRequests
  /** The lines of the chosen period. */
  readonly textLive: SeededSubject<readonly Line[]> = new ValueSubject<readonly Line[]>([])
  /** The periods that have lines. `allSections` stands in front of them. */
  readonly sectionList: SeededSubject<readonly number[]> = new ValueSubject<readonly number[]>([allSections])
  readonly currentSection: SeededSubject<number> = new ValueSubject(allSections)
  /** Loads the whole commentary. Until it has come, lines may be missing. */
  readonly whole: LiveRequest<Reply>
  private readonly remote: BasketballLiveRemote
  private lines: ReadonlyMap<string, { readonly line: Line; readonly asked: number }> = new Map()
  private asked = 0
  private isWhole = false
  private lastChanges: Moment | undefined

  constructor(
    services: ObjectContainer,
    remote: BasketballLiveRemote,
    matchId: number,
    header: ValueSubject<BasketballMatchDetailHeaderModel>,
  ) {
    this.remote = remote
    this.live = new LiveRequests(services, {
      phase: () => livePhase(header.value && basketballMatchSport.summary(header.value, matchId)),
      isFinal: () => true,
    })
    this.whole = this.live.add(
      () => this.ask(remote.fetchTextLive(matchId), TextLiveDecoder.decode),
      (reply) => this.takeWhole(reply),
      { isDone: () => this.isWhole },
    )
    this.live.add(
      () => this.ask(remote.fetchRefreshTextLive(matchId), BasketballTextLiveRefreshTextDecoder.decode),
      (reply) => this.takeChanges(reply),
    )
  }

  setSection(section: number): void {
    if (section === this.currentSection.value) return
    this.currentSection.next(section)
    this.publish()
  }

  dispose(): void {
    this.live.dispose()
    this.remote.dispose()
  }

  private async ask(feed: Promise<Result<string>>, decode: (text: string) => Line[]): Promise<Result<Reply>> {
    const asked = ++this.asked
    const result = await feed
    return result instanceof Failure ? result : new Success({ lines: decode(result.data), asked })
  }

  /**
   * Takes the whole commentary, which has the right order. Lines from later requests follow. Older lines that it lacks
   * have been taken back.
   */
  private takeWhole(reply: Reply): void {
    const newer = [...this.lines].filter(([, { asked }]) => asked > reply.asked)
    this.lines = new Map([...keyed(reply), ...newer])
    this.isWhole = true
    this.publish()
  }

  private takeChanges(reply: Reply): void {
    if (this.lastChanges && this.lastChanges.ageMs > longestGapMs) {
      this.isWhole = false
      this.whole.wake()
    }
    this.lastChanges = new Moment()
    this.lines = new Map([...this.lines, ...keyed(reply)])
    this.publish()
  }

  private publish(): void {
    const all = [...this.lines.values()].map(({ line }) => line)
    const chosen = this.currentSection.value
    publishNews(this.sectionList, [allSections, ...new Set(all.map(({ section }) => section))])
    publishNews(this.textLive, chosen === allSections ? all : all.filter(({ section }) => section === chosen))
  }
}

const keyed = ({ lines, asked }: Reply) =>
  lines.map((line) => [`${line.section} ${line.id}`, { line, asked }] as const)
