import type { Fault } from '#/platform/port.ts'

/** Lets journeys through the built app control the phone. Only a build for the local servers has this. */
export interface PlatformControl {
  /** Makes an operation of the port with this name go wrong. Without a fault, the operation works again. */
  disturb(port: string, operation: string, fault?: Fault): void
  /** Sends the app a push message that the phone doesn't show. */
  deliverMessage(data: Readonly<Record<string, unknown>>): void
  /** Lets the phone show a notification. When the user taps it, the app gets its data. */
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
  /**
   * The faults of operations that run at the start, by port and operation. A journey sets them before the page loads.
   */
  var platformFaults: Readonly<Record<string, Readonly<Record<string, Fault>>>> | undefined
}

export function offerControl(part: Partial<PlatformControl>): void {
  globalThis.platformControl = { ...globalThis.platformControl, ...part } as PlatformControl
}
