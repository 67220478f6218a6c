import { setTimeout as wait } from 'node:timers/promises'
import { envelope, html, json, type Reply, refusal, text } from './reply.ts'
import type { Address } from './request.ts'

/** A reply that breaks off within its body. */
const cutOff: Reply = { type: 'application/json; charset=utf-8', body: '{"Re', isCutOff: true }

const instead: Record<string, () => Reply | undefined> = {
  /** The connection breaks without a reply. */
  fail: () => undefined,
  /** As in a hotel's Wi-Fi, where every address leads to the page for logging in. */
  portal: () => html('<!doctype html><title>Wi-Fi</title><h1>请先登录无线网络</h1>'),
  empty: () => text(''),
  notFound: () => html('<html><body><h1>404 - File or directory not found.</h1></body></html>', 404),
  error: () => json({ title: '服务器内部错误', status: 500 }, 500),
  login: () => refusal('登录已过期，请重新登录', 'login'),
}

const ordered = ['hang', 'late', 'slow', 'lost', 'refuse']

/** GET requests that change something. Every other GET can be sent without harm. */
const changingGets = /^\/(account\/DoModifyUserName|member\/OprFollow)$/i
/**
 * Changes that are answered with a message instead of JSON. Sending one just to see the form of its answer would make
 * the change.
 */
const changesWithMessages = /^\/(chat\/SendMessage|ScheduleReview\/Compare)$/i
/** Endpoints whose messages have no envelope for a refusal. The app would read it as a team or a match. */
const bareMessage = /^\/(ballpub\/GetCommentSummary$|bfmatch\/api\/)/i

/**
 * Something that goes wrong with a request. `how` is one of the names above or one of these: "hang" never answers.
 * "late" waits, then does what was asked. "slow" does it at once, but waits with the answer. "lost" does it and then
 * breaks the connection. "refuse" says no in the form that the endpoint speaks.
 */
export interface Disturbance {
  /** The endpoint's path without the host type. "*" stands for anything. */
  readonly path: string
  /** A part of the query, where several requests share a path. */
  readonly query?: string
  readonly how: string
  /** How many more requests are disturbed. `Infinity` if they are disturbed until a test clears this. */
  times: number
  /** How long "late" and "slow" wait. */
  readonly delayMs: number
  /** The text for "refuse". It may be missing. */
  readonly reason?: string
}

function matches(pattern: string, path: string): boolean {
  const pieces = pattern.split('*').map((piece) => piece.replace(/[.+?^${}()|[\]\\]/g, '\\$&'))
  return new RegExp(`^${pieces.join('.*')}$`, 'i').test(path)
}

/** Makes replies go wrong, so that a test can see how the app takes it. */
export class Disturbances {
  private list: Disturbance[] = []

  add(disturbance: Disturbance): void {
    if (!(disturbance.how in instead) && !ordered.includes(disturbance.how))
      throw new Error(`No disturbance is called ${disturbance.how}`)
    this.list.push(disturbance)
  }

  clear(): void {
    this.list = []
  }

  /** Gives the reply, or what comes in its place. Nothing means that the connection breaks. */
  async apply(
    method: string | undefined,
    { path, query }: Address,
    answer: () => Promise<Reply>,
  ): Promise<Reply | undefined> {
    const asked = decodeURIComponent(query.toString())
    const found = this.list.find((it) => matches(it.path, path) && asked.includes(it.query ?? ''))
    if (!found) return answer()
    found.times--
    if (found.times <= 0) this.list = this.list.filter((it) => it !== found)
    if (found.how === 'hang') return new Promise(() => {})
    if (found.how === 'late') {
      await wait(found.delayMs)
      return answer()
    }
    if (found.how === 'slow') {
      const reply = await answer()
      await wait(found.delayMs)
      return reply
    }
    if (found.how === 'lost') {
      await answer()
      return cutOff
    }
    // A browser repeats a request whose connection breaks without a byte, and that would hide the failure.
    if (found.how === 'fail' && method === 'POST') return cutOff
    if (found.how === 'refuse') {
      // Reports of users and texts are answered in plain text.
      if (/^\/tool\/feedback$/i.test(path) && query.has('Kind')) return text(found.reason ?? '')
      if (bareMessage.test(path)) return json({ title: found.reason, status: 400 }, 400)
      const isHarmless = method === 'GET' && !changingGets.test(path)
      const isJson = isHarmless
        ? (await answer()).type.startsWith('application/json')
        : !changesWithMessages.test(path)
      return isJson
        ? json({ Result: false, Msg: found.reason })
        : envelope(new Uint8Array(), { status: 1, message: found.reason ?? '' })
    }
    return instead[found.how]?.()
  }
}
