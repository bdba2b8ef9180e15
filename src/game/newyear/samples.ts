import { people } from '#content/town/people';
import { platform } from '@/engine/platform/platform';
import { lookOfRank } from '@/kit/look';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { isFeast } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { FIRST_TASK } from './NewYear';

/** 熊敲钟, who gives as loudly as he speaks. */
const { headwear, cloth, hair, dye, emote } = people[3]!.look;

/** A morning of the festival, for who has been to 方主任 and has brought some wood. */
async function celebrate(): Promise<void> {
  await prepareScene('town');
  const { mgrGameTimer, mgrPlot, mgrTask, mgrNewYear2024: feast, mgrBag } = game;
  if (!isFeast('newYear')) mgrGameTimer._visitFeast('newYear');
  mgrPlot.unlockNewTaskId(FIRST_TASK);
  mgrTask.finishBaseTask(629_001_010);
  if (feast.calcSubmittedDragonWoodNum() > 0) return;
  feast.record.submittedDragonWoods.push(620);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_DRAGON_WOOD, 85, '', true);
}
const inStreet =
  (x = 18_300, y = -760) =>
  async (): Promise<void> => {
    await celebrate();
    const go = (): void => {
      if (GameController.ins) GameController.ins.transmitToPos(x, y);
      else platform.after(100, go);
    };
    go();
  };

export default {
  views: {
    v2024YearGiveRedPacketDialog: () => {
      game.mgrNewYear2024.setTempInteractivePlayerRank(3);
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 1204, '', true);
      return {};
    },
    v2024YearGetRedPacketDialog: () => ({
      itemId: 10_000_268,
      moneyNum: 66,
      wordId: 203,
      look: lookOfRank([headwear, cloth, hair, dye, emote].join('_')),
    }),
  },
  cells: {
    v2024YearProgressRewardItem: () => [4],
  },
  scenes: {
    newYear: celebrate,
    newYearStreet: inStreet(),
    newYearGate: inStreet(16_950, -760),
    newYearEvening: async () => {
      await inStreet(19_000, -700)();
      game.mgrGameTimer.setDayAndTime(game.mgrGameTimer.getCurDayIndex(), 72_000);
    },
  },
} satisfies Samples;
