/*
 * Lists the leagues that the user has chosen for one sport, each as a link with a button beside
 * it. The list is read from the sport's selectedLeagues service and followed as a subject, so
 * there is no copy in local state that could differ from it. An empty list gives way to a picture,
 * a hint and a button that calls onToSetting.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { leagueSelectTexts } from '#/match_database/intl/league_select_texts.ts'
import { MarkButton } from '#/match_database/league_select/mark_button.tsx'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import buttons from '#/ui/theme/button.module.css'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { NoDataPicture } from '#/ui/view_kit/load_state/no_data_picture.tsx'
import styles from './league_rows.module.css'

interface Props {
  sport: SportDatabase
  /**
   * Called from the empty list. LeagueSelectPage answers by opening its tab of all leagues with
   * this sport.
   */
  onToSetting: () => void
}

/** The user's own leagues. Each can be opened or removed. */
export function CustomLeagueWidget({ sport, onToSetting }: Props) {
  const texts = useTexts(leagueSelectTexts)
  const selectedLeagues = useService(sport.matches.selectedLeagues)
  const leagues = useSubject(selectedLeagues.leagueListController)
  if (leagues.length === 0) {
    return (
      <div className={styles.empty}>
        <NoDataPicture />
        {texts.maDaCustomLeagueEmptyDataTips}
        <button type="button" className={buttons.text} onClick={onToSetting}>
          {texts.maDaCustomLeagueToSettingButton}
        </button>
      </div>
    )
  }
  return (
    <div className={styles.list}>
      {leagues.map(({ id, shortName }) => (
        <div key={id} className={styles.selected}>
          <PageLink className={styles.name} page={sport.leagueRoute(id)}>
            {shortName}
          </PageLink>
          <MarkButton isMarked onTap={() => selectedLeagues.remove(id)} />
        </div>
      ))}
    </div>
  )
}
