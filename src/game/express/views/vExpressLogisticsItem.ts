/*
 * Fills one row of the shelf register from a logistics record. The state of the record decides the
 * icon, whether a head is shown and what the signature line says; the caller decides the
 * highlight.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { ExpressLogisticsState } from '../kinds';
import type { Logistics } from '../station/record';
import type prefab from './vExpressLogisticsItem.prefab';

const states = {
  [ExpressLogisticsState.in]: 'icon/package',
  [ExpressLogisticsState.outing]: 'icon/hourglass-not-done',
  [ExpressLogisticsState.out]: 'icon/check-mark-button',
};

/** One place on the shelves, with its parcel and the signature for it. */
export class vExpressLogisticsItem extends view<typeof prefab>() {
  /**
   * The parcel is an optional picture path, used only while the state is "in".
   */
  fillData(grid: number, logistics: Logistics, bHighLight: boolean, parcel?: string): void {
    // The filling waits for the prefab, because the labels and sprites are its parts.
    this.waitLoadingFinished(() => {
      this.labelShelfNum.string = game.mgrExpress.getGoodsRowColStr(grid);
      const { type, npcId } = logistics;
      // A stored parcel shows its own picture if one was passed; otherwise the icon comes from the
      // states table.
      this.spriteState.loadSpriteFrameAdaptDouble(type === ExpressLogisticsState.in && parcel ? parcel : states[type]);
      // A parcel still on the shelf has no customer to show, so its head stays hidden even if
      // npcId is set.
      const head = type === ExpressLogisticsState.in ? undefined : cfg.get_express_npc_db(npcId)?.headIcon;
      this.spriteHead.node.active = head !== undefined;
      if (head) show(this.spriteHead, head);
      this.labelSignee.string = this.signee(logistics);
      this.spriteBg.type = 'sliced';
      show(this.spriteBg, `2d/ui/kit/${bHighLight ? 'cardOn' : 'card'}`);
      this.labelShelfNum.node.color = bHighLight ? color.plateDark : color.ink;
    });
  }
  private signee({ type, npcId, nameIdx, forget }: Logistics): string {
    const customer = cfg.get_express_npc_db(npcId)?.name ?? '';
    // An outgoing parcel with an unknown customer falls through to the next line and gives an
    // empty text.
    if (type === ExpressLogisticsState.outing && customer) return `验收人：${customer}`;
    if (type !== ExpressLogisticsState.out) return '';
    // A nameIdx of -1 takes the name from the forget table, and the customer's own name only if
    // that row is missing.
    return `收件人：${nameIdx === -1 ? (cfg.get_express_npc_forget_db(forget)?.name ?? customer) : customer}`;
  }
}
