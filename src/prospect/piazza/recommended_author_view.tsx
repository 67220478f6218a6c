import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { openAuthor } from '#/prospect/view/open_article.ts'
import { AuthorRecordWidget } from '#/prospect/view/record_badges.tsx'
import { AuthorCell, AuthorStrip } from '#/ui/view/author/author_strip.tsx'

const EMPTY_HEIGHT = 94

/** Authors of articles whom the servers recommend. */
export function RecommendedAuthorView({ bloc }: { bloc: ContentBloc<AuthorModel[]> }) {
  function open(id: number) {
    UmengEventHelper.addEvent(UmengEventType.piazzaAuthor)
    openAuthor(id)
  }
  return (
    <AuthorStrip bloc={bloc} emptyHeight={EMPTY_HEIGHT} itemKey={({ id }) => id}>
      {({ id, name, avatar, articleNum, records }) => (
        <AuthorCell name={name} picture={avatar} count={articleNum} onTap={() => open(id)}>
          {records?.slice(0, 1).map((best) => (
            <AuthorRecordWidget key={best.text} {...best} />
          ))}
        </AuthorCell>
      )}
    </AuthorStrip>
  )
}
