/*
 * Supplies the coupon rows, whose iteId column the checks of this folder list under wants.
 */
import { couponRows } from '#content/goods/streams/coupons';
import { rows } from '@/cfg';

export default rows('live_streaming_anchor_dipose_db', 'screens', couponRows);
