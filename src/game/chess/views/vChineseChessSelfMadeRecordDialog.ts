/*
 * Shows the player's own boards as a grid of slots, with one empty slot at the end while there is
 * room for another. The list holds plain indices, and each cell looks up its board by index when
 * it is filled. Taps in a cell come back through the context as that index, to open the editor or
 * to delete. After any of these changes fill() works out list, count and the tester's words anew
 * from the manager.
 */
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vChineseChessSelfMadeRecordDialog.prefab';
import type { vChineseChessSelfMadeRecordItem } from './vChineseChessSelfMadeRecordItem';

/**
 * Has to equal the columns of nodeList in the prefab, because fill() uses it to tell whether a
 * second row begins.
 */
const COLUMNS = 4;

/** The player's own boards, and room for the next one. */
export class vChineseChessSelfMadeRecordDialog extends dialog<typeof prefab>() {
  private slots!: ReuseList<number, vChineseChessSelfMadeRecordItem>;

  override onResourceLoaded(): void {
    const context = { fOnClick: (index: number) => this.edit(index), fOnClickDelete: (index: number) => this.takeDown(index) };
    this.slots = this.nodeList
      .setCreator((cell) => {
        cell.item = cell.addChild(game.mgrDirector.createView('vChineseChessSelfMadeRecordItem', context));
      })
      .setSetter((cell, index) => (cell.item as vChineseChessSelfMadeRecordItem).fillData(index as number)) as never;
    // Registered before the update is asked for below, so that its success message finds a
    // listener.
    MsgHandler.registerListeners(this, { MSG_CHESS_SELF_MADE_UPDATE_SUCCESS: () => this.fill() });
    this.fill();
    game.mgrChineseChessSelfMade.tryUpdateLocalSelfMadeMap();
  }
  private fill(): void {
    const { mgrChineseChessSelfMade: boards } = game;
    const [made, most] = [boards.getSelfMadeMapInfos().length, boards.baseConfig.selfMadeMapMaxAmount];
    // With 3 boards made and room for 10 the slots are 0 to 3, and slot 3 is the empty one. Once
    // made equals most, no empty slot is added.
    this.slots.setDatas(Array.from({ length: Math.min(most, made + 1) }, (_, index) => index));
    this.labelCount.string = `(${made}/${most})`;
    // 3 boards and the empty slot fill one row of four; a fourth board pushes the empty slot into
    // the second row, where the tester stands.
    this.tester.node.active = made < COLUMNS;
    const bHung = boards.getSelfMadeMapInfos().some(({ bUploaded }) => bUploaded);
    this.tester.say(made === 0 ? '墙是空的，我也是闲的。' : bHung ? '挂出去的那盘，我输了两回。' : '自己先赢一盘，才能挂到街上去。', 'smile');
  }
  private edit(index: number): void {
    // The empty slot has no board. The spread then leaves mapInfo out of the context altogether.
    const mapInfo = game.mgrChineseChessSelfMade.getSelfMakeMapInfoByIdx(index);
    const fOnDialogClose = () => {
      this.fill();
      game.mgrChineseChessSelfMade.tryUpdateLocalSelfMadeMap();
    };
    game.mgrDirector.openDialog('vChineseChessSelfMadeDialog', { ...(mapInfo && { mapInfo }), fOnDialogClose });
  }
  private takeDown(index: number): void {
    const bDeleted = game.mgrChineseChessSelfMade.tryDeleteSelfMakeMapByIdx(index);
    game.mgrTip.showMsgTip(bDeleted ? '删除棋盘成功' : '删除棋盘失败');
    if (!bDeleted) return;
    this.fill();
    // The next board has moved under the finger.
    catchSecondTap(this);
  }
  onTouchButtonRewardPreview(): void {
    game.mgrDirector.openDialog('vChineseChessSelfMadeRecordRewardDialog');
  }
}
