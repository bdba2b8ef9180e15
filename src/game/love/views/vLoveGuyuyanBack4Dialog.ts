/*
 * Runs a guessing game over seven forks. `initRoundData` draws the right road and two flowers; the
 * player walks to a road, confirms it in `selectRoad`, and `walkOn` judges it. A right choice
 * raises `curRound` and a wrong one costs `hp`, and `nextFork` then redraws the fork and sends the
 * player in again. The seventh right choice leads on to the next scene, while the third wrong one
 * starts over at round 1. The bird flies to the right road, twice for free and then for an ad.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { type Motions, playlet, type Script } from '@/world/playlet/Playlet';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomGotArrayDatas } from '@/zvframework/tools/random';
import type prefab from './vLoveGuyuyanBack4Dialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_free_bird;
/**
 * The prefab has seven knots to match, and `BLACK.right` needs seven text ids in a row, 20 to 26.
 */
const ROUNDS = 7;
/**
 * The prefab draws three hearts, so a higher number wouldn't show.
 */
const CHANCES = 3;
/**
 * The explanation dialog also tells the player that the bird flies twice.
 */
const BIRDS = 2;
/** Ids of the texts after the first right road, after a wrong one, and after the last chance. */
const BLACK = { right: 20, wrong: 27, lost: 30 } as const;
/**
 * How far the player walks in at a fork: from x -560 to -360.
 */
const ENTERS = 200;
/**
 * Seconds. The flight and the number of dots in its trail both depend on it.
 */
const FLIGHT = 2;

/** The search for 雨烟: seven forks with three roads each. A flower marks the right one. */
export class vLoveGuyuyanBack4Dialog extends playlet<typeof prefab>() {
  override moveSpeed = 160;
  curRound = 1;
  /** The right road: 0, 1 or 2. */
  rightRoadIdx = 0;
  hp = CHANCES;
  /** Free hints from the bird. */
  birdCount = BIRDS;
  /**
   * True from the start of a flight until the bird has faded out, so that two flights can't
   * overlap.
   */
  bUsingBird = false;
  private bStatis = false;
  /**
   * True from a confirmed road until the player enters the next fork. It hides the signs and
   * blocks a second choice.
   */
  private bChoosing = false;
  private oldPos = { x: 0, y: 0 };
  private birdPos = { x: 0, y: 0 };

