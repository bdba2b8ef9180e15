import type { Node } from '@/engine/node';
import type { HelperLook } from '@/game/cataclysm/record';
import type { POST_INNER_SENDER_UUID } from '@/game/post/letter';
import type { Look } from '@/kit/look';

/** The player, or one of their helpers. */
export interface FlashSaleFriend extends HelperLook {
  /** Id in `flash_sale_skill_db`. */
  skillId: number;
}
/** Account id of the player among the helpers. */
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
/** Units by item id. */
export type Units = Record<number, number>;
