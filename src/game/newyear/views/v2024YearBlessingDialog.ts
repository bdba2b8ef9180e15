/*
 * Lets the player pick one of four lanterns, send it off with a wish and fetch the result once the
 * waiting time is over. A tap on a lantern sets selected, the bless button starts drift, and its
 * end calls letGo, which is where the wish really starts. From then on refreshState, run each
 * second, derives the screen from the manager's wish and remaining time, so a reopened dialog
 * shows a running wish correctly. bMoving holds back that refresh and further taps during the
 * drift. Videos can shorten the wait or raise the chance; their success arrives as a message in
 * onVideo.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Timer } from '@/zvframework/Timer';
import { formatTime } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type { PoolLantern } from '../blessing/PoolLantern';
import type prefab from './v2024YearBlessingDialog.prefab';

const { kvideo_year2024_ad_blessing_finish: FINISH, kvideo_year2024_add_blessing_ratio: RATIO } = AD_EVENT_DB_ID;
/** `MIDDLE`: place of the lantern that was sent off. `ASIDE`: where the others move. */
const MIDDLE = { x: 0, y: -73 };
/**
 * Beyond the edge of the 1024-wide layout, which ends at 512 on either side.
 */
const ASIDE = 800;
/**
 * Seconds that the lanterns take to drift to their places.
 */
const DRIFTS = 1;

const idle = '想好了再放。\n我不急。真的。';
/**
 * In order of pool id, so pool 1 takes the first line.
 */
const chosen = ['钱啊。它怕水，\n你说快点。', '穿给谁看？\n……我就问问。', '捞着什么算什么。\n我也是这么吃饭的。', '轮子！我腿短，\n我懂你。'];
const waiting = ['别盯着看，\n它会害羞。', '漂远了。放心，\n池子就这么大。', '它在那边转圈，\n说明在想。'];
const [BACK, LIT] = ['回来了回来了！\n你捞，我不敢看。', '亮的！我就说嘛！\n……我说了吗？'];

/**
 * A lantern with what belongs to it. The id runs from 1 to 4 and is what the manager is asked
 * with; start is the place from the layout, kept so the lantern can return after a wish.
 */
interface Pool {
  id: number;
  node: Node;
  lantern: PoolLantern;
  start: Point;
  detail: Node;
}

const NONE = '灯放完了？春联摊\n拿红包能换。';

/** The pond with four wish lanterns and a frog. */
export class v2024YearBlessingDialog extends dialog<typeof prefab>() {
  private pools: Pool[] = [];
  /**
   * Id of the chosen pool; 0 for none.
   */
  private selected = 0;
  /**
   * True from the start of the drift until letGo.
   */
  private bMoving = false;
  /** Videos whose offer was already counted for the statistics. */
  private readonly offered = new Set<string>();

  override onResourceLoaded(): void {
    game.mgrNewYear2024.leaveWithStreet(this);
    // Has to come before refreshState, which may move the lanterns at once if a wish is running;
    // start would then hold the wrong places.
    this.pools = (
      [
        [this.buttonPoolMoney, this.poolMoney, this.buttonDetail1],
        [this.buttonPoolCloth, this.poolCloth, this.buttonDetail2],
        [this.buttonPoolProp, this.poolProp, this.buttonDetail3],
        [this.buttonPoolVehicle, this.poolVehicle, this.buttonDetail4],
      ] as const
    ).map(([{ node }, lantern, detail], i) => ({ id: i + 1, node, lantern, start: { x: node.x, y: node.y }, detail: detail.node }));
    tween(this.nodeRipples).to(1.6, { scale: 1.16 }, ease.sineInOut).to(1.6, { scale: 1 }, ease.sineInOut).repeat().start();
    // Stops touches while a lantern moves.
    registerTouchHandler(this.nodeMask, () => {});
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
    this.refreshSelect();
    this.refreshRatioVideo();
    this.refreshState();
    this.frogSays(this.lineNow());
    // Only the state is refreshed each second. The selection and the video for better luck change
    // on events and are redrawn there.
    Timer.callLoop(1, () => this.refreshState(), this);
  }
  override onOpenDialogCompleted(): void {
    this.bFullScreen = true;
  }

