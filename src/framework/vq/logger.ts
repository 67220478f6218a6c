/*
 * Declares the interface for logging and the key that finds its service.
 */
import { serviceKey } from '#/framework/vq/object_container.ts'

export interface ILogger {
  /** Debug. */
  d(message: unknown): void
  /** Error. */
  e(message: unknown, error?: unknown): void
}
export const ILogger = serviceKey<ILogger>('vq.ILogger')
