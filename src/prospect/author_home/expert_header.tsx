/*
 * Introduces an expert at the top of their page, with picture, name, introduction and two groups
 * of records. A league record is a button that opens the matches it was counted from, while a
 * normal record is a plain badge.
 */
import { ChevronRight } from 'lucide-react'
import type { ReactNode } from 'react'
import { showAuthorMatchRecord } from '#/prospect/author_home/author_match_record_widget.tsx'
import type { AuthorHomeModel } from '#/prospect/model/author_models.ts'
import { AuthorTagWidget } from '#/prospect/view/record_badges.tsx'
import { Introduction } from '#/ui/view/author/introduction.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './expert_header.module.css'

/**
 * The buttons come from the page, which places the same ones in its frame.
 */
interface Props {
  home: AuthorHomeModel
  buttons: ReactNode
}

export function ExpertHeader({ home: { author, leagueRecords, normalRecords }, buttons }: Props) {
  // A group without records leaves out its box as well. The comparison with 0 matters, because
  // React would print a bare length of 0. The league key joins id and text, so records that lack
  // an id still differ by their text.
  return (
    <div className={styles.header}>
      <div className={styles.person}>
        <UserPicture path={author.avatar} size={48} />
        <h1 className={styles.name}>
          <bdi>{author.name}</bdi>
        </h1>
        {buttons}
      </div>
      <Introduction text={author.introduce} />
      {leagueRecords.length > 0 && (
        <div className={styles.records}>
          {leagueRecords.map((record) => (
            <button
              key={`${record.recordId} ${record.descText}`}
              type="button"
              className={styles.league}
              onClick={() => void showAuthorMatchRecord(author, record)}
            >
              <span className={styles.leagueName}>{record.descText}</span>
              <span className={styles.leagueRecord}>
                {record.descValue}
                <ChevronRight size={12} />
              </span>
            </button>
          ))}
        </div>
      )}
      {normalRecords.length > 0 && (
        <div className={`${styles.records} ${styles.panel}`}>
          {drawInPlace(normalRecords, (record) => (
            <AuthorTagWidget tag={record} />
          ))}
        </div>
      )}
    </div>
  )
}
