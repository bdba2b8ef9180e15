/*
 * Shows each pit of mgrPeachGarden as a dig spot whose look follows the hit points of its ore
 * pile. The manager owns the state: every update reports whether the player stands on the pit,
 * then draws the stage from the pile. When no hit points are left, the pit bursts once and its
 * ores are shown after a delay. Messages can expose a pile near the player or have a pit replaced.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { DigSpot } from '@/world/digging/DigSpot';
import { Speaking } from '@/world/stage/Speaking';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';
import { randomFloat, randomOne } from '@/zvframework/tools/random';

const BURST = 1;
/** Chance that a mole comes out of the pit and complains. */
const MOLE_CHANCE = 0.25;
const moles = ['能不能先敲门！', '我在洗澡！', '又是你们楼上的！', '这是我存的！……好吧，拿去。', '轻点，刚铺的地！'];

/** A pit with a pile of ore: hidden at first, then a star, then a hole that grows, until its ores leap out. */
class PitPoint extends DigSpot {
  /**
   * Set by the first update that finds no hit points left, and not cleared in this class. It keeps
   * later updates from scheduling showOres again.
   */
  private bInBoom = false;

  override init(): void {
    super.init();
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_EXPOSE_ORE]: () => this.onMsgExposeOre(),
      [MESSAGE.MSG_DELETE_PIT]: ({ divideId }) => divideId === this.id && this.onMsgDeletePit(),
    });
  }
  protected readonly colors = [0xffffff];
  protected get place() {
    return game.mgrPeachGarden.getPitInfo(this.id);
  }

  private get distance(): number {
    const role = GameController.ins?.role;
    // Without a role the distance is infinite, so no radius can expose the pile.
    return role ? pDistance(role, this) : Number.POSITIVE_INFINITY;
  }
  private onMsgExposeOre(): void {
    if (this.distance < game.mgrPeachGarden.baseConfig.exposeRadius) game.mgrPeachGarden.exposeOrePile(this.id);
  }
  /**
   * The old pit is levelled, deleted and taken off the world before a new one is requested with
   * its id.
   */
  private onMsgDeletePit(): void {
    const { mgrPeachGarden } = game;
    mgrPeachGarden.levelPos(this.id);
    mgrPeachGarden.deletePit(this.id);
    GameController.ins?.removeActor(this);
    mgrPeachGarden.generateNewPit(this.id);
  }

  override updateLazy(): void {
    const { mgrPeachGarden } = game;
    const role = GameController.ins?.role;
    const pile = mgrPeachGarden.getOrePileInfo(this.id);
    if (!role || !pile || !this.soil || this.bInBoom) return;
    const { x, y } = this.place!;
    if (this.bRoleHere) mgrPeachGarden.stayPos(this.id, x, y);
    else mgrPeachGarden.levelPos(this.id);
    // A hidden pile is only transparent: its stage is still updated, and it can still burst.
    this.opacity = pile.bExpose ? 255 : 0;
    this.showStage();
    if (pile.curHp <= 0) this.burst();
  }
  private showStage(): void {
    const { maxHp, curHp, ores } = game.mgrPeachGarden.getOrePileInfo(this.id)!;
    const dug = maxHp - curHp;
    this.star.active = dug === 0;
    // Stage 0 is an untouched pit. With maxHp 10, 4 dug gives floor(0.8) + 1 = 1, 5 gives 2 and 10
    // gives 3.
    this.showDug(dug === 0 ? 0 : Math.floor(dug / (maxHp / 2)) + 1, 1);
    if (dug === 0) return;
    const light = this.lights[0]!;
    light.scaleY = dug / maxHp;
    // Sorts a copy, so the manager's list keeps its order. The ore of the highest level decides
    // the colour; a pile without ores takes that of type 1.
    const best = [...ores].sort((a, b) => cfg.get_peach_garden_ore_db(b.oreId)!.level - cfg.get_peach_garden_ore_db(a.oreId)!.level)[0];
    light.color = cfg.get_peach_garden_ore_type_db(best ? cfg.get_peach_garden_ore_db(best.oreId)!.type : 1)!.color;
  }
  private burst(): void {
    this.bInBoom = true;
    if (randomFloat(0, 1) < MOLE_CHANCE) this.wake();
    GameController.ins?.after(BURST, () => game.mgrPeachGarden.showOres(this.id));
  }
  /**
   * The mole starts at the height of the soil, and its rise, pause and descent of 0.3, 0.5 and 0.2
   * add up to BURST.
   */
  private wake(): void {
    const mole = new Node().setPosition(0, this.soil.y);
    mole.addChild(picture('game/mining/mole', { width: 96, height: 77 }));
    this.soil.parent!.addChild(mole);
    Object.assign(mole.addComponent(Speaking), { head: 52 }).say(randomOne(moles)!);
    tween(mole).to(0.3, { y: 40 }, ease.backOut).delay(0.5).to(0.2, { y: this.soil.y }).start();
  }
}

const put = (world: GameController, divideId: number) => world.addActor(new PitPoint(`pit_${divideId}`, divideId, world.node));
populate('game', (world) => {
  for (const divideId of game.mgrPeachGarden.getPits()) put(world, divideId);
});
spawnOn('MSG_NEW_PIT', put);
