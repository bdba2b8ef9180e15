/*
 * Draws the state that mgrQiXi holds and turns taps into requests to it. On loading, the lists get
 * their cells and callbacks, then fill copies day, partner and plans into fields and redraws from
 * them. Claims go from a cell to a handler here, which asks mgrQiXi first and animates only after
 * it agrees. A completed picture starts a chain that needs no taps: it is filled in, grows over
 * the page and opens the hug dialog, whose callback closes this page.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import type { ItemAmount } from '@/game/bag/rows';
import { picture, show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import { Timer } from '@/zvframework/Timer';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import { pieceAt } from '../pieceAt';
import { restText } from '../restText';
import type { vQiXiAllRewardItem } from './vQiXiAllRewardItem';
import type { vQiXiDoTakedJigsawItem } from './vQiXiDoTakedJigsawItem';
import type { vQiXiiRewardDescListItem } from './vQiXiiRewardDescListItem';
import type { TierGift, vQiXiMainDailyRewardItem } from './vQiXiMainDailyRewardItem';
import type prefab from './vQiXiMainDialog.prefab';
import type { vQiXiMainTaskItem } from './vQiXiMainTaskItem';
import type { vQixiMainItemDesc } from './vQixiMainItemDesc';

/**
 * The gift whose ids name picture pieces, not items. It also serves as the kind passed to the
 * description.
 */
const PIECE = 3;
const TIERS = [1, 2, 3] as const;
/** Words of the partner across the river in the picture, by the number of pieces that the player has. */
const closer = ['……有人吗？', '看见你了！', '往左一点……', '再近一点……', '再近一点……', '手！手伸过来！', '差一点点！', '别踩那只鸟！', '你先别松手！'];

