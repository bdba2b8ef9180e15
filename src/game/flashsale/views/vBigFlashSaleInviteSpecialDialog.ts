/*
 * Lets the player add helpers up to the number of unlocked slots. Choices are collected here while
 * the dialog is open and handed to the opener in one go when it closes.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBigFlashSaleInviteSpecialDialog.prefab';
import type { vBigFlashSaleInviteSpecialItem } from './vBigFlashSaleInviteSpecialItem';

interface Context {
  /** Accounts of the helpers chosen so far. */
  invitedAccountIds: string[];
  fOnAddNewAccount(codes: readonly string[]): void;
}

/** Lets the player choose helpers among the players who have agreed to help. */
export class vBigFlashSaleInviteSpecialDialog extends dialog<typeof prefab, Context>() {
  /**
   * A copy of the context's list, so that choosing here doesn't change the opener's array.
   */
  private team: string[] = [];
  /**
   * Just the newly chosen codes, without those that were in the team before.
   */
  private readonly picked: string[] = [];

  override onResourceLoaded(): void {
    this.team = [...(this.context.invitedAccountIds ?? [])];
    const codes = game.mgrCataclysm.getInvitedFriendAccountIds();
    this.nodeHave.active = codes.length > 0;
    this.nodeNone.active = codes.length === 0;
    this.nodeList.setCells('vBigFlashSaleInviteSpecialItem', (item: vBigFlashSaleInviteSpecialItem, code: string) => {
      item.fOnInvite = (chosen) => this.pick(chosen);
      // Cells get the live `team`, so refreshing them after a choice shows who has joined.
      item.fillData(code, this.team);
    });
    this.nodeList.setDatas(codes);
  }
  private pick(code: string): void {
    // Counts earlier helpers too: with 3 slots and 2 helpers one more can be picked.
    if (this.team.length >= game.mgrCataclysm.getUnlockedFriendSlotNum()) {
      game.mgrTip.showMsgTip('帮手已达上限！');
      return;
    }
    if (this.team.includes(code)) return;
    this.team.push(code);
    this.picked.push(code);
    this.nodeList.refreshActiveCells();
  }
  onTouchButtonAddInvite(): void {
    game.mgrDirector.openDialog('vBigFlashSaleInviteNewDialog');
  }
  override closeDialog(flag = false): void {
    // Runs before closing and only if that hasn't begun, so a second call doesn't hand over the
    // same helpers again. The list may be empty.
    if (!this.bClosing) this.context.fOnAddNewAccount?.(this.picked);
    super.closeDialog(flag);
  }
}
