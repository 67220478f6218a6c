/*
 * Lays out the football settings in three sections: reminders, followed matches, and the look of
 * the lists. The shared rows are handed the live setting service, many of them with the names of
 * the fields they are for, so the page itself holds no state and has no save step. The goal sounds
 * and the odds have components of their own below, which subscribe to a setting because its
 * current value decides what they show. Choices of the display mode are also reported as an event.
 */
import { useEffect } from 'react'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { scoreSettingTexts } from '#/match_score/intl/score_setting_texts.ts'
import { GoalDisplayCell } from '#/match_score/setting/goal_display_cell.tsx'
import { MatchSortRow } from '#/match_score/setting/match_sort_row.tsx'
import { OddsSettingCells } from '#/match_score/setting/odds_setting_cells.tsx'
import { ChoiceRow, FlagsRow } from '#/match_score/setting/setting_controls.tsx'
import { SettingPage } from '#/match_score/setting/setting_page.tsx'
import { FootballPlayAudioHelper } from '#/match_score_football/alert/football_play_audio_helper.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import { MatchScoreFootballLiveOddsCompanySelect } from '#/match_score_football/routes.ts'
import {
  IFootballLiveSettingService,
  IFootballOddsSettingService,
} from '#/match_score_football/service/service_keys.ts'
import { GoalSoundType } from '#/match_score_football/type/goal_sound_type.ts'
import { FootballGoalLayoutCell } from '#/match_score_football/view/setting/football_goal_layout_cell.tsx'
import { PushMyFollowCell } from '#/match_score_football/view/setting/push_my_follow_cell.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'
import { isSupported } from '#/platform/port.ts'
import { push } from '#/platform/push.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { LanguageCell, LockScreenCell, PushSettingCell } from '#/ui/view/setting/phone_cells.tsx'
import { HelpButton } from '#/ui/view_kit/setting/help_button.tsx'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'

/**
 * Sent together with `isProfessional` when a display mode is chosen.
 */
const displayModeChanged = '115'

const { viWell, beisi, dudu } = GoalSoundType
const { asian, overUnder, europe } = OddsType
const { mandarin, cantonese, crown } = LanguageType

/** The settings of the football lists. Every change takes effect at once. */
export function FootballSettingPage({ isDisableTitle }: { isDisableTitle?: boolean }) {
  const texts = useTexts(matchScoreFootballTexts)
  const shared = useTexts(scoreSettingTexts)
  // The list of adverts may not have a value yet. The advert is then undefined and the section
  // starts with the first setting.
  const advert = useSubject(useService(IAppConfigService).advertList)?.topSetting
  const service = useService(IFootballLiveSettingService)
  const { appName } = useService(IAppService)
  // The empty dependency list reports the visit when the page mounts, not at each render that a
  // changed setting or text causes.
  useEffect(() => UmengEventHelper.addEvent(UmengEventType.scoreFootballScoreSetting), [])

  // The keys of each `flags` object are field names of the live setting and the values are their
  // captions, so a key has to match the model exactly. The two push cells appear only where the
  // platform supports push. `LanguageCell` needs a title for each language that is offered.
  return (
    <SettingPage title={isDisableTitle ? undefined : texts.maScFoSettingPageTitle}>
      <section>
        {advert && <ImageAd advert={advert} />}
        <ChoiceRow
          service={service}
          title={texts.maScFoSettingLabelReminderRange}
          titleTail={<HelpButton text={texts.maScFoSettingReminderHelp(appName)} />}
          name="isOnlyReminderFollowedMatch"
          choices={[
            [false, texts.maScFoSettingReminderRangeAll],
            [true, texts.maScFoSettingReminderRangeFollowed],
          ]}
        />
        <FlagsRow
          service={service}
          title={shared.maScSettingLabelGoalReminder}
          flags={{
            isGoalVoice: shared.maScSettingAlertVoice,
            isGoalVibration: shared.maScSettingAlertVibration,
            isGoalPopup: texts.maScFoSettingAlertPopup,
          }}
        />
        <FlagsRow
          service={service}
          title={texts.maScFoSettingLabelRedCardReminder}
          flags={{
            isRedCardVoice: shared.maScSettingAlertVoice,
            isRedCardVibration: shared.maScSettingAlertVibration,
            isRedCardPopup: texts.maScFoSettingAlertPopup,
          }}
        />
        <GoalSoundCell name="homeGoalSoundType" title={texts.maScFoSettingLabelHomeGoalSound} />
        <GoalSoundCell name="awayGoalSoundType" title={texts.maScFoSettingLabelAwayGoalSound} />
      </section>
      <section>
        <FlagsRow
          service={service}
          title={shared.maScSettingLabelFollowedMatch}
          flags={{
            isIfFollowedStickMatch: shared.maScSettingFollowedMatchStick,
            isIfFollowedShowNote: shared.maScSettingFollowedMatchNote,
            isIfFollowedShowProgress: texts.maScFoSettingFollowedMatchProgress,
          }}
        />
        {isSupported(push) && (
          <>
            <PushMyFollowCell helpText={texts.maScFoSettingPushHelp} isShowPushDetail />
            <PushSettingCell />
          </>
        )}
      </section>
      <section>
        <FootballGoalLayoutCell />
        <GoalDisplayCell
          service={service}
          title={texts.maScFoSettingLabelDisplayMode}
          simpleText={texts.maScFoSettingDisplayModeSimple}
          dataText={texts.maScFoSettingDisplayModeData}
          onChosen={(chosen) =>
            UmengEventHelper.addEventString(displayModeChanged, { isProfessional: chosen })
          }
        />
        <FootballOddsCells />
        <MatchSortRow service={service} />
        <FlagsRow
          service={service}
          title={texts.maScFoSettingLabelTeamData}
          flags={{
            isShowYellowCard: texts.maScFoSettingDataDisplayYellowCard,
            isShowRanking: texts.maScFoSettingDataDisplayRanking,
          }}
        />
        <LanguageCell
          offered={[mandarin, cantonese, crown]}
          titles={{
            [mandarin]: shared.maScSettingLanguageSimplified,
            [cantonese]: shared.maScSettingLanguageTraditional,
            [crown]: texts.maScFoSettingLanguageCrown,
          }}
        />
        <LockScreenCell />
      </section>
    </SettingPage>
  )
}

