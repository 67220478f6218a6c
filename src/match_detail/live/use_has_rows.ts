import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useSelected } from '#/framework/vq/use_subject.ts'

/** Whether a section has anything to show. The tab around it draws again only when that changes, not with every row. */
export const useHasRows = (subject: ValueSubject<readonly unknown[]>): boolean =>
  useSelected(subject, (rows) => rows !== undefined && rows.length > 0)
