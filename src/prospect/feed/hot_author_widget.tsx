import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { AuthorLink } from '#/prospect/view/author_link.tsx'
import { AuthorRecordWidget } from '#/prospect/view/record_badges.tsx'
import { CountedPicture } from '#/ui/view/author/counted_picture.tsx'
import styles from './hot_author_widget.module.css'

/** The authors of the day, four side by side; nothing while there is none. */
export function HotAuthorWidget({ bloc }: { bloc: ContentBloc<AuthorModel[]> }) {
  const authors = useSubject(bloc.content) ?? []
  if (authors.length === 0) return null
  return (
    <div className={styles.grid}>
      {authors.map(({ id, name, avatar, articleNum, records }) => (
        <AuthorLink key={id} authorId={id} className={styles.author}>
          <CountedPicture path={avatar} size={40} count={articleNum} />
          <bdi className={styles.name}>{name}</bdi>
          {records?.[0] && <AuthorRecordWidget {...records[0]} />}
        </AuthorLink>
      ))}
    </div>
  )
}
