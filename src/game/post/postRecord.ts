import { type DayCount, newDayCount } from '@/zvframework/DayCount';
import { isPlain, listOf, mapOf } from '@/zvframework/tools/shape';
import type { Letter, Look, PostInfo } from './letter';
import type { ReceivedMail } from './MailService';

export interface PostboxRecord {
  allPostInfos: Record<number, PostInfo>;
  redPointNum: number;
  todayRefreshTime: number;
  /** Letters sent today. Below 0 after videos, because each gives three back. */
  todaySendNum: number;
  todayAdCount: number;
  todaySendItems: Record<number, number>;
  userIdSendArr: string[];
  lastRequestGetPostTime: number;
  customPostArr: number[];
  bCompensate2024_04_11: boolean;
  bCompensate2024_09_19: boolean;
  /** Letters that had no room in the box, as they arrived. */
  tempPosts: ReceivedMail[];
  /** Ids of the last letters that arrived. */
  mailIds: number[];
  /** Letters whose sender is still being checked. */
  waitPosts: PostInfo[];
  /** Counts the letter that a neighbour writes unasked, once a day. */
  visited: DayCount;
  // Fields of the help group.
  /** Set while a group is being founded and its cost is paid: the start in real seconds, and the claimed number, '' for none yet. */
  createWaitInfo: CreateWait;
  myPresidentPostId: string;
  myGuildId: string;
  /** The player's place in the help group; 1 is the president's. */
  myGuildOrder: string;
  allApplicantInfos: Record<number, Applicant>;
  /** The group to which the player has applied, and when, in milliseconds. */
  myAppliedGuildId: string;
  lastApplyTime: number;
  /** Counts the envelope for today's check-in. */
  checkedIn: DayCount;
}
export type CreateWait = { time: number; uid: string } | null;
/** Reads the founding of a group. If its number is invalid, founding fails and the cost comes back. */
export const readWait = (wait: unknown): CreateWait =>
  isPlain(wait) ? { time: Number(wait.time) || 0, uid: /^\d+$/.test(String(wait.uid)) ? String(wait.uid) : '' } : null;

export enum POST_BOX_GROUP_APLICATION_STATE {
  NONE,
  LOOK,
  AGGRE,
  REFUSE,
}
/** An applicant for the player's group. */
export interface Applicant {
  uid: number;
  base: { applicantPostId: string; applyTime: number; guildId: string; equipIds: Look };
  state: POST_BOX_GROUP_APLICATION_STATE;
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
export const letterShape: PostInfo = {
  uid: 0,
  base: nobody,
  bStar: false,
  starTime: 0,
  bLooked: false,
  bTaked: false,
  bReplied: false,
  receiveTime: 0,
  lookTime: 0,
};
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
  mailIds: listOf(0),
  waitPosts: listOf(letterShape),
  visited: newDayCount(),
  createWaitInfo: null,
  myPresidentPostId: '',
  myGuildId: '',
  myGuildOrder: '',
  allApplicantInfos: mapOf({ uid: 0, base: { applicantPostId: '', applyTime: 0, guildId: '', equipIds: [] }, state: 0 }),
  myAppliedGuildId: '',
  lastApplyTime: 0,
  checkedIn: newDayCount(),
});
