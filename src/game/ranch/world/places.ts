import type { Point } from '@/engine/geometry';
import { RANCH_ANIM_TYPE, type RanchAnimType } from '../codes';

export interface Shed {
  /** Names of the shed's pictures begin with this word. */
  look: 'cow' | 'sheep';
  /** `side`: direction in which the shed is widened. `parts`: width of each part, from the door on. */
  side: 1 | -1;
  parts: readonly number[];
  /** The middle of the doorstep. */
  door: Readonly<Point>;
}
/** Returns the type of animal that lives in a building. The names of a shed, its door and its sign begin alike. */
export const animTypeOf = (building: string): RanchAnimType =>
  building.startsWith('BuildingRanchSheepfold') ? RANCH_ANIM_TYPE.sheep : RANCH_ANIM_TYPE.cattle;
/** The cowshed and the sheepfold. Each level adds a part, away from the other shed. */
export const sheds: Partial<Record<RanchAnimType, Shed>> = {
  [RANCH_ANIM_TYPE.cattle]: { look: 'cow', side: 1, parts: [280, 300, 300], door: { x: 4515, y: 3145 } },
  [RANCH_ANIM_TYPE.sheep]: { look: 'sheep', side: -1, parts: [280, 340, 310], door: { x: 4160, y: 3145 } },
};
