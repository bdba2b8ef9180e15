/*
 * Runs feeding experiments on adult cattle and sheep and hands out rewards for the best results.
 * Opening collects the animals' ids for two tabs; from then on the current tab, animal and crop
 * decide what is shown. Choosing an animal or a crop changes these fields and redraws the plate
 * from the records in mgrRanch, as do starting and confirming an experiment. A video is answered
 * later by a message, so moreFor keeps the animal it was started for. Each second a timer updates
 * the ranch and the time left while a running experiment is on show.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import { EXPERIMENT_RESULT_TYPE, EXPERIMENT_STATE, type ExperimentResultType, RANCH_ANIM_TYPE, RANCH_GROWTH_STAGE } from '../codes';
import { effectsOf } from '../experiments';
import { moodOf, rowOf, showAnimal } from '../looks';
import { timeText } from './experimentTime';
import type prefab from './vRanchExperimentDialog.prefab';
import type { vRanchExperimentHybridizationItem } from './vRanchExperimentHybridizationItem';
import type { vRanchExperimentItem } from './vRanchExperimentItem';

const { cattle, sheep } = RANCH_ANIM_TYPE;
/**
 * The tabs send index + 1, so the third tab sends 3; the first two numbers must be those of the
 * animal types.
 */
const REWARD = 3;
const MORE = AD_EVENT_DB_ID.kvideo_add_experiment_amount;
const NOW = AD_EVENT_DB_ID.kvideo_experiment_over_now;
const LEVELS = [1, 2, 3, 4, 5] as const;
const { hp, weight, mikeOutAmount, woolOutAmount } = EXPERIMENT_RESULT_TYPE;
/**
 * The first entry is a part of the node names in the prefab, so its spelling must match there:
 * 'Wool' with level 2 gives buttonWool2, labelWool2 and nodeWoolCan2.
 */
const ladders = [
  ['Life', hp, '天'],
  ['Wight', weight, '斤'],
  ['Mike', mikeOutAmount, ''],
  ['Wool', woolOutAmount, ''],
] as const;

