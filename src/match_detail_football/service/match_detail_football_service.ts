/*
 * Loads the header of a football match as text and turns it into a model. The path is built from
 * the language and the match id, and getText hands the reply to MatchBaseModelDecoder with that
 * same language, so the text that was asked for and the way it is read stay in step.
 */
import { getText } from '#/core/http/remote_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HeaderRemote } from '#/match_detail/match_sport.ts'
import { getIdPath12 } from '#/match_detail/service/match_folder.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { MatchBaseModelDecoder } from '#/match_detail_football/header/match_base_model_decoder.ts'
import { fileLanguages } from '#/match_detail_football/service/file_language.ts'

export type IMatchDetailFootballService = HeaderRemote<MatchBaseModel>
export const IMatchDetailFootballService = serviceKey<IMatchDetailFootballService>(
  'match_detail_football.IMatchDetailFootballService',
)

/** The request that is needed to open a match. The requests of the tabs are loaded with the tabs. */
export class MatchDetailFootballService implements IMatchDetailFootballService {
  private readonly client: HttpClient

  constructor(client: HttpClient) {
    this.client = client
  }

  fetchMatchDetailHeader(language: LanguageType, matchId: number) {
    // The language chooses the folder through fileLanguages, and getIdPath12 turns the id into the
    // rest of the path before the ending.
    const path = `/phone/txt/analysisheader/${fileLanguages[language]}/${getIdPath12(matchId)}.txt`
    return getText(this.client, path, (text) => MatchBaseModelDecoder.decode(text, language))
  }
}
