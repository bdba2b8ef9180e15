/*
 * Shows the player's robot and rank, searches for an opponent and starts a ranked fight against
 * it. A search lasts a fixed time: startFind asks the manager for a robot and sets a timer, and
 * found takes whatever has arrived by then or generates one. Between the two, bInFind blocks
 * another search and lets update play the waiting animation. The opponent found is kept in this
 * dialog until the player starts the fight or looks for another.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import { ownRobotData } from '../days';
import type { RobotData } from '../record';
import { pictures, robots } from './preload';
import { litStars } from './rankStars';
import type prefab from './vHappyFightFindEnemyDialog.prefab';

/** Seconds of the search before the opponent appears. */
const SEARCH = 3;

/** Looks for an opponent of a similar rank. The opponent's owner isn't there: the robot fights with the props of its entry. */
export class vHappyFightFindEnemyDialog extends dialog<typeof prefab>() {
  bInFind = false;
  private passTime = 0;
  private readonly waitInterval = 0.5;
  private showWaitPointNum = 0;
  /**
   * Null until the first search has ended; starting a fight does nothing before that.
   */
  private enemyRobotInfo: RobotData | null = null;

  override _getPreloadRess() {
    return [...pictures('game/robothall/corridor', 'game/robothall/bulb'), ...robots()];
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.showNobody();
    this.fillMyRobotInfo();
  }
  private showNobody(): void {
    this.labelEnemyRobotName.string = '???';
    this.labelEnemyRobotLevel.string = '???';
  }
  /**
   * Also sets the buttons for the time before a search. At the highest rank the row of stars gives
   * way to one star with a count; below it, a count of 2 lights the first two stars of the row.
   */
  private fillMyRobotInfo(): void {
    const { mgrHappyFight } = game;
    const level = mgrHappyFight.getRankLevel();
    const row = mgrHappyFight.getRankLevelConfig(level)!;
    this.spriteRank.loadSpriteFrame(row.icon);
    this.labelRankName.string = row.name;
    const bKing = mgrHappyFight.isMaxRankLevel(level);
    const stars = mgrHappyFight.getRankStarNum(level);
    this.nodeStars.active = !bKing;
    this.nodeBestStar.active = bKing;
    this.labelStarNum.string = `x${stars}`;
    for (const [i, lit] of litStars(this.nodeStars).entries()) lit.active = i < stars;
    this.showFoundButtons(false);

    const robot = cfg.get_robot_db(mgrHappyFight.getRobotId());
    this.standSelf('idle');
    this.labelMyRobotName.string = robot?.name ?? '';
    this.labelMyRobotLevel.string = `${mgrHappyFight.getRobotLevel()}级`;
    this.labelTodayGetExpCount.string = `${mgrHappyFight.getRestRankExpCount()}`;
    // A robot at its highest level gains nothing more, so the remaining count is hidden.
    this.nodeExp.active = !mgrHappyFight.isRobotMaxLevel();
  }
  private standSelf(motion: string): void {
    this.nodeSpineSelf.show(cfg.get_robot_db(game.mgrHappyFight.getRobotId())?.spine ?? '', motion);
  }
  private showFoundButtons(bShown: boolean): void {
    this.buttonChangeEnemy.node.active = bShown;
    this.buttonStartFight.node.active = bShown;
  }

  override update(dt: number): void {
    super.update?.(dt);
    if (this.isResourceLoaded()) this.playFindAnim(dt);
  }
  private playFindAnim(dt: number): void {
    this.nodeFind.active = this.bInFind;
    if (!this.bInFind) return;
    this.nodeEnemyShadow.active = true;
    this.passTime += dt;
    const dots = this.nodeFind.children;
    // Every half second one more dot is shown, and after the last one they all go out: with three
    // dots the count runs 0, 1, 2, 3, 0. passTime also drives the swing of the shadow, whose
    // period is 0.5 seconds as well, so setting it back to 0 causes no visible jump.
    if (this.passTime > this.waitInterval) {
      this.passTime = 0;
      this.showWaitPointNum = this.showWaitPointNum >= dots.length ? 0 : this.showWaitPointNum + 1;
    }
    for (const [i, dot] of dots.entries()) dot.active = i < this.showWaitPointNum;
    // The shadow of the opponent, who is warming up.
    this.nodeEnemyShadow.angle = 4 * Math.sin(this.passTime * 4 * Math.PI);
  }

  private startFind(): void {
    if (this.bInFind) return;
    this.bInFind = true;
    // Doesn't come back in this dialog: later searches start from buttonChangeEnemy.
    this.buttonFindEnemy.node.active = false;
    this.showFoundButtons(false);
    this.showNobody();
    this.standSelf('idle');
    this.nodeSpineEnemy.show('');
    // The answer isn't awaited. It is expected in mgrHappyFight.enemyRobotInfo by the time found
    // runs.
    game.mgrHappyFight.findRobot();
    Timer.callLater(SEARCH, () => this.found(), this);
  }
  private found(): void {
    const { mgrHappyFight } = game;
    this.bInFind = false;
    // Without an answer the opponent is generated for the player's rank level, so a search doesn't
    // end empty-handed.
    const robot = mgrHappyFight.enemyRobotInfo ?? mgrHappyFight.generateRobotInfo(mgrHappyFight.generateAIRobotId(mgrHappyFight.getRankLevel()));
    // The clone keeps the fight's data apart from the manager's object. Clearing the manager's
    // field afterwards prevents the next search from finding the same robot again.
    this.enemyRobotInfo = structuredClone(robot);
    mgrHappyFight.enemyRobotInfo = null;
    this.showFoundButtons(true);
    this.fillEnemyRobotInfo(this.enemyRobotInfo);
  }
  private fillEnemyRobotInfo({ base64Name, robotId, robotLevel }: RobotData): void {
    this.nodeEnemyShadow.active = false;
    const robot = cfg.get_robot_db(robotId)!;
    this.nodeSpineEnemy.show(robot.spine, 'idle_wq');
    this.standSelf('idle_wq');
    this.labelEnemyRobotName.string = base64Name || robot.name;
    this.labelEnemyRobotLevel.string = `${robotLevel}级`;
  }

  onTouchButtonFindEnemy(): void {
    this.startFind();
  }
  onTouchButtonChangeEnemy(): void {
    this.startFind();
  }
  onTouchButtonStartFight(): void {
    if (!this.enemyRobotInfo) return;
    // Runs after the ranked result is closed. A new dialog is opened in place of this one, so
    // rank, stars and level are read afresh and the old opponent is gone.
    const fOnClick = () => {
      this.closeDialog(true);
      game.mgrDirector.openDialog('vHappyFightFindEnemyDialog');
    };
    // The player's robot is read at the moment of the tap, not when the dialog opened, since the
    // bag can be opened from here in between.
    game.mgrDirector.openDialog('vHappyFightDialog', { bJoinRank: true, myRobotData: ownRobotData(), enemyRobotData: this.enemyRobotInfo, fOnClick });
  }
  onTouchButtonPropBag(): void {
    game.mgrDirector.openDialog('vHappyFightBagDialog');
  }
  onTouchButtonActivityReward(): void {
    game.mgrDirector.openDialog('vHappyFightRewardDialog');
  }
}
