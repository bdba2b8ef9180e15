import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { rowOf } from '../looks';
import { type BreedEntry, type BreedSlot, SLOT } from './breedSlots';
import type prefab from './vRanchBreedItem.prefab';

interface Context {
  fOnClick?(entry: BreedEntry, slot: BreedSlot, bVideo: boolean): void;
}
/** A possible father or mother. */
export class vRanchBreedItem extends view<typeof prefab, Context>() {
  private entry: BreedEntry | null = null;
  private slot: BreedSlot = SLOT.bull;

  @requireResourceLoaded
  fillData(entry: BreedEntry, slot: BreedSlot, chosen: BreedEntry | undefined, forced: ReadonlySet<number>): void {
    this.entry = entry;
    this.slot = slot;
    const { mgrAd, mgrRanch, mgrSdk } = game;
    const cattle = mgrRanch.getCattleByUid(entry.uid);
    const row = rowOf(cattle);
    if (!cattle || !row) return;
    const bNoMood = mgrRanch.isCattleNoMood(entry.uid);
    const bHungry = !bNoMood && mgrRanch.isCattleHunger(entry.uid);
    const bUnfit = bNoMood || bHungry;
    this.nodeSelect.active = chosen?.uid === entry.uid && chosen.id === entry.id;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.iconAdult);
    this.labelName.string = cattle.name;
    this.nodeNoMood.active = bNoMood;
    this.nodeHunger.active = bHungry;
    const times = slot === SLOT.bull ? `可交配次数:${cattle.matingCount}` : '';
    this.labelHaveAmount.string = bUnfit ? '' : times;
    this.labelNullAmount.string = bUnfit ? times : '';
    this.nodeGray.active = bUnfit && !forced.has(entry.uid);
    this.nodeAd.active = this.nodeGray.active && mgrAd.preCheckAdNoCd(AD_EVENT_DB_ID.kvideo_ranch_breed);
    if (this.nodeAd.active) mgrSdk.statisVideoPointEvent(AD_EVENT_DB_ID.kvideo_ranch_breed, 1);
  }
  onTouchButtonItem(): void {
    if (this.entry) this.context.fOnClick?.(this.entry, this.slot, this.nodeAd.active);
  }
}
