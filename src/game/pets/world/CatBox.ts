import type { Point } from '@/engine/geometry';
import { NPCBase } from '@/world/actors/NPCBase';
import type { TitlePlace } from '@/world/actors/theWorld';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Beside the cat, not under it. */
const BESIDE = 25;
/** A place outside of it is none. */
const WORLD = 30_000;
const title: TitlePlace = { interactiveDisX: 130, interactiveDisY: 90, titleOffsetX: 0, titleOffsetY: 56 };

/** Whatever the stray cat found right for a fish. */
class CatBox extends NPCBase {
  private bShown = false;

  override loadBaseData(): void {
    super.loadBaseData();
    const { mgrPet, mgrGame } = game;
    const role = mgrGame.getRolePos();
    const start = Math.abs(role.x) <= WORLD ? role : mgrGame.getPathPointData('role');
    this.bShown = mgrPet.isYesterdayFedCat() && !mgrPet.isTodayGetCatBox();
    this.place((this.bShown && mgrPet.getCatBoxPos()) || start || this.position);
    this.bGlobalUpdate = true;
    this.setContentSize(50, 40);
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_HIDE_CAT_BOX]: () => {
        this.bShown = false;
      },
      [MESSAGE.MSG_PUT_CAT_BOX]: (cat: Point) => this.put(cat),
    });
  }
  private place({ x, y }: Readonly<Point>): void {
    this.setPosition(x, y);
  }
  private put({ x, y }: Point): void {
    const place = { x: x + BESIDE, y };
    this.place(place);
    game.mgrPet.setCatBoxPos(place);
    this.bShown = true;
  }

  /** Who does not come for it on its day has missed it. */
  override updateLazy(): void {
    if (game.mgrGameTimer.getCurDayIndex() - game.mgrPet.getFeedCatDayIndex() > 1) this.bShown = false;
    this.opacity = this.bShown && !game.mgrPerform.isPerforming() ? 255 : 0;
    if (this.opacity > 0)
      this.showSpecialInteractiveTitle({ label: '打开', kind: 'gift', deed: 'wrapped-gift', place: title, onClick: () => this.open() });
    else this.hideInteractiveTitle();
  }
  private open(): void {
    if (!this.bShown) return;
    this.bShown = false;
    const rewardId = game.mgrPet.getFeedCatItemId();
    game.mgrPet.getCatBox();
    game.mgrDirector.openDialog('vGetCatItemDialog', { rewardId });
    this.updateLazy();
  }
}
NPCBase.registerNpcLogicEntity('catBox', CatBox);
