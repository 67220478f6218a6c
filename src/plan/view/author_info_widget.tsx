import type { AuthorModel } from '#/plan/model/planner_models.ts'
import { PlannerLink } from '#/plan/view/plan_links.tsx'
import { HeadlineRecord, RecordFlagWidget } from '#/plan/view/record_badges.tsx'
import { PictureWithCount } from '#/ui/view/author/picture_with_count.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import styles from './author_info_widget.module.css'

interface Props {
  author: AuthorModel
  /** Shows all records of the author. The headline record appears even if it has no text. */
  isWhole?: boolean
  /** Whether the records have icons for their kinds. */
  hasIcons?: boolean
  /** Set it inside of an element that is a link itself. The author's page is then not linked. */
  isInLink?: boolean
}

/** An author of plans with their records. A tap opens the author's page. */
export function AuthorInfoWidget({ author, isWhole, hasIcons, isInLink }: Props) {
  const { id, name, photo, onSaleCount, records, winRateRecord } = author
  const about = (
    <>
      <PictureWithCount path={photo} size={36} count={onSaleCount} />
      <span className={styles.about}>
        <bdi className={styles.name}>{name}</bdi>
        {records.length > 0 && (
          <span className={styles.records} data-whole={isWhole}>
            {drawInPlace(records, (record) => (
              <RecordFlagWidget record={record} hasIcon={hasIcons} />
            ))}
          </span>
        )}
      </span>
    </>
  )
  return (
    <span className={styles.author}>
      {isInLink ? (
        <span className={styles.link}>{about}</span>
      ) : (
        <PlannerLink authorId={id} className={styles.link}>
          {about}
        </PlannerLink>
      )}
      {winRateRecord && (isWhole || winRateRecord.text) && <HeadlineRecord record={winRateRecord} />}
    </span>
  )
}
