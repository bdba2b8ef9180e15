import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import { dialog, dialogOn } from '@/zvframework/view/view';
import type common from './views/v2BulletinBoard.prefab';

/** Notes on the left: the text of each, and the field of the page that it opens. */
export type Menu = readonly (readonly [says: string, page: string])[];

/** Item id of the book 人物风云录. */
const CHARACTER_BOOK = 9530;
const RANK_BOARD = '1';

/** Base of the bulletin boards: two tabs at the top, notes on the left, and a page for each note. Each tab remembers which note was open. */
export class BoardMenus extends dialog<typeof common>() {
  level1SelectIdx = 0;
  readonly level2SelectIdx = new Map<number, number>();
  readonly menus: readonly Menu[] = [];

  override onResourceLoaded(): void {
    const { uuid } = game.mgrSdk;
    // The host doesn't know this player, so there is nothing to show.
    if (uuid === '0') return;
    game.mgrSdk.getUserInfoByIdInRank(RANK_BOARD, uuid);
    this.selectLevel1Menu(0);
    game.mgrBoard.showBoard();
    game.mgrGame.obtainTipReward();
  }

  selectLevel1Menu(index: number): void {
    this.level1SelectIdx = index;
    if (!this.level2SelectIdx.has(index)) this.level2SelectIdx.set(index, 0);
    this.refreshShowContent();
  }
  selectLevel2Menu(index: number): void {
    this.level2SelectIdx.set(this.level1SelectIdx, index);
    this.refreshShowContent();
  }

  protected refreshShowContent(): void {
    const chosen = this.level2SelectIdx.get(this.level1SelectIdx);
    const menu = this.menus[this.level1SelectIdx] ?? [];
    for (const [index, active] of [this.nodeTopActive1, this.nodeTopActive2].entries()) active.active = index === this.level1SelectIdx;
    for (const [index, { button, label, active }] of this.notes().entries()) {
      button.active = menu[index] !== undefined;
      label.string = menu[index]?.[0] ?? '';
      active.active = index === chosen;
    }
    for (const [, page] of this.menus.flat()) (Reflect.get(this, page) as Node).active = page === menu[chosen ?? 0]?.[1];
    this.buttonCharacterBook.node.active = this.countOf(CHARACTER_BOOK) > 0;
  }
  private notes(): { button: Node; label: Label; active: Node }[] {
    return [
      { button: this.buttonLeftMenu1.node, label: this.labelLeftMenu1, active: this.nodeLeftActive1 },
      { button: this.buttonLeftMenu2.node, label: this.labelLeftMenu2, active: this.nodeLeftActive2 },
      { button: this.buttonLeftMenu3.node, label: this.labelLeftMenu3, active: this.nodeLeftActive3 },
      { button: this.buttonLeftMenu4.node, label: this.labelLeftMenu4, active: this.nodeLeftActive4 },
    ];
  }
  protected countOf(itemId: number): number {
    return game.mgrItems.getItemAmount(itemId);
  }

  onTouchButtonTopMenu1(): void {
    this.selectLevel1Menu(0);
  }
  onTouchButtonTopMenu2(): void {
    this.selectLevel1Menu(1);
  }
  onTouchButtonLeftMenu1(): void {
    this.selectLevel2Menu(0);
  }
  onTouchButtonLeftMenu2(): void {
    this.selectLevel2Menu(1);
  }
  onTouchButtonLeftMenu3(): void {
    this.selectLevel2Menu(2);
  }

  onTouchButtonCheck(): void {
    game.mgrDirector.openDialog('vBulletinBoardPlayerAdvice');
  }
  onTouchButtonTrust(): void {
    game.mgrDirector.openDialog('vTrustDialog');
    this.closeDialog();
  }
  onTouchButtonTrustShop(): void {
    game.mgrDirector.openDialog('vTrustShopDialog');
  }
  onTouchButtonCharacterBook(): void {
    game.mgrDirector.openDialog('vCharacterBookDialog');
  }
  onTouchButtonGotoConstruction(): void {
    leadTo('BuildingYongXingConstruction');
    this.closeDialog();
  }
}

/** Base class of a board whose fields come from its own prefab. */
export const board = <P>() => dialogOn<BoardMenus, P>(BoardMenus);
