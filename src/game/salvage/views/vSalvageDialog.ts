/*
 * Spreads a haul over the tarp and lets the player drag things into a pocket or the tub, until the
 * packed ones are added to the bag. A touch goes through onTouchPile to take and drop, while
 * update pulls the held thing after the finger. Each drop ends in pack, throwAway or goHome, and
 * then refresh brings the counter, the tip and the finish button up to date. nodeItems holds what
 * is still on the tarp, including the held thing, and bagItems holds what is packed.
 */
import { ITEM_REASON_DB_ID, type ItemReason } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { askToLeave } from '@/world/work/leaving';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { SOUND } from '@/zvframework/sounds';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { ComSalvageItem } from '../ComSalvageItem';
import type { Haul } from '../mgrSalvage';
import type { SalvageItemDropRow } from '../rows';
import type prefab from './vSalvageDialog.prefab';

interface Context {
  itemInfos: readonly Haul[];
}

/**
 * Base of the drawing order in nodeRoot. A thing of level 3 gets 9997, so lower levels lie over
 * higher ones, and a held thing gets the full value.
 */
const TOP = 10_000;
/**
 * Length that the longer side of a thing gets when it is packed.
 */
const SLOT = 60;
/** Things in the rucksack from which on the player may finish. */
const ENOUGH = 4;
/**
 * Indexed by the number of free pockets. The tip is shown only for one or two, so index 0 has no
 * text.
 */
const LEFT = ['', '一个', '两个'] as const;
const DRIP_INTERVAL = 0.12;
const thanks = ['好东西！', '这个能卖！', '我闺女小时候也有一个。', '扔准点！', '够我喝顿茶。'];
const sighs = ['我钓三天，不如你捞一下……', '它们怎么不咬我的钩？', '小声点，鱼要睡了。', '那个是我掉的。……不是，你拿着。'];

