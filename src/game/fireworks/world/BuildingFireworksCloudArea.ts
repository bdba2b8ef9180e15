import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { GARBAGE_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { random } from '@/zvframework/tools/random';

const ENVELOPE = ItemConst.ITEM_ID_YEAR2024_RED_ENVELOPE;
const SNEEZES = 1;
const RESTS = 2;
const SECONDS_BETWEEN_SNEEZES = 10;
/** Seconds until a red packet has fallen to the ground. */
const FALLS = 1.2;
/** Map units around the player within which a packet lands, so that they have to walk for it. */
const AROUND = 220;
/** The cloud looks tickled from this fullness on; 1 is a full cloud. */
const TICKLED = 0.7;
const PICTURE = { width: 240, height: 152 } as const;
/** Position of the cloud, beside the fireworks. */
const ASIDE = { x: -350, y: -110 };
/** Scale of the cloud before the first firework. */
const EMPTY_SCALE = 0.55;

/** The cloud of smoke over the square. Fireworks fill it, and a full one sneezes red packets. */
class BuildingFireworksCloudArea extends BuildingBase {
  private cloud: Node | null = null;
  private shown = '';
  private sinceSneeze = 0;

  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.cloud = node.addChild(picture('game/fireworks/cloud', PICTURE)).setPosition(ASIDE.x, ASIDE.y);
    this.cloud.scale = EMPTY_SCALE;
    tween(this.cloud).by(2.2, { y: 9 }, ease.sineInOut).by(2.2, { y: -9 }, ease.sineInOut).repeat().start();
    this.setResNode(node);
  }
  override updateInSight(): void {
    const { record, fireworksConfig } = game.mgrNewYear2024;
    const { fireworksInCloudState: state, fireworksInCloudCount: count } = record;
    const full = state === SNEEZES ? 1 : state === RESTS ? 0 : Math.min(1, count / fireworksConfig.cloudMax);
    this.look(state === SNEEZES ? 'cloudSneezes' : full >= TICKLED ? 'cloudTickled' : 'cloud');
    const size = EMPTY_SCALE + (1 - EMPTY_SCALE) * full;
    if (this.cloud && Math.abs(this.cloud.scale - size) > 0.01) tween(this.cloud).to(0.3, { scale: size }, ease.backOut).start();
  }
  private look(name: string): void {
    if (!this.cloud || this.shown === name) return;
    this.shown = name;
    this.cloud.getComponent(Sprite)!.loadSpriteFrame(`game/fireworks/${name}`);
  }

  override update(dt: number): void {
    const { mgrNewYear2024: feast } = game;
    if (feast.record.fireworksInCloudState !== SNEEZES || !feast.bInAreaFireworks) return;
    this.sinceSneeze += dt;
    if (this.sinceSneeze < SECONDS_BETWEEN_SNEEZES) return;
    this.sinceSneeze = 0;
    this.sneeze();
  }
  private sneeze(): void {
    const world = GameController.ins;
    if (!world?.role) return;
    const at = game.mgrGame.isWalkable(world.role.position) ? this.placeNear(world.role.position) : null;
    if (!at) return;
    const from = { x: this.x + ASIDE.x, y: this.y + ASIDE.y };
    const packet = this.resNode?.parent?.addChild(
      picture(game.mgrBag.getItemConfigByCategory(ENVELOPE, 1)?.icon ?? '', { width: 34, height: 34 }),
      this.zIndex + 1,
    );
    if (packet) tween(packet.setPosition(from.x, from.y)).to(FALLS, at, ease.quadIn).removeSelf().start();
    // The packet lies there for a day. The cloud is saved together with it, so that a restart doesn't begin the minute of packets anew.
    world.after(FALLS, () => {
      game.mgrGarbage.addGarbage(at.x, at.y, ENVELOPE, 1, -1, game.mgrGameTimer.getCurDayIndex() + 1, GARBAGE_TYPE.redBagYear2024);
      game.mgrNewYear2024.saveRecord();
    });
  }
  private placeNear({ x, y }: Readonly<{ x: number; y: number }>): { x: number; y: number } | null {
    for (let i = 0; i < 8; i++) {
      const at = { x: x + random(-AROUND, AROUND), y: y + random(-AROUND / 2, AROUND / 2) };
      if (game.mgrGame.isWalkable(at)) return at;
    }
    return null;
  }
}
BuildingBase.registerNpcLogicEntity('BuildingFireworksCloudArea', BuildingFireworksCloudArea);
