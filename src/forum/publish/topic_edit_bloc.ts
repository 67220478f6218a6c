import type { TopicEditModel } from '#/forum/model/topic_detail_model.ts'
import { DraftKeeper, type TopicDraft } from '#/forum/publish/draft/topic_draft.ts'
import { isBlankHtml, plainTextOf } from '#/forum/publish/editor/topic_html.ts'
import { TopicTexts } from '#/forum/publish/topic_texts.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { dataOrThrow, type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

/** A published topic, together with the author's changes. */
export interface EditedTopic {
  readonly model: TopicEditModel
  /** The hidden part as plain text. It comes as HTML, but the author writes plain text. */
  readonly plainContent: string
  readonly texts: TopicTexts
}

/** Changes one of the user's own topics. Parts that the user doesn't touch are sent as they came. */
export class TopicEditBloc extends RxContentBloc<EditedTopic> {
  private readonly topicId: number
  private readonly service: IForumRemoteService
  private readonly draft: DraftKeeper

  constructor(userId: number, topicId: number, service: IForumRemoteService, storage: IStorage) {
    super()
    this.topicId = topicId
    this.service = service
    this.draft = new DraftKeeper(storage, userId, topicId, () => this.changes)
  }

  protected async getContentData(): Promise<EditedTopic> {
    const model = dataOrThrow(await this.service.getTopicEdit(this.topicId))
    const plainContent = plainTextOf(model.content ?? '')
    const start = { title: model.title, openContent: model.publicContent, content: plainContent }
    return {
      model,
      plainContent,
      texts: new TopicTexts({ ...start, ...this.draft.stored }, () => this.draft.change()),
    }
  }

  uploadImage(picture: File): Promise<Result<string>> {
    return this.service.uploadTopicImage(picture)
  }

  get hasChanges(): boolean {
    return Object.keys(this.changes).length > 0
  }

  /** Finds what the user still has to do before the change can be sent. Returns the name of the text that says so. */
  findMissing() {
    const { model, texts } = this.content.value!
    if (texts.title.value.trim() === '') return 'forumPublishTopicTitleTips'
    if (isBlankHtml(texts.openContent.value.html)) return 'forumPublishTopicOpenContentTips'
    const hasHiddenPart = model.content !== undefined
    if (hasHiddenPart && texts.content.value.trim() === '') return 'forumPublishTopicContentTips'
    return texts.isAgreeRule.value ? undefined : 'forumPublishContentNotAgreeRuleTips'
  }

  async submit(): Promise<Result> {
    const { model } = this.content.value!
    const { title, openContent, content } = this.changes
    const result = await this.service.editTopic(this.topicId, {
      title: title ?? model.title,
      publicContent: openContent ?? model.publicContent,
      content: content ?? model.content,
    })
    if (result instanceof Success) this.draft.throwAway()
    return result
  }

  throwAway(): void {
    this.draft.throwAway()
  }

  override dispose(): void {
    this.draft.dispose()
    super.dispose()
    this.service.dispose()
  }

  private get changes(): Pick<TopicDraft, 'title' | 'openContent' | 'content'> {
    if (!this.content.value) return {}
    const { model, plainContent, texts } = this.content.value
    const now = {
      title: texts.title.value,
      openContent: texts.openContent.value.html,
      content: texts.content.value,
    }
    return {
      ...(now.title !== model.title && { title: now.title }),
      ...(now.openContent !== model.publicContent && { openContent: now.openContent }),
      ...(now.content !== plainContent && { content: now.content }),
    }
  }
}
