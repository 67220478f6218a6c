import type { Fault } from '#/platform/port.ts'

/** What journeys through the built app do with the phone. Only a build for the local servers has it. */
export interface PlatformControl {
  /** Disturbs an operation of the port with this name, or leaves it alone again without a fault. */
  disturb(port: string, operation: string, fault?: Fault): void
  /** A message for the app itself, which the phone doesn't show. */
  deliverMessage(data: Readonly<Record<string, unknown>>): void
  /** The phone shows a notification; a tap on it hands its data to the app. */
  showNotification(notification: {
    title: string
    text: string
    data: Readonly<Record<string, unknown>>
  }): Promise<void>
  tapNotification(data: Readonly<Record<string, unknown>>): void
  goToBackground(): Promise<void>
  returnToForeground(): void
}

declare global {
  var platformControl: PlatformControl | undefined
  /** By port and operation. A journey sets it before the page loads, to disturb what runs at the start. */
  var platformFaults: Readonly<Record<string, Readonly<Record<string, Fault>>>> | undefined
}

export function offerControl(part: Partial<PlatformControl>): void {
  globalThis.platformControl = { ...globalThis.platformControl, ...part } as PlatformControl
}
