/*
 * Builds the screen of the warehouse room, with a background, two racks of the same make, an empty
 * root for the walking figure, six shelf buttons, a joystick and the action buttons. The racks
 * differ only in the suffix of their node names and in where they start: one in the middle, the
 * other at x 1280, outside the 1024 wide screen.
 */
import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { area, backButton, blueButton, bubble, flat, group, icon, image, mainButton, picture, row, say, spot, touchable } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { boards, posts } from '../steel';

/** Heights of the boards: one over the items, and one under each row. */
const BOARDS = [134, 48, -24, -96] as const;
/**
 * The first two posts frame the sign and the box picture at x -335. The list is 636 wide around x
 * 52, so it reaches from -266 to 370 and fits between the second post and the third.
 */
const POSTS = [-384, -286, 384] as const;

/** A rack that slides in and out with its items. */
const rack = <const S extends '' | 'Pre'>(slot: S) =>
  group(
    `nodeTypeRoot${slot}`,
    area({ width: 780, height: 330 }, [
      flat(color.paper2, { width: 768, height: 230, x: 0, y: 19 }),
      posts(356, POSTS, -28),
      boards(782, BOARDS),
      image(`nodeSign${slot}`, 56, { x: -335, y: 88 }),
      image(`nodeBox${slot}`, 72, { x: -335, y: -60 }),
      list(`nodeListBox${slot}`, { width: 636, height: 240, cell: [64, 66], columns: 9, gap: 6, x: 52, y: 2 }),
    ]),
    { x: slot ? 1280 : 0, y: 66 },
  );

/**
 * The type parameter keeps the number in the node names, which lets the view look up nodeActive1
 * to nodeActive6 by shelf number.
 */
const shelf = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N, which: string) =>
  touchable(
    `buttonType${n}`,
    area({ width: 62, height: 54 }, [
      bubble('tabPaper', [], { width: 62, height: 54, x: 0, y: 0 }),
      group(`nodeActive${n}`, bubble('tabOn', [], { width: 62, height: 54, x: 0, y: 0 }), { hidden: true }),
      icon(which, 34, { x: 0, y: 2 }),
    ]),
  );

export default area({ width: 1024, height: 576 }, [
  picture('scene/warehouse', { width: 1440, height: 576, x: 0, y: 0 }),
  rack(''),
  rack('Pre'),
  spot('nodeRoot', { width: 1024, height: 576, x: 0, y: 0 }),
  group(
    'nodeBtns',
    row([shelf(1, 'steaming-bowl'), shelf(2, 'wrapped-gift'), shelf(3, 'hammer'), shelf(4, 'wood'), shelf(5, 't-shirt'), shelf(6, 'basket')], {
      gap: 8,
    }),
    { x: 0, y: 246 },
  ),
  backButton('buttonClose', { x: -470, y: 250, anchor: 'LLT' }),
  group('nodeTitle', say('大件仓库', 'heading', { color: color.white, outline: { color: color.plateDark, width: 8 } }), {
    x: -370,
    y: 250,
    anchor: 'LLT',
  }),
  joystick('noderockeClickRange', 'MSG_HOUSE_MOVING_ROLE_MOVE', 'MSG_HOUSE_MOVING_ROLE_MOVE_END'),
  blueButton('buttonCheck', '细看货架', { width: 140, height: 54, x: 270, y: -246, anchor: 'LRB' }),
  mainButton('buttonChange', '存取东西', { width: 150, height: 58, x: 426, y: -246, anchor: 'LRB' }),
]);
