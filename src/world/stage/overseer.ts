import { ease } from '@/engine/easing';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import type { Place } from '@/kit/build';
import { area, bubble, group, image, say, text } from '@/kit/words';
import { game } from '@/zvframework/game';

const FACE = { width: 104, height: 119 } as const;
/** Distance below his place at which the foreman waits out of sight. He comes from below, because there are buttons beside him. */
const BELOW = 240;
/** `AT`: middle of the foreman's bubble. `BESIDE`: its right end. */
const [AT, BESIDE] = [-176, -42] as const;
/** Seconds for which the foreman stays. */
const STAY_TIME = 5;

/**
 * A foreman at the edge of a building site, who says his opinion in a bubble. The view with this piece makes an `Overseer`.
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

/** Lets the foreman look in when he has something to say, and go again. */
export class Overseer {
  private readonly rest: number;

  constructor(
    private readonly parts: { nodeOverseer: Node; nodeOverseerBubble: Node; labelOverseerBubble: Label },
    /** The online setting that keeps the foreman away. */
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
    // The bubble stays beside the face, however long its text is.
    bubble.x = Math.min(AT, BESIDE - bubble.width / 2);
    stopTweens(face);
    stopTweens(bubble);
    bubble.scale = 0;
    tween(face)
      .to(0.5, { y: this.rest }, ease.backOut)
      .call(() => tween(bubble).to(0.3, { scaleX: 1, scaleY: 1 }, ease.backOut).start())
      .delay(STAY_TIME)
      .to(0.5, { y: this.rest - BELOW })
      .call(() => gone?.())
      .start();
  }
}
