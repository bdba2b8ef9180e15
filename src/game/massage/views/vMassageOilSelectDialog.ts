/*
 * Lets the player pick one of three oils and hands its id to fOnSelect. On loading, each oil gets
 * a face, free, buy or ad, which fills its button and later decides what choose does: select at
 * once, ask for payment, or start a video. The paid way and the video way both come back to use,
 * the latter through the success message that carries the oil id. Leaving asks first and then
 * calls fOnBack, if there is one.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { priced } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { askToLeave, payFor } from '../leave';
import type prefab from './vMassageOilSelectDialog.prefab';

interface Context {
  therapistId: number;
  fOnSelect(oilId: number): void;
  fOnBack?(): void;
}
const three = [1, 2, 3] as const;
type Face = 'free' | 'buy' | 'ad';

/** The choice of an oil: for money, for a video, or free. */
export class vMassageOilSelectDialog extends dialog<typeof prefab, Context>() {
  private readonly faces: Record<number, Face> = {};

  override onResourceLoaded(): void {
    const portrait = cfg.get_massage_therapist_db(this.context.therapistId ?? 1)?.portrait;
    if (portrait) this.keeper.meet({ who: portrait, says: '精油越贵, 效果越好哟!' });
    for (const n of three) {
      const { name, desc, icon, buff1, buff2, globalBuffId, adEventId, price } = cfg.get_massage_oil_db(n)!;
      show(this[`spriteOilIcon${n}`], icon);
      this[`labelOilName${n}`].string = name;
      this[`labelDesc${n}`].string = desc;
      // The pattern strips markup tags from the buff's text, so the label gets plain words.
      this[`labelBuff${n}`].string = globalBuffId ? cfg.get_buff_db(globalBuffId)!.desc.replace(/<[^>]+>/g, '') : `心态+${buff1}  健康+${buff2}`;
      const bAd = adEventId !== undefined && game.mgrAd.preCheckCanTriggerAdEvent(adEventId);
      if (bAd) game.mgrSdk.statisVideoPointEvent(adEventId, 1);
      // A video that is available comes before the price, so an oil with a price may still be
      // offered as ad.
      this.faces[n] = bAd ? 'ad' : price > 0 ? 'buy' : 'free';
      this[`labelUse${n}`].string = { ad: '有人请', buy: `${formatNumToStr(price)}元 用`, free: '免费' }[this.faces[n]];
      priced(this[`buttonUse${n}`], () => (this.faces[n] === 'buy' ? price : 0));
    }
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ userData }: { userData?: { oilId?: number } }) => {
        const id = userData?.oilId;
        // A message without the id of a known oil is passed over.
        if (id && cfg.get_massage_oil_db(id)) this.use(id);
      },
    });
  }
  private use(id: number): void {
    // Keeps a second selection out while the dialog closes, as when a message and a tap meet.
    if (this.bClosing) return;
    this.context.fOnSelect?.(id);
    this.closeDialog(true);
  }
  private choose(id: number): void {
    if (this.bClosing) return;
    const { price, name, adEventId } = cfg.get_massage_oil_db(id)!;
    const face = this.faces[id];
    if (face === 'free') this.use(id);
    else if (face === 'ad') game.mgrAd.triggerAdEvent(adEventId!, { oilId: id }, true);
    else
      payFor('精油', `是否花费${price}使用${name}?`, price, ITEM_REASON_DB_ID.massageOil, () => {
        game.mgrTip.showMsgTip(`金钱-${price}`);
        this.use(id);
      });
  }
  onTouchButtonUse1 = (): void => this.choose(1);
  onTouchButtonUse2 = (): void => this.choose(2);
  onTouchButtonUse3 = (): void => this.choose(3);
  override onTouchButtonBack(): void {
    askToLeave(this, () => this.context.fOnBack?.());
  }
}
