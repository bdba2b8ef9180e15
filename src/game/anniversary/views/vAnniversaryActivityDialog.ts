import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { purseText } from '@/kit/purse';
import { color, hex } from '@/kit/style';
import { addPlayer } from '@/world/role/addPlayer';
import { isSistersLife } from '@/world/role/whoseLife';
import { E_TASK_STATE } from '@/zvframework/Const';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { leadTo } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { random } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { PAGE } from '../mgrAnniversary2023';
import { move_type } from '../mgrMillionaire';
import { counts, firstWords, said } from '../players';
import type prefab from './vAnniversaryActivityDialog.prefab';
import type { vAnniversaryShopItem } from './vAnniversaryShopItem';
import type { vAnniversaryTaskItem } from './vAnniversaryTaskItem';

const { ITEM_ID_ANNIVERSARY_WORK_TICKET: WORK_TICKET, ITEM_ID_ANNIVERSARY_GOOD_TICKET: GOOD_TICKET } = ItemConst;
const VIDEO = AD_EVENT_DB_ID.kvideo_roll_dice;
const PAGES = [1, 2, 3] as const;
const CHOSEN = hex('#5c3510');
const SIZE = 0.34;
/** Map units from the middle of a square down to the player's feet. */
const FEET = -12;
/** Seconds. `ROLLS`: the dice roll. `STEP`: one step. `ACTS`: pause before a square acts. `DOOR`: vanishing in a door. */
const [ROLLS, STEP, ACTS, DOOR] = [1, 0.3, 0.5, 0.3];

