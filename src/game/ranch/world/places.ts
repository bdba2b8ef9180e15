import type { Point } from '@/engine/geometry';
import { RANCH_ANIM_TYPE, type RanchAnimType } from '../codes';

export interface Shed {
  /** Its pictures begin with it. */
  look: 'cow' | 'sheep';
  /** Where it is widened to, and how wide each part is, from the door on. */
  side: 1 | -1;
  parts: readonly number[];
  /** The middle of the doorstep. */
  door: Readonly<Point>;
}
/** The kind of animal that lives in a house. A shed, its door and its sign have one name. */
export const animTypeOf = (building: string): RanchAnimType =>
  building.startsWith('BuildingRanchSheepfold') ? RANCH_ANIM_TYPE.sheep : RANCH_ANIM_TYPE.cattle;
/** Two houses of one kind: with each level a part is added, away from the other one. */
export const sheds: Partial<Record<RanchAnimType, Shed>> = {
  [RANCH_ANIM_TYPE.cattle]: { look: 'cow', side: 1, parts: [280, 300, 300], door: { x: 4515, y: 3145 } },
  [RANCH_ANIM_TYPE.sheep]: { look: 'sheep', side: -1, parts: [280, 340, 310], door: { x: 4160, y: 3145 } },
};
