import { cfg } from '@/cfg';
import type { ExpressGoodsState, ExpressLogisticsState, ExpressStaffSkillId } from '../kinds';

export interface StaffInfo {
  /** Row of `express_npc_db` and `express_staff_role_db`. */
  id: number;
  exp: number;
  lv: number;
  jobId: ExpressStaffSkillId;
  skill1Id: ExpressStaffSkillId;
  skill2Id: ExpressStaffSkillId;
  /** 元 a game hour. */
  wages: number;
  bTrainIng: boolean;
  /** Seconds since 1970 on the device's clock. */
  endTrainTime: number;
  trainChooseIdx: number;
  /** Shifts on the present post. */
  jobShifts: number;
}
export interface CustomerComment {
  npcId: number;
  /** Row of `express_comment_db`. */
  label: number;
  bGood: boolean;
}
export interface Logistics {
  type: ExpressLogisticsState;
  /** −1 nobody. */
  npcId: number;
  /** −1: `forget` has signed. */
  nameIdx: number;
  /** Row of `express_npc_forget_db`, or −1. */
  forget: number;
}

export interface ExpressRecord {
  gameDayIdx: number;
  goodsStock: ExpressGoodsState[];
  shelvesLv: number;
  curExp: number;
  curLv: number;
  machineId: number;
  machineUsedCount: number;
  areaUnlockedArr: number[];
  earlyUnlockedShelves: number[];
  earlyUnlockedMachine: number[];
  earlyUnlockedArea: number[];
  bNotFirstEnter1: boolean;
  playCount: number;
  staffInfos: StaffInfo[];
  gratuityCount: number;
  commentList: CustomerComment[];
  goodNum: number;
  badNum: number;
  logisticsArr: Logistics[];
  /** What the running shift has earned and spent, and the player's purse does not know of yet. */
  unbooked: number;
}

export const config = () => cfg.get_express_config_db(1)!;

export const newRecord = (): ExpressRecord => ({
  gameDayIdx: 0,
  goodsStock: [],
  shelvesLv: config().defaultGoodsShelvesLv,
  curExp: 0,
  curLv: 1,
  machineId: 0,
  machineUsedCount: 0,
  // The street before the door
  areaUnlockedArr: [1],
  earlyUnlockedShelves: [],
  earlyUnlockedMachine: [],
  earlyUnlockedArea: [],
  bNotFirstEnter1: false,
  playCount: 0,
  staffInfos: [],
  gratuityCount: 0,
  commentList: [],
  goodNum: 0,
  badNum: 0,
  logisticsArr: [],
  unbooked: 0,
});

const alike = (value: unknown, usual: unknown): boolean =>
  typeof value === typeof usual && Array.isArray(value) === Array.isArray(usual) && (typeof value !== 'number' || Number.isFinite(value));

/** Whatever can't be what it should be begins anew; the rest of the station stays. */
export function mended(record: ExpressRecord): ExpressRecord {
  const fresh = newRecord();
  for (const [name, usual] of Object.entries(fresh)) if (!alike(Reflect.get(record, name), usual)) Reflect.set(record, name, usual);
  if (!cfg.get_express_title_db(record.curLv)) record.curLv = fresh.curLv;
  if (!cfg.get_express_goods_shelves_db(record.shelvesLv)) record.shelvesLv = fresh.shelvesLv;
  if (!cfg.get_express_machine_db(record.machineId)) record.machineId = 0;
  record.staffInfos = record.staffInfos.filter((info) => cfg.get_express_staff_role_db(info?.id) && cfg.get_express_staff_level_db(info.lv));
  record.commentList = record.commentList.filter((one) => cfg.get_express_npc_db(one?.npcId) && cfg.get_express_comment_db(one.label));
  return record;
}
