import { definePort } from '#/platform/port.ts'

export interface VibrationPort {
  /** Once, for as long as the phone's own alerts do. */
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
