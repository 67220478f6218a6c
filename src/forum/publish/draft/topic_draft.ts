import type { MatchInfoModel } from '#/forum/model/match_info_model.ts'
import type { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'

/** What somebody has written, chosen or changed. */
export interface TopicDraft {
  readonly title?: string
  /** HTML. */
  readonly openContent?: string
  readonly content?: string
  readonly matchList?: readonly MatchInfoModel[]
  /** Absent while it is that of the settings. */
  readonly price?: number
  readonly freeTopicViewType?: FreeTopicViewType
  readonly pubId?: number
  /** It was sent, and nobody knows whether it has been published. */
  readonly isUnanswered?: boolean
}

/** To write a long text for each letter would take too long. */
const writePauseMs = 500

/**
 * Keeps a draft on the phone until it is published or thrown away: one for each user and topic. New topics, which have no
 * id yet, share one.
 */
export class DraftKeeper implements IDispose {
  private readonly storage: IStorage
  private readonly key: string
  private readonly read: () => TopicDraft
  private readonly stopListening: () => void
  private timer: ReturnType<typeof setTimeout> | undefined
  private nextWriteMs = 0
  private isThrownAway = false
  /** As it was last read or written here. */
  private known: string | undefined

  /** `read` is asked for what has to be kept whenever it is written. */
  constructor(storage: IStorage, userId: number, topicId: number | undefined, read: () => TopicDraft) {
    this.storage = storage
    this.key = ['Forum.topicDraft', userId, topicId ?? 'new'].join('.')
    this.read = read
    this.known = storage.getString(this.key)
    // The phone may end the app there without another word.
    this.stopListening = lifeCycle.onStateChange((state) => {
      if (state !== 'resumed') this.writeChanges()
    })
  }

  get stored(): TopicDraft {
    return this.storage.get(this.key, (json) => withDates(json as TopicDraft)) ?? {}
  }

  /** Another page has written or thrown away the same draft since. */
  get isOutdated(): boolean {
    return !this.isThrownAway && this.storage.getString(this.key) !== this.known
  }

  /** Something has changed. Also who types without a rest loses no more than a pause when the app is killed. */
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
