/*
 * Plays a fight between two robots from loading to the result screen, driven by a state machine
 * that update feeds in short slices. inInit checks both robots and hands the views to the
 * controller, a button starts the initial skills, and then ST_RUN and ST_ATTACK alternate, one
 * round each time, until a robot is down. inEnd asks the controller who won, settles the result at
 * once and opens the matching result dialog after the farewell. The controller doesn't exist
 * before inInit has accepted the player's robot, so code that runs earlier must allow for that.
 */
import { cfg } from '@/cfg';
import { ASSET, type AssetKind } from '@/engine/assets';
import { isInterrupted } from '@/kit/isInterrupted';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import type { RobotData } from '../record';
import { Crowd } from '../ring/Crowd';
import { ENEMY_CAMP, MY_CAMP } from '../ring/camps';
import { guests } from '../ring/cheers';
import { HappyFighterController } from '../ring/HappyFighterController';
import { play } from '../ring/sounds';
import { people, pictures, robots } from './preload';
import type prefab from './vHappyFightDialog.prefab';

/**
 * The kind of fight is chosen by bTower first, then bTrainMode; a fight with neither is settled as
 * a ranked one, whether or not bJoinRank is set. bJoinRank itself reports the task of joining, and
 * towerId counts as 0 when it is left out.
 */
export interface FightContext {
  myRobotData: RobotData;
  enemyRobotData: RobotData;
  bJoinRank?: boolean;
  bTrainMode?: boolean;
  bTower?: boolean;
  towerId?: number;
  /** Called when the player has closed the result of a ranked fight. */
  fOnClick?(): void;
  fOnDialogClose?(): void;
}

const REFEREE = 'NPCJiqirenXiaoGuang';
const [ST_INIT, ST_TRIGGER_SKILL, ST_RUN, ST_ATTACK, ST_END] = [1, 2, 3, 4, 5] as const;
/** `STEP`: most seconds of the fight in one step. `SKIP_SPEED`: how many times faster a fight runs that the player skips. */
const [STEP, SKIP_SPEED] = [0.1, 30];
/** Figures of the effects beside the robots. */
const SHOWS = ['robotShow', 'robotSpark', 'xuli', 'knowledge', 'robotNotes'];

/** A fight of two robots. The player can't act in it: the props in the bags decide. */
export class vHappyFightDialog extends dialog<typeof prefab, FightContext>() {
  override readonly keptBy = 'mgrHappyFight';
  FSM = new SFSM();
  /**
   * Stays undefined until inInit assigns it, and for good if the player's own robot is refused
   * there.
   */
  controller!: HappyFighterController;
  /**
   * Set on the first entry of inEnd, so that a result can't be paid twice.
   */
  private bOver = false;
  private bHurries = false;

