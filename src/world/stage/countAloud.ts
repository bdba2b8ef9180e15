import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';

/** Seconds before the end of a shift from which its clock ticks. */
export const LAST_SECONDS = 10;

/**
 * Makes the clock of a shift red in its last seconds, and lets it jump and tick. Call it with each new second that the clock shows.
 * @piece stage
 */
export function countAloud(clock: Node, secondsLeft: number): void {
  if (secondsLeft > LAST_SECONDS) return;
  clock.color = color.tomatoDark;
  CustomTween.callOut(clock);
  if (secondsLeft > 0) game.mgrSound.play(SOUND.tick);
}
