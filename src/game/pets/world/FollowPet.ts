import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Animal } from '@/world/actors/Animal';
import { besideRole, Following, farFromRole, LEFT_BEHIND } from '@/world/actors/Following';
import { type SpecialTitle, type TitlePlace, theWorld } from '@/world/actors/theWorld';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { petKinds } from './petKinds';

export const PET_STATE = {
  st_stay: 1,
  st_move: 2,
  st_feed_wait: 3,
  st_feeding: 4,
  st_stay_rain: 5,
  st_follow: 6,
  st_guard: 7,
  st_collect: 8,
} as const;
type PetState = (typeof PET_STATE)[keyof typeof PET_STATE];
const { st_stay, st_feed_wait, st_feeding, st_follow, st_guard } = PET_STATE;

const title: TitlePlace = { interactiveDisX: 300, interactiveDisY: 60, titleOffsetX: 30, titleOffsetY: 70 };
/** Distance from which the pet can be fed. */
const NEAR = 100;
/** Distance below which the pet steps aside before a meal, because it would stand inside the player. */
const MIN_FEEDING_DISTANCE = 45;
/** Distance above which a called pet appears beside the player instead of walking. */
const WALKING_DISTANCE = 150;
const THANKS_SECONDS = 2;

/** A pet of the player's. It is shown while it follows: it runs beside the player, rests, asks for food, and does its own work. */
export class FollowPet extends Animal {
  private readonly kind = petKinds[this.name]!;
  curPetState: PetState = st_stay;
  bShowFeed = false;
  protected readonly following = new Following(this);
  private thanksLeft = 0;
  /** Whether the pet has shown a coat yet: the first coat appears without an effect. */
  private bDressed = false;

  override loadBaseData(): void {
    super.loadBaseData();
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_FEED_PET]: ({ petId, itemId }) => petId === this.kind.petId && this.onFeed(itemId),
      [MESSAGE.MSG_SET_fOLLOW_PET]: (petId) => petId === this.kind.petId && this.isOwned && this.onCalled(),
    });
    // The picture is only loaded for the pet that follows.
    this.extraActive = this.isOut;
    if (!this.isOwned) return;
    Object.assign(this, game.mgrGame.getRolePos());
    this.curPetState = st_follow;
  }
  override get moveSpeed(): number {
    return 100;
  }
  protected get isOwned(): boolean {
    return game.mgrNewPet.isHavePet(this.kind.petId);
  }
  /** Whether this pet follows the player; the others are hidden. */
  protected get isOut(): boolean {
    return this.isOwned && game.mgrNewPet.getFollowPetId() === this.kind.petId;
  }

  // ——— behaviour

  override act(motion: string): void {
    super.act(motion);
    this.wearBowl(this.mayEat());
  }
  override update(dt: number): void {
    this.extraActive = this.isOut;
    this.opacity = this.isOut && !game.mgrPerform.isPerforming() ? 255 : 0;
    if (this.isOut && !this.work(dt)) this.accompany(dt);
  }
  /** Does the special work of the pet. Returns whether the pet is busy with it. */
  protected work(_dt: number): boolean {
    return false;
  }
  protected accompany(dt: number): void {
    switch (this.curPetState) {
      case st_feeding:
        this.act(this.kind.thanks);
        this.thanksLeft -= dt;
        if (this.thanksLeft <= 0) this.curPetState = st_stay;
        break;
      case st_feed_wait:
        this.act(this.kind.idle);
        break;
      case st_stay:
      case st_guard:
        if (farFromRole(this) >= LEFT_BEHIND) this.curPetState = st_follow;
        else this.rest(dt);
        break;
      default:
        if (!this.following.step(dt)) this.curPetState = st_guard;
    }
  }
  /** Lets the pet rest. A hungry pet shows its hunger. */
  protected rest(dt: number): void {
    if (this.mayEat()) this.passTime(dt, 'hungry', [this.kind.idle]);
    else this.passTime(dt, this.kind.idle, this.kind.pastimes);
  }

  // ——— food

  protected mayEat(): boolean {
    return game.mgrNewPet.isCanFeedPet(this.kind.petId);
  }
  protected feed(itemId: number): void {
    game.mgrNewPet.feedPet(this.kind.petId, itemId);
  }
  private onFeed(itemId?: number): void {
    if (!itemId || game.mgrBag.getItemAmount(itemId) < 1 || !this.mayEat()) {
      this.curPetState = st_stay;
      return;
    }
    game.mgrBag.addItemAmount(itemId, -1, ITEM_REASON_DB_ID.petFed);
    this.curPetState = st_feeding;
    this.thanksLeft = THANKS_SECONDS;
    this.feed(itemId);
  }
  private offerFood(): void {
    const { petId, idle } = this.kind;
    if (!game.mgrNewPet.isHavePetFood(petId)) {
      game.mgrNewPet.tellPetFood(petId);
      return;
    }
    const beside = besideRole();
    if (beside && farFromRole(this) < MIN_FEEDING_DISTANCE && game.mgrGame.isWalkable(beside)) this.setPosition(beside.x, beside.y);
    this.act(idle);
    this.curPetState = st_feed_wait;
    const fOnDialogClose = () => {
      if (this.curPetState === st_feed_wait) this.curPetState = st_stay;
    };
    game.mgrDirector.openDialog('vBagDialog', { feedPetId: petId, fOnDialogClose });
    this.updateLazy();
  }
  private onCalled(): void {
    const role = theWorld.current?.role ?? game.mgrGame.getRolePos();
    if (Math.abs(role.x - this.x) > WALKING_DISTANCE || Math.abs(role.y - this.y) > WALKING_DISTANCE) this.setPosition(role.x, role.y);
    this.curPetState = st_follow;
  }

  // ——— signs and coats

  /** The sign for the pet's special service. */
  protected get service(): SpecialTitle | undefined {
    return undefined;
  }
  /** Whether signs can be shown at the pet. */
  protected get isApproachable(): boolean {
    return this.isOut;
  }
  override updateLazy(): void {
    if (!this.isApproachable || !this.isResLoaded()) {
      this.hideInteractiveTitle();
      return;
    }
    const { mgrNewPet, mgrDirector } = game;
    const { petId, feeds, treat } = this.kind;
    this.bShowFeed = !([st_feed_wait, st_feeding] as number[]).includes(this.curPetState) && farFromRole(this) < NEAR && this.mayEat();
    if (this.isOut && mgrNewPet.isNeedNewMapShapeshift()) {
      mgrNewPet.tryNewMapShapeshift(petId);
      const onClick = () => mgrDirector.warpSceneWithEffect('vMapBuildScene');
      this.showSpecialInteractiveTitle({ label: '建造', kind: 'talk', place: title, onClick });
    } else if (this.service) this.showSpecialInteractiveTitle({ ...this.service, place: title });
    else if (this.bShowFeed)
      this.showSpecialInteractiveTitle({ label: '喂它', kind: feeds, deed: treat, place: title, onClick: () => this.offerFood() });
    else this.hideInteractiveTitle();
    const bShifted = cfg.get_pet_item_skin_db(mgrNewPet.getPetInfo(petId).curSkinId) !== undefined;
    this.wear(mgrNewPet.getPetSkin(petId), bShifted && this.bDressed);
    this.bDressed = true;
  }
}
