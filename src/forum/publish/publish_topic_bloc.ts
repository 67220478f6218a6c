import type { Subscription } from 'rxjs'
import { isRefusal } from '#/core/http/to_result.ts'
import type { ForumConfigModel } from '#/forum/model/forum_config_model.ts'
import {
  chosenLineOf,
  type MatchInfoModel,
  type PublishTopicMatchModel,
} from '#/forum/model/match_info_model.ts'
import type { BallPubModel } from '#/forum/model/topic_models.ts'
import { DraftKeeper } from '#/forum/publish/draft/topic_draft.ts'
import { isBlankHtml } from '#/forum/publish/editor/topic_html.ts'
import { TopicTexts } from '#/forum/publish/topic_texts.ts'
import type { IForumConfigService } from '#/forum/service/forum_config_service.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { isOffline } from '#/platform/http.ts'

const isRuleReadKey = 'isReadedForumPublishTopicRule'

/** A new topic. Everything that the user enters is kept on the phone until it is published or thrown away. */
export class PublishTopicBloc implements IDispose {
  readonly texts: TopicTexts
  readonly matchList: SeededSubject<readonly MatchInfoModel[]>
  /** What readers have to do to open the hidden part of a free topic. */
  readonly freeTopicViewType: SeededSubject<FreeTopicViewType>
  /** The price in coins. Below 1 the topic is free. It comes from the settings until the user chooses one. */
  readonly price: SeededSubject<number>
  readonly selectedBallPubId: SeededSubject<number | undefined>
  /** The boards that the user may write to. */
  readonly ballPubList = new ValueSubject<readonly BallPubModel[]>()
  /** How many more topics the user may publish. Has no value if there is no limit. */
  readonly leftTopicCount = new ValueSubject<number>()
  readonly forumConfig: ValueSubject<ForumConfigModel>
  /** Whether the topic was sent without an answer. It may have been published. */
  isUnanswered: boolean

  private readonly configService: IForumConfigService
  private readonly service: IForumRemoteService
  private readonly storage: IStorage
  private readonly draft: DraftKeeper
  private readonly settings: Subscription
  private isPriceChosen: boolean

  /** `ballPubId` is the board on whose page the user has tapped the button to publish. */
  constructor(
    userId: number,
    ballPubId: number | undefined,
    configService: IForumConfigService,
    service: IForumRemoteService,
    storage: IStorage,
  ) {
    this.configService = configService
    this.forumConfig = configService.forumConfig
    this.service = service
    this.storage = storage
    this.draft = new DraftKeeper(storage, userId, undefined, () => this.toDraft())
    const { stored } = this.draft
    const changed = () => this.draft.change()
    this.texts = new TopicTexts(stored, changed)
    this.matchList = new ValueSubject(stored.matchList ?? [], changed)
    this.freeTopicViewType = new ValueSubject(stored.freeTopicViewType ?? FreeTopicViewType.unlimit, changed)
    this.selectedBallPubId = new ValueSubject(ballPubId ?? stored.pubId, changed)
    this.isPriceChosen = stored.price !== undefined
    this.price = new ValueSubject(stored.price ?? 0)
    this.isUnanswered = stored.isUnanswered ?? false
    this.settings = this.forumConfig.subscribe(({ themePayNumbers }) => {
      if (!this.isPriceChosen) this.price.next(themePayNumbers[0] ?? 0)
    })
  }

  setPrice(price: number): void {
    this.isPriceChosen = true
    this.price.next(price)
    this.draft.change()
  }

  /**
   * When a free topic gets its first pick, readers have to like it to see the hidden part. Without picks there can't be
   * such a condition.
   */
  setMatchList(matches: readonly MatchInfoModel[]): void {
    if (matches.length === 0) this.freeTopicViewType.next(FreeTopicViewType.unlimit)
    else if (this.matchList.value.length === 0) this.freeTopicViewType.next(FreeTopicViewType.like)
    this.matchList.next(matches)
  }

  /** Adds the pick. An earlier pick on the same match is replaced. */
  addPick(pick: MatchInfoModel): void {
    const isOld = ({ match }: MatchInfoModel) => match.scheduleId === pick.match.scheduleId
    const matches = this.matchList.value
    this.setMatchList(matches.some(isOld) ? matches.map((it) => (isOld(it) ? pick : it)) : [...matches, pick])
  }

  removePick(pick: MatchInfoModel): void {
    this.setMatchList(this.matchList.value.filter((it) => it !== pick))
  }

  loadConfig(): Promise<Result<unknown>> {
    return this.configService.load()
  }

