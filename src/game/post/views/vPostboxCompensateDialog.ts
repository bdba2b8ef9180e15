import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { Gift } from '../letter';
import type prefab from './vPostboxCompensateDialog.prefab';
import type { vPostboxCompensateItem } from './vPostboxCompensateItem';

const whole = (text: string): number => Number.parseInt(text, 10) || 0;

export class vPostboxCompensateDialog extends dialog<typeof prefab>() {
  private season = 0;
  private rank = 0;
  private items: Gift[] = [];
  private bSending = false;

  override onResourceLoaded(): void {
    this.nodeLayout.setCells('vPostboxCompensateItem', (item: vPostboxCompensateItem, gift: Gift) => {
      item.context.fOnDelete = () => this.setItems(this.items.filter((one) => one !== gift));
      item.fillData(gift);
    });
    this.setItems([]);
  }
  private setItems(items: Gift[]): void {
    this.items = items;
    this.nodeLayout.setDatas(items);
  }
  private setAccount(season: number, rank: number): void {
    [this.season, this.rank] = [season, rank];
    this.labelAccount.string = season || rank ? game.mgrAccount.changeAccountToZeroBySeasonAndRank(season, rank) : '点击输入对方邮政编码';
  }

  onTouchButtonAccount(): void {
    const onSureCb = (season: number, rank: number) => this.setAccount(season, rank);
    game.mgrDirector.openDialog('vPostboxSendAccountDialog', { accountSeason: this.season, accountRank: this.rank, onSureCb });
  }
  onTouchButtonItemAdd(): void {
    const [id, count] = [whole(this.editboxItemIdx.string), whole(this.editboxItemCount.string)];
    const why = !id ? '物品idx为空' : !cfg.get_postbox_send_item_db(id) ? '邮箱物品表中不包含这个idx' : count <= 0 ? '物品数量必须大于0' : '';
    if (why) game.mgrTip.showMsgTip(why);
    else this.setItems([...this.items, [id, count]]);
  }
  onTouchButtonSend(): void {
    if (this.bClosing || this.bSending) return;
    const why = !this.season || !this.rank ? '请完整填写邮政编码' : this.items.length === 0 ? '请添加邮寄物品' : '';
    if (why) {
      game.mgrTip.showMsgTip(why);
      return;
    }
    this.bSending = true;
    const done = () => {
      this.bSending = false;
      if (!this.isValid) return;
      this.setAccount(0, 0);
      this.setItems([]);
      this.editboxItemIdx.string = '';
      this.editboxItemCount.string = '';
    };
    const failed = () => {
      this.bSending = false;
    };
    game.mgrPostbox._debugPostCompensate(this.season, this.rank, this.items, done, failed);
  }
}
