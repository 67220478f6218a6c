import { KeepAwake } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface WakeLockPort {
  /** While this is enabled and the app is in the foreground, the phone doesn't switch the screen off. */
  setEnabled(isEnabled: boolean): Promise<void>
}

const onPhone = (): WakeLockPort => ({
  setEnabled: (isEnabled) => (isEnabled ? KeepAwake.keepAwake() : KeepAwake.allowSleep()),
})

function inBrowser(): WakeLockPort {
  let isWanted = false
  let lock: Promise<WakeLockSentinel> | undefined

  async function apply() {
    // Browsers only give the lock to pages with HTTPS. They take it back when the page is hidden.
    if (!navigator.wakeLock || document.hidden) return
    const former = lock
    lock = isWanted ? navigator.wakeLock.request('screen') : undefined
    await (await former?.catch(() => undefined))?.release()
    await lock
  }
  document.addEventListener('visibilitychange', () => void apply().catch(() => {}))

  return {
    setEnabled(isEnabled) {
      isWanted = isEnabled
      return apply()
    },
  }
}

export const wakeLock = definePort<WakeLockPort>({ name: 'wakeLock', phone: onPhone, browser: inBrowser })
