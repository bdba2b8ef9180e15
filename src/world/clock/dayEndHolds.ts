import { trips } from '@/world/trips';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** The day doesn't end while one of these dialogs is open. */
export const notEndDayDialogs: string[] = [
  // Jobs that begin or end after nine.
  'vCookDialog',
  'vNightBBQDialog',
  'vEngineeringLongTermDialog',
  'vTurntableDialog',
  // Driving practice: the instructor ends it.
  'vDrivingTest2Dialog',
  'vDrivingTest2EasyDialog',
  'vDrivingTest3Dialog',
  'vDrivingTest3EasyDialog',
  // Pay and goods are only given at their end.
  'vJinrenLaneDialog',
  'vExpressGameDialog',
  'vSecurityPostDialog',
  'vSubwayCheckDialog',
  'vProducerGameDialog',
  'vBigFlashSaleDialog',
  // These skip time first and then give the player something.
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
  // If they were closed, the player would miss what follows them.
  'vOutdoorLiveOverDialog',
  'vStoryDialog',
  'vChatDialog',
  'vMobileDialog',
];

export const dayEndIsHeld = (): boolean => Object.keys(DialogBase.CUR_VIEWS).some((name) => notEndDayDialogs.includes(name)) || trips.bHoldNight;
