/*
 * Puts the remaining litter into the town and lets the player clear it piece by piece.
 * `mgrParkGarbage` knows which pieces are cleaned and whether it is cleaning time, and each actor
 * follows that state while in sight. A click leads through `reachFor` to `clean`, which gives the
 * reward, records the piece and removes the actor.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Sprite } from '@/engine/sprite';
import { Actor } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import type { TitlePlace } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { reachFor } from '@/world/role/reachFor';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomOne } from '@/zvframework/tools/random';

const REACH: TitlePlace = { interactiveDisX: 100, interactiveDisY: 25, titleOffsetX: 0, titleOffsetY: 35 };
const SIZE = 44;
/** World in which the park lies. */
const TOWN = 1;

/** A piece of litter in the park. */
class GarbagePark extends Actor {
  private readonly row = cfg.get_park_garbage_db(this.id);

  override loadBaseData(): void {
    // An unknown path point puts the piece at 0, 0 instead of failing.
    const { x, y } = game.mgrGame.getPathPointData(this.row?.posName ?? '') ?? { x: 0, y: 0 };
    Object.assign(this, { x, y });
    this.setContentSize(SIZE, SIZE);
    this.setAnchorPoint(0.5, 0);
    this.opacity = 0;
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    node.addComponent(Sprite).loadSpriteFrame(this.row!.icon);
    this.setResNode(node);
    node.setAnchorPoint(0.5, 0);
  }
  override updateInSight(): void {
    // Outside cleaning time the piece stays in the world but is invisible and cannot be clicked,
    // so it can appear again without being added anew.
    if (!game.mgrParkGarbage.isCleaningTime()) {
      this.opacity = 0;
      this.hideInteractiveTitle();
      return;
    }
    this.opacity = 255;
    // The record in the manager decides, so a piece already marked as cleaned goes away here too.
    if (game.mgrParkGarbage.getGarbageInfo(this.id)?.bCleaned) this.leave();
    else
      this.showSpecialInteractiveTitle({
        label: '清理垃圾',
        kind: 'clean',
        place: REACH,
        onClick: () => reachFor(this, () => this.clean(), 'clean'),
      });
  }
  private leave(): void {
    this.hideInteractiveTitle();
    GameController.ins?.removeActor(this);
  }

  private clean(): void {
    const { mgrAnniversary2023, mgrBag, mgrTask, mgrParkGarbage } = game;
    const { garbageItems, garbageCount } = mgrAnniversary2023.config;
    const itemId = randomOne(garbageItems);
    // The reward is optional: without an item the cleaning still counts for the task and the
    // record.
    if (itemId) {
      const amount = random(...garbageCount);
      GameController.ins?.addItemTip(itemId, amount);
      mgrBag.addItemAmount(itemId, amount, ITEM_REASON_DB_ID.garbageOther);
    }
    mgrTask.commitData('MSG_CLEAN_PARK_GARBAGE', 1);
    mgrParkGarbage.doClean(this.id);
    GameController.ins?.role?.playBubble(this.row!.says);
    // This must come after `doClean`, or the last piece would still count as dirty and the people
    // in the park would never hear of it.
    if (mgrParkGarbage.isAllCleaned()) MsgHandler.sendMsg('MSG_PARK_IS_CLEAN');
    this.leave();
  }
}

populate('game', (world) => {
  if (game.mgrGame.mapId !== TOWN) return;
  // Pieces without a config row are skipped here, which lets `loadRes` and `clean` rely on `row`.
  for (const { id, bCleaned } of Object.values(game.mgrParkGarbage.garbages))
    if (!bCleaned && cfg.get_park_garbage_db(id)) world.addActor(new GarbagePark(`parkGarbage_${id}`, id, world.node));
});
