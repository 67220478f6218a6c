import { create, type DescMessage, type MessageInitShape, toBinary } from '@bufbuild/protobuf'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import { HttpClient } from '#/framework/vq_http/http_client.ts'
import { HttpReply } from '#/framework/vq_http/http_reply.ts'

/** For tests: a client whose requests are only noted, and all answered with `answer`. */
export function createTestServer() {
  const server = {
    answer: '' as string | Uint8Array<ArrayBuffer>,
    /** Paths with their queries. */
    asked: [] as string[],
    answerWith<D extends DescMessage>(schema: D, message: MessageInitShape<D>, status = 0): void {
      const payload = toBinary(schema, create(schema, message))
      server.answer = toBinary(
        ResponseProtoSchema,
        create(ResponseProtoSchema, { status, message: '维护中', payload }),
      )
    },
    client: new HttpClient([], {
      async send({ uri }) {
        const { host, pathname, search } = new URL(uri)
        server.asked.push(`${host.split('.')[0]}${pathname}${search}`)
        const body =
          typeof server.answer === 'string' ? new TextEncoder().encode(server.answer) : server.answer
        return new HttpReply({ statusCode: 200, reasonPhrase: '', headers: {}, body })
      },
      close() {},
    }),
  }
  return server
}
