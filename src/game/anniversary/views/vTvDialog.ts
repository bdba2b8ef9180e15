/*
 * Plays groups of lines from the television table. After the opening movement `startGroup` picks
 * the studio by the first line, and `nextLine` then types one line after another, each setting off
 * the next. The last line of a group may name another group to jump to; otherwise `end` closes the
 * dialog and may open a notice.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { TypedLine } from '@/kit/TypedLine';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type { AnniversaryTvRow } from '../rows';
import type prefab from './vTvDialog.prefab';

const MYSTERY = 99;
const names: Record<number, string> = { 1: '葱葱', 2: '小叶', [MYSTERY]: '神秘人' };
const SIGN = 0.12;
/** Seconds after a line that has no `afterWordWait`. */
const PAUSE = 0.8;
/** By the group that begins a programme: the notice that opens after it. */
const notices: Record<number, number> = { 1: 1, 4: 2 };

/** The television programme with two hosts and a passer-by. It runs by itself from the first line to the last. */
export class vTvDialog extends dialog<typeof prefab, { groupId?: number }>() {
  /**
   * The lines of the running group; `at` is the index of the current one, −1 before the first.
   */
  private lines: AnniversaryTvRow[] = [];
  private at = -1;

  constructor(context: DialogContext & { groupId?: number } = {}) {
    // `bImmediately` comes after the spread, so a caller cannot switch it off.
    super({ ...context, bImmediately: true });
  }
  override onResourceLoaded(): void {
    this.figureHost1.show('Congcong');
    this.figureHost2.show('NPCxiaoye');
    this.figureMen.show('Mystery');
    for (const host of [this.figureHost1, this.figureHost2]) {
      host.mix('idle', 'idle2', 0.2);
      host.mix('idle2', 'idle', 0.2);
    }
    // Only the station card stays visible while the set grows. `startGroup` removes it after one
    // second: 0.5 of movement and 0.5 of rest.
    this.nodeSimple.active = this.nodeMask.active = this.nodeMen.active = this.nodeTouch.active = false;
    this.node1.scale = 0.4;
    this.node1.setPosition(0, 120);
    tween(this.node1)
      .to(0.5, { scale: 1, x: 0, y: 0 }, ease.quadOut)
      .delay(0.5)
      .call(() => this.startGroup(this.context.groupId ?? 1))
      .start();
  }

  /** Shows a group of lines. A group without lines ends the programme. */
  private startGroup(group: number): void {
    // Only the first line decides which studio is shown, so a group should not mix the passer-by
    // with the hosts.
    this.lines = Object.values(cfg.get_anniversary_tv_db_map()).filter((row) => row.group === group);
    this.at = -1;
    this.nodeNew.active = false;
    if (this.lines.length === 0) this.end();
    else if (this.lines[0]!.roleId === MYSTERY) this.openPanel();
    else if (this.nodeMen.active) this.closePanel();
    else this.showHosts();
  }
  private showHosts(): void {
    this.nodeSimple.active = true;
    this.labelWord.string = '';
    this.nextLine();
  }
  /** Shows the passer-by. The picture flickers first, like a set that was switched on by accident. */
  private openPanel(): void {
    this.nodeMask.active = this.nodeMen.active = true;
    this.labelWordMen.string = '';
    this.nodeMen.scaleY = 0;
    tween(this.nodeMen)
      .delay(0.8)
      .to(0.1, { scaleY: 0.1 })
      .to(0.1, { scaleY: 0 })
      .to(0.3, { scaleY: 1 })
      .call(() => {
        this.nodeMask.active = false;
        this.nextLine();
      })
      .start();
  }
  private closePanel(): void {
    tween(this.nodeMen)
      .to(0.2, { scaleY: 0 })
      .delay(0.1)
      .call(() => {
        this.nodeMen.active = false;
        this.showHosts();
      })
      .start();
  }

  private nextLine(): void {
    const last = this.lines[this.at];
    // `last` is read before the index moves on, because the end of the group needs its
    // `jumpGroup`.
    const row = this.lines[++this.at];
    if (!row) {
      if (last?.jumpGroup) this.startGroup(last.jumpGroup);
      else this.end();
      return;
    }
    if (row.roleId !== MYSTERY) {
      // The speaking host plays `idle2` and the other `idle`. Lines of the passer-by leave both as
      // they are.
      this.figureHost1.show('Congcong', row.roleId === 1 ? 'idle2' : 'idle');
      this.figureHost2.show('NPCxiaoye', row.roleId === 2 ? 'idle2' : 'idle');
    }
    const typed = new TypedLine(row.roleId === MYSTERY ? this.labelWordMen : this.labelWord, SIGN, `${names[row.roleId] ?? ''}：`);
    // A wait of 0 counts as missing too and becomes 0.8 seconds.
    typed.say(row.word, () => Timer.callLater(row.afterWordWait || PAUSE, () => this.nextLine(), this));
  }
  private end(): void {
    // Looks up the group the dialog was opened with, not the one reached by jumps: a programme
    // begun with group 4 opens notice 2.
    const notice = notices[this.context.groupId ?? 1];
    if (notice) game.mgrDirector.openDialog('vAnniversaryNoticeDialog', { id: notice });
    this.closeDialog();
  }
}
