export const phoneAreas = ['+86', '+852', '+853', '+886', '其他'] as const
/** The last one stands for all other areas: the user then types the area code with the number. */
export type PhoneArea = (typeof phoneAreas)[number]

/** A phone number as the user types it. */
export interface TypedPhone {
  readonly phoneArea: PhoneArea
  readonly phone: string
}

/**
 * Phones fill in numbers like "138 0000 0001", some with invisible characters around them. The number of a bank card is
 * typed as it is printed, in groups of four.
 */
export const withoutBlanks = (number: string): string => number.replace(/[\s\p{Cf}]/gu, '')

/** The number in the form that the servers expect. */
export const fullPhone = ({ phoneArea, phone }: TypedPhone): string =>
  phoneArea === '+86' || phoneArea === '其他' ? phone : phoneArea + phone
