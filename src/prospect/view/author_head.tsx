import type { AuthorModel } from '#/prospect/model/author_models.ts'
import type { AuthorRecordType } from '#/prospect/type/author_record_type.ts'
import { ExpertLink } from '#/prospect/view/expert_link.tsx'
import { HalfFullRecordWidget } from '#/prospect/view/record_badges.tsx'
import { PictureWithCount } from '#/ui/view/author/picture_with_count.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import styles from './author_head.module.css'

interface Props {
  author: AuthorModel
  isFromChatRoom?: boolean
}

/** The picture of an article's author, with the number of articles that they have on sale. */
export const AuthorPicture = ({
  author: { id, avatar, articleNum },
  size,
  isFromChatRoom,
}: Props & { size: number }) => (
  <ExpertLink authorId={id} className={styles.picture} isFromChatRoom={isFromChatRoom}>
    <PictureWithCount path={avatar} size={size} count={articleNum} />
  </ExpertLink>
)

/** The name of an article's author. Beside it stand the records whose type is in `recordTypes`. */
export const AuthorName = ({
  author: { id, name, records = [] },
  recordTypes,
  isFromChatRoom,
}: Props & { recordTypes: ReadonlySet<AuthorRecordType | undefined> }) => (
  <div className={styles.badges}>
    <ExpertLink authorId={id} className={styles.name} isFromChatRoom={isFromChatRoom}>
      <bdi>{name}</bdi>
    </ExpertLink>
    {drawInPlace(
      records.filter(({ type }) => recordTypes.has(type)),
      ({ text, subText }) => (
        <HalfFullRecordWidget text={text} label={subText} />
      ),
    )}
  </div>
)
