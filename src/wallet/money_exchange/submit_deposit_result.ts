import { fields, integer } from '#/core/json/read_json.ts'

export interface SubmitDepositResult {
  /** Whether the server wants another photo of the bank card. */
  readonly needPhoto: boolean
}

/** Reads the data of an accepted exchange. */
export const toSubmitDepositResult = (json: unknown): SubmitDepositResult => ({
  needPhoto: integer(fields(json).needPhoto) === 1,
})
