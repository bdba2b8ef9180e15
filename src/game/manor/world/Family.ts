/*
 * Puts three family members on the land and lets them speak in turn, in a loop. show adds them
 * under the given parent, at places counted from origin, and hide destroys them. A second show
 * without hide in between would put them there twice.
 */
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { spoken } from '@/kit/speech';
import { depthOf } from '@/world/actors/Actor';
import { LOUD } from './Wood';

/** Family members: picture, place from the cell 0 | 0, and words. */
const family = [
  ['mother', -150, 150, '这儿放饭桌。'],
  ['sister', 170, 190, '三乘三，九格！'],
  ['father', 60, 60, '铲子我拿着，你指。'],
] as const;
/** Seconds for which each family member speaks. */
const TURN = 2.6;

/** The family, which watches the clearing of the wood and makes remarks. */
export class Family {
  private readonly people: Node[] = [];

  constructor(
    private readonly parent: Node,
    private readonly origin: Point,
  ) {}
  show(): void {
    for (const [i, [who, x, y, says]] of family.entries()) {
      const somebody = this.parent.addChild(new Node(who), depthOf(this.origin.y + y)).setPosition(this.origin.x + x, this.origin.y + y);
      somebody.addChild(picture(`game/manor/${who}`)).setAnchorPoint(0.5, 0);
      const words = somebody.addChild(spoken(says), 1).setPosition(0, 152);
      words.opacity = 0;
      words.scale = LOUD;
      // Each loop lasts 8.2 seconds whatever i is, which keeps the turns in step: the words appear
      // at 0.5, 3.1 and 5.7 seconds, and each has faded 0.1 seconds before the next begins.
      tween(words)
        .delay(0.5 + i * TURN)
        .to(0.15, { opacity: 255 })
        .delay(TURN - 0.4)
        .to(0.15, { opacity: 0 })
        .delay((family.length - 1 - i) * TURN)
        .repeat()
        .start();
      this.people.push(somebody);
    }
  }
  hide(): void {
    // splice(0) empties the array, so no destroyed node is left in it for a later call.
    for (const somebody of this.people.splice(0)) somebody.destroy();
  }
}
