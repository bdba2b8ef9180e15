import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

/** The room begins at 210 | 70, its wall at 210 | 319. */
const pieces: [roomId: number, furnitureId: number, column: number, row: number][] = [
  [1, 104004054, 6, 1],
  [1, 104004029, 6, 4],
  [1, 104004002, 0, 3],
  [1, 104004044, 2, 5],
  [1, 104004043, 10, 5],
  [1, 104004004, 12, 2],
  [1, 104004027, 11, 2],
  [1, 104004014, 15, 5],
  [2, 104004061, 7, 1],
  [2, 104004056, 2, 1],
  [2, 104004057, 10, 2],
  [2, 104004058, 12, 1],
  [2, 104004060, 5, 1],
];
const corners: Record<number, readonly [number, number]> = { 1: [210, 70], 2: [210, 319] };

const cottage = async () => {
  await prepareScene('town');
  const { mgrHouseManor, mgrBag, mgrGameTimer } = game;
  mgrGameTimer.setDayAndTime(150, 15 * 3600);
  for (const [roomId, furnitureId, column, row] of pieces) {
    const [x, y] = corners[roomId]!;
    mgrBag.addItemAmount(furnitureId, 1, '');
    mgrHouseManor.addHouseData(1, roomId, furnitureId, x + 40 * column, y + 40 * row, 1);
  }
  for (const id of [104004063, 104004066, 104004068, 104004003, 104004059, 104004045]) mgrBag.addItemAmount(id, 1, '');
  mgrHouseManor.setWallId(1, 104004068);
};

export default {
  views: {
    vHouseNewBrowsingDialog: () => ({ houseId: 1 }),
    vHouseNewDecorationDialog: () => ({ houseId: 1 }),
  },
  scenes: { cottage },
} satisfies Samples;
