/**
 * The paths of the servers' own web pages. Join them to the base URL of a host type with `getMarkUri` or `fillWith`,
 * because that URL may end in "/".
 */
export const OpenUrl = {
  caipPath: (kind: string, isDark: boolean): string =>
    `/cp/?app=1&fromkind=${kind}${isDark ? '&isDark=1' : ''}`,
  aiService: (): string => '/aiservice',
  prospectLinChangePath: (): string => 'news/Linchang',
  guessRulePath: (): string => '/match/rules',
  informationProtectionGuidelinesPath: (): string => '/account/privacy',
  registrationProtocolPath: (): string => '/match/statements',
  prospectArticlePath: (articleId: number, isFromChatRoom = false): string =>
    `/news/${articleId}.html${isFromChatRoom ? '?fromPage=1' : ''}`,
  prospectAuthorPath: (authorId: number): string => `/author/${authorId}.html`,
  /** The page on which experts write their articles. */
  prospectPublishPath: (): string => '/NewsPlus/PublishArticlePreview',
  forumTopicPublishContentRulePath: (): string => '/NewBallPub/BallPubRules2',
  forumTopicPublishForumRulePath: (): string => '/NewBallPub/BallPubRules',
  valueAddedServiceAgreementPath: (): string => '/account/uservalueagreement',
  risksAndDisclaimersPath: (): string => '/account/disclaimer',
  footballPlayerPath: (fileName: string): string => `/Image/player/${fileName}`,
  privacyPolicyPath: (): string => '/tool/personalprotection2',
  appCopyrightPath: (): string => '/files/txt/copyright.html',
  rechargePrivacyPath: (): string => '/pay/PayRules',
  cancelAccount: (): string => '/member/mycancell',
  thirdPartyInformationPath: (): string => '/account/ShareList',
}
