/*
 * Defines two drop pools under the same name, `GIFT`: one of tools and boxes, whose last numbers
 * add up to 80, and one of parts, whose last numbers add up to 90.
 */
import { pool } from '#content/goods/drops';
import { BLIND_BOX, LUCKY_SCREW, PART, SCREWDRIVER } from '#content/goods/robotshop';
import { rows } from '@/cfg';

/** The gift that 小光 has put aside for the player. */
const GIFT = 'zujian_gift1';

export default rows('drop_db', 'common', [
  pool(728_051_001, GIFT, [
    [SCREWDRIVER, 1, 2, 30],
    [LUCKY_SCREW, 1, 2, 30],
    [BLIND_BOX, 1, 1, 20],
  ]),
  pool(728_051_002, GIFT, [
    [PART.screw, 3, 6, 30],
    [PART.wire, 1, 2, 20],
    [PART.bulb, 1, 2, 20],
    [PART.spring, 1, 3, 20],
  ]),
]);
