import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import type { OpenSwitches } from '#/core/contract/open_control_model.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Moment } from '#/framework/vq/moment.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import { ContentLoader } from '#/framework/vq_rx_bloc/content_loader.ts'

export interface Question<M> {
  ask(language: LanguageType): Promise<Result<M>>
  /** The request is only sent while this switch is on. */
  readonly needs?: keyof OpenSwitches
  /** Every reply has all data. By default, what a reply lacks is taken from the reply before. */
  readonly isWhole?: boolean
}

/** One request of a match's analysis, with the last reply. */
export class AnalysisRequest<M extends object> implements IDispose {
  private readonly loader: ContentLoader<M | undefined, M>
  private readonly services: ObjectContainer
  private readonly question: Question<M>

  constructor(services: ObjectContainer, question: Question<M>, onState?: () => void) {
    this.services = services
    this.question = question
    this.loader = new ContentLoader<M | undefined, M>(undefined, onState)
  }

  get content() {
    return this.loader.content
  }

  get state() {
    return this.loader.emptyState
  }

  get progress() {
    return this.loader.progress
  }

  get lastAnswer(): Moment | undefined {
    return this.loader.lastAnswer
  }

  get isLoading(): boolean {
    return this.loader.isLoading
  }

  get isOpen(): boolean {
    const { needs } = this.question
    return !needs || this.services.getRequired(IAppConfigService).openControl.value[needs]
  }

  /** Sends the request. A load that is still running no longer counts. */
  readonly load = (): Promise<Result<M>> => {
    const { ask, isWhole } = this.question
    const language = this.services.getRequired(IAppService).languageType.value ?? LanguageType.mandarin
    return this.loader.load(
      () => ask(language),
      (reply) => (isWhole ? reply : withRest(reply, this.content.value)),
    )
  }

  dispose(): void {
    this.loader.dispose()
  }
}

const isAbsent = (value: unknown) => value === undefined || (Array.isArray(value) && value.length === 0)

function withRest<M extends object>(reply: M, before: M | undefined): M {
  const rest = Object.entries(before ?? {}).filter(([name]) => isAbsent(reply[name as keyof M]))
  return Object.assign(reply, Object.fromEntries(rest))
}
