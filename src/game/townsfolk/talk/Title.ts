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
/** `BESIDE`: how far beside a sign a tap still counts. `THUMB`: least width that can be tapped. */
const [BESIDE, THUMB] = [5, 64];

/** How far name and symbol overlap. */
const TUCK = 8;

/** Share of the way to its new height that a sign moves in a frame. */
export const SLIDES = 0.2;
/** `SEEN`: seconds for which a tap on the former place of a walking person still means them. `NOTED`: seconds between two notes of their place. */
const [SEEN, NOTED] = [3, 0.25];

/**
 * Scales of signs over things on the ground. `SMALL`: leaves the player visible who bends down. `READABLE`: for small screens, on which `SMALL`
 * couldn't be read.
 */
const [SMALL, READABLE] = [0.7, 0.92] as const;

const doorSign = (what: string) => bubble('panelSmall', [icon(what, 28)], { padding: { left: 7, right: 7, top: 5, bottom: 8 } });

/** The sign over a person, a door or a thing: a symbol and the name. It can be tapped. */
export class Title {
  readonly node: Node;
  onClick: () => void = () => {};
  /** Whether it belongs to something on the ground. Such a sign never rises. */
  bLies = false;
  private readonly scale: number;
  private lift: number | null = null;
  private readonly plate: Node;
  /** The symbol beside the name, or in its place. */
  private readonly call = new Node('call');
  /** Former places of the person, the latest first. */
  private seen: { at: number; rect: Rect }[] = [];

  constructor(
    readonly actor: Actor,
    readonly kind: string,
    readonly label: string,
    private readonly x: number,
    private readonly y: number,
    /** Whether the shop sign of the house shows this name already. */
    readonly bWritten = false,
    /** An icon for a door, because speech bubbles belong to people. */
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
  /** Whether the name is shown beside the symbol. Only one of several people or doors has its name, and no house that bears it on its shop sign. */
  set bNamed(on: boolean) {
    const { plate, call, node } = this;
    plate.active = on;
    // Name and symbol stand on one line. One over the other, they would hide the shop sign behind.
    const besides = on ? plate.width - TUCK : 0;
    plate.x = (call.width - TUCK) / 2;
    call.setPosition(-besides / 2, (call.height - plate.height) / 2);
    // All visible parts can be tapped, and not the house behind them.
    const height = this.height + 2 * BESIDE;
    node.setContentSize(Math.max(THUMB, call.width + besides), height);
    node.anchorY = (plate.height / 2 + BESIDE) / height;
  }
  /** Hides the symbol while the player walks to this person: the talk begins by itself, and its options appear there. */
  set bCalling(on: boolean) {
    this.call.active = on;
  }
  isAt(point: Point): boolean {
    return this.node.active && contains({ ...this.box, y: this.box.y + this.lifted }, point);
  }
  /** Whether the person was at this point a moment ago. */
  wasAt(point: Point): boolean {
    return this.seen.some(({ rect }) => contains(rect, point));
  }
  /** Notes where the person is now. */
  look(now: number): void {
    if (now - (this.seen[0]?.at ?? Number.NEGATIVE_INFINITY) < NOTED) return;
    this.seen = [{ at: now, rect: { ...this.actor.rect } }, ...this.seen.filter(({ at }) => now - at < SEEN)];
  }
  private get height(): number {
    const { plate, call } = this;
    return Math.max(call.height, plate.active ? plate.height : 0);
  }
  /** The place that the sign covers while nothing lifts it. */
  get box(): Rect {
    const { plate, call, scale } = this;
    const width = scale * (call.width + (plate.active ? plate.width - TUCK : 0));
    return { x: this.actor.x + this.x - width / 2, y: this.actor.y + this.y - (scale * plate.height) / 2, width, height: scale * this.height };
  }
  /** Height by which other signs lift this one. */
  get lifted(): number {
    return this.lift ?? 0;
  }
  /** `lift`: height over the signs in front. The sign rises at once and sinks slowly. */
  follow(lift: number): void {
    this.lift = lift >= this.lifted ? lift : this.lifted + (lift - this.lifted) * SLIDES;
    this.node.setPosition(this.actor.x + this.x, this.actor.y + this.y + this.lift);
  }
}
