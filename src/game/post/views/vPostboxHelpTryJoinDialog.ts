/*
 * Leads a player into a help group by a recommended offer, a known group id or a new group. Each
 * way first checks whether the player may apply or create at all, and explains a refusal in a tip.
 * A search runs through mgrPostbox and answers with a message, whose groups are kept and drawn
 * into the three offers; a join button then picks its group by place. Applications go through one
 * shared confirmation, after which the dialog closes.
 */
import { people } from '#content/town/people';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Figure } from '@/kit/figure';
import { lookOfList } from '@/kit/look';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type { GuildEntry } from '../groups/entries';
import type prefab from './vPostboxHelpTryJoinDialog.prefab';

/**
 * The nodes of one offer under common names, so that the three numbered sets can be filled in one
 * loop.
 */
interface Offer {
  node: Node;
  code: Label;
  name: Label;
  figure: Figure;
  button: ScleableButton;
  applied: Node;
}

/** Ways into a help group. */
export class vPostboxHelpTryJoinDialog extends dialog<typeof prefab>() {
  /**
   * The groups from the last successful search, in the order shown: place 0 belongs to the first
   * join button.
   */
  private canJoinGuildArr: readonly GuildEntry[] = [];

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      MSG_REFRESH_RECOMMEND_GUILD: this.onFound,
      // Closes when the player has become a member of a group.
      MSG_GUILD_JOINED: () => !this.bClosing && this.closeDialog(),
    });
  }
  /**
   * The order must match canJoinGuildArr, because onFound and join both go by position.
   */
  private get offers(): Offer[] {
    return [
      {
        node: this.nodeEmail1,
        code: this.labelEmail1,
        name: this.labelName1,
        figure: this.figure1,
        button: this.buttonJoin1,
        applied: this.nodeApplied1,
      },
      {
        node: this.nodeEmail2,
        code: this.labelEmail2,
        name: this.labelName2,
        figure: this.figure2,
        button: this.buttonJoin2,
        applied: this.nodeApplied2,
      },
      {
        node: this.nodeEmail3,
        code: this.labelEmail3,
        name: this.labelName3,
        figure: this.figure3,
        button: this.buttonJoin3,
        applied: this.nodeApplied3,
      },
    ];
  }

  private onFound({ code, canJoinGuildArr }: { code: number; canJoinGuildArr: readonly GuildEntry[] }): void {
    // A code of 0 means that the search failed; earlier offers then stay as they are.
    if (!code) {
      game.mgrTip.showMsgTip('暂未寻找到推荐互助组,可以稍候重试或自己创建互助组哦!');
      return;
    }
    this.canJoinGuildArr = canJoinGuildArr;
    // Offers and hint share one place, so an empty result brings the hint back.
    this.nodePageFindGroup.active = canJoinGuildArr.length > 0;
    this.nodeHint.active = canJoinGuildArr.length === 0;
    const applied = game.mgrPostbox.getMyAppliedGuildId();
    for (const [i, { node, code: label, name, figure, button, applied: mark }] of this.offers.entries()) {
      const guild = canJoinGuildArr[i];
      // With fewer than three groups the remaining offers are hidden; further groups beyond the
      // third have no place and are not shown.
      node.active = guild !== undefined;
      if (!guild) continue;
      // The label shows postId, while applying works with the group itself.
      label.string = guild.postId;
      // Neighbours are shown by name, because players know them from letters.
      name.string = people.find(({ postId }) => postId === guild.postId)?.name ?? '';
      mark.active = guild.uid === applied;
      // A group already applied to shows the waiting mark instead of its button.
      button.node.active = !mark.active;
      figure.showPlayer(lookOfList(guild.equipIds));
    }
  }

  /**
   * Tells whether the player may apply or create, and shows the matching reason if not. Callers
   * pass their own two texts, since joining and creating are refused in different words.
   */
  private mayChange(wait: string, applied: string): boolean {
    const { mgrPostbox, mgrTip } = game;
    // Waiting for a new group is checked first, so its reason wins if both apply. An empty text
    // means that nothing stands in the way.
    const why = mgrPostbox.isInCreateWait() ? wait : mgrPostbox.isCanApply() ? '' : applied;
    if (why) mgrTip.showMsgTip(why);
    return !why;
  }
  private mayApply(): boolean {
    return this.mayChange('当前处于等待创建互助组结果中,暂时不能申请加入互助组哦!', '已经申请了互助组,暂时不能申请了哦!');
  }
  /**
   * Asks before any application, because it blocks further ones for a day, as the text warns. The
   * given action runs only on confirmation.
   */
  private ask(apply: () => void): void {
    const says = '提交申请后,24小时内不能再申请或创建互助组,确定要申请加入该互助组吗?';
    game.mgrTip.alertPrompt2('提示', says, '取消', '确定', null, () => {
      apply();
      // The dialog may have gone while the question was open, or be closing because the player has
      // joined a group.
      if (this.isValid && !this.bClosing) this.closeDialog();
    });
  }
  private join(place: number): void {
    if (!this.mayApply()) return;
    // Undefined if no group stands at this place, which leads to the tip below.
    const guild = this.canJoinGuildArr[place];
    if (guild) this.ask(() => game.mgrPostbox.applyToJoinGuild(guild));
    else game.mgrTip.showMsgTip('不存在互助组!');
  }

  onTouchButtonFindGroup(): void {
    if (this.mayApply()) game.mgrPostbox.tryFindGuild();
  }
  onTouchButtonJoin1(): void {
    this.join(0);
  }
  onTouchButtonJoin2(): void {
    this.join(1);
  }
  onTouchButtonJoin3(): void {
    this.join(2);
  }
  onTouchButtonJoinSpecialGroup(): void {
    if (!this.mayApply()) return;
    // The other dialog only delivers the id; the confirmation and the application stay here.
    const onSureCb = (id: number) => this.ask(() => game.mgrPostbox.applyToJoinSpecialGuild(id));
    game.mgrDirector.openDialog('vPostboxHelpTryJoinSpecialDialog', { onSureCb });
  }
  onTouchButtonCreateGroup(): void {
    if (!this.mayChange('当前已经处于等待创建互助组结果中,稍后再试吧!', '已经申请了互助组,暂时不能进行创建操作了哦!')) return;
    // Lets the create dialog close this one, unless it is already gone or closing.
    game.mgrDirector.openDialog('vPostboxHelpCreateDialog', { fOnClick: () => this.isValid && !this.bClosing && this.closeDialog() });
  }
}
