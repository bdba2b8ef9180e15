import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { CycleInfo } from '../rows';
import type prefab from './vChatCycleItem.prefab';

/** Lets the player choose a comment, and calls `chosen` with its index; −1 for none. */
type ChooseComment = (cycleId: number, chosen: (index: number) => void) => void;
const GIFT = 10;

/** A heroine's post on the phone, to like and to comment. */
export class vChatCycleItem extends view<typeof prefab>() {
  private npcId = 0;
  private post: CycleInfo | null = null;
  private fOnComment: ChooseComment = () => {};

  override onResourceLoaded(): void {
    registerTouchHandler(this.spritePicture.node, () => {
      // For testers: a tap on the picture raises the heroine's feelings.
      if (game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') !== 1) return;
      game.mgrPlot.addFavorability(this.npcId, GIFT);
      game.mgrPlot.addRely(this.npcId, GIFT);
      game.mgrPlot.addTrust(this.npcId, GIFT);
    });
  }

  @requireResourceLoaded
  fillData(npcId: number, post: CycleInfo, fOnComment: ChooseComment): void {
    Object.assign(this, { npcId, post, fOnComment });
    const row = cfg.get_love_friend_cycle_show_db(post.cycleId);
    if (!row) return;
    const day = new Date(post.time * 1000);
    this.labelMonth.string = `${day.getMonth() + 1}月`;
    this.labelDay.string = String(day.getDate());
    this.labelContent.string = row.content;
    this.spritePicture.node.active = Boolean(row.picture);
    if (row.picture) show(this.spritePicture, row.picture);
    this.labelLike.string = String(post.likeAmount);
    this.buttonLike.node.active = !post.bLiked;
    this.buttonComment.node.active = post.commentIndex === -1;
    const comment = row.comment[post.commentIndex];
    this.nodeComment.active = comment !== undefined;
    this.labelComment.string = comment ? `我：${comment[0]}` : '';
    const person = cfg.get_plot_npc_db(npcId);
    this.labelReply.string = comment ? `${person?.nickName ?? person?.name ?? ''}：${comment[1]}` : '';
    this.labelReply.node.active = post.answerCommentTime < game.mgrGameTimer.getCurTime();
  }
  private refill(): void {
    if (this.post) this.fillData(this.npcId, this.post, this.fOnComment);
  }
  /** Index of the post in the heroine's list. */
  private get place(): number {
    return game.mgrLove.getCycleInfos(this.npcId).indexOf(this.post!);
  }

  onTouchButtonLike(): void {
    if (!this.post) return;
    game.mgrLove.like(this.npcId, this.place);
    this.refill();
  }
  /** Remembers the post, because this cell may show another one by the time the player has chosen a comment. */
  onTouchButtonComment(): void {
    const { npcId, post } = this;
    if (!post) return;
    this.fOnComment(post.cycleId, (index) => {
      if (index !== -1) game.mgrLove.comment(npcId, game.mgrLove.getCycleInfos(npcId).indexOf(post), index);
    });
  }
}
