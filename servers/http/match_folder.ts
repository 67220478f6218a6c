import type { ServerRequest } from './request.ts'

/** Feeds of single matches lie in folders named after their numbers: "8/37" for 83767749, and "0/00" for 42. */
export const isInItsFolder = ({ folder = '', subfolder, id = '' }: ServerRequest['params']): boolean =>
  `${folder}/${subfolder}` === (Number(id) < 100 ? '0/00' : `${id[0]}/${id.slice(1, 3)}`)

/**
 * Some of the feeds lie in folders named after the last digits, the last one first: "94/77" for 83767749, and "24/00"
 * for 42.
 */
export const isInItsReversedFolder = ({ folder, subfolder, id = '' }: ServerRequest['params']): boolean => {
  const digits = [...id.padStart(4, '0')].reverse().join('')
  return `${folder}/${subfolder}` === `${digits.slice(0, 2)}/${digits.slice(2, 4)}`
}
