/** Values that must not be in a log. With them, somebody could act as the user or identify the user or the phone. */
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
  // The feedback form sends the ids of the phone in this field.
  'model',
  'realname',
  'birthday',
  'idnumber',
  'bankcardnum',
  'qq',
]
// An address may contain another address as a parameter, whose "=" is then encoded, even several times.
const secretParameter = new RegExp(`((?:${secretNames.join('|')})(?:=|%(?:25)*3D))[^&\\s"'<>]*`, 'gi')

export const mask = '***'

export const isSecretName = (name: string): boolean => secretNames.includes(name.toLowerCase())

/** Hides the secrets in all addresses of a text. Everything that is logged has to pass through this. */
export const maskSecrets = (text: string): string => text.replace(secretParameter, `$1${mask}`)
