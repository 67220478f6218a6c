import { randomInt } from 'node:crypto'
import { codeCharacters } from './drawings/code_picture.ts'

/** Every message holds this code. */
const messageCode = '123456'

/** Codes that prove something: read off a picture, or received by phone. */
export class Codes {
  private readonly pictures = new Map<string, string>()
  private readonly phones = new Set<string>()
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
  sendMessage(phone: string, session?: string): void {
    this.pictures.delete(session ?? '')
    this.phones.add(phone)
  }

  /** Each message's code is good for one time. */
  takeMessage(phone: string, code: string | undefined): boolean {
    return code === messageCode && this.phones.delete(phone)
  }
}
