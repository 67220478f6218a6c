import { KeepAwake } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface WakeLockPort {
  /** While it is on, the screen stays lit as long as the app is in front. */
  setEnabled(isEnabled: boolean): Promise<void>
}

const onPhone = (): WakeLockPort => ({
  setEnabled: (isEnabled) => (isEnabled ? KeepAwake.keepAwake() : KeepAwake.allowSleep()),
})

function inBrowser(): WakeLockPort {
  let isWanted = false
  let lock: Promise<WakeLockSentinel> | undefined

  async function apply() {
    // Browsers give the lock to secure pages only, and take it back from a page that is out of sight.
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
