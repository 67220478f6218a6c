/**
 * Builds SQL conditions with placeholders: column id and count 2 give id IN (?, ?).
 */
export const QueryComposer = {
  whereIn: (column: string, count: number): string => `${column} IN (${Array(count).fill('?').join(', ')})`,
}
