/*
 * Lets the player lay out a board, save it and hand the saved version to the trial dialog.
 * `BoardEditor` holds the position on screen, while `mapInfo` holds the last saved one; comparing
 * the two tells whether changes would be lost. Both buttons save through `keep`, which replaces
 * `mapInfo` only after a successful save.
 */
import { game } from '@/zvframework/game';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { BoardEditor } from '../BoardEditor';
import { copyGrid, type Grid, likenessOf } from '../grid';
import type { MapInfo } from '../mgrChineseChessSelfMade';
import { previewIn } from './member';
import type prefab from './vChineseChessSelfMadeDialog.prefab';

interface EditorContext {
  /** The board to be changed; without it the player makes a new one. */
  mapInfo?: MapInfo;
}
/**
 * Builds a new 10 by 9 grid on each call, empty but for `J0` in the middle of row 0 and `j0` in
 * the middle of row 9. It is both the start of a new board and what `bUnsaved` compares an unsaved
 * one with.
 */
const onlyKings = (): Grid =>
  Array.from({ length: 10 }, (_, row) => Array.from({ length: 9 }, (_, col) => (col !== 4 ? '' : row === 0 ? 'J0' : row === 9 ? 'j0' : '')));

/** Returns the opponent's remark on the position. */
function remarkOn(map: Grid): string {
  const pieces = map.flat().filter(Boolean);
  // Upper-case letters sort before 'a', so `J0` counts as black and `j0` as red.
  const blacks = pieces.filter((key) => key < 'a').length;
  const reds = pieces.length - blacks;
  // The first match wins, so the order matters. Once both kings are known to be there, two pieces
  // mean bare kings, and one black piece means a lone black king.
  if (!pieces.includes('J0')) return '我的将呢？我跟谁站一边？';
  if (!pieces.includes('j0')) return '你的帅呢？请假了？';
  if (pieces.length === 2) return '就我们俩？那喝茶吧。';
  if (blacks === 1) return '满桌是你的，就给我一个将？';
  if (blacks === 2 && reds > 3) return '满桌是你的，就给我俩？';
  // With 5 blacks and 3 reds, 5 > 4 gives this remark; with 4 blacks and 3 reds the test fails and
  // the total decides.
  if (blacks > reds + 1) return '这么多都归我？那我坐下了。';
  return pieces.length > 16 ? '摆这么满，我茶杯放哪儿？' : '嗯……这盘有点意思。';
}

/** The editor in which the player makes a chess board for others. */
export class vChineseChessSelfMadeDialog extends dialog<typeof prefab, EditorContext>() {
  private editor!: BoardEditor;
  /** The board as it was last saved here. */
  private mapInfo = this.context.mapInfo;

  constructor(context?: EditorContext & DialogContext) {
    super(Object.assign(context ?? {}, { bImmediately: true }));
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    // The editor gets a copy, so moving pieces leaves the saved map intact for `bUnsaved`.
    this.editor = new BoardEditor(this.nodeRoot, copyGrid(this.context.mapInfo?.map ?? onlyKings()));
    this.editor.fOnChange = () => this.tester.say(remarkOn(this.editor.map), 'tired');
    this.tester.say(this.context.mapInfo ? '又改？我刚想出来。' : '新的？我先把茶喝完。', 'smile');
    // Compares by identity: the board being changed is left out only if the context holds the very
    // object that is in the list.
    const others = game.mgrChineseChessSelfMade.getSelfMadeMapInfos().filter((info) => info !== this.context.mapInfo);
    for (const [i, [root, label]] of [[this.nodePreview1, this.labelLikes1] as const, [this.nodePreview2, this.labelLikes2] as const].entries()) {
      // Counts from the end: the first place takes the last board, the second the one before it.
      // With a single other board, `at(-2)` is undefined and the second place is hidden with its
      // likes.
      const info = others.at(-1 - i);
      root.active = info !== undefined;
      label.node.parent!.active = info !== undefined;
      if (!info) continue;
      previewIn(root, 0.72).fillData(info.map);
      label.string = String(info.likeAmount);
    }
  }

  private get bUnsaved(): boolean {
    // A new board that still has only its two kings in place doesn't count as unsaved.
    return likenessOf(this.mapInfo?.map ?? onlyKings()) !== likenessOf(this.editor.map);
  }
  private keep(mapUID: string | false, tip: string): void {
    // A false id means that nothing was saved; `mapInfo` then stays as it was and no tip is shown.
    if (!mapUID) return;
    this.mapInfo = game.mgrChineseChessSelfMade.getMapInfo(mapUID);
    game.mgrTip.showMsgTip(tip);
  }
  onTouchButtonSave(): void {
    const { mgrChineseChessSelfMade: boards } = game;
    // After the first save of a new board `mapInfo` is set, so the next save changes that board
    // instead of adding another.
    if (this.mapInfo) this.keep(boards.addModifySelfMadeMap(this.mapInfo.mapUID, this.editor.map), '修改棋局成功！');
    else this.keep(boards.addSelfMadeMap(this.editor.map), '保存棋局成功！');
  }
  onTouchButtonChallenge(): void {
    const { mgrChineseChessSelfMade: boards } = game;
    // Only a board that was never saved is saved here. Changes to an earlier one stay in the
    // editor, and the trial gets the last saved version.
    if (!this.mapInfo) this.keep(boards.addSelfMadeMap(this.editor.map), '挑战前已为您保存棋局！');
    const { mapInfo } = this;
    // Still undefined if the save just above failed; there is no trial then.
    if (!mapInfo) return;
    if (this.bUnsaved) game.mgrTip.showMsgTip('改动还没保存，先下上次存的那盘');
    game.mgrDirector.openDialog('vChineseChessSelfMadeUploadDialog', { mapInfo, fOnClick: () => this.closeDialog() });
  }
  override onTouchButtonClose(): void {
    // An arrow function keeps `super` and `this` usable when the alert calls it later.
    const leave = () => super.onTouchButtonClose();
    if (this.bUnsaved) game.mgrTip.alertLoss('还没保存', '现在走，没保存的就都收回盒子里了。', '接着摆', '不要了', leave);
    else leave();
  }
}
