/*
 * Sends a random comment from the current pool across its node every 1.5 to 2.3 seconds, taking
 * three lanes in turn. The timer is set before the pool is read, so an empty pool is asked again
 * only after the next interval.
 */
import { Component } from '@/engine/component';
import { tween } from '@/engine/tween';
import { color } from '@/kit/style';
import { say } from '@/kit/words';
import { game } from '@/zvframework/game';
import { random, randomOne } from '@/zvframework/tools/random';

/** Seconds between two comments, and seconds that one takes across the hall. */
const COMMENT_INTERVAL = 1.5;
const CROSSING_SECONDS = 8;
const LANES = 3;
const APART = 28;
const inks = [color.white, 0xffe9a8, 0xbfe8f4, 0xffd3dd] as const;

/** Comments of the town about the cars, which move across the hall. */
export class Bullets extends Component {
  private wait = 0;
  private lane = 0;
  private last = 0;

  override update(dt: number): void {
    this.wait -= dt;
    if (this.wait > 0) return;
    this.wait = COMMENT_INTERVAL + random() * 0.8;
    // Leaves out the latest comment, so a pool with just that one shows nothing new.
    const pool = game.mgrCar.getBulletPool().filter(({ id }) => id !== this.last);
    const row = randomOne(pool);
    if (!row) return;
    this.last = row.id;
    this.lane = (this.lane + 1) % LANES;
    const words = this.node.addChild(say(row.text, 'title', { color: randomOne(inks)!, outline: { width: 4, color: color.ink } }).build());
    // Starts and ends fully outside the hall. Longer comments have farther to go in the same eight
    // seconds, so they move faster.
    const end = this.node.width / 2 + words.width;
    words.setPosition(end, (1 - this.lane) * APART);
    tween(words).to(CROSSING_SECONDS, { x: -end }).removeSelf().start();
  }
}
