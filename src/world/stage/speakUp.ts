import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';

/** So far to the right a foreman's face waits, out of sight. */
export const ASIDE = 500;

/** A face slides in from the edge of the screen to `rest`, says what its bubble holds, and goes again. */
export function speakUp(face: Node, bubble: Node, rest: number, gone?: () => void): void {
  stopTweens(face);
  stopTweens(bubble);
  bubble.scale = 0;
  tween(face)
    .to(0.5, { x: rest }, ease.backOut)
    .call(() => tween(bubble).to(0.3, { scaleX: 1, scaleY: 1 }, ease.backOut).start())
    .delay(5)
    .to(0.5, { x: rest + ASIDE })
    .call(() => gone?.())
    .start();
}
