import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { theWorld } from '@/world/actors/theWorld';

const SOIL = { width: 140, height: 64 } as const;
/** Map units by which the picture stands above the place where the player digs. */
const RAISED = 50;
/** Scales of the hole, which opens in three steps. */
const SCALES = [0.5, 0.7, 0.9] as const;

/**
 * A place to dig: nothing is seen at first, then a star, a hole that grows, and a find to be taken. `feel` and `pulse` are the detector in the
 * player's hand, `heldHoe` is the tool for digging. The museum's cave, the treasures of the town and the ore of the peach garden are such places.
 * @piece street
 */
export abstract class DigSpot extends NPCBase {
  protected soil!: Node;
  protected star!: Node;
  protected lights: Node[] = [];

  /** Colours of the light from the hole, from the poorest find to the best. */
  protected abstract readonly colors: readonly number[];
  /** Where the player can dig; null or undefined while nothing lies there. */
  protected abstract get place(): Readonly<Point> | null | undefined;

  override loadBaseData(): void {
    this.setAnchorPoint(0.5, 0.5);
    this.setContentSize(SOIL.width, 2 * RAISED);
    this.opacity = 0;
    this.moveToPlace();
  }
  protected moveToPlace(): void {
    const { place } = this;
    if (!place || (place.x === this.x && place.y + RAISED === this.y)) return;
    this.setPosition(place.x, place.y + RAISED);
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.lights = this.colors.map((color, i) => {
      const light = node.addChild(picture('game/mapElement/beam')).setPosition(0, 40);
      light.name = `light${i + 1}`;
      light.color = color;
      light.getComponent(Sprite)!.material = 'light';
      return light;
    });
    this.soil = node.addChild(picture('game/mapElement/bury1')).setPosition(0, -RAISED);
    this.soil.name = 'soil';
    this.star = node.addChild(picture('icon/sparkles', { width: 46, height: 46 })).setPosition(0, -RAISED + 16);
    this.star.name = 'star';
    for (const part of [this.soil, this.star, ...this.lights]) part.active = false;
    tween(this.star).to(0.6, { scale: 1.25 }, ease.sineInOut).to(0.6, { scale: 0.9 }, ease.sineInOut).repeat().start();
    this.setResNode(node, false);
  }
  override updateInSight(): void {}

  protected get bRoleHere(): boolean {
    const role = theWorld.current?.role;
    return role != null && Math.abs(role.x - this.x) < SOIL.width && Math.abs(role.y - (this.y - RAISED)) < SOIL.height;
  }
  /** Shows the hole after this many strokes. `light`: number of the light that shines out of it, from 1 on; 0 for none. */
  protected showDug(strokes: number, light: number): void {
    if (!this.soil) return;
    const step = Math.min(3, strokes) as 0 | 1 | 2 | 3;
    this.soil.active = step > 0;
    this.lights.forEach((one, i) => {
      one.active = step > 0 && i + 1 === light;
    });
    if (step === 0) return;
    const scale = SCALES[step - 1]!;
    show(this.soil.getComponent(Sprite)!, `game/mapElement/bury${step}`);
    for (const part of [this.soil, ...this.lights]) part.scale = scale;
  }
  /** Shows the sign for taking the find out of the hole. */
  protected offerFind(onClick: () => void): void {
    const place = {
      interactiveDisX: SOIL.width,
      interactiveDisY: SOIL.height,
      titleOffsetX: 0,
      titleOffsetY: SOIL.height - 50,
      effX: this.x,
      effY: this.y - RAISED,
    };
    this.showSpecialInteractiveTitle({ label: '查看', kind: 'take', deed: 'gloves', place, onClick });
  }
}
