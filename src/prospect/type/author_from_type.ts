/** Where an author writes whom the search has found. */
export enum AuthorFromType {
  prospect = 1,
  /** The forum. */
  form = 2,
}

export namespace AuthorFromType {
  export const of = (value: number): AuthorFromType =>
    value === AuthorFromType.form ? AuthorFromType.form : AuthorFromType.prospect
}
