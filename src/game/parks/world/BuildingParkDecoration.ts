import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import type { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';

/** Distance from the middle of the place to the foot of the decoration. */
const FOOT = 55;
const SIZE = { width: 130, height: 160 } as const;

/** A decoration in the park; its id is that of the place. */
class BuildingParkDecoration extends NPCBase {
  private sprite: Sprite | null = null;
  private shown = 0;

  override loadBaseData(): void {
    const { x, y } = game.mgrGame.getNpcPos('BuildingParkDecGrid', this.id);
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(SIZE.width, SIZE.height);
    this.x = x;
    this.y = y - FOOT;
    MsgHandler.registerListeners(this, {
      MSG_PARK_GRID_DEC_CHANGE: ({ gridId }) => {
        if (gridId === this.id && this.refresh()) this.land();
      },
    });
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    this.sprite = node.addComponent(Sprite);
    this.setResNode(node);
    node.setAnchorPoint(0.5, 0);
    this.refresh();
  }
  /** A decoration neither speaks nor moves. */
  override updateInSight(): void {}
  override playIdleAnim(): void {}

  /** Shows the present item. Returns whether another one was put up. */
  private refresh(): boolean {
    const itemId = game.mgrParkDecoration.getGridItemId(this.id);
    if (!this.sprite || itemId === this.shown) return false;
    this.shown = itemId;
    const picture = cfg.get_item_template_db(itemId)?.mapIcon;
    if (picture) this.sprite.loadSpriteFrame(picture);
    else this.sprite.spriteFrame = null;
    return itemId !== 0;
  }
  /** Lets a new decoration bounce into its place. */
  private land(): void {
    const node = this.resNode!;
    game.mgrSound.play(SOUND.houseDown);
    stopTweens(node);
    node.scaleY = 0.6;
    tween(node).to(0.14, { scaleY: 1.14 }, ease.backOut).to(0.1, { scaleY: 0.92 }).to(0.1, { scaleY: 1.05 }).to(0.1, { scaleY: 1 }).start();
  }
}

/** Adds the decoration of a place that comes into view for the first time. */
export const loadGridParkDecoration = (world: GameController, gridId: number): NPCBase =>
  world.addActor(new BuildingParkDecoration('BuildingParkDecoration', gridId, world.node));
