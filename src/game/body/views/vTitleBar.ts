import { Layout } from '@/engine/layout';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { formatNumToStr, formatTime } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import type prefab from './vTitleBar.prefab';

interface Context {
  bHideGold?: boolean;
  bHideDiamond?: boolean;
  bHideEnergy?: boolean;
  bVertical?: boolean;
}
const items = {
  Gold: ItemConst.ITEM_ID_GOLD,
  Diamond: ItemConst.ITEM_ID_DIAMONDS,
  Energy: ItemConst.ITEM_ID_ENERGY,
} as const;
const names = Object.keys(items) as (keyof typeof items)[];

/** Money, diamonds and energy, which both lives share. */
export class vTitleBar extends view<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    if (this.context.bVertical) this.layoutNode.getComponent(Layout)!.type = 'column';
    for (const name of names) this[`node${name}`].active = !this.context[`bHide${name}`];
    this.refresh();
    MsgHandler.registerListeners(this, { MSG_ITEM_AMOUNT_CHANGED: this.refresh, MSG_GOLD_FLY_END: this.refresh, MSG_DIAMOND_FLY_END: this.refresh });
    game.mgrGuide.registerGuideNode('vHubScene.nodeGoldIcon', this.getNodeIconGold());
    game.mgrGuide.registerGuideNode('vHubScene.nodeDiamondsIcon', this.labelAmountDiamond.node);
    game.mgrGuide.registerGuideNode('vHubScene.nodeEnergyIcon', this.getNodeIconEnergy());
    Timer.callLoop(0.2, () => this.refresh(), this);
    Timer.callLoop(1, () => this.countDown(), this);
  }

  private refresh(): void {
    for (const name of names) {
      const amount = game.mgrPlayer.getItemAmount(items[name]);
      this[`labelAmount${name}`].string =
        name === 'Energy' ? `${amount}/${game.mgrPlayer.getRecoverMaxAmount(items.Energy)}` : formatNumToStr(amount);
      this[`button${name}`].node.active = game.mgrShop.canSupplyItem(items[name]);
    }
  }
  private countDown(): void {
    const left = game.mgrPlayer.getRecoverRemainTime(items.Energy) ?? 0;
    this.labelCountDownEnergy.node.active = left > 0;
    this.labelCountDownEnergy.string = formatTime(left, '%M:%S');
  }

  onTouchButtonEnergy(): void {
    game.mgrShop.tryOpenShop(items.Energy);
  }

  /** Returns the icon to which collected coins fly. */
  getNodeIconGold(): Node {
    return this.labelAmountGold.node;
  }
  getNodeIconEnergy(): Node {
    return this.labelAmountEnergy.node;
  }
}
