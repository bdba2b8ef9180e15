import { ease } from '@/engine/easing';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import type { Place } from '@/kit/build';
import { area, bubble, group, image, say, text } from '@/kit/words';
import { game } from '@/zvframework/game';

const FACE = { width: 104, height: 119 } as const;
/** Distance below the screen's edge at which he waits, out of sight: beside him lie buttons. */
const BELOW = 240;
/** The middle of his bubble, and how far to the right it reaches. */
const [AT, BESIDE] = [-176, -42] as const;
/** Seconds for which he stays. */
const STAYS = 5;

/**
 * A foreman at the edge of a building site, with his opinion in a bubble. The view on it makes an `Overseer`.
 * @piece stage
 */
export const overseer = (place: Place) =>
  group(
    'nodeOverseer',
    area(FACE, [
      image('spriteOverseer', FACE, { path: 'portrait/NPCGongtou/talk' }),
      area({ x: 0, y: -46 }, [bubble('toast', [say('雷叔', 'note', { color: 0xffffff })], { padding: { left: 8, right: 8, top: 1, bottom: 2 } })]),
      group(
        'nodeOverseerBubble',
        bubble('speech', [text('labelOverseerBubble', 'title')], { speaker: 'right', padding: { left: 16, right: 16, top: 8, bottom: 12 } }),
        {
          x: AT,
          y: -8,
        },
      ),
    ]),
    place,
  );

/** Looks in when he has something to say, and goes again. */
export class Overseer {
  private readonly rest: number;

  constructor(
    private readonly parts: { nodeOverseer: Node; nodeOverseerBubble: Node; labelOverseerBubble: Label },
    /** The online setting that keeps him away. */
    setting: string,
  ) {
    const { nodeOverseer: face } = parts;
    this.rest = face.y;
    face.y -= BELOW;
    face.active = game.mgrSdk.getCopNumberValueByKey(setting) !== 1;
  }
  get isThere(): boolean {
    return this.parts.nodeOverseer.active;
  }

  says(words: string, gone?: () => void): void {
    const { nodeOverseer: face, nodeOverseerBubble: bubble, labelOverseerBubble: label } = this.parts;
    label.string = words;
    // Beside his face, however long and large they are.
    bubble.x = Math.min(AT, BESIDE - bubble.width / 2);
    stopTweens(face);
    stopTweens(bubble);
    bubble.scale = 0;
    tween(face)
      .to(0.5, { y: this.rest }, ease.backOut)
      .call(() => tween(bubble).to(0.3, { scaleX: 1, scaleY: 1 }, ease.backOut).start())
      .delay(STAYS)
      .to(0.5, { y: this.rest - BELOW })
      .call(() => gone?.())
      .start();
  }
}
