/*
 * Lets the user switch between up to three kinds of recommended authors and shows the strip of the
 * chosen kind. The choice lives in the bloc, while the feature switches decide which kinds can be
 * chosen at all. Articles' authors are drawn here from the bloc's data; the other two kinds are
 * embedded pages of other features.
 */
import { useEffect } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { GuessRecommendedAuthor } from '#/pages/guess.ts'
import { PlanRecommendedAuthor } from '#/pages/plan.ts'
import { piazzaTexts } from '#/prospect/intl/piazza_texts.ts'
import type { PiazzaMainBloc, RecommendedAuthorType } from '#/prospect/piazza/piazza_main_bloc.ts'
import { RecommendedAuthorView } from '#/prospect/piazza/recommended_author_view.tsx'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import styles from './recommended_authors.module.css'

/** The best authors of one kind: of articles, of plans or in the game. The user chooses the kind. */
export function RecommendedAuthors({ bloc }: { bloc: PiazzaMainBloc }) {
  const chosen = useSubject(bloc.recommendedAuthorType)
  const texts = useTexts(piazzaTexts)
  const { isOpenProspect, isOpenPlan, isOpenGuessChannel } = useOpenControl()
  const isThere = { prospect: isOpenProspect, plan: isOpenPlan, guess: isOpenGuessChannel }
  // Keeps the fixed order prospect, plan, guess. A switch that is undefined counts as closed.
  const types = (['prospect', 'plan', 'guess'] as const).filter((type) => isThere[type])
  // If the chosen kind is closed, the first open one stands in: with `prospect` chosen but only
  // plan and guess open, `plan` is shown. The bloc keeps the original choice, which therefore
  // returns once its feature opens. With no kind open this is undefined.
  const shown = types.includes(chosen) ? chosen : types[0]
  // Reports the kind on the screen rather than the chosen one, so a fallback is reported too. The
  // effect has to stay above the early return, because hooks must run in the same order on every
  // render.
  useEffect(() => {
    if (shown) bloc.reportAuthorType(shown)
  }, [bloc, shown])
  if (!shown) return null

  const names: Readonly<Record<RecommendedAuthorType, string>> = {
    prospect: texts.prArticleListRecommendedAuthorTypeProspect,
    plan: texts.prArticleListRecommendedAuthorTypePlan,
    guess: texts.prArticleListRecommendedAuthorTypeGuess,
  }
  // A single kind needs no choice, so its name becomes a plain heading.
  return (
    <section className={styles.block}>
      {types.length === 1 ? (
        <h2 className={styles.title}>{names[shown]}</h2>
      ) : (
        <SegmentedControl
          segments={types}
          value={shown}
          onChanged={(type) => bloc.recommendedAuthorType.next(type)}
          titleBuilder={(type) => names[type]}
          look="outlined"
          className={styles.types}
        />
      )}
      {shown === 'prospect' && <RecommendedAuthorView bloc={bloc.recommendedAuthors} />}
      {shown === 'plan' && <EmbeddedPage page={new PlanRecommendedAuthor()} />}
      {shown === 'guess' && <EmbeddedPage page={new GuessRecommendedAuthor()} />}
    </section>
  )
}
