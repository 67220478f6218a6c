/*
 * Maps the member package's routes to their screens. Each screen is wrapped so that its module is
 * imported by a function call and not together with this table. The table then joins each route
 * with a screen through one of three helpers, and spreads the results into one object. Several
 * login routes share a screen.
 */
import { userRoute } from '#/account/view/user_route.tsx'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import {
  AccountLogin,
  ELogin,
  ForgetPassword,
  MyBlacklist,
  MyFollow,
  PersonalFile,
  PreferenceSetting,
  QQLogin,
  QrCodeScanner,
  ScanLoginConfirm,
  VisitorLogin,
  WechatLogin,
  WeiboLogin,
} from '#/member/routes.ts'
import {
  BindPhone,
  Feedback,
  IdentifyVerification,
  Login,
  MineMain,
  MyPublish,
  Report,
} from '#/pages/member.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'

/**
 * Serves two routes, Login and ELogin, and gets no props that would tell them apart.
 */
const LoginPage = lazyScreen(() =>
  import('#/member/view/login/login_page.tsx').then((file) => file.LoginPage),
)
const AccountLoginPage = lazyScreen(() =>
  import('#/member/view/login/account_login_page.tsx').then((file) => file.AccountLoginPage),
)
/**
 * One screen for four ways to log in. The routes below choose between them with the kind prop.
 */
const OtherLoginPage = lazyScreen(() =>
  import('#/member/view/login/other_login_page.tsx').then((file) => file.OtherLoginPage),
)
/**
 * The one screen that is added with partRoute.
 */
const MineMainPage = lazyScreen(() =>
  import('#/member/view/mine/mine_main_page.tsx').then((file) => file.MineMainPage),
)
const PersonalFilePage = lazyScreen(() =>
  import('#/member/view/personal_file/personal_file_page.tsx').then((file) => file.PersonalFilePage),
)
const BindPhonePage = lazyScreen(() =>
  import('#/member/view/phone_and_password/bind_phone_page.tsx').then((file) => file.BindPhonePage),
)
/**
 * Its route can carry a title, which is optional, so the screen has to cope without one.
 */
const ForgetPwdPage = lazyScreen(() =>
  import('#/member/view/phone_and_password/forget_pwd_page.tsx').then((file) => file.ForgetPwdPage),
)
/**
 * The import path has to stay a literal string here, as in the other entries, so that a bundler
 * can find the module and split it off. The callback then picks the named export, which has to
 * match the name in that module.
 */
const IdentifyVerificationPage = lazyScreen(() =>
  import('#/member/view/identity/identify_verification_page.tsx').then(
    (file) => file.IdentifyVerificationPage,
  ),
)
const FeedbackPage = lazyScreen(() =>
  import('#/member/view/feedback/feedback_page.tsx').then((file) => file.FeedbackPage),
)
const ReportPage = lazyScreen(() =>
  import('#/member/view/feedback/report_page.tsx').then((file) => file.ReportPage),
)
const MyFollowPage = lazyScreen(() =>
  import('#/member/view/users/my_follow_page.tsx').then((file) => file.MyFollowPage),
)
const MyBlacklistPage = lazyScreen(() =>
  import('#/member/view/users/my_blacklist_page.tsx').then((file) => file.MyBlacklistPage),
)
const MyPublishPage = lazyScreen(() =>
  import('#/member/view/publication/my_publish_page.tsx').then((file) => file.MyPublishPage),
)
const PreferenceSettingPage = lazyScreen(() =>
  import('#/member/view/preference/preference_setting_page.tsx').then((file) => file.PreferenceSettingPage),
)
/**
 * Its route is typed to return a string, the text of the scanned code. The prefix parameter is
 * required.
 */
const QrCodeScannerPage = lazyScreen(() =>
  import('#/member/view/scan_login/qr_code_scanner_page.tsx').then((file) => file.QrCodeScannerPage),
)
/**
 * Needs the ticket from its route, because without it there is no login to confirm.
 */
const ScanLoginConfirmPage = lazyScreen(() =>
  import('#/member/view/scan_login/scan_login_confirm_page.tsx').then((file) => file.ScanLoginConfirmPage),
)

/**
 * Spreading means that a later entry replaces an earlier one with the same key, without an error,
 * so page names have to be unique. A new page needs its definition, a lazy screen and an entry
 * here. The pages about the user's own account, such as PersonalFile, BindPhone and MyFollow, go
 * through userRoute. MyBlacklist goes through route, and BlacklistService likewise takes no user
 * id.
 */
export const memberRouter: RouteTable = {
  ...route(Login, LoginPage),
  ...route(ELogin, LoginPage),
  ...route(AccountLogin, AccountLoginPage),
  ...route(VisitorLogin, () => <OtherLoginPage kind="visitor" />),
  ...route(WechatLogin, () => <OtherLoginPage kind="wechat" />),
  ...route(QQLogin, () => <OtherLoginPage kind="qq" />),
  ...route(WeiboLogin, () => <OtherLoginPage kind="weibo" />),
  ...route(ForgetPassword, ForgetPwdPage),
  ...partRoute(MineMain, MineMainPage),
  ...userRoute(PersonalFile, PersonalFilePage),
  ...userRoute(BindPhone, BindPhonePage),
  ...userRoute(IdentifyVerification, IdentifyVerificationPage),
  ...route(Feedback, FeedbackPage),
  ...route(Report, ReportPage),
  ...route(PreferenceSetting, PreferenceSettingPage),
  ...userRoute(MyFollow, MyFollowPage),
  ...route(MyBlacklist, MyBlacklistPage),
  ...userRoute(MyPublish, MyPublishPage),
  ...route(QrCodeScanner, QrCodeScannerPage),
  ...userRoute(ScanLoginConfirm, ScanLoginConfirmPage),
}