/** The page of 永兴节: jobs and their tickets, the dice board, and the chests. */
export class vAnniversaryActivityDialog extends dialog<typeof prefab>() {
  selectMenuIdx = 0;
  curChestIdx = 0;
  chestIds: number[] = [];
  bInMove = false;
  pathGridIds: number[] = [];
  private role!: Spine;
  private bAdShown = false;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.buildUi();
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
    Timer.callLoop(0.5, () => this.updatePanelInfo(), this);
    game.mgrAnniversary2023.leaveWithFeast(this);
  }
  private buildUi(): void {
    const { mgrAnniversary2023: feast, mgrMillionaire } = game;
    this.nodeList.setCells('vAnniversaryTaskItem', (cell: vAnniversaryTaskItem, workId: number) => {
      cell.context.fOnClick = (id) => this.onClickReward(id);
      cell.fillData(workId);
    });
    this.nodeListChestReward.setCells('vAnniversaryShopItem', (cell: vAnniversaryShopItem, item: { itemId: number; bUnlock: boolean }) =>
      cell.fillData(item),
    );
    this.chestIds = Object.values(cfg.get_anniversary_shop_db_map()).map(({ id }) => id);
    for (const n of PAGES) {
      this[`buttonMenu${n}`].node.active = feast.isShowPage(n) !== PAGE.hidden;
      this[`lock${n}`].active = feast.isShowPage(n) === PAGE.locked;
    }
    this.selectMenuIdx = PAGES.findIndex((n) => feast.isShowPage(n) !== PAGE.hidden);
    this.labelBuyTicketCost.string = String(feast.config.buyTicketCost);
    const [, month, day] = feast.config.timeRewardEnd;
    this.labelOverTime2.string = `${month}月${day}日以后，券就是书签了`;
    this.labelRollNeed.string = String(mgrMillionaire.baseConfig.costTicketNum);
    const family = isSistersLife() ? 'NPCBrother' : 'NPCSister';
    show(this.spriteChildLeft, `portrait/${family}/happy`);
    show(this.spriteChildRight, 'portrait/NPCGoBangGenius/smile');
    this.spriteChildRight.node.scaleX = -1;
    this.letSay(firstWords);
    this.initMillionaireInfo();
    this.refreshContent();
    this.refreshAll();
  }
  private refreshAll(): void {
    this.updatePanelInfo();
    this.nodeList.setDatas(game.mgrAnniversary2023.getWorkIds());
    this.refreshLimitTaskInfo();
    this.refreshChestInfo();
    this.refreshAdRoll();
  }
  updatePanelInfo(): void {
    const { mgrBag } = game;
    const tickets = String(mgrBag.getItemAmount(WORK_TICKET));
    this.labelTicketAmont.string = `x${mgrBag.getItemAmount(GOOD_TICKET)}`;
    this.labelWorkTicketNum.string = this.labelWorkTicket.string = tickets;
    this.labelMoney.string = purseText();
  }

  // ——— pages

  refreshContent(): void {
    for (const n of PAGES) {
      const bShown = this.selectMenuIdx === n - 1;
      this[`nodeContent${n}`].active = bShown;
      this[`active${n}`].active = bShown;
      this[`labelMenu${n}`].node.color = bShown ? CHOSEN : color.white;
    }
  }
  private turnTo(page: 1 | 2 | 3, touch: Touch): void {
    if (!touch.isClick() || this.bClosing || this.bInMove) return;
    if (game.mgrAnniversary2023.isShowPage(page) !== PAGE.open) {
      const [, month, day] = game.mgrAnniversary2023.config.timeStart2;
      game.mgrTip.showMsgTip(`宝箱${month}月${day}日开锁，券先攒着!`);
      return;
    }
    this.selectMenuIdx = page - 1;
    this.refreshContent();
    this.refreshAll();
  }
  onTouchButtonMenu1(touch: Touch): void {
    this.turnTo(1, touch);
  }
  onTouchButtonMenu2(touch: Touch): void {
    this.turnTo(2, touch);
  }
  onTouchButtonMenu3(touch: Touch): void {
    this.turnTo(3, touch);
  }
  private explain(itemId: number, touch: Touch): void {
    if (touch.isClick()) game.mgrDirector.openDialog('vBagDetailDialog', { itemId });
  }
  onTouchButtonTicketContent1(touch: Touch): void {
    this.explain(WORK_TICKET, touch);
  }
  onTouchButtonTicketContent2(touch: Touch): void {
    this.explain(WORK_TICKET, touch);
  }
  onTouchButtonTicketContent3(touch: Touch): void {
    this.explain(GOOD_TICKET, touch);
  }
  onTouchButtonBuyTicket(): void {
    if (!this.bClosing) game.mgrDirector.openDialog('vAnniversaryBuyTicketDialog', { fOnDialogClose: () => this.isValid && this.updatePanelInfo() });
  }

  // ——— work rewards and the current story

  onClickReward(workId: number): void {
    const { mgrAnniversary2023: feast, mgrTask } = game;
    const row = feast.getNormalTask(workId);
    if (feast.receiveNormalTaskReward(workId)) this.refreshAll();
    else if (row && !mgrTask.isBaseTaskFinised(row.baseTaskId)) this.goTo(row.pathPoint);
  }
  private goTo(pathPoint: string): void {
    this.closeDialog();
    leadTo(pathPoint);
  }
  refreshLimitTaskInfo(): void {
    const { mgrAnniversary2023: feast, mgrPlot } = game;
    const info = feast.getCurLimitTask();
    const row = info && cfg.get_anniversary_limit_task_db(info.taskId);
    this.nodeLimit.active = row !== undefined;
    if (!info || !row) return;
    const states = {
      take: this.buttonLimitTake.node,
      reward: this.buttonLimitReward.node,
      doing: this.nodeLimitDoing,
      finish: this.nodeLimitFinish,
      wait: this.nodeLimitWait,
    };
    for (const node of Object.values(states)) node.active = false;
    if (row.roleShadowIcon) show(this.spriteShadow, row.roleShadowIcon);
    const story = mgrPlot.getTaskInfo(info.taskId);
    this.labelLimitTitle.string = cfg.get_plot_main_task_db(story?.curTaskId ?? info.taskId)?.title ?? '';
    this.labelLimitRewardAmount.string = `x${row.rewardTicketNum}`;
    if (!feast.isTaskArrivalTime(info.taskId)) {
      const date = feast.getLimitTaskDate(row);
      this.labelLimitTime.string = `${date.getMonth() + 1}.${date.getDate()}  ${date.getHours()}:00`;
      states.wait.active = true;
    } else if (info.bReward) states.finish.active = true;
    else if (!story || mgrPlot.getTaskState(info.taskId) === E_TASK_STATE.locked) states.take.active = true;
    else states[mgrPlot.getTaskState(story.curTaskId) === E_TASK_STATE.GetedReward ? 'reward' : 'doing'].active = true;
  }
  onTouchButtonLimitTake(): void {
    if (this.bClosing) return;
    const { taskId = 0 } = game.mgrAnniversary2023.getCurLimitTask() ?? {};
    if (!game.mgrAnniversary2023.takeLimitTask()) {
      game.mgrTip.showMsgTip('这件事已经过去了!');
      return;
    }
    this.goTo(cfg.get_plot_main_task_db(taskId)?.receiveTaskPathPointId ?? 'BuildingConvenienceCenter');
  }
  onTouchButtonLimitReward(): void {
    if (game.mgrAnniversary2023.receiveLimitTaskReward()) this.refreshAll();
  }

  // ——— chests

  refreshChestInfo(): void {
    const row = cfg.get_anniversary_shop_db(this.chestIds[this.curChestIdx] ?? 0);
    if (!row) return;
    this.buttonChestLeft.node.active = this.curChestIdx > 0;
    this.buttonChestRight.node.active = this.curChestIdx < this.chestIds.length - 1;
    this.labelBoxName.string = row.name;
    this.labelBoxName.node.color = hex(row.nameColor);
    if (row.icon) this.spriteBox.loadSpriteFrameAdaptDouble(row.icon);
    this.nodeListChestReward.setDatas(game.mgrDrop.getDropAllItems(row.dropId));
    this.labelOpenNeed.string = String(row.needTicketNum);
  }
  private pageChest(by: -1 | 1, touch: Touch): void {
    if (!touch.isClick() || !this.chestIds[this.curChestIdx + by]) return;
    this.curChestIdx += by;
    this.refreshChestInfo();
  }
  onTouchButtonChestLeft(touch: Touch): void {
    this.pageChest(-1, touch);
  }
  onTouchButtonChestRight(touch: Touch): void {
    this.pageChest(1, touch);
  }
  onTouchButtonExchange(): void {
    if (this.bClosing) return;
    const results = game.mgrAnniversary2023.exchangeShopItem(this.chestIds[this.curChestIdx]!);
    if (!results) return;
    this.refreshAll();
    // The chest shakes before it opens.
    stopTweens(this.nodeBox);
    tween(this.nodeBox).to(0.07, { angle: 9 }).to(0.1, { angle: -9 }).to(0.1, { angle: 7 }).to(0.1, { angle: -5 }).to(0.06, { angle: 0 }).start();
    game.mgrDirector.openDialog('vAnniversaryOpenBoxDialog', { results });
  }
  onTouchButtonRatio(): void {
    const row = cfg.get_anniversary_shop_db(this.chestIds[this.curChestIdx] ?? 0);
    if (row) game.mgrDirector.openDialog('vAnniversaryBoxRatioDialog', { dropId: row.dropId });
  }

  // ——— the dice board

  private gridNode(id: number): Node | null {
    return this.nodeGrids.getChildByName(`grid${id}`);
  }
  initMillionaireInfo(): void {
    this.role = addPlayer(this.nodeRole, SIZE);
    this.placeRole(game.mgrMillionaire.getRoleGridId());
    this.role.play('ty_idle');
    for (const grid of this.nodeGrids.children) {
      const id = Number(grid.name.replace('grid', ''));
      registerTouchHandler(grid, () => {
        const itemId = game.mgrMillionaire.getMillionaireGridInfo(id)?.itemId ?? 0;
        if (cfg.get_item_template_db(itemId)) game.mgrDirector.openDialog('vBagDetailDialog', { itemId });
      });
    }
    this.showDice();
  }
  private placeRole(gridId: number): void {
    const grid = this.gridNode(gridId);
    if (grid) this.nodeRole.setPosition(grid.x + this.nodeGrids.x, grid.y + this.nodeGrids.y + FEET);
  }
  private letSay([left, right]: readonly [left: string, right: string]): void {
    for (const [node, label, words] of [
      [this.nodeLeftSays, this.labelLeftSays, left],
      [this.nodeRightSays, this.labelRightSays, right],
    ] as const) {
      node.active = words !== '';
      label.string = words;
      if (words) CustomTween.callOut(node);
    }
  }

  onTouchButtonRollDice(): void {
    if (this.bClosing || this.bInMove) return;
    const dice = game.mgrMillionaire.throwDice();
    this.updatePanelInfo();
    if (dice.length === 0) {
      this.letSay(said.poor);
      return;
    }
    this.bInMove = true;
    this.nodeRoll.active = false;
    this.nodeDices.active = true;
    this.letSay(said.rolls);
    this.roll(() => {
      this.bInMove = false;
      this.showDice();
    });
  }
  /** Rolls both dice, which show random faces on the way. */
  private roll(done: () => void): void {
    const dice = [this.spriteDie1, this.spriteDie2];
    for (const [i, sprite] of dice.entries()) {
      sprite.node.active = true;
      stopTweens(sprite.node);
      sprite.node.setPosition(i ? 260 : -260, 60);
      tween(sprite.node).jump(ROLLS, { x: 0, y: 0 }, 90, 3).start();
      tween(sprite.node)
        .to(ROLLS, { angle: i ? 720 : -720 }, ease.quadOut)
        .set({ angle: 0 })
        .start();
    }
    const faces = Timer.callLoop(0.08, () => dice.forEach((sprite) => show(sprite, `game/anniversary/die${random(1, 6)}`)), this);
    Timer.callLater(
      ROLLS,
      () => {
        faces.stop();
        done();
      },
      this,
    );
  }
  /** Shows the dice that are thrown but not used yet, even after a reload. */
  private showDice(): void {
    const dice = game.mgrMillionaire.getThrownDice();
    this.nodeDices.active = this.nodeMarks.active = dice.length > 0;
    this.nodeRoll.active = dice.length === 0;
    this.labelCount.string = '';
    if (dice.length === 0) return;
    for (const [i, value] of dice.entries()) {
      const n = (i + 1) as 1 | 2;
      const sprite = this[`spriteDie${n}`];
      stopTweens(sprite.node);
      sprite.node.setPosition(0, 0);
      sprite.node.active = true;
      show(sprite, `game/anniversary/die${value}`);
      CustomTween.scaleForever(this[`buttonDie${n}`].node, 0.7, 0.05);
      this.markGoal(n, value);
    }
    this.letSay(dice[0] === dice[1] ? said.twins : said.choose);
  }
  private markGoal(n: 1 | 2, value: number): void {
    const { mgrMillionaire } = game;
    const length = mgrMillionaire.getMaxGridId();
    const to = ((mgrMillionaire.getRoleGridId() + value - 1) % length) + 1;
    const grid = this.gridNode(to);
    const node = this[`nodeMark${n}`];
    node.active = grid !== null;
    this[`labelMark${n}`].string = counts[value]!;
    if (grid) node.setPosition(grid.x + this.nodeGrids.x, grid.y + this.nodeGrids.y + 40);
  }
  private choose(n: 1 | 2, touch: Touch): void {
    const value = game.mgrMillionaire.getThrownDice()[n - 1];
    if (!touch.isClick() || this.bClosing || this.bInMove || !value) return;
    this[`spriteDie${n === 1 ? 2 : 1}`].node.active = false;
    this.doRoleMove(value, () => game.mgrMillionaire.chooseDie(value));
  }
  onTouchButtonDie1(touch: Touch): void {
    this.choose(1, touch);
  }
  onTouchButtonDie2(touch: Touch): void {
    this.choose(2, touch);
  }

  /** `settle`: makes the whole move in the record before the screen shows its first step. */
  doRoleMove(value: number, settle: () => boolean): void {
    const { mgrMillionaire } = game;
    mgrMillionaire.resetMillionaireGridInfo_temp();
    if (!settle()) return;
    this.bInMove = true;
    this.nodeRoll.active = this.nodeMarks.active = false;
    this.labelCount.string = `${counts[value]}！`;
    CustomTween.callOut(this.labelCount.node);
    this.letSay(said.walk(value));
    Timer.callLater(
      ACTS,
      () => {
        this.nodeDices.active = false;
        this.pathGridIds = mgrMillionaire.roleMoveStep_view(value);
        this.role.play('ty_run');
        this.roleMove(1);
      },
      this,
    );
  }
  private roleMove(step: number): void {
    const next = this.gridNode(this.pathGridIds.shift() ?? 0);
    if (!next) {
      this.arrive();
      return;
    }
    const to = { x: next.x + this.nodeGrids.x, y: next.y + this.nodeGrids.y + FEET };
    this.turnTowards(to.x);
    this.labelCount.string = counts[step] ?? '';
    stopTweens(this.nodeRole);
    tween(this.nodeRole)
      .jump(STEP, to, 14)
      .call(() => this.roleMove(step + 1))
      .start();
  }
  private turnTowards(x: number): void {
    // Figures are drawn facing left.
    if (Math.abs(x - this.nodeRole.x) > 1) this.role.scaleX = (x > this.nodeRole.x ? -1 : 1) * Math.abs(this.role.scaleX);
  }
  private arrive(): void {
    const { mgrMillionaire, mgrTip } = game;
    this.role.play('ty_idle');
    const next = mgrMillionaire.triggerGridEvent_view(({ itemId, amount }) => {
      if (!cfg.get_item_template_db(itemId)) return;
      mgrTip.addGotItemTip(itemId, amount);
      MsgHandler.sendMsg('MSG_REFRESH_MILLIONAIRE_GRID');
      this.letSay(said.gift);
    });
    if (!next) {
      this.overMove();
      return;
    }
    this.letSay(next.type === move_type.run ? said.broom : said.door);
    Timer.callLater(
      ACTS,
      () => {
        this.pathGridIds = next.pathGridIds;
        if (next.type === move_type.jump) this.roleJump(next.pathGridIds[0]!);
        else {
          this.role.play('ty_run');
          this.roleMove(1);
        }
      },
      this,
    );
  }
  private roleJump(gridId: number): void {
    const target = this.gridNode(gridId)!;
    this.turnTowards(target.x + this.nodeGrids.x);
    const small = { scaleX: 0.1, scaleY: 0.1 };
    tween(this.nodeRole)
      .to(DOOR, { ...small, y: this.nodeRole.y + 15 })
      .call(() => {
        this.placeRole(gridId);
        this.nodeRole.y += 15;
        tween(this.nodeRole)
          .to(DOOR, { scaleX: 1, scaleY: 1, y: this.nodeRole.y - 15 })
          .call(() => this.overMove())
          .start();
      })
      .start();
  }
  private overMove(): void {
    this.bInMove = false;
    this.labelCount.string = '';
    this.placeRole(game.mgrMillionaire.getRoleGridId());
    this.showDice();
    this.updatePanelInfo();
    this.refreshAdRoll();
  }

  // ——— the video: the player says the number

  refreshAdRoll(): void {
    const bShown = game.mgrMillionaire.isCanAdRoll() && game.mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    this.buttonRollDiceAd.node.active = bShown;
    if (bShown && !this.bAdShown) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    this.bAdShown = bShown;
  }
  onTouchButtonRollDiceAd(): void {
    if (!this.bClosing && !this.bInMove) game.mgrAd.triggerAdEvent(VIDEO);
  }
  private onVideo({ adEventId }: VideoSeen): void {
    if (adEventId !== VIDEO || !game.mgrMillionaire.isCanAdRoll()) return;
    game.mgrDirector.openDialog('vAnniversarySelectDiceDialog', {
      fOnClick: (value: number) => this.isValid && this.doRoleMove(value, () => game.mgrMillionaire.useAdRoll(value)),
    });
  }
}
