import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { MAX_Z, type Node } from '@/engine/node';
import { type Tween, tween } from '@/engine/tween';
import { flat } from '@/kit/words';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import type { View } from '@/world/control/WorldView';
import { thingOnGround } from '@/world/items/thingOnGround';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { EGG_BOX } from './Fireworks2024YearEggBox';

export interface Burst {
  itemId: number;
  x: number;
  y: number;
  anim: string;
  life: number;
}
export interface Way extends Burst {
  toX: number;
  toY: number;
}

/** Seconds for which a trail glows on after its end, and after which a real box replaces the falling picture of one. */
const AFTER = 0.1;
/** Camera views during fireworks: the higher they rise, the more of the sky is shown. */
const LOOKING_UP: readonly View[] = [
  { up: 165, zoom: 0.8 },
  { up: 212, zoom: 0.7 },
];
const HIGH = 330;
/** The sky over the street darkens for fireworks, most by day. `day`, `night`: opacity. `comes`, `goes`: seconds. */
const DUSK = { color: 0x1c1440, size: 6000, day: 190, night: 145, comes: 1.4, goes: 0.9 } as const;
/** Fireworks farther away than this don't darken the sky over the player. */
const SIGHT = { x: 760, y: 620 } as const;
const isDark = (hour: number): boolean => hour >= 19 || hour < 5;

/** Draws trails and bursts over the square, above all actors. */
class BuildingFireworksSky extends BuildingBase {
  /** Seconds for which fireworks can still be seen. */
  private burning = 0;
  private bHigh = false;
  private dusk: Node | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    MsgHandler.registerListeners(this, {
      MSG_YEAR2024_FIREWORKS_PLAY_EFF: this.onPlayEff,
      MSG_YEAR2024_FIREWORKS_PLAY_TUOWEI: this.onPlayTuowei,
      MSG_YEAR2024_FIREWORKS_EGG_EFF: this.onEggEff,
    });
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.dusk = node.addChild(flat(DUSK.color, { width: DUSK.size, height: DUSK.size, opacity: 0 }).build());
    // Removes what was burning, so that a player who comes back later doesn't see it stand still.
    node.registerUninstallEndCallback(() => {
      for (const child of node.children) if (child !== this.dusk) child.destroy();
    });
    this.setResNode(node);
  }
  override tryUpdateZIndex(): void {
    this.zIndex = MAX_Z;
  }
  override updateInSight(): void {}

  override update(dt: number): void {
    this.burning = Math.max(0, this.burning - dt);
    const world = GameController.ins;
    if (this.burning === 0) this.bHigh = false;
    if (!game.mgrNewYear2024.bInAreaFireworks) this.burning = 0;
    if (world && this.burning > 0) world.wantedView = LOOKING_UP[this.bHigh ? 1 : 0]!;
    else if (world && LOOKING_UP.includes(world.wantedView)) world.lookAsUsual();
    if (!this.dusk) return;
    const goal = this.burning > DUSK.goes ? (isDark(game.mgrGameTimer.getHour()) ? DUSK.night : DUSK.day) : 0;
    const step = (DUSK.day * dt) / (goal > 0 ? DUSK.comes / 2 : DUSK.goes);
    this.dusk.opacity += Math.max(-step, Math.min(step, goal - this.dusk.opacity));
  }

  private burn(seconds: number, { x, y }: Readonly<Point>): void {
    const role = GameController.ins?.role;
    if (role && game.mgrNewYear2024.bInAreaFireworks && Math.abs(x - role.x) < SIGHT.x && Math.abs(y - role.y) < SIGHT.y)
      this.burning = Math.max(this.burning, seconds);
  }
  /** Plays an animation at a point of the map; `play` decides how long. */
  private show(anim: string, { x, y }: Readonly<Point>, play: (node: Node) => Tween<Node>): void {
    const node = this.resNode?.parent ? game.mgrPool.get('animNode', anim) : null;
    if (!node) return;
    this.resNode!.addChild(node).setPosition(x - this.x, y - this.y);
    play(node).removeSelf().start();
  }
  private onPlayEff({ x, y, anim, life }: Burst): void {
    console.log('onPlayEff', anim);
    this.burn(life, { x, y });
    this.show(anim, { x, y }, (node) => tween(node).delay(life));
  }
  private onPlayTuowei({ itemId, x, y, toX, toY, anim, life }: Way): void {
    console.log('onPlayTuowei', anim);
    this.burn(life + 1, { x: toX, y: toY });
    // Secret fireworks are large, so the camera shows more of the sky.
    const above = toY - (GameController.ins?.role?.y ?? y);
    this.bHigh ||= above > HIGH || cfg.get_year2024_fireworks_db(itemId)?.type === 3;
    this.show(anim, { x, y }, (node) =>
      tween(node)
        .to(life, { x: toX - this.x, y: toY - this.y }, ease.quadOut)
        .delay(AFTER),
    );
  }
  /** Lets a gift box fall from a burst. It lands in world time, also while the square is out of sight. */
  private onEggEff({ x, y, toX, toY, life }: Omit<Way, 'anim'>): void {
    console.log('onEggEff', EGG_BOX);
    if (this.resNode?.parent) {
      const box = this.resNode.addChild(thingOnGround(EGG_BOX, 0.1)).setPosition(x - this.x, y - this.y);
      tween(box)
        .to(life, { x: toX - this.x, y: toY - this.y }, ease.quadIn)
        .delay(2 * AFTER)
        .removeSelf()
        .start();
    }
    GameController.ins?.after(life + AFTER, () => MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_EGG_BOX_CREATE', { itemId: EGG_BOX, x: toX, y: toY }));
  }
}
BuildingBase.registerNpcLogicEntity('BuildingFireworksSky', BuildingFireworksSky);
