import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';

/** So many seconds before the end of a shift its clock begins to count aloud. */
export const LAST_SECONDS = 10;

/** For each new second that a clock shows: the last ones are red, jump and tick. */
export function countAloud(clock: Node, secondsLeft: number): void {
  if (secondsLeft > LAST_SECONDS) return;
  clock.color = color.tomatoDark;
  CustomTween.callOut(clock);
  if (secondsLeft > 0) game.mgrSound.play(SOUND.tick);
}
