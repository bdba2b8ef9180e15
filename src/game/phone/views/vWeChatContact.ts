import { cfg } from '@/cfg';
import { leastGrowth } from '@/engine/text/legible';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vWeChatContact.prefab';

const MAX_CHARACTERS = 10;
/** Family members, whose favour isn't shown. */
const FAMILY: ReadonlySet<string> = new Set(['NPCMother', 'NPCBrother']);

/** The part touched: 1 the talk, 2 the posts. */
export type ContactKind = 1 | 2;
type Touched = (npcId: number, kind: ContactKind) => void;

/** A contact with the last line of the talk. */
export class vWeChatContact extends view<typeof prefab>() {
  private npcId = 0;
  private fOnTouched: Touched = () => {};

  override onResourceLoaded(): void {
    Timer.callLoop(1, () => this.updateRedPoint(), this);
    MsgHandler.registerListeners(this, { MSG_FAVORABILITY_CHANGED: () => this.fillData(this.npcId, this.fOnTouched) });
  }

  @requireResourceLoaded
  fillData(npcId: number, fOnTouched: Touched): void {
    const person = cfg.get_plot_npc_db(npcId);
    if (!person) return;
    this.npcId = npcId;
    this.fOnTouched = fOnTouched;
    show(this.spriteIcon, person.icon);
    this.labelName.string = person.name;
    this.nodeFavour.active = !FAMILY.has(person.npcTag);
    this.labelFavour.string = String(game.mgrLove.isBreakWithNpc(npcId) ? 0 : game.mgrPlot.getFavorite(npcId));
    this.buttonFriendCycle.node.active = game.mgrLove.isHaveNewFriendCycleInfo(npcId);
    // Shown until the player has answered, also when the talk has been read.
    this.nodeAsked.active = game.mgrPlot.isAsked(npcId);
    const last = [...(cfg.get_plot_chat_db(game.mgrPlot.getLastHistoryChatId(npcId)?.chatId ?? 0)?.content ?? '')];
    const { node, fontSize } = this.labelLast;
    // With larger characters fewer of them fit into the line.
    const most = Math.min(MAX_CHARACTERS, Math.floor(node.width / (fontSize * leastGrowth(fontSize))) - 1);
    this.labelLast.string = last.length > most ? `${last.slice(0, most).join('')}...` : last.join('');
    this.updateRedPoint();
  }
  updateRedPoint(): void {
    game.mgrTip.setCountBadgeValue(this.nodeBadge, game.mgrPlot.getNpcMessageAmount(this.npcId), 'vMark', 0, 0);
  }
  onTouchButtonContact(): void {
    this.fOnTouched(this.npcId, 1);
  }
  onTouchButtonIcon(): void {
    this.fOnTouched(this.npcId, 2);
  }
  onTouchButtonFriendCycle(): void {
    this.fOnTouched(this.npcId, 2);
  }
}
