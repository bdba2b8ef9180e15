/*
 * Draws one window of the help group from a member, a vacancy or null, and reports presses to the
 * dialog through callbacks in its context. Because the list reuses cells, fillData first resets
 * the nodes that depend on the state and only then lets showMember switch on what a member needs.
 * From there the path splits into the player's own window, with a wish that can be edited, and
 * another member's, with a button to help. The member kept from the last fill is what the
 * callbacks receive and what pullUp compares.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { lookOfList } from '@/kit/look';
import { game } from '@/zvframework/game';
import { randomFloat } from '@/zvframework/tools/random';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { countOf, type MemberEntry, orderOf, wishOf } from '../groups/entries';
import { showWish } from '../groups/showWish';
import type { Gift } from '../letter';
import type prefab from './vPostboxHelpEachOtherItem.prefab';

/** A free place in the group. */
export interface Vacancy {
  /**
   * The uid that marks a free place; fillData tells vacancies from members by this value alone.
   */
  uid: '-1';
  score: '';
}
/**
 * A member, a free place, or null for a place that is not unlocked yet.
 */
export type Flat = MemberEntry | Vacancy | null;

/**
 * Set on the context by the owning dialog. Each callback is optional, and a press without one does
 * nothing.
 */
interface Answers {
  fOnClick?(member: MemberEntry): void;
  fOnClickSelectWish?(): void;
  fOnClickSureWish?(): void;
  fOnClickExit?(): void;
  fOnClickOut?(member: MemberEntry): void;
  fOnClickHelp?(member: MemberEntry): void;
}

/**
 * The rooms are numbered from 0, so the remainder picks room0 to room3; an order of 6 gives room2.
 * A member keeps the same room at every fill, as it depends on the uid alone.
 */
const ROOMS = 4;

/** A window of the house: with a member, free, or not built yet. */
export class vPostboxHelpEachOtherItem extends view<typeof prefab, Answers>() {
  /**
   * Null for free and locked windows, which makes their buttons and pullUp do nothing.
   */
  private member: MemberEntry | null = null;

  override onResourceLoaded(): void {
    // Random speeds, so that no two baskets swing in step.
    const seconds = randomFloat(1.6, 2.4);
    // Swings between 1.6 and -1.6 degrees without end. It changes only the angle, so it does not
    // get in the way of pullUp, which changes height and opacity.
    tween(this.nodeBasket).to(seconds, { angle: 1.6 }, ease.sineInOut).to(seconds, { angle: -1.6 }, ease.sineInOut).repeat().start();
  }
  @requireResourceLoaded
  fillData(flat: Flat, pending: readonly Gift[]): void {
    // False for null as well, so a locked place counts as neither vacant nor a member.
    const bVacant = flat?.uid === '-1';
    const member = flat && !bVacant ? (flat as MemberEntry) : null;
    this.member = member;
    for (const node of [this.nodeSpine, this.spriteThing.node]) node.active = member !== null;
    this.nodeTags.active = this.nodeMessage.active = flat !== null;
    // From here all tags, buttons and wish nodes go off, so nothing is left over from the member
    // this cell showed before.
    for (const node of [this.nodeTagSelf, this.nodeTagLeader, this.nodeTagMember]) node.active = false;
    this.nodeTagVacant.active = bVacant;
    for (const node of [this.nodeMy, this.nodeHe, this.nodeMyWishItems, this.nodeHeWishItems, this.nodeAddWish, this.nodeNoNeed]) node.active = false;
    for (const button of [this.buttonExit, this.buttonOut]) button.node.active = false;
    this.nodeWaitMember.active = bVacant;
    this.nodeLock.active = !flat;
    this.nodeCode.active = this.nodeBasket.active = flat !== null;
    this.labelPostId.string = '??????';
    this.labelName.string = '';
    // The text for a free window; showMember replaces it when there is a member.
    this.labelMessage.string = '有窗，有篮子，缺个人。';
    if (member) this.showMember(member, pending);
  }

