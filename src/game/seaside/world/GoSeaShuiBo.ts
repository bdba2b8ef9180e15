/*
 * Places a pool at the path point of its beach area and checks in each update whether the player
 * can reach into it. The actor's `id` is also the id of the area, and the manager is asked and
 * told about the pool by it. The rings show only while the area holds a creature. A creature in a
 * pool starts with opacity 0, which stops its own catch check, so the pool reports the player's
 * reach instead.
 */
import { cfg } from '@/cfg';
import { MIN_Z, Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { ACTOR_TYPE } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { handOf } from './handOf';

/**
 * Counted from the centre to each side, so the hand must be within a square of 60 by 60, less than
 * the pool's width of 130.
 */
const REACH = 30;
const RING = '2d/effect/ripple';

/** A pool that the sea has left. Rings on the water show that a creature hides in it. */
class GoSeaShuiBo extends NPCBase {
  private shuiBo: Node | null = null;

  override loadBaseData(): void {
    this.type = ACTOR_TYPE.DYNAMIC;
    this.bGlobalUpdate = true;
    this.setAnchorPoint(0.5, 0.5);
    this.setContentSize(130, 62);
    const { x, y } = game.mgrGame.getPathPointData(cfg.get_go_sea_area_db(this.id)!.pathPoint)!;
    this.x = x;
    this.y = y;
  }
  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    const node = new ActorResNode(this);
    node.addComponent(Sprite).loadSpriteFrame('game/sea/pool');
    this.shuiBo = node.addChild(new Node('shuiBo'));
    // Both rings take 2.3 s a round (0 + 1.5 + 0.8 and 0.8 + 1.5 + 0), so they stay 0.8 s apart.
    // Without the second delay they would drift.
    for (const delay of [0, 0.8]) {
      const ring = this.shuiBo.addChild(new Node('ring'));
      ring.addComponent(Sprite).loadSpriteFrame(RING);
      ring.opacity = 0;
      tween(ring)
        .delay(delay)
        .set({ scale: 0.15, opacity: 230 })
        .to(1.5, { scale: 0.95, opacity: 0 })
        .delay(0.8 - delay)
        .repeat()
        .start();
    }
    this.setResNode(node);
  }
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 3;
  }
  /** A pool exists only at low tide. */
  override updateLazy(): void {
    this.extraActive = game.mgrGoSea.isStartedGoSea();
  }

  override update(dt: number): void {
    super.update(dt);
    const { mgrGoSea } = game;
    const role = GameController.ins?.role;
    if (!role || !mgrGoSea.isStartedGoSea()) return;
    if (this.shuiBo) this.shuiBo.active = mgrGoSea.isAreaHaveCreature(this.id);
    // Across, the hand counts; in depth, the player's own position does.
    if (Math.abs(handOf(role) - this.x) < REACH && Math.abs(role.y - this.y) < REACH) mgrGoSea.canCatchCreatureAreaId(this.id);
    else mgrGoSea.removeCanCatchCreatureAreaId(this.id);
  }
}

NPCBase.registerNpcLogicEntity('GoSeaShuiBo', GoSeaShuiBo);
