import { ease } from '@/engine/easing';
import { contains, type Point, type Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { eye } from '@/engine/text/legible';
import { tween } from '@/engine/tween';
import { bubble, callSign, icon, namePlate, shine } from '@/kit/words';
import type { Actor } from '@/world/actors/Actor';
import { registerTouchHandler } from '@/zvframework/touchHandler';

const icons: Record<string, string> = {
  take: 'gloves',
  gift: 'wrapped-gift',
  catch: 'raised-hand',
  clean: 'broom',
  bike: 'bicycle',
  feedDog: 'bone',
  feedCat: 'fish',
  feedBird: 'ear-of-corn',
  feedCattle: 'sheaf-of-rice',
  cattleDead: 'headstone',
  cattleTouch: 'raised-hand',
  cattleMilk: 'glass-of-milk',
  cattleShearing: 'scissors',
  feedLion: 'cut-of-meat',
  feedMachineDog: 'battery',
  coin: 'coin',
  leap: 'world-map',
  look: 'eyes',
};
/** A thumb may touch so far beside it, and needs so much room. */
const [BESIDE, THUMB] = [5, 64];

/** So far the name reaches below its sign. */
const TUCK = 8;

/** Part of the way to another height in a frame. */
export const SLIDES = 0.2;
/** Seconds in which somebody who walks on is still meant where he was seen, and how often his place is noted meanwhile. */
const [SEEN, NOTED] = [3, 0.25];

/** Size of the signs of things on the ground, so that they don't hide a player who bends down; and on a small screen, where they could not be read. */
const [SMALL, READABLE] = [0.7, 0.92] as const;

const doorSign = (what: string) => bubble('panelSmall', [icon(what, 28)], { padding: { left: 7, right: 7, top: 5, bottom: 8 } });

/** The sign over a head with the name, which can be tapped. */
export class Title {
  readonly node: Node;
  onClick: () => void = () => {};
  /** Over something on the ground, and never higher than that. */
  bLies = false;
  private readonly scale: number;
  private lift: number | null = null;
  private readonly plate: Node;
  /** What hangs beside the name, or in its place. */
  private readonly call = new Node('call');
  /** Where he was seen, the last place first. */
  private seen: { at: number; rect: Rect }[] = [];

  constructor(
    readonly actor: Actor,
    readonly kind: string,
    readonly label: string,
    private readonly x: number,
    private readonly y: number,
    /** The house says so itself, on its shop sign. */
    readonly bWritten = false,
    /** An icon over a door: bubbles belong to people. */
    door?: string,
  ) {
    this.node = new Node(`title ${actor.interactiveName}`);
    const plate = namePlate(label).build();
    const bCalls = !door && (kind === 'talk' || kind === 'task');
    const sign = (door ? doorSign(door) : bCalls ? callSign(kind) : icon(icons[kind] ?? 'speech-balloon', 40)).build();
    plate.opacity = 225;
    this.plate = plate;
    this.call.setContentSize(sign.width, sign.height);
    this.call.addChild(sign);
    this.node.addChild(plate);
    this.node.addChild(this.call);
    shine(this.node);
    this.scale = kind !== 'take' ? 1 : eye.wants > 0 ? READABLE : SMALL;
    this.bNamed = false;
    registerTouchHandler(this.node, () => this.onClick());
    this.node.scale = 0.4;
    tween(this.node).to(0.2, { scale: this.scale }, ease.backOut).start();
    tween(sign).by(0.7, { y: 4 }, ease.sineInOut).by(0.7, { y: -4 }, ease.sineInOut).repeat().start();
    this.node.setPosition(actor.x + x, actor.y + y);
  }
  /** Whether it has its name beside the sign: of several people or doors only one, and none whose house wears it. */
  set bNamed(on: boolean) {
    const { plate, call, node } = this;
    plate.active = on;
    // Both stand on one line: over each other they would hide the sign of the shop behind.
    const besides = on ? plate.width - TUCK : 0;
    plate.x = (call.width - TUCK) / 2;
    call.setPosition(-besides / 2, (call.height - plate.height) / 2);
    // All that is seen of it can be tapped, and not the house behind.
    const height = this.height + 2 * BESIDE;
    node.setContentSize(Math.max(THUMB, call.width + besides), height);
    node.anchorY = (plate.height / 2 + BESIDE) / height;
  }
  /** Over somebody to whom the player is going nothing asks to be tapped: the talk begins by itself, and its answers come up there. */
  set bCalling(on: boolean) {
    this.call.active = on;
  }
  isAt(point: Point): boolean {
    return this.node.active && contains({ ...this.box, y: this.box.y + this.lifted }, point);
  }
  /** Whether he was seen there a moment ago. */
  wasAt(point: Point): boolean {
    return this.seen.some(({ rect }) => contains(rect, point));
  }
  /** Notes where he is seen. */
  look(now: number): void {
    if (now - (this.seen[0]?.at ?? Number.NEGATIVE_INFINITY) < NOTED) return;
    this.seen = [{ at: now, rect: { ...this.actor.rect } }, ...this.seen.filter(({ at }) => now - at < SEEN)];
  }
  private get height(): number {
    const { plate, call } = this;
    return Math.max(call.height, plate.active ? plate.height : 0);
  }
  /** What it covers while nothing lifts it. */
  get box(): Rect {
    const { plate, call, scale } = this;
    const width = scale * (call.width + (plate.active ? plate.width - TUCK : 0));
    return { x: this.actor.x + this.x - width / 2, y: this.actor.y + this.y - (scale * plate.height) / 2, width, height: scale * this.height };
  }
  /** How high it hangs over others. */
  get lifted(): number {
    return this.lift ?? 0;
  }
  /** `lift`: height over the people in front. It gives way at once, and slides back down. */
  follow(lift: number): void {
    this.lift = lift >= this.lifted ? lift : this.lifted + (lift - this.lifted) * SLIDES;
    this.node.setPosition(this.actor.x + this.x, this.actor.y + this.y + this.lift);
  }
}
