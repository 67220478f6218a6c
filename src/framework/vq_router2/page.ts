import { toDoubleOrNull, toInt } from '#/framework/vq/value_ext.ts'
import {
  type RouteArguments,
  RouterPage,
  type RouterPageType,
  type RouteValue,
} from '#/framework/vq_router2/router_page.ts'

/** Reads and writes an argument of a page in an address. */
export interface Argument<T> {
  /** `text` is `undefined` if the address doesn't have the argument. If this throws, the app shows an error page. */
  read(text: string | undefined): T
  write(value: T): RouteValue
}

type Arguments = Readonly<Record<string, Argument<unknown>>>
type ValueOf<A> = A extends Argument<infer T> ? T : never
type OptionalKey<A> = { [K in keyof A]: undefined extends ValueOf<A[K]> ? K : never }[keyof A]
/** Makes TypeScript show the combined type as a single object in its messages. */
type Plain<T> = T extends infer O ? { readonly [K in keyof O]: O[K] } : never
type Values<A> = Plain<
  { [K in Exclude<keyof A, OptionalKey<A>>]: ValueOf<A[K]> } & { [K in OptionalKey<A>]?: ValueOf<A[K]> }
>

export interface PageType<R, V> extends RouterPageType<RouterPage<R> & V> {
  new (...values: keyof V extends never ? [] : Partial<V> extends V ? [V?] : [V]): RouterPage<R> & V
}

/** The type of a page's arguments, for the view that shows the page: `ArgumentsOf<typeof Report>`. */
export type ArgumentsOf<P> = P extends PageType<unknown, infer V> ? V : never

/**
 * Declares a page with its name and arguments: `const Report = page()('Report', { kind: int, id: bigInt })`. The router
 * opens it by `new Report({ kind: 1, id: 12n })` or by the address "/report?kind=1&id=12". A page that returns a number
 * when it closes is declared with `page<number>()`.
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

/** A whole number with up to 64 bits, which is too large for a `number`. */
export const bigInt: Argument<bigint> = {
  read(text) {
    if (!text?.trim()) throw new SyntaxError(`Not a whole number: ${text}`)
    return BigInt(text)
  },
  write: (value) => value,
}

export const text: Argument<string> = { read: present, write: (value) => value }

/** A number that may have decimals. Whole numbers are written as "10.0", as other programs expect it in addresses. */
export const double: Argument<number> = {
  read(text) {
    const value = toDoubleOrNull(text)
    if (value === undefined) throw new SyntaxError(`Not a number: ${text}`)
    return value
  },
  write: (value) => (Number.isInteger(value) ? value.toFixed(1) : `${value}`),
}

/** A boolean. It is false if the address doesn't have it. */
export const flag: Argument<boolean> = { read: (text) => text === 'true', write: (value) => value }

/** A time, written in milliseconds since 1970. */
export const date: Argument<Date> = {
  read: (text) => new Date(toInt(text)),
  write: (value) => value.getTime(),
}

/** A member of an enumeration with numbers. For an unknown number, its function `of` either throws or gives nothing. */
export const member = <M extends number | undefined>(type: { of(value: unknown): M }): Argument<M> => ({
  read: (text) => type.of(text === undefined ? undefined : toInt(text)),
  write: (value) => value,
})

/** Any value that can be written as JSON. */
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

/** Makes an argument optional. If the address has an invalid value, it is still refused. */
export const optional = <T>({ read, write }: Argument<T>): Argument<T | undefined> => ({
  read: (text) => (text === undefined ? undefined : read(text)),
  write: (value) => (value === undefined ? undefined : write(value)),
})

/**
 * Makes an argument optional, and ignores a value that can't be read, such as a text in place of a number. Only an
 * unknown number of a strict enumeration is still refused.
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
