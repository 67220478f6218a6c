export const phoneAreas = ['+86', '+852', '+853', '+886', '其他'] as const
/** The last one stands for all others: the person then types the area with the number. */
export type PhoneArea = (typeof phoneAreas)[number]

/** A phone number as the person types it. */
export interface TypedPhone {
  readonly phoneArea: PhoneArea
  readonly phone: string
}

/** Phones fill in "138 0000 0001", some with invisible marks around it. */
export const withoutBlanks = (phone: string): string => phone.replace(/[\s\p{Cf}]/gu, '')

/** The number as the servers know it. */
export const fullPhone = ({ phoneArea, phone }: TypedPhone): string =>
  phoneArea === '+86' || phoneArea === '其他' ? phone : phoneArea + phone
