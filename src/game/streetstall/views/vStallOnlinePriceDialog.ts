import { cfg } from '@/cfg';
import { hex } from '@/kit/style';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { tellExtra } from '../priceExtra';
import type prefab from './vStallOnlinePriceDialog.prefab';

/** Sets the price level of the whole online shop, and shows what the neighbours say to it. */
export class vStallOnlinePriceDialog extends dialog<typeof prefab>() {
  private priceExtra = 0;

  override onResourceLoaded(): void {
    this.change(game.mgrStallOnline.getPriceExtra());
    MsgHandler.registerListeners(this, { MSG_STALL_ONLINE_RENT_OVER: () => this.closeDialog() });
  }
  private change(by: number): void {
    const [, least, most] = cfg.get_stall_base_config_db(1)!.stallOnlinePriceParam;
    this.priceExtra = Math.max(least, Math.min(most, this.priceExtra + by));
    const percent = 100 + this.priceExtra;
    const band = Object.values(cfg.get_stall_online_sell_level_db_map()).find(({ min, max }) => min <= percent && percent <= max)!;
    this.spriteMood.loadSpriteFrame(band.icon);
    this.labelDesc.string = band.desc;
    this.labelDesc.node.color = hex(band.colorStr);
    this.labelExtra.string = `${this.priceExtra > 0 ? '+' : ''}${this.priceExtra}%`;
    this.labelRatio.string = tellExtra(this.priceExtra);
  }
  private get step(): number {
    return cfg.get_stall_base_config_db(1)!.stallOnlinePriceParam[0];
  }
  onTouchButtonAdd(): void {
    this.change(this.step);
  }
  onTouchButtonReduce(): void {
    this.change(-this.step);
  }
  onTouchButtonOk(): void {
    if (this.bClosing) return;
    game.mgrStallOnline.setPriceExtra(this.priceExtra);
    this.closeDialog();
  }
}
