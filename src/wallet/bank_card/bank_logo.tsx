import styles from './bank_logo.module.css'

interface Props {
  /** Decides the colour, so that banks whose names begin alike look different. */
  code: string
  name: string
}

/** Stands for a bank's logo: the first character of its common name on a colour of its own. */
export function BankLogo({ code, name }: Props) {
  const hue = [...code].reduce((sum, letter) => sum + letter.charCodeAt(0) * 47, 0) % 360
  return (
    <i className={styles.logo} style={{ background: `hsl(${hue} 60% 38%)` }} aria-hidden>
      {[...name.replace(/^中国(?!银行)/, '')][0]}
    </i>
  )
}
