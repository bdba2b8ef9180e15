import { cfg } from '@/cfg';
import type { Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

export default {
  views: {
    vCataclysm3SeedSynthesisDialog: () => {
      for (const [i, { ripeItemId }] of Object.values(cfg.get_farm_seed_db_map()).slice(0, 9).entries())
        game.mgrBag.addItemAmount(ripeItemId, 4 + 3 * i, '');
      return {};
    },
  },
} satisfies Samples;
