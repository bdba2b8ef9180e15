import type { ExpressNpcKind, ExpressNpcType, ExpressStaffSkillType } from './kinds';

/** The station's house rules: one row. */
export interface ExpressConfigRow {
  id: 1;
  defaultGoodsShelvesLv: number;
  staffMaxCount: number;
  /** Three ways to train somebody; the last one is paid with a video. */
  staffTrainParams: [cost: number, successPercent: number, minutes: number][];
  commentMaxCount: number;
  /** An `ExpressSpecialType` and how often it is drawn. */
  specialWeights: [kind: number, weight: number][];
  /** Seconds between two special events. */
  specialSpace: [min: number, max: number];
  highFlowDays: [month: number, day: number][];
  highFlowHours: [from: number, to: number][];
  /** Levels of customer flow, added in busy hours and while everybody talks of the station. */
  highFlowAddNum: number;
  crazyAddFlow: number;
  /** Seconds between two customers at the first level of flow; each further level brings them so much closer together. */
  customerSpace: number;
  customerSpaceRatio: number;
  customerMaxCount: number;
  /** Seconds for which a video makes the station popular, or doubles its pay. */
  crazyDur: number;
  incomeAddDur: number;
  /** Game hours. */
  maxWorkTime: number;
  superStaffComeInTime: number;
  superStaffDur: number;
  /** 元 for a jin of waste paper. */
  recyclePrice: [min: number, max: number];
  recycleSpace: number;
  staffGratuityRatio: number;
  staffLoafSilenceDur: number;
  staffLoseDur: number;
  staffUnlockSkill1Lv: number;
  staffUnlockSkill2Lv: number;
  staffAddWagesNum: number;
  /** Shifts on one post until it bores. */
  staffBoredShifts: number;
  /** Experience of an order, and of a cockroach less. */
  orderExp: number;
  cockroachExp: number;
  /** Icons of what falls out of pockets. */
  lostThings: string[];
}

/** How well the neighbourhood speaks of the station. */
export interface ExpressTitleRow {
  /** The level, from 1 without gaps. */
  id: number;
  name: string;
  icon: string;
  /** Whole hours between which a shift can begin. */
  openStartTime: number;
  openEndTime: number;
  levelUpNeed: number;
  /** Skill points on reaching the level. */
  skill: number;
  bUnlockRecycle?: boolean;
  /** What it opens to be bought; 0 nothing. */
  unlockAreaId: number;
  unlockMachineId: number;
  unlockShelvesId: number;
  /** 冯站长 on the occasion: lines of each step, its one or two answers, and where each leads: −1 ends, 0 goes on, else a step. */
  bossWords1: string[];
  bossBtns1: string[];
  bossBtnsParam1?: number[];
  bossWords2?: string[];
  bossBtns2?: string[];
  bossBtnsParam2?: number[];
  bossWords3?: string[];
  bossBtns3?: string[];
  bossBtnsParam3?: number[];
}

export interface ExpressGoodsShelvesRow {
  /** The level, from 1 without gaps. */
  id: number;
  name: string;
  spr: string;
  costUnlock: number;
  /** Places, in rows of so many. */
  gridMaxCount: number;
  columns: number;
  /** Between two places, beyond 50. */
  spacingX: number;
  spacingY: number;
  addFlow: number;
  /** Percent. */
  addIncome: number;
}

export interface ExpressMachineRow {
  /** A higher one is the better one. */
  id: number;
  name: string;
  spr: string;
  spineId: string;
  costUnlock: number;
  costRepair: number;
  costKeepFit: number;
  /** Scans until it breaks. */
  maxUseTime: number;
  restartSucRatio: number;
  /** Percent of all scans that a restart gives back. */
  restartRecover: number;
  addFlow: number;
  addIncome: number;
}

export interface ExpressAreaRow {
  id: number;
  name: string;
  desc: string;
  spr: string;
  costUnlock: number;
  unlockLv: number;
  /** Factor on what its customers pay. */
  baseIncome: number;
}

