/*
 * Holds the state behind the topic page and carries out what the user does there: liking,
 * following the author, and paying for the hidden part or for a promotion. The bloc doesn't edit
 * the topic after an action but loads it again, and the page gets the new object through
 * `content`. Both purchases run through `pay`, which marks the topic as paid before it reloads.
 * Likes and follows return their result to the caller, while failed reloads and failed offers are
 * emitted by `failed`.
 */
import type { IAppService } from '#/core/contract/app_service.ts'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { IPaymentService, Payment, PayOutcome } from '#/core/contract/payment_service.ts'
import type { HttpResult } from '#/core/http/http_result.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { promotionTexts } from '#/forum/intl/promotion_texts.ts'
import type { ForumConfigModel } from '#/forum/model/forum_config_model.ts'
import type { TopicDetailModel } from '#/forum/model/topic_detail_model.ts'
import type { IForumConfigService } from '#/forum/service/forum_config_service.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { AuthorContentBloc } from '#/post/bloc/author_content_bloc.ts'
import type { IPostService } from '#/post/service/post_service.ts'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'

interface Services {
  forumService: IForumRemoteService
  postService: IPostService
  paymentService: IPaymentService
  configService: IForumConfigService
  currentUser: ICurrentUserService
  followUserService: IFollowUserService
  appService: IAppService
}

/** The current price of a promotion, and when it would begin. */
export interface PromotionOffer {
  readonly config: ForumConfigModel
  /**
   * Undefined if the time couldn't be loaded; the promotion is offered all the same.
   */
  readonly beginTime?: Date
}

export interface PromotionQuestions {
  /** Resolves to undefined if the author cancels. */
  chooseHours(offer: PromotionOffer): Promise<number | undefined>
  onRefused(reply: HttpResult): void
}

/** A topic as the current user may see it. What this user has opened is removed when another one logs in. */
export class TopicDetailBloc extends AuthorContentBloc<TopicDetailModel, IForumRemoteService> {
  readonly topicId: number
  /** Emits failures that happen while a topic is on the screen. */
  readonly failed = new EventSubject<unknown>()
  /**
   * The topic as it was when the user paid for it, or may have paid. While the page still shows this object, it must
   * not sell anything of it again.
   */
  readonly paidTopic = new ValueSubject<TopicDetailModel | undefined>(undefined)
  private readonly services: Services

  constructor(topicId: number, services: Services) {
    super(services.forumService, services.currentUser, services.followUserService)
    this.topicId = topicId
    this.services = services
  }

  reload(): Promise<Result<TopicDetailModel>> {
    return this.load((error) => this.failed.next(error))
  }

  /**
   * Returns without waiting for the reload, so the caller can show the result while the topic is
   * still loading.
   */
  async likeTopic(): Promise<Result> {
    const result = await this.services.postService.like(this.topicId)
    if (result instanceof Success) void this.reload()
    return result
  }

  /**
   * Starts no reload itself. That is up to `onFollowed`, which knows whether a follow opens this
   * topic.
   */
  async followAuthor(userId: number): Promise<Result> {
    const { postService, followUserService } = this.services
    const result = await postService.followUser(userId, true)
    if (result instanceof Success)
      followUserService.setFollowUser({ userId, kind: FollowedUserType.forum, isFollowed: true })
    return result
  }

  /** Pays for the hidden part. */
  async unlockTopic({ yuanbao }: TopicDetailModel): Promise<void> {
    await this.pay({
      what: `topic ${this.topicId}`,
      coupon: { project: CouponProject.forum, fun: CouponFun.query, id: this.topicId, yuanbao },
      // `choice` is asserted because this payment names a coupon. The payment for a promotion
      // names none, and its `send` ignores the choice.
      send: (choice) => this.services.forumService.unlockTopic(this.topicId, choice!),
    })
  }

  async promoteTopic(questions: PromotionQuestions): Promise<void> {
    const { forumService, configService } = this.services
    // Both values belong to one attempt. `confirm` sets them and the other callbacks read them, so
    // they mean nothing until `confirm` has resolved to true. At 20 an hour, 3 hours make a
    // `price` of 60.
    let hours = 0
    let price = 0
    const priceOf = ({ themeTopYuanbao }: ForumConfigModel) => themeTopYuanbao * hours
    const kind = await this.pay({
      what: `promotion ${this.topicId}`,
      which: () => `${hours}${currentTexts(promotionTexts).forumHours}`,
      confirm: async () => {
        // The result may be neither a Failure nor a Success; the payment then stops without a
        // message.
        const offer = await showLoadingUnlessLeft(this.getPromotionOffer())
        if (offer instanceof Failure) this.failed.next(offer)
        if (!(offer instanceof Success)) return false
        // Cancelling counts as 0 hours, which stops the payment below.
        hours = (await questions.chooseHours(offer.data)) ?? 0
        price = priceOf(offer.data.config)
        return hours > 0
      },
      price: () => price,
      // Loads the settings once more after the author has chosen, and prices the same hours. If
      // the rate has risen from 20 to 30, 3 hours give 90 here against the agreed 60.
      loadPrice: async () => {
        const config = await configService.load()
        return config instanceof Failure ? config : new Success(priceOf(config.data))
      },
      send: () => forumService.promoteTopic(this.topicId, hours),
      onRefused: questions.onRefused,
    })
    // Starts from the beginning, with a new offer and 0 hours, so that the author has to agree to
    // the new price.
    if (kind === 'changed') await this.promoteTopic(questions)
  }

  /**
   * Disposes of the post service as well, although it was handed in: its life ends with this bloc.
   */
  override dispose(): void {
    super.dispose()
    this.services.postService.dispose()
    this.failed.close()
    this.paidTopic.close()
  }

  /**
   * The language must be known before the first load, as its value is asserted and not checked.
   */
  protected fetch() {
    const { forumService, appService } = this.services
    return forumService.getTopicDetail(this.topicId, appService.languageType.value!)
  }

  protected override onFollowed({ freeViewType }: TopicDetailModel): void {
    if (freeViewType === FreeTopicViewType.follow) void this.reload()
  }

  protected authorsIn({ author }: TopicDetailModel) {
    return [author]
  }

  protected override get isForAll(): boolean {
    return false
  }

  private async pay(payment: Payment): Promise<PayOutcome['kind']> {
    const { kind } = await this.services.paymentService.pay(payment)
    // An unknown outcome is treated like a payment, since the money may be gone.
    const isSent = kind === 'paid' || kind === 'unknown'
    // This has to come before the reload, which puts another object into `content`. Marked
    // afterwards, the new topic would be barred from sale, and the old one would have stayed for
    // sale during the load.
    if (isSent) this.paidTopic.next(this.content.value)
    // After a login the topic is being loaded already.
    if (isSent || kind === 'refused') await this.reload()
    return kind
  }

  /**
   * Loads the settings again. Those from the start of the app may be days old, and the request to promote names no
   * price.
   */
  private async getPromotionOffer(): Promise<Result<PromotionOffer>> {
    const { configService, forumService } = this.services
    // Both requests run at once. Only a failure of the settings ends the offer, because there is
    // no price without them.
    const [config, beginTime] = await Promise.all([
      configService.load(),
      forumService.getPromoteTopicBeginTime(),
    ])
    if (config instanceof Failure) return config
    return new Success({
      config: config.data,
      beginTime: beginTime instanceof Success ? beginTime.data : undefined,
    })
  }
}
