import type { Spine } from '@/zvframework/Spine';

/** Works at which some vehicles are ridden otherwise. */
export type RidingWork = 'roleMoveAnimDelivery' | 'roleMoveAnimSecurity' | 'roleMoveAnimLoveLeaflet';

/** What the player wears and rides now, for all code that draws him. */
interface Wardrobe {
  dress(figure: Spine): void;
  /** The clothes in which he came, and a bare head. */
  isAsHeCame(): boolean;
  /** Nothing on foot. */
  ridingAt(work: RidingWork): { move: string; idle: string } | undefined;
}
let wardrobe: Wardrobe | undefined;

/** The feature that keeps his clothes and vehicles says so once, from a file of its `world/` folder. */
export function keepWardrobe(kept: Wardrobe): void {
  wardrobe = kept;
}

/**
 * Dresses any figure of the role as the role is dressed now, at its height. Cheap when nothing has changed.
 * @piece street
 */
export const dressAsRole = (figure: Spine): void => wardrobe?.dress(figure);
export const ridingAt = (work: RidingWork): { move: string; idle: string } | undefined => wardrobe?.ridingAt(work);
export const isAsHeCame = (): boolean => wardrobe?.isAsHeCame() ?? true;
