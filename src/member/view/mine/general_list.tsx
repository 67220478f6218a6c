/*
 * Lists the settings and links that don't depend on a login, and adapts them to the channel the
 * app was built for. Most rows open a page or call a service directly. The theme and update rows
 * are components of their own, so their subscriptions redraw just them. The user is optional and
 * supplies only the count beside the feedback row.
 */
import type { User } from '#/account/model/user.ts'
import { buildSettings } from '#/core/config/build_settings.ts'
import { OpenUrl } from '#/core/config/open_url.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { ISettingManager } from '#/core/contract/setting_manager.ts'
import { IShare } from '#/core/contract/share.ts'
import { IVersionManager } from '#/core/contract/version_manager.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { themeModes } from '#/core/type/theme_mode.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { mineTexts } from '#/member/intl/mine_texts.ts'
import { preferenceTexts } from '#/member/intl/preference_texts.ts'
import { MyBlacklist } from '#/member/routes.ts'
import { Feedback } from '#/pages/member.ts'
import { Web } from '#/pages/web.ts'
import { RedDotNumWidget } from '#/ui/view/red_dot_num_widget.tsx'
import { LanguageCell } from '#/ui/view/setting/phone_cells.tsx'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import styles from './general_list.module.css'

/**
 * Only the first two are offered for choice. Crown still gets a title, the same one as mandarin.
 */
const { mandarin, cantonese, crown } = LanguageType

/**
 * The entries for everybody, logged in or not. The large app stores forbid some of them in their builds, and demand a
 * list of blocked users.
 */
export function GeneralList({ user }: { user?: User }) {
  const texts = useTexts(mineTexts)
  const router = useRouter()
  const prompt = usePrompt()
  const appService = useService(IAppService)
  const settingManager = useService(ISettingManager)
  const share = useService(IShare)
  // Decides between two sets of rows. In these builds the blacklist appears, and the rows for
  // updates and sharing are left out. Elsewhere it is the other way round, except that the Oppo
  // channel has the update row but no sharing.
  const isFromGreatShop = appService.isGooglePlayChannel() || appService.isAppStoreChannel()

  async function clearCache() {
    // Has to be read before the cleaning, as the same property gives the new size afterwards.
    const before = settingManager.appCacheSizeBytes
    await settingManager.cleanAppCache()
    // Reports what was really freed and not the former size, because something may remain. With
    // 5,000,000 bytes before and 1,000,000 after, the text is made from 4,000,000.
    const freed = settingManager.getAppCacheSizeText(before - settingManager.appCacheSizeBytes)
    prompt.show(texts.meMineMainCleanAppCacheSuccess(freed))
  }
  // The feedback count is undefined for a guest and is passed on like that. Sharing needs two
  // conditions: a channel that is neither of the large stores nor Oppo.
  return (
    <section className={styles.list}>
      <ThemeRow />
      <LanguageCell
        offered={[mandarin, cantonese]}
        titles={{
          [mandarin]: texts.languageSimplified,
          [cantonese]: texts.languageTraditional,
          [crown]: texts.languageSimplified,
        }}
      />
      <SettingRow title={texts.meMineMainItemFeedback} onTap={() => void router.navigate(new Feedback())}>
        <RedDotNumWidget count={user?.feedbackNum} />
      </SettingRow>
      {!isFromGreatShop && <UpdateRow />}
      {isFromGreatShop && (
        <SettingRow
          title={texts.meMineMainItemMyBlacklist}
          onTap={() => void router.navigate(new MyBlacklist())}
        />
      )}
      {!isFromGreatShop && !appService.isOppoMarketChannel() && (
        <SettingRow
          title={texts.meMineMainItemShare}
          onTap={() => void share.shareLink(buildSettings.promotionUrl, texts.meMineMainShareContent)}
        />
      )}
      <SettingRow title={texts.meMineMainItemClearCache} onTap={() => void clearCache()} />
      <SettingRow
        title={texts.meMineMainItemAbout}
        onTap={() => void router.navigate(new Web({ url: OpenUrl.appCopyrightPath() }))}
      />
    </section>
  )
}

/**
 * Lets the user choose the theme in place, without opening a page. A choice goes to the appearance
 * service, and the selected segment comes from its subject, so the row keeps no state of its own
 * and also follows changes made elsewhere.
 */
function ThemeRow() {
  const texts = useTexts(preferenceTexts)
  const appearance = useService(IAppearanceService)
  // Keyed by the theme mode, because titleBuilder looks the titles up with it. A mode added to
  // themeModes needs a title here too.
  const titles = {
    system: texts.meFollowSystem,
    light: texts.meThemeModeLight,
    dark: texts.meThemeModeDark,
  }
  return (
    <SettingRow title={texts.meAppearance}>
      <SegmentedControl
        className={styles.theme}
        label={texts.meAppearance}
        segments={themeModes}
        value={useSubject(appearance.themeMode)}
        onChanged={(mode) => appearance.setThemeMode(mode)}
        titleBuilder={(mode) => titles[mode]}
      />
    </SettingRow>
  )
}

/**
 * Checks for a new version on a tap, and shows a mark while the version manager's subject says so.
 * The subscription makes the mark appear or vanish without a reload of the list.
 */
function UpdateRow() {
  const texts = useTexts(mineTexts)
  const prompt = usePrompt()
  const versionManager = useService(IVersionManager)
  const hasNews = useSubject(versionManager.showUpdateRedPoint)

  function check() {
    void versionManager.checkVersion({
      forceShowVersionDialog: true,
      // Without this message, a tap that finds nothing new would seem to do nothing.
      onNoNewVersion: () => prompt.show(texts.meAppNoNewVersionTips),
    })
    // Recorded for each tap, without waiting for the check, so the number of events says nothing
    // about updates found.
    UmengEventHelper.addEvent(UmengEventType.mineCheckUpdate)
  }
  return (
    <SettingRow title={texts.meMineMainItemUpdate} onTap={check}>
      {hasNews && <i className={styles.news} />}
    </SettingRow>
  )
}
