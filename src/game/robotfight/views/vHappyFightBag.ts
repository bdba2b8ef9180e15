import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { boundsOf } from '../props';
import type prefab from './vHappyFightBag.prefab';
import type { vHappyFightPropItem } from './vHappyFightPropItem';

interface Context {
  /** Called with each step of a touch. */
  fOnClick(touch: Touch, item: vHappyFightBag): void;
  /** Whether the prop can only be tapped, and moves like a button. */
  bClick: boolean;
}
/** Scale of a prop's picture by the longer side of its shape, in cells. */
const SIZES = [1, 2, 1.25, 1] as const;

/** A prop in a list of the player's props. */
export class vHappyFightBag extends view<typeof prefab, Context>() {
  propId = 0;
  private shape: vHappyFightPropItem | null = null;

  override onResourceLoaded(): void {
    this.shape = game.mgrDirector.createView('vHappyFightPropItem', { gridW: 23, gridSpacing: 0, bgIdx: 2 }) as vHappyFightPropItem;
    this.nodeRoot.addChild(this.shape);
    this.buttonItem.setActionEnable(this.context.bClick);
    this.buttonItem.registerOnTouchCallback((touch) => this.context.fOnClick(touch, this));
  }
  @requireResourceLoaded
  fillData(propId: number, selectedId = 0): void {
    const row = cfg.get_happy_fight_prop_db(propId);
    if (!row) return;
    this.propId = propId;
    const { mgrHappyFight, mgrItems } = game;
    for (const [i, star] of this.nodeStars.children.entries()) star.active = i < mgrHappyFight.getPropLevel(propId);
    this.nodeTagBagIng.active = mgrHappyFight.getPropPutBagInfo(propId) !== undefined;
    this.labelCount.string = `x${mgrItems.getItemAmount(propId)}`;
    this.nodeSelect.active = propId === selectedId;
    this.shape!.fillData(propId);
    const { gridMinX, gridMaxX, gridMinY, gridMaxY } = boundsOf(row);
    const longer = Math.max(gridMaxX - gridMinX, gridMaxY - gridMinY) + 1;
    this.nodeRoot.scale = SIZES[longer] ?? 3 / longer;
  }
}
