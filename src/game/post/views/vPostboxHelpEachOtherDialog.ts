/*
 * Shows the player's help group as a row of windows and passes the player's actions on to
 * mgrPostbox. Changes come back as messages, which redraw the windows, the group number or the
 * check-in state, while task progress and the president's controls are read again each second. The
 * windows hold no logic of their own: they call back into this dialog with their member. A chosen
 * wish stays here as pending until it is confirmed, and is handed to the windows whenever they are
 * filled.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type { MemberEntry } from '../groups/entries';
import type { Gift } from '../letter';
import { filledOf, type Slots } from '../slots';
import type prefab from './vPostboxHelpEachOtherDialog.prefab';
import type { Flat, vPostboxHelpEachOtherItem } from './vPostboxHelpEachOtherItem';

/** Seconds for which the poster of the summer weeks stays open. */
const POSTER_SECONDS = 6;

/** The player's help group. */
export class vPostboxHelpEachOtherDialog extends dialog<typeof prefab>() {
  /** The wish that the player has chosen but not yet confirmed. */
  private pending: Gift[] = [];
  /**
   * Assigned in onResourceLoaded, and it must be set before the first refreshMembers, which hands
   * it the data.
   */
  private windows!: ReuseList<Flat, vPostboxHelpEachOtherItem>;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrPostbox } = game;
    mgrPostbox.updateOnlineTime();
    mgrPostbox.updateGuildOnlineTime();
    const refresh = () => this.refreshMembers();
    MsgHandler.registerListeners(this, {
      MSG_GET_GUILD_INFO_SUCCESS: () => this.showGuild(),
      MSG_GET_GUILD_MEMBERS_SUCCESS: refresh,
      MSG_GUILD_CHECK_IN_SUCCESS: () => this.showChecked(),
      MSG_GUILD_CHANGE_MESSAGE_SUCCESS: refresh,
      // The message also comes after helps and videos, which must not delete an unconfirmed wish.
      MSG_GUILD_CHANGE_WISH_SUCCESS: ({ bWish }) => this.setPending(bWish ? [] : this.pending),
      MSG_GUILD_OUT_MEMBER_SUCCESS: refresh,
      // Offers the uid to each active window; the item compares it with its own member, so only
      // the matching basket is pulled up.
      MSG_GUILD_HELP_MEMBER_SUCCESS: ({ uid }) => {
        for (const { item } of this.windows.getActiveCellsByFilter(() => true)) item.pullUp(uid);
      },
      // Leaving the group can close the dialog as well, so a dialog that is already closing is
      // left alone.
      MSG_GUILD_GONE: () => !this.bClosing && this.closeDialog(),
    });
    this.buttonActivity.node.active = mgrPostbox.isInActivity5x();
    this.windows = this.nodeList.setCells('vPostboxHelpEachOtherItem', (item: vPostboxHelpEachOtherItem, flat: Flat) => {
      // The callbacks take the member from the item when pressed, not from this fill, so they stay
      // right when a cell is reused for another place.
      Object.assign(item.context, {
        fOnClick: (member: MemberEntry) => this.changeMessage(member),
        fOnClickSelectWish: () => this.chooseWish(),
        fOnClickSureWish: () => this.sureWish(),
        fOnClickExit: () => this.exit(),
        fOnClickOut: (member: MemberEntry) => this.out(member),
        fOnClickHelp: (member: MemberEntry) => mgrPostbox.tryFillWish(member, true),
      });
      // Reads pending at the moment of filling, so a changed wish becomes visible only after the
      // list is refreshed.
      item.fillData(flat, this.pending);
    }) as ReuseList<Flat, vPostboxHelpEachOtherItem>;
    this.showGuild();
    this.refreshMembers();
    this.showChecked();
    // Fills the board at once instead of leaving it blank until the loop first fires.
    this.showEachSecond();
    Timer.callLoop(1, () => this.showEachSecond(), this);
  }

  private showGuild(): void {
    const guild = game.mgrPostbox.getMyGuildInfo();
    this.nodeNumber.active = guild !== null;
    this.labelGuildId.string = `id：${guild?.uid.padStart(5, '0') ?? ''}`;
  }
  /**
   * Builds one entry for each window in fixed order: members, then free places up to the unlocked
   * number, then null for places still bricked up. With 3 members, 5 unlocked and a maximum of 8,
   * the list gets 3 members, 2 vacancies and 3 nulls, and the title shows (3/5).
   */
  private refreshMembers(): void {
    const { mgrPostbox } = game;
    // A copy, because the padding below must not end up in the manager's own list.
    const flats: Flat[] = [...mgrPostbox.getMyGuildMemberInfos()];
    // Counted before the padding, otherwise free and locked places would count as members.
    const members = flats.length;
    mgrPostbox.tryChangeGuildScore();
    const unlocked = mgrPostbox.getUnlockedMemberNum();
    while (flats.length < unlocked) flats.push({ uid: '-1', score: '' });
    while (flats.length < mgrPostbox.getFinalMaxMemberNum()) flats.push(null);
    this.labelHelpGroup.string = `(${members}/${unlocked})`;
    this.windows.setDatas(flats);
  }
  private showChecked(): void {
    const bChecked = game.mgrPostbox.isChecked();
    this.buttonCheck.node.active = !bChecked;
    this.nodeChecked.active = bChecked;
  }
  private showEachSecond(): void {
    const { mgrPostbox } = game;
    this.buttonApplyMessage.node.active = mgrPostbox.isGuildPresident();
    // The badge is for the president alone, like the button it sits on.
    this.nodeMessagePoint.active = mgrPostbox.isGuildPresident() && mgrPostbox.hasNewApplicants();
    const taskId = mgrPostbox.getNextGuildTaskId();
    // Without a next task there is nothing left to reach, so the whole board is hidden.
    this.nodeBoard.active = taskId !== undefined;
    const task = taskId === undefined ? undefined : cfg.get_postbox_help_task_db(taskId);
    const [videos, helps] = [mgrPostbox.getAllMemberAdvCount(), mgrPostbox.getAllMemberHelpCount()];
    this.labelCurAdvCount.string = `（当前${videos}次）`;
    this.labelCurHelpCount.string = `（当前${helps}次）`;
    this.labelExtraMemberNum.string = `成员上限+${mgrPostbox.calcUnlockExtraMemberNum()}`;
    // The needed counts and the bars depend on the task and are skipped without one.
    if (!task) return;
    this.labelNeedAdvCount.string = `${task.adCount}次`;
    this.labelNeedHelpCount.string = `${task.helpCount}次`;
    // Capped at a full bar: 3 of 4 gives 0.75, while 6 of 4 gives 1 and not 1.5.
    this.barAdv.progress = Math.min(1, videos / task.adCount);
    this.barHelp.progress = Math.min(1, helps / task.helpCount);
  }

  // ——— actions at a window

  private changeMessage({ messageId }: MemberEntry): void {
    const onChooseCb = (id: number) => game.mgrPostbox.changeMyMessage(id);
    // A message id that is missing or not a number becomes 0.
    game.mgrDirector.openDialog('vPostboxSendChooseDialog', { bHelp: true, messageId: Number(messageId) || 0, onChooseCb, sheet: this });
  }
  /**
   * Replaces the unconfirmed wish and redraws, since the windows learn of it only by being filled
   * again. An empty list makes the player's window fall back to the saved wish.
   */
  private setPending(wish: Gift[]): void {
    this.pending = wish;
    this.refreshMembers();
  }
  private chooseWish(): void {
    // The wish dialog may answer after this one is gone, so the choice is then dropped.
    game.mgrDirector.openDialog('vPostboxHelpWishDialog', { fOnClick: (slots: Slots) => this.isValid && this.setPending(filledOf(slots)) });
  }
  /**
   * Sends the pending wish but does not clear it; that happens when the success message arrives
   * with bWish set.
   */
  private sureWish(): void {
    if (this.pending.length > 0) game.mgrPostbox.sureMyWish(this.pending);
    else game.mgrTip.showMsgTip('请先选择心愿物品!');
  }
  private out(member: MemberEntry): void {
    const code = game.mgrAccount.changeAccountToZeroByFull(member.postId);
    game.mgrTip.alertLoss('提示', `确定要请${code}离开互助组吗?`, '取消', '确定', () => game.mgrPostbox.outGuild(member));
  }
  private exit(): void {
    const { mgrPostbox, mgrTip } = game;
    // The president gets a stronger warning, because leaving dissolves the group for everyone.
    const says = mgrPostbox.isGuildPresident() ? '退出后将解散互助组,请慎重考虑,确定要退出互助组吗?' : '请慎重考虑,确定要退出互助组吗?';
    mgrTip.alertLoss('提示', says, '取消', '确定', () => {
      mgrPostbox.exitGuild();
      // exitGuild may already have closed this dialog through MSG_GUILD_GONE, so the state is
      // checked afterwards.
      if (this.isValid && !this.bClosing) this.closeDialog();
    });
  }

  onTouchButtonCheck(): void {
    game.mgrPostbox.checkIn();
  }
  onTouchButtonApplyMessage(): void {
    game.mgrDirector.openDialog('vPostboxHelpMsgTipDialog');
  }
  onTouchButtonCopyGuildId(): void {
    const guild = game.mgrPostbox.getMyGuildInfo();
    if (!guild) return;
    game.mgrSdk.setClipboardData(guild.uid.padStart(5, '0'));
    game.mgrTip.showMsgTip('复制好了');
  }
  onTouchButtonActivity(): void {
    this.nodeActivity.active = !this.nodeActivity.active;
    const hide = () => {
      this.nodeActivity.active = false;
    };
    // A press that closes the poster starts no timer.
    if (this.nodeActivity.active) Timer.callLater(POSTER_SECONDS, hide, this);
  }
}
