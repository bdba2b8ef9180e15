import type { Pastime } from '@/world/home/comforts';

/** Rows of `fix_NPC_option_db` for the pastimes at home after supper. Where there are two, the people at home decide which one fits. */
export const PASTIMES: Readonly<Record<Pastime, readonly number[]>> = {
  window: [513_108_310],
  wall: [513_108_320],
  letter: [513_108_330],
  stool: [513_108_340],
  together: [513_108_350, 513_108_360],
};
