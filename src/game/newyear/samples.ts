/*
 * Puts the game into known states of the New Year festival, so that its dialogs, cells and scenes
 * can be opened with something to show. The festival scenes start from `celebrate`, which prepares
 * the town, turns the festival on and gives the player some progress; `inStreet` and `atGala` then
 * also move the player. Both retry on a timer until the world is there, so their promises can
 * resolve before the player has arrived. What a scene changes after that goes into the managers
 * and doesn't wait for the move.
 */
import { people } from '#content/town/people';
import { platform } from '@/engine/platform/platform';
import { lookOfRank } from '@/kit/look';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { feastMoment, feastTime, isFeast, moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { FIRST_TASK } from './NewYear';

/** The look of a made-up player called 熊敲钟. */
const { headwear, cloth, hair, dye, emote } = people[3]!.look;

/** Opens the stage on this evening of the gala. `seated`: in the first row as the show begins; otherwise an hour before it. */
const atGala =
  (evening: number, seated = true) =>
  async (): Promise<void> => {
    await celebrate();
    const { mgrNewYear2024: feast } = game;
    // Evening 1 falls on day -1, the eve of New Year's Day, and evening 3 on day 1, both at hour
    // 20. The date is set after `celebrate`, which may itself call `_visitFeast`.
    moveDate(feastMoment('newYear', evening - 2, 20) + (seated ? 1000 : -3_600_000));
    // Marks the earlier evenings as played: for evening 3 these are 1 and 2, for evening 1 none.
    for (let id = 1; id < evening; id++) feast.record.playedTimeInfo[id] = true;
    feast.readCounter();
    const go = (): void => {
      const role = GameController.ins?.role;
      if (role && feast.nodeWuTai?.isLoaded()) {
        if (seated) role.parts.newYear.seat2024GalaSeat(1, { x: 20_200, y: 330 });
        return;
      }
      // The player is sent to the stage only while outside the gala area, so later rounds just
      // wait for the stage to load.
      if (role && !feast.bInAreaGala) GameController.ins!.transmitToPos(20_200, 280);
      platform.after(200, go);
    };
    go();
  };

/** Begins on a festival morning, after the talk with 方主任 and with some wood handed in. */
async function celebrate(): Promise<void> {
  await prepareScene('town');
  const { mgrGameTimer, mgrPlot, mgrTask, mgrNewYear2024: feast, mgrBag } = game;
  if (!isFeast('newYear')) mgrGameTimer._visitFeast('newYear');
  mgrPlot.unlockNewTaskId(FIRST_TASK);
  mgrTask.finishBaseTask(629_001_010);
  // Wood handed in before means that the gifts below were already given, so a second call doesn't
  // add them again.
  if (feast.calcSubmittedDragonWoodNum() > 0) return;
  feast.record.submittedDragonWoods.push(620);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_DRAGON_WOOD, 85, '', true);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_BLESS_FLOWER, 3, '', true);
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
    // The props stay empty: the rank of the receiver reaches the dialog through the manager, so it
    // has to be set first.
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
    v2024YearBlessingDetailDialog: () => ({ poolId: 4 }),
    v2024YearBlessingFailDialog: () => ({ poolId: 2 }),
  },
  cells: {
    vNewYear2023: () => [5],
    v2024YearDragonLightRewardItem: () => [{ itemId: ItemConst.ITEM_ID_YEAR2024_FU_JIE, amount: 24 }],
    v2024YearBlessingDetailItem: () => [104_005_101, true],
    v2024YearProgressRewardItem: () => [4],
  },
  scenes: {
    newYear: celebrate,
    dragonLit: async () => {
      await celebrate();
      const { mgrNewYear2024: feast, mgrBag } = game;
      mgrBag.addItemAmount(ItemConst.ITEM_ID_YEAR2024_FU_JIE, 44, '', true);
      feast.record.bDragonLightLit = true;
      // All counters start at 0 while the start time lies in the past, so the time since then is
      // not yet paid out.
      const counted = { moneyCount: 0, fuJieCount: 0, cloudCount: 0, giftCount: 0, giftInfo: {} };
      feast.record.dragonLightRewardedInfo = { startTime: feastTime() - 19_000_000, ...counted };
    },
    couplets: async () => {
      await celebrate();
      // The red packets come before the purchase, which needs them as payment.
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_NEW_YEAR_RED_BAG, 340, '', true);
      game.mgrNewYear2023.buy(1);
    },
    wishing: async () => {
      await celebrate();
      game.mgrNewYear2024.record.blessInfo = { poolId: 2, startTime: feastTime() - 2_000_000 };
    },
    newYearStreet: inStreet(),
    newYearGate: inStreet(16_950, -760),
    newYearDragon: async () => {
      await inStreet(18_760, 420)();
      game.mgrNewYear2024.record.bDragonLightLit = true;
      game.mgrGarbage.addGarbage(18_700, 470, ItemConst.ITEM_ID_DRAGON_LIGHT_GIFT, 1);
    },
    galaBefore: inStreet(20_200, 280),
    galaWaits: atGala(1, false),
    ...Object.fromEntries(Array.from({ length: 8 }, (_, i) => [`gala${i + 1}`, atGala(i + 1)])),
    newYearEvening: async () => {
      await inStreet(19_000, -700)();
      game.mgrGameTimer.setDayAndTime(game.mgrGameTimer.getCurDayIndex(), 72_000);
    },
  },
} satisfies Samples;
