import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vWorkerWeChatContact.prefab';

const PREVIEW = 10;

/** List row of a worker, with the last line of their chat. */
export class vWorkerWeChatContact extends view<typeof prefab>() {
  private workerId = '';
  private fOnTouched: (workerId: string) => void = () => {};

  override onResourceLoaded(): void {
    const refill = () => this.workerId && this.fillData(this.workerId, this.fOnTouched);
    MsgHandler.registerListeners(this, { MSG_WORKER_CHAT_CHANGED: refill, MSG_WORKER_FAVORABILITY_CHANGED: refill });
    Timer.callLoop(1, () => this.updateBadge(), this);
  }

  @requireResourceLoaded
  fillData(workerId: string, fOnTouched: (workerId: string) => void): void {
    const info = game.mgrContracter.getWorkerInfo(workerId);
    const worker = cfg.get_worker_db(workerId);
    if (!info || !worker) return;
    this.workerId = workerId;
    this.fOnTouched = fOnTouched;
    show(this.spriteIcon, worker.headIcon);
    this.labelName.string = worker.name;
    this.labelFavorability.string = String(info.favorability);
    const said = [...(cfg.get_worker_chat_db(info.historyChat.at(-1)?.chatId ?? 0)?.content ?? '')];
    this.labelContent.string = said.length > PREVIEW ? `${said.slice(0, PREVIEW).join('')}...` : said.join('');
    this.nodeSicking.active = game.mgrContracter.isWorkerSick(workerId);
    this.updateBadge();
  }
  private updateBadge(): void {
    if (this.workerId) game.mgrTip.setCountBadgeValue(this.nodeBadge, game.mgrContracter.getNpcMessageAmount(this.workerId), 'vMark', 15, -5, 1.25);
  }
  onTouchButtonContact(): void {
    this.fOnTouched(this.workerId);
  }
}
