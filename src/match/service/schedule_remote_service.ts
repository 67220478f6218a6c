/*
 * Requests matches by id and turns the reply text into models. Both factories build the same class
 * and differ only in the path, the decoder and the language substitutes. `getScheduleList`
 * prepares a reader that checks and decodes the text, then posts the form with it and returns the
 * outcome as a `Result`. The reader also compares the requested ids with the text, so that a
 * caller can tell an unreadable match from one that the server didn't send.
 */
import type { ScheduleModel } from '#/core/contract/id_model.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromText } from '#/core/http/remote_service.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import { readWhileWanted } from '#/core/http/while_wanted.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { BasketballScheduleModelListDecoder } from '#/match/feed/basketball_match_feed.ts'
import { FootballScheduleModelListDecoder } from '#/match/feed/football_match_feed.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'

/** Loads matches of one sport by their ids. */
export interface IScheduleRemoteService<S extends ScheduleModel> extends IDispose {
  getScheduleList(language: LanguageType, ids: readonly number[]): Promise<Result<ScheduleList<S>>>
}

export interface ScheduleList<S extends ScheduleModel> {
  readonly schedules: readonly S[]
  /**
   * The matches that the server has sent in a format that this version can't read. They still exist, so the phone must
   * not drop them from the followed matches.
   */
  readonly unreadableIds: readonly number[]
}

export type IMatchFootballRemoteService = IScheduleRemoteService<FootballScheduleModel>
export const IMatchFootballRemoteService = serviceKey<IMatchFootballRemoteService>(
  'match.IMatchFootballRemoteService',
)
export type IMatchBasketballRemoteService = IScheduleRemoteService<BasketballScheduleModel>
export const IMatchBasketballRemoteService = serviceKey<IMatchBasketballRemoteService>(
  'match.IMatchBasketballRemoteService',
)

export const createMatchFootballRemoteService = (client: HttpClient): IMatchFootballRemoteService =>
  new ScheduleRemoteService(client, '/phone/schedule.aspx', (text) =>
    FootballScheduleModelListDecoder.decode(text, { skipFirstSection: true, isLookup: true }),
  )

export const createMatchBasketballRemoteService = (client: HttpClient): IMatchBasketballRemoteService =>
  new ScheduleRemoteService(
    client,
    '/phone/lqschedule.aspx',
    (text) => BasketballScheduleModelListDecoder.decode(text, { isLookup: true }),
    { [LanguageType.crown]: LanguageType.mandarin },
  )

class ScheduleRemoteService<S extends ScheduleModel> implements IScheduleRemoteService<S> {
  private readonly client: HttpClient
  private readonly path: string
  private readonly decode: (text: string) => S[]
  /** Which language to ask for instead of one that this sport's server doesn't have. */
  private readonly substitutes: Readonly<Partial<Record<LanguageType, LanguageType>>>

  constructor(
    client: HttpClient,
    path: string,
    decode: (text: string) => S[],
    substitutes: Readonly<Partial<Record<LanguageType, LanguageType>>> = {},
  ) {
    this.client = client
    this.path = path
    this.decode = decode
    this.substitutes = substitutes
  }

  getScheduleList(language: LanguageType, ids: readonly number[]): Promise<Result<ScheduleList<S>>> {
    // With the basketball substitutes, `crown` becomes `mandarin`, and a language without an entry
    // stays as it is. Both the check in the reader and the form use the substituted value.
    const lang = this.substitutes[language] ?? language
    // This method isn't `async`, so a check placed directly in its body would throw at the caller
    // instead of giving a promise. In the reader, the checks run when the reply is read.
    const read = fromText((text): ScheduleList<S> => {
      if (lang === LanguageType.english) throw new Error('Matches can only be read in Chinese')
      // A valid reply has its separators even if it has no match. Reading an empty text as "no matches" would delete
      // the followed matches.
      if (!text) throw new SyntaxError('The reply is empty')
      const schedules = this.decode(text)
      const readIds = new Set(schedules.map(({ match }) => match.id))
      // An id counts only between `$` or `!` and `^`. The first separator keeps 12 from matching
      // in `$312^`, and the caret keeps it from matching in `$123^`.
      const isTold = (id: number) => new RegExp(`[$!]${id}\\^`).test(text)
      // Suppose 5, 6 and 7 are requested, 5 is decoded, and the text has `$6^` but no 7. Then only
      // 6 is listed here, and 7 is in neither list.
      return { schedules, unreadableIds: ids.filter((id) => !readIds.has(id) && isTold(id)) }
    })
    const uri = getMarkUri(HttpRequestUrlType.apk, this.path)
    const form = { lang, matchids: ids.join(',') }
    return toResult(readWhileWanted(this.client, (it) => it.postAsBytes(uri, read, form)))
  }

  /**
   * Closes the client that was passed in, so an instance needs a client that nothing else still
   * uses.
   */
  dispose(): void {
    this.client.close()
  }
}
