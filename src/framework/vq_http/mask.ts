/** Whoever reads one of these in a log could act for the user, or recognise him or his phone. */
const secretNames = [
  'app_token',
  'access_token',
  'openid',
  'code',
  'verifycode',
  'oldcode',
  'newcode',
  'ticket',
  'password',
  'oldpwd',
  'newpwd',
  'deviceid',
  'getuiid',
  'identifier',
  'oaid',
  'gtclientid',
  // Feedback puts the ids of the phone in here.
  'model',
  'realname',
  'birthday',
  'idnumber',
  'bankcardnum',
  'qq',
]
// An address may stand inside another one, encoded, and that one in a third.
const secretParameter = new RegExp(`((?:${secretNames.join('|')})(?:=|%(?:25)*3D))[^&\\s"'<>]*`, 'gi')

export const mask = '***'

export const isSecretName = (name: string): boolean => secretNames.includes(name.toLowerCase())

/** The text without the secrets in its addresses: for everything that goes into a log. */
export const maskSecrets = (text: string): string => text.replace(secretParameter, `$1${mask}`)
