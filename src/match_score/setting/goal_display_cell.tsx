/*
 * Shows the current display mode in a row of the settings and opens a sheet to change it. The mode
 * is read from the given service and written back to it, so the cell has no state of its own and
 * follows changes made elsewhere.
 */
import type { ReactNode } from 'react'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { type LiveSettingService, settingGuideKey } from '#/match_score/setting/live_setting_service.ts'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'

interface Props {
  service: LiveSettingService
  title: string
  titleTail?: ReactNode
  simpleText: string
  dataText: string
  /**
   * Called after each choice, even if the mode is the same as before, but not if the sheet closes
   * without one.
   */
  onChosen?: (isProfessional: boolean) => void
}

/** The setting for simple rows or rows with odds. It is hidden if the servers don't offer this choice. */
export function GoalDisplayCell({ service, title, titleTail, simpleText, dataText, onChosen }: Props) {
  const appConfigService = useService(IAppConfigService)
  const storage = useService(IStorage)
  const { isOpenProfessionalToggleButton } = useOpenControl()
  const { isProfessional } = useSubject(service.settingController)
  // This has to stand below the hooks, because React needs the same hooks in each render, even if
  // the switch changes while the cell is mounted.
  if (!isOpenProfessionalToggleButton) return null

  async function choose() {
    const chosen = await showGenerallyBottomModalPopup([
      { title: simpleText, value: false, isSelected: !isProfessional },
      { title: dataText, value: true, isSelected: isProfessional },
    ])
    // Compared with `undefined` because `false` is a real choice, the one for simple rows.
    if (chosen === undefined) return
    service.setSetting({ isProfessional: chosen })
    // Stored for either choice. Nothing waits for the write, so the steps below run at once.
    void storage.putBool(settingGuideKey, true)
    if (chosen) appConfigService.setIsOpen()
    onChosen?.(chosen)
  }
  return (
    <SettingRow title={title} titleTail={titleTail} onTap={choose}>
      {isProfessional ? dataText : simpleText}
    </SettingRow>
  )
}
