import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { putInto, type Slots, thingOf } from '../slots';
import type prefab from './vPostboxSendItemDialog.prefab';
import type { vPostboxSendItemItem } from './vPostboxSendItemItem';
import type { vPostboxSendItemItem2 } from './vPostboxSendItemItem2';

const SUPPLY = AD_EVENT_DB_ID.kvideo_post_supply_items;

interface Context {
  idx: number;
  /** The three places for items. This dialog changes the caller's array. */
  chooseItems: Slots;
  /** Whether the player wishes for items instead of sending them. */
  bGet: boolean;
  onSureCb(slots: Slots): void;
}
interface Offered {
  idx: number;
  id: number;
}

export class vPostboxSendItemDialog extends dialog<typeof prefab, Context>() {
  private chosenId = 0;

  override onResourceLoaded(): void {
    const { mgrPostbox, mgrAd } = game;
    const { bGet, chooseItems } = this.context;
    this.labelTitle.string = bGet ? '请选择想要的礼物吧~' : '请选择想要送给他人的礼物吧~';
    const today = mgrPostbox.getTodayInWeek();
    this.labelTime.string = '今天有这些，带星星的明天就换了';
    this.buttonSupply.node.active = !bGet && mgrAd.preCheckAdNoCd(SUPPLY);
    const offered = Object.values(cfg.get_postbox_send_item_db_map())
      .filter(({ canUseDaysInWeek }) => canUseDaysInWeek.includes(today))
      .sort((a, b) => (b.bSpecial ?? 0) - (a.bSpecial ?? 0) || a.id - b.id)
      .map(({ id }, idx): Offered => ({ idx, id }));
    this.nodeList.setCells('vPostboxSendItemItem', (item: vPostboxSendItemItem, { id }: Offered) => {
      item.context.fOnClick = () => this.choose(id);
      item.fillData(id, { bHave: chooseItems.some((slot) => slot?.[0] === id), bNone: this.leftOf(id) <= 0, bChosen: id === this.chosenId });
    });
    this.nodeList.setDatas(offered);
    this.nodeListBottom.setCells('vPostboxSendItemItem2', (item: vPostboxSendItemItem2, idx: number) => {
      item.context.fOnClick = () => this.takeOut(idx);
      item.fillData(chooseItems[idx] ?? null);
    });
    this.nodeListBottom.setDatas([0, 1, 2]);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === SUPPLY && this.choose(this.chosenId),
    });
  }
  /** Returns how many pieces the player can choose. A wish is limited to what another player can send in a day. */
  private leftOf(id: number): number {
    return this.context.bGet ? cfg.get_postbox_send_item_db(id)!.count : game.mgrPostbox.getLeftCount(id);
  }
  private redraw(): void {
    this.nodeList.refreshActiveCells();
    this.nodeListBottom.refreshActiveCells();
  }

  private choose(id: number): void {
    this.chosenId = id;
    this.nodeItem.active = id > 0;
    this.nodeHint.active = id === 0;
    this.redraw();
    const row = cfg.get_postbox_send_item_db(id);
    const thing = thingOf(id);
    if (!row || !thing) return;
    const left = this.leftOf(id);
    this.nodeItemBgSpecial.active = Boolean(row.bSpecial);
    this.spriteItemIcon.loadSpriteFrameAdaptDouble(thing.icon);
    this.labelName.string = thing.name;
    this.labelAmount.string = String(row.count);
    this.richTextDesc.string = `物品说明:  <color=#0c3c50>${thing.desc}</color>`;
    this.richTextAccess.string = `获取途径:  <color=#0c3c50>${thing.access}</color>`;
    const least = Math.min(1, left);
    this.nodeProgress.setRange(least, Math.max(0, left), least);
    this.labelMin.string = String(least);
    this.labelMax.string = String(Math.max(0, left));
  }
  private takeOut(idx: number): void {
    this.context.chooseItems[idx] = null;
    this.redraw();
  }

  onTouchButtonOk(): void {
    if (this.bClosing || !this.chosenId) return;
    const amount = this.nodeProgress.value;
    if (amount <= 0) {
      game.mgrTip.showMsgTip(this.context.bGet ? '数量不能选择0' : '此物品没有了，请补充库存');
      return;
    }
    putInto(this.context.chooseItems, [this.chosenId, amount]);
    this.choose(0);
  }
  onTouchButtonEmpty(): void {
    this.context.chooseItems.fill(null);
    this.redraw();
  }
  onTouchButtonSupply(): void {
    game.mgrAd.triggerAdEvent(SUPPLY, undefined, true);
  }
  onTouchButtonOkAll(): void {
    if (this.bClosing) return;
    // A player who has selected one item and added none means that item.
    const amount = this.chosenId ? this.nodeProgress.value : 0;
    if (amount > 0 && this.context.chooseItems.every((slot) => !slot)) putInto(this.context.chooseItems, [this.chosenId, amount]);
    this.closeDialog();
  }
  /** The places have already changed, so the caller is told however the dialog is closed. */
  override closeDialog(flag = false): void {
    if (!this.bClosing) this.context.onSureCb(this.context.chooseItems);
    super.closeDialog(flag);
  }
}