  async loadBallPubList(): Promise<Result<unknown>> {
    if (this.ballPubList.value) return new Success()
    const result = await this.service.getPubList()
    if (result instanceof Failure) return result
    this.ballPubList.next(result.data)
    const isOffered = result.data.some(({ pubId }) => pubId === this.selectedBallPubId.value)
    if (!isOffered) this.selectedBallPubId.next(undefined)
    return result
  }

  async loadLeftTopicCount(): Promise<void> {
    const result = await this.service.getUserLeftPublishTopicCount()
    if (result instanceof Success && result.data >= 0) this.leftTopicCount.next(result.data)
  }

  uploadImage(picture: File): Promise<Result<string>> {
    return this.service.uploadTopicImage(picture)
  }

  get isReadedRule(): boolean {
    return this.storage.getBool(isRuleReadKey, false)
  }

  setIsReadedRule(): void {
    void this.storage.putBool(isRuleReadKey, true)
  }

  /** Whether readers have to do something to see a part of the topic. */
  get hasHiddenPart(): boolean {
    return this.price.value >= 1 || this.freeTopicViewType.value !== FreeTopicViewType.unlimit
  }

  /** Whether the user has entered anything that would be lost. */
  get hasInput(): boolean {
    const { title, openContent, content } = this.texts
    return (
      this.matchList.value.length > 0 ||
      title.value.trim() !== '' ||
      !isBlankHtml(openContent.value.html) ||
      (this.hasHiddenPart && content.value.trim() !== '')
    )
  }

  /**
   * Finds what the user still has to do before the topic can be published. Returns the name of the text that says so.
   */
  findMissing() {
    const { title, openContent, content, isAgreeRule } = this.texts
    const needsMatch = this.hasHiddenPart && this.forumConfig.value?.isNeedMatch
    if (needsMatch && this.matchList.value.length === 0) return 'forumPublishTopicSelectMatchHint'
    if (title.value.trim() === '') return 'forumPublishTopicTitleTips'
    if (isBlankHtml(openContent.value.html)) return 'forumPublishTopicOpenContentTips'
    if (this.hasHiddenPart && content.value.trim() === '') return 'forumPublishTopicContentTips'
    if (this.selectedBallPubId.value === undefined) return 'forumPublishTopicSelectPlateTips'
    if (!isAgreeRule.value) return 'forumPublishContentNotAgreeRuleTips'
    return undefined
  }

  async publishTopic(): Promise<Result> {
    const { title, openContent, content } = this.texts
    const isFree = this.price.value < 1
    const wasUnanswered = this.isUnanswered
    const wasOffline = isOffline()
    // Stored before the request, because the app may be closed while the user waits for the answer.
    this.isUnanswered = true
    this.draft.write()
    const result = await this.service.publishTopic({
      sportsType: this.matchList.value[0]?.match.sportsType,
      pubId: this.selectedBallPubId.value!,
      title: title.value,
      publicContent: openContent.value.html,
      content: this.hasHiddenPart ? content.value : undefined,
      yuanbao: this.price.value,
      viewType: isFree ? this.freeTopicViewType.value : FreeTopicViewType.unlimit,
      picks: this.matchList.value.flatMap(toPick),
    })
    if (result instanceof Failure && !isRefusal(result)) {
      // Without a network, the topic never left the phone. The user can simply try again.
      if (wasOffline && isOffline()) {
        this.isUnanswered = wasUnanswered
        this.draft.write()
      }
      return result
    }
    this.isUnanswered = false
    if (result instanceof Success) this.draft.throwAway()
    else this.draft.write()
    return result
  }

  /** Whether the same draft was continued, published or thrown away on another page. */
  get isOutdated(): boolean {
    return this.draft.isOutdated
  }

  throwAway(): void {
    this.draft.throwAway()
  }

  dispose(): void {
    this.draft.dispose()
    this.settings.unsubscribe()
    this.service.dispose()
  }

  private toDraft() {
    return {
      title: this.texts.title.value,
      openContent: this.texts.openContent.value.html,
      content: this.texts.content.value,
      matchList: this.matchList.value,
      price: this.isPriceChosen ? this.price.value : undefined,
      freeTopicViewType: this.freeTopicViewType.value,
      pubId: this.selectedBallPubId.value,
      isUnanswered: this.isUnanswered,
    }
  }
}

function toPick(pick: MatchInfoModel): PublishTopicMatchModel[] {
  const line = chosenLineOf(pick)
  if (!line) return []
  return [{ ...line, scheduleId: pick.match.scheduleId, optionIndex: line.optionIndex! }]
}