  private frogSays(line: string): void {
    this.labelFrog.string = line;
  }
  private lineNow(): string {
    const { mgrNewYear2024: feast, mgrBag } = game;
    if (!feast.isInBlessing()) return mgrBag.getItemAmount(ItemConst.ITEM_ID_BLESS_FLOWER) > 0 ? idle : NONE;
    // Picks a waiting line by pool, so it stays the same during one wish: pool 4 gives 4 % 3 = 1,
    // the second line.
    return feast.getBlessRestTime() === 0 ? BACK : waiting[feast.getBlessInfo()!.poolId % waiting.length]!;
  }

  // ——— display

  private refreshSelect(): void {
    const { mgrNewYear2024: feast } = game;
    for (const { id, lantern, detail } of this.pools) {
      lantern.show(id === this.selected, !feast.isPoolCanBless(id), feast.getBlessingPoolSuccessRatio(id));
      // The money pool has no list of things.
      detail.active = id === this.selected && id !== 1;
    }
    // Compared with false on purpose: if no pool is found, the value is undefined and the badge
    // stays hidden.
    this.nodeNoRepeat.active = feast.getBlessPool(this.selected)?.bRepeat === false;
    this.showButton();
  }
  private showButton(): void {
    // Affects the look alone; onTouchButtonBless makes its own checks and tells the player what is
    // missing.
    const bMay = this.selected > 0 && game.mgrBag.getItemAmount(ItemConst.ITEM_ID_BLESS_FLOWER) > 0;
    lookLike(this.buttonBless, bMay ? 'main' : 'off');
  }
  private refreshState(): void {
    // Otherwise a tick in the middle of the drift would find no wish yet and put the lanterns back
    // at their starting places.
    if (this.bMoving) return;
    const { mgrNewYear2024: feast, mgrBag } = game;
    const wished = feast.getBlessInfo()?.poolId;
    const bWishing = wished !== undefined;
    this.nodeBlessing.active = bWishing;
    this.nodeNoBlessing.active = !bWishing;
    this.nodeBlessingAnim.active = bWishing;
    this.buttonAdFinish.node.active = false;
    for (const { id, node, start } of this.pools) {
      // Three cases: without a wish all lanterns go home, the wished one goes to the middle, and
      // the others go aside. The sign of x survives the move, so repeating this each second
      // changes nothing: −106 becomes −800 and stays −800.
      if (!bWishing) node.setPosition(start.x, start.y);
      else if (id === wished) node.setPosition(MIDDLE.x, MIDDLE.y);
      else node.x = node.x > 0 ? ASIDE : -ASIDE;
    }
    if (!bWishing) {
      this.labelHaveWishFlowerNum.string = `剩余花灯：${mgrBag.getItemAmount(ItemConst.ITEM_ID_BLESS_FLOWER)}`;
      return;
    }
    for (const { detail } of this.pools) detail.active = false;
    const rest = feast.getBlessRestTime();
    const bBack = rest === 0;
    // Must run before the button is switched on below. The hidden button shows that the return is
    // news, so the frog announces it once and not every second.
    if (bBack && !this.buttonReward.node.active) this.frogSays(BACK);
    this.buttonReward.node.active = bBack;
    this.nodeRestTime.active = !bBack;
    // A negative rest is no usable time and shows as 99:99:99; it offers no video either, as that
    // needs a rest above 0.
    this.labelWishRestTime.string = `祈愿结束后可获得奖励，剩余时间：${rest < 0 ? '99:99:99' : formatTime(rest, '%H:%M:%S')}`;
    if (rest > 0) this.offer(this.buttonAdFinish.node, FINISH);
  }
  private offer(button: Node, video: string): void {
    button.active = game.mgrAd.preCheckCanTriggerAdEvent(video);
    // The button follows the check on every call, but an offer is reported once per video while
    // this dialog lives, although refreshState comes by each second.
    if (!button.active || this.offered.has(video)) return;
    this.offered.add(video);
    game.mgrSdk.statisVideoPointEvent(video, 1);
  }
  private refreshRatioVideo(): void {
    if (game.mgrNewYear2024.isInAdBlessing()) this.buttonAdRatio.node.active = false;
    else this.offer(this.buttonAdRatio.node, RATIO);
  }

  // ——— selecting and letting go

