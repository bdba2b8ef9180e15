import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { amountOf, skillAt, skillText } from '../petFigure';
import type { PetId, PetLevelRow } from '../rows';
import type prefab from './vPetUpgradeDialog.prefab';

const EVERY = 5;
/** Text about the next level, if the description of the skill stays the same. */
const SAME = { box: '还是一个盒子，里面的东西好一些', other: '本事还是这个。心多一颗，谢礼归你' } as const;

/** The next level for the pet that follows. */
export class vPetUpgradeDialog extends dialog<typeof prefab>() {
  private animIdx = 0;
  private waited = EVERY;

  private get petId(): PetId {
    return game.mgrNewPet.getFollowPetId() as PetId;
  }
  override onResourceLoaded(): void {
    if (!this.petId) {
      this.closeDialog();
      return;
    }
    this.labelExplain.string = game.mgrNewPet.baseConfig.upgradeExplain;
    this.show(randomOne(['idle', 'walk', 'run'])!);
    this.fill();
  }
  /** Shows the pet in its usual coat, even while it has another shape. */
  private show(motion: string): void {
    const { spine, skinId } = cfg.get_pet_db(this.petId)!;
    const coat = cfg.get_pet_skin_db(game.mgrNewPet.getPetInfo(this.petId).curSkinId) ?? cfg.get_pet_skin_db(skinId)!;
    this.nodePet.show(spine, motion, coat.skinName);
  }
  override update(dt: number): void {
    super.update?.(dt);
    this.waited -= dt;
    if (this.waited > 0 || !this.isResourceLoaded() || !this.petId) return;
    this.waited = EVERY;
    const { animations } = cfg.get_pet_db(this.petId)!;
    this.animIdx = (this.animIdx + 1) % animations.length;
    this.show(animations[this.animIdx]!);
  }

  private fill(): void {
    const { mgrNewPet } = game;
    const { petId } = this;
    const { level, exp } = mgrNewPet.getPetInfo(petId);
    const row = mgrNewPet.getPetLevelConfig(petId, level)!;
    const bLast = mgrNewPet.isPetMaxLevel(petId);
    this.labelName.string = cfg.get_pet_db(petId)!.name;
    for (const [i, heart] of this.nodeLevel.children.entries()) heart.active = i < level;
    this.textSkillLeft.string = skillText(skillAt(petId, level), '#183e48');
    const [now, next] = [skillAt(petId, level), skillAt(petId, level + 1)];
    const same = SAME[next?.dropId ? 'box' : 'other'];
    this.textSkillRight.string = skillText(now) === skillText(next) ? same : skillText(next, '#840c11');
    for (const part of [this.nodeNext, this.nodeSkillRight, this.nodeUpgrade, this.buttonUpgrade.node, this.nodeReward, this.labelReward.node])
      part.active = !bLast;
    this.nodeMaxLvNotice.active = bLast;
    lookLike(this.buttonUpgrade, mgrNewPet.isCanPetUpgrade(petId) && game.mgrBag.hasAll(row.upgradeNeedItems) ? 'main' : 'off');
    this.progressBarExp.progress = bLast ? 1 : exp / row.needExp;
    this.labelProgress.string = bLast ? '已满' : `${Math.round(exp * 100) / 100}/${row.needExp}`;
    for (const i of [1, 2] as const) this.fillMaterial(i, row.upgradeNeedItems[i - 1]);
    const [reward] = row.rewards;
    if (!reward) return;
    this.spriteReward.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(reward[0])!.icon);
    this.labelAmount.string = `x${reward[1]}`;
  }
  private fillMaterial(i: 1 | 2, item: PetLevelRow['upgradeNeedItems'][number] | undefined): void {
    this[`nodeMaterial${i}`].active = item !== undefined;
    if (!item) return;
    const [itemId, amount] = item;
    const has = game.mgrBag.getItemAmount(itemId);
    this[`spriteMaterial${i}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
    const label = this[`labelHave${i}`];
    label.string = amountOf(has);
    label.node.color = has < amount ? color.tomatoDark : color.leafDark;
    this[`labelNeed${i}`].string = `/ ${amountOf(amount)}`;
  }

  onTouchButtonExplain(): void {
    this.nodeExplain.active = !this.nodeExplain.active;
  }
  onTouchButtonUpgrade(): void {
    if (this.bClosing || !game.mgrNewPet.tryUpgradePet(this.petId)) return;
    this.waited = EVERY;
    this.show('happy');
    this.fill();
  }
}
