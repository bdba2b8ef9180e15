import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID as REASON } from '@/cfgIds';
import { AUCTION_TIME } from '@/world/auction/bidding';
import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { exact } from '@/zvframework/tools/data';
import { random } from '@/zvframework/tools/random';
import type { Treasure } from '../mgrAntique';

const QIYUE = 4;
const FAVOUR_PER_AUCTION = 5;

/** The dialog that tells the player the result, and its sums. */
export type Outcome =
  | { view: 'vTreasureOver1Dialog'; context: { cost: number } }
  | { view: 'vTreasureOver2Dialog'; context: { finalPrice: number; serviceCharge: number; basePrice: number; price: number } }
  | { view: 'vTreasureOver3Dialog'; context: { treasureId: number; cost: number } };

/** Settles an auction that ended at this price. All payments, fines and losses happen here, and only once. */
export function settleTreasure(treasure: Treasure, price: number, bidCount: number, bMySelfBid: boolean): Outcome {
  const { mgrBag, mgrLove, mgrPlot, mgrSalvage, mgrShift, mgrTask } = game;
  const { treasureItemId: treasureId, treasureLevel, uuid, price: basePrice } = treasure.param;
  const { failDeductionRatio, successDeductionRatio, fakeFine } = cfg.get_treasure_identification_base_config_db(1)!;

  mgrShift.close('mgrAntique');
  mgrSalvage.auctionTreasureItem(treasure);
  mgrShift.owe(AUCTION_TIME);
  mgrTask.commitData('MSG_FINISH_TREASURE_AUCTION', 1);
  if (mgrLove.isCanAddParam(QIYUE)) mgrPlot.addFavorability(QIYUE, FAVOUR_PER_AUCTION);
  tellFestivals({ workId: WORK.treasure });

  if (bidCount === 0) {
    const cost = Math.ceil(exact(price * failDeductionRatio));
    mgrBag.charge(cost, REASON.treasureUnsold);
    return { view: 'vTreasureOver1Dialog', context: { cost } };
  }
  const serviceCharge = Math.ceil(exact(price * successDeductionRatio));
  const sold = (gold: number): Outcome => ({
    view: 'vTreasureOver2Dialog',
    context: { finalPrice: price, serviceCharge, basePrice, price: gold },
  });
  const held = mgrSalvage.getTreasureById(treasureId, uuid);
  // A thing that the player bought back stays theirs, and nobody is paid for one that is gone.
  if (bMySelfBid || !held || !mgrSalvage.deleteTreasureItem(held)) {
    mgrBag.charge(serviceCharge, REASON.treasureKept);
    return sold(-serviceCharge);
  }
  if (random() < (cfg.get_treasure_identification_item_level_db(treasureLevel)?.caughtRatio ?? 0)) {
    mgrBag.charge(fakeFine, REASON.treasureFined);
    return { view: 'vTreasureOver3Dialog', context: { treasureId, cost: fakeFine } };
  }
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, price - serviceCharge, REASON.treasureAuctioned);
  return sold(price - serviceCharge);
}
