/*
 * Plays the sound and the animation that belong to a laid combination. `show` looks up the words
 * for the type, shouts them if there are some, and then takes exactly one branch, so a play has
 * one sound and at most one picture. Words and pictures go under `node`, while a bomb also shakes
 * `nodeBoard`. Nothing is remembered between plays: each added node leaves through the
 * `removeSelf` at the end of its own tween, so effects of quick plays can overlap.
 */
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { POKER_TYPE, type PokerObj } from '../DouDiZhu';

const heard = {
  rise: SOUND.cardRise,
  slap: SOUND.cardSlap,
  pass: SOUND.cardPass,
  march: SOUND.cardMarch,
  plane: SOUND.cardPlane,
  bomb: SOUND.cardBomb,
  rocket: SOUND.cardRocket,
};
export const playCard = (which: keyof typeof heard): void => game.mgrSound.play(heard[which]);

/** Words that are shown for a play. Single cards, pairs and triples have none. */
const calls: Partial<Record<POKER_TYPE, string>> = {
  [POKER_TYPE.threeWithOne]: '三带一',
  [POKER_TYPE.threeWithTwo]: '三带二',
  [POKER_TYPE.fourWithTwo]: '四带二',
  [POKER_TYPE.fourWithTwoPair]: '四带两对',
  [POKER_TYPE.oneList]: '顺子！',
  [POKER_TYPE.twoList]: '连对！',
  [POKER_TYPE.threeList]: '飞机！',
  [POKER_TYPE.threeWithOneList]: '飞机！',
  [POKER_TYPE.threeWithTwoList]: '飞机！',
  [POKER_TYPE.four]: '炸弹！',
  [POKER_TYPE.sx]: '火箭！',
};
/** Position of these words in design units, between both players. */
const CALL_POSITION = { x: 110, y: 168 };

/** Animations for card combinations, such as a plane for 飞机. The game doesn't wait for them. */
export class CardEffects {
  constructor(
    private readonly node: Node,
    private readonly nodeBoard: Node,
  ) {}

  /** `from`: where the cards lie. */
  show({ type, poker }: PokerObj, from: Point): void {
    const call = calls[type];
    if (call) this.shout(call);
    // Three types share this text, so comparing the text catches them together. If the words in
    // `calls` change, they must change here too, or planes end up with the plain slap below.
    if (call === '飞机！') this.fly(from);
    else if (type === POKER_TYPE.four) this.bang(from);
    else if (type === POKER_TYPE.sx) this.leave(from);
    else if (type === POKER_TYPE.oneList || type === POKER_TYPE.twoList) {
      playCard('march');
      // The cards jump one after the other, the lowest first.
      for (const [i, { nodeSpr }] of poker.entries()) {
        // The delay counts the place in `poker`: the fifth card starts after 0.2 + 4 × 0.08 = 0.52
        // s. A card without a sprite is skipped but still uses up its turn.
        if (nodeSpr)
          tween(nodeSpr)
            .delay(0.2 + i * 0.08)
            .jump(0.24, { x: 0, y: 0 }, 24)
            .start();
      }
    } else playCard('slap');
  }
  private shout(call: string): void {
    const { node } = words(call, 'heading', { size: 48, lineHeight: 60, color: 0xffe08a, outline: { color: color.ink, width: 5 } });
    this.node.addChild(node, 2);
    node.setPosition(CALL_POSITION.x, CALL_POSITION.y);
    node.angle = 5;
    node.scale = 0.3;
    // Growing for 0.25 s, standing for 0.9 s and fading for 0.25 s keeps the words up for 1.4 s.
    tween(node).to(0.25, { scaleX: 1, scaleY: 1 }, ease.backOut).delay(0.9).to(0.25, { opacity: 0 }).removeSelf().start();
  }
  private picture(which: string, from: Point): Node {
    const node = this.node.addChild(picture(`game/doudizhu/${which}`), 1);
    node.position = from;
    return node;
  }
  private fly(from: Point): void {
    playCard('plane');
    const plane = this.picture('plane', from);
    plane.scale = 0.4;
    plane.angle = -8;
    // The three moves follow one another for 1.65 s. The last one ends far to the left of the
    // table, so the plane isn't seen to vanish.
    tween(plane)
      .to(0.5, { x: 80, y: 92, scaleX: 0.9, scaleY: 0.9 }, ease.quadOut)
      .to(0.25, { angle: -14, y: 100 }, ease.sineInOut)
      .to(0.9, { x: -820, y: 330, scaleX: 1.2, scaleY: 1.2 }, ease.quadIn)
      .removeSelf()
      .start();
  }
  private bang(from: Point): void {
    playCard('bomb');
    const burst = this.picture('burst', from);
    burst.scale = 0.1;
    tween(burst).to(0.16, { scaleX: 1.5, scaleY: 1.5, angle: 14 }, ease.backOut).delay(0.16).to(0.25, { opacity: 0, angle: 30 }).removeSelf().start();
    CustomTween.shake(this.nodeBoard);
  }
  private leave(from: Point): void {
    playCard('rocket');
    const rocket = this.picture('rocket', from);
    // Begins before the delayed climb, so the rocket trembles before it lifts off.
    CustomTween.shake(rocket);
    tween(rocket).delay(0.3).to(0.9, { y: 480 }, ease.quadIn).removeSelf().start();
  }
  /** Throws a hat into the air, which lands where it started. */
  throwHat(from: Point): void {
    const hat = this.picture('hat', from);
    hat.scale = 0.86;
    // Jump and full turn both last 1 s, so the hat is upright again when it lands.
    tween(hat)
      .parallel(tween(hat).jump(1, from, 44), tween(hat).by(1, { angle: -360 }))
      .removeSelf()
      .start();
  }
}
