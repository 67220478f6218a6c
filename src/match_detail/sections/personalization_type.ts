import type { OpenSwitches } from '#/core/contract/open_control_model.ts'

/** One section of a tab, which the user can show or hide. */
export interface PersonalizationType<V extends string = string> {
  /** The name that is stored, so it must not change. */
  readonly value: V
  text(): string
  /** The servers offer the section only while this switch is on. */
  readonly needs?: keyof OpenSwitches
}

/** All sections of one tab. The names are parts of storage keys, so they must not change. */
export interface TabSections<V extends string = string> {
  /**
   * The name of the sections. The service that stores the user's choice has the same name, and so does the address of
   * its page.
   */
  readonly page: string
  readonly typeName: string
  readonly collapseKey: string
  /** The sections in the order that holds until the user changes it. */
  readonly types: readonly PersonalizationType<V>[]
}

export const offered = (
  types: readonly PersonalizationType[],
  control: OpenSwitches,
): readonly PersonalizationType[] => types.filter(({ needs }) => !needs || control[needs])
