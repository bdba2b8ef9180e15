/** Behaviour of a person at the gate. All but `normal` may have a false card. */
export const special_npc_type = {
  normal: 0,
  clothing: 1,
  fast: 2,
  repeat: 3,
  sigh: 4,
  captain: 5,
  strangeWord: 6,
  takeaway: 7,
  leadDog: 8,
} as const;
export type SpecialNpcType = (typeof special_npc_type)[keyof typeof special_npc_type];
