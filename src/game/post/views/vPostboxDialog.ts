import { COP_DB_ID } from '@/cfgIds';
import { isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPostboxDialog.prefab';
import type { vPostboxItem } from './vPostboxItem';

const [NEW, LOOKED, STARRED] = [1, 2, 3];

/** The letterbox: lists of the player's letters, and the way to new ones. */
export class vPostboxDialog extends dialog<typeof prefab>() {
  private page = 0;
  private chosen = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrPostbox, mgrSdk, mgrAccount } = game;
    mgrPostbox.doAboutOpenDialog();
    MsgHandler.registerListeners(this, {
      MSG_POST_SEND: this.redraw,
      MSG_POST_ADD: this.onArrived,
      MSG_POST_TODAY_SEND_NUM: this.redraw,
      MSG_POST_TAKED: this.redraw,
      MSG_GUILD_APPLICANTS_CHANGED: this.showKnocks,
    });
    this.nodeHelpEachOther.active = this.buttonHelpEachOther.node.active =
      isSonsLife() && mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_ban_guild_help) !== 1;
    this.nodeLimitDouble.active = mgrPostbox.isInActivityDoubleCount();
    const { doubleTimeStart, doubleTimeEnd } = mgrPostbox.config;
    this.labelLimitDoubleTime.string = [doubleTimeStart, doubleTimeEnd].map((date) => date.slice(1, 4).join('.')).join('-');
    this.labelMyAccount.string = mgrAccount.isHaveAccount() ? mgrAccount.getFullAccountIdZero() : '正在申请';
    for (const list of this.lists) {
      list.setCells('vPostboxItem', (item: vPostboxItem, uid: number) => {
        item.context.fOnClick = (one) => (one === this.chosen ? this.open(one) : this.choose(one));
        item.context.fOnClickLook = (one) => this.open(one);
        item.fillData(uid, this.chosen);
      });
    }
    this.tabs.fOnChosen = (index) => this.choosePage(index + 1);
    this.choosePage(NEW);
    this.showKnocks();
  }
  private get lists(): ReuseList[] {
    return [this.nodeListNew, this.nodeListLook, this.nodeListStar];
  }

  private choosePage(page: number, force = false): void {
    if (page === this.page && !force) return;
    if (page !== this.page) this.chosen = 0;
    this.page = page;
    const { mgrPostbox } = game;
    const { newPostLimit, lookedPostLimit, starPostLimit } = mgrPostbox.config;
    const uids = page === NEW ? mgrPostbox.getPostArrNew() : page === LOOKED ? mgrPostbox.getPostArrLooked() : mgrPostbox.getPostArrStar();
    for (const [i, list] of this.lists.entries()) {
      list.active = i + 1 === page;
      if (list.active) list.setDatas(uids);
    }
    this.nodeEmpty.active = uids.length === 0;
    this.labelListCapacity.string = `${uids.length}/${{ [NEW]: newPostLimit, [LOOKED]: lookedPostLimit, [STARRED]: starPostLimit }[page]}`;
    if (!uids.includes(this.chosen)) this.chosen = 0;
    this.nodeFunc.active = this.chosen > 0;
    this.buttonReceiveAll.node.active = page === NEW && uids.length > 0;
    this.labelSendNum.string = `${Math.max(0, mgrPostbox.record.todaySendNum)}/${mgrPostbox.calcSendPostLimit()}`;
    this.labelOwnCostNum.string = String(game.mgrBag.getItemAmount(mgrPostbox.config.sendCost[0]![0]));
  }
  private showKnocks(): void {
    this.nodeKnocks.active = game.mgrPostbox.isGuildPresident() && game.mgrPostbox.hasNewApplicants();
  }
  /** Called when a letter arrives. The player sees it here, so the flag in the street isn't needed. */
  private onArrived(): void {
    game.mgrPostbox.seeArrivals();
    this.redraw();
  }
  private redraw(): void {
    this.choosePage(this.page, true);
  }
  private choose(uid: number): void {
    this.chosen = uid;
    this.redraw();
  }
  private open(uid: number): void {
    this.choose(uid);
    game.mgrDirector.openDialog('vPostboxLookDialog', { uid, fOnDialogClose: () => this.isValid && this.redraw() });
  }

  onTouchButtonLook(): void {
    if (this.chosen) this.open(this.chosen);
  }
  onTouchButtonDelete(): void {
    if (!this.chosen) return;
    const { mgrPostbox, mgrTip } = game;
    const uid = this.chosen;
    const throwAway = () => {
      mgrPostbox.doDeletePost(uid);
      this.redraw();
    };
    const bFull = !mgrPostbox.getPostInfoByUid(uid)?.bTaked;
    mgrTip.alertLoss('提示', bFull ? '信里的东西还没拿，真要扔掉？' : '真要扔掉这封信？', '留着', '扔掉', throwAway);
  }
  onTouchButtonReceiveAll(): void {
    game.mgrPostbox.doTakeAllPost();
  }
  onTouchButtonCopy(): void {
    game.mgrDirector.openDialog('vPostboxAccountLookDialog');
  }
  onTouchButtonSendPost(): void {
    game.mgrPostbox.tryWriteLetter();
  }
  onTouchButtonHelpEachOther(): void {
    game.mgrPostbox.tryOpenHelpEachOther();
  }
}
