import { PATH_POINT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { NPCBase } from '@/world/actors/NPCBase';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { FadeOutAction } from '@/world/behaviour/actions/FadeOutAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { BTPreconditionBool } from '@/world/behaviour/preconditions/BTPreconditionBool';
import { populate } from '@/world/control/population';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomOne } from '@/zvframework/tools/random';

const { kcat1, kcat2, kcat3 } = PATH_POINT_DB_ID;
const HEART = 'bq_xinqing';
/** Height of the tree's crown above the ground. */
const HIGH = 90;
const FALL_SECONDS = 0.45;
/** Mood that the player gains by seeing a cat. */
const FEEL = 2;
const words = ['喵？', '喵！（本来在睡觉）', '喵。（记住你了）'];

/** A cat that sits in a tree until the player shakes it. It falls, looks around, runs home and lies down. */
class TreeCat extends NPCBase {
  override loadBaseData(): void {
    super.loadBaseData();
    // Kept out of the index of places, because it has no place of its own before it falls.
    this.bBanQuadTree = true;
    this.opacity = 0;
    // The cat may have been on its way home when the player left the town.
    game.mgrTrees.deleteMapCatIds(this.id);
    MsgHandler.registerListeners(this, { [MESSAGE.SHAKE_TREE_CAT]: this.onMsgShakeTreeCat });
  }
  override get moveSpeed(): number {
    return 150;
  }
  override updateInSight(): void {}
  override playMoveAnim(): void {
    this.resNode?.spine?.play('run');
  }

  private onMsgShakeTreeCat({ catId, x, y }: { catId: number; x: number; y: number }): void {
    if (catId !== this.id || this.database?.getData('bShaked')) return;
    stopTweens(this);
    this.opacity = 255;
    this.setPosition(x, y + HIGH);
    tween(this as { y: number })
      .to(FALL_SECONDS, { y }, ease.bounceOut)
      .start();
    game.mgrTrees.addMapCatIds(this.id);
    game.mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, FEEL);
    this.playBubble(randomOne(words)!, 'pink', { offsetY: 60 });
    this.showLove(true);
    this.database!.setData('bShaked', true);
  }
  private showLove(on: boolean): void {
    const { resNode } = this;
    const shown = resNode?.getChildByName(HEART);
    if (shown) game.mgrPool.put(shown);
    const heart = on && resNode ? game.mgrPool.get('spine', HEART) : null;
    if (!heart) return;
    heart.play('aixin');
    heart.scale = 0.3;
    resNode!.addChild(heart, 1).setPosition(0, 44);
  }

  override createAITree(): void {
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new BTSequence(new BTPreconditionBool('bShaked', true)),
      [
        new DelayAction(2, 2),
        new CallbackAction(() => {
          this.showLove(false);
          this.database!.setData('target', game.mgrGame.getPathPointData(randomOne([kcat1, kcat2, kcat3])!));
        }),
        new PathFindingAction(this),
        new CallbackAction(() => this.resNode?.spine?.play('wo')),
        new DelayAction(1, 1),
        new FadeOutAction(this, 0.3),
        new CallbackAction(() => {
          this.database!.setData('bShaked', false);
          game.mgrTrees.deleteMapCatIds(this.id);
        }),
      ],
    ]);
  }
}

populate('game', (world) => {
  for (const id of [1, 2, 3]) world.addActor(new TreeCat('TreeCat', id, world.node));
});
