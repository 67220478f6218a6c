import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { buildSettings } from '#/core/config/build_settings.ts'

/** The signature ("signMsg") of requests about followed matches and their notifications. */
export const signRequest = (...values: string[]): string =>
  bytesToHex(md5(utf8ToBytes(values.join('') + buildSettings.requestSalt)))
