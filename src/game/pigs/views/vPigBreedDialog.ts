import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { lookLike } from '@/kit/words';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { PIG_ESTRUS_STATE, PIG_GENDER, PIG_STAGE } from '../codes';
import { markOf } from '../names';
import type { PigAnimRow } from '../rows';
import { pigOnMap } from '../world/PigFarmPig';
import type { vPigBirthItem } from './vPigBirthItem';
import type prefab from './vPigBreedDialog.prefab';
import type { vPigBreedItem } from './vPigBreedItem';

export const SLOT = { bull: 0, cow: 1 } as const;
export type BreedSlot = (typeof SLOT)[keyof typeof SLOT];
const BREED = 0;
/** Distance in front of the house, where the litter appears. */
const BELOW = 150;

/** The breeding house: the choice of a pair, and the litters to come. */
export class vPigBreedDialog extends dialog<typeof prefab>() {
  private slot: BreedSlot | null = null;
  /** Uids of the chosen pair; 0 for none yet. */
  private readonly pair: [bull: number, cow: number] = [0, 0];

  override onResourceLoaded(): void {
    for (const list of [this.nodeBreedListMale, this.nodeBreedListFemale])
      list.setCells<number, vPigBreedItem>('vPigBreedItem', (cell, uid) => {
        cell.context.fOnClick = (chosen, slot) => this.choose(chosen, slot);
        cell.fillData(uid, this.slot ?? SLOT.bull, this.slot === null ? 0 : this.pair[this.slot]);
      });
    this.nodeBirthList.setCells<number, vPigBirthItem>('vPigBirthItem', (cell, uid) => {
      cell.context.fOnClick = (sow) => this.takeOut(sow);
      cell.fillData(uid);
    });
    this.tabs.fOnChosen = (tab) => this.turnTo(tab);
    tween(this.nodeHeart).to(0.4, { scale: 1.16 }).to(0.5, { scale: 1 }).repeat().start();
    this.fillBirths();
    this.turnTo(BREED);
    this.showPair();
  }
  private turnTo(tab: number): void {
    this.nodeBreedPanel.active = tab === BREED;
    this.nodeBirthPanel.active = tab !== BREED;
  }

  // ——— the pair

  private pick(slot: BreedSlot): void {
    this.slot = slot;
    this.showPair();
  }
  private choose(uid: number, slot: BreedSlot): void {
    this.pair[slot] = uid;
    this.pick(slot);
  }
  private showPair(): void {
    const sides = [
      {
        check: this.check1,
        label: this.label1,
        sprite: this.sprite1,
        figure: this.figure1,
        none: this.null1,
        remove: this.buttonDelete1,
        called: '种猪',
      },
      {
        check: this.check2,
        label: this.label2,
        sprite: this.sprite2,
        figure: this.figure2,
        none: this.null2,
        remove: this.buttonDelete2,
        called: '母猪',
      },
    ];
    const bBoth = this.pair.every(Boolean);
    for (const [slot, { check, label, sprite, figure, none, remove, called }] of sides.entries()) {
      const row = this.rowOf(slot as BreedSlot);
      check.active = this.slot === slot;
      label.string = called;
      for (const node of [sprite.node, figure.node, remove.node]) node.active = Boolean(row);
      none.active = !row;
      if (!row) continue;
      sprite.loadSpriteFrameAdaptDouble(row.headIcon);
      figure.show(row.spineId, bBoth ? 'love' : 'idle', 'normal', { mark: markOf(this.pair[slot]!) });
    }
    lookLike(this.buttonEnsure, bBoth ? 'main' : 'off');
    this.nodeHeart.opacity = bBoth ? 255 : 90;
    this.labelTip.string = '请选择要繁育的牲畜';
    if (bBoth) this.keeper.say(this.advice(this.rowOf(SLOT.bull)!, this.rowOf(SLOT.cow)!));
    this.fillCandidates();
  }
  private rowOf(slot: BreedSlot): PigAnimRow | undefined {
    const { mgrPig } = game;
    return mgrPig.getPigDbData(mgrPig.getPigByUid(this.pair[slot])?.pigId ?? 0);
  }
  /** The keeper's comment on a pair, with the likely kind of its litter. */
  private advice(bull: PigAnimRow, cow: PigAnimRow): string {
    const special = Object.values(cfg.get_pig_mating_db_map()).find(
      ({ pigIds, outPigIds }) => outPigIds.length > 0 && pigIds.includes(bull.id) && pigIds.includes(cow.id),
    );
    if (!special) return bull.type === cow.type ? `${cow.name}配${cow.name}，一窝都像妈！` : '一半像爹，一半像妈！都会吃！';
    const likely = [...special.outPigIds].sort((a, b) => b[1] - a[1])[0]![0];
    return `这一对我见过！多半出${game.mgrPig.getPigDbData(likely)!.name}！`;
  }

