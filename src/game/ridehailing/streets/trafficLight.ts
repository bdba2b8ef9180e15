import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { BoxCollider } from '@/engine/physics/collider';
import { watch } from '@/world/driving/watch';

const [GREEN, FLASH, RED] = [1, 2, 3] as const;
type LightState = typeof GREEN | typeof FLASH | typeof RED;
const FINE = 50;
/** First seconds of red, which cost no fine because the car may have been too near to stop. */
const JUST = 2;

type Entry = 1 | 2 | 3 | 4;
/** By entry: the exit to the right, which is allowed at red. */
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

/** The lights of a junction, which fine drivers who ignore them. Entries are counted anticlockwise from below. */
export class trafficLight extends Component {
  // Set where the junction is built: a street that ends here has no entry on its far side
  trafficLight1!: Node;
  trafficLight2!: Node;
  colliders: Partial<Record<Entry, BoxCollider>> = {};
  outCollider!: BoxCollider;
  /** Called with the 元 that the driver has to pay. */
  addFine!: (gold: number) => void;

  greenDuration = 5;
  flashDuration = 5;
  redDuration = 10;
  onceFlashTime = 0.5;
  private pair13!: Lamps;
  private pair24!: Lamps;
  firstColliderId: Entry | 0 = 0;
  private bEnterLightRed = false;
  /** `bDefied`: whether the driver wants to go on at red. `bCrossed`: whether they have crossed the line so, because green then comes too late. */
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
  /** Runs on while the car stands and the player reads. */
  override update(dt: number): void {
    this.pair13.run(dt, this);
    this.pair24.run(dt, this);
    // A car that has waited just over the line may drive on at green.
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
  /** Whether the light is red for a car that drives in this direction. */
  isRedFor({ x, y }: Point): boolean {
    const entry = Math.abs(x) > Math.abs(y) ? (x > 0 ? 4 : 2) : y > 0 ? 1 : 3;
    return this.colliders[entry] !== undefined && this.isRed(entry);
  }
  /** Called when the car crosses a line of the junction. Only the light at the first line counts. */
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
