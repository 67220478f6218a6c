/*
 * Shows the recommended authors of articles as a strip of cells, each of which opens the author's
 * home page and reports the tap to analytics. The strip takes its data from the bloc it is given,
 * so loading is up to the owner of that bloc.
 */
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { ProspectAuthorHome } from '#/pages/prospect.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { AuthorRecordWidget } from '#/prospect/view/record_badges.tsx'
import { AuthorCell, AuthorStrip } from '#/ui/view/author/author_strip.tsx'

/**
 * Height in pixels that the strip is given for its empty state.
 */
const likelyHeight = 94

/** The authors of articles that the servers recommend. */
export function RecommendedAuthorView({ bloc }: { bloc: ContentBloc<AuthorModel[]> }) {
  // `slice(0, 1)` leaves at most one badge in a cell, the first of `records`. An author without
  // `records` gets none.
  return (
    <AuthorStrip bloc={bloc} emptyHeight={likelyHeight} itemKey={({ id }) => id}>
      {({ id, name, avatar, articleNum, records }) => (
        <AuthorCell
          name={name}
          picture={avatar}
          count={articleNum}
          page={new ProspectAuthorHome({ authorTagId: id, isFromChatRoom: false })}
          onOpen={() => UmengEventHelper.addEvent(UmengEventType.piazzaAuthor)}
        >
          {records?.slice(0, 1).map((best) => (
            <AuthorRecordWidget key={best.text} {...best} />
          ))}
        </AuthorCell>
      )}
    </AuthorStrip>
  )
}
