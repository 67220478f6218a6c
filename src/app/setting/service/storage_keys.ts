import { storageKeys } from '#/core/storage/storage_keys.ts'

export const LocalStorageKey = storageKeys('Setting', {
  isAutomaticLockScreen: 'isAutomaticLockScreen',
  httpProxy: 'httpProxy',
  isUseSystemHttpProxy: 'isUseSystemHttpProxy',
  isForceHttp: 'isForceHttp',
})
