/*
 * Gathers the festival's drop pools: two for the board, one for each chest and one for each kind
 * in balloonDrop.
 */
import { balloonDrop, inside } from '#content/goods/anniversary/balloons';
import { BOARD_DROPS, chestDrop, chests, onBoard } from '#content/goods/anniversary/chests';
import { pool } from '#content/goods/drops';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

/**
 * The shop table also calls chestDrop with a chest's position, so both tables must go through
 * chests in the same order.
 */
export default rows('drop_db', 'common', [
  pool(BOARD_DROPS.today, BOARD_DROPS.today, onBoard),
  pool(BOARD_DROPS.always, BOARD_DROPS.always, [[ItemConst.ITEM_ID_GOLD, 12, 24, 1]]),
  ...chests.map(({ inside, things }, i) => pool(chestDrop(i), chestDrop(i), inside, { dropAmount: things })),
  ...Object.entries(balloonDrop).map(([which, id]) => pool(id, id, inside[which as keyof typeof balloonDrop])),
]);
