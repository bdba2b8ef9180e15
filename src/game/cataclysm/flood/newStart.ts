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
/** Percent of the usual prices on the first day; what goes off it each week. */
const PRICES = { first: 130, usual: 100, week: 7, falls: 5 } as const;
const MONTH = 30;

/** The player wakes up on the next morning, in the hospital. */
export function setNewStartDay(): void {
  if (isAterCataclysm()) return;
  const { mgrCataclysm2, mgrDay, mgrGameTimer, mgrHotel, mgrHouseBuy, mgrPlot } = game;
  const bed = mgrHotel.getPaidTonight();
  Object.assign(disaster.flood, { newStartDay: mgrGameTimer.getCurDayIndex() + 1, bInCountdown: false, restEnterTime: 0 });
  // A bank that stands in water sells nobody's house.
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
  // This day can begin again, and the town is damaged then, too.
  mgrGameTimer.keepDayStart();
  tellAwakening();
}
/** Told again on loading when the game was closed in the middle of it. */
export function tellAwakening(): void {
  game.mgrStory.playStory(STEP.awake, '', null, () => game.mgrCataclysm2.saveRecord());
}

/** What the flood does to everything else. `bed`: 元 paid for the night that he never slept there. */
function excuteOtherMgr(bed: number): void {
  disaster.flood.priceWave = PRICES.first;
  drownVehicles();
  returnRent(bed);
  returnLogs();
  // Of last week's news most can't come true any more.
  game.mgrRadioStation.tryGenerateWeeklyNews(true);
  // And the paper that lies there knows nothing of it.
  game.mgrFarm.generateNewsInfo();
}
/** Nobody pays for a room that is full of water. */
function returnRent(bed: number): void {
  const { mgrRentHouse } = game;
  const left = [1, 2, 3].reduce((sum, id) => sum + (mgrRentHouse.getPaidDaysLeft(id) * mgrRentHouse.getRentConsume(id)) / MONTH, bed);
  mgrRentHouse.rentHose(0);
  payBack(Math.round(left));
}
/** Nobody saws logs of his own any more: he gets back what such logs cost, also where the flood had been before anybody thought of it. */
export const returnLogs = (): void => {
  if (isAterCataclysm()) payBack(game.mgrMaterialsFactory.takeLogs(), '退的木头钱');
};
/** 元 for nights that he never sleeps there, or for something else that he never has. */
export function payBack(amount: number, called = '退的房钱'): void {
  const { mgrBag, mgrTip } = game;
  if (amount <= 0) return;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount, PAID_FOR.paidBack);
  mgrTip.addGotItemsTip([{ itemId: ItemConst.ITEM_ID_GOLD, amount, called }]);
}

/** 0 is no price, and nothing in the record makes things cheaper than usual or dearer than on the first day. */
export function limitPrices(): void {
  disaster.flood.priceWave = clamp(disaster.flood.priceWave, PRICES.usual, PRICES.first);
}
/** Each morning: a week after the water things are a little cheaper, until they cost what they always did. */
export function calmPrices(): void {
  if (!isAterCataclysm()) return;
  const weeks = Math.floor((game.mgrGameTimer.getCurDayIndex() - disaster.flood.newStartDay) / PRICES.week);
  disaster.flood.priceWave = Math.max(PRICES.usual, PRICES.first - weeks * PRICES.falls);
}
