import { RedDotNumWidget } from '#/ui/view/red_dot_num_widget.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './counted_picture.module.css'

interface Props {
  path?: string
  /** In pixels. */
  size: number
  /** What he offers at present. */
  count?: number
}

/** The picture of somebody who writes or tips, and how much he offers at its corner. */
export const CountedPicture = ({ path, size, count }: Props) => (
  <span className={styles.picture}>
    <UserPicture path={path} size={size} />
    <span className={styles.count}>
      <RedDotNumWidget count={count} />
    </span>
  </span>
)
