/*
 * Plays short effects as pictures added to a place: pieces or a leg thrown in an arc, a heart that
 * rises, and a squash of the product itself. Each picture lives only as long as its tween, whose
 * last step destroys it, so callers have nothing to clean up.
 */
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { hex } from '@/kit/style';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';

const HEARTS = ['#ff6f8a', '#ff9fb4', '#ffc53a', '#b465d1', '#47bfe6'].map(hex);
const PIECES = 16;
const SECONDS = 1.1;
const FALLS = 900;

/** Throws a node up, lets it fall, and removes it. */
function thrown(node: Node, dx: number, dy: number, turns: number, seconds = SECONDS): void {
  const { x, y } = node;
  tween(node)
    .over(seconds, (part) => {
      const t = part * seconds;
      // Height is dy·t - 450·t². With dy 520 a piece peaks at about 0.58 seconds and is 27.5 above
      // its start after 1.1 seconds.
      node.setPosition(x + dx * t, y + dy * t - (FALLS * t * t) / 2);
      node.angle = 360 * turns * part;
      // Full until three quarters of the way, then down to 0 without a jump: 0.875 gives 127.5.
      node.opacity = part > 0.75 ? 255 * 4 * (1 - part) : 255;
    })
    .call(() => node.destroy())
    .start();
}

/** Lets the product on show jump, with small pieces flying about. */
export function burst(place: Node, thing: Node, bits: string): void {
  // A second burst may come during the first; without the stop and the reset, both would pull at
  // the scale.
  stopTweens(thing);
  thing.scale = 1;
  tween(thing)
    .to(0.08, { scaleX: 1.25, scaleY: 0.7 })
    .to(0.16, { scaleX: 0.9, scaleY: 1.15 })
    .to(0.2, { scaleX: 1, scaleY: 1 }, ease.backOut)
    .start();
  for (let i = 0; i < PIECES; i++) {
    const bit = place.addChild(picture(bits));
    bit.scale = randomFloat(0.5, 1.1);
    thrown(bit, random(-320, 320), random(180, 520), randomFloat(-1.5, 1.5));
  }
}
/** Lets a leg fly out of the phone. */
export function legFlies(place: Node, from: { x: number; y: number }): void {
  const leg = place.addChild(picture('game/streams/leg')).setPosition(from.x, from.y);
  leg.scale = 0.8;
  thrown(leg, 520, 640, 2.5, 1.5);
}
/** Lets a heart rise from where the player has tapped. */
export function heartRises(place: Node, at: { x: number; y: number }): void {
  const heart = place.addChild(picture('game/streams/heart')).setPosition(at.x, at.y);
  heart.color = randomOne(HEARTS)!;
  heart.scale = 0;
  const aside = randomFloat(-40, 40);
  tween(heart)
    .to(0.15, { scale: randomFloat(0.8, 1.3) }, ease.backOut)
    .to(0.9, { x: at.x + aside, y: at.y + random(90, 170), angle: -aside, opacity: 0 }, ease.quadOut)
    .call(() => heart.destroy())
    .start();
}
