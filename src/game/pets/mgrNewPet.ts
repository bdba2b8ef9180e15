import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { VerbsOf } from '@/game/options/verbs';
import { trips } from '@/world/trips';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { wanderers } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { random, randomOne } from '@/zvframework/tools/random';
import { DAY, HOUR } from '@/zvframework/tools/time';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { PetCare } from './PetCare';
import { PET_ID, PET_SKILL_TYPE, type PetBaseConfigRow, type PetId, type PetSkillRow } from './rows';

export { PET_SKILL_TYPE } from './rows';

/** Game seconds before the lion can carry the player across the map again. */
const LION_RESTS = 4 * HOUR;
/** Value of a coin in 元, from and to. */
const COIN = [20, 80] as const;
/** `WEAK`: health or fullness below which the "large heart" gene helps. `REFILL`: amount that the gene adds. */
const WEAK = 60;
const REFILL = 100;
/** The shop on the map that sells food for pets. */
const PET_SHOP = 'BuildingPetHouse';
const [COUPON, CATTLE_ITEM, DEBUG_GIFT] = [10_000_181, 10_000_185, 6100];

/** The abilities of the player's pets: a skill for each level, and sometimes a gene. */
export class mgrNewPet extends PetCare {
  static override readonly RECORD_KEY = 'mgrNewPet';
  static petSkillConfig: Record<number, PetSkillRow[]> = {};
  /** All buffs that a pet can bring. */
  private static petBuffs: ReadonlySet<number> = new Set();
  static baseConfig: PetBaseConfigRow;
  static _bDebug = false;

  static readonly verbs: VerbsOf<'pet.adopt' | 'pet.exchange'> = {
    'pet.adopt': { run: ({ petId, price: [itemId, amount] }) => mgrNewPet.adopt(petId, itemId, amount) },
    'pet.exchange': { run: () => mgrNewPet.addPetCattle() },
  };

  static override onLoad(): void {
    mgrNewPet.loadCare();
    mgrNewPet.baseConfig = cfg.get_pet_base_config_db(1)!;
    mgrNewPet.petSkillConfig = {};
    for (const row of Object.values(cfg.get_pet_skill_db_map())) (mgrNewPet.petSkillConfig[row.type] ??= []).push(row);
    const ofSkills = (mgrNewPet.petSkillConfig[PET_SKILL_TYPE.buff] ?? []).map(({ skillValue }) => skillValue!);
    const ofGenes = Object.values(cfg.get_pet_gene_db_map()).flatMap(({ buffIds }) => buffIds);
    mgrNewPet.petBuffs = new Set([...ofSkills, ...ofGenes]);
  }
  /** Runs after all managers have loaded. */
  static override onStart(): void {
    if (game.mgrPet.isAdoptDog() && !mgrNewPet.isHavePet(PET_ID.DOG)) mgrNewPet.getPet(PET_ID.DOG);
    slot.every(1, () => {
      mgrNewPet.updateBuffId();
      mgrNewPet.tryMacroheartDay();
    });
    mgrNewPet.record.lastGenerateCoinTime = game.mgrGameTimer.pastOrNow(mgrNewPet.record.lastGenerateCoinTime);
    mgrNewPet.keepTogether();
    const bAtHand = () => mgrNewPet.getFollowPetId() > 0 && (!mgrNewPet.isHungry() || mgrNewPet.isHavePetFood(mgrNewPet.getFollowPetId() as PetId));
    wanderers.ownPet = {
      bDoor: true,
      where: () => (bAtHand() ? game.mgrGame.getRolePos() : game.mgrGame.getWayTo(PET_SHOP)),
      atHand: () => bAtHand() && mgrNewPet.feedAtHand(),
    };
  }
  private static isHungry(): boolean {
    return mgrNewPet.isCanFeedPet(mgrNewPet.getFollowPetId() as PetId);
  }
  /** Opens the bag to feed a hungry pet, else says when it will be hungry again. The player needn't go anywhere for that. */
  private static feedAtHand(): true {
    if (mgrNewPet.isHungry()) game.mgrDirector.openDialog('vBagDialog', { feedPetId: mgrNewPet.getFollowPetId() });
    else game.mgrTip.showMsgTip('它刚吃过，隔四个钟头再喂');
    return true;
  }
  /** Keeps pets and their items together: an owned pet has its name tag in the bag, and an item of a pet brings the pet. */
  private static keepTogether(): void {
    for (const petId of mgrNewPet.getAllPet(true)) mgrNewPet.keep(cfg.get_pet_db(petId)!.skinId);
    for (const { id, petId } of Object.values(cfg.get_pet_item_to_pet_id_db_map())) {
      if (game.mgrBag.getItemAmount(id) > 0 && !mgrNewPet.isHavePet(petId)) mgrNewPet.getPet(petId);
      if (mgrNewPet.isHavePet(petId)) mgrNewPet.keep(id);
    }
  }
  static get geneFusioncost(): number {
    return mgrNewPet.baseConfig.geneFusioncost;
  }
  static get onceRatio(): number {
    return mgrNewPet.baseConfig.onceRatio;
  }

