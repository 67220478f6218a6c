/*
 * Shows a strip of recommended predictors, with one cell each that leads to the predictor's home
 * page. A ContentBloc makes the request, and AuthorStrip draws its content through the render
 * function. Opening a cell also records a usage event.
 */
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { GuessUserHome } from '#/pages/guess.ts'
import { AuthorCell, AuthorStrip } from '#/ui/view/author/author_strip.tsx'
import styles from './recommended_author_view.module.css'

const likelyHeight = 93

/** The predictors that the servers recommend. */
export function RecommendedAuthorView() {
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  const bloc = useBloc(() => new ContentBloc(() => service.getRecommendUserList()))
  // The key joins user and sport, so the same user can stand here once for each sport: user 5
  // gives "5 1" and "5 2". An empty desc leaves out the whole span.
  return (
    <AuthorStrip
      bloc={bloc}
      emptyHeight={likelyHeight}
      itemKey={({ userId, sportsType }) => `${userId} ${sportsType}`}
    >
      {({ userId, userName, headerPic, joinNum, desc }) => (
        <AuthorCell
          name={userName}
          picture={headerPic}
          count={joinNum}
          page={new GuessUserHome({ userId })}
          onOpen={() => UmengEventHelper.addEvent(UmengEventType.piazzaAuthor)}
        >
          {desc && <span className={styles.record}>{desc}</span>}
        </AuthorCell>
      )}
    </AuthorStrip>
  )
}
