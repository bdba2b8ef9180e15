/*
 * Lists the messages of the post and its help groups with the data each carries, so that senders
 * and listeners are checked against the same types. `undefined` marks a bare signal.
 */
import type { GuildEntry, MemberEntry } from './groups/entries';
import type { ReceivedMail } from './MailService';

/**
 * Merges into the existing interface only because the imports make this file a module.
 */
declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_GET_GUILD_INFO_SUCCESS: undefined;
    MSG_GET_GUILD_MEMBERS_SUCCESS: undefined;
    MSG_GUILD_APPLICANTS_CHANGED: undefined;
    MSG_GUILD_CHANGE_MESSAGE_SUCCESS: undefined;
    MSG_GUILD_CHANGE_WISH_SUCCESS: { bWish: boolean };
    MSG_GUILD_CHECK_IN_SUCCESS: undefined;
    MSG_GUILD_GONE: undefined;
    MSG_GUILD_HELP_MEMBER_SUCCESS: MemberEntry;
    MSG_GUILD_JOINED: undefined;
    MSG_GUILD_OUT_MEMBER_SUCCESS: undefined;
    /**
     * Unofficial letters wait for their sender's count first, so this comes only once they are
     * kept.
     */
    MSG_POST_ADD: undefined;
    MSG_POST_GET_MAILS_SUC: { type: number; mails: readonly ReceivedMail[] };
    MSG_POST_SEND: undefined;
    MSG_POST_TAKED: undefined;
    MSG_POST_TODAY_SEND_NUM: undefined;
    MSG_REFRESH_RECOMMEND_GUILD: { code: number; canJoinGuildArr: readonly GuildEntry[] };
  }
}