  private select(poolId: number, touch: Touch): void {
    if (!touch.isClick() || this.bMoving) return;
    if (game.mgrNewYear2024.isInBlessing()) {
      game.mgrTip.showMsgTip('已处于祈愿中，耐心等待祈愿结果吧！');
      return;
    }
    this.selected = poolId;
    this.refreshSelect();
    this.frogSays(chosen[poolId - 1]!);
  }
  onTouchButtonPoolMoney(touch: Touch): void {
    this.select(1, touch);
  }
  onTouchButtonPoolCloth(touch: Touch): void {
    this.select(2, touch);
  }
  onTouchButtonPoolProp(touch: Touch): void {
    this.select(3, touch);
  }
  onTouchButtonPoolVehicle(touch: Touch): void {
    this.select(4, touch);
  }

  onTouchButtonBless(): void {
    if (this.bMoving || this.bClosing) return;
    const { mgrNewYear2024: feast, mgrTip } = game;
    // The order matters: the later checks need a chosen pool. If the last one fails, the frog
    // speaks for the current state, for example about having no lanterns left.
    if (this.selected === 0) mgrTip.showMsgTip('请先选择祈愿类型！');
    else if (!feast.isPoolCanBless(this.selected)) mgrTip.showMsgTip('已获取该类型中所有奖励啦,换个类型再祈愿吧!');
    else if (feast.isCanBless(this.selected)) this.drift();
    else this.frogSays(this.lineNow());
  }
  private drift(): void {
    this.bMoving = true;
    this.nodeNoBlessing.active = false;
    this.nodeNoRepeat.active = false;
    this.nodeMask.active = true;
    for (const { id, node, detail } of this.pools) {
      detail.active = false;
      const bWished = id === this.selected;
      const move = tween(node).to(DRIFTS, bWished ? MIDDLE : { x: node.x > 0 ? ASIDE : -ASIDE }, ease.sineInOut);
      // Only the wished lantern carries the callback, so one drift starts one wish.
      if (bWished) move.call(() => this.letGo(id));
      move.start();
    }
  }
  private letGo(poolId: number): void {
    game.mgrNewYear2024.startBless(poolId);
    // Cleared before refreshState, which would return at once otherwise. By then the wish exists,
    // so the lanterns stay where they drifted.
    this.bMoving = false;
    this.refreshState();
    this.selected = 0;
    this.refreshSelect();
    this.nodeMask.active = false;
    this.frogSays(this.lineNow());
  }

  // ——— result

  onTouchButtonReward(): void {
    if (this.bClosing || game.mgrNewYear2024.getBlessRestTime() !== 0) return;
    const { mgrNewYear2024: feast } = game;
    const settled = (line: string): void => {
      // The failure path calls back later, and the dialog may be gone by then.
      if (!this.isValid) return;
      // Without a wish refreshState returns before it reaches this button, so it is switched off
      // here.
      this.buttonReward.node.active = false;
      this.selected = 0;
      this.refreshSelect();
      this.refreshState();
      this.refreshRatioVideo();
      this.frogSays(line);
    };
    // A failed wish settles only after openBlessingFail calls back. A successful one settles only
    // if the reward was really received; if not, nothing changes and the button can be tapped
    // again.
    if (!feast.openBlessingResult()) feast.openBlessingFail(() => settled(this.lineNow()));
    else if (feast.receiveBlessReward()) settled(LIT);
  }
  /**
   * The message comes for other videos too, so the id decides. More luck changes the chances on
   * the lanterns, hence refreshSelect.
   */
  private onVideo({ adEventId }: VideoSeen): void {
    if (adEventId === FINISH) {
      game.mgrNewYear2024.adFinishBlessing();
      this.refreshState();
    } else if (adEventId === RATIO) {
      game.mgrNewYear2024.setAdBlessing(true);
      this.refreshSelect();
      this.refreshRatioVideo();
    }
  }
  onTouchButtonAdFinish(): void {
    game.mgrAd.triggerAdEvent(FINISH, {}, true);
  }
  onTouchButtonAdRatio(): void {
    game.mgrAd.triggerAdEvent(RATIO, {}, true);
  }

  private showDetail(poolId: number, touch: Touch): void {
    if (touch.isClick()) game.mgrDirector.openDialog('v2024YearBlessingDetailDialog', { poolId });
  }
  onTouchButtonDetail1(touch: Touch): void {
    this.showDetail(1, touch);
  }
  onTouchButtonDetail2(touch: Touch): void {
    this.showDetail(2, touch);
  }
  onTouchButtonDetail3(touch: Touch): void {
    this.showDetail(3, touch);
  }
  onTouchButtonDetail4(touch: Touch): void {
    this.showDetail(4, touch);
  }
}