  /** Loads everything that may be seen in the fight, because a fight waits for nothing. */
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    // Props without a config row, or without settings for their level, add nothing to the list
    // instead of stopping the load. Effects shared by several props are requested once, through
    // the Set below.
    const { myRobotData, enemyRobotData } = this.context;
    const props = [...myRobotData.props, ...enemyRobotData.props];
    const things = props.flatMap(({ propId }) => {
      const row = cfg.get_happy_fight_prop_db(propId);
      return row ? [row.nameIcon, row.icon] : [];
    });
    const prefabs = props.flatMap(({ propId, level }) => game.mgrHappyFight.getThrowPropLevelConfig(propId, level)?.boomEffPrefabUrls ?? []);
    return [
      ...pictures('game/robotfight/hall', 'game/robotfight/ring', 'robots/robotSpark/any/0', ...things),
      ...[...new Set(prefabs)].map((path) => ({ path, assetType: ASSET.prefab })),
      // All robots, because others may come to help, and the effects of every fight.
      ...robots(),
      ...people(...guests, REFEREE),
      ...SHOWS.map((id) => ({ path: cfg.get_spine_db(id)!.jsonFileName, assetType: ASSET.skeleton })),
    ];
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { bJoinRank, bTrainMode = false } = this.context;
    if (bJoinRank) game.mgrTask.commitData('MSG_HAPPY_FIGHT_JOIN_RANK', 1);
    this.nodeTrain.active = bTrainMode;
    this.nodeRank.active = !bTrainMode;
    this.labelRestTrainCount.string = `${game.mgrHappyFight.getRestTrainCount()}次`;
    this.buildUi();
  }
  /**
   * Registers the states before asking for the first one. The buttons stay hidden until inInit has
   * set the robots up, so a fight can't be started without a controller.
   */
  private buildUi(): void {
    const none = null;
    this.FSM.rgState(ST_INIT, this.inInit, none, none, this);
    this.FSM.rgState(ST_TRIGGER_SKILL, this.inTriggerSkill, none, none, this);
    this.FSM.rgState(ST_RUN, this.inRun, none, none, this);
    this.FSM.rgState(ST_ATTACK, this.inAttack, none, none, this);
    this.FSM.rgState(ST_END, this.inEnd, none, none, this);
    this.FSM.update(0);
    this.showButtons(false);
    this.FSM.setNextState(ST_INIT);
  }
  private showButtons(bShown: boolean): void {
    for (const button of [this.buttonStart, this.buttonTrain, this.buttonClose]) button.node.active = bShown;
  }

  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded() || isInterrupted(this)) return;
    // A long frame counts for at most 0.1 seconds, and only then is the skip speed applied. A
    // frame of 0.02 seconds becomes 0.6 when hurried and is played in slices of up to 0.1, so the
    // rules of the fight never see a bigger step than at normal speed.
    let left = Math.max(0, Math.min(STEP, dt)) * (this.bHurries ? SKIP_SPEED : 1);
    // Runs at least once, even when dt is 0, so a requested state change still gets its update.
    // The interruption is tested again after each slice, because a slice may itself end or cover
    // the fight.
    do {
      const seconds = Math.min(STEP, left);
      this.FSM.update(seconds);
      this.controller?.tryUpdate(seconds);
      left -= seconds;
    } while (left > 0 && !isInterrupted(this));
  }
  /** Speeds the fight up. The result is the same as at normal speed. */
  onTouchButtonSkip(): void {
    this.bHurries = true;
    this.buttonSkip.node.active = false;
  }

  // ——— before the fight

  private inInit(): void {
    const { mgrHappyFight } = game;
    const { bTrainMode } = this.context;
    // A robot of the player that doesn't pass leaves just the close button, with no fight behind
    // it. The opponent is replaced instead, by a robot generated for the player's rank level.
    const myRobotData = mgrHappyFight.soundRobot(this.context.myRobotData);
    // Opponents come from the host. One that the game doesn't know is replaced by one of its own.
    const enemyRobotData =
      mgrHappyFight.soundRobot(this.context.enemyRobotData) ??
      mgrHappyFight.generateRobotInfo(mgrHappyFight.generateAIRobotId(mgrHappyFight.getRankLevel()));
    if (!myRobotData) {
      this.buttonClose.node.active = true;
      return;
    }
    const controller = this.nodeRoot.getComponent(HappyFighterController)!;
    this.controller = controller;
    const { labelActionValue1, labelActionValue2, hpProgress1, hpProgress2, labelHp1, labelHp2 } = this;
    Object.assign(controller, { labelActionValue1, labelActionValue2, hpProgress1, hpProgress2, labelHp1, labelHp2 });
    controller.myPropNodes = this.nodeMyProps;
    controller.enemyPropNodes = this.nodeEnemyProps;
    controller.panel = this;
    const seats = [this.guest0, this.guest1, this.guest2, this.guest3, this.guest4, this.guest5];
    controller.crowd = new Crowd(seats, this.nodeCrowd, controller.clock);
    this.referee.show(REFEREE, 'idle');
    this.player.show(game.mgrGameRole.figure, 'ty_idle');
    // Prepares the animations of both sets of props before initRobot puts the robots into the
    // ring.
    for (const { props } of [myRobotData, enemyRobotData]) mgrHappyFight.preprocessedAnimation(props);
    controller.initRobot(myRobotData, enemyRobotData, bTrainMode);
    this.showButtons(true);
    const [mine, foe] = [cfg.get_robot_db(myRobotData.robotId)!, cfg.get_robot_db(enemyRobotData.robotId)!];
    this.labelMyRobotName.string = mine.name;
    // An empty name falls back to the robot's configured name too, which is why this uses || and
    // not ??.
    this.labelEnemyRobotName.string = enemyRobotData.base64Name || foe.name;
    this.spriteHeaderMy.loadSpriteFrame(mine.header);
    this.spriteHeadEnemy.loadSpriteFrame(foe.header);
  }
  onTouchButtonStart(): void {
    if (!this.bClosing) this.FSM.setNextState(ST_TRIGGER_SKILL);
  }
  onTouchButtonTrain(): void {
    // The first tap already changes the next state, so a quick second tap returns here and doesn't
    // use up another training.
    if (this.bClosing || this.FSM.getNextState() !== ST_INIT) return;
    if (game.mgrHappyFight.getRestTrainCount() <= 0) {
      game.mgrTip.showMsgTip('今日训练次数不足！');
      return;
    }
    game.mgrHappyFight.useRestTrainCount();
    // Hands over damage 0 before the first round; inAttack hands over the newer figure after each
    // round of a training.
    game.mgrShift.keep('mgrHappyFight', { damage: 0 });
    this.FSM.setNextState(ST_TRIGGER_SKILL);
  }

  // ——— the fight

  private inTriggerSkill(): void {
    this.showButtons(false);
    this.nodeTrain.active = false;
    this.buttonSkip.node.active = true;
    this.referee.show(REFEREE, 'wave');
    play(SOUND.arrived);
    const { controller } = this;
    const begin = () => this.FSM.setNextState(ST_RUN);
    // The two initial skills run one after the other: the opponent's starts in the callback of the
    // player's, and the rounds begin when that one has finished too.
    controller.getRobotByCamp(MY_CAMP).triggerInitSkill(() => controller.getRobotByCamp(ENEMY_CAMP).triggerInitSkill(begin));
  }
  /**
   * Passes straight on. Going back through this state lets ST_ATTACK be entered anew, and so
   * inAttack run again, for the next round.
   */
  private inRun(): void {
    this.FSM.setNextState(ST_ATTACK);
  }
  private inAttack(): void {
    // The controller names the robot whose turn it is. The state moves on in the callback, so the
    // deaths are checked after the action has played out.
    this.controller.getCurFirstRobotInfo().doRoundAction(() => {
      if (this.context.bTrainMode) game.mgrShift.keep('mgrHappyFight', { damage: this.trained });
      this.FSM.setNextState(this.controller.checkRobotDie() ? ST_END : ST_RUN);
    });
  }
  /**
   * Damage that the opponent has taken so far. It is both what is kept between rounds and what the
   * training is paid by.
   */
  private get trained(): number {
    return this.controller.getRobotByCamp(ENEMY_CAMP).attackedDamage;
  }

  // ——— result

  /** Pays the result at once, and shows it when both robots are on their feet again. */
  private inEnd(): void {
    if (this.bOver) return;
    this.bOver = true;
    this.buttonSkip.node.active = false;
    const bWin = this.controller.overGame();
    const show = this.settle(bWin);
    // goodbye starts the farewell and returns how long to wait for it. The wait runs on the
    // controller's clock.
    this.controller.clock.after(this.nodeRoot, this.controller.goodbye(bWin), () => {
      // Lets the player leave even if the result doesn't open.
      this.buttonClose.node.active = true;
      show();
    });
  }
  /**
   * Does the paying immediately and returns a function that merely opens the result dialog.
   * Leaving during the farewell therefore costs the player nothing.
   */
  private settle(bWin: boolean): () => void {
    const { bTower, bTrainMode, towerId = 0, fOnClick } = this.context;
    const { mgrDirector, mgrHappyFight, mgrTip } = game;
    if (bTower) {
      if (bWin) mgrHappyFight.doPassTower(towerId);
      return () => mgrDirector.openDialog('vHappyFightTowerOverDialog', { towerId, bWin, fOnDialogClose: () => this.closeDialog(true) });
    }
    if (bTrainMode) {
      // Read once, so that the rewards and the dialog go by the same number.
      const damage = this.trained;
      const rewards = mgrHappyFight.endTrain(damage);
      const fOnclick1 = () => this.closeDialog();
      const fOnclick2 = () => {
        this.closeDialog(true);
        mgrHappyFight.tryEnterTrain();
      };
      return () => mgrDirector.openDialog('vHappyFightTrainOverDialog', { damage, rewards, fOnclick1, fOnclick2 });
    }
    // Must be read before the stars change, because the dialog is given the level from before the
    // fight.
    const lastRankLevel = mgrHappyFight.getRankLevel();
    mgrTip.showMsgTip(bWin ? '游戏结束 赢了' : '游戏结束 输了');
    if (bWin) mgrHappyFight.upgradeRankStar();
    else mgrHappyFight.degradeRankStar();
    const leave = () => {
      this.closeDialog();
      fOnClick?.();
    };
    return () => mgrDirector.openDialog('vHappyFightRankOverDialog', { lastRankLevel, fOnClick: leave });
  }
}
