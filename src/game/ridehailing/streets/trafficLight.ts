import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { BoxCollider } from '@/engine/physics/collider';
import { watch } from '@/world/driving/watch';

const [GREEN, FLASH, RED] = [1, 2, 3] as const;
type LightState = typeof GREEN | typeof FLASH | typeof RED;
const FINE = 50;
/** Seconds of red in which somebody may have been too near to stop. */
const JUST = 2;

type Entry = 1 | 2 | 3 | 4;
/** On red one may still leave by the entry that comes next in the round: to the right. */
const next: Record<Entry, Entry> = { 1: 2, 2: 3, 3: 4, 4: 1 };

/** The lamps of two entries that face each other. */
class Lamps {
  passed = 0;
  private readonly greenLight: Node;
  private readonly greenDark: Node;
  private readonly redLight: Node;

  constructor(
    node: Node,
    public state: LightState,
  ) {
    const lamp = (name: string): Node => node.getChildByName(name)!;
    this.greenLight = lamp('greenLight');
    this.greenDark = lamp('greenDark');
    this.redLight = lamp('redLight');
  }

  run(dt: number, { greenDuration, flashDuration, redDuration, onceFlashTime }: trafficLight): void {
    this.passed += dt;
    if (this.passed > (this.state === GREEN ? greenDuration : this.state === FLASH ? flashDuration : redDuration)) {
      this.passed = 0;
      this.state = this.state === RED ? GREEN : this.state === GREEN ? FLASH : RED;
    }
    const bRed = this.state === RED;
    const bDark = this.state === FLASH && Math.floor(this.passed / onceFlashTime) % 2 === 1;
    this.greenLight.active = !bRed && !bDark;
    this.greenDark.active = bDark;
    this.redLight.active = bRed;
  }
}

/** The lights of a junction, and the check for drivers who ignore them. Entries are counted against the clock, from below. */
export class trafficLight extends Component {
  // Set where the junction is built: a street that ends here has no entry on its far side
  trafficLight1!: Node;
  trafficLight2!: Node;
  colliders: Partial<Record<Entry, BoxCollider>> = {};
  outCollider!: BoxCollider;
  /** Lets the driver pay for it. */
  addFine!: (gold: number) => void;

  greenDuration = 5;
  flashDuration = 5;
  redDuration = 10;
  onceFlashTime = 0.5;
  private pair13!: Lamps;
  private pair24!: Lamps;
  firstColliderId: Entry | 0 = 0;
  private bEnterLightRed = false;
  /** The driver means to go on at red; and he has crossed the line so: then green comes too late for him. */
  bDefied = false;
  private bCrossed = false;

  override onLoad(): void {
    this.pair13 = new Lamps(this.trafficLight1, GREEN);
    this.pair24 = new Lamps(this.trafficLight2, RED);
    for (const entry of [1, 2, 3, 4] as const) {
      watch(this.colliders[entry] ?? null, { enter: (half) => half === 'front' && this.enter(entry) });
    }
    watch(this.outCollider, { exit: (half) => half === 'front' && this.reset() });
  }
  /** Also while the driver stands and reads. */
  override update(dt: number): void {
    this.pair13.run(dt, this);
    this.pair24.run(dt, this);
    // Whoever has waited with his nose over the line drives on at green like all others.
    if (this.firstColliderId === 0) return;
    if (!this.isRed(this.firstColliderId)) this.bEnterLightRed = false;
    else if (this.bDefied) this.bCrossed = true;
  }

  private lampsAt(entry: Entry): Lamps {
    return entry % 2 === 1 ? this.pair13 : this.pair24;
  }
  private isRed(entry: Entry): boolean {
    return this.lampsAt(entry).state === RED;
  }
  /** For somebody who drives towards it in that direction. */
  isRedFor({ x, y }: Point): boolean {
    const entry = Math.abs(x) > Math.abs(y) ? (x > 0 ? 4 : 2) : y > 0 ? 1 : 3;
    return this.colliders[entry] !== undefined && this.isRed(entry);
  }
  /** Only the light at the first line counts. */
  private enter(entry: Entry): void {
    if (this.firstColliderId === 0) {
      this.firstColliderId = entry;
      this.bEnterLightRed = this.isRed(entry) && this.lampsAt(entry).passed > JUST;
      return;
    }
    if (this.isViolation(entry)) this.fine();
    this.reset();
  }
  private isViolation(entry: Entry): boolean {
    return (this.bEnterLightRed || this.bCrossed) && this.firstColliderId !== 0 && next[this.firstColliderId] !== entry;
  }
  private fine(): void {
    this.addFine(FINE);
  }
  reset(): void {
    this.firstColliderId = 0;
    this.bEnterLightRed = this.bCrossed = false;
  }
}
