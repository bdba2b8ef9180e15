import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import type { Figure } from '@/kit/figure';
import { spoken } from '@/kit/speech';
import { SOUND } from '@/zvframework/sounds';
import { nextOf } from '@/zvframework/tools/random';
import { atBigHit, atDodge, atEnd, atProp, type Cheer, guests } from './cheers';
import type { RingClock } from './RingClock';
import { play } from './sounds';

/** Seconds between two calls, so that one is read before the next. */
const SECONDS_BETWEEN_CALLS = 2.4;
const HEAD = 172;

/** The spectators behind the ropes, who comment on the fight and have no influence on it. */
export class Crowd {
  private quiet = 0;

  constructor(
    private readonly seats: readonly Figure[],
    private readonly stage: Node,
    private readonly clock: RingClock,
  ) {
    for (const [i, seat] of seats.entries()) seat.show(guests[i]!, 'idle');
  }
  tick(dt: number): void {
    this.quiet -= dt;
  }

  prop(propId: number): void {
    this.call(atProp[propId], true);
  }
  dodged(): void {
    play(SOUND.galaLaugh);
    this.all('happy', 1);
    this.call(atDodge);
  }
  /** Reacts to a hit. `share`: the part of its hp that the robot lost. */
  hit(share: number): void {
    if (share < 0.12) return;
    this.all('guzhang', 1.4);
    if (share <= 0.18) return;
    play(SOUND.galaWow);
    this.call(atBigHit);
  }
  over(): void {
    play(SOUND.galaClap);
    this.all('guzhang', 6);
    this.call(atEnd, true);
  }

  private all(motion: string, seconds: number): void {
    for (const [i, seat] of this.seats.entries()) {
      // Some spectators don't react.
      if ((i + Math.round(this.clock.time)) % 3 === 0) continue;
      seat.show(guests[i]!, motion);
      this.clock.anew(seat.node, seconds, null, () => seat.show(guests[i]!, 'idle'));
    }
  }
  private call(lines: readonly Cheer[] | undefined, bUrgent = false): void {
    if (this.quiet > (bUrgent ? SECONDS_BETWEEN_CALLS / 2 : 0)) return;
    const cheer = nextOf(lines);
    if (!cheer) return;
    this.quiet = SECONDS_BETWEEN_CALLS;
    const [guest, line] = cheer;
    const { node } = this.seats[guest]!;
    const words = this.stage.addChild(spoken(line), 5);
    words.setPosition(node.x, node.y + HEAD * Math.abs(node.scaleY));
    const pop = (part: number) => {
      words.scale = 0.9 * (part < 0.12 ? ease.backOut(part / 0.12) : part > 0.92 ? (1 - part) / 0.08 : 1);
    };
    this.clock.during(words, 2, pop, () => words.destroy());
  }
}
