/*
 * Shows the player's progress in the season and keeps it current by polling: a timer calls
 * `refresh` every 0.3 seconds, which reads level and experience from `mgrWarOrder`. The first
 * refresh fills both lists, and later ones only redraw the active cells. A finished video comes
 * back as a message, which adds experience; the next refresh then shows it.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type { DailyTask } from '../mgrWarOrder';
import { superReward } from '../superReward';
import type prefab from './vWarOrderDialog.prefab';
import type { vWarOrderLevelItem } from './vWarOrderLevelItem';
import type { vWarOrderTaskItem } from './vWarOrderTaskItem';

const VIDEO = AD_EVENT_DB_ID.kvideo_warorder_levelup;
const REFRESH = 0.3;
const TURN = 10;

/** The season's pass: each level is a wagon of the train. */
export class vWarOrderDialog extends dialog<typeof prefab>() {
  /**
   * Set by the first `fill`, so the lists get their data and the jump to the starting wagon only
   * once; a repeat would pull the list away from where the player scrolled.
   */
  private bFilled = false;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const header = game.mgrGameRole.getRoleRes('kvWarOrderDialog_header');
    if (header) this.spriteHeader.loadSpriteFrame(header);
    this.figureRole.show(game.mgrGameRole.figure, 'ty_idle');
    // Hidden before the first refresh, because `refresh` reports the video offer only when this
    // button goes from hidden to shown.
    this.buttonAdLevelUp.node.active = false;
    // Comes before the first refresh, which reads the level and the daily tasks.
    game.mgrWarOrder.update();
    this.nodeListLevel.setCells('vWarOrderLevelItem', (item: vWarOrderLevelItem, level: number) => item.fillData(level));
    this.nodeListTask.setCells('vWarOrderTaskItem', (item: vWarOrderTaskItem, task: DailyTask) => item.fillData(task));
    const best = superReward();
    if (best) this.spriteMaxRewardIcon.loadSpriteFrameAdaptDouble(best.icon);
    this.labelMaxRewardDesc.string = best?.desc ?? '';
    this.labelEndTime.string = '';
    this.refresh();
    Timer.callLoop(REFRESH, () => this.refresh(), this);
    this.showPage(true);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        // The message also comes for videos that other views started.
        if (adEventId !== VIDEO) return;
        const { level } = game.mgrWarOrder.getWarOrderLevel();
        // Adds the whole cost of the current level, not just the part that is missing.
        game.mgrWarOrder.addExp(cfg.get_the_war_order_level_db(level)!.needExp);
        this.buttonAdLevelUp.node.active = false;
      },
    });
    CustomTween.rotateForever(this.spriteLight.node, TURN);
  }

  private refresh(): void {
    const { mgrAd, mgrSdk, mgrWarOrder } = game;
    const { level, exp } = mgrWarOrder.getWarOrderLevel();
    // Without a row the need is 1, so the division for the bar still works.
    const need = cfg.get_the_war_order_level_db(level)?.needExp ?? 1;
    if (this.bFilled) {
      this.nodeListLevel.refreshActiveCells();
      this.nodeListTask.refreshActiveCells();
    } else this.fill();
    this.labelLevel.string = String(level);
    this.progressBarExp.progress = exp / need;
    this.labelExp.string = `${exp}/${need}`;
    // Levels count from 0, so 31 rows make 30 the last level.
    const last = mgrWarOrder.allLevels().length - 1;
    this.labelSays.string = level < last ? `站台到了！\n……还差${last - level}级。` : '终点站。\n请带好随身物品。';
    const bOffered = level < last && mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    // Has to run before the button is switched on below, or the change from hidden to shown could
    // not be seen.
    if (bOffered && !this.buttonAdLevelUp.node.active) mgrSdk.statisVideoPointEvent(VIDEO, 1);
    this.buttonAdLevelUp.node.active = bOffered;
  }
  /** Shows the list from the last wagon of which the player has taken all rewards. */
  private fill(): void {
    const { mgrWarOrder } = game;
    this.bFilled = true;
    // Level 0 is the start and gets no wagon, so index 0 in the list is level 1.
    const levels = mgrWarOrder.allLevels().flatMap(({ level }) => (level > 0 ? [level] : []));
    this.nodeListLevel.setDatas(levels);
    this.nodeListTask.setDatas(mgrWarOrder.getDailyTasks());
    // With normal rewards taken up to level 6 and ad rewards up to 5, this finds index 5, and the
    // list jumps to index 4, which is level 5.
    const next = levels.findIndex((level) => !mgrWarOrder.isNormalRewardGeted(level) || !mgrWarOrder.isAdRewardGeted(level));
    // −1 means that everything is taken, so the jump goes to the last wagon.
    const empty = next < 0 ? levels.length : next;
    if (empty > 0) this.nodeListLevel.jumpToIndex(empty - 1, 0);
  }

  private showPage(bLevels: boolean): void {
    this.buttonRewardTagActive.node.active = bLevels;
    this.buttonRewardTagUnactive.node.active = !bLevels;
    this.buttonTaskTagActive.node.active = !bLevels;
    this.buttonTaskTagUnactive.node.active = bLevels;
    this.nodePageLevel.active = bLevels;
    this.nodePageTask.active = !bLevels;
  }
  onTouchButtonRewardTagUnactive(): void {
    this.showPage(true);
  }
  onTouchButtonTaskTagUnactive(): void {
    this.showPage(false);
  }
  onTouchButtonAdLevelUp(): void {
    game.mgrAd.triggerAdEvent(VIDEO, undefined, true);
  }
  onTouchButtonShop(): void {
    game.mgrDirector.openDialog('vWarorderShopDialog');
  }
}
