import type { TitleColor } from '@/kit/barrage';
import type { SoundId } from '@/zvframework/sounds';

type Hours = [from: number, to: number];

export interface LiveStreamingBaseConfigRow {
  id: number;
  /** How often a day the player can give an anchor each gift that is paid with a video. */
  adGiftSendAmount: number;
}
/** An anchor: a person who shows products in a daily stream. */
export interface LiveStreamingAnchorRow {
  id: number;
  name: string;
  /** A few words about the anchor. */
  motto: string;
  sex: 'man' | 'woman';
  whatTimeOpenLive: Hours;
  spine: string;
  skin: string;
  icon: string;
  /** Picture of the anchor's room: `game/streams/…`. */
  studio: string;
  /** `bits`: picture of the small pieces that fly about when something happens to the product on show. `bangSound`: the sound of it. */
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
  /** Gifts for money that a player of this level may give in a day. */
  giftAmount: number;
  /** Percent of a price that the player pays. */
  discountAmount: number;
  /** Colour of the player's title, from `TITLE_COLOR`. */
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
  /** An item for the bag, or a raw stone. */
  type: 1 | 2;
  /** Id of the item, or of the kind of stone. */
  shopItem: number;
  name: string;
  /** 元 for one piece; each raw stone has its own price. */
  price: number;
  /** Most pieces that the player can buy each time the product is shown. */
  limitAmount: number;
  /** Game minutes that pass while the product is shown. */
  useTime: number;
  /** Real seconds for which the product is shown. */
  cahnggeItemTime: number;
  introduction: string;
  /** Lines of the anchor about the product. */
  excessiveBubbles: number[];
  /** The anchor's last words about the product, before the next one. */
  checoutDesc: string;
  shopItemdesc: string;
  /** The anchor's programme to which the product belongs; programmes take turns. Without it, the product is in all of them. */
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
  /** Whether the player pays for the gift with a video. */
  bAd: boolean;
  addExp: number;
  /** Line with which the anchors say thank you. */
  bubbleId: number;
  /** Comment that the player writes with the gift. */
  roleBubbleId: number;
  effect: string;
}
export interface LiveStreamingHappyGiftRow {
  id: number;
  reward: [itemId: number, amount: number, weight: number][];
  /** Seconds that the player has to watch until the lucky bag can be opened. */
  waitTime: number;
}
/** A comment of the audience. A comment without an anchor is only written in answer to an anchor's line. */
export interface LiveStreamingBubbleRow {
  id: number;
  anchorId: number;
  desc: string;
  faceIcon: string[];
  /** Number of people who write this comment, a second apart. */
  appearAmount: number;
  /** Name of a fan whom the anchor knows; '' if anybody can write the comment. */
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
  /** Whether the line is only offered as an answer in a scene. */
  bSpecial: boolean;
}
export interface LiveStreamingAnchorBubbleRow {
  id: number;
  anchorId: number;
  /**
   * When the line is said: as a greeting by fan level, about the last purchase (`%s`), if the player hasn't answered, after a gift, in pauses, or at
   * the end.
   */
  pool: '' | 'greet0' | 'greet1' | 'greet2' | 'greet3' | 'after' | 'shrug' | 'thanks' | 'chat' | 'close';
  /** Condition of small talk that fits only at times. While the condition holds, the line comes first. */
  Condition?: string;
  desc: string;
  stopTime: number;
  /** Animation of the anchor. */
  anime: string;
  /** Comments of the audience, one of which answers the line. */
  answers: number[];
  /** Whether something happens to the product on show. */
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
  /** Whether the scene may come again when all others have been played. */
  bRepeat: boolean;
  specialTheaterId: number;
}
export interface LiveStreamingSpecialTheaterRow {
  id: number;
  anchorBubbleId: number;
  /** Seconds that the player has for an answer. */
  durtionTime: number;
  /** `optionIndex`: buttons, 1 to 3, that hold an answer. The next two lists have the same order. */
  optionIndex: number[];
  optionId: number[];
  nextSpecialTheaterId: number[];
  /** Scene that follows if the player says something else. */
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
