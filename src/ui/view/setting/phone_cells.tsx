import { useEffect, useState } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { ISettingManager } from '#/core/contract/setting_manager.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { appSettings } from '#/platform/app_settings.ts'
import { phoneSettingTexts } from '#/ui/intl/phone_setting_texts.ts'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import { SwitchRow } from '#/ui/view_kit/setting/switch_row.tsx'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'

/* Settings of the phone and of the whole app. Several areas offer them beside their own settings. */

/** Opens the phone's own settings for the app's notifications. */
export function PushSettingCell() {
  const texts = useTexts(phoneSettingTexts)
  return (
    <SettingRow
      title={texts.maScSettingLabelPushSetting}
      onTap={() => void appSettings.openNotifications()}
    />
  )
}

interface LanguageCellProps {
  offered: readonly LanguageType[]
  /** The names of the languages that are offered here. */
  titles: { readonly [Type in LanguageType]?: string }
}

export function LanguageCell({ offered, titles }: LanguageCellProps) {
  const texts = useTexts(phoneSettingTexts)
  const language = useSubject(useService(IAppService).languageType)
  const appearance = useService(IAppearanceService)

  async function choose() {
    const items = offered.map((type) => ({
      title: titles[type]!,
      value: type,
      isSelected: type === language,
    }))
    const chosen = await showGenerallyBottomModalPopup(items)
    if (chosen !== undefined) appearance.setLanguageMode(chosen)
  }
  return (
    <SettingRow title={texts.maScSettingLabelLanguage} onTap={choose}>
      {language !== undefined && titles[language]}
    </SettingRow>
  )
}

/** The switch that keeps the screen lit while the app is open. */
export function LockScreenCell() {
  const texts = useTexts(phoneSettingTexts)
  const [isAutomatic, change] = useAutomaticLockScreen()
  return (
    <SwitchRow
      title={texts.maScSettingLabelDisableAutoLockScreen}
      value={!isAutomatic}
      onChanged={(isLit) => void change(!isLit)}
    />
  )
}

/** The same setting as `LockScreenCell` with the opposite meaning: the switch lets the screen go dark. */
export function AutomaticLockScreenCell({ title }: { title: string }) {
  const [isAutomatic, change] = useAutomaticLockScreen()
  return <SwitchRow title={title} value={isAutomatic} onChanged={(value) => void change(value)} />
}

function useAutomaticLockScreen(): [boolean, (isAutomatic: boolean) => Promise<void>] {
  const manager = useService(ISettingManager)
  const logger = useService(ILogger)
  const [isAutomatic, setIsAutomatic] = useState(manager.isAutomaticLockScreen)
  // Another page may have changed the setting.
  const isVisible = useIsPageVisible()
  useEffect(() => {
    if (isVisible) setIsAutomatic(manager.isAutomaticLockScreen)
  }, [isVisible, manager])

  async function change(wanted: boolean) {
    try {
      await manager.automaticLockScreenToggle(wanted)
      setIsAutomatic(wanted)
    } catch (error) {
      logger.e('The phone does not let the screen stay lit', error)
    }
  }
  return [isAutomatic, change]
}
