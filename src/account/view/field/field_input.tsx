import type { ComponentProps, CSSProperties } from 'react'
import styles from '#/account/view/field/field.module.css'
import { emsOf } from '#/ui/view_kit/text/fitting_text.tsx'

interface Props extends ComponentProps<'input'> {
  /** The placeholder. It may be long, for example when it explains what a password must look like. */
  hint: string
}

export function FieldInput({ hint, ...input }: Props) {
  return (
    <span className={styles.room} style={{ '--ems': emsOf(hint) } as CSSProperties}>
      <input type="text" {...input} className={styles.input} aria-label={hint} placeholder={hint} />
    </span>
  )
}
