/*
 * Draws the rows in which the user sets the bookmaker, the kinds of odds and whether matches
 * without odds are hidden. The outer component decides whether the rows exist at all, and the
 * cells inside it read and write the two setting services. No cell holds a copy of a setting: each
 * change goes to a service, and its `settingController` brings the new value back to the row and
 * to the open sheet.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import { scoreSettingTexts } from '#/match_score/intl/score_setting_texts.ts'
import { OddsCompanyListBloc } from '#/match_score/odds/odds_company_list_bloc.ts'
import type {
  OddsSettingModel,
  OddsSettingService,
  OddsTypeListName,
} from '#/match_score/odds/odds_setting_service.ts'
import type { LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import { MultiChoiceWidget } from '#/match_score/setting/multi_choice_widget.tsx'
import type { OddsType } from '#/pages/type/odds_type.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import { SwitchRow } from '#/ui/view_kit/setting/switch_row.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'

interface Props<M extends OddsSettingModel> {
  sportsType: SportsType
  liveSetting: LiveSettingService
  oddsSetting: OddsSettingService<M>
  /** The page on which the user chooses a bookmaker. */
  selectPage: (companyId: number) => RouterPage<number>
  /** The setting with the kinds of odds for the present bookmaker. */
  listName: OddsTypeListName<M>
  /** The sport's names for the kinds of odds. */
  titles: Readonly<Record<OddsType, string>>
  /** The kinds of odds that the user can switch on and off. */
  offered: readonly OddsType[]
}

/** The settings for the odds in the rows. They are hidden unless the data mode is on. */
export function OddsSettingCells<M extends OddsSettingModel>(props: Props<M>) {
  const { liveSetting } = props
  const texts = useTexts(scoreSettingTexts)
  const { isOpenScoreOdds } = useOpenControl()
  const { isProfessional, isOnlyShowHasOddsMatch } = useSubject(liveSetting.settingController)
  // Either switch alone hides the rows: the one of the servers or the one of the user. The hooks
  // stand above this return because React needs the same hooks in each render. `CompanyCell` isn't
  // mounted while the rows are hidden, so its list of bookmakers isn't loaded then.
  if (!isOpenScoreOdds || !isProfessional) return null
  return (
    <>
      <CompanyCell {...props} />
      <SwitchRow
        title={texts.maScSettingLabelOnlyShowHasOddsMatch}
        value={isOnlyShowHasOddsMatch}
        onChanged={(value) => liveSetting.setSetting({ isOnlyShowHasOddsMatch: value })}
      />
      <TypesCell {...props} />
    </>
  )
}

function CompanyCell<M extends OddsSettingModel>({ sportsType, oddsSetting, selectPage }: Props<M>) {
  const texts = useTexts(scoreSettingTexts)
  const bloc = useBloc(
    (it) =>
      new OddsCompanyListBloc(sportsType, it.getRequired(IAppService), it.getRequired(IMatchRemoteService)),
  )
  useFirstLoad(bloc.contentProgress, () => bloc.load())
  useRecovery(useSubject(bloc.contentEmptyState), () => bloc.load())
  // The setting stores only the id of the bookmaker. Its name comes from this list, so the row
  // shows no name until the list is there, or if the id is not in it.
  const companies = useSubject(bloc.content)
  const { companyId } = useSubject(oddsSetting.settingController)

  async function choose() {
    const chosen = await router.navigate(selectPage(companyId))
    // Without a choice the page gives `undefined`, and the old bookmaker stays. The test is not
    // for truthiness, so an id of 0 would be stored too. The cast is needed because TypeScript
    // can't check an object literal against the generic `M`.
    if (chosen !== undefined) oddsSetting.setSetting({ companyId: chosen } as Partial<M>)
  }
  return (
    <SettingRow title={texts.maScSettingLabelOddsCompany} onTap={choose}>
      {companies?.find(({ id }) => id === companyId)?.name}
    </SettingRow>
  )
}

function TypesCell<M extends OddsSettingModel>(props: Props<M>) {
  const { oddsSetting, listName, titles } = props
  const texts = useTexts(scoreSettingTexts)
  const shown = oddsSetting.typesOf(useSubject(oddsSetting.settingController), listName)
  return (
    <SettingRow
      title={texts.maScSettingLabelDataDisplay}
      onTap={() => void showModalPopup(() => <TypesSheet {...props} />, { borderRadius: 10 })}
    >
      {shown.map((type) => titles[type]).join('+')}
    </SettingRow>
  )
}

function TypesSheet<M extends OddsSettingModel>({ oddsSetting, listName, titles, offered }: Props<M>) {
  const texts = useTexts(scoreSettingTexts)
  const { show } = usePrompt()
  // The sheet subscribes by itself instead of getting the kinds from `TypesCell`. The props it was
  // opened with don't change, so its switches would otherwise keep their first positions.
  const shown = oddsSetting.typesOf(useSubject(oddsSetting.settingController), listName)
  function toggle(type: OddsType) {
    // `false` means that the service has refused the change. The setting is then as before, and
    // the user gets the warning.
    if (!oddsSetting.toggleOddsType(type, listName)) show(texts.maScSettingDataDisplayOddsWarning)
  }
  return (
    <MultiChoiceWidget
      title={texts.maScSettingLabelDataDisplay}
      items={offered.map((type) => ({
        text: titles[type],
        value: shown.includes(type),
        // The new value of the switch isn't passed on, because the service toggles the kind from
        // what is stored in its setting.
        onChanged: () => toggle(type),
      }))}
    />
  )
}
