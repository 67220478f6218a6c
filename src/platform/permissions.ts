import { registerPlugin } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export type Permission = 'notifications' | 'camera'

export interface PermissionsPort {
  isGranted(permission: Permission): Promise<boolean>
  /** Asks the user for the permission, unless they have decided before. Tells whether it is granted. */
  request(permission: Permission): Promise<boolean>
}

interface PermissionsPlugin {
  isGranted(options: { permission: Permission }): Promise<{ isGranted: boolean }>
  request(options: { permission: Permission }): Promise<{ isGranted: boolean }>
}

function onPhone(): PermissionsPort {
  const plugin = registerPlugin<PermissionsPlugin>('Permissions')
  return {
    isGranted: async (permission) => (await plugin.isGranted({ permission })).isGranted,
    request: async (permission) => (await plugin.request({ permission })).isGranted,
  }
}

const inBrowser = (): PermissionsPort => ({
  async isGranted(permission) {
    if (permission === 'notifications') return globalThis.Notification?.permission === 'granted'
    try {
      const status = await navigator.permissions.query({ name: 'camera' as PermissionName })
      return status.state === 'granted'
    } catch {
      return false // Some browsers don't tell whether the camera is allowed.
    }
  },
  async request(permission) {
    if (permission === 'notifications')
      return (await globalThis.Notification?.requestPermission()) === 'granted'
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ video: true })
      for (const track of stream.getTracks()) track.stop()
      return true
    } catch {
      return false
    }
  },
})

export const permissions = definePort<PermissionsPort>({
  name: 'permissions',
  phone: onPhone,
  browser: inBrowser,
  plugin: 'Permissions',
  // When the page opens the camera, the phone itself asks the user.
  withoutPlugin: inBrowser,
})
