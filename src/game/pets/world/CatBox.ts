/*
 * Shows the cat's box and opens it for the player. Loading reads from the pet records whether a
 * box is waiting and where. After that two messages from the cat drive it: one hides the box while
 * the cat carries it, the other sets it down beside the cat and stores the spot for later loads.
 */
import type { Point } from '@/engine/geometry';
import { NPCBase } from '@/world/actors/NPCBase';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { BESIDE, GiftBox } from './GiftBox';

/** Greatest valid coordinate. */
const WORLD = 30_000;

/** The stray cat's box. */
class CatBox extends GiftBox {
  protected isThere = false;

  override loadBaseData(): void {
    super.loadBaseData();
    const { mgrPet, mgrGame } = game;
    const role = mgrGame.getRolePos();
    const start = Math.abs(role.x) <= WORLD ? role : mgrGame.getPathPointData('role');
    this.isThere = mgrPet.isYesterdayFedCat() && !mgrPet.isTodayGetCatBox();
    this.place((this.isThere && mgrPet.getCatBoxPos()) || start || this.position);
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_HIDE_CAT_BOX]: () => {
        this.isThere = false;
      },
      [MESSAGE.MSG_PUT_CAT_BOX]: (cat) => this.put(cat),
    });
  }
  private place({ x, y }: Readonly<Point>): void {
    this.setPosition(x, y);
  }
  private put({ x, y }: Point): void {
    const place = { x: x + BESIDE, y };
    this.place(place);
    game.mgrPet.setCatBoxPos(place);
    this.isThere = true;
  }

  /** Removes the box after its day. */
  override updateLazy(): void {
    // Fed on day 5, the box may stand through day 6 (6 - 5 = 1) and goes on day 7 (2 > 1).
    if (game.mgrGameTimer.getCurDayIndex() - game.mgrPet.getFeedCatDayIndex() > 1) this.isThere = false;
    super.updateLazy();
  }
  protected open(): void {
    if (!this.isThere) return;
    // Cleared first, so that a second call finds nothing to open.
    this.isThere = false;
    const rewardId = game.mgrPet.getFeedCatItemId();
    game.mgrPet.getCatBox();
    game.mgrDirector.openDialog('vGetCatItemDialog', { rewardId });
  }
}
NPCBase.registerNpcLogicEntity('catBox', CatBox);
