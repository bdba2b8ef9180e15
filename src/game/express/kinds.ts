/** Why a person comes to the station. The numbers are ids of `express_customer_type_db`. */
export const ExpressNpcType = {
  /** Wants parcels from the shelves. */
  take: 1,
  /** Has found the right parcel already, and shows the waybill. */
  takeAndCode: 2,
  /** Has found a parcel of another customer, and shows its waybill. */
  takeWrong: 3,
  /** Asks for a parcel that a stranger has taken home. */
  beTakedWrong: 4,
  /** Complains about a dented parcel. */
  takeAndDamage: 5,
  /** Asks for a parcel that was collected long ago. */
  forgetTaked: 6,
  send: 7,
  recycle: 99,
  staff: 100,
  thief: 101,
} as const;
export type ExpressNpcType = (typeof ExpressNpcType)[keyof typeof ExpressNpcType];

/** The role of a person in `express_npc_db`. */
export const ExpressNpcKind = { simple: 1, thief: 2, staff: 3, recycler: 4 } as const;
export type ExpressNpcKind = (typeof ExpressNpcKind)[keyof typeof ExpressNpcKind];

/** Posts and skills of the staff, rows of `express_staff_skill_db`. */
export const ExpressStaffSkillId = {
  none: 0,
  jobTakeExpress: 1,
  jobHandleQuestion: 2,
  jobScan: 3,
  skill1ExpressSend: 11,
  skill1Recycle: 12,
  skill2RepairMachine: 21,
  skill2Gratuity: 22,
} as const;
export type ExpressStaffSkillId = (typeof ExpressStaffSkillId)[keyof typeof ExpressStaffSkillId];

export const ExpressStaffSkillType = { job: 1, skill1: 2, skill2: 3 } as const;
export type ExpressStaffSkillType = (typeof ExpressStaffSkillType)[keyof typeof ExpressStaffSkillType];

export const ExpressLogisticsState = { in: 1, outing: 2, out: 3 } as const;
export type ExpressLogisticsState = (typeof ExpressLogisticsState)[keyof typeof ExpressLogisticsState];

export const ExpressGoodsState = { empty: 0, full: 1 } as const;
export type ExpressGoodsState = (typeof ExpressGoodsState)[keyof typeof ExpressGoodsState];

/** An employee who can do everything, stays for some minutes only, and isn't in the staff list. */
export const EXPRESS_STAFF_SUPER_ID = 709003099;
