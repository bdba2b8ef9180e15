import { freshPlaces, type Places } from '@/world/whereabouts';
import { game } from '@/zvframework/game';
import { listOf, mapOf } from '@/zvframework/tools/shape';

/** What is kept of the town and of the player's looks from one start to the next. Names and meaning of the fields never change. */
export interface TownRecord extends Places {
  /** Items that are worn; 0: nothing of the kind. */
  clothId: number;
  headwearId: number;
  cloakId: number;
  dialPlateId: number;
  vehicleId: number;
  /** The quickest vehicle that he had when he took this one. */
  quickestThen: number;
  /** Lent for a day. */
  trailVehicleId: number;
  /** By the vehicle's item: level from 0, and map units ridden. */
  vehicleInfos: Record<number, { lv: number; dis: number }>;
  bTall: boolean;
  becomeTallRatio: number;
  becomeShortRatio: number;
  lastTryTallDay: number;
  lastTryShortDay: number;
  bShowTall: boolean;
  bShowShort: boolean;
  /** By their rows: whether a button that came during play is on the screen, or still to fly there. */
  buttonAnimationState: Record<number, boolean>;
  /** Buttons that wait to be announced. */
  unlockButtonDialog: number[];
  /** The last day on which something new was offered to the player. */
  newThingDay: number;
  /** The tip of the notice board whose reward was taken. */
  curNoticeIndex: number;
  /** The reward of the host's side bar: 0 still to be earned, 1 can be taken, 2 taken. */
  douyinSideState: number;
  bShowedBanCloudTip: boolean;
  /** Board games won today, and the game time at which that count began. */
  todayChessCount: number;
  lastChessRefreshTime: number;
  /** By the board on which a game of chess began: how often. */
  chessUsedIndex: Record<number, number>;
  weddingDressType: number;
  /** The testers' gift was taken. */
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

/** The one record in which all parts of `mgrGame` keep what they know; `game.mgrGame.saveRecord()` has it written. */
export const town = { record: freshTown() };

/** One new thing is enough for today. */
export function noteNewThing(): void {
  town.record.newThingDay = game.mgrGameTimer.getCurDayIndex();
  game.mgrGame.saveRecord();
}
