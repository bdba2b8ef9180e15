import { PAID_FOR } from '@/cfgIds';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { clamp } from '@/zvframework/tools/data';
import { disaster } from '../disaster';
import { drownVehicles } from '../rebuilding/vehicles';
import { isAterCataclysm, STEP } from './stage';

const HOSPITAL = 'BuildingHospital';
/** Prices after the flood in percent of the usual ones: `first` on the first day, `falls` less after each `week` (days). */
const PRICES = { first: 130, usual: 100, week: 7, falls: 5 } as const;
const MONTH = 30;

/** Begins the life after the flood: the player wakes up in the hospital on the next morning. */
export function setNewStartDay(): void {
  if (isAterCataclysm()) return;
  const { mgrCataclysm2, mgrDay, mgrGameTimer, mgrHotel, mgrHouseBuy, mgrPlot } = game;
  const bed = mgrHotel.getPaidTonight();
  Object.assign(disaster.flood, { newStartDay: mgrGameTimer.getCurDayIndex() + 1, bInCountdown: false, restEnterTime: 0 });
  // The bank is flooded, so it doesn't sell the player's house now.
  mgrHouseBuy.cancelSale();
  mgrGameTimer.tryOpenNewDay();
  mgrDay.startMorning();
  trips.end('teleport');
  game.mgrDelivery.endTakingOrder();
  GameController.ins?.transmitToFunc(HOSPITAL);
  game.mgrPlayerState.relieveEmergencyState();
  excuteOtherMgr(bed);
  mgrPlot.unlockNewTaskId(STEP.awake);
  mgrCataclysm2.saveRecord();
  // Saves this morning anew, so that a repeated day begins with the damaged town.
  mgrGameTimer.keepDayStart();
  tellAwakening();
}
/** Tells how the player wakes up. Called again on loading if the game was closed in the middle of it. */
export function tellAwakening(): void {
  game.mgrStory.playStory(STEP.awake, '', null, () => game.mgrCataclysm2.saveRecord());
}

/** Applies the flood to everything outside the disaster. `bed`: 元 paid for a hotel room in which the player didn't get to sleep. */
function excuteOtherMgr(bed: number): void {
  disaster.flood.priceWave = PRICES.first;
  drownVehicles();
  returnRent(bed);
  returnLogs();
  // The radio gets new news, because most of last week's can't come true after the flood.
  game.mgrRadioStation.tryGenerateWeeklyNews(true);
  // The farm's newspaper is written anew, because the old one doesn't know of the flood.
  game.mgrFarm.generateNewsInfo();
}
/** Ends all rents and pays back the rest, because the rooms are flooded. */
function returnRent(bed: number): void {
  const { mgrRentHouse } = game;
  const left = [1, 2, 3].reduce((sum, id) => sum + (mgrRentHouse.getPaidDaysLeft(id) * mgrRentHouse.getRentConsume(id)) / MONTH, bed);
  mgrRentHouse.rentHose(0);
  payBack(Math.round(left));
}
/** Pays back the player's own logs, because they can't be sawn any more. Called on loading as well, for saves that are older than this rule. */
export const returnLogs = (): void => {
  if (isAterCataclysm()) payBack(game.mgrMaterialsFactory.takeLogs(), '退的木头钱');
};
/** Pays back 元 for nights or goods that the player paid for and didn't get. `called`: the name of the sum on the screen. */
export function payBack(amount: number, called = '退的房钱'): void {
  const { mgrBag, mgrTip } = game;
  if (amount <= 0) return;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount, PAID_FOR.paidBack);
  mgrTip.addGotItemsTip([{ itemId: ItemConst.ITEM_ID_GOLD, amount, called }]);
}

/** Keeps prices of a damaged record between the usual ones and those of the first day. */
export function limitPrices(): void {
  disaster.flood.priceWave = clamp(disaster.flood.priceWave, PRICES.usual, PRICES.first);
}
/** Called each morning: prices fall a little each week after the flood, until they are the usual ones. */
export function calmPrices(): void {
  if (!isAterCataclysm()) return;
  const weeks = Math.floor((game.mgrGameTimer.getCurDayIndex() - disaster.flood.newStartDay) / PRICES.week);
  disaster.flood.priceWave = Math.max(PRICES.usual, PRICES.first - weeks * PRICES.falls);
}
