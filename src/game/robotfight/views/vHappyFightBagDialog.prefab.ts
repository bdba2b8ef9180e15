/*
 * Lays out the screen for packing the bag: the belly with the grid of cells on the left, the shelf
 * of owned props with its page buttons on the right. Cells, props and belly are empty places here,
 * which vHappyFightBagDialog fills when it loads.
 */
import { sign } from '@/kit/screens';
import { area, blueButton, bubble, closeButton, flat, group, mainButton, panel, picture, say, spot, text } from '@/kit/words';

/** Width of six cells of 50 with gaps of 3. */
const BAG = 6 * 53 - 3;

/**
 * The dialog's code computes the cells from the size of nodeBagRoot, starting at its left and
 * lower edges. With six cells of 50 and gaps of 3 the size must stay 6 × 53 − 3 = 315, or the grid
 * is no longer centred.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/robothall/kitchen', { x: 0, y: 0 }),
  group('nodeBody', spot('nodeBelly', { x: 0, y: 0 }), { x: -258, y: 0 }),
  area({ width: BAG + 26, height: BAG + 26, x: -258, y: -42 }, [
    flat(0x4d8f9e, { width: BAG + 12, height: BAG + 12, x: 0, y: 0 }),
    group('nodeBagRoot', area({ width: BAG, height: BAG }, [spot('nodeCells', { x: 0, y: 0 })]), { x: 0, y: 0 }),
  ]),
  group('nodeCanUnlockRoot', bubble('chip', [text('labelCanUnlock', 'note')], { padding: { left: 16, right: 16, top: 4, bottom: 5 } }), {
    x: -258,
    y: -236,
  }),
  group('nodeShelf', panel([], { width: 452, height: 500 }), { x: 246, y: -16 }),
  group('nodeOwnArea', area({ width: 430, height: 420 }, [spot('nodeOwnPropRoot', { x: 0, y: 0 })]), { x: 246, y: 14 }),
  group('nodePropEmpty', bubble('inset', [say('肚子空空。去扭蛋机那儿看看？', 'body', { width: 260 })], { padding: 20 }), {
    x: 246,
    y: 20,
    hidden: true,
  }),
  blueButton('buttonLeft', '<', { width: 52, height: 46, numeric: true, x: 56, y: -222 }),
  text('labelOwnPage', 'title', { x: 110, y: -222 }),
  blueButton('buttonRight', '>', { width: 52, height: 46, numeric: true, x: 164, y: -222 }),
  mainButton('buttonPropUpgrade', '强化道具', { width: 176, height: 52, x: 368, y: -222 }),
  sign('道具背包', { x: 106, y: 236 }),
  closeButton('buttonClose', { x: 474, y: 236 }),
]);
