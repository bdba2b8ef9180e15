import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID, PATH_POINT_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { Animal } from '@/world/actors/Animal';
import { NPCBase } from '@/world/actors/NPCBase';
import type { TitlePlace } from '@/world/actors/theWorld';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import type { BTNode, TreeList } from '@/world/behaviour/BTNode';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { CustomBTAction } from '@/world/behaviour/CustomBTAction';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { randomOne } from '@/zvframework/tools/random';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { PET_ID } from '../rows';
import { appearWithBox } from './GiftBox';

const { kcat1, kcat2, kcat3, kcatFeed1, kcatFeed2, kcatFeed3 } = PATH_POINT_DB_ID;
/** Places at the waters where the cat begs after a catch. The lake has none. */
const PLACES: Record<number, string> = { 1: kcatFeed1, 2: kcatFeed2, 3: kcatFeed3 };
const CAT_STATE = { st_stay: 1, st_feed_wait: 2, st_feeding: 3 } as const;
const { st_stay, st_feed_wait, st_feeding } = CAT_STATE;
/**
 * Seconds. `ASKS`: for begging. `THANKS`: after a meal. `LATEST`: longest wait for the cat's picture. `PRETENDS`: for washing itself after it has put
 * down a box.
 */
const [ASKS, THANKS, LATEST, PRETENDS] = [60, 2, 3, 6];
/** Reach of the sign at the water, wide enough for a player who still stands there. */
const title: TitlePlace = { interactiveDisX: 260, interactiveDisY: 200, titleOffsetX: 0, titleOffsetY: 62 };

/** Reach of the sign while the cat lies about. */
const lying: TitlePlace = { ...title, interactiveDisX: 80, interactiveDisY: 60 };

const when = (is: () => boolean, ...steps: BTNode[]): TreeList => [new BTSequence(new BTPreconditionFun(is)), steps];

/** The stray cat. It begs after a catch, and brings a box on the day after a meal. */
export class Cat extends Animal {
  curCatState: 0 | 1 | 2 | 3 = 0;
  private home: Point = { x: 0, y: 0 };
  /** The water of the last catch. */
  private waterId = 0;
  private bCatchFish = false;
  private left = 0;
  private bBrings = false;
  private bPretends = false;

