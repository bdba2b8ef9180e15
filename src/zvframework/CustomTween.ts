import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, type Tween, tween, tweensOf } from '@/engine/tween';

/** A tag for each effect, so that one node can turn and swell at the same time. */
const TAG = { turn: 41, swell: 42, pop: 43, shake: 44, rock: 45, ring: 46, call: 47, stamp: 48 } as const;

/** Starts an effect unless it is already running. If it began anew in the middle, the node wouldn't return to its place or size. */
function once(node: Node, tag: number, build: (start: Tween<Node>) => Tween<Node>): void {
  if (tweensOf(node, tag).length === 0) build(tween(node).withTag(tag)).start();
}

/** Small effects that many screens share. They end with their node. */
export const CustomTween = {
  /** Turns a node by `angle` every `seconds`, without end. Positive angles turn clockwise. */
  rotateForever(node: Node, seconds = 6, angle = 360): void {
    once(node, TAG.turn, (start) => start.by(seconds, { angle: -angle }).repeat());
  },

  /** Lets a node swell by a part of its size and shrink again, without end. */
  scaleForever(node: Node, seconds = 0.5, part = 0.06): void {
    const { scaleX, scaleY } = node;
    const large = { scaleX: scaleX * (1 + part), scaleY: scaleY * (1 + part) };
    once(node, TAG.swell, (start) => start.to(seconds, large, ease.sineInOut).to(seconds, { scaleX, scaleY }, ease.sineInOut).repeat());
  },

  /** Lets a node pop up, such as a button that has just appeared. */
  scaleElastic(node: Node): void {
    once(node, TAG.pop, (start) => {
      const { scaleX, scaleY } = node;
      return start.set({ scaleX: scaleX * 0.6, scaleY: scaleY * 0.6 }).to(0.5, { scaleX, scaleY }, ease.elasticOut);
    });
  },

  /** Makes a node larger for a moment, such as the last seconds of a countdown. */
  callOut(node: Node): void {
    once(node, TAG.call, (start) => {
      const { scaleX, scaleY } = node;
      return start.set({ scaleX: scaleX * 1.35, scaleY: scaleY * 1.35 }).to(0.4, { scaleX, scaleY }, ease.quadOut);
    });
  },

  /**
   * Shows a node as if it were stamped onto the screen: it comes down from `from` times its size.
   * @piece screens
   */
  stamp(node: Node, done?: () => void, from = 10): void {
    stopTweens(node, TAG.stamp);
    Object.assign(node, { active: true, scale: from, opacity: 0 });
    tween(node)
      .withTag(TAG.stamp)
      .to(0.3, { scale: 1, opacity: 255 }, ease.quadIn)
      .call(() => done?.())
      .start();
  },

  /** Shakes a node briefly, to show that something failed or needs attention. */
  shake(node: Node): void {
    once(node, TAG.shake, (start) => [-6, 12, -10, 8, -4].reduce((all, x) => all.by(0.05, { x }, ease.sineInOut), start));
  },

  /** Rocks a node about its anchor, without end. */
  roke(node: Node, degrees = 6, seconds = 0.8): void {
    once(node, TAG.rock, (start) => start.by(seconds, { angle: degrees }, ease.sineInOut).by(seconds, { angle: -degrees }, ease.sineInOut).repeat());
  },

  /** Shakes a node in bursts like a ringing phone, until it is called with `on` false. */
  ring(node: Node, on = true): void {
    if (on) {
      once(node, TAG.ring, (start) => {
        for (const _ of [1, 2]) start.to(0.1, { angle: -10 }).to(0.2, { angle: 10 }).to(0.1, { angle: 0 });
        return start.delay(0.5).repeat();
      });
    } else if (tweensOf(node, TAG.ring).length > 0) {
      stopTweens(node, TAG.ring);
      node.angle = 0;
    }
  },

  /** Shakes a node without end, to show that something waits for the player. */
  tipShake(node: Node): void {
    once(node, TAG.rock, (start) => {
      const turns = tween(node).to(0.12, { angle: 10 }).to(0.12, { angle: -10 }).to(0.12, { angle: 10 }).to(0.12, { angle: 0 });
      const moves = tween(node).by(0.12, { y: -2 }).by(0.12, { x: 1 }).by(0.12, { y: 2 }).by(0.12, { x: -1 });
      return start.parallel(turns, moves).repeat();
    });
  },
} as const;
