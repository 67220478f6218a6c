/*
 * Lets the user switch between two page types, custom and mark, and inside each of them between
 * football and basketball. LeagueSelectPage owns the page type and one sport per type, and
 * SportPages draws the same frame for both: app bar, tip, sport tabs and pages. For each sport,
 * SportPage looks up the SportDatabase and hands it to a render function, which decides what the
 * page shows. The empty custom list leads back up through chooseLeagues, which moves the user to
 * the mark tab.
 */
import { Megaphone } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { leagueSelectTexts } from '#/match_database/intl/league_select_texts.ts'
import { CustomLeagueWidget } from '#/match_database/league_select/custom_league_widget.tsx'
import { MarkLeagueWidget } from '#/match_database/league_select/mark_league_widget.tsx'
import { type SportDatabase, sportDatabases } from '#/match_database/sport_database.ts'
import { LeagueSelectPageType } from '#/pages/type/league_select_page_type.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { MultipageContainer } from '#/ui/view_kit/list/multipage_container.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './league_select_page.module.css'

const { custom, mark } = LeagueSelectPageType
/**
 * The order here is the order of the sport tabs. Their titles are chosen by a test for football
 * alone, so a third sport would get the basketball title.
 */
const sports = [SportsType.football, SportsType.basketball] as const

interface Props {
  defaultSportsType: SportsType
  defaultLeagueSelectPageType?: LeagueSelectPageType
}

/**
 * The page on which users choose their own leagues. One tab has the chosen leagues, the other has all leagues. Each tab
 * remembers its sport.
 */
export function LeagueSelectPage({ defaultSportsType, defaultLeagueSelectPageType = custom }: Props) {
  const texts = useTexts(leagueSelectTexts)
  // The defaults only fill the state on the first render. If the props change later, the chosen
  // tab and sports stay as they are.
  const [pageType, setPageType] = useState(defaultLeagueSelectPageType)
  const [customSport, setCustomSport] = useState(defaultSportsType)
  // Kept apart from customSport, so that looking at basketball in one tab leaves the other on
  // football.
  const [markSport, setMarkSport] = useState(defaultSportsType)

  // Sets the sport along with the page type. A user who taps the button in the empty basketball
  // list then lands on all basketball leagues, even if the mark tab was last on football.
  function chooseLeagues(sport: SportsType) {
    setMarkSport(sport)
    setPageType(mark)
  }
  return (
    <MultipageContainer
      look="largen"
      pages={[custom, mark]}
      value={pageType}
      onTap={setPageType}
      titleBuilder={(type) =>
        type === custom ? texts.maDaLeagueSelectCustomTitle : texts.maDaLeagueSelectMarkTitle
      }
    >
      {(type) =>
        type === custom ? (
          <SportPages
            sport={customSport}
            onChanged={setCustomSport}
            actions={<ClearButton sport={customSport} />}
          >
            {(database) => (
              <CustomLeagueWidget
                sport={database}
                onToSetting={() => chooseLeagues(database.matches.sportsType)}
              />
            )}
          </SportPages>
        ) : (
          <SportPages sport={markSport} onChanged={setMarkSport}>
            {(database) => <MarkLeagueWidget sport={database} />}
          </SportPages>
        )
      }
    </MultipageContainer>
  )
}

interface SportPagesProps {
  sport: SportsType
  onChanged: (sport: SportsType) => void
  /**
   * Stands in the app bar. Only the custom tab passes it.
   */
  actions?: ReactNode
  children: (database: SportDatabase) => ReactNode
}

function SportPages({ sport, onChanged, actions, children }: SportPagesProps) {
  const texts = useTexts(leagueSelectTexts)
  // The sport lives in the parent, and a change of tab is reported through onChanged. The clear
  // button depends on this, as it gets the same customSport.
  const tabs = useTabs(sports, sport, onChanged)
  return (
    <div className={styles.page}>
      <AppBar actions={actions} />
      <p className={styles.tips}>
        <Megaphone size={18} />
        {texts.maDaLeagueSelectTopTips}
      </p>
      <TabBar
        tabs={tabs}
        className={styles.tabBar}
        titleBuilder={(sport) =>
          sport === SportsType.football
            ? texts.maDaLeagueSelectFootballText
            : texts.maDaLeagueSelectBasketballText
        }
      />
      <TabPages tabs={tabs}>{(sport) => <SportPage sport={sport}>{children}</SportPage>}</TabPages>
    </div>
  )
}

/**
 * A component of its own because useService is a hook: each sport's page needs its own lookup, and
 * a hook can't be called inside the render function of TabPages. The children function runs as
 * part of this component's render, so it should return elements and call no hooks itself.
 */
const SportPage = ({ sport, children }: Pick<SportPagesProps, 'sport' | 'children'>) =>
  children(useService(sportDatabases[sport]))

/** Removes all leagues of one sport from the user's own leagues. */
function ClearButton({ sport }: { sport: SportsType }) {
  const texts = useTexts(leagueSelectTexts)
  // Two lookups in a row: the first gets the database of the sport, which holds the key for the
  // second, the service with the chosen leagues.
  const selectedLeagues = useService(useService(sportDatabases[sport]).matches.selectedLeagues)
  const leagues = useSubject(selectedLeagues.leagueListController)

  async function clear() {
    const answer = await ConfirmDialog.simple(texts.maDaClearAllLeagues)
    // Any answer other than confirm leaves the list as it is.
    if (answer !== ConfirmDialogResult.confirm) return
    // The ids go into one call as separate arguments, so three leagues give remove(a, b, c) and
    // not three calls.
    void selectedLeagues.remove(...leagues.map(({ id }) => id))
  }
  return (
    <button type="button" className={styles.clear} disabled={leagues.length === 0} onClick={clear}>
      {texts.maDaClearSelection}
    </button>
  )
}
