/*
 * Fills both lists and the sums once on loading, then only switches between the two pages. `asked`
 * is the place on the shelves that a customer's question is about: it marks a row, fills the hint
 * and sets where the list scrolls to. `bFoldComment` decides how many reviews show, and once
 * unfolded they stay so until the dialog is gone.
 */
import type { Label } from '@/engine/label';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { ExpressGameCtl } from '../floor/ExpressGameCtl';
import type { ExpressNpcBase } from '../people/ExpressNpcBase';
import type { CustomerComment, Logistics } from '../station/record';
import type { vExpressCommentItem } from './vExpressCommentItem';
import type { vExpressLogisticsItem } from './vExpressLogisticsItem';
import type prefab from './vExpressScannerDialog.prefab';

/** `UNFOLDED`: reviews that show at first. `COUNTED`: the line about the further reviews counts no more than this many. */
const UNFOLDED = 3;
const COUNTED = 50;
/**
 * Places count from 0, so 0 can't stand for none.
 */
const NOWHERE = -1;

interface ScannerContext {
  /** `npc`: a customer who asks for a parcel. `gameCtl`: given if the player opens the list without a customer. */
  npc?: ExpressNpcBase;
  gameCtl?: ExpressGameCtl;
  bHighLight?: boolean;
}

/** The list of all places on the shelves with their parcels, and the list of reviews. */
export class vExpressScannerDialog extends dialog<typeof prefab, ScannerContext>() {
  bFoldComment = true;
  private asked = NOWHERE;

  override onResourceLoaded(): void {
    const { mgrExpress } = game;
    const { npc, bHighLight } = this.context;
    // Takes the last parcel the customer needs; without the flag, a customer or any needs, no
    // place is marked.
    if (bHighLight) this.asked = npc?.goodsNeeds.at(-1) ?? NOWHERE;
    // Either source gives the floor; without both, the rows get no picture and the income shows as
    // 0.
    const floor = this.context.gameCtl ?? npc?.gameCtl;
    this.nodeContent.setCells('vExpressLogisticsItem', (row: vExpressLogisticsItem, [grid, logistics]: [number, Logistics]) =>
      row.fillData(grid, logistics, grid === this.asked, floor?.shelves.getGoodsPicture(grid)),
    );
    // The list is cut to the places that the present shelves have. The index after the cut from
    // the front is still the number of the place, which the row compares with `asked`.
    this.nodeContent.setDatas(
      mgrExpress
        .getLogisticsList()
        .slice(0, mgrExpress.getShelvesDbData().gridMaxCount)
        .map((one, grid) => [grid, one]),
    );
    this.nodeComments.setCells('vExpressCommentItem', (row: vExpressCommentItem, comment: CustomerComment) => row.fillData(comment));
    this.labelAllNum.string = String(mgrExpress.getAllCommentNum());
    this.labelGoodNum.string = String(mgrExpress.getGoodCommentNum());
    this.labelBadNum.string = String(mgrExpress.getBadCommentNum());
    this.labelOutNumber.string = String(mgrExpress.getOutNum());
    this.labelTotalAmounts.string = formatNumToStr(floor?.getNormalIncome() ?? 0);
    // Comes last, since it may scroll the list that was filled above.
    this.openLogistics();
  }

  /**
   * Switches pages, sums and tabs together, so that exactly one side shows.
   */
  private choose(logistics: boolean): void {
    this.nodeLogisticsPage.active = logistics;
    this.nodeLogisticsSum.active = logistics;
    this.nodeCommentPage.active = !logistics;
    this.nodeCommentSum.active = !logistics;
    this.paintTab(this.spriteLogistics, this.labelLogistics, logistics);
    this.paintTab(this.spriteComment, this.labelComment, !logistics);
  }
  private paintTab(tab: Sprite, label: Label, chosen: boolean): void {
    tab.type = 'sliced';
    show(tab, `2d/ui/kit/${chosen ? 'tabOn' : 'tab'}`);
    label.node.color = chosen ? color.white : color.ink;
  }

  openLogistics(): void {
    this.choose(true);
    this.nodeFold.active = false;
    // The hint belongs to the shelves page and shows only if a place is asked for; `openComment`
    // hides it.
    this.nodeLook.active = this.asked !== NOWHERE;
    if (this.asked === NOWHERE) return;
    this.labelHint.string = game.mgrExpress.getGoodsRowColStr(this.asked);
    this.nodeContent.scrollToIndex(this.asked);
  }
  openComment(): void {
    this.choose(false);
    this.nodeLook.active = false;
    const count = Math.min(COUNTED, game.mgrExpress.getAllCommentNum());
    // With three reviews or fewer nothing is folded, and the label set below stays hidden with its
    // button.
    if (count <= UNFOLDED) this.bFoldComment = false;
    // With 80 reviews, `count` is 50 and the label tells of 47, though unfolding shows the whole
    // list.
    this.labelFold.string = `已为你折叠${count - UNFOLDED}条评论`;
    this.showComments();
  }
  private showComments(): void {
    const comments = game.mgrExpress.getCommentList();
    this.nodeFold.active = this.bFoldComment;
    // The list scrolls by touch only after unfolding.
    this.nodeComments.setTouchScrollEnabled(!this.bFoldComment);
    this.nodeComments.setDatas(this.bFoldComment ? comments.slice(0, UNFOLDED) : comments);
  }

  onTouchButtonLogistics(): void {
    this.openLogistics();
  }
  onTouchButtonComment(): void {
    this.openComment();
  }
  onTouchButtonFoldComment(): void {
    this.bFoldComment = false;
    this.showComments();
  }
  onTouchButtonScannerBack(): void {
    this.closeDialog();
  }
}
