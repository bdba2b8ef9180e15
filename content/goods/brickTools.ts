import type { MoveBrickBuffRow } from '@/game/bricks/rows';
import { ADDITION, type Addition } from '@/world/carrying/addition';

/** How wide a carrier is without tools. */
const BODY = 44;

export interface BrickTool {
  name: string;
  icon: string;
  seconds: number;
  speed?: readonly [Addition, number];
  carries?: readonly [Addition, number];
  wide?: number;
}
const nothing = [ADDITION.plus, 0] as const;

/** What a tool does to somebody who carries bricks. Group 0 is for those that no foreman brings. */
export const brickTool = (
  id: number,
  group: number,
  { name, icon, seconds, speed = nothing, carries = nothing, wide = BODY }: BrickTool,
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
  backIdleEmptyAnim: 'banyun_idle',
  frontIdleEmptyAnim: 'banyun_idle',
  backIdleWeightAnim: 'banyun_idle02',
  frontIdleWeightAnim: 'banyun_idle02',
  backRunEmptyAnim: 'banyun_run',
  frontRunEmptyAnim: 'banyun_run',
  backRunWeightAnim: 'banyun_walk02',
  frontRunWeightAnim: 'banyun_walk02',
});
