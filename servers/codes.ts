import { randomInt } from 'node:crypto'
import { codeCharacters } from './drawings/code_picture.ts'

/** The code in every text message. */
const messageCode = '123456'

/** A phone number has the code of its country in front, except in China. */
export const isPhone = (text: string): boolean => /^\+?\d{6,}$/.test(text)

/** What a code was sent for. It proves nothing for another purpose. */
export type CodePurpose =
  'login' | 'reset' | 'bindPhone' | 'oldPhone' | 'newPhone' | 'identity' | 'bankCard' | 'exchange'

/** Codes that prove something: read off a picture, or received by phone. */
export class Codes {
  private readonly pictures = new Map<string, string>()
  /** The codes sent by phone. Each entry is a purpose and a phone number. */
  private readonly sent = new Set<string>()
  /** The code of the picture drawn last, for tests that can't read it. */
  lastPicture = ''

  /** Draws a new code for the picture of this session. The former code becomes invalid. */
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

  /** Sends a code to a phone. The code of the session's picture can't be used again. */
  sendMessage(phone: string, purpose: CodePurpose, session?: string): void {
    this.pictures.delete(session ?? '')
    this.sent.add(`${purpose} ${phone}`)
  }

  isMessageRead(phone: string, purpose: CodePurpose, code: string | undefined): boolean {
    return code === messageCode && this.sent.has(`${purpose} ${phone}`)
  }

  /** Checks the code from a text message. It is valid only once. */
  takeMessage(phone: string, purpose: CodePurpose, code: string | undefined): boolean {
    return this.isMessageRead(phone, purpose, code) && this.sent.delete(`${purpose} ${phone}`)
  }
}
