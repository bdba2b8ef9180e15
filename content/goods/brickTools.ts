import type { MoveBrickBuffRow } from '@/game/bricks/rows';
import { ADDITION, type Addition } from '@/world/carrying/addition';

/** Width of a carrier without tools, in map units. */
const CARRIER_WIDTH = 44;

export interface BrickTool {
  name: string;
  icon: string;
  seconds: number;
  speed?: readonly [Addition, number];
  carries?: readonly [Addition, number];
  wide?: number;
  /** Tool in the hands of the figure. It selects the motions, such as `banyun_cart_run`. */
  seen?: 'cart' | 'pannier';
}
const nothing = [ADDITION.plus, 0] as const;
const motion = (name: string, seen?: string): string => (seen ? `banyun_${seen}_${name}` : `banyun_${name}`);

/** Returns the row of a tool for carrying bricks. `group`: 0 for tools that no foreman brings. */
export const brickTool = (
  id: number,
  group: number,
  { name, icon, seconds, speed = nothing, carries = nothing, wide = CARRIER_WIDTH, seen }: BrickTool,
): MoveBrickBuffRow => ({
  id,
  group,
  name,
  icon: `icon/${icon}`,
  width: 40,
  height: 40,
  buffIcon: `icon/${icon}`,
  buffDuration: seconds,
  speedAdditionType: speed[0],
  speedValue: speed[1],
  amountAdditionType: carries[0],
  amountValue: carries[1],
  roleExtendWidth: wide,
  backIdleEmptyAnim: motion('idle', seen),
  frontIdleEmptyAnim: motion('idle', seen),
  backIdleWeightAnim: motion('idle02', seen),
  frontIdleWeightAnim: motion('idle02', seen),
  backRunEmptyAnim: motion('run', seen),
  frontRunEmptyAnim: motion('run', seen),
  backRunWeightAnim: motion('walk02', seen),
  frontRunWeightAnim: motion('walk02', seen),
});
