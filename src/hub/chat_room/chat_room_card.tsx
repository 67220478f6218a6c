import { Flame } from 'lucide-react'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { type ChatRoomModel, ChatRoomStatus } from '#/hub/chat_room/chat_room_model.ts'
import { LiveWaveWidget } from '#/hub/chat_room/live_wave_widget.tsx'
import { MatchLine } from '#/match/view/match_line.tsx'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { BasketballMatchDetailTabType } from '#/pages/type/basketball_match_detail_tab_type.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './chat_room_card.module.css'

/** The page of the room's match. It opens with the chat of this room. */
const chatPage = ({ sportsType, scheduleId: matchId, roomId: defaultChatRoomId }: ChatRoomModel) =>
  sportsType === SportsType.football
    ? new FootballMatchDetail({ matchId, defaultTab: MatchDetailTabType.chat, defaultChatRoomId })
    : new BasketballMatchDetail({
        matchId,
        initialType: BasketballMatchDetailTabType.chat,
        defaultChatRoomId,
      })

export function ChatRoomCard({ room }: { room: ChatRoomModel }) {
  const { coverUrl, leagueName, homeTeam, awayTeam, icon, name, hotCount, records, status, statusTxt } = room
  return (
    <PageLink className={styles.card} page={chatPage(room)}>
      <span className={styles.cover}>
        {coverUrl && (
          <img src={UrlExt.fillWith(coverUrl, url(HttpRequestUrlType.pic))} alt="" loading="lazy" />
        )}
        {(status === ChatRoomStatus.living || status === ChatRoomStatus.appointment) && (
          <span className={styles.status} data-living={status === ChatRoomStatus.living || undefined}>
            {status === ChatRoomStatus.living && <LiveWaveWidget />}
            {statusTxt}
          </span>
        )}
      </span>
      <MatchLine
        match={{
          sportsType: room.sportsType,
          scheduleId: room.scheduleId,
          // The reply tells neither the time nor the state. Only the match of a live room may have begun.
          matchState: status === ChatRoomStatus.living ? undefined : 0,
        }}
        home={homeTeam}
        away={awayTeam}
        beforeTime={leagueName && <bdi>{leagueName}</bdi>}
        hasTwoLines
      />
      <span className={styles.room}>
        <UserPicture path={icon} size={16} />
        <span className={styles.name}>{name}</span>
        <span className={styles.heat}>
          <Flame size={12} />
          {hotCount}
        </span>
      </span>
      <span className={styles.records}>
        {drawInPlace(records, ({ text, value = '' }) => (
          <span>
            {text}
            {value}
          </span>
        ))}
      </span>
    </PageLink>
  )
}
