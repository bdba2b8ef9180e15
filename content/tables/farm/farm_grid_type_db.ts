import { rows } from '@/cfg';
import { grid_type } from '@/game/farm/codes';

const pictures = (soil: string) => ({ iconBefore: `game/farm/${soil}Rough`, iconLater: `game/farm/${soil}Turned`, iconDry: `game/farm/${soil}Dry` });

/** `triggerDuration` is at least 16 hours: the night skips ten, and plants that are dry in the evening must survive it. */
export default rows('farm_grid_type_db', 'common', [
  { id: grid_type.yellow_soil, name: '黄土', ...pictures('yellow'), transformCost: 40, triggerDuration: 16, beBadRatio: 0.35, badWeight: [60, 40] },
  { id: grid_type.black_soil, name: '黑土', ...pictures('black'), transformCost: 80, triggerDuration: 18, beBadRatio: 0.3, badWeight: [30, 70] },
  { id: grid_type.sand_soil, name: '沙土', ...pictures('sand'), transformCost: 80, triggerDuration: 16, beBadRatio: 0.4, badWeight: [80, 20] },
  { id: grid_type.blue_soil, name: '蓝土', ...pictures('blue'), transformCost: 600, triggerDuration: 24, beBadRatio: 0, badWeight: [0, 0] },
]);
