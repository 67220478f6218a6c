/** What went wrong with a request, as a server describes it or as the app finds out. */
export interface ProblemDetails {
  readonly type?: string
  /** Shown to the user. */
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

  /** Throws where the JSON describes no problem. */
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

  /** What is absent becomes null. */
  toJson: ({ type, title, status, detail, instance }: ProblemDetails) => ({
    type: type ?? null,
    title,
    status: status ?? null,
    detail: detail ?? null,
    instance: instance ?? null,
  }),
}

/** The request failed: on its way, by its status, or because the server refused it. */
export class HttpRequestException extends Error {
  readonly problemDetails: ProblemDetails

  constructor(problemDetails: ProblemDetails) {
    super(problemDetails.title)
    this.name = 'HttpRequestException'
    this.problemDetails = problemDetails
  }
}

/** The server tells nothing but the status, whose phrase is the title: no text for a user. */
export class HttpStatusException extends HttpRequestException {}

/** The server has nothing under that address. */
export const isNotFound = (error: unknown): boolean =>
  error instanceof HttpRequestException && error.problemDetails.status === 404
