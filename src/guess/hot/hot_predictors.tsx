/*
 * Shows a titled section with the hot predictors in two rows, each cell leading to the predictor's
 * page. The bloc comes from the parent, which decides when to load it; this component watches its
 * content and passes it to ContentView for the states of loading and emptiness.
 */
import { Award } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { hotTexts } from '#/guess/intl/hot_texts.ts'
import type { RecommendUserModel } from '#/guess/model/predictor_models.ts'
import { GuessUserHome } from '#/pages/guess.ts'
import { AuthorCell } from '#/ui/view/author/author_strip.tsx'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './hot_predictors.module.css'

/** The height of both rows in pixels. */
const likelyHeight = 192
/**
 * With seven users the rows hold five and two. With five or fewer the second row stays empty.
 */
const firstRowCount = 5

/** The hot predictors, in two rows. */
export function HotPredictors({ bloc }: { bloc: ContentBloc<RecommendUserModel[]> }) {
  const texts = useTexts(hotTexts)
  // Content that isn't there yet gives undefined here, not 0, so a list that is still loading
  // doesn't count as empty.
  const isEmpty = useSubject(bloc.content)?.length === 0
  return (
    <section className={styles.section}>
      <h2 className={styles.title}>
        <Award size={18} />
        {texts.gusRecommendAuthor}
      </h2>
      <ContentView
        bloc={bloc}
        isEmpty={isEmpty}
        layoutHeight={likelyHeight}
        loading={<Spinner size={20} />}
        isFixed
      >
        {(users) => (
          <div className={styles.rows}>
            <Row users={users.slice(0, firstRowCount)} />
            <Row users={users.slice(firstRowCount)} />
          </div>
        )}
      </ContentView>
    </section>
  )
}

/**
 * The key joins user and sport, so that one user can appear for several sports without a clash of
 * keys. The same sport is handed to the user's page as its default. A cell without a description
 * simply leaves it out.
 */
function Row({ users }: { users: readonly RecommendUserModel[] }) {
  return (
    <div className={styles.row}>
      {users.map(({ userId, userName, headerPic, joinNum, desc, sportsType }) => (
        <AuthorCell
          key={`${userId} ${sportsType}`}
          name={userName}
          picture={headerPic}
          count={joinNum}
          page={new GuessUserHome({ userId, defaultSportsType: sportsType })}
        >
          {desc && <span className={styles.record}>{desc}</span>}
        </AuthorCell>
      ))}
    </div>
  )
}
