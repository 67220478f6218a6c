/*
 * Shows the rules under a translated title. They arrive as HTML, and `writtenBy` tells the view
 * that the server wrote it. Callers leave the section out if there are no rules.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { footballLeagueTexts } from '#/match_database_football/intl/football_league_texts.ts'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import styles from './league_rule.module.css'

/** The rules of a league or cup. */
export function LeagueRule({ rule }: { rule: string }) {
  const { maDaFoPointExplainTitle: title } = useTexts(footballLeagueTexts)
  return (
    <section className={styles.rule}>
      <h3 className={styles.title}>{title}: </h3>
      <HtmlView html={rule} writtenBy="server" />
    </section>
  )
}
