/*
 * Draws a message as a status paragraph and hands its gravity to the stylesheet as an attribute.
 */
import type { ToastGravity } from '#/core/contract/toast_service.ts'
import styles from './toast.module.css'

export function Toast({ message, gravity }: { message: string; gravity: ToastGravity }) {
  return (
    <p className={styles.toast} data-gravity={gravity} role="status">
      {message}
    </p>
  )
}
