/*
 * Starts the analytics once, in the constructor, and chains each event to that start. Callers
 * don't wait for either, and a failure of the start or of an event ends in the logger.
 */
import { buildSettings } from '#/core/config/build_settings.ts'
import type { IUmengService } from '#/core/contract/umeng_service.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { analytics } from '#/platform/analytics.ts'

export class UmengService implements IUmengService {
  private readonly logger: ILogger
  private readonly ready: Promise<void>

  constructor(channel: string, logger: ILogger) {
    this.logger = logger
    this.ready = analytics.initialise(buildSettings.analyticsAppId, channel)
    // Without this handler, a start that fails before the first event would be an unhandled
    // rejection.
    this.ready.catch(() => {}) // The error is logged for each event.
  }

  addEvent(eventId: string, attributes: Readonly<Record<string, unknown>>): void {
    this.ready
      .then(() => analytics.addEvent(eventId, attributes))
      .catch((error) => this.logger.e('The event was not reported', error))
  }
}
