import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { game } from '@/zvframework/game';

const COFFEE = 704002001;
const CAT = 6;
const TIDY = 704002202;

/** The town with three active buffs: from coffee, a lucky cat and a clean shirt. */
async function goodDay(): Promise<void> {
  await prepareScene('town');
  for (const id of [COFFEE, CAT, TIDY]) game.mgrBuff.addBuff(id);
}

export default {
  scenes: { goodDay },
  views: { vGetBuffDialog: () => ({ buffId: COFFEE }) },
  cells: {
    vGlobalBuffDetails: () => [COFFEE],
  },
} satisfies Samples;
