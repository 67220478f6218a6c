import { toDoubleOrNull, toInt } from '#/framework/vq/value_ext.ts'
import {
  type RouteArguments,
  RouterPage,
  type RouterPageType,
  type RouteValue,
} from '#/framework/vq_router2/router_page.ts'

/** How an argument stands in an address. */
export interface Argument<T> {
  /** `text` is absent when the address doesn't have it. What it throws shows the page for broken arguments. */
  read(text: string | undefined): T
  write(value: T): RouteValue
}

type Arguments = Readonly<Record<string, Argument<unknown>>>
type ValueOf<A> = A extends Argument<infer T> ? T : never
type OptionalKey<A> = { [K in keyof A]: undefined extends ValueOf<A[K]> ? K : never }[keyof A]
/** One object in the compiler's messages. */
type Plain<T> = T extends infer O ? { readonly [K in keyof O]: O[K] } : never
type Values<A> = Plain<
  { [K in Exclude<keyof A, OptionalKey<A>>]: ValueOf<A[K]> } & { [K in OptionalKey<A>]?: ValueOf<A[K]> }
>

export interface PageType<R, V> extends RouterPageType<RouterPage<R> & V> {
  new (...values: keyof V extends never ? [] : Partial<V> extends V ? [V?] : [V]): RouterPage<R> & V
}

/** What a page is opened with, for the view that shows it: `ArgumentsOf<typeof Report>`. */
export type ArgumentsOf<P> = P extends PageType<unknown, infer V> ? V : never

/**
 * Declares a page, for the area that has it and for those that open it:
 * `const Report = page()('Report', { kind: int, id: bigInt })` is opened by `new Report({ kind: 1, id: 12n })`, at
 * "/report?kind=1&id=12". `page<number>()` gives back a number.
 */
export const page =
  <R = unknown>() =>
  <A extends Arguments = Record<never, never>>(name: string, declared?: A): PageType<R, Values<A>> => {
    const all = Object.entries(declared ?? {})
    class DeclaredPage extends RouterPage<R> {
      static override readonly routeName = name
      static fromJson = (query: RouteArguments) =>
        new DeclaredPage(Object.fromEntries(all.map(([key, argument]) => [key, argument.read(query[key])])))

      constructor(values?: object) {
        super()
        Object.assign(this, values)
      }

      override toJson() {
        const values = this as Readonly<Record<string, unknown>>
        return Object.fromEntries(all.map(([key, argument]) => [key, argument.write(values[key])]))
      }
    }
    return DeclaredPage as unknown as PageType<R, Values<A>>
  }

function present(text: string | undefined): string {
  if (text === undefined) throw new TypeError('An argument is missing')
  return text
}

export const int: Argument<number> = { read: toInt, write: (value) => value }

/** A whole one that may have 64 bits, more than a `number` can hold. */
export const bigInt: Argument<bigint> = {
  read(text) {
    if (!text?.trim()) throw new SyntaxError(`Not a whole number: ${text}`)
    return BigInt(text)
  },
  write: (value) => value,
}

export const text: Argument<string> = { read: present, write: (value) => value }

/** A whole one is written "10.0", as the other readers of an address expect. */
export const double: Argument<number> = {
  read(text) {
    const value = toDoubleOrNull(text)
    if (value === undefined) throw new SyntaxError(`Not a number: ${text}`)
    return value
  },
  write: (value) => (Number.isInteger(value) ? value.toFixed(1) : `${value}`),
}

/** False where the address doesn't have it. */
export const flag: Argument<boolean> = { read: (text) => text === 'true', write: (value) => value }

/** In milliseconds since 1970. */
export const date: Argument<Date> = {
  read: (text) => new Date(toInt(text)),
  write: (value) => value.getTime(),
}

/** A member of a numbered enumeration. Its `of` says whether a number that nobody knows is refused or means none. */
export const member = <M extends number | undefined>(type: { of(value: unknown): M }): Argument<M> => ({
  read: (text) => type.of(text === undefined ? undefined : toInt(text)),
  write: (value) => value,
})

/** Any value that has a form in JSON. */
export const model = <T>(form: { fromJson(json: unknown): T; toJson(value: T): unknown }): Argument<T> => ({
  read: (text) => form.fromJson(JSON.parse(present(text))),
  write: (value) => JSON.stringify(form.toJson(value)),
})

export const models = <T>(form: {
  fromJson(json: unknown): T
  toJson(value: T): unknown
}): Argument<readonly T[]> =>
  model({
    fromJson: (json) => (json as readonly unknown[]).map((one) => form.fromJson(one)),
    toJson: (values) => values.map((one) => form.toJson(one)),
  })

export const ids = models<number>({ fromJson: (json) => toInt(json as number), toJson: (id) => id })

/** May be absent. A text that it can't be read from is refused all the same. */
export const optional = <T>({ read, write }: Argument<T>): Argument<T | undefined> => ({
  read: (text) => (text === undefined ? undefined : read(text)),
  write: (value) => (value === undefined ? undefined : write(value)),
})

/**
 * May be absent, and is also taken for absent where its text is of another kind: no number, no JSON. A number that a
 * strict enumeration doesn't know is refused even so.
 */
export const maybe = <T>(argument: Argument<T>): Argument<T | undefined> => {
  const { read, write } = optional(argument)
  return {
    read(text) {
      try {
        return read(text)
      } catch (error) {
        if (error instanceof SyntaxError) return undefined
        throw error
      }
    },
    write,
  }
}
