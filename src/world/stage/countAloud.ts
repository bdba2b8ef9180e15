import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';

/** Seconds before the end of a shift from which its clock counts aloud. */
export const LAST_SECONDS = 10;

/**
 * The last seconds of a shift: the clock is red, jumps and ticks. To be called with each new second that it shows.
 * @piece stage
 */
export function countAloud(clock: Node, secondsLeft: number): void {
  if (secondsLeft > LAST_SECONDS) return;
  clock.color = color.tomatoDark;
  CustomTween.callOut(clock);
  if (secondsLeft > 0) game.mgrSound.play(SOUND.tick);
}
