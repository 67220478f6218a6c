import { RedDotNumWidget } from '#/ui/view/red_dot_num_widget.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './picture_with_count.module.css'

interface Props {
  path?: string
  /** The size in pixels. */
  size: number
  /** How many things the author offers now. */
  count?: number
}

/** An author's picture, with a number in its corner that says how many things the author offers. */
export const PictureWithCount = ({ path, size, count }: Props) => (
  <span className={styles.picture}>
    <UserPicture path={path} size={size} />
    <span className={styles.count}>
      <RedDotNumWidget count={count} />
    </span>
  </span>
)
