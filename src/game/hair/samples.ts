import type { Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

const DYES = [124_000_108, 124_000_110, 124_000_107];
const rich = () => game.mgrBag.addItemAmount(2, 1286.5, '');

export default {
  views: {
    vHaircutSelectDialog: () => {
      rich();
      return {};
    },
    vHairDyeDialog: () => {
      rich();
      for (const [i, id] of DYES.entries()) game.mgrBag.addItemAmount(id, i + 1, '');
      return {};
    },
  },
} satisfies Samples;
