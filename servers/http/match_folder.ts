import type { ServerRequest } from './request.ts'

/** Feeds of single matches lie in folders named after their numbers: "8/37" for 83767749, and "0/00" for 42. */
export const isInItsFolder = ({ folder = '', subfolder, id = '' }: ServerRequest['params']): boolean =>
  `${folder}/${subfolder}` === (Number(id) < 100 ? '0/00' : `${id[0]}/${id.slice(1, 3)}`)
