import type { ExpressNpcKind, ExpressNpcType, ExpressStaffSkillType } from './kinds';

/** Settings of the parcel station, in one row. */
export interface ExpressConfigRow {
  id: 1;
  defaultGoodsShelvesLv: number;
  staffMaxCount: number;
  /** Three ways to train an employee; the last one is paid with a video. */
  staffTrainParams: [cost: number, successPercent: number, minutes: number][];
  commentMaxCount: number;
  /** An `ExpressSpecialType` and how often it is drawn. */
  specialWeights: [kind: number, weight: number][];
  /** Seconds between two special events. */
  specialSpace: [min: number, max: number];
  highFlowDays: [month: number, day: number][];
  highFlowHours: [from: number, to: number][];
  /** Added to the level of customer flow in busy hours, and while a video makes the station popular. */
  highFlowAddNum: number;
  crazyAddFlow: number;
  /** `customerSpace`: seconds between two customers at the first level of flow. `customerSpaceRatio`: how much each further level shortens them. */
  customerSpace: number;
  customerSpaceRatio: number;
  customerMaxCount: number;
  /** Seconds for which a video makes the station popular, or doubles its pay. */
  crazyDur: number;
  incomeAddDur: number;
  /**
   * `maxWorkTime`: game hours of a shift. `superStaffComeInTime`, `superStaffDur`: seconds until the super employee is offered, and for which they
   * stay.
   */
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
  /** Shifts after which an employee is bored with the same post. */
  staffBoredShifts: number;
  /** Experience for a served customer, and for getting rid of a cockroach. */
  orderExp: number;
  cockroachExp: number;
  /** Icons of the things that customers lose. */
  lostThings: string[];
}

/** A level of the station's reputation. */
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
  /** Ids of what can be bought from this level on; 0 for none. */
  unlockAreaId: number;
  unlockMachineId: number;
  unlockShelvesId: number;
  /**
   * What 冯站长 says when the player reaches the level, in up to three steps: his lines, one or two answers, and where each answer leads: −1 ends the
   * talk, 0 goes on to the next step, another number names a step.
   */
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
  /** Number of places, and of places in a row. */
  gridMaxCount: number;
  columns: number;
  /** Design units between two places, on top of 50. */
  spacingX: number;
  spacingY: number;
  addFlow: number;
  /** Percent on top of what customers pay. */
  addIncome: number;
}

export interface ExpressMachineRow {
  /** A scanner with a higher id is better. */
  id: number;
  name: string;
  spr: string;
  spineId: string;
  costUnlock: number;
  costRepair: number;
  costKeepFit: number;
  /** Scans until the scanner breaks. */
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
  /** Factor on what customers from this street pay. */
  baseIncome: number;
}

export interface ExpressCustomerTypeRow {
  id: ExpressNpcType;
  /** Weight of this kind of customer, by the id of the scanner; the first is for a station without one. */
  weight: number[];
  finishRewardMin: number;
  finishRewardMax: number;
  failPunish: number;
  /** Seconds that such a customer waits. */
  circleWaitTime: number;
  typeIcon: string;
}

export interface ExpressNpcRow {
  id: number;
  type: ExpressNpcKind;
  name: string;
  headIcon: string;
  /** The street where the person lives, a row of `express_area_db`. */
  areaId: number;
  spineId: string;
  /** Design units from the feet to the top of the head. */
  height: number;
  idleAnim: string;
  moveAnim: string;
  /** Percent chance that the person leaves the wrapping on the floor. */
  radioThrowRubbish: number;
  /** Rows of `express_comment_db`. */
  goodComment: number[];
  badComment: number[];
  /** Lines that the person says while waiting. */
  mutters: string[];
  /** Which answer is right when the person's parcel is damaged: 1 to stand firm, 2 to explain. */
  optionRight: 1 | 2;
  npc5Op1Desc: string;
  npc5BtnExplain: string;
  npc5BtnOffhand: string;
  /** Questions about a missing parcel, in which %n is its place. After them, the person's replies to what the player has found out. */
  npc46Op1Desc: string;
  npc46Op2Desc: string;
  npc4BtnTakedByOther: string;
  npc4BtnTakedBySelf: string;
  npc6BtnTakedByOther: string;
  npc6BtnTakedBySelf: string;
}

export interface ExpressStaffRoleRow {
  /** The same id as in `express_npc_db`. */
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
  /** Weights of the skills that training can bring, in the order of their ids sorted as text. */
  skill1Weights: number[];
  skill2Weights: number[];
  /** Pictures of the face: badly paid, fairly paid and well paid. */
  faces: [cross: string, fair: string, glad: string];
  bSuper?: boolean;
}

export interface ExpressStaffLevelRow {
  id: number;
  name: string;
  icon: string;
  /** Percent on top of what their customers pay. */
  effect: number;
  /** Customers served between two rests. */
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

/** A remark on a waybill, below the address. */
export interface ExpressRemarkRow {
  id: number;
  text: string;
}

/** A signature in the list of parcels, for a customer who has forgotten that they signed. */
export interface ExpressNpcForgetRow {
  id: number;
  name: string;
}

/** Lines for an occasion. One of them is said. */
export interface ExpressReactionRow {
  id: 'served' | 'failed' | 'waited' | 'sendRight' | 'sendWrong' | 'keepRight' | 'keepWrong' | 'scared' | 'thief' | 'thiefEmpty' | 'scanned';
  lines: string[];
}

/** Something that a customer wants to send. */
export interface ExpressItemSendRow {
  id: number;
  icon: string;
  desc: string;
  /** Why the parcel may go or may not, told after the answer. */
  why: string;
  /** 1: may be sent. 2: is forbidden. */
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
