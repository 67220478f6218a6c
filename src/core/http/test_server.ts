import { create, type DescMessage, type MessageInitShape, toBinary } from '@bufbuild/protobuf'
import { LoginEndedException } from '#/core/http/http_errors.ts'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpRequestMessage } from '#/framework/vq_http/http_message.ts'
import { HttpReply } from '#/framework/vq_http/http_reply.ts'

function bodyOf(answer: unknown): Uint8Array<ArrayBuffer> {
  if (answer instanceof Uint8Array) return new Uint8Array(answer)
  return new TextEncoder().encode(typeof answer === 'string' ? answer : JSON.stringify(answer))
}

/** For tests: a client that keeps its requests and answers all of them with `answer`. */
export class TestServer {
  /** Bytes and texts are sent as they are, everything else as JSON. A promise is awaited first. */
  answer: unknown = ''
  /** What the app's own client would find in the answer. */
  refusal: Error | undefined
  readonly sent: HttpRequestMessage[] = []
  private readonly untilClosed = new AbortController()
  readonly client = new HttpClient(
    [],
    {
      closing: this.untilClosed.signal,
      send: async (message) => {
        this.sent.push(message)
        const headers = { 'content-type': 'application/json' }
        const body = bodyOf(await this.answer)
        const reply = new HttpReply({ statusCode: 200, reasonPhrase: '', headers, body })
        return Object.assign(reply, { refusal: this.refusal })
      },
      close: () => this.untilClosed.abort(),
    },
    () => 'https://api.example',
  )

  /** Each request as its host type, path and query. */
  get asked(): string[] {
    return this.sent.map(({ uri }) => {
      const { host, pathname, search } = new URL(uri)
      return `${host.split('.')[0]}${pathname}${search}`
    })
  }

  /** From now on, each answer says that the login has ended. */
  endLogin(): void {
    this.answer = { Result: false, Msg: '请先登录', Type: 'login' }
    this.refusal = new LoginEndedException({ title: '请先登录' })
  }

  /** Answers with a message that has no envelope. */
  answerAlone<D extends DescMessage>(schema: D, message: MessageInitShape<D>): void {
    this.answer = toBinary(schema, create(schema, message))
  }

  answerWith<D extends DescMessage>(schema: D, message: MessageInitShape<D>, status = 0): void {
    const payload = toBinary(schema, create(schema, message))
    const envelope = create(ResponseProtoSchema, { status, message: '维护中', payload })
    this.answer = toBinary(ResponseProtoSchema, envelope)
  }
}
