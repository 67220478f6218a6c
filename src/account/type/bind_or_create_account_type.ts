/** What a person does who has logged in with another app for the first time. The servers know the numbers. */
export enum BindOrCreateAccountType {
  bind = 2,
  create = 1,
}
