import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import type { AuthorModel } from '#/plan/model/planner_models.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { PlannerLink } from '#/plan/view/plan_links.tsx'
import { AuthorStrip } from '#/ui/view/author/author_strip.tsx'
import { PictureWithCount } from '#/ui/view/author/picture_with_count.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import styles from './recommended_planners.module.css'

const likelyHeight = 104

/** The authors of plans that the servers recommend. */
export function RecommendedPlanners() {
  const service = useBloc((it) => it.getRequired(IPlanRemoteService))
  const bloc = useBloc(() => new ContentBloc(() => service.getRecommendPlanAuthorList()))
  return (
    <AuthorStrip bloc={bloc} emptyHeight={likelyHeight} itemKey={({ id }) => id}>
      {(author) => <AuthorTile author={author} />}
    </AuthorStrip>
  )
}

const AuthorTile = ({ author: { id, name, photo, onSaleCount, records } }: { author: AuthorModel }) => (
  <PlannerLink
    authorId={id}
    className={styles.author}
    onOpen={() => UmengEventHelper.addEvent(UmengEventType.piazzaAuthor)}
  >
    <span className={styles.head}>
      <PictureWithCount path={photo} size={28} count={onSaleCount} />
      <bdi>{name}</bdi>
    </span>
    {records.length > 0 && (
      <span className={styles.records}>
        {drawInPlace(records, ({ text, value }) => (
          <span>
            {text}
            <b>{value}</b>
          </span>
        ))}
      </span>
    )}
  </PlannerLink>
)
