import type { ReactNode } from 'react'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { Web } from '#/pages/web.ts'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import styles from './agreement.module.css'

interface Props {
  isAgreed: boolean
  onChanged: (isAgreed: boolean) => void
  /** The sentence to agree to, with its `AgreementLink`s. */
  children: ReactNode
}

/** A checkbox with the terms that the user must agree to before they can log in. */
export function Agreement({ isAgreed, onChanged, children }: Props) {
  return (
    <div className={styles.agreement}>
      <TitleCheckbox value={isAgreed} onChanged={onChanged} title={<span>{children}</span>} />
    </div>
  )
}

interface LinkProps {
  url: string
  onOpened?: () => void
  children: ReactNode
}

export function AgreementLink({ url, onOpened, children }: LinkProps) {
  const router = useRouter()
  function open() {
    void router.navigate(new Web({ url }))
    onOpened?.()
  }
  return (
    <button type="button" className={styles.link} onClick={open}>
      {children}
    </button>
  )
}
