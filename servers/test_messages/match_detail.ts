/*
 * Holds samples of live room and live video messages, each a pair under the message's full name:
 * first the content by field number, then the JSON it reads as. The two halves describe the same
 * message, so a change to a field's number, name or type has to be made in both. Samples fill only
 * some fields, and what the first half omits is absent from the second. A repeated field with one
 * element may be written without a list: `9: 'all'` in a chat message reads as `disabledFromValue:
 * ['all']`.
 */
import type { Messages } from './messages.ts'

/**
 * The ids are bigints because 9007199254740993 is 2^53 + 1, which a number would round to
 * 9007199254740992; JSON gives them as strings. A nested `{ 1: … }` can be a wrapped value, a time
 * or a duration, and only the second half tells which: in the live video source, field 11 with `{
 * 1: 11 }` reads as the number 11, field 12 with `{ 1: 12 }` as twelve seconds after the epoch,
 * and a gift's `{ 1: 6 }` as '6s'. Enumerations are numbers on the left and names on the right,
 * such as 2 and 'RED'.
 */
export const matchDetail: Messages = {
  'match_detail.LiveRoomCommand': [{ 2: { 1: { 1: 1001 } } }, { updateLoginUser: { userId: 1001 } }],
  'match_detail.LiveRoomCommand.SendPayload': [
    { 1: ['a', 'b'], 6: { 1: 9007199254740993n, 2: { 1: 1002 } } },
    { channels: ['a', 'b'], recallEvent: { messageId: '9007199254740993', operatorUserId: 1002 } },
  ],
  'match_detail.LiveRoomPayload': [
    { 1: 'a', 11: { 1: 9007199254740993n, 2: 'reason' } },
    { roomId: 'a', messageAuditRejectedEvent: { messageId: '9007199254740993', reason: 'reason' } },
  ],
  'match_detail.LiveRoomLatestMessages': [
    {
      1: [
        {
          1: 9007199254740993n,
          2: { 1: 1001, 2: 'Name', 3: { 1: '/a.png' }, 5: true, 6: true },
          3: { 1: 1 },
          5: { 1: 'text', 2: 2 },
          9: 'all',
        },
        { 6: { 1: 'tips' } },
        {
          7: {
            1: { 1: 1, 2: 'gift', 3: '/b.png', 4: { 1: '/c.svga' }, 5: 'line', 6: { 1: 6 } },
            2: 2,
            3: { 1: 3 },
          },
        },
        { 8: { 1: 'event' } },
      ],
      200: { 1: 2 },
    },
    {
      latestMessages: [
        {
          id: '9007199254740993',
          sender: {
            userId: 1001,
            userName: 'Name',
            headerPic: '/a.png',
            isCreator: true,
            isLiveStreaming: true,
          },
          createTime: '1970-01-01T00:00:01Z',
          text: { text: 'text', fontColor: 'RED' },
          disabledFromValue: ['all'],
        },
        { tips: { text: 'tips' } },
        {
          gift: {
            gift: { id: 1, name: 'gift', photo: '/b.png', media: '/c.svga', desc: 'line', duration: '6s' },
            count: 2,
            gifter: { userId: 3 },
          },
        },
        { event: { text: 'event' } },
      ],
      time: '1970-01-01T00:00:02Z',
    },
  ],
  'match_detail.RoomBase': [
    {
      1: 'notice',
      2: {
        1: 'a',
        2: 'Room',
        3: { 1: '/a.png' },
        5: { 1: 'tag' },
        6: { 1: 1002 },
        8: { 1: 8 },
        9: { 1: '9连红' },
        10: true,
        11: { 1: 1011 },
        12: true,
        13: { 1: '/author' },
      },
      3: ['Hi', 'Bye'],
    },
    {
      notice: 'notice',
      roomList: [
        {
          id: 'a',
          name: 'Room',
          icon: '/a.png',
          tag: 'tag',
          userId: 1002,
          hotCount: 8,
          warRecord: '9连红',
          isOfficial: true,
          tagId: 1011,
          isFollowedUser: true,
          route: '/author',
        },
      ],
      quickReplyList: ['Hi', 'Bye'],
    },
  ],
  'match_detail.VqHdLiveData': [
    {
      1: {
        1: 'Source',
        2: { 1: 'http://a/b.m3u8' },
        3: { 1: 'http://h5' },
        4: { 1: 'http://pc' },
        5: 5,
        6: {
          1: { 1: 'agent' },
          2: { 1: { 1: 'name', 2: 'value' }, 2: { 1: 'key' } },
          3: { 1: 'name', 2: 'value', 3: 'a', 4: { 1: '/' } },
        },
        7: true,
        8: { 1: 1002, 2: 'Host', 3: '/a.png' },
        9: { 1: 'room', 2: { 1: '92' } },
        10: 'tag',
        11: { 1: 11 },
        12: { 1: 12 },
        13: { 1: true },
      },
      2: { 1: 'External' },
      3: { 1: 'slot' },
      4: { 1: { 1: 1 }, 2: { 1: -1 } },
    },
    {
      list: [
        {
          name: 'Source',
          m3u8: 'http://a/b.m3u8',
          linkH5: 'http://h5',
          linkPC: 'http://pc',
          orderNum: 5,
          authentication: {
            userAgent: 'agent',
            customHeaders: { headers: [{ name: 'name', value: 'value' }], headersKey: 'key' },
            cookies: [{ name: 'name', value: 'value', domain: 'a', path: '/' }],
          },
          isVipOnly: true,
          userHost: { userId: 1002, userName: 'Host', userPic: '/a.png' },
          liveRoom: { liveRoomId: 'room', liveNumber: '92' },
          tag: 'tag',
          videoType: 11,
          startLiveTime: '1970-01-01T00:00:12Z',
          isLive: true,
        },
      ],
      externalList: [{ name: 'External' }],
      slotId: 'slot',
      matchMetaInfo: { matchTime: '1970-01-01T00:00:01Z', matchState: -1 },
    },
  ],
}
