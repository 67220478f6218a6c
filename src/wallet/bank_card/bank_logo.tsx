import styles from './bank_logo.module.css'

interface Props {
  /** Tells apart those whose names begin alike. */
  code: string
  name: string
}

/** Stands for a bank: the first character of what people call it, on a colour of its own. */
export function BankLogo({ code, name }: Props) {
  const hue = [...code].reduce((sum, letter) => sum + letter.charCodeAt(0) * 47, 0) % 360
  return (
    <i className={styles.logo} style={{ background: `hsl(${hue} 60% 38%)` }} aria-hidden>
      {[...name.replace(/^中国(?!银行)/, '')][0]}
    </i>
  )
}
