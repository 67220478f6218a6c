import { fields } from '#/core/json/read_json.ts'
import type { MatchInfoModel } from '#/forum/model/match_info_model.ts'
import type { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'

/** Everything that a user has entered for a topic, or changed in it. */
export interface TopicDraft {
  readonly title?: string
  /** HTML. */
  readonly openContent?: string
  readonly content?: string
  readonly matchList?: readonly MatchInfoModel[]
  /** Undefined until the user has chosen a price. */
  readonly price?: number
  readonly freeTopicViewType?: FreeTopicViewType
  readonly pubId?: number
  /** Whether the topic was sent without an answer. It may have been published. */
  readonly isUnanswered?: boolean
}

/** The shortest time between two writes. Writing a long text at each letter would be too slow. */
const writePauseMs = 500

/**
 * Keeps a draft on the phone until it is published or thrown away. Each user has a draft for every topic that they
 * change, and one for new topics.
 */
export class DraftKeeper implements IDispose {
  private readonly storage: IStorage
  private readonly key: string
  private readonly read: () => TopicDraft
  private readonly stopListening: () => void
  private timer: ReturnType<typeof setTimeout> | undefined
  private nextWriteMs = 0
  private isThrownAway = false
  /** The stored draft as this object has last read or written it. */
  private known: string | undefined

  /** `read` returns the current draft. It is called each time the draft is written. */
  constructor(storage: IStorage, userId: number, topicId: number | undefined, read: () => TopicDraft) {
    this.storage = storage
    this.key = ['Forum.topicDraft', userId, topicId ?? 'new'].join('.')
    this.read = read
    this.known = storage.getString(this.key)
    // In the background, the phone may end the app without a warning.
    this.stopListening = lifeCycle.onStateChange((state) => {
      if (state !== 'resumed') this.writeChanges()
    })
  }

  get stored(): TopicDraft {
    return this.storage.get(this.key, (json) => withDates(fields(json))) ?? {}
  }

  /** Whether another page has written or thrown away the same draft since. */
  get isOutdated(): boolean {
    return !this.isThrownAway && this.storage.getString(this.key) !== this.known
  }

  /**
   * Call it after each change. The draft is written after a pause at most, even if the user never stops typing. So
   * little is lost if the app is killed.
   */
  change(): void {
    this.timer ??= setTimeout(() => this.write(), Math.max(0, this.nextWriteMs - performance.now()))
  }

  write(): void {
    clearTimeout(this.timer)
    this.timer = undefined
    this.nextWriteMs = performance.now() + writePauseMs
    if (this.isThrownAway) return
    void this.storage.put(this.key, this.read())
    this.known = this.storage.getString(this.key)
  }

  throwAway(): void {
    this.isThrownAway = true
    void this.storage.remove(this.key)
  }

  dispose(): void {
    this.stopListening()
    this.writeChanges()
  }

  private writeChanges(): void {
    if (this.timer !== undefined) this.write()
  }
}

const withDates = ({ matchList, ...draft }: TopicDraft): TopicDraft => ({
  ...draft,
  matchList: matchList?.map(({ match, ...pick }) => ({
    ...pick,
    match: { ...match, matchTime: match.matchTime && new Date(match.matchTime) },
  })),
})
