import { prepareScene, type Samples } from '@/play/samples';
import { type Standing, stand } from '@/world/home/plans';
import { game } from '@/zvframework/game';

/** In the room, and on its wall. */
const pieces: Record<number, readonly Standing[]> = {
  1: [
    [104004054, 6, 1],
    [104004029, 6, 4],
    [104004002, 0, 3],
    [104004044, 2, 5],
    [104004043, 10, 5],
    [104004004, 12, 2],
    [104004027, 11, 2],
    [104004014, 15, 5],
  ],
  2: [
    [104004062, 7, 1],
    [104004056, 2, 1],
    [104004057, 10, 2],
    [104004058, 12, 1],
    [104004060, 5, 1],
  ],
};

const cottage = async () => {
  await prepareScene('town');
  const { mgrHouseManor, mgrBag, mgrGameTimer } = game;
  mgrGameTimer.setDayAndTime(150, 15 * 3600);
  for (const [roomId, standing] of Object.entries(pieces))
    for (const { furnitureId, x, y, type } of stand('houseNew1', Number(roomId), standing)) {
      mgrBag.addItemAmount(furnitureId, 1, '');
      mgrHouseManor.addHouseData(1, Number(roomId), furnitureId, x, y, type);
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
