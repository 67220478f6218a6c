import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useSelected } from '#/framework/vq/use_subject.ts'

/** Whether a section has anything to show. The view is drawn again only when this changes, not with every new row. */
export const useHasRows = (subject: ValueSubject<readonly unknown[]>): boolean =>
  useSelected(subject, (rows) => rows !== undefined && rows.length > 0)
