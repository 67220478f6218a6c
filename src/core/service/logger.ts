/*
 * Sends d to console.debug and e to console.error, checking the build setting at each call.
 */
import { buildSettings } from '#/core/config/build_settings.ts'
import type { ILogger } from '#/framework/vq/logger.ts'

/** Writes to the console, but only in development builds. */
export class Logger implements ILogger {
  d(message: unknown): void {
    if (buildSettings.isDevelopment) console.debug(message)
  }

  e(message: unknown, error?: unknown): void {
    if (!buildSettings.isDevelopment) return
    // Passing an undefined error along would print the word undefined after the message.
    if (error === undefined) console.error(message)
    else console.error(message, error)
  }
}
