/*
 * Fills the shared board frame with four notices, the contest and the coupon. The pages lie on the
 * same spot and start hidden, so the class shows one at a time; the coupon starts visible.
 */
import { area, blueButton, picture, row } from '@/kit/words';
import { bulletinBoard, lines, page } from '../boardParts';
import { commissions, coupon, heroes, newDistrict, season } from '../pages';

export default bulletinBoard([
  page('nodeContent11', '永兴之光', [...heroes, blueButton('buttonCheck', '街坊怎么说', { width: 160 })]),
  commissions,
  newDistrict,
  page('nodeContent14', '结婚新规', [
    row(
      [
        lines(
          '一、谁先醒，谁买早饭。\n二、吵架不过夜，过夜要道歉，道歉要带水果。\n三、彩礼不比大小，比谁家的桌子能坐下更多人。\n四、领证当天下雨，算老天随礼。\n五、看完这张纸的，送一份小礼，单身也送。',
          420,
        ),
        picture('game/board/rings'),
      ],
      { gap: 14 },
    ),
  ]),
  season,
  area({ x: 0, y: 0 }, [coupon]),
]);