  // ——— skills and genes of the pet that follows

  /** Skill of a pet; by default of the one that follows. */
  static getCurSkill(petId: PetId | 0 = mgrNewPet.getFollowPetId()): PetSkillRow | undefined {
    if (!petId) return undefined;
    return cfg.get_pet_skill_db(mgrNewPet.getPetLevelConfig(petId, mgrNewPet.getPetInfo(petId).level)?.skillId ?? 0);
  }
  static getPetGeneId(petId: PetId | 0): number | undefined {
    return mgrNewPet.record.petGeneInfos[petId];
  }
  /** Adds and removes the buffs of the pet, each second. All wanted buffs are gathered first, because several genes can share a buff. */
  static updateBuffId(): void {
    const skill = mgrNewPet.getCurSkill();
    const gene = cfg.get_pet_gene_db(mgrNewPet.getPetGeneId(mgrNewPet.getFollowPetId()) ?? 0);
    const wanted = new Set(gene?.buffIds);
    if (skill?.type === PET_SKILL_TYPE.buff && skill.skillValue) wanted.add(skill.skillValue);
    for (const buffId of mgrNewPet.petBuffs) {
      const isOn = game.mgrBuff.isHaveBuffId(buffId);
      if (wanted.has(buffId) && !isOn) game.mgrBuff.addBuff(buffId);
      else if (!wanted.has(buffId) && isOn) game.mgrBuff.removeBuff(buffId);
    }
  }
  static tryGeneFusion(petId: PetId, count: number): boolean {
    const { mgrBag } = game;
    const { ITEM_ID_PET_GENE: FACTOR } = ItemConst;
    if (count < 1 || mgrBag.getItemAmount(FACTOR) < count || !mgrBag.pay(mgrNewPet.geneFusioncost)) return false;
    mgrBag.addItemAmount(FACTOR, -count, '');
    if (random() >= mgrNewPet.onceRatio * count) return false;
    mgrNewPet.record.petGeneInfos[petId] = randomOne(Object.values(cfg.get_pet_gene_db_map()))!.id;
    mgrNewPet.saveRecord();
    return true;
  }
  /** Restores health and fullness once a day with the "large heart" gene. */
  static tryMacroheartDay(): void {
    const body = game.mgrPlayerState;
    const today = game.mgrGameTimer.getCurDayIndex();
    if (mgrNewPet.record.lastMacroheartDay === today || !game.mgrBuff.isHaveMacroheartBuff()) return;
    const { full, healthy } = E_PLAYER_STATE;
    if (body.getStateNumByType(healthy) >= WEAK && body.getStateNumByType(full) >= WEAK) return;
    mgrNewPet.record.lastMacroheartDay = today;
    game.mgrTip.showMsgTip('触发大心脏基因,状态回满！');
    for (const state of [full, healthy]) body.addStateByType(state, REFILL);
    mgrNewPet.saveRecord();
  }

  // ——— the cat's daily box

  static isCanSendCatBox(): boolean {
    const { sendCatBoxDayIndex, getCatBoxDayIndex } = mgrNewPet.record;
    const today = game.mgrGameTimer.getCurDayIndex();
    if (mgrNewPet.getFollowPetId() !== PET_ID.CAT || sendCatBoxDayIndex === today || getCatBoxDayIndex === today) return false;
    return mgrNewPet.getCurSkill()?.type === PET_SKILL_TYPE.gift;
  }
  static sendCatBox(): void {
    mgrNewPet.record.sendCatBoxDayIndex = game.mgrGameTimer.getCurDayIndex();
    mgrNewPet.saveRecord();
  }
  static setCatBoxPos({ x, y }: Point): void {
    mgrNewPet.record.catBoxPos = { x, y };
    mgrNewPet.saveRecord();
  }
  static getCatBoxPos(): Point | null {
    return mgrNewPet.record.catBoxPos;
  }
  static isShowCatBox(): boolean {
    const { sendCatBoxDayIndex, getCatBoxDayIndex, catBoxPos } = mgrNewPet.record;
    const today = game.mgrGameTimer.getCurDayIndex();
    return catBoxPos !== null && sendCatBoxDayIndex === today && getCatBoxDayIndex !== today;
  }
  static getCatBoxItem(): false | { itemId: number; amount: number }[] {
    const skill = mgrNewPet.getCurSkill(PET_ID.CAT);
    const today = game.mgrGameTimer.getCurDayIndex();
    if (mgrNewPet.record.getCatBoxDayIndex === today || skill?.type !== PET_SKILL_TYPE.gift) return false;
    const items = mgrNewPet._bDebug ? [{ itemId: DEBUG_GIFT, amount: 1 }] : game.mgrDrop.drop(skill.dropId!);
    for (const { itemId, amount } of items) game.mgrBag.addItemAmount(itemId, amount, '');
    mgrNewPet.record.getCatBoxDayIndex = today;
    mgrNewPet.saveRecord();
    return items;
  }

