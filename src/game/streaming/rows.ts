import type { TitleColor } from '@/kit/barrage';
import type { SoundId } from '@/zvframework/sounds';

type Hours = [from: number, to: number];

export interface LiveStreamingBaseConfigRow {
  id: number;
  /** How often a day each gift that is paid with a film can be given to one anchor. */
  adGiftSendAmount: number;
}
/** An anchor of the daily streams. */
export interface LiveStreamingAnchorRow {
  id: number;
  name: string;
  /** What he is known for, in a few words. */
  motto: string;
  sex: 'man' | 'woman';
  whatTimeOpenLive: Hours;
  spine: string;
  skin: string;
  icon: string;
  /** The room behind him: `game/streams/…`. */
  studio: string;
  /** What flies about when something happens to what he shows, and how it sounds. */
  bits: string;
  bangSound: SoundId;
}
export interface LiveStreamingAnchorFansRow {
  id: number;
  anchorId: number;
  /** From 0 on, without gaps. */
  level: number;
  /** Experience from the level below to this one. */
  needExp: number;
  /** Gifts for money that somebody of this level may give in a day. */
  giftAmount: number;
  /** What he pays of a price, in percent. */
  discountAmount: number;
  /** The colour of his title, as `TITLE_COLOR` has them. */
  litil: TitleColor;
  bHaveReward: boolean;
  name: string;
  desc: string;
  icon: string;
  reward: [itemId: number, amount: number][];
}
export interface LiveStreamingShoppingTrolleyRow {
  id: number;
  anchorId: number;
  /** A thing for the bag, or a raw stone. */
  type: 1 | 2;
  /** The thing, or the kind of stone. */
  shopItem: number;
  name: string;
  /** 元 for one; stones have a price of their own. */
  price: number;
  /** The most that one can buy each time it is shown. */
  limitAmount: number;
  /** Minutes of the game that it takes. */
  useTime: number;
  /** Seconds for which it is shown. */
  cahnggeItemTime: number;
  introduction: string;
  /** What the anchor says about it. */
  excessiveBubbles: number[];
  /** With what he turns to it. */
  checoutDesc: string;
  shopItemdesc: string;
  /** On which of the anchor's evenings, which come by turns. Without it, on all. */
  evening?: number;
}
export interface LiveStreamingAnchorDiposeRow {
  id: number;
  anchorId: number;
  iteId: number;
  /** 元 off the price. */
  diposeAmount: number;
}
export interface LiveStreamingGiftRow {
  id: number;
  name: string;
  icon: string;
  price: number;
  /** Paid with a film. */
  bAd: boolean;
  addExp: number;
  /** How the anchors say thank you. */
  bubbleId: number;
  /** What the player writes with it. */
  roleBubbleId: number;
  effect: string;
}
export interface LiveStreamingHappyGiftRow {
  id: number;
  reward: [itemId: number, amount: number, weight: number][];
  /** Seconds before the screen until it can be opened. */
  waitTime: number;
}
/** A line of the audience. Without an anchor it is only said in answer to one of his. */
export interface LiveStreamingBubbleRow {
  id: number;
  anchorId: number;
  desc: string;
  faceIcon: string[];
  /** How many write it, a second apart. */
  appearAmount: number;
  /** Somebody of whom the anchor speaks. Without one anybody writes it. */
  writer: string;
}
/** A line that the player can send. */
export interface LiveStreamingRoleBubbleRow {
  id: number;
  anchorId: number;
  label: string;
  labelFace: string[];
  msg: string;
  msgFace: string[];
  /** Only as an answer in a scene. */
  bSpecial: boolean;
}
export interface LiveStreamingAnchorBubbleRow {
  id: number;
  anchorId: number;
  /**
   * The occasion of a line: a greeting by fan level, about what was bought last (`%s`), when nobody has answered, in
   * after a gift, in pauses, and at the end.
   */
  pool: '' | 'greet0' | 'greet1' | 'greet2' | 'greet3' | 'after' | 'shrug' | 'thanks' | 'chat' | 'close';
  /** Of small talk that only fits at times: it comes first. */
  Condition?: string;
  desc: string;
  stopTime: number;
  /** A motion. */
  anime: string;
  /** Lines of the audience, one of which answers it. */
  answers: number[];
  /** Something happens to what he shows. */
  bBang: boolean;
}
export interface LiveStreamingAudienceRow {
  id: number;
  name: string;
  iconType: TitleColor;
  wigth: number;
}
export interface LiveStreamingSpecialTheaterTriggerRow {
  id: number;
  anchorId: number;
  wight: number;
  /** May come again when all others were there. */
  bRepeat: boolean;
  specialTheaterId: number;
}
export interface LiveStreamingSpecialTheaterRow {
  id: number;
  anchorBubbleId: number;
  /** Seconds for an answer. */
  durtionTime: number;
  /** Buttons, 1 to 3, that hold an answer; the three lists belong together. */
  optionIndex: number[];
  optionId: number[];
  nextSpecialTheaterId: number[];
  /** What follows when something else is said. */
  faildTheaterId: number;
  effect: '' | 'addExp' | 'happeGift';
  effectValue: number;
}

declare module '@/cfg' {
  interface Tables {
    live_streaming_base_config_db: LiveStreamingBaseConfigRow;
    live_streaming_anchor_db: LiveStreamingAnchorRow;
    live_streaming_anchor_fans_db: LiveStreamingAnchorFansRow;
    live_streaming_shopping_trolley_db: LiveStreamingShoppingTrolleyRow;
    live_streaming_anchor_dipose_db: LiveStreamingAnchorDiposeRow;
    live_streaming_gift_db: LiveStreamingGiftRow;
    live_streaming_happy_gift_db: LiveStreamingHappyGiftRow;
    live_streaming_bubble_db: LiveStreamingBubbleRow;
    live_streaming_Role_bubble_db: LiveStreamingRoleBubbleRow;
    live_streaming_anchor_bubble_db: LiveStreamingAnchorBubbleRow;
    live_streaming_audience_db: LiveStreamingAudienceRow;
    live_streaming_special_theater_trigger_db: LiveStreamingSpecialTheaterTriggerRow;
    live_streaming_special_theater_db: LiveStreamingSpecialTheaterRow;
  }
}
