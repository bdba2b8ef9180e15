import { Component } from '@/engine/component';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { lean, roomOf } from '@/kit/speech';

interface Words {
  bubble: Node;
  speaker: Node;
  /** Design units from the speaker's feet to the tip of the bubble's tail. */
  height: number;
  aside: number;
  up: number;
}
interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

const GAP = 6;
/** Design units of a bubble's width that stay over its tail. */
const HOLD = 30;
/** Heights that are tried when other bubbles leave no room: design units between two of them, and their number. */
const STEP = 10;
const STEPS = 30;
/** The part of the way to a better place that is left after a second. */
const LAG = 0.001;

/** Arranges the speech bubbles of the station so that none covers another. Their tails stay with the speakers. */
export class ExpressSpeech extends Component {
  private words: Words[] = [];

  say(bubble: Node, speaker: Node, height: number): void {
    this.node.addChild(bubble);
    this.words.push({ bubble, speaker, height, aside: 0, up: 0 });
    this.arrange(1);
  }

  override update(dt: number): void {
    if (this.words.length > 0) this.arrange(1 - LAG ** dt);
  }
  /** Moves the bubbles by `part` of the way to their free places. The person who spoke first has the first choice. */
  private arrange(part: number): void {
    this.words = this.words.filter(({ bubble, speaker }) => bubble.parent === this.node && speaker.isValid);
    const taken: Box[] = [];
    for (const words of this.words) {
      const { bubble, speaker, height } = words;
      bubble.setPosition(speaker.x, speaker.y + height);
      const speech = bubble.name === 'bubble' ? bubble : bubble.children[0];
      if (!speech) continue;
      const box = freeBox(bubble.position, roomOf(speech), taken);
      taken.push(box);
      words.aside += (box.x - bubble.x - words.aside) * part;
      words.up += (box.y - bubble.y - words.up) * part;
      lean(speech, words.aside, words.up);
      // A bubble that was moved up lies behind the others, so that its long tail doesn't cover their words.
      bubble.zIndex = -Math.round(words.up);
    }
  }
}

/** Returns the nearest free place for a bubble whose tail ends at `tip`. `x` is its middle, `y` its lower edge. */
function freeBox(tip: Point, { width, height }: { width: number; height: number }, taken: readonly Box[]): Box {
  const edge = Math.max(0, (engine.width - width) / 2 - GAP);
  const inside = (x: number) => Math.max(-edge, Math.min(edge, x));
  const reach = width / 2 - HOLD;
  for (let step = 0; step < STEPS; step++) {
    const y = tip.y + step * STEP;
    const beside = taken.filter((other) => y < other.y + other.height + GAP && other.y < y + height + GAP);
    const apart = (other: Box) => (other.width + width) / 2 + GAP;
    const places = [tip.x, ...beside.flatMap((other) => [other.x - apart(other), other.x + apart(other)])].map(inside);
    const free = places.filter((x) => Math.abs(x - tip.x) <= reach && beside.every((other) => Math.abs(x - other.x) >= apart(other) - 0.01));
    if (free.length > 0) return { x: free.reduce((best, x) => (Math.abs(x - tip.x) < Math.abs(best - tip.x) ? x : best)), y, width, height };
  }
  return { x: inside(tip.x), y: tip.y, width, height };
}