  private showMember(member: MemberEntry, pending: readonly Gift[]): void {
    const { mgrPostbox, mgrAccount } = game;
    const message = cfg.get_postbox_help_message_db(countOf(member.messageId));
    this.labelPostId.string = mgrAccount.changeAccountToZeroByFull(member.postId);
    this.labelMessage.string = message?.descLong ?? '';
    this.labelName.string = message?.who ?? '';
    // Overrides the earlier switch in fillData: a member whose message is not in the table gets no
    // object in the room.
    this.spriteThing.node.active = message !== undefined;
    if (message) this.spriteThing.loadSpriteFrameAdaptDouble(message.icon);
    show(this.spriteRoom, `game/helpGroup/room${Number(orderOf(member.uid)) % ROOMS}`);
    this.figureMember.showPlayer(lookOfList(member.equipIds));
    const bSelf = member.postId === mgrAccount.getFullAccountId();
    const bLeader = member.postId === mgrPostbox.getMyPresidentPostId();
    this.nodeTagSelf.active = bSelf;
    // The player's own tag wins, so a president sees 自己 on their own window and not 组长.
    this.nodeTagLeader.active = !bSelf && bLeader;
    this.nodeTagMember.active = !bSelf && !bLeader;
    const saved = wishOf(member);
    // Only a president may remove someone, and the president's own window is never offered for it.
    if (bSelf) this.showOwn(saved, pending);
    else this.showOther(saved, !bLeader && mgrPostbox.isGuildPresident());
  }
  private showOwn(saved: readonly Gift[], pending: readonly Gift[]): void {
    // An unconfirmed choice hides the saved wish until it is confirmed or dropped.
    const shown = pending.length > 0 ? pending : saved;
    this.buttonExit.node.active = this.nodeMy.active = this.nodeMessage.active = true;
    this.nodeAddWish.active = shown.length === 0;
    this.nodeMyWishItems.active = shown.length > 0;
    showWish(this.nodeMyWishItems, shown);
    // Confirming is offered for a new choice, or when nothing is saved yet. With a saved wish and
    // no new choice there is nothing to confirm, so the button is hidden.
    this.buttonHelpMe.node.active = pending.length > 0 || saved.length === 0;
  }
  private showOther(wish: readonly Gift[], bMayGo: boolean): void {
    this.nodeHe.active = true;
    // Relies on showMember having set the label already; an empty message leaves no empty bubble.
    // The player's own bubble stays visible even then, because it is pressed to choose a message.
    this.nodeMessage.active = this.labelMessage.string !== '';
    this.buttonOut.node.active = bMayGo;
    this.nodeHeWishItems.active = this.buttonHelpOther.node.active = wish.length > 0;
    this.nodeNoNeed.active = wish.length === 0;
    showWish(this.nodeHeWishItems, wish);
  }

  /** Pulls the basket up after its wish was fulfilled. */
  pullUp(uid: string): void {
    if (this.member?.uid !== uid) return;
    // Remembers the resting height, to which the basket returns after rising 90 and fading out.
    // The whole movement takes 0.5 + 0.3 + 0.4 = 1.2 seconds.
    const { y } = this.nodeBasket;
    tween(this.nodeBasket)
      .to(0.5, { y: y + 90, opacity: 0 }, ease.quadIn)
      .delay(0.3)
      .to(0.4, { y, opacity: 255 }, ease.backOut)
      .start();
  }

  /**
   * Passes the current member to a callback, and drops the press if the window has none. Callbacks
   * declared without a parameter simply ignore it.
   */
  private tell(call: ((member: MemberEntry) => void) | undefined): void {
    if (this.member) call?.(this.member);
  }
  onTouchButtonChangeMessage(): void {
    this.tell(this.context.fOnClick);
  }
  onTouchButtonExit(): void {
    this.tell(this.context.fOnClickExit);
  }
  onTouchButtonHelpMe(): void {
    this.tell(this.context.fOnClickSureWish);
  }
  onTouchButtonHelpOther(): void {
    this.tell(this.context.fOnClickHelp);
  }
  onTouchButtonOut(): void {
    this.tell(this.context.fOnClickOut);
  }
  onTouchButtonWish(): void {
    this.tell(this.context.fOnClickSelectWish);
  }
}
