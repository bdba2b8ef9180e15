import { trips } from '@/world/trips';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** Dialogs that 21:00 waits for. */
export const notEndDayDialogs: string[] = [
  // Works that begin or end after nine.
  'vCookDialog',
  'vNightBBQDialog',
  'vEngineeringLongTermDialog',
  'vTurntableDialog',
  // The coach ends practice.
  'vDrivingTest2Dialog',
  'vDrivingTest2EasyDialog',
  'vDrivingTest3Dialog',
  'vDrivingTest3EasyDialog',
  // Pay and goods are booked at their end.
  'vJinrenLaneDialog',
  'vExpressGameDialog',
  'vSecurityPostDialog',
  'vSubwayCheckDialog',
  'vProducerGameDialog',
  'vBigFlashSaleDialog',
  // Screens that skip time, and then give.
  'vChineseChessDialog',
  'vChineseChessFightDialog',
  'vMassageDialog',
  'vMusselOpenDialog',
  'vMusselOpenImmediatelyDialog',
  'vGambleStoneCutDialog',
  'vGambleStoneAuctionDialog',
  'vTreasureAuctionDialog',
  'vTreasureIdentifyDialog',
  'vAntiqueSelectDialog',
  'vAntiqueAskDialog',
  'vLotteryDialog',
  'vLottery2Dialog',
  'vLottery3Dialog',
  // Cut off, they lose what comes after them.
  'vOutdoorLiveOverDialog',
  'vStoryDialog',
  'vChatDialog',
  'vMobileDialog',
];

export const dayEndIsHeld = (): boolean => Object.keys(DialogBase.CUR_VIEWS).some((name) => notEndDayDialogs.includes(name)) || trips.bHoldNight;
