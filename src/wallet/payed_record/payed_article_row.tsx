/*
 * Draws one row in the list of bought articles, for prospect articles and forum topics alike. The
 * type of the article decides where a tap on the author leads, which words name the source, and
 * which page the title opens. The row keeps no state and loads nothing: apart from the texts, all
 * it shows comes from the model that the list passes in.
 */
import { format } from 'date-fns'
import { Gem } from 'lucide-react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { CommunityTopicDetail, PersonalHomePage, PlateDetail } from '#/pages/forum.ts'
import { ProspectAuthorHome } from '#/pages/prospect.ts'
import { Web } from '#/pages/web.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { payedRecordTexts } from '#/wallet/intl/payed_record_texts.ts'
import { type PayedArticleModel, PayedArticleType } from '#/wallet/payed_record/payed_article_model.ts'
import styles from './payed_article_row.module.css'

/** A bought article or topic. A tap on the author or the board opens their page; any other tap opens the article. */
export function PayedArticleRow({ article }: { article: PayedArticleModel }) {
  const texts = useTexts(payedRecordTexts)
  const { title, userName, userAvatarPath, payTime, cost, ballPub } = article
  const isProspect = article.type === PayedArticleType.prospect
  // The same field userId serves as the tag id of a prospect author or as the id of a forum user,
  // so it must go to the page that matches the type.
  const author = isProspect
    ? new ProspectAuthorHome({ authorTagId: article.userId, isFromChatRoom: false })
    : new PersonalHomePage({ userId: article.userId })
  // Here whatever isn't a prospect counts as a forum topic, while articlePage treats whatever
  // isn't ballPub as a prospect. A new type therefore needs a choice in both places.
  const source = isProspect ? texts.mePayedRecordArticleFromProspect : texts.mePayedRecordArticleFromBallPub
  return (
    <article className={styles.article}>
      <PageLink page={author} isRepeated>
        <UserPicture path={userAvatarPath} size={40} corner={3} />
      </PageLink>
      <div className={styles.about}>
        <PageLink page={author}>{userName}</PageLink>
        <div className={styles.source}>
          <span>
            {format(payTime, 'MM-dd HH:mm')}
            {'  '}
            {source}{' '}
            {ballPub && <PageLink page={new PlateDetail({ plateId: ballPub.id })}>{ballPub.name}</PageLink>}
          </span>
          {cost > 0 && (
            <span className={styles.cost}>
              <Gem size={14} />
              {cost}
            </span>
          )}
        </div>
      </div>
      <PageLink page={articlePage(article)} className={styles.title}>
        {title}
      </PageLink>
    </article>
  )
}

/**
 * A topic opens on a native page by its id. A prospect article is a web page: its path is first
 * turned into a full address for the API server.
 */
const articlePage = ({ type, articleId }: PayedArticleModel) =>
  type === PayedArticleType.ballPub
    ? new CommunityTopicDetail({ id: articleId })
    : new Web({
        url: getMarkUri(HttpRequestUrlType.api, OpenUrl.prospectArticlePath(articleId)),
        isNoAppBar: true,
        isHasStatusBar: true,
      })