export interface ExpressCustomerTypeRow {
  id: ExpressNpcType;
  /** How often it comes, by the machine's number; first without one. */
  weight: number[];
  finishRewardMin: number;
  finishRewardMax: number;
  failPunish: number;
  /** Seconds of patience. */
  circleWaitTime: number;
  typeIcon: string;
}

export interface ExpressNpcRow {
  id: number;
  type: ExpressNpcKind;
  name: string;
  headIcon: string;
  /** Where they live; 1 has always belonged to the station. */
  areaId: number;
  spineId: string;
  /** From the feet to the top of the head. */
  height: number;
  idleAnim: string;
  moveAnim: string;
  /** Percent of customers who leave their wrapping on the floor. */
  radioThrowRubbish: number;
  /** Rows of `express_comment_db`. */
  goodComment: number[];
  badComment: number[];
  /** What they say while they wait. */
  mutters: string[];
  /** Which answer is right when their parcel is damaged: 1 to stand firm, 2 to explain. */
  optionRight: 1 | 2;
  npc5Op1Desc: string;
  npc5BtnExplain: string;
  npc5BtnOffhand: string;
  /** Where is my parcel? %n stands for its place. Then what they answer to what the player has found out. */
  npc46Op1Desc: string;
  npc46Op2Desc: string;
  npc4BtnTakedByOther: string;
  npc4BtnTakedBySelf: string;
  npc6BtnTakedByOther: string;
  npc6BtnTakedBySelf: string;
}

export interface ExpressStaffRoleRow {
  /** The same as in `express_npc_db`. */
  id: number;
  hireCost: number;
  /** 元 a game hour. */
  wageBase: number;
  speed: number;
  skinName: string;
  desc: string;
  str1: string;
  str2: string;
  str3: string;
  /** In the order of the skills' numbers, read as text. */
  skill1Weights: number[];
  skill2Weights: number[];
  /** How he looks when he is badly paid, when it will do, and when he is glad. */
  faces: [cross: string, fair: string, glad: string];
  bSuper?: boolean;
}

export interface ExpressStaffLevelRow {
  id: number;
  name: string;
  icon: string;
  /** Percent on what their customers pay. */
  effect: number;
  /** Customers between two rests. */
  loafCount: number;
}

export interface ExpressStaffSkillRow {
  id: number;
  type: ExpressStaffSkillType;
  icon: string;
  desc: string;
  descLong: string;
}

export interface ExpressCommentRow {
  id: number;
  text: string;
}

/** What stands on a waybill below the address. */
export interface ExpressRemarkRow {
  id: number;
  text: string;
}

/** A name in the list in place of a customer who has forgotten to sign. */
export interface ExpressNpcForgetRow {
  id: number;
  name: string;
}

/** What people say at such a moment: one of the lines. */
export interface ExpressReactionRow {
  id: 'served' | 'failed' | 'waited' | 'sendRight' | 'sendWrong' | 'keepRight' | 'keepWrong' | 'scared' | 'thief' | 'thiefEmpty' | 'scanned';
  lines: string[];
}

/** Something to be sent. */
export interface ExpressItemSendRow {
  id: number;
  icon: string;
  desc: string;
  /** Why the parcel may go or may not, told after the answer. */
  why: string;
  /** The right answer: 1 takes it, 2 may not. */
  type: 1 | 2;
}

declare module '@/cfg' {
  interface Tables {
    express_config_db: ExpressConfigRow;
    express_title_db: ExpressTitleRow;
    express_goods_shelves_db: ExpressGoodsShelvesRow;
    express_machine_db: ExpressMachineRow;
    express_area_db: ExpressAreaRow;
    express_customer_type_db: ExpressCustomerTypeRow;
    express_npc_db: ExpressNpcRow;
    express_staff_role_db: ExpressStaffRoleRow;
    express_staff_level_db: ExpressStaffLevelRow;
    express_staff_skill_db: ExpressStaffSkillRow;
    express_comment_db: ExpressCommentRow;
    express_npc_forget_db: ExpressNpcForgetRow;
    express_item_send_db: ExpressItemSendRow;
    express_reaction_db: ExpressReactionRow;
    express_remark_db: ExpressRemarkRow;
  }
}
