import type { TableDate } from '@/zvframework/tableDate';

export type Price = [itemId: number, amount: number];

/** How much may be written, one row for a life. */
export interface PostboxConfigRow {
  id: number;
  /** From when on there is post. */
  unlockCondition: string;
  /** Most letters that wait, that have been read, and that have a star. */
  newPostLimit: number;
  lookedPostLimit: number;
  starPostLimit: number;
  /** What one letter costs. */
  sendCost: Price[];
  /** Letters a real day, before videos; twice as many between the two dates. Their years don't count: summer comes each year. */
  dailySendCount: number;
  doubleTimeStart: TableDate;
  doubleTimeEnd: TableDate;
  /** Videos a day that bring three letters more. */
  limitDailyAdSendCount: number;
  /** Letters a day that no honest player can reach: above it nobody takes any more from him. */
  limitDailySendCount: number;
  /** Postal codes that are remembered. */
  recordAccountLimit: number;
  /** What a founded help group costs, and what its wishes draw from. */
  createGuildCostItems: Price[];
  wishDropId: number;
  compensateItems: Price[];
}

/** What can lie in a letter. It is not taken from the bag: each player has so many a day. */
export interface PostboxSendItemRow {
  id: number;
  itemId: number;
  /** Its category; 1 is an ordinary thing. */
  type: number;
  /** Pieces a day. Never lower it: letters with more than that count as forged. */
  count: number;
  /** Days on which it is offered, 0 is Sunday. */
  canUseDaysInWeek: number[];
  /** Marked, and listed first. */
  bSpecial?: 0 | 1;
}

/** How a letter begins. */
export interface PostboxSendPreRow {
  id: number;
  desc: string;
  /** 1: players can't choose it. */
  bHide?: 0 | 1;
}
export interface PostboxSendContentRow {
  id: number;
  /** Its line in the list, and what stands in the letter. */
  descShort: string;
  descLong: string;
  bHide?: 0 | 1;
}

/** What a member of a help group writes below his window. */
export interface PostboxHelpMessageRow {
  id: number;
  /** Hangs in the speaker's room. */
  icon: string;
  /** The only neighbour who says this; anybody without it. */
  who?: string;
  descShort: string;
  descLong: string;
  bHide?: 0 | 1;
}

/** Videos and helps of a whole help group, counted from its beginning, that build one window more. */
export interface PostboxHelpTaskRow {
  id: number;
  adCount: number;
  helpCount: number;
}

/**
 * A letter that lies in the player's box as soon as its dates and its condition hold, once a life, with things in it. What the neighbours write
 * stands in `content/town/neighbourLetters.ts`.
 * @piece stories
 */
export interface PostboxCustomRow {
  id: number;
  condition?: string;
  startTime: readonly [year: number, month: number, day: number, ...time: number[]];
  endTime: readonly [year: number, month: number, day: number, ...time: number[]];
  /** "system", a postal code, or "random". */
  sendUserId: string;
  type1: number;
  type2: number;
  preId: number;
  contentId: number;
  equipIds: [type: number, id: number][];
  items: [sendItemId: number, amount: number][];
}

declare module '@/cfg' {
  interface Tables {
    postbox_config_db: PostboxConfigRow;
    postbox_send_item_db: PostboxSendItemRow;
    postbox_send_pre_db: PostboxSendPreRow;
    postbox_send_content_db: PostboxSendContentRow;
    postbox_custom_db: PostboxCustomRow;
    postbox_help_message_db: PostboxHelpMessageRow;
    postbox_help_task_db: PostboxHelpTaskRow;
  }
}
