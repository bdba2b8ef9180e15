import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { Speaking } from '@/world/stage/Speaking';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { OnFoot } from './OnFoot';

const BIG = 0.42;
const HEAD = 118;
/** Place of the speech bubble: beside the mouth, because the seats of the car are shown above the head. */
const MOUTH = { head: 18, beside: -34 } as const;
const TALKS = 5;
const UMBRELLAS = 4;

/** A customer at the kerb, who waits, calls and gets in. */
export class didiCustomer extends OnFoot {
  private readonly mouth = this.addComponent(Speaking);
  private silentFor = 0;

  constructor(
    readonly customerId: number,
    street: Node,
    at: Point,
  ) {
    super(cfg.get_didi_customer_db(customerId)!.spineId, street, at, BIG);
    Object.assign(this.mouth, MOUTH);
    if (game.mgrWeather.isRain()) this.addChild(picture(`game/didi/umbrella${1 + (customerId % UMBRELLAS)}`)).setPosition(4, HEAD - 8);
  }

  showDialogue(words: string, seconds = 0): void {
    this.mouth.say(words || '没有找到对话!', seconds);
    this.silentFor = seconds;
  }
  destoryDialogue(): void {
    this.mouth.hush();
    this.silentFor = 0;
  }
  /** Calls out to a car that goes by, but not while the customer is speaking. */
  talk(): void {
    if (this.silentFor > 0) return;
    this.showDialogue(randomOne(cfg.get_didi_customer_db(this.customerId)!.roadWaitingTalk) ?? '', TALKS);
  }
  override tryUpate(dt: number): void {
    this.silentFor = Math.max(0, this.silentFor - dt);
    super.tryUpate(dt);
  }
}
