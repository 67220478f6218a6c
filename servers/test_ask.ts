import { fromBinary } from '@bufbuild/protobuf'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import type { Endpoint } from './http/endpoint.ts'
import type { ServerRequest } from './http/request.ts'

/** Calls an endpoint directly, without a connection, and gives the body of its answer. */
export async function ask(
  endpoints: readonly Endpoint[],
  path: string,
  request: Partial<ServerRequest>,
): Promise<string | Uint8Array> {
  const endpoint = endpoints.find((it) => it.path.test(path))
  if (!endpoint || endpoint.method === 'SOCKET') throw new Error(`No ${path}`)
  const params = { ...endpoint.path.exec(path)?.groups }
  return (await endpoint.answer({ params, cookies: {}, ...request } as ServerRequest)).body
}

/** Like `ask`, for an endpoint that answers with a message in an envelope. Gives the message. */
export const askPayload = async (...question: Parameters<typeof ask>): Promise<Uint8Array> =>
  fromBinary(ResponseProtoSchema, (await ask(...question)) as Uint8Array).payload
