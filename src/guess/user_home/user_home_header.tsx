/*
 * Draws the head of a predictor's page: picture, expert mark, name, number of fans, follow button
 * and introduction. It loads nothing itself. The page passes in the model and the button, and
 * until the model is there only the outer element is rendered.
 */
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { userHomeTexts } from '#/guess/intl/user_home_texts.ts'
import type { UserHomeModel } from '#/guess/model/predictor_models.ts'
import { Introduction } from '#/ui/view/author/introduction.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './user_home_header.module.css'

interface Props {
  /** Undefined until it has loaded. The header keeps its height meanwhile, so that the predictions below don't move. */
  home?: UserHomeModel
  /**
   * Made by the page, which hands the same element to `AuthorPage` too. It is shown only together
   * with `home`.
   */
  button: ReactNode
}

export function UserHomeHeader({ home, button }: Props) {
  const texts = useTexts(userHomeTexts)
  // The name stands in a `bdi` because users' names can be written from right to left, and it then
  // takes its direction from its own letters.
  return (
    <div className={styles.header}>
      {home && (
        <>
          <div className={styles.person}>
            <span className={styles.picture}>
              <UserPicture path={home.headerPic} size={48} />
              {home.isExpert && <span className={styles.expert}>{texts.gusUserHomeExpertText}</span>}
            </span>
            <div className={styles.about}>
              <h1 className={styles.name}>
                <bdi>{home.userName}</bdi>
              </h1>
              {texts.gusUserHomeDataNameFans}: {home.fans}
            </div>
            {button}
          </div>
          <Introduction text={home.desc} />
        </>
      )}
    </div>
  )
}