/** The main page of the festival: the picture and its pieces, the day's plans, and the gifts. */
export class vQiXiMainDialog extends dialog<typeof prefab>() {
  /**
   * The day now drawn. tick compares it with the current one to notice midnight.
   */
  day = 0;
  vageId = 0;
  task: number[] = [];
  itemId = 0;
  /**
   * The open description, or null. itemId tells what it describes, and hideDesc resets both
   * together.
   */
  descItem: ViewBase | null = null;
  /**
   * The picture reward whose contents are listed in nodeItem, or 0 after it was toggled shut.
   */
  jigsawRewardId = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    game.mgrQiXi.isInActivityTime();
    this.nodeAllRewardList.setCells('vQiXiAllRewardItem', (cell: vQiXiAllRewardItem, id: number) => {
      cell.context.fOnClick = (item) => this.onAllReward(item);
      cell.fillData(id);
    });
    // The cells get positions, not plan ids, and look the plan up in this.task. That field must
    // therefore be set before the list is filled.
    this.nodeTaskList.setCells('vQiXiMainTaskItem', (cell: vQiXiMainTaskItem, position: number) => {
      cell.context.fOnClickGetTask = (item) => this.begin(item);
      cell.context.fOnClickGetReward = (taskId, item) => this.takeHearts(taskId, item);
      cell.fillData(position, this.task);
    });
    this.nodeDaliyRewardList.setCells('vQiXiMainDailyRewardItem', (cell: vQiXiMainDailyRewardItem, gift: TierGift) => {
      cell.context.fOnClick = (item) => this.onTier(item);
      cell.fillData(gift);
    });
    this.nodeItemList.setCells('vQiXiiRewardDescListItem', (cell: vQiXiiRewardDescListItem, item: ItemAmount) => {
      cell.context.fSetDesc = (one) => this.describe(one.itemId, 1, one);
      cell.fillData(item);
    });
    this.spriteIntactJigsaw.node.active = false;
    this.buttonDebug.node.active = game.mgrDebug.hasTesterButtons();
    this.fill();
    Timer.callLoop(1, () => this.tick(), this);
    this.leaveAfter(() => game.mgrQiXi.isInActivityTime(), '七夕过完了。没领的礼，都送来了');
  }
  /**
   * Redraws the whole page, on loading and when the day changes. The fields come first because the
   * lists and refreshTiers read them.
   */
  private fill(): void {
    const { mgrQiXi } = game;
    this.day = mgrQiXi.getTaskDay();
    this.vageId = mgrQiXi.getVegaId();
    this.task = mgrQiXi.getTodayTaskIds();
    this.labelWishAmount.string = String(mgrQiXi.getTodayHeartNum());
    // All nine windows load the same full image, as each is already offset to show its own part.
    for (const window of this.nodeJigsaw.children) show(window.children[0]!.getComponent(Sprite)!, `game/qixi/picture${game.mgrQiXi.hers}`);
    show(this.spriteIntactJigsaw, `game/qixi/picture${game.mgrQiXi.hers}`);
    this.showRest();
    this.nodeTaskList.setDatas(this.task.map((_, position) => position));
    this.refreshTiers();
    this.refreshPieces();
    this.showPicture();
    this.offerMissed();
  }
  private showRest(): void {
    this.labelTime.string = `剩余时间：${restText(game.mgrQiXi.getResidueTime())}`;
  }
  /** Shows the new day if midnight comes while the page is open. */
  private tick(): void {
    this.showRest();
    // A page that is closing, or a festival that is over, is not filled again.
    if (!this.bClosing && game.mgrQiXi.isInActivityTime() && game.mgrQiXi.getTaskDay() !== this.day) this.fill();
  }
  private refreshPieces(): void {
    const owned = game.mgrQiXi.getTakedJigsawCount();
    this.labelHaveJigsawAmount.string = String(owned);
    // There are nine texts, for 0 to 8 pieces. With 9 the index runs past the end and the bubble
    // is hidden.
    this.nodeCloser.active = owned < closer.length;
    this.labelCloser.string = closer[owned] ?? '';
    // Setting the list again makes the reward cells count the pieces anew.
    this.nodeAllRewardList.setDatas(Object.values(cfg.get_qixi_jigsaw_reward_db_map()).map(({ id }) => id));
  }
  private refreshTiers(): void {
    const row = game.mgrQiXi.getDayReward(this.day);
    // Without a row for the day the list keeps what it shows.
    if (!row) return;
    const N = game.mgrQiXi.hers;
    const gifts = TIERS.map((index): TierGift => {
      // The first piece supplies the icon and the length the amount: [4, 5] gives itemId 4 and
      // amount 2.
      if (index === PIECE) return { itemId: row[`rewards3_${N}`][0]!, amount: row[`rewards3_${N}`].length, index };
      const [itemId, amount] = row[`rewards${index}_${N}`];
      return { itemId, amount, index };
    });
    this.nodeDaliyRewardList.setDatas(gifts);
  }

  // ——— the picture

  private showPicture(): void {
    const { mgrQiXi } = game;
    // Piece ids start at 1 and children at 0.
    for (const id of mgrQiXi.getTakedJigsawIds()) this.nodeJigsaw.children[id - 1]!.active = true;
    // The last condition stops a second start: this method is called from several places, and the
    // image stays active once its animation has begun.
    if (!mgrQiXi.isTakedAllJigsaw() || mgrQiXi.isShowedAnim() || this.spriteIntactJigsaw.node.active) return;
    // The full image takes the place of the pieces, and the close button goes so that it cannot
    // interrupt the ending.
    this.nodeJigsaw.active = this.buttonClose.node.active = false;
    const { node } = this.spriteIntactJigsaw;
    node.active = true;
    this.spriteIntactJigsaw.fillRange = 0;
    tween(this.spriteIntactJigsaw)
      .over(1, (part) => {
        this.spriteIntactJigsaw.fillRange = part;
      })
      .call(() => this.growOver())
      .start();
  }
  private growOver(): void {
    // Raised above its neighbours, or the growing picture would pass beneath the lists beside it.
    this.nodeBg.zIndex = 10;
    tween(this.nodeBg)
      .to(1.5, { scale: 7 }, ease.quadIn)
      .call(() => game.mgrDirector.openDialog('vQiXiHugDialog', { loverNpcId: this.vageId, fColose: () => this.isValid && this.closeDialog() }))
      .start();
  }
  /** Offers the missed pieces of earlier days for a video. */
  private offerMissed(): void {
    // Loops over a copy, so that destroying a child cannot disturb the loop.
    for (const child of [...this.nodeMissed.children]) child.destroy();
    for (const id of game.mgrQiXi.getMissedJigsawIds()) {
      const button = game.mgrDirector.createView('vQiXiDoTakedJigsawItem') as vQiXiDoTakedJigsawItem;
      // The offers need no rebuilding here, because the button destroys itself after this call.
      button.context.fOnClick = () => {
        this.refreshPieces();
        this.showPicture();
      };
      button.fillData(id);
      this.nodeMissed.addChild(button).setPosition(pieceAt(id).x, pieceAt(id).y);
    }
  }

  // ——— plans

  private begin({ taskId }: vQiXiMainTaskItem): void {
    if (this.bClosing) return;
    // A text here is the reason why the plan cannot start yet, and it is shown to the player as it
    // is.
    const why = game.mgrQiXi.whyPlanWaits(taskId);
    if (why) {
      game.mgrTip.showMsgTip(why);
      return;
    }
    // A plan and the story it starts have different ids. The story's id is the one that mgrPlot
    // and the plot table understand.
    const plotId = game.mgrQiXi.getPlanStart(taskId);
    game.mgrPlot.unlockNewTaskId(plotId);
    game.mgrPlot.showNext(plotId);
    const { receiveTaskPathPointId: place, executeTaskNpcTag: whom } = cfg.get_plot_main_task_db(plotId)!;
    // A story with a place closes the page and leads the player there. One without a place leaves
    // the page open, so the cells must show the new state.
    if (place) {
      this.closeDialog();
      leadTo(place, whom);
    } else this.nodeTaskList.refreshActiveCells();
  }
  private takeHearts(taskId: number, item: vQiXiMainTaskItem): void {
    // The hearts are booked before anything flies. The animation merely lets the label catch up,
    // so cutting it short loses nothing.
    if (!game.mgrQiXi.doTakeTaskReward(taskId)) return;
    this.nodeTaskList.refreshActiveCells();
    this.hideDesc();
    const heart = this.fly('icon/red-heart', item.getHeartNode(), 28);
    const to = this.placeOf(this.nodeWishIcon);
    // Shrinking and jumping are separate tweens on one node, so they run side by side.
    tween(heart).to(0.3, { scale: 0.7 }).start();
    tween(heart)
      .jump(0.3, to, 50)
      .call(() => {
        heart.destroy();
        this.countHearts();
      })
      .start();
  }
  private countHearts(): void {
    // Counts from the number on the label, not from the last total, so an interrupted count goes
    // on smoothly. From 10 to 30, the halfway point shows 20.
    const from = Number(this.labelWishAmount.string);
    const to = game.mgrQiXi.getTodayHeartNum();
    const { node } = this.labelWishAmount;
    // Two counts at once would both write to the label. The stopped one also loses its final
    // refreshTiers, which the new one makes up for.
    stopTweens(node);
    tween(node)
      .over(0.3, (part) => {
        this.labelWishAmount.string = String(Math.round(from + (to - from) * part));
      })
      .call(() => this.refreshTiers())
      .start();
  }
  /**
   * Converts a node's position into the space of nodeDesc, the parent of flying pictures and
   * descriptions.
   */
  private placeOf(node: Node): { x: number; y: number } {
    return this.nodeDesc.toLocal(node.toWorld({ x: 0, y: 0 }));
  }
  private fly(path: string, from: Node, width: number, height = width): Node {
    const flying = this.nodeDesc.addChild(picture(path, { width, height }));
    const { x, y } = this.placeOf(from);
    return flying.setPosition(x, y);
  }

  // ——— gifts

  private onTier(item: vQiXiMainDailyRewardItem): void {
    const { index, itemId } = item.gift;
    // Compared before hideDesc, which clears both fields. A second tap on a described gift just
    // closes the description.
    const bSame = this.descItem !== null && this.itemId === itemId;
    this.hideDesc();
    if (bSame) return;
    // A gift that cannot be taken is described instead.
    if (!game.mgrQiXi.doTakeDayReward(this.day, index)) {
      this.describe(itemId, index === PIECE ? PIECE : 1, item);
      return;
    }
    this.refreshTiers();
    if (index === PIECE) this.bringPieces(item);
  }
  /** Lets each new piece fly to its place in the picture. */
  private bringPieces(item: Node): void {
    const pieces = game.mgrQiXi.getDayReward(this.day)![`rewards3_${game.mgrQiXi.hers}`];
    for (const [i, id] of pieces.entries()) {
      const flying = this.fly(cfg.get_qixi_jigsaw_db(id)!.icon, item, 192, 144);
      // Starts at a fifth of its size, 38.4 by 28.8, and reaches 192 by 144 on landing.
      flying.scale = 0.2;
      // pieceAt is relative to the picture, so the position of nodeBg is added. A piece at (0, 0)
      // lands at (-196, 12).
      const to = { x: this.nodeBg.x + pieceAt(id).x, y: this.nodeBg.y + pieceAt(id).y };
      tween(flying)
        .delay(0.2)
        .to(0.5, { ...to, scale: 1 }, ease.quadOut)
        .call(() => {
          flying.destroy();
          // The pieces fly for the same time, so the last one redraws the page for all of them.
          if (i < pieces.length - 1) return;
          this.refreshPieces();
          this.showPicture();
        })
        .start();
    }
  }
  /**
   * Tries to claim first, and lists the contents if the claim is refused.
   */
  private onAllReward(item: vQiXiAllRewardItem): void {
    if (game.mgrQiXi.doTakeJigsawReward(item.rewardId)) {
      this.nodeItem.active = false;
      this.refreshPieces();
    } else this.setAllRewardItemDesc(item.rewardId, item);
  }
  setAllRewardItemDesc(rewardId: number, item: Node): void {
    this.hideDesc();
    // Tapping the reward whose list is open closes it, while another reward replaces the contents.
    const bSame = this.nodeItem.active && this.jigsawRewardId === rewardId;
    this.nodeItem.active = !bSame;
    this.jigsawRewardId = bSame ? 0 : rewardId;
    if (bSame) return;
    this.nodeItemList.setDatas([...cfg.get_qixi_jigsaw_reward_db(rewardId)!.rewards]);
    // There is no room below the picture, so the list opens upwards.
    this.nodeItem.setPosition(this.placeOf(item).x, this.placeOf(item).y + 74);
  }
  private hideDesc(): void {
    this.descItem?.destroy();
    this.descItem = null;
    this.itemId = 0;
  }
  private describe(itemId: number, kind: number, beside: Node): void {
    // Closes the description on a second tap in the list of contents. Calls from onTier have
    // already hidden it, so they go on to open a new one.
    const bSame = this.descItem !== null && this.itemId === itemId;
    this.hideDesc();
    if (bSame) return;
    const desc = game.mgrDirector.createView('vQixiMainItemDesc') as vQixiMainItemDesc;
    desc.fillData(itemId, kind);
    const { x, y } = this.placeOf(beside);
    // The cap keeps the description from running off to the right: beside x 300 it is placed at
    // 370 instead of 395.
    this.nodeDesc.addChild(desc).setPosition(Math.min(x + 95, 370), y + 110);
    this.descItem = desc;
    this.itemId = itemId;
  }

  onTouchButtonDebug(): void {
    const { mgrQiXi, mgrPlot, mgrTip } = game;
    // Picks the first of today's plans whose story is under way but not done.
    const busy = this.task.find((id) => mgrPlot.getSeriesExecutingTaskId(mgrQiXi.getPlanStart(id)) > 0 && !mgrQiXi.isPlanDone(id));
    if (!busy) {
      mgrTip.showMsgTip('当前没有接取七夕任务');
      return;
    }
    mgrQiXi._debugFishingExectingTask(busy);
    this.nodeTaskList.refreshActiveCells();
  }
}
