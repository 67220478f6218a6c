export interface Bank {
  readonly name: string
  readonly code: string
}

/** The banks to whose cards money can be paid out. */
export const banks: readonly Bank[] = [
  { name: '中国工商银行', code: 'icbc' },
  { name: '中国建设银行', code: 'ccb' },
  { name: '中国农业银行', code: 'abc' },
  { name: '中国银行', code: 'boc' },
  { name: '招商银行', code: 'cmb' },
  { name: '交通银行', code: 'comm' },
  { name: '广发银行', code: 'gdb' },
  { name: '中国邮政储蓄银行', code: 'psbc' },
]
