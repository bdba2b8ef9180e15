import { cfg } from '@/cfg';

/** The totals of a shift at the car park. */
export interface ParkingTotals {
  parkingFinishCount: number;
  exitingFinishCount: number;
  parkingFailedCount: number;
  accidentNotDealCount: number;
  accidentDealGoodCount: number;
  accidentDealBadCount: number;
  accidentComplaintCount: number;
  /** The part of the shift that was worked, 0 to 1. */
  worked: number;
  /** Factor of the pay: higher in the car park in town. */
  payRate: number;
}

/** Returns the pay in 元, which may be negative. Without a car there is no base pay, and an accident costs a little even when it ends well. */
export function parkingReward(totals: ParkingTotals): number {
  const pays = cfg.get_security_parking_config_db(1)!;
  const cars = totals.parkingFinishCount + totals.exitingFinishCount;
  const earned = cars > 0 ? pays.baseReward * totals.worked + cars * pays.finishReward : 0;
  const lost =
    totals.parkingFailedCount * pays.failedPunish +
    totals.accidentNotDealCount * pays.accidentNotDealPunish +
    totals.accidentDealGoodCount * pays.accidentDealGoodPunish +
    totals.accidentDealBadCount * pays.accidentDealBadPunish +
    totals.accidentComplaintCount * pays.complaintPunish;
  return Math.round(earned * totals.payRate) - lost;
}
