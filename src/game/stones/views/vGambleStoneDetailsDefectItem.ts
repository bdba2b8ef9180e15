/*
 * Places one defect on the picture of a shop stone and shows its state. fillData looks up the
 * defect, its flaw row and the kind of stone, then hands over to refreshState, which can also be
 * called alone when the selection or the price changes. A tap reports the defect's index to the
 * owner.
 */
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { StoneDefectInfor } from '../mgrGambleStones';
import { GAMBLE_STONES_FLAW_TYPE } from '../rows';
import type prefab from './vGambleStoneDetailsDefectItem.prefab';

/** A mark on the skin of a stone, with a sign for how haggling over it has changed the price. */
export class vGambleStoneDetailsDefectItem extends view<typeof prefab, { fOnClick?(defectIndex: number): void }>() {
  /**
   * Stays -1 until fillData has found all its data.
   */
  private defectIndex = -1;

  /** `stone` is the picture on which it sits. */
  @requireResourceLoaded
  fillData(defectIndex: number, shopIndex: number, stone: Node): void {
    const { mgrGambleStones } = game;
    const defect = mgrGambleStones.getDefect(shopIndex, defectIndex);
    const flaw = cfg.get_gamble_stone_flaw_db(defect?.id ?? 0);
    const kind = cfg.get_gamble_raw_stone_db(mgrGambleStones.getDailySellStoneInfor(shopIndex).stoneInfor?.stoneId ?? 0);
    // If one of the three is missing, the mark keeps its former place, picture and index.
    if (!defect || !flaw || !kind) return;
    this.defectIndex = defectIndex;
    if (this.parent !== stone) stone.addChild(this);
    const [x, y] = defect.pos;
    this.setPosition(x, y);
    const { node } = this.spriteMark;
    // A crack uses the picture of its kind of stone instead of the flaw's icon, and gets a larger
    // box for it.
    if (flaw.type === GAMBLE_STONES_FLAW_TYPE.CRACK) node.setContentSize(96, 92);
    node.scale = flaw.dimension;
    this.spriteMark.loadSpriteFrame(flaw.type === GAMBLE_STONES_FLAW_TYPE.CRACK ? kind.crackIcon : flaw.icon);
    this.refreshState(false, defect);
  }
  @requireResourceLoaded
  refreshState(bSelected: boolean, { bClick, changePrice }: StoneDefectInfor): void {
    this.nodeCheck.active = bSelected;
    this.nodeSame.active = bClick && changePrice === 0;
    this.nodeDown.active = bClick && changePrice < 0;
    this.nodeUp.active = bClick && changePrice > 0;
  }
  onTouchButtonMark(): void {
    this.context.fOnClick?.(this.defectIndex);
  }
}
