const stories = (first: number, amount: number): readonly number[] => Array.from({ length: amount }, (_, i) => first + 10 * i);
/** Stories that ask the player what to eat. `waiting`: the player cooks for the others while the mother is out. */
export const SUPPER_ASKED = {
  family: stories(313_108_010, 9),
  brother: stories(313_208_010, 9),
  waiting: stories(313_308_010, 7),
  alone: stories(313_008_010, 8),
} as const;

/** Buff that a big fish gives to everybody who has eaten of it. */
export const FED_WELL = 704_002_003;
