/**
 * Adds a message with a number as its data to `Messages`.
 */
export {};

type GiftCount = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_OUTDOOR_LIVE_ADD_GIFT_BARRAGE: GiftCount;
  }
}
