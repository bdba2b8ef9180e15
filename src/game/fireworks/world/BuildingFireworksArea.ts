import { MAX_Z } from '@/engine/node';
import { tween } from '@/engine/tween';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { thingOnGround } from '@/world/items/thingOnGround';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { time } from '@/zvframework/tools/texts';
import type { Launched } from './Fireworks2024Year';

/** A thrown firework: map units to where it lands, height of the hand, height of the arc, and its seconds in the air. */
const THROW = { far: 50, hand: 50, height: 50, seconds: 0.3 } as const;
/** Seconds between two launches from the rack. */
const BETWEEN = 0.3;
/** By number of fireworks in the rack: map units between them, and how far to the side each bursts. */
const FAN: readonly { apart: number; offsets: readonly number[] }[] = [
  { apart: 0, offsets: [0] },
  { apart: 100, offsets: [-100, 100] },
  { apart: 70, offsets: [-100, 0, 100] },
  { apart: 50, offsets: [-120, -60, 60, 120] },
  { apart: 30, offsets: [-140, -60, 0, 60, 140] },
  { apart: 20, offsets: [-160, -100, -40, 40, 100, 160] },
];

const create = (launched: Launched) => MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_CREATE', launched);

/** The square: launches fireworks thrown by hand or set into the rack, and the secret fireworks that follow a secret order. */
class BuildingFireworksArea extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    MsgHandler.registerListeners(this, {
      MSG_YEAR2024_FIREWORKS_EMIT_BY_ROLE: ({ itemId }) => this.throwOne(itemId),
      MSG_YEAR2024_FIREWORKS_EMIT_BY_DIALOG: ({ itemIds }) => this.launchAll(itemIds),
    });
  }

  private throwOne(itemId: number): void {
    const world = GameController.ins;
    if (!world?.role) return;
    const { x, y } = world.role;
    const at = { x: x + (world.role.getForward() > 0 ? -THROW.far : THROW.far), y };
    game.mgrNewYear2024.fireworksPlayRecord(itemId, at.x, at.y);
    const thing = world.node.addChild(thingOnGround(itemId), MAX_Z).setPosition(x, y + THROW.hand);
    tween(thing)
      .jump(THROW.seconds, at, THROW.height)
      .call(() => create({ itemId, ...at, offsetX: 0, bEmitByRole: true }))
      .removeSelf()
      .start();
  }
  private launchAll(itemIds: readonly number[]): void {
    const rack = Object.values(MapData.buildingDatas[MapData.mapId]?.BuildingFireworksEmitter ?? {})[0];
    const fan = FAN[itemIds.length - 1];
    if (!rack || !fan) return;
    for (const [i, itemId] of itemIds.entries()) {
      game.mgrNewYear2024.fireworksPlayRecord(itemId, rack.x, rack.y);
      const x = rack.x + fan.apart * (i - (itemIds.length - 1) / 2);
      GameController.ins?.after(BETWEEN * i, () => create({ itemId, x, y: rack.y, offsetX: fan.offsets[i]!, bEmitByRole: false }));
    }
  }

  override updateLazy(): void {
    super.updateLazy();
    const role = GameController.ins?.role;
    if (!role) return;
    const { x, y, width, height } = this;
    game.mgrNewYear2024.bInAreaFireworks = Math.abs(role.x - x) < width / 2 && Math.abs(role.y - (y + height / 2)) < height / 2;
  }
  override updateInSight(): void {
    this.tryPlayEgg();
  }
  /** Launches the secret fireworks whose waiting time is over. */
  private tryPlayEgg(): void {
    const { fireworksWaitPlay: waiting, fireworksConfig } = game.mgrNewYear2024;
    for (let i = waiting.length - 1; i >= 0; i--) {
      const { itemId, time: since, x, y } = waiting[i]!;
      if (time() - since <= fireworksConfig.eggPlayWait) continue;
      waiting.splice(i, 1);
      console.log(`彩蛋 ${itemId} 播放`);
      create({ itemId, x, y, offsetX: 0, bEmitByRole: false });
      GameController.ins?.role?.playBubble('咦，这支我没点啊？');
    }
  }
}

BuildingBase.registerNpcLogicEntity('BuildingFireworksArea', BuildingFireworksArea);