  private candidates(slot: BreedSlot): number[] {
    const { mgrPig } = game;
    return Object.values(mgrPig.getPigInfos()).flatMap(({ uid, pigId, stage, estrusState }) => {
      const bMale = mgrPig.getPigDbData(pigId)?.gender === PIG_GENDER.male;
      const fits = slot === SLOT.bull ? bMale : !bMale && estrusState === PIG_ESTRUS_STATE.estrus;
      return stage === PIG_STAGE.adult && fits ? uid : [];
    });
  }
  private fillCandidates(): void {
    const { slot } = this;
    this.nodeBreedListMale.active = slot === SLOT.bull;
    this.nodeBreedListFemale.active = slot === SLOT.cow;
    this.labelTitle.string = slot === null ? '' : slot === SLOT.bull ? '可进行繁育的公猪' : '已发情的母猪';
    const entries = slot === null ? [] : this.candidates(slot);
    if (slot !== null) (slot === SLOT.bull ? this.nodeBreedListMale : this.nodeBreedListFemale).setDatas(entries);
    this.nodeNobody.active = entries.length === 0;
    this.labelNobody.string =
      slot === null
        ? '先点左边，看看是替谁找对象。'
        : slot === SLOT.bull
          ? '家里没有成年公猪。等小的长大，或者去牌子那里买一头。'
          : '还没有谁叼着花。长大了，过两天就会了。';
  }

  onTouchButtonBreedModule1(): void {
    this.pick(SLOT.bull);
  }
  onTouchButtonBreedModule2(): void {
    this.pick(SLOT.cow);
  }
  onTouchButtonDelete1(): void {
    this.drop(SLOT.bull);
  }
  onTouchButtonDelete2(): void {
    this.drop(SLOT.cow);
  }
  private drop(slot: BreedSlot): void {
    this.pair[slot] = 0;
    this.pick(slot);
  }
  onTouchButtonEnsure(): void {
    const [bull, cow] = this.pair;
    if (!bull) game.mgrTip.showMsgTip('尚未选择公猪');
    else if (!cow) game.mgrTip.showMsgTip('尚未选择母猪');
    else if (game.mgrPig.tryDoMating(bull, cow)) {
      this.pair.fill(0);
      this.fillBirths();
      this.pick(SLOT.bull);
      this.tabs.choose(1);
    }
  }

  // ——— litters to come

  private fillBirths(): void {
    const { mgrPig } = game;
    const sows = Object.values(mgrPig.getPigInfos()).flatMap(({ uid }) => (mgrPig.isPigInHeartHouse(uid) ? uid : []));
    this.nodeBirthList.setDatas(sows);
    this.nodeBIrthNone.active = sows.length === 0;
    this.labelCurCowAmount.string = String(mgrPig.getAllPregnantAnims());
    this.labelMaxCowAmount.string = `/${mgrPig.config.breedCapacity}`;
  }
  /** Takes a sow and her due litter out of the house and closes the screen, so that the births are seen. */
  private takeOut(uid: number): void {
    const childUids = game.mgrPig.tryDoOutNewPig(uid);
    this.fillBirths();
    if (childUids.length === 0) return;
    game.mgrTask.commitData('MSG_PIG_OUT_CHILD', 1);
    this.closeDialog(true);
    MsgHandler.sendMsg(MESSAGE.MSG_PIG_HIDE, childUids);
    const world = GameController.ins;
    const { x, y } = game.mgrGame.getNpcPos('PigFarmBreed');
    if (world) pigOnMap(world, uid)?.climbDown({ x, y: y - BELOW });
    MsgHandler.sendMsg(MESSAGE.MSG_PIG_INIT_BORN, { uid, childUids });
  }
}