  // ——— the calf's coins

  /** Whether a coin is due or waits to be picked up. */
  static isCanGenerateCoin(): boolean {
    const { record } = mgrNewPet;
    const skill = mgrNewPet.getCurSkill();
    if (skill?.type !== PET_SKILL_TYPE.coin) return false;
    if (record.bShowCattleCoin) return true;
    if (game.mgrGameTimer.elapsed(record.lastGenerateCoinTime) < skill.descValue * DAY) return false;
    record.bShowCattleCoin = true;
    mgrNewPet.saveRecord();
    return true;
  }
  static isShowCattleCoin(): boolean {
    return mgrNewPet.record.bShowCattleCoin;
  }
  static onClikCattleCoin(): boolean {
    const { record } = mgrNewPet;
    if (!record.bShowCattleCoin || mgrNewPet.getCurSkill()?.type !== PET_SKILL_TYPE.coin) return false;
    record.bShowCattleCoin = false;
    record.lastGenerateCoinTime = game.mgrGameTimer.getCurTime();
    game.mgrBag.giveAndShow([[ItemConst.ITEM_ID_GOLD, random(...COIN)]]);
    mgrNewPet.saveRecord();
    return true;
  }
  /** Lets the player adopt a pet from 小叶, who asks for its first meals. */
  private static adopt(petId: PetId, itemId: number, amount: number): void {
    const { mgrBag, mgrTip } = game;
    if (mgrBag.getItemAmount(itemId) < amount) mgrTip.showMsgTip(`先带上${cfg.get_item_template_db(itemId)!.name} x${amount}`);
    else if (mgrNewPet.getPet(petId)) {
      mgrBag.addItemAmount(itemId, -amount, '');
      DialogBase.CUR_VIEWS.vStoryDialog?.closeDialog();
      game.mgrDirector.openDialog('vPetFosterDialog', { petId });
    }
  }
  /** Gives the player the calf for the coupon of the ranch. */
  static addPetCattle(): void {
    const { mgrBag, mgrTip } = game;
    if (mgrBag.getItemAmount(COUPON) < 1) mgrTip.showMsgTip('兑换卷不足');
    else if (mgrNewPet.isHavePet(PET_ID.CATTLE) || mgrBag.getItemAmount(CATTLE_ITEM) > 0) mgrTip.showMsgTip('已有宠物牛');
    else {
      mgrNewPet.getPet(PET_ID.CATTLE);
      mgrBag.addItemAmount(COUPON, -1, '');
      mgrTip.showMsgTip('获得牛牛成功');
      DialogBase.CUR_VIEWS.vStoryDialog?.closeDialog();
      game.mgrDirector.openDialog('vPetFosterDialog');
    }
  }

  // ——— the lion's leap

  /** Whether the lion can carry the player to another place on the map now: not during work, nor inside a closed area. */
  static isCanLionTransmit(): boolean {
    if (mgrNewPet.getFollowPetId() !== PET_ID.LION || trips.busyTip || game.mgrGame.getCurInArea(game.mgrGame.getRolePos())) return false;
    const { lastLionTransmitTime: last } = mgrNewPet.record;
    return last === 0 || game.mgrGameTimer.elapsed(last) >= LION_RESTS;
  }
  static onClikLineTransmit(): void {
    game.mgrDirector.openDialog('vSmallMapDialog', { bTransmit: true });
  }
  static recordLionTransmit(): void {
    mgrNewPet.record.lastLionTransmitTime = game.mgrGameTimer.getCurTime();
    mgrNewPet.saveRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrNewPet: typeof mgrNewPet;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    /** Adopts a pet from 小叶. The price is food for its first meals. */
    'pet.adopt': { petId: PetId; price: [itemId: number, amount: number] };
    /** Exchanges the coupon of the ranch for a calf. */
    'pet.exchange': {};
  }
}
