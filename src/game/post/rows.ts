import type { TableDate } from '@/zvframework/tableDate';

export type Price = [itemId: number, amount: number];

/** Limits for letters, one row for each life. */
export interface PostboxConfigRow {
  id: number;
  /** Condition that has to hold before the player can write and get letters. */
  unlockCondition: string;
  /** Most letters that can be unread, opened, and starred. */
  newPostLimit: number;
  lookedPostLimit: number;
  starPostLimit: number;
  /** Items that a letter costs. */
  sendCost: Price[];
  /**
   * `dailySendCount`: letters that a player can send on a real day, without those for videos. Between the two dates of each year it is twice as many:
   * the years in the dates are ignored.
   */
  dailySendCount: number;
  doubleTimeStart: TableDate;
  doubleTimeEnd: TableDate;
  /** Videos a day that bring three letters more. */
  limitDailyAdSendCount: number;
  /** Letters a day from one sender that no honest player reaches. Beyond it the receiver's game refuses this sender. */
  limitDailySendCount: number;
  /** Number of receivers whose postal codes are remembered. */
  recordAccountLimit: number;
  /** `createGuildCostItems`: cost of founding a help group. `wishDropId`: drop that a helper gets for a fulfilled wish. */
  createGuildCostItems: Price[];
  wishDropId: number;
  compensateItems: Price[];
}

/** An item that can be sent with a letter. It doesn't come from the bag: each player has some of it each day. */
export interface PostboxSendItemRow {
  id: number;
  itemId: number;
  /** Category for the bag; 1 is an ordinary item. */
  type: number;
  /** Pieces a day. Never lower it: letters with more than that count as forged. */
  count: number;
  /** Days of the week on which the item is offered; 0 is Sunday. */
  canUseDaysInWeek: number[];
  /** 1: a special item, marked and listed first. */
  bSpecial?: 0 | 1;
}

/** The salutation of a letter. */
export interface PostboxSendPreRow {
  id: number;
  desc: string;
  /** 1: players can't choose it. */
  bHide?: 0 | 1;
}
export interface PostboxSendContentRow {
  id: number;
  /** `descShort`: the line in the list of texts. `descLong`: the text in the letter. */
  descShort: string;
  descLong: string;
  bHide?: 0 | 1;
}

/** A message that members of a help group show below their window. */
export interface PostboxHelpMessageRow {
  id: number;
  /** A picture that hangs in the member's room. */
  icon: string;
  /** Name of the only neighbour who uses the message. Without it, everybody can. */
  who?: string;
  descShort: string;
  descLong: string;
  bHide?: 0 | 1;
}

/** A task for a whole help group: after this many videos and helps since its founding it gets one more place. */
export interface PostboxHelpTaskRow {
  id: number;
  adCount: number;
  helpCount: number;
}

/**
 * A letter that the game puts into the player's box once in a life, when its dates and condition hold. It can contain items. What the neighbours
 * write is in `content/town/neighbourLetters.ts`.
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
