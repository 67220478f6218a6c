export const LocalStorageKey = {
  isOpenSet: 'isUnlimitedSet',
  appInstallTime: 'appInstallTime',
  adDisplayedTime: 'Config.adDisplayedTime',
  adDisplayedCount: 'Config.adDisplayedCount',
  // The misspelt key must stay, because phones have stored the settings under it.
  updateSetting: 'Config.updteSetting',
  openControl: 'Config.openControl',
  todayFollowingMatches: 'Config.todayFollowingMatches',
  isProfessionalToggleTold: 'Config.isProfessionalToggleTold',
}
