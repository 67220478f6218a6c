/*
 * Stands in for a server by giving a real `HttpClient` a transport that never touches the network.
 * Each request is noted in `asked`, then answered with whatever `answer` holds at that moment, so
 * a test sets the answer before it makes the call.
 */
import { create, type DescMessage, type MessageInitShape, toBinary } from '@bufbuild/protobuf'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import { HttpClient } from '#/framework/vq_http/http_client.ts'
import { HttpReply } from '#/framework/vq_http/http_reply.ts'

/** For tests: a client whose requests are only noted, and all answered with `answer`. */
export class TestServer {
  answer: string | Uint8Array<ArrayBuffer> = ''
  /** Paths with their queries. */
  readonly asked: string[] = []
  readonly client = new HttpClient([], {
    send: async ({ uri }) => {
      const { host, pathname, search } = new URL(uri)
      this.asked.push(`${host.split('.')[0]}${pathname}${search}`)
      // The HTTP status is 200 in any case; a test expresses a refusal through the body, for
      // example with the `status` of `answerWith`.
      const body = typeof this.answer === 'string' ? new TextEncoder().encode(this.answer) : this.answer
      return new HttpReply({ statusCode: 200, reasonPhrase: '', headers: {}, body })
    },
    close() {},
  })

  answerWith<D extends DescMessage>(schema: D, message: MessageInitShape<D>, status = 0): void {
    // Two layers: the message is encoded first and then becomes the payload of the common response
    // envelope.
    const payload = toBinary(schema, create(schema, message))
    const envelope = create(ResponseProtoSchema, { status, message: '维护中', payload })
    this.answer = toBinary(ResponseProtoSchema, envelope)
  }
}
