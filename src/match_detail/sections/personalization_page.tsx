/*
 * Shows the sections of one tab in a shown and a hidden list and lets the user rearrange them.
 * Changes go to a bloc, whose edited layout is drawn at once, while the stored arrangement lives
 * in the service registered under the tab's name. Saving, or confirming the question on leaving or
 * on switching presets, hands the edits over. Without a login the lists can be seen, but a tap on
 * a section or a preset leads to the login instead.
 */
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useBackHandler, useClose } from '#/framework/vq_router2/use_router.ts'
import { matchSectionTexts } from '#/match_detail/intl/match_section_texts.ts'
import { MatchPersonalizationBloc } from '#/match_detail/sections/match_personalization_bloc.ts'
import {
  IPersonalizationService,
  PersonalizationPresetsType,
} from '#/match_detail/sections/personalization_service.ts'
import { offered } from '#/match_detail/sections/personalization_type.ts'
import { SectionRow } from '#/match_detail/sections/section_row.tsx'
import { SortableSections } from '#/match_detail/sections/sortable_sections.tsx'
import buttons from '#/ui/theme/button.module.css'
import { OptionButton } from '#/ui/view_kit/control/option_button.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './personalization_page.module.css'

/**
 * The order gives the titles their numbers: the first preset is shown with 1, the second with 2.
 */
const presets = [PersonalizationPresetsType.one, PersonalizationPresetsType.two]

/** The page on which the user arranges the sections of one tab. `name` is that of the tab's sections. */
export function PersonalizationPage({ name }: { name: string }) {
  const texts = useTexts(matchSectionTexts)
  const close = useClose()
  const { isLogged, checkAndLogin } = useUserLoginStatus()
  const bloc = useBloc(
    (it) =>
      new MatchPersonalizationBloc(
        it.getRequired(IPersonalizationService, name),
        it.getRequired(IAppConfigService).openControl,
      ),
  )
  const control = useOpenControl()
  const preset = useSubject(bloc.service.presetsType)
  const { dataTypes, showDataTypeWhenNoData } = useSubject(bloc.edited)
  const shown = offered(dataTypes, control)
  // Compares with the full edited list and not with `shown`. If A and B are chosen out of A, B and
  // C while the switch for B is off, `shown` has A and this has C. B appears in neither list but
  // keeps its place in the edited layout.
  const hidden = offered(bloc.service.sections.types, control).filter((type) => !dataTypes.includes(type))

  const save = () => {
    bloc.saveChangeData()
    close()
  }
  // Returns at once when nothing has changed. An answer other than confirm saves nothing, yet the
  // callers carry on in both cases, so declining still leaves the page or switches the preset.
  async function askToSave() {
    if (!bloc.hasChange) return
    const answer = await ConfirmDialog.simple(texts.maDePersonaliztionChangeTips)
    if (answer === ConfirmDialogResult.confirm) bloc.saveChangeData()
  }
  // Takes over going back only while there are changes. The handler has to close the page itself
  // once the question is answered.
  useBackHandler(bloc.hasChange, async () => {
    await askToSave()
    close()
  })
  async function choosePreset(choice: PersonalizationPresetsType) {
    // The choice is dropped here, so after logging in the user has to tap the preset again.
    if (!isLogged) {
      void checkAndLogin()
      return
    }
    // This must come before the switch, because the service writes a layout under the preset that
    // is stored at that moment. In the other order, edits made to the first preset would end up in
    // the second.
    await askToSave()
    bloc.setPresetsType(choice)
  }

  // The checkbox asks whether to hide empty sections, the opposite of the stored flag, so its
  // value is negated both when read and when set. Without a login the shown rows get no tap
  // handler of their own: the click bubbles to the surrounding element, which starts the login.
  // Hidden rows receive the login call directly.
  return (
    <PageFrame
      className={styles.page}
      title={texts.maDePersonalizationTitle}
      actions={
        <div className={styles.actions}>
          <button type="button" className={buttons.text} onClick={() => bloc.resetData()}>
            {texts.maDePersonalizationReset}
          </button>
          <button type="button" className={styles.save} onClick={save}>
            {texts.maDePersonalizationSave}
          </button>
        </div>
      }
    >
      <div className={styles.line}>
        <h2>
          {texts.maDePersonalizationSelected}
          <small>（{texts.maDePersonalizationDragged}）</small>
        </h2>
        <TitleCheckbox
          title={texts.maDePersonalizationShowNoDataTitle}
          value={!showDataTypeWhenNoData}
          onChanged={(hidesEmpty) => bloc.setShowDataTypeWhenNoData(!hidesEmpty)}
        />
      </div>
      <div className={styles.presets}>
        {presets.map((choice, index) => (
          <OptionButton
            key={choice}
            title={`${texts.maDePersonalizationPresets}${index + 1}`}
            isSelected={choice === preset}
            onTap={() => choosePreset(choice)}
          />
        ))}
      </div>
      {isLogged ? (
        <SortableSections
          types={shown}
          onMove={(from, to) => bloc.move(from, to)}
          onRemove={(type) => bloc.setSelectType(type, false)}
        />
      ) : (
        <div onClick={checkAndLogin}>
          {shown.map((type) => (
            <SectionRow key={type.value} type={type} isShown />
          ))}
        </div>
      )}
      <h2 className={styles.hidden}>{texts.maDePersonalizationUnSelected}</h2>
      {hidden.map((type) => (
        <SectionRow
          key={type.value}
          type={type}
          onTap={isLogged ? () => bloc.setSelectType(type, true) : checkAndLogin}
        />
      ))}
    </PageFrame>
  )
}
