import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPostboxSendChooseDialog.prefab';
import type { vPostboxSendChooseItem } from './vPostboxSendChooseItem';

interface Choice {
  /** The kind of sentence to choose, and its current id: a salutation, a text, or a message for a help group. */
  bPre?: boolean;
  preId?: number;
  bContent?: boolean;
  contentId?: number;
  bHelp?: boolean;
  messageId?: number;
  onChooseCb(id: number): void;
  /** The dialog from which the player has come. The player can still close it, and then this dialog closes too. */
  sheet?: object;
}

interface Sentence {
  id: number;
  descShort: string;
  descLong?: string;
  bHide?: 0 | 1;
}

/** Lets the player choose a sentence. A selected one appears in the letter at once. */
export class vPostboxSendChooseDialog extends dialog<typeof prefab, Choice>() {
  private curId = 0;
  private rows: readonly Sentence[] = [];

  /** Leaves the letter behind this dialog bright, so that the player can read it. */
  override isShadowEnabled(): boolean {
    return false;
  }
  override onResourceLoaded(): void {
    const { bPre, preId = 0, bContent, contentId = 0, messageId = 0 } = this.context;
    this.curId = bPre ? preId : bContent ? contentId : messageId;
    this.rows = bPre
      ? Object.values(cfg.get_postbox_send_pre_db_map()).map((row) => ({ ...row, descShort: row.desc }))
      : Object.values(bContent ? cfg.get_postbox_send_content_db_map() : cfg.get_postbox_help_message_db_map());
    this.nodeList.setCells('vPostboxSendChooseItem', (item: vPostboxSendChooseItem, row: Sentence) => {
      item.context.fOnClick = () => this.choose(row.id);
      item.fillData(row.descShort, row.id === this.curId);
    });
    this.nodeList.setDatas(this.rows.filter(({ bHide }) => !bHide));
    this.showWhole();
    MsgHandler.registerListeners(this, { MSG_DIALOG_CLOSE: ({ dialog: gone }) => gone === this.context.sheet && this.closeDialog() });
  }
  private showWhole(): void {
    this.labelWhole.string = this.rows.find(({ id }) => id === this.curId)?.descLong ?? '';
  }
  private choose(id: number): void {
    this.curId = id;
    this.nodeList.refreshActiveCells();
    this.showWhole();
    if (!this.context.bHelp) this.context.onChooseCb(id);
  }
  onTouchButtonSure(): void {
    if (this.bClosing) return;
    if (!this.curId) {
      game.mgrTip.showMsgTip('尚未选择');
      return;
    }
    this.closeDialog();
    this.context.onChooseCb(this.curId);
  }
}
