/*
 * Defines the tools that change a worker's speed or load, and sorts them into groups. A change is
 * a pair of a mode from `ADDITION` and a number. Stages choose a group by `buffGroup`: stages 1 to
 * 4 use group 1, and later ones group 2. A tool in both groups is one shared object under two ids,
 * so editing it changes both.
 */
import { type BrickTool, brickTool } from '#content/goods/brickTools';
import { rows } from '@/cfg';
import { ADDITION } from '@/world/carrying/addition';
import { Const } from '@/zvframework/Const';

const { percent, plus, instead } = ADDITION;

const gloves: BrickTool = { name: '劳保手套', icon: 'pale-gloves', seconds: 40, carries: [plus, 1] };
const shoes: BrickTool = { name: '解放鞋', icon: 'running-shoe', seconds: 40, speed: [percent, 25] };
/**
 * Trades speed for load. The name in `seen` also occurs in the `banyun_pannier_` animations of
 * `role_move_anim_db.ts`, so keep the two alike.
 */
const pannier: BrickTool = { name: '大背篓', icon: 'basket', seconds: 30, speed: [percent, -20], carries: [plus, 3], seen: 'pannier' };
const tea: BrickTool = { name: '凉茶', icon: 'teacup-without-handle', seconds: 20, speed: [percent, 60] };
/**
 * Its load grows with the player's own, while the pannier adds a fixed three bricks. Only group 2
 * has it, so it first comes at stage 5.
 */
const cart: BrickTool = {
  name: '小推车',
  icon: 'shopping-cart',
  seconds: 30,
  speed: [percent, -35],
  carries: [percent, 100],
  wide: 70,
  seen: 'cart',
};
/**
 * Uses `instead`, so 300 is a speed value here and not a percentage.
 */
const pepper: BrickTool = { name: '特辣酱', icon: 'hot-pepper', seconds: 10, speed: [instead, 300] };

// Ids of the brick site begin with 708. The first block is for tools that the foreman doesn't bring, then each group has its own block.
export default rows('move_brick_buff_db', 'common', [
  brickTool(Const.MOVE_BRICK_V2_DAJIXUE_BUFF_ID, 0, { name: '打鸡血', icon: 'rooster', seconds: 60, speed: [percent, 40], carries: [plus, 2] }),
  ...[gloves, shoes, pannier, tea].map((one, i) => brickTool(708001001 + i, 1, one)),
  ...[gloves, shoes, pannier, tea, cart, pepper].map((one, i) => brickTool(708002001 + i, 2, one)),
]);