  override loadBaseData(): void {
    super.loadBaseData();
    this.home = game.mgrGame.getPathPointData(randomOne([kcat1, kcat2, kcat3])!) ?? this.home;
    Object.assign(this, { x: this.home.x, y: this.home.y });
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_CATCH_FISH]: ({ fishId, watersId }) => this.onCatch(fishId, watersId),
      [MESSAGE.MSG_FEED_STRAY_CAT]: this.onFeed,
    });
  }
  override get moveSpeed(): number {
    return 150;
  }

  // ——— catch and food

  private onCatch(fishId: number, watersId: number): void {
    if (!cfg.get_fish_db(fishId)?.bFish || game.mgrPet.isTodayFedCat() || game.mgrPet.isCatBegFoodInCd()) return;
    this.bCatchFish = true;
    this.waterId = watersId;
  }
  private offerFood(): void {
    if (!game.mgrNewPet.isHavePetFood(PET_ID.CAT)) game.mgrNewPet.tellPetFood(PET_ID.CAT);
    else game.mgrDirector.openDialog('vBagDialog', { bFeedStrayCat: true, feedPetId: PET_ID.CAT });
  }
  /** Feeds the cat, once a day, with food from the bag. Without an item the player has refused. */
  private onFeed(itemId?: number): void {
    const { mgrBag, mgrPet } = game;
    if (!itemId) mgrPet.recordCatBegFoodTime();
    if (!itemId || mgrPet.isTodayFedCat() || mgrBag.getItemAmount(itemId) < 1) return;
    mgrBag.addItemAmount(itemId, -1, ITEM_REASON_DB_ID.strayCatFed);
    mgrPet.feedCat(itemId);
    mgrPet.recordFeedCatDay();
    mgrPet.recordCatBegFoodTime();
    this.curCatState = st_feeding;
    this.left = THANKS;
  }

  // ——— behaviour

  override createAITree(): void {
    const { mgrPet, mgrNewPet } = game;
    const isAsking = () =>
      this.bCatchFish && this.waterId in PLACES && !mgrPet.isTodayFedCat() && !mgrPet.isCatBegFoodInCd() && mgrNewPet.isHavePetFood(PET_ID.CAT);
    const goTo = (place: () => Point | undefined) => new CallbackAction(() => this.database!.setData('target', place() ?? this.home));
    const lieAbout = () => new CustomBTAction(null, (dt) => this.lie(dt), null, this);
    this.root = new BTPrioritySelector();
    this.root.setTree([
      ...when(
        () => this.curCatState === st_feeding,
        this.during('love', () => void (this.curCatState = st_stay)),
      ),
      ...when(
        () => this.isBringing(),
        new CallbackAction(() => this.bring()),
        new CustomBTAction(
          () => void (this.left = LATEST),
          (dt) => !this.isResLoaded() && (this.left -= dt) > 0,
          null,
          this,
        ),
        goTo(() => this.beforeHisFeet()),
        new PathFindingAction(this, true),
        new CallbackAction(() => this.putBox()),
      ),
      ...when(
        () => this.bPretends,
        this.during('wash', () => void (this.bPretends = false)),
      ),
      ...when(
        isAsking,
        goTo(() => game.mgrGame.getPathPointData(PLACES[this.waterId]!)),
        new PathFindingAction(this, true),
        new CallbackAction(() => this.ask()),
        new CustomBTAction(
          null,
          (dt) => this.keepAsking(dt),
          () => void (this.curCatState = this.curCatState === st_feed_wait ? st_stay : this.curCatState),
          this,
        ),
      ),
      ...when(
        () => true,
        new CallbackAction(() => this.goHome()),
        new PathFindingAction(this, true),
        new CallbackAction(() => this.cry(SOUND.meow)),
        lieAbout(),
      ),
    ]);
  }
  /** Plays one motion until `left` has run out. */
  private during(motion: string, then: () => void): BTNode {
    const go = (dt: number): boolean => {
      this.act(motion);
      this.left -= dt;
      if (this.left <= 0) then();
      return this.left > 0;
    };
    return new CustomBTAction(null, go, null, this);
  }
  private lie(dt: number): boolean {
    this.passTime(dt, 'wo', ['wash', 'sleep', 'idle']);
    return true;
  }
  private goHome(): void {
    this.bBrings = false;
    this.carry('');
    this.bCatchFish = false;
    this.curCatState = st_stay;
    this.database!.setData('target', this.home);
  }

  // ——— begging at the water

  private ask(): void {
    this.curCatState = st_feed_wait;
    this.left = ASKS;
    this.cry(SOUND.meow);
  }
  /** The time doesn't run while the bag is open. */
  private keepAsking(dt: number): boolean {
    this.passTime(dt, 'hungry', ['wo']);
    const { role } = GameController.ins ?? {};
    if (role) this.forward(role.x - this.x);
    if (!DialogBase.hasDialogExists()) this.left -= dt;
    if (this.left <= 0) game.mgrPet.recordCatBegFoodTime();
    return this.left > 0;
  }

  // ——— bringing the box

  private isBringing(): boolean {
    const { mgrPet, mgrPerform, mgrGame } = game;
    const role = GameController.ins?.role;
    if (!role || !mgrPet.isYesterdayFedCat() || mgrPet.isTodayGetCatBox() || mgrPet.isTodaySendCatBox()) return false;
    // The cat doesn't come while a dialog or a scene hides it.
    return (this.bBrings || !DialogBase.hasDialogExists()) && !mgrPerform.isPerforming() && !mgrGame.getCurInArea(role.position);
  }
  private bring(): void {
    this.bBrings = true;
    this.bCatchFish = false;
    MsgHandler.sendMsg(MESSAGE.MSG_HIDE_CAT_BOX);
    appearWithBox(this);
  }
  /** A place beside the player, with room for the box between them. */
  private beforeHisFeet(): Point {
    const { x, y } = GameController.ins!.role!.position;
    const place = { x: x - 52, y: y - 4 };
    return game.mgrGame.isWalkable(place) ? place : { x, y };
  }
  private putBox(): void {
    game.mgrPet.sendCatBox();
    MsgHandler.sendMsg(MESSAGE.MSG_PUT_CAT_BOX, { ...this.position });
    this.carry('');
    this.left = PRETENDS;
    this.bBrings = false;
    this.bPretends = true;
  }

  override updateLazy(): void {
    this.opacity = game.mgrPerform.isPerforming() ? 0 : 255;
    if (!this.isResLoaded()) return;
    this.wear(game.mgrNewPet.getPetSkin(PET_ID.CAT));
    if (this.curCatState === st_feed_wait)
      this.showSpecialInteractiveTitle({ label: '喂它', kind: 'feedCat', deed: 'fish', place: title, onClick: () => this.offerFood() });
    else if (this.curCatState === st_stay && !this.bBrings && !this.bPretends) this.offerAtHome();
    else this.hideInteractiveTitle();
  }
  /** Offers to feed the cat with fish already in the bag. */
  private offerAtHome(): void {
    const { mgrPet, mgrNewPet } = game;
    if (!mgrPet.isTodayFedCat() && mgrNewPet.isHavePetFood(PET_ID.CAT))
      this.showSpecialInteractiveTitle({ label: '喂它', kind: 'feedCat', deed: 'fish', place: lying, onClick: () => this.offerFood() });
    else this.showSpecialInteractiveTitle({ label: '看看它', kind: 'look', deed: 'eyes', place: lying, onClick: () => this.tellWish() });
  }
  /** Tells the player how to feed the cat. */
  private tellWish(): void {
    const { mgrPet, mgrTip } = game;
    mgrTip.showMsgTip(mgrPet.isTodayFedCat() ? '它今天吃过了，明天来谢你' : '它只认鱼：去钓一条，它会跟来');
  }
}
NPCBase.registerNpcLogicEntity('cat', Cat);