  protected override buildUi(): void {
    const { nodeRole, nodeBird } = this;
    this.castPlayer(nodeRole);
    this.cast(nodeBird, 'bird', 0.9).play('run');
    nodeBird.active = false;
    nodeBird.zIndex = 4000;
    this.oldPos = nodeRole.position;
    this.birdPos = nodeBird.position;
    this.letWalk(nodeRole, { left: -700, right: 700, top: 158, bottom: -176 });
    const isFree = () => !this.bInMove && !this.bChoosing;
    this.nearButtons = [
      { button: this.buttonPao1.node, target: this.nodeRoad1, when: isFree },
      { button: this.buttonPao2.node, target: this.nodeRoad2, when: isFree },
      { button: this.buttonPao3.node, target: this.nodeRoad3, when: isFree },
    ];
    // The flight bought with an ad starts from this message and not from the touch. Messages about
    // other ads are ignored.
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.useBird(true),
    });
    this.initRoundData();
    // The page may be gone by the time the explanation closes, hence the check before the player
    // walks in.
    game.mgrDirector.openDialog('vLoveGuyuyanBack4ExplainDialog', { fOnDialogClose: () => this.isValid && this.roleEnterFirst() });
    this.refreshAdBtn();
  }
  protected override motions(): Motions {
    return ['ty_run', 'ty_idle'];
  }

  // ——— arriving at a fork

  /** Place for a flower beside each road. */
  private get places(): Node[] {
    return [this.nodeFlowerPos1, this.nodeFlowerPos2, this.nodeFlowerPos3];
  }
  private get rightPlace(): Node {
    return this.places[this.rightRoadIdx]!;
  }
  /**
   * Draws a fork for the current `curRound` and `hp`, so both must be set before the call.
   */
  private initRoundData(): void {
    this.rightRoadIdx = random(0, 2);
    const flowers = [...this.nodeFlowers.children];
    for (const flower of flowers) flower.active = false;
    const right = this.rightPlace;
    // Two places remain for at most two flowers, so `shift` below can't run out.
    const wrong = this.places.filter((place) => place !== right);
    for (const flower of randomGotArrayDatas(flowers, 2)) {
      flower.active = true;
      // With road 2 right, a draw of flower1 and flower4 puts flower1 at road 2 and flower4 at
      // road 1. A draw of flower2 and flower5 fills roads 1 and 3, and the road without a flower
      // is right.
      flower.position = (flower.name === 'flower1' ? right : wrong.shift()!).position;
    }
    this.refreshHp();
    this.refreshBirdCount();
    this.refreshRound();
  }
  private roleEnterFirst(): void {
    this.enter('岔路...该选择那一条路呢？细心观察一下吧');
  }
  /**
   * Puts the player back at the start first, since he is standing at the road he chose.
   */
  private roleEnterWithResult(text: string): void {
    this.nodeRole.position = this.oldPos;
    this.enter(text);
  }
  private enter(text: string): void {
    this.setFree(false);
    this.bChoosing = false;
    this.look(this.nodeRole, 'right');
    this.act(this.lookRound(text));
  }
  private *lookRound(text: string): Script {
    const { nodeRole: he } = this;
    yield this.go(he, { x: he.x + ENTERS }, 1);
    yield this.say(he, text);
    this.setFree(true);
  }

  // ——— choosing a road

  onTouchButtonPao1(): void {
    this.selectRoad(0);
  }
  onTouchButtonPao2(): void {
    this.selectRoad(1);
  }
  onTouchButtonPao3(): void {
    this.selectRoad(2);
  }
  selectRoad(road: number): void {
    // Nothing is decided yet. The player may still refuse, so `bChoosing` is set only in `walkOn`.
    if (!this.bChoosing) game.mgrTip.alertPrompt2('提示', '确定要选择这条路吗？', '再想想', '确定', null, () => this.walkOn(road));
  }
  private walkOn(road: number): void {
    // Checked again, because the answer comes later than the touch: the page may have closed or
    // another choice may have been confirmed.
    if (!this.isValid || this.bChoosing) return;
    this.bChoosing = true;
    this.onMsgDreamRoleMoveEnd();
    if (road !== this.rightRoadIdx) this.walkWrong();
    else if (this.curRound === ROUNDS) this.leadOn(BLACK.right + ROUNDS - 1, 'vLoveGuyuyanBack5Dialog');
    else {
      // Taken before `curRound` goes up: round 1 gives text 20 and round 6 gives 25. Round 7 took
      // the branch above, with text 26.
      const blackId = BLACK.right + this.curRound - 1;
      this.curRound++;
      this.nextFork(blackId, '刚刚的选择是正确的，雨烟，我马上就来');
    }
  }
  private walkWrong(): void {
    this.hp--;
    if (this.hp > 0) {
      // `curRound` stays as it is, so the player repeats this round with a new road and new
      // flowers.
      this.nextFork(BLACK.wrong, '刚刚的选择不太对，我的机会不多了....');
      return;
    }
    // The last chance is gone, so birds, hearts and rounds start afresh. The birds come before
    // `refreshAdBtn`, which reads their count to switch the button back to free.
    this.birdCount = BIRDS;
    this.refreshAdBtn();
    this.hp = CHANCES;
    this.curRound = 1;
    this.nextFork(BLACK.lost, '又回到了起点,这次得仔细点...');
  }
  /** Builds the next fork while the screen is dark. */
  private nextFork(blackId: number, text: string): void {
    // `narrate` returns a beat, which is started here by hand with the player's entrance as its
    // continuation. No script has to wait for it.
    this.narrate(blackId)(() => this.roleEnterWithResult(text));
    this.initRoundData();
  }

  // ——— the hint

  onTouchButtonBird(): void {
    if (this.bUsingBird) return;
    // The visible ad tag decides whether this touch asks for an ad or takes a free bird.
    if (this.nodeAdTag.active) game.mgrAd.triggerAdEvent(VIDEO, {}, true);
    else this.useBird(false);
  }
  useBird(bAd: boolean): void {
    // A flight bought with an ad skips the count, which is 0 by then.
    if (this.bUsingBird || (!bAd && this.birdCount <= 0)) return;
    if (!bAd) this.birdCount--;
    // Follows the decrement, so the button turns to the ad right after the second free bird has
    // been taken.
    this.refreshAdBtn();
    this.refreshBirdCount();
    this.bUsingBird = true;
    const { nodeBird } = this;
    stopTweens(nodeBird);
    // The last flight left the bird at a road and faded out, so its place and opacity are restored
    // as well.
    Object.assign(nodeBird, { active: true, opacity: 255, position: this.birdPos });
    this.act(this.fly());
  }
  private *fly(): Script {
    const { nodeBird } = this;
    // Fixed at the start, so the bird keeps one goal for the whole flight.
    const goal = this.rightPlace;
    this.look(nodeBird, goal.x < nodeBird.x ? 'right' : 'left');
    this.leaveTrail();
    yield this.go(nodeBird, goal.position, FLIGHT);
    yield this.wait(2);
    yield this.fade(nodeBird, 0, 0.3);
    this.bUsingBird = false;
  }
  /** Leaves dots along the bird's way, so that it can be seen afterwards. */
  private leaveTrail(): void {
    const drop = (): void => {
      const { x, y, zIndex } = this.nodeBird;
      const dot = this.nodeRoot.addChild(picture('2d/ui/_common/singleColor', { width: 6, height: 6 }), zIndex - 1).setPosition(x, y);
      tween(dot).delay(2).to(0.4, { opacity: 0 }).removeSelf().start();
    };
    // Runs on the bird's child, while the flight moves the bird itself. floor(2 / 0.14) gives 14
    // drops, the last after about 1.96 seconds, just before the bird arrives.
    tween(this.nodeBird.children[0] as Node)
      .delay(0.14)
      .call(drop)
      .repeat(Math.floor(FLIGHT / 0.14))
      .start();
  }

  // ——— the display

  private refreshAdBtn(): void {
    const bFree = this.birdCount > 0;
    // Without a free bird or an available ad, the button keeps its former look, and `useBird`
    // refuses the touch because the count is 0.
    if (!bFree && !game.mgrAd.preCheckCanTriggerAdEvent(VIDEO)) return;
    this.nodeBirdCount.active = bFree;
    this.nodeAdTag.active = !bFree;
    if (bFree || this.bStatis) return;
    // The offer of the ad is reported once for this dialog, even if the button changes back and
    // forth.
    this.bStatis = true;
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  private refreshHp(): void {
    for (const [k, heart] of this.nodeHps.children.entries()) heart.active = k < this.hp;
  }
  private refreshBirdCount(): void {
    this.labelBirdCount.string = String(this.birdCount);
  }
  /** Shows the progress: the light in the window grows, and it gets dark. */
  private refreshRound(): void {
    const { curRound } = this;
    for (const [k, point] of this.nodePoints.children.entries()) point.active = k < curRound;
    this.progressBar.progress = curRound / ROUNDS;
    // Runs from 0 in round 1 to 1 in round 7. Round 4 gives 0.5: the dusk is half opaque and the
    // house has a scale of 0.7, between 0.45 and 0.95.
    const part = (curRound - 1) / (ROUNDS - 1);
    this.nodeDusk.opacity = 255 * part;
    this.nodeHouse.scale = 0.45 + 0.5 * part;
    // Goes over a copy, because destroying a picture can change the list of children.
    for (const found of [...this.nodeFind.children]) found.destroy();
    this.nodeFind.addChild(picture(`game/fork/find${curRound}`));
  }
}
