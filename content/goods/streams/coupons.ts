import type { LiveStreamingAnchorDiposeRow } from '@/game/streaming/rows';
import type { Thing } from '../goods';

/** Coupons, by the anchor who accepts them. */
export const COUPON = {
  dazhuang: 128_010_001,
  shiliu: 128_010_002,
  mumu: 128_010_003,
  tiejiang: 128_010_004,
  dengdeng: 128_010_005,
} as const;

/** 元 that a coupon saves, in the order of the anchors. It depends on how expensive their goods are. */
const OFF = [10, 3, 5, 5, 10] as const;

export const couponThings: Thing[] = [
  [COUPON.dazhuang, '坐垫券', 'ticket-chair', 0, `大壮的直播间省${OFF[0]}元。垫一下，心里软。`],
  [COUPON.shiliu, '果篮券', 'ticket-basket', 0, `石榴姐的直播间省${OFF[1]}元。盖着老王的章。`],
  [COUPON.mumu, '木工券', 'ticket-evergreen-tree', 0, `木木的直播间省${OFF[2]}元。背面写着：……`],
  [COUPON.tiejiang, '铁匠券', 'ticket-hammer', 0, `老铁匠的直播间省${OFF[3]}元。一角烧掉了。`],
  [COUPON.dengdeng, '灯油券', 'ticket-candle', 0, `灯灯的直播间省${OFF[4]}元。夜里会反光。`],
];
export const couponRows: LiveStreamingAnchorDiposeRow[] = Object.values(COUPON).map((iteId, i) => ({
  id: iteId,
  anchorId: i + 1,
  iteId,
  diposeAmount: OFF[i]!,
}));
