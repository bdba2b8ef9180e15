import type {
  LiveStreamingAnchorBubbleRow,
  LiveStreamingGiftRow,
  LiveStreamingHappyGiftRow,
  LiveStreamingRoleBubbleRow,
} from '@/game/streaming/rows';
import { COUPON } from './coupons';

/**
 * Gifts for an anchor. The experience that a gift brings equals its price in 元; the free one needs a video and counts like a quarter of an hour of
 * work.
 */
const gifts: readonly (readonly [name: string, icon: string, price: number, effect: string, thanks: string, says: string])[] = [
  ['掌声', 'clapping-hands', 0, 'gift_clap', '听见了！是真的掌声！', '啪啪啪啪！'],
  ['小红心', 'red-heart', 2, 'gift_heart', '收到一颗心，放口袋里了。', '给你一颗心'],
  ['热包子', 'baozi', 5, 'gift_bun', '包子！还是热的！谢谢！', '先吃一个，别饿着'],
  ['花束', 'bouquet', 10, 'gift_flower', '花！今天屋里都香了！', '今天辛苦了'],
  ['大西瓜', 'watermelon', 20, 'gift_watermelon', '这么大的瓜！我抱不住了！', '接住！'],
  ['橡皮鸭', 'duck', 40, 'gift_duck', '鸭子！它开进来了！让一让！', '嘎。借过'],
  ['蛋糕', 'birthday-cake', 80, 'gift_cake', '蛋糕？今天谁过生日？……我？', '不过生日也能吃'],
  ['大火箭', 'rocket', 160, 'gift_rocket', '火箭！！屋顶！屋顶还在吗！', '起飞！'],
];
const [THANKS, SENT, GIFT] = [728_082_001, 728_083_001, 728_084_001] as const;
const FILM_EXP = 12;

export const giftRows: LiveStreamingGiftRow[] = gifts.map(([name, icon, price, effect], i) => ({
  id: GIFT + i,
  name,
  icon: `icon/${icon}`,
  price,
  bAd: price === 0,
  addExp: price || FILM_EXP,
  bubbleId: THANKS + i,
  roleBubbleId: SENT + i,
  effect,
}));
export const thanksRows: LiveStreamingAnchorBubbleRow[] = gifts.map(([, , , , desc], i) => ({
  id: THANKS + i,
  anchorId: 0,
  pool: '',
  desc,
  stopTime: 2.8,
  anime: 'happy',
  answers: [],
  bBang: false,
}));
export const sentRows: LiveStreamingRoleBubbleRow[] = gifts.map(([, , , , , msg], i) => ({
  id: SENT + i,
  anchorId: 0,
  label: '',
  labelFace: [],
  msg,
  msgFace: [],
  bSpecial: true,
}));

/** Returns a lucky bag: something small, or now and then a coupon of the anchor. It is worth 4 元 on average. */
const bag = (id: number, coupon: number, ...things: [itemId: number, amount: number, weight: number][]): LiveStreamingHappyGiftRow => ({
  id,
  reward: [...things, [coupon, 1, 20]],
  waitTime: 90,
});
export const bagRows: LiveStreamingHappyGiftRow[] = [
  bag(1, COUPON.dazhuang, [104001302, 1, 40], [104001206, 1, 30], [104001803, 1, 30]),
  bag(2, COUPON.shiliu, [104001701, 1, 40], [104001703, 2, 30], [104001709, 1, 20]),
  bag(3, COUPON.mumu, [104002112, 1, 40], [104001304, 1, 40], [104003122, 2, 30]),
  bag(4, COUPON.tiejiang, [104001104, 1, 40], [104003205, 1, 30], [104001010, 2, 30]),
  bag(5, COUPON.dengdeng, [104003013, 1, 40], [104001207, 1, 30], [104001008, 1, 30]),
];
