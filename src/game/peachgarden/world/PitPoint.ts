import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { Actor } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { Speaking } from '@/world/stage/Speaking';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomFloat, randomOne } from '@/zvframework/tools/random';

const SIZE = { width: 140, height: 64 } as const;
/** The pit's picture stands so high over the place that is dug. */
const RAISED = 50;
const BURST = 1;
/** Now and then somebody was at home. */
const AT_HOME = 0.25;
const moles = ['能不能先敲门！', '我在洗澡！', '又是你们楼上的！', '这是我存的！……好吧，拿去。', '轻点，刚铺的地！'];

/** A place with ore under it: nothing, a star, a hole that grows, and then everything leaps out. */
class PitPoint extends Actor {
  private bInBoom = false;
  private soil!: Node;
  private light!: Node;
  private star!: Node;

  override init(): void {
    super.init();
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_EXPOSE_ORE]: () => this.onMsgExposeOre(),
      [MESSAGE.MSG_DELETE_PIT]: ({ divideId }: { divideId: number }) => divideId === this.id && this.onMsgDeletePit(),
    });
  }
  override loadBaseData(): void {
    const { x, y } = game.mgrPeachGarden.getPitInfo(this.id)!;
    this.x = x;
    this.y = y + RAISED;
    this.setContentSize(SIZE.width, 2 * RAISED);
    this.opacity = 0;
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.light = node.addChild(picture('game/mining/beam')).setPosition(0, 40);
    this.soil = node.addChild(picture('game/mining/pit1')).setPosition(0, -RAISED);
    this.star = node.addChild(picture('icon/sparkles', { width: 46, height: 46 })).setPosition(0, -RAISED + 16);
    tween(this.star).to(0.6, { scale: 1.25 }, ease.sineInOut).to(0.6, { scale: 0.9 }, ease.sineInOut).repeat().start();
    this.setResNode(node, false);
  }

  private get distance(): number {
    const role = GameController.ins?.role;
    return role ? Math.hypot(role.x - this.x, role.y - this.y) : Number.POSITIVE_INFINITY;
  }
  private onMsgExposeOre(): void {
    if (this.distance < game.mgrPeachGarden.baseConfig.exposeRadius) game.mgrPeachGarden.exposeOrePile(this.id);
  }
  private onMsgDeletePit(): void {
    const { mgrPeachGarden } = game;
    mgrPeachGarden.levelPos(this.id);
    mgrPeachGarden.deletePit(this.id);
    GameController.ins?.removeActor(this);
    mgrPeachGarden.generateNewPit(this.id);
  }

  override updateLazy(): void {
    const { mgrPeachGarden } = game;
    const [role, pile] = [GameController.ins?.role, mgrPeachGarden.getOrePileInfo(this.id)];
    if (!role || !pile || !this.soil || this.bInBoom) return;
    const foot = this.y - RAISED;
    if (Math.abs(role.x - this.x) < SIZE.width && Math.abs(role.y - foot) < SIZE.height) mgrPeachGarden.stayPos(this.id, this.x, foot);
    else mgrPeachGarden.levelPos(this.id);
    this.opacity = pile.bExpose ? 255 : 0;
    this.showStage();
    if (pile.curHp <= 0) this.burst();
  }
  private showStage(): void {
    const { maxHp, curHp, ores } = game.mgrPeachGarden.getOrePileInfo(this.id)!;
    const dug = maxHp - curHp;
    const stage = Math.min(3, Math.floor(dug / (maxHp / 2)) + 1) as 1 | 2 | 3;
    this.star.active = dug === 0;
    this.soil.active = dug > 0;
    this.light.active = dug > 0;
    if (dug === 0) return;
    show(this.soil.getComponent(Sprite)!, `game/mining/pit${stage}`);
    this.soil.scale = [0.5, 0.7, 0.9][stage - 1]!;
    this.light.scaleX = this.soil.scale;
    this.light.scaleY = dug / maxHp;
    const best = [...ores].sort((a, b) => cfg.get_peach_garden_ore_db(b.oreId)!.level - cfg.get_peach_garden_ore_db(a.oreId)!.level)[0];
    this.light.color = cfg.get_peach_garden_ore_type_db(best ? cfg.get_peach_garden_ore_db(best.oreId)!.type : 1)!.color;
  }
  private burst(): void {
    this.bInBoom = true;
    if (randomFloat(0, 1) < AT_HOME) this.wake();
    GameController.ins?.after(BURST, () => game.mgrPeachGarden.showOres(this.id));
  }
  private wake(): void {
    const mole = new Node().setPosition(0, -RAISED);
    mole.addChild(picture('game/mining/mole', { width: 96, height: 77 }));
    this.soil.parent!.addChild(mole);
    Object.assign(mole.addComponent(Speaking), { head: 52 }).say(randomOne(moles)!);
    tween(mole).to(0.3, { y: 40 }, ease.backOut).delay(0.5).to(0.2, { y: -RAISED }).start();
  }
}

const put = (world: GameController, divideId: number) => world.addActor(new PitPoint(`pit_${divideId}`, divideId, world.node));
populate('game', (world) => {
  for (const divideId of game.mgrPeachGarden.getPits()) put(world, divideId);
});
spawnOn('MSG_NEW_PIT', put);