/** The player clears a pile of things and keeps up to six. The best lie at the bottom. */
export class vSalvageDialog extends dialog<typeof prefab, Context>() {
  override readonly keptBy = 'mgrSalvage';
  /** Things that are still on the tarp. */
  readonly nodeItems: ComSalvageItem[] = [];
  /**
   * The index is that of the pocket, and null means free. The length of this list is also the
   * total that the counter shows.
   */
  private readonly bagItems: (ComSalvageItem | null)[] = [null, null, null, null, null, null];
  private held: ComSalvageItem | null = null;
  /**
   * In coordinates of nodeRoot, like the positions of the things in the pile.
   */
  private finger: Point = { x: 0, y: 0 };
  /**
   * Offset from the finger to the centre of the held thing, so that it doesn't jump to the finger
   * when it is taken.
   */
  private grip: Point = { x: 0, y: 0 };
  private sinceDrop = 0;
  private bGetedReward = false;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.buttonOk.node.active = false;
    for (const haul of this.context.itemInfos) this.layDown(haul);
    registerTouchHandler(this.nodeRoot, (touch) => this.onTouchPile(touch));
    this.refresh();
  }

  /**
   * Puts one thing at a random spot on the tarp. An id without a row is skipped. The things are
   * children of nodeRoot, not of nodeItemPa, so the centre of the tarp is first converted to
   * nodeRoot's coordinates.
   */
  private layDown({ itemId, level }: Haul): void {
    const row = game.mgrSalvage.rowOf(itemId);
    if (!row) return;
    const [width, height] = row.size;
    const node = picture(`game/salvage/${row.prefab}`, { width, height });
    const { x, y } = this.nodeRoot.toLocal(this.nodeItemPa.toWorld());
    const { width: wide, height: high } = this.nodeItemPa;
    node.setPosition(x + randomFloat(-wide / 2, wide / 2), y + randomFloat(-high / 2, high / 2));
    node.angle = randomFloat(-14, 14);
    node.zIndex = TOP - level;
    this.nodeRoot.addChild(node);
    const item = node.addComponent(ComSalvageItem);
    // Passes the pile's own list, not a copy. The list is filled and emptied in place, so this
    // reference stays current.
    item.initData(itemId, level, this.nodeItems);
    item.fOnUncovered = () => this.greet(item);
    this.nodeItems.push(item);
  }
  /** Called when a thing becomes free: it jumps up, and an iron box shines. */
  private greet({ itemId, node }: ComSalvageItem): void {
    const bChest = itemId === ItemConst.ITEM_ID_IRON_BOX;
    game.mgrSound.play(bChest ? SOUND.levelUp : SOUND.right);
    tween(node).to(0.12, { scale: 1.12 }).to(0.2, { scale: 1 }, ease.backOut).start();
    if (!bChest) return;
    const rays = picture('2d/ui/kit/rays', { width: 380, height: 380 });
    // One below the thing, so that the rays shine from behind it.
    rays.zIndex = node.zIndex - 1;
    this.nodeRoot.addChild(rays.setPosition(node.x, node.y));
    CustomTween.rotateForever(rays, 8);
    tween(rays)
      .delay(1.2)
      .to(0.6, { opacity: 0 })
      .call(() => rays.destroy())
      .start();
  }

  /**
   * The check for covered things rests while one is held, and resumes in the first frame after the
   * drop.
   */
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded()) return;
    if (this.held) this.carry(dt);
    else for (const item of this.nodeItems) item.refreshBlack();
  }
  /**
   * Pulls the held thing towards the finger, and lets a drop of water fall from it every 0.12
   * seconds or so. The drop starts within a third of the width to either side: up to 30 for a
   * thing 90 wide.
   */
  private carry(dt: number): void {
    const { node } = this.held!;
    this.held!.pull({ x: this.finger.x + this.grip.x, y: this.finger.y + this.grip.y }, dt);
    this.sinceDrop += dt;
    if (this.sinceDrop < DRIP_INTERVAL) return;
    this.sinceDrop = 0;
    const drop = picture('game/salvage/drop');
    drop.zIndex = TOP;
    const x = node.x + randomFloat(-node.width / 3, node.width / 3);
    this.nodeRoot.addChild(drop.setPosition(x, node.y - node.height / 3));
    tween(drop)
      .to(0.4, { y: drop.y - 90, opacity: 0 }, ease.quadIn)
      .call(() => drop.destroy())
      .start();
  }

  // ——— sorting the finds

  private onTouchPile(touch: Touch): void {
    const at = touch.getLocation();
    // Must come before take, which measures the grip from this point.
    this.finger = this.nodeRoot.toLocal(at);
    // A touch that neither begins nor moves has ended, so the held thing is let go.
    if (touch.bBegin) this.take(at);
    else if (!touch.bMove && this.held) this.drop(at);
  }
  private take(at: Point): void {
    // Sorted by rising level, which is from top to bottom as drawn. The topmost thing that can
    // move is taken, even if a stuck one lies over it. If none can move, the topmost one shakes.
    const under = this.nodeItems.filter(({ node }) => node.hitTest(at)).sort((a, b) => a.level - b.level);
    const item = under.find((one) => one.isCanMove());
    if (!item) {
      if (under[0]) CustomTween.shake(under[0].node);
      return;
    }
    this.held = item;
    this.grip = { x: item.node.x - this.finger.x, y: item.node.y - this.finger.y };
    item.node.zIndex = TOP;
  }
  /**
   * Decides by the finger's position, not the thing's. A pocket that is taken doesn't count, so a
   * thing let go over it returns to the pile.
   */
  private drop(at: Point): void {
    const item = this.held!;
    this.held = null;
    item.node.zIndex = TOP - item.level;
    const slots = this.slots;
    const place = slots.findIndex((slot, i) => slot.hitTest(at) && !this.bagItems[i]);
    if (place >= 0) this.pack(item, place);
    else if (this.nodeTrash.hitTest(at)) this.throwAway(item);
    else item.goHome();
    this.refresh();
  }
  private get slots(): Node[] {
    return ([1, 2, 3, 4, 5, 6] as const).map((n) => this[`nodeBagItem${n}`]);
  }
  /**
   * Moves a thing from the pile into a free pocket and shrinks or enlarges it to fit. One of 120
   * by 80 gets scale 0.5 and is shown as 60 by 40. It can't be picked up again, because take looks
   * only at nodeItems.
   */
  private pack(item: ComSalvageItem, place: number): void {
    const { node } = item;
    this.leavePile(item);
    this.slots[place]!.addChild(node).setPosition(0, 0);
    node.angle = 0;
    node.scale = SLOT / Math.max(node.width, node.height);
    this.bagItems[place] = item;
    game.mgrSound.play(SOUND.plateSlap);
    if (this.bagItems.every(Boolean)) game.mgrTip.showMsgTip('背包已经满了,可以结束本次打捞!');
    else if (randomFloat(0, 1) < 0.4) this.fisher.say(randomOne(sighs)!, 'sad');
  }
  private throwAway(item: ComSalvageItem): void {
    this.leavePile(item);
    item.node.destroy();
    game.mgrSound.play(SOUND.brick);
    this.dealer.say(randomOne(thanks)!, 'happy');
  }
  /**
   * The thing must still be in nodeItems: for a missing one indexOf gives -1, and splice would
   * then remove the last thing. The node is detached but not destroyed, because pack puts it into
   * a pocket.
   */
  private leavePile(item: ComSalvageItem): void {
    this.nodeItems.splice(this.nodeItems.indexOf(item), 1);
    item.node.removeFromParent();
  }

  /**
   * With four things packed the counter says 4/6, the finish button appears, and the tip names two
   * free places. With fewer packed, the button appears only once the tarp is empty.
   */
  private refresh(): void {
    const filled = this.bagItems.filter(Boolean).length;
    const left = this.bagItems.length - filled;
    this.labelFilled.string = `${filled}/${this.bagItems.length}`;
    this.buttonOk.node.active = this.nodeItems.length === 0 || filled >= ENOUGH;
    this.nodeTip.active = left === 1 || left === 2;
    this.labelRestNum.string = LEFT[left] ?? '';
  }

  // ——— the end

  onTouchButtonOk(): void {
    // A second tap must not add the things to the bag again.
    if (this.bGetedReward) return;
    this.bGetedReward = true;
    const { mgrBag, mgrSalvage, mgrSdk, mgrShift, mgrTip } = game;
    mgrShift.close('mgrSalvage');
    const bMore = mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1;
    for (const item of this.bagItems) {
      if (!item) continue;
      const { itemId } = item;
      const { weight } = mgrSalvage.rowOf(itemId) as SalvageItemDropRow;
      const give = (amount: number, reason: ItemReason) => mgrBag.addItemAmount(itemId, amount, reason, false, { weight });
      // Read anew for each thing, so that a second piece of the same kind sees what the first one
      // changed. An amount of -3 is first raised by 3 to zero, and the new piece then counts in
      // full.
      const owed = mgrBag.getItemAmount(itemId);
      if (owed < 0) mgrBag.addItemAmount(itemId, -owed, ITEM_REASON_DB_ID.haulOwed);
      give(1, ITEM_REASON_DB_ID.haul);
      if (bMore) give(9, ITEM_REASON_DB_ID.haulExtra);
      mgrSalvage.getItem(itemId);
    }
    mgrTip.showMsgTip('选择的物品已经放入背包了!');
    const worth = this.bagItems.reduce((sum, item) => sum + (item ? mgrSalvage.getScrapPrice(item.itemId) : 0), 0);
    if (worth > 0) mgrTip.tellInPassing(`捞上来的，老柴废品站给${formatNumToStr(game.mgrGameVip.proceedsOf(worth))}元`);
    this.closeDialog(true);
  }
  /**
   * Nothing is added to the bag on this way out: the shift is closed and the packed things are
   * dropped with the dialog.
   */
  override onTouchButtonClose(): void {
    askToLeave({
      says: '退出将无法获得奖励,确定要退出吗?',
      onLeave: () => {
        game.mgrShift.close('mgrSalvage');
        this.closeDialog(true);
      },
    });
  }
}
