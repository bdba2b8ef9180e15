/** What brings somebody to the station. The number is the row of `express_customer_type_db`. */
export const ExpressNpcType = {
  /** Wants parcels from the shelves. */
  take: 1,
  /** Has found the parcel already, and shows the waybill. */
  takeAndCode: 2,
  /** Has found somebody else's parcel, and shows its waybill. */
  takeWrong: 3,
  /** Asks after the parcel that somebody else went home with. */
  beTakedWrong: 4,
  /** The box is dented, and somebody must have done it. */
  takeAndDamage: 5,
  /** Asks for a parcel that was collected long ago. */
  forgetTaked: 6,
  send: 7,
  recycle: 99,
  staff: 100,
  thief: 101,
} as const;
export type ExpressNpcType = (typeof ExpressNpcType)[keyof typeof ExpressNpcType];

/** What a person of `express_npc_db` is at the station for. */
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

/** Comes for some minutes, does everything, and is never on the list. */
export const EXPRESS_STAFF_SUPER_ID = 709003099;
