import type { HttpFields } from '#/framework/vq_http/http_message.ts'

/** Returns the fields that have a value, with the value as a text. */
export const presentFields = (fields: HttpFields): [name: string, value: string][] =>
  Object.entries(fields).flatMap(([name, value]) => (value == null ? [] : [[name, String(value)]]))

/** Adds the fields to the query of an address or of a path. */
export function withQuery(uri: string, fields: HttpFields): string {
  const query = new URLSearchParams(presentFields(fields)).toString()
  return query ? `${uri}${uri.includes('?') ? '&' : '?'}${query}` : uri
}

/** Appends a path, which may have a query, to the path of an address. Several slashes in a row become one. */
export function joinUri(base: string, relative: string): string {
  const { origin, pathname } = new URL(base)
  const [, path = '', query = ''] = /^([^?#]*)(.*)$/s.exec(relative) ?? []
  const joined = path ? `${pathname}/${path}`.replace(/\/{2,}/g, '/') : pathname
  return `${origin}${joined}${query}`
}
