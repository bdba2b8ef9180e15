/*
 * Fills the window from `mgrOutdoorLive` and the config tables, and passes the player's choices
 * back. `onResourceLoaded` reads the topics first, because `select` and the start button look up
 * ids by position in `contentIds`. After that, handlers redraw just the part they touched:
 * `showTasks` after a task is changed, `showChannel` after a reply, and `refresh` after the shared
 * reward is taken.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { convertCoinString } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { showChest } from '../chest';
import { TASKS } from '../taskLine';
import type prefab from './vOutdoorLivePrepareDialog.prefab';

interface Context {
  /** Called with the topic in place of starting the stream. */
  openCb?(contentId: number): void;
}

/** Opens before each stream. */
export class vOutdoorLivePrepareDialog extends dialog<typeof prefab, Context>() {
  private contentIds: number[] = [];
  /**
   * Starts at -1, which is no position, so that the first `select(0)` isn't skipped as a repeat.
   */
  private selectContentIdx = -1;

  override getShadowOpacity(): number {
    return 100;
  }
  override onResourceLoaded(): void {
    // The explanation opens by itself once; `openExplain` then records it, and the button can
    // still open it later.
    if (!game.mgrOutdoorLive.isOpenExplain()) {
      game.mgrDirector.openDialog('vOutdoorLiveExplainDialog');
      game.mgrOutdoorLive.openExplain();
    }
    this.contentIds = game.mgrOutdoorLive.getContentIds();
    // `TASKS` serves here as the numbers of the three topic slots. A slot without a topic looks up
    // id 0, and is hidden if no row is found.
    for (const n of TASKS) {
      const row = cfg.get_outdoor_live_content_db(this.contentIds[n - 1] ?? 0);
      this[`buttonContent${n}`].node.active = row !== undefined;
      this[`labelTitle${n}`].string = row?.title ?? '';
    }
    this.select(0);
    this.refresh();
  }
  override update(): void {
    // The badge is refreshed on every update, so it follows replies made in the message dialog.
    // Before loading ends there is no button to put it on.
    if (this.isResourceLoaded()) game.mgrTip.setCountBadgeValue(this.buttonMessage.node, game.mgrOutdoorLive.getCanReplyMessageNum());
  }

  private select(index: number): void {
    if (index === this.selectContentIdx) return;
    this.selectContentIdx = index;
    // Positions count from 0 and node names from 1: `select(2)` lights `nodeActive3`.
    for (const n of TASKS) this[`nodeActive${n}`].active = n - 1 === index;
    this.labelContent.string = cfg.get_outdoor_live_content_db(this.contentIds[index] ?? 0)?.desc ?? '';
  }
  private refresh(): void {
    const { mgrOutdoorLive } = game;
    this.showChannel();
    showChest(this);
    const rewards = mgrOutdoorLive.getDebutReward();
    for (const n of [1, 2] as const) {
      const one = rewards[n - 1];
      const icon = cfg.get_item_template_db(one?.itemId ?? 0)?.icon;
      this[`nodeDebut${n}`].active = icon !== undefined;
      if (icon) show(this[`spriteDebut${n}`], icon);
      this[`labelDebut${n}`].string = `x${one?.amount ?? 0}`;
      // One flag covers both debut rewards, so their check marks appear together.
      this[`spriteRewarded${n}`].node.active = mgrOutdoorLive.isReceivedDebutReward();
    }
    this.showTasks();
  }
  private showChannel(): void {
    const { mgrOutdoorLive } = game;
    this.labelFansAmount.string = convertCoinString(mgrOutdoorLive.getFansNum());
    this.labelHostAmount.string = convertCoinString(mgrOutdoorLive.getHeatValue());
    this.labelRank.string = `新人榜第${mgrOutdoorLive.getRank()}`;
  }
  private showTasks(): void {
    const ids = game.mgrOutdoorLive.getDailyLiveTaskIds();
    for (const n of TASKS) {
      const task = game.mgrOutdoorLive.tellTask(ids[n - 1] ?? 0);
      this[`nodeTask${n}`].active = task !== undefined;
      if (!task) continue;
      const label = this[`labelTask${n}`];
      label.string = task.title;
      label.node.color = task.bDone ? color.leafDark : color.ink;
      this[`labelReward${n}`].string = task.effDesc;
      this[`spriteFinished${n}`].node.active = task.bDone;
      // A finished task can't be exchanged from here, as its button gives way to the check mark.
      this[`buttonChange${n}`].node.active = !task.bDone;
    }
  }

  // ——— buttons

  onTouchButtonContent1(): void {
    this.select(0);
  }
  onTouchButtonContent2(): void {
    this.select(1);
  }
  onTouchButtonContent3(): void {
    this.select(2);
  }
  private change(index: number): void {
    // A refused change leaves the list as it is.
    if (game.mgrOutdoorLive.changeLiveTask(index)) this.showTasks();
  }
  onTouchButtonChange1(): void {
    this.change(0);
  }
  onTouchButtonChange2(): void {
    this.change(1);
  }
  onTouchButtonChange3(): void {
    this.change(2);
  }
  onTouchButtonTaskReward(): void {
    if (game.mgrOutdoorLive.receiveTaskReward()) this.refresh();
  }
  onTouchButtonExplain(): void {
    game.mgrDirector.openDialog('vOutdoorLiveExplainDialog');
  }
  onTouchButtonMessage(): void {
    // The message dialog calls this after each reply that brings fans, which keeps the numbers
    // behind it current.
    game.mgrDirector.openDialog('vOutdoorLiveMessageDialog', { fOnClick: () => this.showChannel() });
  }
  onTouchButtonStart(): void {
    const contentId = this.contentIds[this.selectContentIdx];
    // These checks come before closing, so a refused start leaves the dialog open for another
    // choice. `bClosing` stops a double tap from starting twice.
    if (this.bClosing || contentId === undefined || !game.mgrOutdoorLive.checkCanOutdoorLive()) return;
    this.closeDialog();
    if (this.context.openCb) this.context.openCb(contentId);
    else game.mgrOutdoorLive.startOutdoorLive(contentId);
  }
}
