import { LEAVES, STICKY_RICE } from '#content/goods/dragonboat/zongzi';
import { prepareScene, type Samples } from '@/play/samples';
import { isFeast } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { FIRST_TASK } from './mgrDragonBoat';

const PADDLE = ItemConst.ITEM_ID_PADDLE;

/** The player has been to 鲁伯, rowed 208 尺 and taken the first gifts; 鲁伯 himself comes alongside. */
async function race(): Promise<void> {
  await prepareScene('town');
  const { mgrGameTimer, mgrPlot, mgrTask, mgrDragonBoat: boat, mgrBag } = game;
  if (!isFeast('dragonBoat')) mgrGameTimer._visitFeast('dragonBoat');
  mgrPlot.unlockNewTaskId(FIRST_TASK);
  mgrTask.finishBaseTask(629_034_010);
  if (boat.getBoatDis() > 0) return;
  const add = (itemId: number, amount: number) => mgrBag.addItemAmount(itemId, amount, '', true);
  boat.takeLoginReward();
  add(PADDLE, 203);
  boat.doUsePaddleToMoveBoat(208);
  for (const id of [1, 2, 3]) boat.doMarkTakeReward(id, true);
  for (const itemId of [LEAVES, STICKY_RICE]) add(itemId, 4);
  add(PADDLE, 14);
}

export default {
  views: {
    vDragonBoatEventTakeDialog: () => ({ desc: '鲁伯过去了。鸭子也过去了，留下三个蛋，算过路费。', items: [[1002, 3]] }),
    vPetAnniversaryChooseDialog: () => ({ dragonBoatRewardId: 5 }),
  },
  cells: {
    vDragonBoatItem: () => [4],
    vMakeFoodItem: () => [129_034_005, 129_034_005],
  },
  scenes: { dragonBoat: race },
} satisfies Samples;
