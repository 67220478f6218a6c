/**
 * The two choices after a first login with another app: bind an existing account, or create one. The servers use these
 * numbers.
 */
export enum BindOrCreateAccountType {
  bind = 2,
  create = 1,
}
