export const LocalStorageKey = {
  isOpenSet: 'isUnlimitedSet',
  appInstallTime: 'appInstallTime',
  adDisplayedTime: 'Config.adDisplayedTime',
  adDisplayedCount: 'Config.adDisplayedCount',
  // Spelt like this on every phone.
  updateSetting: 'Config.updteSetting',
  openControl: 'Config.openControl',
  todayFollowingMatches: 'Config.todayFollowingMatches',
  isProfessionalToggleTold: 'Config.isProfessionalToggleTold',
}
