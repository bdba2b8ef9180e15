/** Stories that ask the player what to eat: by mother, by 小满, or alone. */
export const SUPPER_ASKED = {
  family: [313_108_010, 313_108_020, 313_108_030, 313_108_040],
  brother: [313_208_010, 313_208_020, 313_208_030, 313_208_040],
  alone: [313_008_010, 313_008_020, 313_008_030],
} as const;

/** What a big fish does to whoever has eaten of it. */
export const FED_WELL = 704_002_003;
