import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import type prefab from './vPhoneMessageCard.prefab';

/** A new message beside the phone. */
export class vPhoneMessageCard extends view<typeof prefab, { npcId: number; fOnClick(npcId: number): void }>() {
  override onResourceLoaded(): void {
    const { npcId } = this.context;
    const { icon, name } = cfg.get_plot_npc_db(npcId)!;
    show(this.spriteIcon, icon);
    this.labelName.string = name;
    this.labelMessage.string = cfg.get_plot_chat_db(game.mgrPlot.getLastHistoryChatId(npcId)?.chatId ?? 0)?.content ?? '';
  }
  onTouchButtonMessage(): void {
    this.context.fOnClick(this.context.npcId);
  }
}
