/*
 * Places an actor in the world for each find that mgrPeachGarden lists, and hands the find over
 * once the player's vehicle collects it. The actor keeps little more than its id: what it is, and
 * whether it still exists, is read from mgrPeachGarden at each update, so an entry that vanishes
 * there takes the actor with it. Finds listed when the world is populated and finds announced
 * later by MSG_NEW_ORE go through the same function.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { Lying } from '@/world/actors/Lying';
import { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random } from '@/zvframework/tools/random';
import type { MapItem } from '../mgrPeachGarden';

const SIZE = 46;
/** Distance within which a module of the player's vehicle collects the find. */
const PICKUP_RANGE = 100;

/** An ore or a special find in the grass. */
class PeachGardenOrePoint extends Lying {
  /**
   * True until the leap of half a second ends. Until then updateLazy neither offers nor collects
   * the find, but still removes it when its entry is gone.
   */
  private bInJump = true;
  private lump: Node | null = null;

  protected get info(): MapItem | undefined {
    return game.mgrPeachGarden.getOreInfo(this.id);
  }
  private get row() {
    const { info } = this;
    const row = info && (cfg.get_peach_garden_ore_db(info.oreId) ?? cfg.get_peach_garden_mining_special_item_db(info.itemId));
    if (info && !row) console.error('不存在oreConfig', info.oreId, info.itemId);
    return row;
  }
  protected get size(): number {
    return SIZE;
  }
  /**
   * Without a row there is no picture and no leap, so bInJump stays true and the find can't be
   * offered or collected from updateLazy.
   */
  override loadRes(): void {
    const { row } = this;
    if (!row) return;
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.lump = node.addChild(picture(row.mapIcon ?? row.icon, { width: SIZE, height: SIZE }));
    this.scale = row.scaleForMap ?? 1;
    this.setResNode(node, false);
    // The picture lands up to 50 units sideways and 40 up or down from the actor, which stays put
    // itself. The peak is at least 30 above the landing point: y = 40 peaks at 70, and y = -20
    // peaks at 30.
    const [x, y] = [random(-50, 50), random(-40, 40)];
    tween(this.lump)
      .to(0.25, { x: x / 2, y: Math.max(0, y) + 30 }, ease.quadOut)
      .to(0.25, { x, y }, ease.quadIn)
      .call(() => {
        this.bInJump = false;
      })
      .start();
  }
  override updateLazy(): void {
    if (!this.info) {
      GameController.ins?.removeActor(this);
      return;
    }
    const { row } = this;
    if (this.bInJump || !row) return;
    if (this.isFetched) this.pickUp();
    else this.offer(row.name);
  }
  /** Whether a module of the player's vehicle collects this find now. */
  private get isFetched(): boolean {
    const role = GameController.ins?.role;
    const { isMouldEffectTive, MODULE_EFFECT_TYPE } = game.mgrDisassemblyRegroup;
    // Measured on each axis, so the area is a square: 99 on both axes is near enough, 100 on one
    // is not.
    if (!role || Math.abs(role.x - this.x) >= PICKUP_RANGE || Math.abs(role.y - this.y) >= PICKUP_RANGE) return false;
    return isMouldEffectTive(MODULE_EFFECT_TYPE.AUTOMATIC_COLLECT_ORE);
  }
  protected pickUp(): void {
    const { mgrPeachGarden } = game;
    const { info } = this;
    if (!info) return;
    // The place is read before the actor is removed, because the message needs it as the start of
    // the flight.
    const gPos = this.lump!.toWorld();
    const { oreId, itemId, weight, pureness } = info;
    // An oreId of 0 marks a special item. Its experience comes from its row, while that of an ore
    // is calculated from its weight too.
    if (oreId) {
      mgrPeachGarden.addWillAddExp(mgrPeachGarden.calcOreAddExp(oreId, weight));
      mgrPeachGarden.addOre(oreId, weight, pureness);
      MsgHandler.sendMsg('MSG_FLY_ORE', { oreId, gPos });
    } else {
      mgrPeachGarden.addWillAddExp(cfg.get_peach_garden_mining_special_item_db(itemId)?.exp ?? 0);
      mgrPeachGarden.addSpecialItem(itemId);
      MsgHandler.sendMsg('MSG_FLY_ORE_ITEN', { itemId, gPos });
    }
    mgrPeachGarden.collect(info.id);
    GameController.ins?.removeActor(this);
  }
}

const put = (world: GameController, id: number) => world.addActor(new PeachGardenOrePoint(`ore_${id}`, id, world.node));
populate('game', (world) => {
  for (const id of game.mgrPeachGarden.getMapItems()) put(world, id);
});
spawnOn('MSG_NEW_ORE', put);

// On a teleport `end` gives false without calling endDig, so the dig goes on.
trips.add({
  name: 'ore',
  isOn: () => game.mgrPeachGarden.isInDig(),
  tip: '你正在桃源挖矿!',
  hud: 'bDigOre',
  // The dig also ends at night and when the player leaves this life, with all finds brought home.
  end: (reason) => reason !== 'teleport' && game.mgrPeachGarden.endDig(),
});
