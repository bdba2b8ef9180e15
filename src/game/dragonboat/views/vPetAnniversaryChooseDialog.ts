/*
 * Offers up to three pets and gives the player the chosen one. Place n on the screen belongs to
 * index n - 1 of petIds, and selectIdx points into the same list. A tap on a pet only marks it,
 * and the button below gives it. If the dialog was opened for a boat reward, closing it puts the
 * pet off, while choosing marks the reward as taken.
 */
import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import type { PetId } from '@/game/pets/rows';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPetAnniversaryChooseDialog.prefab';

const TRICK_INTERVAL = 5;
const places = [1, 2, 3] as const;

/** The player chooses one of three pets, which show their tricks meanwhile. */
export class vPetAnniversaryChooseDialog extends dialog<typeof prefab, { dragonBoatRewardId?: number }>() {
  petIds: PetId[] = [];
  /**
   * Stays -1 until a pet is tapped, so that the lookup in petIds finds nothing and the button asks
   * for a choice.
   */
  selectIdx = -1;
  /** Index of each pet's next trick. */
  private readonly animIdx = new Map<PetId, number>();

  override onResourceLoaded(): void {
    this.petIds = game.mgrAnniversary2023.getAnniversaryPetIds().slice(0, places.length);
    for (const n of places) {
      // With fewer than three pets, the places left over find no pet and are hidden.
      const pet = cfg.get_pet_db(this.petIds[n - 1] ?? 0);
      this[`buttonPet${n}`].node.active = pet !== undefined;
      this[`select${n}`].active = false;
      if (!pet) continue;
      this[`petIcon${n}`].loadSpriteFrameAdaptDouble(cfg.get_pet_skin_db(pet.skinId)?.icon ?? '');
      this[`name${n}`].string = pet.name;
      this[`desc${n}`].string = pet.desc;
    }
    lookLike(this.buttonChoose, 'off');
    this.perform();
    Timer.callLoop(TRICK_INTERVAL, () => this.perform(), this);
  }
  private perform(): void {
    for (const [i, petId] of this.petIds.entries()) {
      const { spine, animations, skinId } = cfg.get_pet_db(petId)!;
      const next = this.animIdx.get(petId) ?? 0;
      this[`figurePet${places[i]!}`].show(spine, animations[next], cfg.get_pet_skin_db(skinId)?.skinName);
      // Wraps around at the end: a pet with three animations goes through 0, 1, 2 and 0 again.
      this.animIdx.set(petId, (next + 1) % animations.length);
    }
  }

  /**
   * Ignores touches that are not clicks, so that they leave the selection as it is.
   */
  private select(n: (typeof places)[number], touch: Touch): void {
    if (!touch.isClick()) return;
    this.selectIdx = n - 1;
    lookLike(this.buttonChoose, 'main');
    for (const one of places) this[`select${one}`].active = one === n;
  }
  onTouchButtonPet1(touch: Touch): void {
    this.select(1, touch);
  }
  onTouchButtonPet2(touch: Touch): void {
    this.select(2, touch);
  }
  onTouchButtonPet3(touch: Touch): void {
    this.select(3, touch);
  }
  override onTouchButtonClose(): void {
    const { dragonBoatRewardId: rewardId } = this.context;
    // While the dialog closes after a choice, the pet has been given already, so a tap on the
    // close button must not put it off.
    if (!this.bClosing && rewardId) game.mgrDragonBoat.putOffPet(rewardId);
    super.onTouchButtonClose();
  }
  /** Gives one pet for a reward, however often and in how many dialogs the button is tapped. */
  onTouchButtonChoose(): void {
    if (this.bClosing) return;
    const { mgrDragonBoat, mgrNewPet, mgrTip } = game;
    const petId = this.petIds[this.selectIdx];
    const { dragonBoatRewardId: rewardId } = this.context;
    if (!petId) {
      mgrTip.showMsgTip('请先选择要领取的宠物!');
      return;
    }
    // The reward may have been taken since this dialog was opened; then it closes without giving a
    // pet.
    if (rewardId && mgrDragonBoat.isTakedReward(rewardId)) {
      this.closeDialog();
      return;
    }
    // rewardPet() is told no id, so getPet() has to come first with the chosen one. If that
    // returns nothing, the dialog stays open and the reward stays unmarked.
    if (!mgrNewPet.getPet(petId)) return;
    mgrNewPet.rewardPet();
    mgrTip.showMsgTip('领取成功!');
    this.closeDialog();
    // Comes after the pet is given, so that none of the early returns above can use up the reward.
    if (rewardId) mgrDragonBoat.doMarkTakeReward(rewardId);
  }
}
