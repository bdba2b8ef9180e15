import { freshPlaces, type Places } from '@/world/whereabouts';
import { game } from '@/zvframework/game';
import { listOf, mapOf } from '@/zvframework/tools/shape';

/** The saved state of the town and of the player's looks. Existing saves have these fields, so their names and meanings never change. */
export interface TownRecord extends Places {
  /** Items that the player wears or rides; 0 for none. */
  clothId: number;
  headwearId: number;
  cloakId: number;
  dialPlateId: number;
  vehicleId: number;
  /** The quickest vehicle that the player owned when they chose this one. */
  quickestThen: number;
  /** A vehicle that was lent for a day; 0 for none. */
  trailVehicleId: number;
  /** By the vehicle's item: its level from 0, and the map units ridden on it. */
  vehicleInfos: Record<number, { lv: number; dis: number }>;
  bTall: boolean;
  becomeTallRatio: number;
  becomeShortRatio: number;
  lastTryTallDay: number;
  lastTryShortDay: number;
  bShowTall: boolean;
  bShowShort: boolean;
  /** By the id of its row: whether a button that comes during the game is on the screen, or still has to be announced. */
  buttonAnimationState: Record<number, boolean>;
  /** Buttons that wait to be announced. */
  unlockButtonDialog: number[];
  /** The last day on which something new was offered to the player. */
  newThingDay: number;
  /** Number of the last tip on the notice board whose gift was taken. */
  curNoticeIndex: number;
  /** The reward of the host's side bar: 0 still to be earned, 1 can be taken, 2 taken. */
  douyinSideState: number;
  bShowedBanCloudTip: boolean;
  /** Board games won today, and the game time at which that count began. */
  todayChessCount: number;
  lastChessRefreshTime: number;
  /** How often each chess board was used. */
  chessUsedIndex: Record<number, number>;
  weddingDressType: number;
  /** Whether the testers' gift was taken. */
  bAlphaTestGift: boolean;
  /** Game time at which the privileges of the takeaway app began: cheaper food, and no fee. */
  meituanVipStartTime: number;
  paotuiVipStartTime: number;
}

export const freshTown = (): TownRecord => ({
  ...freshPlaces(),
  clothId: 0,
  headwearId: 0,
  cloakId: 0,
  dialPlateId: 0,
  vehicleId: 0,
  quickestThen: 0,
  trailVehicleId: 0,
  vehicleInfos: mapOf({ lv: 0, dis: 0 }),
  bTall: false,
  becomeTallRatio: 0,
  becomeShortRatio: 0,
  lastTryTallDay: 0,
  lastTryShortDay: 0,
  bShowTall: false,
  bShowShort: false,
  buttonAnimationState: mapOf(false),
  unlockButtonDialog: listOf(0),
  newThingDay: 0,
  curNoticeIndex: 0,
  douyinSideState: 0,
  bShowedBanCloudTip: false,
  todayChessCount: 0,
  lastChessRefreshTime: 0,
  chessUsedIndex: mapOf(0),
  weddingDressType: 0,
  bAlphaTestGift: false,
  meituanVipStartTime: 0,
  paotuiVipStartTime: 0,
});

/** The record that all parts of `mgrGame` share. `game.mgrGame.saveRecord()` saves it. */
export const town = { record: freshTown() };

/** Notes that the player was offered something new today, because one new thing a day is enough. */
export function noteNewThing(): void {
  town.record.newThingDay = game.mgrGameTimer.getCurDayIndex();
  game.mgrGame.saveRecord();
}
