import { storageKeys } from '#/core/storage/storage_keys.ts'

export const LocalStorageKey = storageKeys('Config', {
  isOpenSet: 'compatible_isUnlimitedSet',
  appInstallTime: 'compatible_appInstallTime',
  adDisplayedTime: 'adDisplayedTime',
  adDisplayedCount: 'adDisplayedCount',
  // Spelt like this on every phone.
  updateSetting: 'updteSetting',
  openControl: 'openControl',
  todayFollowingMatches: 'todayFollowingMatches',
  isProfessionalToggleTold: 'isProfessionalToggleTold',
})
