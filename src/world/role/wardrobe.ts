import type { Spine } from '@/zvframework/Spine';

/** Jobs for which some vehicles have animations of their own. */
export type RidingWork = 'roleMoveAnimDelivery' | 'roleMoveAnimSecurity' | 'roleMoveAnimLoveLeaflet';

/** What the player wears and rides now, for all code that draws them. */
interface Wardrobe {
  dress(figure: Spine): void;
  /** Whether the player wears the clothes of the first day, and nothing on the head. */
  isInFirstClothes(): boolean;
  /** Animations on the player's vehicle; undefined on foot. */
  ridingAt(work: RidingWork): { move: string; idle: string } | undefined;
}
let wardrobe: Wardrobe | undefined;

/** Called once by the feature that keeps clothes and vehicles, from a file of its `world/` folder. */
export function keepWardrobe(kept: Wardrobe): void {
  wardrobe = kept;
}

/**
 * Dresses any figure of the player as they are dressed now. Costs little if nothing has changed.
 * @piece street
 */
export const dressAsRole = (figure: Spine): void => wardrobe?.dress(figure);
export const ridingAt = (work: RidingWork): { move: string; idle: string } | undefined => wardrobe?.ridingAt(work);
export const isInFirstClothes = (): boolean => wardrobe?.isInFirstClothes() ?? true;
