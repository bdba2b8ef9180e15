/*
 * Shows two totals of handed-in wood, the player's and the town's, and lets the player add to them
 * and take rewards. The New Year manager holds the state; this dialog asks it again on each
 * refresh. One part redraws the player's side (refreshOwn), one the town's (refreshServerInfo) and
 * one the video offer (refreshAdBtnInfo), and messages, taps and a timer call whichever is
 * affected. The list must have its cells and data before the first refresh and scroll, which
 * buildUi takes care of.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { stopTweens, tween } from '@/engine/tween';
import { lookLike } from '@/kit/words';
import { CustomTween } from '@/zvframework/CustomTween';
import { feastTime, feastWindow } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { DAY_MS } from '@/zvframework/tools/time';
import { dialog } from '@/zvframework/view/view';
import { prizes } from '../hub';
import type prefab from './v2024YearProgressRewardDialog.prefab';
import type { v2024YearProgressRewardItem } from './v2024YearProgressRewardItem';

const WOOD = ItemConst.ITEM_ID_DRAGON_WOOD;
const VIDEO = AD_EVENT_DB_ID.kvideo_year2024_get_dragon_wood;
/** Seconds that an explanation stays. */
const TIP_STAYS = 4;
/** Pieces of wood between the player's total and the nearest reward. From this number on the list doesn't scroll to it. */
const FAR = 9999;
/** Index in `prizes` of the clothes that every player gets for the town's progress. */
const CLOTHES = 1;
const welcomes = [
  '这根直，做脊梁。那根弯，做尾巴。',
  '敲一敲，听听。嗯，是根会笑的木头。',
  '龙昨晚翻了个身，我又钉了一遍。',
  '别急，龙也是一节一节长的。',
];
const thanks = ['好木头！我给它起名叫你。', '这下它能打喷嚏了。', '又长一节！后面的人往后退!'];
/**
 * Said both on opening without wood and after a failed hand-in, so each line has to suit either
 * moment.
 */
const empty = ['手里空的？挣点钱花点钱，脚边就有。', '没有木头也能看，看不收木头。'];

/** Lets the player hand in wood, and shows the rewards for the player's total and for that of the town. */
export class v2024YearProgressRewardDialog extends dialog<typeof prefab>() {
  /** Whether the offered video was already counted for the statistics. */
  bStatised = false;

