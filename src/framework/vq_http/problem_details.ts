/** Describes why a request has failed. The description comes from the server or from the app itself. */
export interface ProblemDetails {
  readonly type?: string
  /** A text for the user. */
  readonly title: string
  readonly status?: number
  readonly detail?: string
  readonly instance?: string
}

const isTextOrAbsent = (value: unknown) => value == null || typeof value === 'string'

export const ProblemDetails = {
  /** Reads the body of a reply. Undefined if it isn't a description of a problem. */
  from(body: string): ProblemDetails | undefined {
    if (!/^[{[]/.test(body)) return undefined
    const json: unknown = JSON.parse(body)
    const isProblem = typeof json === 'object' && json !== null && 'title' in json
    return isProblem ? ProblemDetails.fromJson(json) : undefined
  },

  /** Throws if the JSON doesn't describe a problem. */
  fromJson(json: unknown): ProblemDetails {
    const { type, title, status, detail, instance } = json as Record<string, unknown>
    const isProblem =
      typeof title === 'string' &&
      title !== '' &&
      (status == null || Number.isInteger(status)) &&
      [type, detail, instance].every(isTextOrAbsent)
    if (!isProblem) throw new TypeError('Not a description of a problem')
    return { type, title, status, detail, instance } as ProblemDetails
  },

  /** Writes missing fields as null. */
  toJson: ({ type, title, status, detail, instance }: ProblemDetails) => ({
    type: type ?? null,
    title,
    status: status ?? null,
    detail: detail ?? null,
    instance: instance ?? null,
  }),
}

/** The request has failed: there was no reply, its status was an error, or the server has refused the request. */
export class HttpRequestException extends Error {
  readonly problemDetails: ProblemDetails

  constructor(problemDetails: ProblemDetails) {
    super(problemDetails.title)
    this.name = 'HttpRequestException'
    this.problemDetails = problemDetails
  }
}

/** The server has only sent an error status. The title is the English phrase for it, which isn't a text for users. */
export class HttpStatusException extends HttpRequestException {}

/** Whether the server has answered that there is nothing at the address. */
export const isNotFound = (error: unknown): boolean =>
  error instanceof HttpRequestException && error.problemDetails.status === 404
