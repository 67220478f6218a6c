import { ChevronRight } from 'lucide-react'
import type { ReactNode } from 'react'
import { Switch } from '#/ui/view_kit/control/switch.tsx'
import styles from './region_item.module.css'

interface RegionItemProps {
  title: string
  info?: ReactNode
  /** With it the row is a button and has an arrow. */
  onClick?: () => void
}

/** A row of settings. */
export function RegionItem({ title, info, onClick }: RegionItemProps) {
  const content = (
    <>
      {title}
      <span className={styles.info}>{info}</span>
    </>
  )
  if (!onClick) return <div className={styles.row}>{content}</div>
  return (
    <button type="button" className={styles.row} onClick={onClick}>
      {content}
      <ChevronRight size={16} />
    </button>
  )
}

interface RegionItemWithSwitchProps {
  title: string
  /** Nothing counts as off. */
  value?: boolean
  onChanged: (value: boolean) => void
  /** The background, a CSS colour. */
  color?: string
}

export function RegionItemWithSwitch({ title, value = false, onChanged, color }: RegionItemWithSwitchProps) {
  return (
    <Switch className={styles.withSwitch} style={{ background: color }} value={value} onChanged={onChanged}>
      {title}
    </Switch>
  )
}
