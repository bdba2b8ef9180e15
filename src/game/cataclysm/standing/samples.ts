/*
 * Supplies sample dialogs and one scene for the contest of influence. The stage is passed in as a
 * function, so the scene only adds experience, goods and a first submission on top of it.
 */
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export const standingViews = {
  vCataclysm4FengyunConfirmDialog: () => ({ shopId: 1, fOnExchange: () => {} }),
  vCataclysm2PlayMethodDialog: () => ({ playMethodId: 1 }),
};

const [SOAP, BRICK, NAME_TAG] = [104_003_105, 10_002_115, 125_000_101];

/** A player whom the town knows already, during the contest. */
export const standingScenes = (atStage: () => Promise<void>) => ({
  starOfTheTown: async () => {
    await atStage();
    const { mgrBag, mgrCataclysm2, mgrCataclysm4 } = game;
    mgrCataclysm2.enterNextDay();
    // Gives 700, 1400, 2100, 2800 and 4200 points.
    for (const method of [1, 2, 3, 4, 6]) mgrCataclysm2.addPlayMethodExp(method, 700 * method);
    game.mgrDirector.closeAllViews();
    const owned = [
      [Item.ITEM_ID_GOLD, 42_000],
      [Item.ITEM_ID_FENGYU_COIN, 165],
      [Item.ITEM_ID_BICYCLE, 1],
      [Item.ITEM_ID_DPC, 1],
      [NAME_TAG, 1],
      [SOAP, 30],
      [BRICK, 40],
    ] as const;
    for (const [itemId, amount] of owned) mgrBag.addItemAmount(itemId, amount, '');
    // Has to come before the submission: with no start day the round is 0, and an item of round 1
    // is refused. The soap must be in the bag by then too.
    mgrCataclysm4.setInfluenceStarStartDayIndex();
    mgrCataclysm2.submitLimitTime(101);
  },
});
