import { cfg } from '@/cfg';

/** What has happened in a shift at the car park. */
export interface ParkingTotals {
  parkingFinishCount: number;
  exitingFinishCount: number;
  parkingFailedCount: number;
  accidentNotDealCount: number;
  accidentDealGoodCount: number;
  accidentDealBadCount: number;
  accidentComplaintCount: number;
  /** In town it is more. */
  payRate: number;
}

/** 元; it may be less than nothing. Also an accident with a good end costs a little. */
export function parkingReward(totals: ParkingTotals): number {
  const pays = cfg.get_security_parking_config_db(1)!;
  const earned = pays.baseReward + (totals.parkingFinishCount + totals.exitingFinishCount) * pays.finishReward;
  const lost =
    totals.parkingFailedCount * pays.failedPunish +
    totals.accidentNotDealCount * pays.accidentNotDealPunish +
    totals.accidentDealGoodCount * pays.accidentDealGoodPunish +
    totals.accidentDealBadCount * pays.accidentDealBadPunish +
    totals.accidentComplaintCount * pays.complaintPunish;
  return Math.round(earned * totals.payRate) - lost;
}
