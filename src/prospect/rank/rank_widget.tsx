/*
 * Loads one ranking through a `ContentBloc` and draws it as a virtual list whose rows link to the
 * authors. The place of an author comes from the order of the answer, not from a field in it.
 */
import type { SportsType } from '#/core/type/sports_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import type { ProspectRankModel } from '#/prospect/model/author_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import type { ProspectRankType } from '#/prospect/type/prospect_rank_type.ts'
import { ExpertLink } from '#/prospect/view/expert_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './rank_widget.module.css'

interface Props {
  type: ProspectRankType
  sportsType: SportsType
}

/** One ranking. Give each ranking a `key` of its own, or authors of the previous one would appear in the next. */
export function RankWidget({ type, sportsType }: Props) {
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  // The loader holds on to the `type` and `sportsType` it was created with, which is why other
  // props need a new widget.
  const bloc = useBloc(() => new ContentBloc(() => service.getProspectRank(type, sportsType)))
  // Places are counted before the rows are drawn, since a virtual list draws just a part of them:
  // index 0 becomes rank 1. Author ids serve as keys, so an author may appear once in a ranking.
  return (
    <ContentView bloc={bloc} isRenewed>
      {(authors) => (
        <VirtualList
          items={authors.map((model, index) => ({ model, rank: index + 1 }))}
          itemKey={({ model }) => model.author.id}
          estimateHeight={() => 68}
          hasDividers
        >
          {({ model, rank }) => <RankRow model={model} rank={rank} />}
        </VirtualList>
      )}
    </ContentView>
  )
}

/**
 * `data-top` marks ranks 1 to 3. From rank 4 on it is undefined and React leaves the attribute
 * out, whereas false would be written as the text "false" and still match a selector for
 * `[data-top]`.
 */
const RankRow = ({
  model: { author, statsKey, statsValue },
  rank,
}: {
  model: ProspectRankModel
  rank: number
}) => (
  <ExpertLink authorId={author.id} className={styles.row}>
    <span className={styles.rank} data-top={rank <= 3 || undefined}>
      {rank}
    </span>
    <UserPicture path={author.avatar} size={44} />
    <span className={styles.about}>
      <bdi className={styles.name}>{author.name}</bdi>
      <bdi className={styles.introduce}>{author.introduce}</bdi>
    </span>
    <span className={styles.stats}>
      <b>{statsValue}</b>
      {statsKey}
    </span>
  </ExpertLink>
)
