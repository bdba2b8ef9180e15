/*
 * Plays the aftermath of a ranked fight. The old rank is put on screen first, then one of six
 * animations leads to the rank that the manager already holds. Each animation is a list of timed
 * steps run by play, and its last step calls showExpChange. That hands the waiting experience to
 * the robot, animates the bar and finally reveals the button, which stays hidden until then.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { tellFestivals } from '@/world/work/tellFestivals';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { pictures } from './preload';
import { litStars } from './rankStars';
import type prefab from './vHappyFightRankOverDialog.prefab';

interface Context {
  /** The rank level before the fight. */
  lastRankLevel: number;
  fOnClick?(): void;
}
const [UP, DOWN] = [1, 2] as const;
const BEAT = 0.3;
/** Seconds without a medal, between the old one and the new one. */
const PAUSE = 1;
const OUT_OF_VIEW = 400;

/** Shows how a ranked fight has changed the rank, and then the experience of the robot. */
export class vHappyFightRankOverDialog extends dialog<typeof prefab, Context>() {
  private homeOfExp = 0;

  override _getPreloadRess() {
    return pictures('game/robothall/corridor', 'game/robothall/bulb');
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrHappyFight } = game;
    this.buttonOk.node.active = false;
    this.homeOfExp = this.nodeExp.x;
    this.nodeExp.x += OUT_OF_VIEW * 2;
    // Only UP counts as a win; any other state shows the losing plate.
    const bWin = mgrHappyFight.getLastLevelChangeState() === UP;
    this.nodeWin.active = bWin;
    this.nodeLose.active = !bWin;
    const { lastRankLevel } = this.context;
    // The manager has moved on to the new rank, so the old one has to come from the context.
    this.showMedal(lastRankLevel);
    this.showName(lastRankLevel);
    this.showStars(lastRankLevel);
    const robot = cfg.get_robot_db(mgrHappyFight.getRobotId());
    this.spriteRobotHeader.loadSpriteFrame(robot?.header ?? '');
    this.figureRobot.show(robot?.spine ?? '', bWin ? 'cheer' : 'idle');
    this.playRankChangeAction();
    tellFestivals({ bWell: true });
  }

  // ——— the rank

  private showMedal(level: number): void {
    this.spriteRank.loadSpriteFrame(game.mgrHappyFight.getRankLevelConfig(level)!.icon);
  }
  private showName(level: number): void {
    this.labelRankLevelName.string = game.mgrHappyFight.getRankLevelConfig(level)!.name;
  }
  /**
   * On the top rank the row of stars gives way to one star with a count. Opacity and scale are
   * reset because the animations leave stars faded or shrunk.
   */
  private showStars(level: number): void {
    const bKing = game.mgrHappyFight.isMaxRankLevel(level);
    const stars = game.mgrHappyFight.getRankStarNum(level);
    this.nodeStars.active = !bKing;
    this.nodeBestStar.active = bKing;
    this.labelStarNum.string = `x${stars}`;
    for (const [i, lit] of litStars(this.nodeStars).entries()) {
      lit.active = i < stars;
      lit.opacity = 255;
      lit.scale = 1;
    }
  }
  /** Plays steps one after the other, and stops when the dialog has closed. */
  private play(...steps: readonly (readonly [seconds: number, what: () => void])[]): void {
    const [first, ...rest] = steps;
    if (!first || !this.isValid) return;
    const [seconds, what] = first;
    what();
    tween(this.nodeExp as Node)
      .delay(seconds)
      .call(() => this.play(...rest))
      .start();
  }
  private grow(node: Node, to: number, seconds = BEAT): void {
    tween(node).to(seconds, { scale: to }, ease.sineOut).start();
  }
  /**
   * Takes two beats, so a step that pops a node needs 2 * BEAT before the next one.
   */
  private pop(node: Node): void {
    tween(node).to(BEAT, { scale: 2 }, ease.sineOut).to(BEAT, { scale: 1 }, ease.sineIn).start();
  }
  private slam(node: Node): void {
    node.scale = 10;
    this.grow(node, 1);
  }
  /**
   * The order of the cases matters: the top rank is settled first, since the later cases work on
   * the row of stars, which is hidden there. Tiers span five levels, so going up from 5 to 6 (6 %
   * 5 is 1) or down from 6 to 5 (5 % 5 is 0) changes the tier, while 7 to 8 only lights a star.
   */
  private playRankChangeAction(): void {
    const { mgrHappyFight } = game;
    const before = this.context.lastRankLevel;
    const after = mgrHappyFight.getRankLevel();
    const wasKing = mgrHappyFight.isMaxRankLevel(before);
    const isKing = mgrHappyFight.isMaxRankLevel(after);
    const change = mgrHappyFight.getLastLevelChangeState();
    if (wasKing && isKing) this.playKingStars(mgrHappyFight.getRankStarNum(after));
    else if (wasKing) this.playActionDegradeFromKing(after);
    else if (isKing) this.playActionUpgradeToKing(after);
    else if ((change === UP && after % 5 === 1) || (change === DOWN && after % 5 === 0)) this.playLargeRankChangeAction(after);
    else if (change === UP) this.playStarWon(this.starOf(after));
    // On the lowest rank the only star shrinks but stays.
    else this.playStarLost(this.starOf(before), before === after);
  }
  /**
   * The outermost lit star of a level: three stars give index 2. A won star is therefore looked up
   * by the new level and a lost one by the old level.
   */
  private starOf(level: number): Node {
    return litStars(this.nodeStars)[game.mgrHappyFight.getRankStarNum(level) - 1]!;
  }
  private playKingStars(stars: number): void {
    const count = this.labelStarNum.node;
    // The text changes while the count is at double size, just before it shrinks back.
    const change = () => {
      this.labelStarNum.string = `x${stars}`;
      this.grow(count, 1);
    };
    this.play([BEAT, () => this.grow(count, 2)], [BEAT, change], [0, () => this.showExpChange()]);
  }
  /** Lights a new star, which flickers first. */
  private playStarWon(star: Node): void {
    const light = () => {
      star.active = true;
      // The flicker lasts 0.21 seconds and so ends within the beat that precedes the pop.
      tween(star).set({ opacity: 60 }).delay(0.08).set({ opacity: 255 }).delay(0.07).set({ opacity: 90 }).delay(0.06).set({ opacity: 255 }).start();
    };
    this.play([BEAT, light], [2 * BEAT, () => this.pop(star)], [0, () => this.showExpChange()]);
  }
  private playStarLost(star: Node, bStays: boolean): void {
    const shrink = () =>
      tween(star)
        .to(BEAT, { scale: 1, opacity: bStays ? 255 : 0 })
        .start();
    this.play([BEAT, () => {}], [BEAT, () => this.grow(star, 2)], [BEAT, shrink], [0, () => this.showExpChange()]);
  }

  /** Changes the tier: takes medal, name and stars away and shows new ones. */
  private playLargeRankChangeAction(after: number): void {
    const last = litStars(this.nodeStars)[game.mgrHappyFight.getRankStarNum(after) - 1]!;
    const takeDown = () => {
      // The medal's picture is swapped while its scale is 0, so the change itself isn't seen.
      this.showMedal(after);
      this.grow(this.labelRankLevelName.node, 0);
      for (const lit of litStars(this.nodeStars).filter(({ active }) => active)) tween(lit).to(BEAT, { opacity: 0 }).start();
    };
    const hangUp = () => {
      this.showName(after);
      this.showStars(after);
      // showStars has just set this scale to 1. Back at 0, the last star is missing from the row
      // until pop brings it in.
      last.scale = 0;
    };
    this.play(
      [BEAT, () => this.grow(this.spriteRank.node, 0)],
      [PAUSE, takeDown],
      [2 * BEAT, () => this.grow(this.spriteRank.node, 1)],
      [BEAT, hangUp],
      [2 * BEAT, () => this.pop(last)],
      [BEAT, () => this.slam(this.labelRankLevelName.node)],
      [0, () => this.showExpChange()],
    );
  }
  private playActionUpgradeToKing(after: number): void {
    const takeDown = () => {
      this.showMedal(after);
      this.grow(this.labelRankLevelName.node, 0);
      this.grow(this.nodeStars, 0);
    };
    // The name is still at scale 0 here, so its new text stays unseen until slam drops it in.
    // showStars also swaps the shrunken row for the single star.
    const crown = () => {
      this.showName(after);
      this.showStars(after);
    };
    this.play(
      [BEAT, () => this.grow(this.spriteRank.node, 0)],
      [PAUSE, takeDown],
      [BEAT, () => this.grow(this.spriteRank.node, 1)],
      [0, crown],
      [BEAT, () => this.slam(this.labelRankLevelName.node)],
      [0, () => this.showExpChange()],
    );
  }
  private playActionDegradeFromKing(after: number): void {
    const name = this.labelRankLevelName.node;
    const takeCrown = () => {
      this.grow(name, 0);
      tween(this.nodeBestStar).to(BEAT, { opacity: 0 }).start();
    };
    // Medal, name and single star have all vanished by now, so everything can be replaced in one
    // go. The row becomes active in showStars and must be set to scale 0 in the same step, or it
    // would flash up before growing.
    const wait = () => {
      this.showMedal(after);
      this.showName(after);
      this.showStars(after);
      this.nodeStars.scale = 0;
    };
    this.play(
      [BEAT, takeCrown],
      [BEAT, () => this.grow(this.spriteRank.node, 0)],
      [PAUSE, wait],
      [BEAT, () => this.grow(this.nodeStars, 1)],
      [BEAT, () => this.grow(this.spriteRank.node, 1)],
      [BEAT, () => this.grow(name, 1)],
      [0, () => this.showExpChange()],
    );
  }

  // ——— the robot's experience

  private get needExp(): number {
    const { mgrHappyFight } = game;
    // Without a level row this falls back to 1, so that expShare still divides by a number.
    return mgrHappyFight.getRobotLevelConfig(mgrHappyFight.getRobotId(), mgrHappyFight.getRobotLevel())?.needExp ?? 1;
  }
  private showExp(): void {
    this.labelRobotLevel.string = `${game.mgrHappyFight.getRobotLevel()}`;
    this.labelExp.string = `${game.mgrHappyFight.getRobotExp()}/${this.needExp}`;
  }
  private get expShare(): number {
    return game.mgrHappyFight.getRobotExp() / this.needExp;
  }
  /**
   * Starts from wherever the bar stands: from 0.4 to 1 it shows 0.7 when part is 0.5.
   */
  private fill(to: number): void {
    const from = this.progressBarExp.progress;
    tween(this.progressBarExp.node)
      .over(BEAT, (part) => {
        this.progressBarExp.progress = from + (to - from) * part;
      })
      .start();
  }
  private showExpChange(): void {
    const { mgrHappyFight } = game;
    const ready = () => {
      this.buttonOk.node.active = true;
    };
    // A robot that is already at its highest level gains nothing, so the panel stays out of view
    // and the button appears at once.
    if (mgrHappyFight.isRobotMaxLevel()) {
      ready();
      return;
    }
    // Text and bar must show the old values before useRestRankExpCount changes them in the
    // manager.
    this.showExp();
    this.progressBarExp.progress = this.expShare;
    const before = mgrHappyFight.getRobotLevel();
    tween(this.nodeExp).to(BEAT, { x: this.homeOfExp }, ease.backOut).start();
    this.play(
      [BEAT, () => {}],
      [
        0,
        () => {
          mgrHappyFight.useRestRankExpCount();
          const bTop = mgrHappyFight.isRobotMaxLevel();
          const bRose = mgrHappyFight.getRobotLevel() > before;
          // After a rise the new share may be smaller than the old one, so the bar first runs to
          // its end. From 80/100 to a new level at 30/120 it goes from 0.8 to 1, jumps to 0 and
          // fills to 0.25.
          this.fill(bRose || bTop ? 1 : this.expShare);
          this.play(
            [BEAT, () => {}],
            [
              0,
              () => {
                this.showExp();
                if (bTop) this.labelExp.string = '机器人已满级';
                else if (bRose) {
                  this.progressBarExp.progress = 0;
                  this.fill(this.expShare);
                }
                if (bRose) tween(this.labelRobotLevel.node).to(0.15, { scale: 1.2 }).to(0.15, { scale: 1 }).start();
                ready();
              },
            ],
          );
        },
      ],
    );
  }

  onTouchButtonOk(): void {
    // A second tap during closing must not run fOnClick again.
    if (this.bClosing) return;
    this.closeDialog(true);
    this.context.fOnClick?.();
  }
}
