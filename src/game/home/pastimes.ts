import type { Pastime } from '@/world/home/comforts';

/** Rows of `fix_NPC_option_db`: what can be done at home after supper. One of them fits the people there. */
export const PASTIMES: Readonly<Record<Pastime, readonly number[]>> = {
  window: [513_108_310],
  wall: [513_108_320],
  letter: [513_108_330],
  stool: [513_108_340],
  together: [513_108_350, 513_108_360],
};
