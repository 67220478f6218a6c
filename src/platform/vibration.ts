import { definePort } from '#/platform/port.ts'

export interface VibrationPort {
  /** Vibrates once, about as long as for the phone's own alerts. */
  vibrate(): Promise<void>
}

const alertMs = 500

const byNavigator = (): VibrationPort => ({
  async vibrate() {
    navigator.vibrate?.(alertMs)
  },
})

export const vibration = definePort<VibrationPort>({
  name: 'vibration',
  phone: byNavigator,
  browser: byNavigator,
})
