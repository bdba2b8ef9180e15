/*
 * Fills the shared board frame with three pages, leaving out the wedding rules, contest and
 * coupon.
 */
import { blueButton } from '@/kit/words';
import { bulletinBoard, page } from '../boardParts';
import { commissions, heroes, newDistrict } from '../pages';

export default bulletinBoard([
  page('nodeContent11', '永兴之光', [...heroes, blueButton('buttonCheck', '街坊怎么说', { width: 160 })]),
  commissions,
  newDistrict,
]);