/**
 * `name` is the field of the live setting that the row shows and changes. One component thus
 * serves both teams, and the types keep other fields out.
 */
interface GoalSoundCellProps {
  name: 'homeGoalSoundType' | 'awayGoalSoundType'
  title: string
}

function GoalSoundCell({ name, title }: GoalSoundCellProps) {
  const texts = useTexts(matchScoreFootballTexts)
  const service = useService(IFootballLiveSettingService)
  // Subscribing makes the row show the new sound as soon as the setting changes, without any state
  // here.
  const setting = useSubject(service.settingController)
  // The titles serve both the row and the sheet. A new kind of sound needs an entry here and a
  // place in the list in `choose`, which also sets the order in the sheet.
  const titles = {
    [viWell]: texts.maScFoSettingVoiceDefault,
    [beisi]: texts.maScFoSettingVoiceBeisi,
    [dudu]: texts.maScFoSettingVoiceDudu,
  }

  // The items are built at the tap, so the mark stands at the sound that the row is showing.
  async function choose() {
    const items = [viWell, beisi, dudu].map((type) => ({
      title: titles[type],
      value: type,
      isSelected: type === setting[name],
    }))
    const chosen = await showGenerallyBottomModalPopup(items)
    // `undefined` means that nothing was chosen, so the setting stays and no sound is played. The
    // test is not for falsy values, as a type with the value 0 would then be lost.
    if (chosen === undefined) return
    // The computed key passes just the one field, for example `{ homeGoalSoundType: beisi }`, so
    // the other team's sound is not part of the change.
    service.setSetting({ [name]: chosen })
    // Plays the chosen sound right away so that the user hears it. This also happens when the
    // sound was already selected, which lets the user listen to it again.
    FootballPlayAudioHelper.playGoalSound(chosen)
  }
  return (
    <SettingRow title={title} onTap={choose}>
      {titles[setting[name]]}
    </SettingRow>
  )
}

function FootballOddsCells() {
  const texts = useTexts(matchScoreFootballTexts)
  const oddsSetting = useService(IFootballOddsSettingService)
  // Subscribed to the odds setting, so choosing another company renders these cells again with the
  // list and the kinds that belong to it.
  const isLottery = useSubject(oddsSetting.settingController).companyId === OddsCompany.jz
  // The list name and the offered kinds must change together. For `jz` the cells work on
  // `jzOddsTypeList` and offer two kinds without `overUnder`; for other companies they work on
  // `oddsTypeList` and offer all three. With two lists, what is chosen for the lottery stays apart
  // from what is chosen for the bookmakers.
  return (
    <OddsSettingCells
      sportsType={SportsType.football}
      liveSetting={useService(IFootballLiveSettingService)}
      oddsSetting={oddsSetting}
      selectPage={(defaultSelectedCompanyId) =>
        new MatchScoreFootballLiveOddsCompanySelect({ defaultSelectedCompanyId })
      }
      listName={isLottery ? 'jzOddsTypeList' : 'oddsTypeList'}
      titles={{
        [asian]: texts.maScFoSettingDataDisplayRq,
        [overUnder]: texts.maScFoSettingDataDisplayZjq,
        [europe]: texts.maScFoSettingDataDisplaySpf,
      }}
      offered={isLottery ? [asian, europe] : [asian, overUnder, europe]}
    />
  )
}
