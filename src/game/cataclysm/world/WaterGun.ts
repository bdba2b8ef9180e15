import type { Point } from '@/engine/geometry';
import { Graphics } from '@/engine/graphics';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { theWorld } from '@/world/actors/theWorld';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { clamp } from '@/zvframework/tools/data';
import { isInBigEffect, isInClean, run, shoot } from '../work/cleaning';

/** Place of the gun on the tank behind the cab, from the truck's position. */
const ASIDE = 66;
const ABOVE = 82;
/** Height of the nozzle above the actor's position. */
const NOZZLE = 576;
/** Length of the area that the water covers, and half of its width. */
const jets = { small: { reach: 360, half: 60 }, big: { reach: 460, half: 96 } } as const;
/** Radians by which the player may aim beside a heap and still hit it. */
const AIM_TOLERANCE = 0.75;
/** Share of the way to the new direction that the jet turns in a sixtieth of a second. */
const LAGS = 0.22;

/** The gun on the water truck. It turns to where the player aims, and sprays while they aim and the tank holds water. */
export class WaterGun extends NPCBase {
  waterDir: Point | null = null;
  /** Places of the mud that is there now. */
  mud: () => Point[] = () => [];
  private readonly aim: Point = { x: 1, y: 0 };
  private readonly gun = new Node('waterGun');
  private readonly jet = new Node('spray');

  override loadBaseData(): void {
    super.loadBaseData();
    this.setContentSize(1280, 1280);
    this.bGlobalUpdate = true;
    MsgHandler.registerListeners(this, {
      MSG_CHANGE_WATER_DIR: ({ x, y }) => {
        this.waterDir = { x, y };
      },
      MSG_CHANGE_WATER_DIR_END: () => {
        this.waterDir = null;
      },
    });
  }
  override dispose(): void {
    MsgHandler.removeListeners(this);
    super.dispose();
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.gun.addComponent(Sprite);
    this.jet.addComponent(Graphics);
    for (const part of [this.jet, this.gun]) node.addChild(part).setPosition(0, NOZZLE);
    this.setResNode(node);
    this.extraActive = false;
  }
  /** The gun has nothing to say and isn't spoken to. */
  override updateInSight(): void {}
  isInCleanning(): boolean {
    return this.waterDir !== null;
  }
  /** Whether the water reaches a place from here. */
  reaches({ x, y }: Readonly<Point>): boolean {
    const { reach, half } = isInBigEffect() ? jets.big : jets.small;
    return Math.hypot(x - this.x, y - this.y - NOZZLE) < reach + half;
  }
  /** Helps the player to aim: returns the direction of the heap in reach that is nearest to `dir`, or `dir` itself if no heap is near it. */
  private meant(dir: Point): Point {
    const length = Math.hypot(dir.x, dir.y) || 1;
    const inReach = this.mud().filter((mud) => this.reaches(mud));
    const ways = inReach.map(({ x, y }) => {
      const way = { x: x - this.x, y: y - this.y - NOZZLE };
      const far = Math.hypot(way.x, way.y) || 1;
      return { x: way.x / far, y: way.y / far, off: Math.acos(clamp((way.x * dir.x + way.y * dir.y) / (far * length), -1, 1)) };
    });
    const [best] = ways.filter(({ off }) => off < AIM_TOLERANCE).sort((a, b) => a.off - b.off);
    return best ?? dir;
  }
  /** Returns the area that the water covers: a line from the nozzle, and half its width. */
  getWaterEffArea(): { from: Point; to: Point; half: number } {
    const { reach, half } = isInBigEffect() ? jets.big : jets.small;
    const from = { x: this.x, y: this.y + NOZZLE };
    return { from, to: { x: from.x + this.aim.x * reach, y: from.y + this.aim.y * reach }, half };
  }

  override update(dt: number): void {
    const role = theWorld.current?.role;
    if (!role || !this.resNode) return;
    const bOn = isInClean();
    // Loaded only now, because most lives don't need the picture for a hundred days.
    if (bOn && !this.extraActive) this.gun.getComponent(Sprite)!.loadSpriteFrame('game/flood/gun');
    this.extraActive = bOn;
    if (!bOn) return;
    // Figures look to the left if they aren't mirrored.
    const behind = (role.resNode?.spine?.scaleX ?? 1) < 0 ? -ASIDE : ASIDE;
    this.setPosition(0.5 * this.x + 0.5 * (role.x + behind), 0.5 * this.y + 0.5 * (role.y + ABOVE - NOZZLE));
    shoot(this.isInCleanning());
    const { aim } = this;
    const waterDir = this.waterDir && this.meant(this.waterDir);
    if (waterDir) {
      const part = 1 - (1 - LAGS) ** (60 * dt);
      const [x, y] = [aim.x + (waterDir.x - aim.x) * part, aim.y + (waterDir.y - aim.y) * part];
      const length = Math.hypot(x, y) || 1;
      Object.assign(aim, { x: x / length, y: y / length });
    }
    this.gun.angle = (Math.atan2(aim.y, aim.x) * 180) / Math.PI;
    this.spray();
  }
  private spray(): void {
    const pen = this.jet.getComponent(Graphics)!;
    pen.clear();
    if (!run.bInShootWater) return;
    const { reach, half } = isInBigEffect() ? jets.big : jets.small;
    const { x, y } = this.aim;
    const from = { x: x * 46, y: y * 46 };
    // The jet rises a little before it comes down.
    const points = Array.from({ length: 13 }, (_, i) => {
      const at = i / 12;
      return { x: from.x + (x * reach - from.x) * at, y: from.y + (y * reach - from.y) * at + Math.sin(at * Math.PI) * 54 };
    });
    const wave = Math.sin(game.mgrGameTimer.getRealWorldTime() / 40) * 3;
    for (const [color, alpha, width] of [
      [0x6cc4ee, 0.55, half * 0.62 + wave],
      [0xa8e2fa, 1, half * 0.4],
      [0xf2fcff, 1, half * 0.17],
    ] as const) {
      Object.assign(pen, { strokeColor: color, strokeAlpha: alpha, lineWidth: width });
      pen.moveTo(points[0]!.x, points[0]!.y);
      for (const point of points.slice(1)) pen.lineTo(point.x, point.y);
      pen.stroke();
    }
    const end = points.at(-1)!;
    Object.assign(pen, { fillColor: 0xdff5ff, fillAlpha: 0.9 });
    for (let i = 0; i < 9; i++)
      pen.circle(end.x + Math.cos(i * 2.4 + wave) * half * 0.8, end.y + Math.abs(Math.sin(i * 1.7 + wave)) * half * 0.7, 4 + (i % 3) * 2);
    pen.fill();
  }
}
NPCBase.registerNpcLogicEntity('waterGun', WaterGun);