/** Feeding experiments: the player gives hybrid crops to an animal, looks at the results and takes rewards. */
export class vRanchExperimentDialog extends dialog<typeof prefab>() {
  private curOperateType: number = cattle;
  private curAnimeUUID = 0;
  private curUseItemId = 0;
  /** The animal for which a video is running. */
  private moreFor = 0;
  /**
   * Ids of adult animals by animal type, collected once at opening and not updated after that.
   */
  private animinUUIds: Record<number, number[]> = {};
  private clock: Timer | null = null;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeList.setCells('vRanchExperimentItem', (cell: vRanchExperimentItem, uid: number) => {
      cell.context.fOnClick = (chosen) => this.selectAnimal(chosen);
      cell.context.fOnMore = (chosen) => {
        // Set before the video is requested, because onVideoSeen reads only an event id from the
        // message.
        this.moreFor = chosen;
        game.mgrAd.triggerAdEvent(MORE, {}, true);
      };
      cell.fillData(uid, this.curAnimeUUID, this.animinUUIds[this.curOperateType] ?? []);
    });
    this.nodeHybridizationList.setCells('vRanchExperimentHybridizationItem', (cell: vRanchExperimentHybridizationItem, itemId: number) => {
      cell.context.fOnClick = (chosen) => this.selectCrop(chosen);
      cell.fillData(itemId);
    });
    // The keys must exist before the loop: its optional push drops an animal whose type has no
    // list, which keeps chickens out.
    this.animinUUIds = { [cattle]: [], [sheep]: [] };
    for (const { uid } of Object.values(game.mgrRanch.getAllCattleExperimentInfo())) {
      // Game time is paused in this dialog, so an experiment that came due since the last full hour would never end by itself.
      game.mgrRanch.endIfDue(uid);
      const one = game.mgrRanch.getCattleByUid(uid);
      if (one?.growthStage === RANCH_GROWTH_STAGE.adult) this.animinUUIds[rowOf(one)?.animType ?? 0]?.push(uid);
    }
    for (const [kind, type] of ladders)
      for (const level of LEVELS) {
        const button = this[`button${kind}${level}`];
        button.registerOnTouchCallback(() => this.takeReward(type, level, button.node));
      }
    this.tabsOperate.fOnChosen = (index) => this.showOperate(index + 1);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => this.onVideoSeen(adEventId) });
    this.clock = Timer.callLoop(1, () => this.tick(), true);
    this.showOperate(cattle);
  }
  /**
   * Ends the clock, which would otherwise go on calling tick. It is still null if the resources
   * never loaded.
   */
  override onDestroy(): void {
    this.clock?.stop();
    super.onDestroy();
  }

  /**
   * Switches the tab. The reward tab returns early and leaves the chosen animal alone; an animal
   * tab starts with its first animal, or with 0 if the list is empty, which makes fillExperiment
   * hide the plate.
   */
  private showOperate(type: number): void {
    this.curOperateType = type;
    this.nodeExperiment.active = type !== REWARD;
    this.nodeReward.active = type === REWARD;
    if (type === REWARD) {
      this.fillRewards();
      return;
    }
    const uids = this.animinUUIds[type] ?? [];
    this.nodeCattleNull.active = type === cattle && uids.length === 0;
    this.nodeSheepNull.active = type === sheep && uids.length === 0;
    this.labelTitle.string = type === cattle ? '实验的牛牛' : '实验的羊羊';
    this.nodeList.setDatas(uids);
    this.selectAnimal(uids[0] ?? 0);
  }
  /**
   * Makes an animal the current one, and also redraws it after a confirmation or a video. The crop
   * is dropped, so one picked for another animal isn't fed to this one. The id is set before the
   * cells are refreshed, because they compare it with their own.
   */
  private selectAnimal(uid: number): void {
    this.curAnimeUUID = uid;
    this.curUseItemId = 0;
    this.nodeHybridizationItme.active = false;
    this.nodeList.refreshActiveCells();
    this.fillExperiment();
  }

  // ——— the plate

  private get state(): number {
    return game.mgrRanch.getCurExperimentState(this.curAnimeUUID);
  }
  private fillExperiment(): void {
    const { mgrAd, mgrRanch, mgrSdk } = game;
    const one = mgrRanch.getCattleByUid(this.curAnimeUUID);
    const row = rowOf(one);
    const experiment = mgrRanch.getCattleExperimentInfo(this.curAnimeUUID);
    const { state } = this;
    const bRuns = state === EXPERIMENT_STATE.executing;
    const bOver = state === EXPERIMENT_STATE.fining || state === EXPERIMENT_STATE.fail;
    const bThere = one !== undefined && row !== undefined && experiment !== undefined;
    this.nodeVaule.active = bThere;
    this.figureCattle.node.active = bThere;
    this.buttonUseItem.node.active = bThere;
    this.buttonExperimentHistory.node.active = bThere;
    this.buttonOver.node.active = bThere && bOver;
    this.buttonStare.node.active = bThere && state === EXPERIMENT_STATE.none;
    this.buttonOverNow.node.active = bThere && bRuns && mgrAd.preCheckAdNoCd(NOW);
    if (this.buttonOverNow.node.active) mgrSdk.statisVideoPointEvent(NOW, 1);
    // Also the switch for tick, which relies on the experiment record being there whenever this
    // node is active.
    this.nodeTime.active = bThere && bRuns;
    this.labelSaid.string = '';
    if (!bThere) return;
    showAnimal(this.figureCattle, row, one.growthStage, bRuns ? 'chicao' : bOver ? 'proud' : moodOf(one, row));
    // The first number of a result is the dish. While an experiment runs or waits for
    // confirmation, that dish is on the plate, otherwise the crop just chosen; 0 leaves it empty
    // and shows nodeAddUseItem.
    const eaten = bRuns || bOver ? (experiment.curExperimentResult[0] ?? 0) : this.curUseItemId;
    this.spriteExperimentUseItem.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(eaten)?.icon ?? '');
    this.nodeAddUseItem.active = !eaten;
    this.labelOutPutDesc.string = row.animType === cattle ? '产奶增量：' : '产毛增量：';
    this.showValues(bOver ? effectsOf(experiment.curExperimentResult) : []);
    this.labelValueDesc.string = bOver ? '属性变化' : '当前属性';
    this.labelSaid.string = this.remark(state);
    this.tick();
  }
  private remark(state: number): string {
    const { executing, fail, fining, die, noExperimentAmount } = EXPERIMENT_STATE;
    const remarks: Record<number, string> = {
      [executing]: '它嚼得很慢，像在写评语。',
      [fining]: '盘子舔干净了。这就是评语。',
      [fail]: '菜很好。是它走得太急。',
      [die]: '别叫它了，它吃过最后一顿了。',
      [noExperimentAmount]: '它说，再吃就要点菜了。',
    };
    return remarks[state] ?? '先给它看一眼菜，别吓着。';
  }
  /** Shows the values of the animal, which already include the effects of the dish. Changed ones get a mark. */
  private showValues(effects: [effectId: number, value: number][]): void {
    const one = game.mgrRanch.getCattleByUid(this.curAnimeUUID)!;
    const sum = { hp: 0, wight: 0, output: 0 };
    // Effects on the same value add up: +3 and −5 on hp give −2, so life gets the down mark.
    for (const [id, value] of effects) {
      const type = cfg.get_ranch_experiment_effect_db(id)?.type1;
      if (type) sum[type] += value;
    }
    const show = (label: typeof this.labelLife, up: Node, down: Node, text: string, change: number) => {
      label.string = text;
      label.node.color = change > 0 ? color.leafDark : change < 0 ? color.tomatoDark : color.ink;
      up.active = change > 0;
      down.active = change < 0;
    };
    show(this.labelLife, this.nodeLifeUp, this.nodeLifeDown, timeText(game.mgrRanch.restOfLife(one), 'short'), sum.hp);
    show(this.labelWight, this.nodeWightUp, this.nodeWightDown, `${one.weight.toFixed(1)}斤`, sum.wight);
    show(this.labelOut, this.nodeOutUp, this.nodeOutDown, String(one.addOutPutAmount), sum.output);
  }
  private tick(): void {
    if (!this.nodeTime.active) return;
    game.mgrRanch.tryUpdate();
    const experiment = game.mgrRanch.getCattleExperimentInfo(this.curAnimeUUID)!;
    const rest = experiment.experimentDurTime - game.mgrGameTimer.elapsed(experiment.experimentBeginTime);
    // At least 60 is shown while the experiment counts as running: a rest of 25, or a negative
    // one, is passed on as 60.
    this.labelExperimentLeftTime.string = timeText(Math.max(60, rest), 'long');
  }

  // ——— choice of the food, and buttons

  onTouchButtonUseItem(): void {
    if (!this.curAnimeUUID) return;
    const { executing, fining, fail, die, noExperimentAmount } = EXPERIMENT_STATE;
    const { state } = this;
    // An experiment that runs or awaits confirmation must be settled before the next dish; in the
    // states die and noExperimentAmount no dish is allowed.
    const refused =
      state === executing
        ? '当前正在实验中'
        : state === fining || state === fail
          ? '先确认实验结果吧！'
          : state === die || state === noExperimentAmount
            ? '当前动物已经不能再实验了！'
            : '';
    if (refused) {
      game.mgrTip.showMsgTip(refused);
      return;
    }
    const crops = Object.values(cfg.get_farm_hybridization_db_map()).map(({ ItemId }) => ItemId);
    // Several recipes may give the same item, so ids are made unique: crops 12, 7, 7 with both
    // held become 7, 12. The compare function is needed because sort would otherwise order numbers
    // as text.
    const held = [...new Set(crops)].filter((id) => game.mgrBag.getItemAmount(id) >= 1).sort((a, b) => a - b);
    if (held.length === 0) {
      game.mgrTip.showMsgTip('不够菜！我得再去整点杂交品');
      return;
    }
    this.nodeHybridizationList.setDatas(held);
    this.nodeHybridizationItme.active = !this.nodeHybridizationItme.active;
    this.nodeAddUseItem.active = !this.nodeHybridizationItme.active && !this.curUseItemId;
  }
  private selectCrop(itemId: number): void {
    this.curUseItemId = itemId;
    this.nodeHybridizationItme.active = false;
    this.fillExperiment();
  }
  onTouchButtonStare(): void {
    if (!this.curUseItemId) {
      game.mgrTip.showMsgTip('请选择需要进行实验的食物');
      return;
    }
    // A refusal leaves everything as it is, with the crop still chosen. After a success the plate
    // takes the dish from the running experiment, so the choice is cleared.
    if (!game.mgrRanch.doExperimentToCattle(this.curAnimeUUID, this.curUseItemId)) return;
    this.curUseItemId = 0;
    this.nodeList.refreshActiveCells();
    this.fillExperiment();
  }
  onTouchButtonOver(): void {
    game.mgrRanch.confirmExperiment(this.curAnimeUUID);
    this.selectAnimal(this.curAnimeUUID);
  }
  onTouchButtonOverNow(): void {
    this.moreFor = this.curAnimeUUID;
    game.mgrAd.triggerAdEvent(NOW, {}, true);
  }
  /**
   * Gets the success message of any video, so other event ids are ignored. It acts on and selects
   * moreFor, because the player may have chosen another animal since the video was requested.
   */
  private onVideoSeen(adEventId: string): void {
    const { mgrRanch } = game;
    const uid = this.moreFor;
    if (adEventId === MORE && mgrRanch.tryAddExperimentAmount(uid)) mgrRanch.addExperimentAmount(uid);
    else if (adEventId === NOW) mgrRanch.experimentOver(uid);
    else return;
    this.selectAnimal(uid);
  }
  onTouchButtonExperimentHistory(): void {
    game.mgrDirector.openDialog('vRanchExperimentHistoryDialog', { uid: this.curAnimeUUID });
  }

  // ——— rewards for the best results

  private fillRewards(): void {
    this.nodeRewradDesc.active = false;
    for (const [kind, type, unit] of ladders) {
      const best = game.mgrRanch.getMaxExperimentalResults(type);
      this[`progressBar${kind}`].progress = this.progressOf(type, best);
      for (const level of LEVELS) {
        const row = game.mgrRanch.getExperimentalRewardData(type, level);
        if (!row) continue;
        // With best 12 and value 10 the level shows Can, or Obtain once taken; with best 8 it
        // shows Lock.
        const bReached = best >= row.value;
        const bTaken = game.mgrRanch.isRewardBeObtain(type, level);
        this[`label${kind}${level}`].string = `${row.value}${unit}`;
        this[`sprite${kind}${level}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(row.rewrd[0]?.[0] ?? 0)?.icon ?? '');
        this[`node${kind}Obtain${level}`].active = bTaken;
        this[`node${kind}Lock${level}`].active = !bReached;
        this[`node${kind}Can${level}`].active = bReached && !bTaken;
      }
    }
  }
  /** Returns how far the bar is filled: each of the five rewards takes a fifth of it. */
  private progressOf(type: ExperimentResultType, best: number): number {
    const valueAt = (level: number) => (level > 0 ? (game.mgrRanch.getExperimentalRewardData(type, level)?.value ?? 0) : 0);
    // The first level not yet reached; when all five are, 5 is used and the result is cut to 1
    // below.
    const next = LEVELS.find((level) => valueAt(level) > best) ?? 5;
    const from = valueAt(next - 1);
    // With values 10 and 20 for the first two levels and best 15, next is 2 and the bar stands at
    // 0.2 × 5 / 10 + 0.2 = 0.3.
    return Math.min(1, (0.2 * (best - from)) / (valueAt(next) - from) + 0.2 * (next - 1));
  }
  private takeReward(type: ExperimentResultType, level: number, cell: Node): void {
    const row = game.mgrRanch.getExperimentalRewardData(type, level)!;
    if (game.mgrRanch.getMaxExperimentalResults(type) >= row.value) {
      if (game.mgrRanch.tryObtainReward(type, level)) this.fillRewards();
      return;
    }
    this.labelDesc.string = row.rewardDesc;
    this.nodeRewradDesc.active = true;
    const { x, y } = this.nodeRewradDesc.parent!.toLocal(cell.toWorld());
    // Positions are in the parent's space, hence the conversion above. x stays within ±300, so 350
    // becomes 300; a height of 90 puts the description (90 + 10) / 2 + 30 = 80 below the button.
    this.nodeRewradDesc.setPosition(Math.max(-300, Math.min(300, x)), y - (this.nodeRewradDesc.height + 10) / 2 - 30);
  }
}
