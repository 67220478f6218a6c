import { randomInt } from 'node:crypto'
import { codeCharacters } from './drawings/code_picture.ts'

/** Every message holds this code. */
const messageCode = '123456'

/** With an area code, but for China's. */
export const isPhone = (text: string): boolean => /^\+?\d{6,}$/.test(text)

/** A code that was sent for one of these proves nothing for another. */
export type CodePurpose =
  'login' | 'reset' | 'bindPhone' | 'oldPhone' | 'newPhone' | 'identity' | 'bankCard' | 'exchange'

/** Codes that prove something: read off a picture, or received by phone. */
export class Codes {
  private readonly pictures = new Map<string, string>()
  /** Each a purpose and a phone number. */
  private readonly sent = new Set<string>()
  /** The code of the picture drawn last, for tests that can't read it. */
  lastPicture = ''

  /** A new code for the picture of this session; the former one counts no more. */
  drawPicture(session: string): string {
    this.lastPicture = Array.from({ length: 4 }, () => codeCharacters[randomInt(codeCharacters.length)]).join(
      '',
    )
    this.pictures.set(session, this.lastPicture)
    return this.lastPicture
  }

  isPictureRead(session: string | undefined, text: string | undefined): boolean {
    const code = this.pictures.get(session ?? '')
    return code !== undefined && code === text?.trim().toUpperCase()
  }

  /** An accepted request uses the picture up. */
  sendMessage(phone: string, purpose: CodePurpose, session?: string): void {
    this.pictures.delete(session ?? '')
    this.sent.add(`${purpose} ${phone}`)
  }

  isMessageRead(phone: string, purpose: CodePurpose, code: string | undefined): boolean {
    return code === messageCode && this.sent.has(`${purpose} ${phone}`)
  }

  /** Each message's code is good for one time. */
  takeMessage(phone: string, purpose: CodePurpose, code: string | undefined): boolean {
    return this.isMessageRead(phone, purpose, code) && this.sent.delete(`${purpose} ${phone}`)
  }
}
