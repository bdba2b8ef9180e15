export interface SecurityCarRow {
  id: number;
  /** Its picture from above: `game/parking/<prefabName>`. */
  prefabName: string;
  /** The driver: id of the figure, and `roleId` of the lines. */
  npcId: string;
  /** Units per second, and units per second squared. */
  maxForwardSpeed: number;
  maxBackwardSpeed: number;
  upAcceleration: number;
  downAcceleration: number;
  parkAcceleration: number;
}
export interface SecurityParkingConfigRow {
  id: number;
  /** Seconds. */
  gameDuration: number;
  /** 元 */
  baseReward: number;
  finishReward: number;
  failedPunish: number;
  accidentNotDealPunish: number;
  accidentDealGoodPunish: number;
  accidentDealBadPunish: number;
  complaintPunish: number;
  /** Chances, 0 to 1. */
  fightRaito: number;
  stopFightRaito: number;
  continueFightRatio: number;
  sorryQuarrelRatio: number;
  complaintRaito: number;
}

declare module '@/cfg' {
  interface Tables {
    security_car_db: SecurityCarRow;
    security_parking_config_db: SecurityParkingConfigRow;
  }
}
