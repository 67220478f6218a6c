import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { scoreSettingTexts } from '#/match/score_kit/intl/score_setting_texts.ts'
import { GoalDisplayCell } from '#/match/score_kit/setting/goal_display_cell.tsx'
import { GoalLayoutCell } from '#/match/score_kit/setting/goal_layout_cell.tsx'
import { MatchSortRow } from '#/match/score_kit/setting/match_sort_row.tsx'
import { OddsCells } from '#/match/score_kit/setting/odds_cells.tsx'
import { LanguageCell, LockScreenCell, PushSettingCell } from '#/match/score_kit/setting/phone_cells.tsx'
import { FlagsRow, HelpButton, Remark } from '#/match/score_kit/setting/setting_controls.tsx'
import { SettingPage } from '#/match/score_kit/setting/setting_page.tsx'
import { OddsType } from '#/match/type/odds_type.ts'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'
import { MatchScoreBasketballLiveOddsCompanySelect } from '#/match_score_basketball/routes.ts'
import {
  IBasketballLiveSettingService,
  IBasketballOddsSettingService,
} from '#/match_score_basketball/service/service_keys.ts'
import { PushMyFollowCell } from '#/match_score_basketball/view/setting/push_my_follow_cell.tsx'

const { asian, overUnder, europe } = OddsType
const { mandarin, cantonese, crown } = LanguageType

/** The settings of the basketball lists. Each holds at once. */
export function BasketballSettingPage({ isDisableTitle }: { isDisableTitle?: boolean }) {
  const texts = useTexts(matchScoreBasketballTexts)
  const shared = useTexts(scoreSettingTexts)
  const service = Ioc.getRequired(IBasketballLiveSettingService)

  return (
    <SettingPage title={isDisableTitle ? undefined : texts.maScBaSettingPageTitle}>
      <section>
        <FlagsRow
          service={service}
          title={shared.maScSettingLabelGoalReminder}
          titleTail={
            <>
              <HelpButton text={texts.maScBaSettingReminderHelp(Ioc.getRequired(IAppService).appName)} />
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
        <PushMyFollowCell helpText={texts.maScBaSettingPushHelp} />
        <PushSettingCell />
      </section>
      <section>
        <GoalLayoutCell service={service} />
        <DisplayCell />
        <OddsCells
          sportsType={SportsType.basketball}
          liveSetting={service}
          oddsSetting={Ioc.getRequired(IBasketballOddsSettingService)}
          selectPage={(companyId) => new MatchScoreBasketballLiveOddsCompanySelect(companyId)}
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

/** The rows of the vertical layout have the points of each quarter in place of the odds. */
function DisplayCell() {
  const texts = useTexts(matchScoreBasketballTexts)
  const service = Ioc.getRequired(IBasketballLiveSettingService)
  const { isVerticalMode } = useSubject(service.settingController)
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
