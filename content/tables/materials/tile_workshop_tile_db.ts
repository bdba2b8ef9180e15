/*
 * Defines three tile patterns that differ in name and picture only. `fine` is negative because it
 * takes money, as `checks.ts` demands.
 */
import { rows } from '@/cfg';

const pay = { excellentPrice: 14, goodPrice: 8, fine: -6 } as const;

export default rows('tile_workshop_tile_db', 'screens', [
  { id: 1, name: '青花砖', icon: 'game/tileworks/glaze1', ...pay },
  { id: 2, name: '菱花砖', icon: 'game/tileworks/glaze2', ...pay },
  { id: 3, name: '水波砖', icon: 'game/tileworks/glaze3', ...pay },
]);
