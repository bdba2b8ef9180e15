import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { dialog } from '@/zvframework/view/view';
import { RANCH_ANIM_TYPE, RANCH_GROWTH_STAGE, RANCH_STATE, type RanchAnimType } from '../codes';
import { rowOf, showAnimal } from '../looks';
import { adviceOn, bloodOf } from './advice';
import { type BreedEntry, type BreedSlot, SLOT } from './breedSlots';
import type { vRanchBirthItem } from './vRanchBirthItem';
import type prefab from './vRanchBreedDialog.prefab';
import type { vRanchBreedItem } from './vRanchBreedItem';
import type { vRanchBreedPropItem } from './vRanchBreedPropItem';

const { cattle, sheep } = RANCH_ANIM_TYPE;
const PAGES = [cattle, sheep, 'birth'] as const;
const VIDEO = AD_EVENT_DB_ID.kvideo_ranch_breed;
type Slots = Partial<Record<BreedSlot, BreedEntry>>;

/** The breeding station: the player chooses a father, a mother and an item, and fetches the young here. */
export class vRanchBreedDialog extends dialog<typeof prefab>() {
  private selectModuleId: BreedSlot = SLOT.bull;
  private selectAnimType: RanchAnimType = cattle;
  private readonly selectBreedAnimal: Record<number, Slots> = {};
  private readonly forceBreedCattleIds = new Set<number>();

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    for (const { id } of Object.values(cfg.get_ranch_anim_type_db_map())) this.selectBreedAnimal[id] = {};
    this.nodeBirthList.setCells('vRanchBirthItem', (cell: vRanchBirthItem, uid: number) => {
      cell.context.fOnClick = (mother) => this.takeOut(mother);
      cell.fillData(uid);
    });
    for (const list of [this.nodeBreedListBull, this.nodeBreedListCow])
      list.setCells('vRanchBreedItem', (cell: vRanchBreedItem, entry: BreedEntry) => {
        cell.context.fOnClick = (chosen, slot, bVideo) => this.onClickBreedListItem(chosen, slot, bVideo);
        cell.fillData(entry, this.selectModuleId, this.slots[this.selectModuleId], this.forceBreedCattleIds);
      });
    this.nodeBreedListProp.setCells('vRanchBreedPropItem', (cell: vRanchBreedPropItem, entry: BreedEntry) => {
      cell.context.fOnClick = (chosen, slot) => this.onClickBreedListItem(chosen, slot, false);
      cell.fillData(entry, this.slots[SLOT.prop]);
    });
    this.tabsPage.fOnChosen = (page) => this.showPage(page);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideoSeen });
    this.figureCat.show('catGrey', 'proud');
    this.figureHen.show('chicken');
    const shadow = this.spriteShadow.node;
    tween(shadow).by(0.34, { y: 16 }, ease.sineOut).by(0.3, { y: -16 }, ease.sineIn).delay(0.5).repeat().start();
    this.fillBirth();
    this.showPage(0);
  }

  private get slots(): Slots {
    return this.selectBreedAnimal[this.selectAnimType]!;
  }
  private get typeName(): string {
    return game.mgrRanch.getAnimTypeName(this.selectAnimType);
  }
  private chosenRow(slot: BreedSlot) {
    return rowOf(game.mgrRanch.getCattleByUid(this.slots[slot]?.uid ?? 0));
  }

  private showPage(page: number): void {
    const shown = PAGES[page]!;
    this.nodeBreedPanel.active = shown !== 'birth';
    this.nodeBirthPanel.active = shown === 'birth';
    this.buttonEnsure.node.active = shown !== 'birth';
    if (shown === 'birth') {
      this.fillBirth();
      this.waitBeside();
      return;
    }
    this.doSelectAnimType(shown);
  }
  private doSelectAnimType(type: RanchAnimType): void {
    this.selectAnimType = type;
    this.spriteShadow.loadSpriteFrameAdaptDouble(`game/ranch/shadow${type === cattle ? 'Cow' : 'Sheep'}`);
    this.doSelectModule(this.selectModuleId);
  }

  // ——— choosing

  private doSelectModule(slot: BreedSlot): void {
    this.selectModuleId = slot;
    [this.nodeCheck1, this.nodeCheck2, this.nodeCheck3].forEach((check, i) => {
      check.active = i === slot;
    });
    this.showParent(SLOT.bull);
    this.showParent(SLOT.cow);
    const prop = this.slots[SLOT.prop];
    this.spriteProp.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(prop?.id ?? 0)?.icon ?? '');
    this.nodeNull3.active = !prop;
    this.buttonDelete3.node.active = prop !== undefined;
    [this.nodeBreedListBull, this.nodeBreedListCow, this.nodeBreedListProp].forEach((list, i) => {
      list.active = i === slot;
    });
    this.refreshBreedTip();
    this.fillBreedData();
  }
  private showParent(slot: typeof SLOT.bull | typeof SLOT.cow): void {
    const entry = this.slots[slot];
    const row = this.chosenRow(slot);
    const [figure, label, none, blood, bloodLabel, remove] =
      slot === SLOT.bull
        ? ([this.figureParent1, this.labelParent1, this.nodeNull1, this.nodeBlood1, this.labelBlood1, this.buttonDelete1] as const)
        : ([this.figureParent2, this.labelParent2, this.nodeNull2, this.nodeBlood2, this.labelBlood2, this.buttonDelete2] as const);
    const name = game.mgrRanch.getCattleByUid(entry?.uid ?? 0)?.name ?? '';
    label.string = `${slot === SLOT.bull ? '种' : '母'}${this.typeName} ${name}`.trim();
    none.active = !row;
    blood.active = row !== undefined;
    remove.node.active = row !== undefined;
    figure.node.active = row !== undefined;
    if (!row) return;
    const bBoth = this.slots[SLOT.bull] && this.slots[SLOT.cow];
    showAnimal(figure, row, RANCH_GROWTH_STAGE.adult, bBoth ? 'love' : 'idle');
    bloodLabel.string = bloodOf(row);
  }

  private candidates(slot: BreedSlot): BreedEntry[] {
    const { mgrBag, mgrRanch } = game;
    if (slot === SLOT.prop)
      return Object.values(cfg.get_ranch_item_db_map()).flatMap(({ id }) => (mgrBag.getItemAmount(id) > 0 ? [{ uid: 0, id }] : []));
    return mgrRanch.ofType(this.selectAnimType).flatMap((one) => {
      const bShe = mgrRanch.isFemale(rowOf(one)!);
      const fits =
        slot === SLOT.bull
          ? !bShe && !one.bDead && one.growthStage > RANCH_GROWTH_STAGE.child && one.matingCount > 0
          : bShe && !one.bDead && one.bEstrusIng && one.state !== RANCH_STATE.pregnant;
      return fits ? [{ uid: one.uid, id: one.cattleId }] : [];
    });
  }
  private fillBreedData(): void {
    const slot = this.selectModuleId;
    const list = [this.nodeBreedListBull, this.nodeBreedListCow, this.nodeBreedListProp][slot]!;
    const entries = this.candidates(slot);
    this.labelTitle.string = [`可进行培育的公${this.typeName}`, `已发情的母${this.typeName}`, '已有加成的道具'][slot]!;
    list.setDatas(entries);
    this.nodeNobody.active = entries.length === 0;
    this.labelNobody.string = [`公${this.typeName}要过了幼年才行。`, `没有谁眼睛里有红心。喂饱了，等两天。`, '助农中心有卖，“牧场”那一排。'][slot]!;
  }

  private onClickBreedListItem(entry: BreedEntry, slot: BreedSlot, bVideo: boolean, animType?: RanchAnimType): void {
    const { mgrAd, mgrRanch, mgrTip } = game;
    if (slot !== SLOT.prop && !mgrRanch.isCattleCanEnterMating(entry.uid) && !this.forceBreedCattleIds.has(entry.uid)) {
      if (bVideo) mgrAd.triggerAdEvent(VIDEO, { ...entry, moduleId: slot, animType: this.selectAnimType }, true);
      else mgrTip.showMsgTip(`此${this.typeName}暂不能参与培育`);
      return;
    }
    if (animType && animType !== this.selectAnimType) {
      this.selectAnimType = animType;
      this.tabsPage.choose(PAGES.indexOf(animType as typeof cattle), true);
    }
    this.slots[slot] = entry;
    // After the father the player chooses the mother.
    this.doSelectModule(slot === SLOT.bull && !this.slots[SLOT.cow] ? SLOT.cow : slot);
  }
  private readonly onVideoSeen = ({ adEventId, userData }: VideoSeen<{ uid?: number; moduleId?: number }>): void => {
    const one = game.mgrRanch.getCattleByUid(userData?.uid ?? 0);
    const row = rowOf(one);
    const slot = userData?.moduleId;
    // Only an animal that was refused may be let in by a video.
    if (adEventId !== VIDEO || !one || !row || one.bDead || (slot !== SLOT.bull && slot !== SLOT.cow)) return;
    if (game.mgrRanch.isFemale(row) !== (slot === SLOT.cow)) return;
    this.forceBreedCattleIds.add(one.uid);
    this.onClickBreedListItem({ uid: one.uid, id: one.cattleId }, slot, false, row.animType);
    game.mgrTip.showMsgTip(`强制培育成功，此${game.mgrRanch.getAnimTypeName(row.animType)}已可参与培育`);
  };

  private refreshBreedTip(): void {
    const { mgrRanch } = game;
    const { [SLOT.bull]: bull, [SLOT.cow]: cow, [SLOT.prop]: prop } = this.slots;
    this.labelAdvice.string = adviceOn(this.chosenRow(SLOT.bull), this.chosenRow(SLOT.cow), mgrRanch.config.cattleLvMax);
    lookLike(this.buttonEnsure, bull && cow ? 'main' : 'off');
    if (!bull || !cow) this.labelTip.string = '请选择要培育的牲畜和材料';
    else if (prop) this.labelTip.string = cfg.get_ranch_item_db(prop.id)?.des ?? '';
    else this.labelTip.string = `有${mgrRanch.getUpgradeChance(bull.uid, cow.uid, 0)}%的概率进化成更高级的牲畜`;
  }

  // ——— the expected young

  /** Shows the rules of the birth house in place of the lists, because there is nothing to choose. */
  private waitBeside(): void {
    for (const list of [this.nodeBreedListBull, this.nodeBreedListCow, this.nodeBreedListProp]) list.active = false;
    this.labelTitle.string = '产房规矩';
    this.nodeNobody.active = true;
    this.labelNobody.string = '一、说话小声。\n二、别在门口数数，它会紧张。\n三、生完先夸妈妈，再看小的。';
    this.labelAdvice.string = '奶瓶我焐着。它不急，你也别急。';
  }
  private fillBirth(): void {
    const { mgrRanch } = game;
    const mothers = mgrRanch.allCattle().flatMap(({ cattle: { state, uid } }) => (state === RANCH_STATE.pregnant ? [uid] : []));
    this.nodeBirthList.setDatas(mothers);
    this.nodeBIrthNone.active = mothers.length === 0;
    this.labelCurCowAmount.string = String(mgrRanch.getAllPregnantAnims());
    this.labelMaxCowAmount.string = String(mgrRanch.config.breedCapacity);
  }
  private takeOut(uid: number): void {
    if (!game.mgrRanch.tryDoOutNewCattle(uid)) return;
    this.fillBirth();
    const newest = Math.max(...Object.keys(game.mgrRanch.getCattleInfos()).map(Number));
    game.mgrDirector.openDialog('vRanchNameDialog', { uid: newest });
  }

  // ——— buttons

  onTouchButtonEnsure(): void {
    const { [SLOT.bull]: bull, [SLOT.cow]: cow, [SLOT.prop]: prop } = this.slots;
    if (!bull || !cow) {
      game.mgrTip.showMsgTip(`尚未选择${bull ? '母' : '公'}${this.typeName}`);
      return;
    }
    if (!game.mgrRanch.tryDoMating(bull.uid, cow.uid, prop?.id ?? 0)) return;
    this.selectBreedAnimal[this.selectAnimType] = {};
    this.selectModuleId = SLOT.bull;
    this.tabsPage.choose(PAGES.indexOf('birth'));
  }
  private select(slot: BreedSlot): void {
    this.doSelectModule(slot);
  }
  onTouchButtonBreedModule1(): void {
    this.select(SLOT.bull);
  }
  onTouchButtonBreedModule2(): void {
    this.select(SLOT.cow);
  }
  onTouchButtonBreedModule3(): void {
    this.select(SLOT.prop);
  }
  private empty(slot: BreedSlot): void {
    delete this.slots[slot];
    this.doSelectModule(slot);
  }
  onTouchButtonDelete1(): void {
    this.empty(SLOT.bull);
  }
  onTouchButtonDelete2(): void {
    this.empty(SLOT.cow);
  }
  onTouchButtonDelete3(): void {
    this.empty(SLOT.prop);
  }
}
