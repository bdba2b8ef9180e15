import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { icon } from '@/kit/words';
import { thingOnGround } from '@/world/items/thingOnGround';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { MODULE_EFFECT_TYPE } from '../rows';

/** Size of a module, where the rider is 262 high. */
const SIZE = 84;
const SECONDS_BETWEEN_CHECKS = 0.3;
/** Speed at which a module swings: while the player rides, while they stand, and on the module's last day. */
const [BUSY, CALM, TIRED] = [14, 3, 1.2];
const SECONDS_BETWEEN_PUFFS = 0.34;

interface Shown {
  node: Node;
  effectType: number;
  breath: Point;
  bTired: boolean;
  /** Phase of the swing, in radians. */
  swing: number;
  /** Falls from 1 to 0 after the module has swallowed something. */
  bite: number;
}

/** Draws the fitted modules on the player's vehicle. They swing, puff, and swallow what they pick up. */
class RoleWithModules extends RolePart {
  private body: Node | null = null;
  private shown: Shown[] = [];
  private key = '';
  private waited = SECONDS_BETWEEN_CHECKS;
  private puffed = 0;

  override begin(): void {
    MsgHandler.registerListeners(this, { MSG_MODULE_COLLECT: this.swallow });
  }
  override moves(dt: number): void {
    this.puffed += dt;
    if (this.puffed < SECONDS_BETWEEN_PUFFS) return;
    this.puffed = 0;
    for (const { effectType, breath, bTired } of this.shown) if (effectType === MODULE_EFFECT_TYPE.ADD_ROLE_MOVE_SPEED && !bTired) this.puff(breath);
  }
  override update(dt: number): void {
    this.waited += dt;
    if (this.waited >= SECONDS_BETWEEN_CHECKS) {
      this.waited = 0;
      this.look();
    }
    const { spine } = this.role;
    if (!this.body || !spine || this.shown.length === 0) return;
    this.body.scaleX = spine.scaleX;
    this.body.scaleY = spine.scaleY;
    for (const one of this.shown) {
      one.bite = Math.max(0, one.bite - 3 * dt);
      one.swing += dt * (one.bTired ? TIRED : this.role.isWalking ? BUSY : CALM);
      one.node.angle = (one.bTired ? 12 : 7) * Math.sin(one.swing) + 26 * one.bite;
      one.node.scale = 1 + 0.3 * one.bite;
    }
  }

  /** Shown only while the player rides: the vehicle stays behind on the way to the river. */
  private look(): void {
    const vehicleId = this.role.companion('vehicleBack') ? game.mgrDisassemblyRegroup.getRiddenVehicleId() : 0;
    const fitted = vehicleId ? game.mgrDisassemblyRegroup.getFitted(vehicleId) : [];
    const key = JSON.stringify([vehicleId, fitted]);
    if (key === this.key || !this.role.resNode) return;
    this.key = key;
    this.body?.destroy();
    this.body = this.role.resNode.addChild(new Node('modules'), 2);
    this.shown = fitted.flatMap(({ moduleId, bTired }) => {
      const module = cfg.get_vehicle_module_db(moduleId)!;
      const { effectType } = cfg.get_vehicle_module_effect_db(module.effectId)!;
      const [at, breath] = game.mgrDisassemblyRegroup.vehicleEffectPos[vehicleId]?.[effectType] ?? [];
      if (!at || !breath) return [];
      const node = this.body!.addChild(picture(module.icon, { width: SIZE, height: SIZE })).setPosition(...at);
      if (bTired) node.addChild(icon('zzz', 44, { x: 26, y: 40 }).build());
      return [{ node, effectType, breath: { x: breath[0], y: breath[1] }, bTired, swing: 0, bite: 0 }];
    });
  }

  private puff({ x, y }: Point): void {
    const puff = this.body!.addChild(icon('dashing-away', 46).build(), -1).setPosition(x, y);
    puff.scale = 0.4;
    tween(puff)
      .to(0.5, { x: x + 60, y: y + 14, scale: 1, opacity: 0 }, ease.quadOut)
      .call(() => puff.destroy())
      .start();
  }
  /** Lets a thing from the street fly into the module that takes it. */
  private swallow({ x, y, itemId }: Point & { itemId: number }): void {
    const { role } = this;
    const eater = this.shown.find(({ effectType }) => effectType >= MODULE_EFFECT_TYPE.AUTOMATIC_COLLECT_FECES);
    if (!eater || !role.resNode) return;
    eater.bite = 1;
    const thing = role.resNode.addChild(thingOnGround(itemId), 3).setPosition(x - role.x, y - role.y);
    const { scaleX, scaleY } = this.body!;
    tween(thing)
      .to(0.28, { x: eater.node.x * scaleX, y: eater.node.y * scaleY, scale: 0.3 }, ease.quadIn)
      .call(() => thing.destroy())
      .start();
  }
}
addRolePart('vehicleModules', RoleWithModules);

declare module '@/world/role/roleParts' {
  interface RoleParts {
    vehicleModules: RoleWithModules;
  }
}
