/*
 * Draws the bar above the homepage from two subjects: the user, whom the bloc loads, and the
 * folded flag, which the page feeds. Until the user has loaded, the bar has neither a title nor a
 * button, even if the header is folded.
 */
import type { PersonalHomePageBloc } from '#/forum/personal_homepage/personal_home_page_bloc.ts'
import { PushButton } from '#/forum/personal_homepage/push_button.tsx'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './homepage_bar.module.css'

interface Props {
  bloc: PersonalHomePageBloc
  /** Whether the header with the user's name is out of sight. */
  isFolded: SeededSubject<boolean>
}

export function HomepageBar({ bloc, isFolded }: Props) {
  const person = useSubject(bloc.content)
  const isNameHidden = useSubject(isFolded)
  return (
    <div className={styles.bar}>
      <AppBar
        title={isNameHidden && person && <bdi>{person.userName}</bdi>}
        actions={person && <PushButton bloc={bloc} person={person} />}
      />
    </div>
  )
}
