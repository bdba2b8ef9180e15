import { trips } from '@/world/trips';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** Dialogs that 21:00 waits for, each with its reason. */
export const notEndDayDialogs: string[] = [
  'vCookDialog', // its story runs past nine
  'vNightBBQDialog', // the barbecue begins when others close
  'vEngineeringLongTermDialog', // overtime until ten
  'vDrivingTest2Dialog', // the coach ends practice
  'vDrivingTest2EasyDialog', // the coach ends practice
  'vDrivingTest3Dialog', // the coach ends practice
  'vDrivingTest3EasyDialog', // the coach ends practice
  'vJinrenLaneDialog', // the route is paid at its end
  'vTurntableDialog', // home at half past nine
  'vExpressGameDialog', // the pay is booked at its end
  'vSecurityPostDialog', // the pay is booked at its end
  'vSubwayCheckDialog', // the pay is booked at its end
  'vProducerGameDialog', // the pay is booked at its end
  'vBigFlashSaleDialog', // the goods are booked at its end
  'vChineseChessDialog', // skips time, then gives
  'vChineseChessFightDialog', // skips time, then gives
  'vMassageDialog', // skips time, then gives
  'vMusselOpenDialog', // skips time, then gives
  'vMusselOpenImmediatelyDialog', // skips time, then gives
  'vGambleStoneCutDialog', // skips time, then gives
  'vGambleStoneAuctionDialog', // skips time, then gives
  'vTreasureAuctionDialog', // skips time, then gives
  'vTreasureIdentifyDialog', // skips time, then gives
  'vAntiqueSelectDialog', // skips time, then gives
  'vAntiqueAskDialog', // skips time, then gives
  'vLotteryDialog', // skips time, then gives
  'vLottery2Dialog', // skips time, then gives
  'vLottery3Dialog', // skips time, then gives
  'vOutdoorLiveOverDialog', // what a live has come to is read before the night
  'vStoryDialog', // a story cut off loses what comes after it
  'vChatDialog', // a talk cut off loses what comes after it
  'vMobileDialog', // a call cut off loses what comes after it
];

export const dayEndIsHeld = (): boolean => Object.keys(DialogBase.CUR_VIEWS).some((name) => notEndDayDialogs.includes(name)) || trips.bHoldNight;
