/*
 * Shows the parts that present an author, from the whole page down to a single picture. One
 * picture path and one page object serve all the examples, and the lists are made up here, so no
 * example asks a server for its list. The examples that need state call hooks themselves, which
 * works because the gallery renders each `Example` as a component.
 */
import { useState } from 'react'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { PersonalHomePage } from '#/pages/forum.ts'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import { AuthorPage } from '#/ui/view/author/author_page.tsx'
import { AuthorCell, AuthorStrip } from '#/ui/view/author/author_strip.tsx'
import { Introduction } from '#/ui/view/author/introduction.tsx'
import { PictureWithCount } from '#/ui/view/author/picture_with_count.tsx'
import { StatusButton } from '#/ui/view_kit/control/status_button.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { BlurredPicture } from '#/ui/view_kit/picture/blurred_picture.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'

const picture = '/avatar/1102.svg'
const authorPage = new PersonalHomePage({ userId: 1102 })
/**
 * The lengths differ on purpose of layout and of the counts derived from them below. The names
 * also serve as keys in the strip, so they must stay unique.
 */
const names = ['老王说球', '小李', '足球老炮儿看盘口', '阿强', 'Konstantinos', '篮下之王', '数据派']
/**
 * The numbers 1 to 30, enough rows to scroll and so to fold the header.
 */
const rows = Array.from({ length: 30 }, (_, index) => index + 1)

const authorSection: Section = {
  AuthorPage: {
    use: 'The page of an author. The name and the buttons move into the bar when the header folds.',
    Example: () => {
      // There is a single tab, and nothing needs to happen when it changes.
      const tabs = useTabs(['articles'], 'articles', () => {})
      const [isFollowed, setIsFollowed] = useState(false)
      // The same element goes into the bar and into the header. Both copies read `isFollowed` from
      // this component, so a tap on one changes the other too.
      const button = (
        <StatusButton
          title={isFollowed ? '已关注' : '+关注'}
          isFilled
          isHighlighted={!isFollowed}
          onTap={() => setIsFollowed(!isFollowed)}
        />
      )
      return (
        <div className={styles.phone}>
          <AuthorPage
            name="老王说球"
            picture={picture}
            buttons={button}
            header={
              <div className={styles.row} style={{ padding: '12px 20px 20px' }}>
                <UserPicture path={picture} size={48} />
                <h3 style={{ flex: 1 }}>老王说球</h3>
                {button}
              </div>
            }
            tabs={tabs}
          >
            {() => (
              <EasyRefresh onRefresh={() => {}}>
                {rows.map((row) => (
                  <p key={row} className={styles.text}>
                    第 {row} 篇
                  </p>
                ))}
              </EasyRefresh>
            )}
          </AuthorPage>
        </div>
      )
    },
  },
  Introduction: {
    use: 'What authors say about themselves, in the header of their page. A long text is cut off.',
    // The sentence has 11 characters, so the text is 330 long, which is meant to be enough to be
    // cut off.
    Example: () => <Introduction text={'每周三份方案，附理由。'.repeat(30)} />,
  },
  AuthorStrip: {
    use: 'A row of authors inside a page. The cells are `AuthorCell` or your own.',
    Example: () => {
      // The initialiser runs once per mounted example. A bloc created directly in the body would
      // be a new one on each render and would lose what it had loaded.
      const [bloc] = useState(() => new ContentBloc(async () => names))
      // The count comes from the length of the name: 老王说球 gives 1, 数据派 gives 0 and 小李 gives -1, so
      // the cells also get a count of zero and below.
      return (
        <AuthorStrip bloc={bloc} emptyHeight={94} itemKey={(name) => name}>
          {(name) => <AuthorCell name={name} picture={picture} count={name.length - 3} page={authorPage} />}
        </AuthorStrip>
      )
    },
  },
  AuthorCell: {
    use: 'An author in an AuthorStrip.',
    Example: () => <AuthorCell name="老王说球" count={2} page={authorPage} />,
  },
  PictureWithCount: {
    use: 'An author’s picture, with the number of things that the author offers now.',
    // The size doubles as the count, which gives numbers of two digits on a small and on a larger
    // picture.
    Example: () => (
      <div className={styles.row}>
        {[28, 44].map((size) => (
          <PictureWithCount key={size} path={picture} size={size} count={size} />
        ))}
      </div>
    ),
  },
  BlurredPicture: {
    use: 'The blurred colours of a picture, as a background.',
    Example: () => (
      <div style={{ height: 80 }}>
        <BlurredPicture path={picture} />
      </div>
    ),
  },
}
export default authorSection
