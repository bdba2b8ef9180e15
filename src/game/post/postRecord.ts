import { type DayCount, newDayCount } from '@/zvframework/DayCount';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import type { Letter, PostInfo } from './letter';
import type { ReceivedMail } from './MailService';

export interface PostboxRecord {
  allPostInfos: Record<number, PostInfo>;
  redPointNum: number;
  todayRefreshTime: number;
  /** Below 0 after videos: each gives three back. */
  todaySendNum: number;
  todayAdCount: number;
  todaySendItems: Record<number, number>;
  userIdSendArr: string[];
  lastRequestGetPostTime: number;
  customPostArr: number[];
  bCompensate2024_04_11: boolean;
  bCompensate2024_09_19: boolean;
  /** Letters that found no room, as they came. */
  tempPosts: ReceivedMail[];
  /** Letters whose sender is still looked up. */
  waitPosts: PostInfo[];
  /** The letter that a neighbour writes by himself, once a day. */
  visited: DayCount;
  // Of the help group.
  createWaitInfo: unknown;
  myPresidentPostId: string;
  myGuildId: string;
  myGuildOrder: string;
  allApplicantInfos: Record<number, object>;
  myAppliedGuildId: string;
  lastApplyTime: string | number;
}

const nobody: Letter = {
  type1: 0,
  type2: 0,
  sendUserId: '',
  receiveUserId: '',
  titleId: 0,
  contentId: 0,
  equipIds: [],
  items: [],
  senderUuid: '',
  roleId: 1,
};
export const letterShape: PostInfo = { uid: 0, base: nobody, bStar: false, starTime: 0, bLooked: false, bTaked: false, receiveTime: 0, lookTime: 0 };
export const freshRecord = (): PostboxRecord => ({
  allPostInfos: mapOf(letterShape),
  redPointNum: 0,
  todayRefreshTime: 0,
  todaySendNum: 0,
  todayAdCount: 0,
  todaySendItems: mapOf(0),
  userIdSendArr: listOf(''),
  lastRequestGetPostTime: 0,
  customPostArr: listOf(0),
  bCompensate2024_04_11: false,
  bCompensate2024_09_19: false,
  tempPosts: listOf({ content: '' }),
  waitPosts: listOf(letterShape),
  visited: newDayCount(),
  createWaitInfo: null,
  myPresidentPostId: '',
  myGuildId: '',
  myGuildOrder: '',
  allApplicantInfos: mapOf({}),
  myAppliedGuildId: '',
  lastApplyTime: '',
});
