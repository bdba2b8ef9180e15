import type { Node } from '@/engine/node';
import type { HelperLook } from '@/game/cataclysm/record';
import type { POST_INNER_SENDER_UUID } from '@/game/post/letter';
import type { Look } from '@/kit/look';

/** Somebody on the player's side. */
export interface FlashSaleFriend extends HelperLook {
  /** Of `flash_sale_skill_db`. */
  skillId: number;
}
/** The player's own id among his helpers. */
export const SELF: (typeof POST_INNER_SENDER_UUID)['self'] = 'self';

export const lookOf = ({ headwearId, clothId, hairStyleId, hairDyeId }: HelperLook): Look => ({
  headwearId,
  clothId,
  hairStyle: hairStyleId,
  hairDyeId,
  emoteId: 0,
});

/** A person who can lie on the floor. */
export interface Roller {
  readonly node: Node;
  isInRolling(): boolean;
}
/** Item → units. */
export type Units = Record<number, number>;