  override onResourceLoaded(): void {
    game.mgrNewYear2024.leaveWithStreet(this);
    this.bFullScreen = true;
    game.mgrNewYear2024.readCounter();
    // Registered before the first drawing. Taking a personal reward redraws nothing by itself; the
    // list and the button are refreshed through the message for it.
    MsgHandler.registerListeners(this, {
      MSG_ALL_SERVER_RANK_INFO_CHANGE: this.refreshServerInfo,
      MSG_YEAR2024_PERSONAL_TAKE_REWARD: this.refreshOwn,
      MSG_AD_EVENT_SUCCESSD: this.onMsgAdvSuc,
    });
    this.spriteDragonWood.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(WOOD)!.icon);
    this.buildUi();
    this.keeper.say(randomOne(game.mgrBag.getItemAmount(WOOD) > 0 ? welcomes : empty)!);
    this.refreshAdBtnInfo();
    // Whether a video can be offered may change while the dialog is open, so it is asked again at
    // intervals.
    Timer.callLoop(1, () => this.refreshAdBtnInfo(), this);
  }

  buildUi(): void {
    // The click handler goes into the context before fillData. It passes on the id that the cell
    // reports, not the one from this closure.
    this.nodeList.setCells('v2024YearProgressRewardItem', (cell: v2024YearProgressRewardItem, id: number) => {
      cell.context.fOnClick = (clicked) => this.onClickReward(clicked);
      cell.fillData(id);
    });
    this.nodeList.setDatas(this.ids());
    // Rounded up, so a day that has begun still counts: 25 hours before the end gives 2, and the
    // last hour gives 1.
    const left = Math.ceil((feastWindow('newYear')[1] - feastTime()) / DAY_MS);
    this.labelActivityTime.string = `还有${left}天`;
    this.labelTip.string = game.mgrNewYear2024.baseConfig.activityDesc;
    this.refreshOwn();
    this.refreshServerInfo();
    this.doListScroll();
  }
  private ids(): number[] {
    return Object.values(cfg.get_year2024_personal_progress_reward_db_map()).map(({ id }) => id);
  }

  // ——— the player's total

  private refreshOwn(): void {
    // Draws everything that depends on the player's wood and rewards. The visible cells are
    // refreshed last, without new data, so the list keeps its scroll position.
    const { mgrNewYear2024: feast, mgrBag } = game;
    const held = mgrBag.getItemAmount(WOOD);
    this.labelDragonWoodNum.string = String(held);
    lookLike(this.buttonUse, held > 0 ? 'main' : 'off');
    this.labelSubmittedDragonWood.string = String(feast.calcSubmittedDragonWoodNum());
    this.buttonOneKeyTake.node.active = this.ids().some((id) => feast.checkIsCanReceivePersonalProgressReward(id));
    this.nodeList.refreshActiveCells();
  }
  /** Scrolls to the first reward that can be taken, otherwise to the nearest one. */
  doListScroll(): void {
    const { mgrNewYear2024: feast } = game;
    const total = feast.calcSubmittedDragonWoodNum();
    const far = (id: number) => Math.abs(cfg.get_year2024_personal_progress_reward_db(id)!.needDragonWoodNum - total);
    // On a tie the earlier reward stays, because the comparison is strict. With a total of 120 and
    // rewards at 50, 100 and 200 the distances are 70, 20 and 80, so 100 wins. The table needs at
    // least one row, as reduce has no start value.
    const nearest = this.ids().reduce((best, id) => (far(id) < far(best) ? id : best));
    // A reward that is ready goes first, however far it lies from the total.
    const goal = this.ids().find((id) => feast.checkIsCanReceivePersonalProgressReward(id)) ?? (far(nearest) < FAR ? nearest : undefined);
    if (goal !== undefined) this.nodeList.scrollToData(goal);
  }
  private onClickReward(id: number): void {
    // Tries to take the reward first and explains afterwards: a failed attempt shows either that
    // it was taken before or how much wood it needs and what it gives.
    if (game.mgrNewYear2024.recervePersonalProgressReward(id)) return;
    const { reward, needDragonWoodNum } = cfg.get_year2024_personal_progress_reward_db(id)!;
    const name = cfg.get_item_template_db(reward[0])!.name;
    const bTaken = game.mgrNewYear2024.isReceivedPersonalProgressReward(id);
    game.mgrTip.showMsgTip(bTaken ? `${name}已经领过了` : `交够${needDragonWoodNum}块: ${name} x${reward[1]}`);
  }
  onTouchButtonOneKeyTake(): void {
    // Tries every id without checking first; the manager decides which ones are due.
    for (const id of this.ids()) game.mgrNewYear2024.recervePersonalProgressReward(id);
  }
  onTouchButtonUse(): void {
    if (!game.mgrNewYear2024.submitDragonWood()) {
      this.keeper.say(randomOne(empty)!, 'talk');
      return;
    }
    this.keeper.say(randomOne(thanks)!, 'happy');
    const { icon } = cfg.get_item_template_db(WOOD)!;
    const { mgrTip } = game;
    // The wood flies from the player's pile to the dragon, and the new total and list position
    // appear when it lands.
    mgrTip.showItemJumpTo(icon, 44, 44, this.spriteDragonWood.node.toWorld(), this.nodeList.toWorld(), () => {
      // The dialog may have been closed during the flight, and its nodes must not be touched then.
      if (!this.isValid) return;
      this.refreshOwn();
      this.doListScroll();
    });
    // Empties the pile on screen at once, while the wood is still flying. The landing writes the
    // count from the bag.
    this.labelDragonWoodNum.string = '0';
    game.mgrNewYear2024.readCounter();
  }

  // ——— the town's total

  refreshServerInfo(): void {
    const { mgrNewYear2024: feast } = game;
    const [score, most] = [feast.getAllServerScore(), feast.getServerRewardMaxScore()];
    // Two decimals, rounded down so that 100% doesn't show too early: 12345 of 100000 gives
    // 1234.5, then 1234, then 12.34%. A score above the maximum stays at 100%.
    this.labelServerProgress.string = `${Math.min(100, Math.floor((10_000 * score) / most) / 100)}%`;
    this.labelServerDragonWoodNum.string = `${formatNumToStr(score)}块`;
    this.nodeOpen.active = feast.isServerScoreFull();
    this.nodeBeforeOpen.active = !this.nodeOpen.active;
    const next = feast.getNextServerRewardConfig();
    this.nodeReceivedAllReward.active = next === null;
    this.buttonNextServerReward.node.active = next !== null;
    // The pulse of an earlier reward has to end before the early return below. Otherwise the next
    // reward would keep pulsing while locked, or begin at a size left over from the last beat.
    stopTweens(this.buttonNextServerReward.node);
    this.buttonNextServerReward.node.scale = 1;
    if (!next) return;
    const [itemId, amount] = next.reward;
    const bReady = feast.checkIsCanReceiveServerProgressReward(next.id);
    // The goal as a share of the whole, not the way still to go: 30000 of 100000 gives 30%.
    this.labelNextServerProgress.string = `${Math.floor((100 * next.needDragonWoodNum) / most)}%`;
    this.spriteNextServerProgressReward.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    this.labelNextServerProgressRewardNum.string = `x${amount}`;
    this.nodeNextServerProgressRewardLock.active = !bReady;
    if (bReady) CustomTween.scaleForever(this.buttonNextServerReward.node);
  }
  onTouchButtonNextServerReward(): void {
    const next = game.mgrNewYear2024.getNextServerRewardConfig();
    if (!next) return;
    // After a success the refresh moves on to the following reward. The tip reuses the percentage
    // that refreshServerInfo wrote last.
    if (game.mgrNewYear2024.receiveServerProgressReward(next.id)) this.refreshServerInfo();
    else game.mgrTip.showMsgTip(`全镇扎到${this.labelNextServerProgress.string}就能领`);
  }
  onTouchButtonColth(): void {
    this.clickTip(prizes[CLOTHES]!.how);
  }
  onTouchButtonTip(): void {
    this.clickTip(game.mgrNewYear2024.baseConfig.activityDesc);
  }
  private clickTip(says: string): void {
    this.labelTip.string = says;
    // A second tap within the four seconds starts the time again; the older tween would hide the
    // new text too early.
    stopTweens(this.nodeTip);
    this.nodeTip.active = true;
    tween(this.nodeTip).delay(TIP_STAYS).set({ active: false }).start();
  }

  // ——— video

  refreshAdBtnInfo(): void {
    const { mgrNewYear2024: feast, mgrAd, mgrSdk } = game;
    const { adLimitCount, adRewardNum } = feast.baseConfig;
    // Doesn't fall below 0 if more videos were seen than the limit allows. With a limit of 5 and 3
    // seen, the label reads 2/5.
    const left = Math.max(0, adLimitCount - feast.getLookedAdCount());
    const bOffered = left > 0 && mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    this.buttonAd.node.active = bOffered;
    this.labelAdLeft.string = `剩余次数:${left}/${adLimitCount}`;
    this.labelAd.string = `免费${adRewardNum}个`;
    // Counts an offer once, when it appears. The repeated calls of the timer find the flag set and
    // send nothing; when the offer goes away the flag falls back, so the next one counts again.
    if (bOffered && !this.bStatised) mgrSdk.statisVideoPointEvent(VIDEO, 1);
    this.bStatised = bOffered;
  }
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(VIDEO);
  }
  onMsgAdvSuc({ adEventId }: VideoSeen): void {
    // The message comes for other videos too, and those must not give wood.
    if (adEventId !== VIDEO) return;
    const { mgrNewYear2024: feast, mgrBag, mgrTip } = game;
    mgrBag.addItemAmount(WOOD, feast.baseConfig.adRewardNum, '');
    mgrTip.addGotItemTip(WOOD, feast.baseConfig.adRewardNum);
    // Has to come before refreshAdBtnInfo, which reads the number of videos seen.
    feast.doLookAd();
    this.refreshOwn();
    this.refreshAdBtnInfo();
  }
}
