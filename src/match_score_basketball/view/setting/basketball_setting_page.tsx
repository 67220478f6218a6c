/*
 * Builds the page on which a user sets how the basketball lists look and alert. One live setting
 * service is looked up here and handed to the rows, which also get translated labels and, where
 * they switch flags, the names of those flags. The odds cells get a second service of their own
 * for the odds setting. The page component holds no state; the one row whose wording depends on
 * the current layout looks up the same service key again and reads the setting itself.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { scoreSettingTexts } from '#/match_score/intl/score_setting_texts.ts'
import { GoalDisplayCell } from '#/match_score/setting/goal_display_cell.tsx'
import { GoalLayoutCell } from '#/match_score/setting/goal_layout_cell.tsx'
import { MatchSortRow } from '#/match_score/setting/match_sort_row.tsx'
import { OddsSettingCells } from '#/match_score/setting/odds_setting_cells.tsx'
import { FlagsRow } from '#/match_score/setting/setting_controls.tsx'
import { SettingPage } from '#/match_score/setting/setting_page.tsx'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'
import { MatchScoreBasketballLiveOddsCompanySelect } from '#/match_score_basketball/routes.ts'
import {
  IBasketballLiveSettingService,
  IBasketballOddsSettingService,
} from '#/match_score_basketball/service/service_keys.ts'
import { PushMyFollowCell } from '#/match_score_basketball/view/setting/push_my_follow_cell.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'
import { isSupported } from '#/platform/port.ts'
import { push } from '#/platform/push.ts'
import { LanguageCell, LockScreenCell, PushSettingCell } from '#/ui/view/setting/phone_cells.tsx'
import { HelpButton } from '#/ui/view_kit/setting/help_button.tsx'
import { Remark } from '#/ui/view_kit/setting/setting_row.tsx'

/**
 * These serve as computed keys for the odds titles and as the list of offered types. `europe` has
 * a title below but is not in `offered`, which holds `asian` and `overUnder`.
 */
const { asian, overUnder, europe } = OddsType
/**
 * `crown` is not among the offered languages, yet the table of titles has an entry for it, with
 * the same simplified label as `mandarin`.
 */
const { mandarin, cantonese, crown } = LanguageType

/** The settings of the basketball lists. Every change takes effect at once. */
export function BasketballSettingPage({ isDisableTitle }: { isDisableTitle?: boolean }) {
  const texts = useTexts(matchScoreBasketballTexts)
  // Labels that are not peculiar to basketball come from this second table. A text changed there
  // also changes wherever else the table is used.
  const shared = useTexts(scoreSettingTexts)
  const { appName } = useService(IAppService)
  // In each `flags` object below, the key names the flag and the value is its label, so
  // `isGoalVoice` is an identifier and not a text to translate.
  const service = useService(IBasketballLiveSettingService)

  // With `isDisableTitle` the page gets `undefined` as its title, not an empty text. The odds
  // setting service is looked up in the middle of the markup; that is fine for a hook because the
  // line runs on every render, but it must not move into a branch such as the one that checks for
  // push support.
  return (
    <SettingPage title={isDisableTitle ? undefined : texts.maScBaSettingPageTitle}>
      <section>
        <FlagsRow
          service={service}
          title={shared.maScSettingLabelGoalReminder}
          titleTail={
            <>
              <HelpButton text={texts.maScBaSettingReminderHelp(appName)} />
              <Remark>{texts.maScBaSettingGoalReminderExplain}</Remark>
            </>
          }
          flags={{
            isGoalVoice: shared.maScSettingAlertVoice,
            isGoalVibration: shared.maScSettingAlertVibration,
          }}
        />
        <MatchSortRow service={service} />
        <FlagsRow
          service={service}
          title={texts.maScBaSettingLabelTeamRanking}
          flags={{ isShowRanking: texts.maScBaSettingDisplayText }}
        />
      </section>
      <section>
        <FlagsRow
          service={service}
          title={shared.maScSettingLabelFollowedMatch}
          flags={{
            isIfFollowedStickMatch: shared.maScSettingFollowedMatchStick,
            isIfFollowedShowNote: shared.maScSettingFollowedMatchNote,
          }}
        />
        {isSupported(push) && (
          <>
            <PushMyFollowCell helpText={texts.maScBaSettingPushHelp} />
            <PushSettingCell />
          </>
        )}
      </section>
      <section>
        <GoalLayoutCell service={service} />
        <DisplayCell />
        <OddsSettingCells
          sportsType={SportsType.basketball}
          liveSetting={service}
          oddsSetting={useService(IBasketballOddsSettingService)}
          selectPage={(defaultSelectedCompanyId) =>
            new MatchScoreBasketballLiveOddsCompanySelect({ defaultSelectedCompanyId })
          }
          listName="oddsTypeList"
          titles={{
            [asian]: texts.maScBaSettingDataDisplayRf,
            [overUnder]: texts.maScBaSettingDataDisplayZf,
            [europe]: texts.maScBaSettingDataDisplaySf,
          }}
          offered={[asian, overUnder]}
        />
        <LanguageCell
          offered={[mandarin, cantonese]}
          titles={{
            [mandarin]: shared.maScSettingLanguageSimplified,
            [cantonese]: shared.maScSettingLanguageTraditional,
            [crown]: shared.maScSettingLanguageSimplified,
          }}
        />
        <LockScreenCell />
      </section>
    </SettingPage>
  )
}

/**
 * The setting for simple rows or rows with odds. In the vertical layout, the simple rows show the points of each
 * quarter.
 */
function DisplayCell() {
  const texts = useTexts(matchScoreBasketballTexts)
  const service = useService(IBasketballLiveSettingService)
  // The setting is read here and not in the page component, so the page itself does not depend on
  // the value of `isVerticalMode`.
  const { isVerticalMode } = useSubject(service.settingController)
  // Both branches return the same component type in the same place, so React keeps the instance
  // when the layout changes and just passes new props. The vertical branch adds a remark after the
  // title; the service is the same in both.
  return isVerticalMode ? (
    <GoalDisplayCell
      service={service}
      title={texts.maScBaSettingLabelVerticalDisplayMode}
      titleTail={<Remark>{texts.maScBaSettingLabelVerticalDisplayModeExplain}</Remark>}
      simpleText={texts.maScBaSettingVerticalDisplayModeSimple}
      dataText={texts.maScBaSettingVerticalDisplayModeData}
    />
  ) : (
    <GoalDisplayCell
      service={service}
      title={texts.maScBaSettingLabelHorizontalDisplayMode}
      simpleText={texts.maScBaSettingHorizontalDisplayModeSimple}
      dataText={texts.maScBaSettingHorizontalDisplayModeData}
    />
  )
}
