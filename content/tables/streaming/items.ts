/*
 * Gathers the coupons, carved toys and forged goods of the streams into item rows, one label per
 * group.
 */
import { goods } from '#content/goods/goods';
import { couponThings } from '#content/goods/streams/coupons';
import { carved, forged } from '#content/goods/streams/things';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods('ticket', '亮相', couponThings),
  ...goods('toy', '亮相：木木', carved),
  ...goods('daily', '亮相：老铁匠', forged),
]);
