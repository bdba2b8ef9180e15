import { cfg } from '@/cfg';
import { listOf } from '@/zvframework/tools/shape';
import { type ExpressGoodsState, ExpressLogisticsState, ExpressStaffSkillId } from '../kinds';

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
  /** The customer who took the parcel; −1 for none. */
  npcId: number;
  /** −1 if the name in `forget` has signed. */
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
  /** 元 that the running shift has earned, less what it has cost, and that aren't in the purse yet. */
  unbooked: number;
}

const NOBODY = -1;
/** Returns the entry of a parcel that waits on its shelf. */
export const inStock = (): Logistics => ({ type: ExpressLogisticsState.in, npcId: NOBODY, nameIdx: NOBODY, forget: NOBODY });

/** Returns a new employee, who has no post and has learnt nothing. */
export function newStaff(id: number, wages: number): StaffInfo {
  const { none } = ExpressStaffSkillId;
  const nothingLearnt = { jobId: none, skill1Id: none, skill2Id: none, jobShifts: 0 };
  return { id, exp: 0, lv: 1, ...nothingLearnt, wages, bTrainIng: false, endTrainTime: 0, trainChooseIdx: 0 };
}

export const config = () => cfg.get_express_config_db(1)!;

export const newRecord = (): ExpressRecord => ({
  gameDayIdx: 0,
  goodsStock: listOf<ExpressGoodsState>(0),
  shelvesLv: config().defaultGoodsShelvesLv,
  curExp: 0,
  curLv: 1,
  machineId: 0,
  machineUsedCount: 0,
  // The street before the door
  areaUnlockedArr: [1],
  earlyUnlockedShelves: listOf(0),
  earlyUnlockedMachine: listOf(0),
  earlyUnlockedArea: listOf(0),
  bNotFirstEnter1: false,
  playCount: 0,
  staffInfos: listOf(newStaff(0, 0)),
  gratuityCount: 0,
  commentList: listOf({ npcId: 0, label: 0, bGood: false }),
  goodNum: 0,
  badNum: 0,
  logisticsArr: listOf(inStock()),
  unbooked: 0,
});

/** Resets what isn't in the tables any more, and keeps the rest of the station. */
export function mended(record: ExpressRecord): ExpressRecord {
  const fresh = newRecord();
  if (!cfg.get_express_title_db(record.curLv)) record.curLv = fresh.curLv;
  if (!cfg.get_express_goods_shelves_db(record.shelvesLv)) record.shelvesLv = fresh.shelvesLv;
  if (!cfg.get_express_machine_db(record.machineId)) record.machineId = 0;
  record.staffInfos = record.staffInfos.filter((info) => cfg.get_express_staff_role_db(info.id) && cfg.get_express_staff_level_db(info.lv));
  record.commentList = record.commentList.filter((one) => cfg.get_express_npc_db(one.npcId) && cfg.get_express_comment_db(one.label));
  return record;
}
