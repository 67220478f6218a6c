/*
 * Builds the preferences page from settings that belong to other areas. Pages from the football
 * and basketball areas are collected in groups and rendered through `EmbeddedPage`, one section
 * for each group. A last section holds the lock screen setting. Where the platform supports push,
 * a second group and the row for followed authors are added.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { preferenceTexts } from '#/member/intl/preference_texts.ts'
import { FollowedAuthorsRow } from '#/member/view/preference/followed_authors_row.tsx'
import { BasketballPushMyFollow, MatchScoreBasketballGoalLayout } from '#/pages/match_score_basketball.ts'
import { FootballPushMyFollow, MatchScoreFootballGoalLayout } from '#/pages/match_score_football.ts'
import { isSupported } from '#/platform/port.ts'
import { push } from '#/platform/push.ts'
import { AutomaticLockScreenCell } from '#/ui/view/setting/phone_cells.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './preference_setting_page.module.css'

/** The user's preferences for lists and notifications. The areas of the score lists bring their own settings. */
export function PreferenceSettingPage() {
  const texts = useTexts(preferenceTexts)
  const hasPush = isSupported(push)
  // Each inner array becomes a section. Its first title serves as the section's key, so a group
  // must not be empty and those titles must differ. The page objects are new on each render, but
  // the title keys let React match the cells with the earlier ones.
  const cells = [
    [
      new MatchScoreFootballGoalLayout({ title: texts.mePreferenceSettingLabelFootballLayoutMode }),
      new MatchScoreBasketballGoalLayout({ title: texts.mePreferenceSettingLabelBasketballLayoutMode }),
    ],
  ]
  if (hasPush)
    cells.push([
      new FootballPushMyFollow({ title: texts.mePreferenceSettingLabelFootballPushMyFollow }),
      new BasketballPushMyFollow({ title: texts.mePreferenceSettingLabelBasketballPushMyFollow }),
    ])
  return (
    <PageFrame title={texts.mePreferenceSettingPageTitle} className={styles.groups}>
      {cells.map((group) => (
        <section key={group[0]!.title}>
          {group.map((cell) => (
            <div key={cell.title} className={styles.cell}>
              <EmbeddedPage page={cell} />
            </div>
          ))}
        </section>
      ))}
      <section>
        <AutomaticLockScreenCell title={texts.mePreferenceSettingLabelAutoLockScreen} />
        {hasPush && <FollowedAuthorsRow />}
      </section>
    </PageFrame>
  )
}
