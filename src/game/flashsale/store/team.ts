import type { Node } from '@/engine/node';
import type { HelperLook } from '@/game/cataclysm/record';
import type { POST_INNER_SENDER_UUID } from '@/game/post/letter';
import type { Look } from '@/kit/look';

/** Somebody on the player's side. */
export interface FlashSaleFriend extends HelperLook {
  /** Of `flash_sale_skill_db`. */
  skillId: number;
}
/** The player among those who help him. */
export const SELF: (typeof POST_INNER_SENDER_UUID)['self'] = 'self';

export const lookOf = ({ headwearId, clothId, hairStyleId, hairDyeId }: HelperLook): Look => ({
  headwearId,
  clothId,
  hairStyle: hairStyleId,
  hairDyeId,
  emoteId: 0,
});

/** Somebody who lies on the floor, or may. */
export interface Roller {
  readonly node: Node;
  isInRolling(): boolean;
}
/** Item → units. */
export type Units = Record<number, number>;
