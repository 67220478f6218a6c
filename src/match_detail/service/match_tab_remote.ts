import { type DescMessage, fromBinary, type MessageShape } from '@bufbuild/protobuf'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromPayload, fromText, ignoringStatus } from '#/core/http/remote_service.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { isNotFound } from '#/framework/vq_http/problem_details.ts'

/** Reads a message that has no envelope. */
export const messageOf =
  <D extends DescMessage>(schema: D) =>
  (bytes: Uint8Array): MessageShape<D> =>
    fromBinary(schema, bytes)

/** Reads a message from its envelope. The envelope's status has no meaning for these messages. */
export const payloadOf = <D extends DescMessage>(schema: D) => fromPayload(schema, undefined, ignoringStatus)

/** Gives a text feed as it is. */
export const plainText = fromText((text) => text)

/**
 * The requests of a match's tabs. They aren't in the container: each tab makes the one that it needs, so that opening a
 * match doesn't load the messages of all tabs.
 *
 * useBloc((it) => new AnalysisBloc(new FootballAnalysisRemote(HttpService.createHttpClient(it))))
 */
export abstract class MatchTabRemote implements IDispose {
  private readonly client: HttpClient

  constructor(client: HttpClient) {
    this.client = client
  }

  dispose(): void {
    this.client.close()
  }

  protected get<T>(
    hostType: HttpRequestUrlType,
    path: string,
    read: (bytes: Uint8Array) => T,
    query?: HttpFields,
  ): Promise<Result<NonNullable<T>>> {
    const isFile = hostType === HttpRequestUrlType.txt || path.startsWith('/phone/txt/')
    const bytes = this.client.getFromBytes(getMarkUri(hostType, path, query), (bytes) => bytes)
    return toResult((isFile ? bytes.catch(emptyWhereMissing) : bytes).then(read))
  }
}

/** The servers write a file only once it has content, so a missing file counts as empty. */
function emptyWhereMissing(error: unknown): Uint8Array<ArrayBuffer> {
  if (isNotFound(error)) return new Uint8Array()
  throw error
}
