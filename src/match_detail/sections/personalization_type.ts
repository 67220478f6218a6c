import type { OpenSwitches } from '#/core/contract/open_control_model.ts'

/** One section of a tab, as the user can choose it. */
export interface PersonalizationType<V extends string = string> {
  /** It is stored. */
  readonly value: V
  text(): string
  /** The switch without which the servers don't offer it. */
  readonly needs?: keyof OpenSwitches
}

/** All sections that one tab has. The names stand in keys of the phone's store, so none of them may change. */
export interface TabSections<V extends string = string> {
  /** Also that of the service that keeps the user's choice, and in the address of its page. */
  readonly page: string
  readonly typeName: string
  readonly collapseKey: string
  /** In the order that holds until the user has another. */
  readonly types: readonly PersonalizationType<V>[]
}

export const offered = (
  types: readonly PersonalizationType[],
  control: OpenSwitches,
): readonly PersonalizationType[] => types.filter(({ needs }) => !needs || control[needs])
