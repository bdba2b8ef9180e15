import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import { stopTweens, tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { TapMarker } from '@/world/stage/TapMarker';
import { Spine } from '@/zvframework/Spine';
import { random, randomGotArrayDatas } from '@/zvframework/tools/random';
import type { ComLiftController } from './ComLiftController';
import { watchRole } from './lights';
import type { MovingPanel } from './MovingPanel';

const NEIGHBOURS = ['NPCGodizhulaotou', 'p3', 'p19', 'p8', 'p16', 'p12', 'p21'] as const;
/** Most neighbours who fit in beside the player. With more the lift is overloaded. */
const MAX_RIDERS = 3;
const DOOR = 62;
const SLIDE = 0.4;
const HIGH = 92;
/** Opacity of the doors while the player is inside. */
const GLASS = 110;

/** The lift on the player's floor: its doors, its passengers, and the display. */
export class ComLift extends Component {
  floor = 1;
  comLiftController!: ComLiftController;
  panel!: MovingPanel;
  collider!: Collider;
  bOpen = false;
  bInLift = false;
  /** Whether the doors are still opening after the player got in. Nobody gets out until then. */
  bFirstInLift = false;
  private doors: Node[] = [];
  private riders: Spine[] = [];
  /** Where remarks from inside the lift appear, beside the display. */
  readonly voice = new Node('voice');
  private readonly inside = new Node();
  private arrow!: Label;
  private labelFloor!: Label;
  private enter: TapMarker | null = null;
  private call: TapMarker | null = null;
  private bNear = false;

  /** Builds the parts. The doors are drawn in front of a player who is inside. */
  build(): void {
    const { node } = this;
    node.addChild(picture('game/moving/liftFrame')).y = HIGH + 1;
    this.inside.clip = { x: -63, y: 0, width: 126, height: 148 };
    node.addChild(this.inside);
    node.parent!.addChild(this.voice).setPosition(node.x + 142, node.y + 74);
    const front = node.parent!.addChild(new Node().setPosition(node.x, node.y), node.zIndex + 6);
    front.clip = this.inside.clip;
    this.doors = [-1, 1].map((side) => {
      const door = front.addChild(picture('game/moving/liftDoor').setPosition((side * DOOR) / 2, 74));
      door.scaleX = side;
      return door;
    });
    const { node: floor, label } = words(String(this.floor), 'number', { color: 0xff9a60, x: -14, y: 167 });
    const { node: way, label: arrow } = words('', 'number', { color: 0xff9a60, x: 14, y: 167 });
    node.addChild(floor);
    node.addChild(way);
    [this.labelFloor, this.arrow] = [label, arrow];
    const over = { above: 150 };
    this.enter = new TapMarker(this.panel.nodeClickRoot, '进去', () => this.comLiftController.forceOpenDoor(), over);
    this.call = new TapMarker(this.panel.nodeClickRoot, '叫电梯', () => this.comLiftController.touchDown(), over);
    watchRole(this.collider, (bThere) => {
      this.bNear = bThere;
    });
  }
  show(floor: number, way: string): void {
    const shown = String(floor);
    if (this.labelFloor.string !== shown) this.labelFloor.string = shown;
    if (this.arrow.string !== way) this.arrow.string = way;
    // Beside the lift the player sees a button to get in if the lift is on this floor, and otherwise a button to call it.
    const bFree = this.bNear && !this.bInLift;
    const bHere = this.comLiftController.isHere();
    this.enter?.follow(this.node, bFree && bHere);
    this.call?.follow(this.node, bFree && !bHere);
  }
  /** Lets the floor number jump to confirm the call. */
  lightDown(): void {
    tween(this.labelFloor.node).to(0.12, { scale: 1.4 }, ease.quadOut).to(0.2, { scale: 1 }).start();
  }

  // ——— doors

  openDoorAnim(): void {
    this.bOpen = true;
    this.slide(1, () => {
      this.bFirstInLift = false;
    });
  }
  closeDoorAnim(): void {
    this.bOpen = false;
    this.slide(0);
  }
  private slide(part: number, done: () => void = () => {}): void {
    for (const [i, door] of this.doors.entries()) {
      const side = i ? 1 : -1;
      stopTweens(door);
      door.opacity = this.bInLift ? GLASS : 255;
      tween(door)
        .to(SLIDE, { x: side * DOOR * (0.5 + part * 0.92) }, ease.quadInOut)
        .call(i ? done : () => {})
        .start();
    }
  }

  // ——— the neighbours

  isOverLoad(): boolean {
    return this.riders.length > MAX_RIDERS;
  }
  fill(): void {
    this.clear();
    this.riders = randomGotArrayDatas(NEIGHBOURS, random(0, MAX_RIDERS + 1)).map((who, i) => {
      const rider = this.inside.addChild(new Spine(who).setPosition(-44 + i * 30, 2 + (i % 2) * 5) as Spine);
      rider.scale = 0.44;
      rider.scaleX = i % 2 ? -0.44 : 0.44;
      return rider;
    });
  }
  private clear(): void {
    for (const rider of this.riders.splice(0)) rider.destroy();
  }
  /** Sends the last passenger out when the lift is overloaded. */
  dropLast(): void {
    const last = this.riders.pop();
    if (!last) return;
    this.panel.playDialogue(this.voice, '我走楼梯，减肥', 0);
    tween(last as Node)
      .to(0.5, { x: 110 })
      .removeSelf()
      .start();
  }
  resetState(): void {
    this.clear();
    Object.assign(this, { bInLift: false, bFirstInLift: false });
    this.closeDoorAnim();
  }
}
