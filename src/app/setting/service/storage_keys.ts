/**
 * Stored values are found by these strings, so renaming one loses them.
 */
export const LocalStorageKey = {
  isAutomaticLockScreen: 'Setting.isAutomaticLockScreen',
  httpProxy: 'Setting.httpProxy',
  isUseSystemHttpProxy: 'Setting.isUseSystemHttpProxy',
  isForceHttp: 'Setting.isForceHttp',
}
