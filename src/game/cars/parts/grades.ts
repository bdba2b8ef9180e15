import type { CarPartRow } from '../rows';

/** Names and colours of the grades of parts, from the lowest to the highest. */
const grades = [
  { says: '普通', ink: 0x7a6070, paper: 0xffecc8 },
  { says: '高级', ink: 0x1d5293, paper: 0xc4e2ff },
  { says: '稀有', ink: 0x8a4ac0, paper: 0xe6ccff },
] as const;

export const gradeOf = (part: CarPartRow | undefined) => grades[(part?.level ?? 1) - 1] ?? grades[0];
