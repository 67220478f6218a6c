import { useState } from 'react'
import { LanguageType } from '#/core/type/language_type.ts'
import type { Section } from '#/ui/gallery/section.ts'
import {
  AutomaticLockScreenCell,
  LanguageCell,
  LockScreenCell,
  PushSettingCell,
} from '#/ui/view/setting/phone_cells.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { HelpButton } from '#/ui/view_kit/setting/help_button.tsx'
import { Remark, SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import { SwitchRow } from '#/ui/view_kit/setting/switch_row.tsx'

const { mandarin, cantonese } = LanguageType

const settingSection: Section = {
  SettingRow: {
    use: 'A setting with its control, or with its present value and a tap that opens the choice.',
    Example: () => {
      const [hasSound, setHasSound] = useState(true)
      return (
        <div>
          <SettingRow title="进球提示">
            <TitleCheckbox title="声音" value={hasSound} onChanged={setHasSound} />
          </SettingRow>
          <SettingRow title="数据显示" onTap={() => {}}>
            让球+总进球
          </SettingRow>
        </div>
      )
    },
  },
  SwitchRow: {
    use: 'A setting that is on or off.',
    Example: () => {
      const [isOn, setIsOn] = useState(true)
      return <SwitchRow title="红牌提醒" value={isOn} onChanged={setIsOn} />
    },
  },
  HelpButton: {
    use: 'A button that explains a setting. Pass it to the row as titleTail.',
    Example: () => (
      <SettingRow title="专业模式" titleTail={<HelpButton text="显示更多数据，适合同时关注多场比赛。" />} />
    ),
  },
  Remark: {
    use: 'A few words in brackets after a setting’s name, as titleTail.',
    Example: () => <SettingRow title="推送" titleTail={<Remark>仅限关注的比赛</Remark>} />,
  },
  PushSettingCell: {
    use: 'Opens the phone’s own settings for notifications.',
    Example: PushSettingCell,
  },
  LanguageCell: {
    use: 'The app’s language, with the names that the area gives the languages.',
    Example: () => (
      <LanguageCell offered={[mandarin, cantonese]} titles={{ [mandarin]: '简体', [cantonese]: '繁體' }} />
    ),
  },
  LockScreenCell: {
    use: 'Keeps the screen lit while the app is open.',
    Example: LockScreenCell,
  },
  AutomaticLockScreenCell: {
    use: 'The same setting with the opposite meaning: the switch lets the screen go dark.',
    Example: () => <AutomaticLockScreenCell title="自动锁屏" />,
  },
}
export default settingSection
