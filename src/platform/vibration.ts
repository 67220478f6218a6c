import { Haptics } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface VibrationPort {
  /** Vibrates once, about as long as for the phone's own alerts. */
  vibrate(): Promise<void>
}

const alertMs = 500

export const vibration = definePort<VibrationPort>({
  name: 'vibration',
  phone: () => ({ vibrate: () => Haptics.vibrate({ duration: alertMs }) }),
  browser: () => ({
    async vibrate() {
      navigator.vibrate?.(alertMs)
    },
  }),
})
