import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import type { Figure } from '@/kit/figure';
import { lookLike } from '@/kit/words';
import { addPlayer } from '@/world/role/addPlayer';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import type { Spine } from '@/zvframework/Spine';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import { OUTCOME } from '../rows';
import type prefab from './vDragonBoatDialog.prefab';
import type { vDragonBoatItem } from './vDragonBoatItem';

const VIDEO = AD_EVENT_DB_ID.kvideo_dragon_boat_paddle;
const PADDLE = ItemConst.ITEM_ID_PADDLE;
const SIZE = 0.62;
/** `BANK`, `WATER`, `SKY`: length after which each strip repeats. `FAR`, `FARTHEST`: speed of bank and sky compared with the water. */
const [BANK, WATER, SKY] = [1064, 512, 1440];
const [FAR, FARTHEST] = [0.4, 0.04];
/** Speed of the water while the boat drifts, in design units a second. */
const DRIFT_SPEED = 36;
/** Speed of the water while the boat is rowed, in design units a second. */
const ROWING_SPEED = 620;
const ROWING_SECONDS = 2.4;
const [ASHORE, ALONGSIDE] = [-800, 70];
/** Where the pet sits if the little sister isn't aboard: in front, near the zongzi. */
const BOW = 66;
/** How far the boat is seen to jump after an event, back or forward. */
const JOLT = 100;

const smooth = (boat: Figure): void => {
  boat.mix('longzou_walk1', 'longzou_walk2', 0.2);
  boat.mix('longzou_walk2', 'longzou_walk1', 0.2);
};

/** The river of the race: the player rows, takes gifts, and answers neighbours. */
export class vDragonBoatDialog extends dialog<typeof prefab>() {
  bgDis = 0;
  timeFastMove = 0;
  bEventIng = false;
  eventSpine: Node | null = null;
  curEventId = 0;
  private role: Spine | null = null;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    game.mgrDragonBoat.tryRefreshDay();
    this.init();
    MsgHandler.registerListeners(this, { MSG_DRAGON_BOAT_TAKE_REWARD: this.refreshWay, MSG_AD_EVENT_SUCCESSD: this.onVideo });
    Timer.callLoop(0.5, () => this.refreshPaddles(), this);
    this.leaveAfter(() => game.mgrDragonBoat.isOpen(), '比赛收船了。没领的礼，明早送到');
    const paddles = game.mgrDragonBoat.takeLoginReward();
    if (paddles > 0) game.mgrTip.addGotItemTip(PADDLE, paddles);
  }
  private init(): void {
    this.seatCrew();
    const { activityDesc, timeStart, timeEnd, adRewardPaddleCount } = game.mgrDragonBoat.config;
    this.labelActivityDesc.string = activityDesc;
    this.labelActivityTime.string = `活动时间：${timeStart.slice(1, 3).join('.')}-${timeEnd.slice(1, 3).join('.')}`;
    this.labelAd.string = `免费${adRewardPaddleCount}个船桨`;
    this.spritePaddle.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(PADDLE)!.icon);
    CustomTween.rotateForever(this.nodeBgMakeZongzi, 9);
    CustomTween.scaleForever(this.nodeBtnEventTag, 0.4, 0.14);

    this.nodeList.setCells('vDragonBoatItem', (cell: vDragonBoatItem, id: number) => {
      cell.context.fOnClick = (clicked) => this.onClickReward(clicked);
      cell.fillData(id);
    });
    this.nodeList.setDatas(this.ids());
    Timer.callLater(0.2, () => this.doListScroll(), this);
    this.refreshPaddles();
    this.refreshAd();
    this.refreshWay();
    this.nodeEventBoat.active = false;
    this.tryTrigEvent();
  }
  private seatCrew(): void {
    const role = addPlayer(this.nodeSpineRole, SIZE);
    role.scaleX = -role.scaleX;
    role.trySetMix('longzhou_walk1', 'longzhou_walk2', 0.2);
    role.trySetMix('longzhou_walk2', 'longzhou_walk1', 0.2);
    this.role = role;
    this.paddle(false);
    smooth(this.figureBoat);
    const petId = game.mgrNewPet.getFollowPetId();
    // The cat of the pier takes the seat if no pet follows the player.
    if (petId) this.figurePet.show(cfg.get_pet_db(petId)!.spine, 'happy', game.mgrNewPet.getPetSkin(petId));
    else this.figurePet.show('cat', 'happy');
    if (game.mgrHouseBuy.isFamilyInTown() && game.mgrHouseBuy.isSisterComed()) this.figureFriend.show('NPCSister', 'sit_happy');
    else this.figurePet.node.x = BOW;
  }
  private paddle(bHard: boolean): void {
    const n = bHard ? 2 : 1;
    this.role?.play(`longzhou_walk${n}`);
    this.figureBoat.show('longzhou', `longzou_walk${n}`);
  }

  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded()) return;
    if (this.timeFastMove > 0) {
      this.timeFastMove -= dt;
      if (this.timeFastMove <= 0) this.paddle(false);
    }
    this.bgDis += dt * (this.timeFastMove > 0 ? ROWING_SPEED : DRIFT_SPEED);
    this.nodeWater.x = -(this.bgDis % WATER);
    this.nodeBank.x = -((FAR * this.bgDis) % BANK);
    this.nodeSky.x = -((FARTHEST * this.bgDis) % SKY);
  }
  doEnterFastMove(): void {
    if (this.timeFastMove <= 0) this.paddle(true);
    this.timeFastMove = ROWING_SECONDS;
    game.mgrSound.play(SOUND.splash);
  }

  // ——— rewards along the way

  private ids(): number[] {
    return Object.values(cfg.get_dragon_boat_reward_db_map()).map(({ id }) => id);
  }
  private refreshWay(): void {
    this.labelBoatDis.string = `${game.mgrDragonBoat.getBoatDis()} 尺`;
    this.buttonOneKeyTake.node.active = this.ids().some((id) => game.mgrDragonBoat.canTakeReward(id, true));
    this.nodeList.refreshActiveCells();
  }
  /** Scrolls to the first gift that can be taken, else to the next one. */
  doListScroll(): void {
    const { mgrDragonBoat: boat } = game;
    const goal = this.ids().find((id) => boat.canTakeReward(id)) ?? this.ids().find((id) => !boat.isTakedReward(id));
    if (goal !== undefined) this.nodeList.scrollToData(goal);
  }
  private onClickReward(id: number): void {
    if (this.bClosing || game.mgrDragonBoat.doTakeReward(id)) return;
    game.mgrDirector.openDialog('vDragonBoatRewardDetailDialog', { id });
  }
  onTouchButtonOneKeyTake(): void {
    if (this.bClosing) return;
    for (const id of this.ids()) game.mgrDragonBoat.doTakeReward(id, true, true);
    this.refreshWay();
  }

  // ——— rowing

  private refreshPaddles(): void {
    this.labelCountPaddle.string = `×${game.mgrBag.getItemAmount(PADDLE)}`;
    lookLike(this.buttonUse, game.mgrBag.getItemAmount(PADDLE) > 0 ? 'main' : 'off');
  }
  onTouchButtonUse(): void {
    if (this.bClosing) return;
    const { mgrBag, mgrDragonBoat, mgrTip } = game;
    const held = mgrBag.getItemAmount(PADDLE);
    if (held <= 0) {
      mgrTip.showMsgTip('暂无船桨');
      return;
    }
    const moved = mgrDragonBoat.doUsePaddleToMoveBoat(held);
    if (moved > 0) this.throwPaddle(moved);
    else if (mgrDragonBoat.isAtEnd()) mgrTip.showMsgTip('已经划到终点了!');
    this.refreshPaddles();
  }
  /** Lets a paddle fly into the boat, which then moves on. */
  private throwPaddle(moved: number): void {
    const flying = this.nodeRoot.addChild(picture(cfg.get_item_template_db(PADDLE)!.icon, { width: 56, height: 56 }), 10);
    flying.setPosition(this.nodePaddle.x, this.nodePaddle.y);
    tween(flying).to(0.3, { scale: 0.8 }).start();
    tween(flying)
      .jump(0.5, { x: this.nodeRoleBoat.x, y: this.nodeRoleBoat.y + 50 }, 100)
      .call(() => {
        game.mgrTip.showMsgTip(`移动${moved}尺`);
        flying.destroy();
        this.doEnterFastMove();
        this.refreshWay();
        this.doListScroll();
        this.tryTrigEvent();
      })
      .start();
  }
  onTouchButtonMakeZongzi(): void {
    if (!this.bClosing) game.mgrDirector.openDialog('vMakeFoodDialog');
  }

  // ——— neighbours

  /** Lets the next neighbour come. The last one doesn't come a second time, even if still next in the list. */
  tryTrigEvent(): void {
    const id = game.mgrDragonBoat.getCurCanTrigEventId();
    if (this.bEventIng || id <= 0 || id === this.curEventId) return;
    const { spineId, spineAnim, boat, says, choices } = cfg.get_dragon_boat_event_db(id)!;
    this.curEventId = id;
    this.bEventIng = true;
    this.figureEvent.show(spineId, spineAnim);
    this.eventSpine = this.figureEvent.node;
    this.figureEventBoat.show(boat, 'longzou_walk2');
    smooth(this.figureEventBoat);
    this.labelSays.string = says;
    [this.labelChoice1.string, this.labelChoice2.string] = choices;
    this.showQuestion(true);
    this.nodeEventBoat.active = true;
    this.nodeEventBoat.x = ASHORE;
    stopTweens(this.nodeEventBoat);
    tween(this.nodeEventBoat)
      .to(1, { x: ALONGSIDE })
      .call(() => this.figureEventBoat.show(boat, 'longzou_walk1'))
      .start();
  }
  private showQuestion(bShown: boolean): void {
    this.buttonEvent.node.active = bShown;
    this.nodeChoices.active = bShown;
  }
  /** A tap on the question makes both answers jump, because the neighbour waits for one. */
  onTouchButtonEvent(): void {
    for (const { node } of [this.buttonChoice1, this.buttonChoice2]) CustomTween.callOut(node);
  }
  onTouchButtonChoice1(): void {
    this.doEventSelect(1);
  }
  onTouchButtonChoice2(): void {
    this.doEventSelect(2);
  }
  doEventSelect(choice: 1 | 2): void {
    if (this.bClosing || !this.bEventIng) return;
    const row = cfg.get_dragon_boat_event_db(this.curEventId)!;
    const outcome = game.mgrDragonBoat.doTrigEvent(this.curEventId, choice);
    if (outcome === 0) return;
    this.showQuestion(false);
    const told = row[`typeDesc${outcome}`][choice - 1]!;
    const over = () => this.isValid && this.doEventOver();
    if (outcome === OUTCOME.items) {
      game.mgrDirector.openDialog('vDragonBoatEventTakeDialog', { desc: told, items: row[`typeParam1_${choice}`], fOnCb: over });
      return;
    }
    if (outcome === OUTCOME.nothing) {
      game.mgrTip.alertPrompt('事件', told, '确定', over);
      return;
    }
    this.refreshWay();
    const bBack = outcome === OUTCOME.back;
    const [[chi] = [0]] = bBack ? row[`typeParam2_${choice}`] : row[`typeParam4_${choice}`];
    game.mgrTip.alertPrompt('事件', told, '确定', () => {
      if (!this.isValid) return;
      game.mgrTip.showMsgTip(`${bBack ? '倒退' : '前进'}${chi}尺`);
      this.jolt(bBack ? -JOLT : JOLT);
      this.doEventOver();
    });
  }
  private jolt(x: number): void {
    stopTweens(this.nodeRoleBoat);
    tween(this.nodeRoleBoat).delay(0.2).to(0.5, { x }).delay(0.3).to(0.5, { x: 0 }).start();
  }
  doEventOver(): void {
    this.bEventIng = false;
    this.nodeEventBoat.active = false;
    this.tryTrigEvent();
  }

  // ——— a video

  private refreshAd(): void {
    const { mgrAd, mgrDragonBoat, mgrSdk } = game;
    const { adLimitCount } = mgrDragonBoat.config;
    this.labelAdLeft.string = `剩余次数：${Math.max(adLimitCount - mgrDragonBoat.getLookedAdCount(), 0)}/${adLimitCount}`;
    const bOffered = mgrAd.preCheckAdNoCd(VIDEO);
    this.buttonAd.node.active = bOffered;
    if (bOffered && mgrDragonBoat.canLookAd()) mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  onTouchButtonAd(): void {
    if (this.bClosing) return;
    if (game.mgrDragonBoat.canLookAd()) game.mgrAd.triggerAdEvent(VIDEO, {}, true);
    else game.mgrTip.showMsgTip('今天的免费船桨领完了!');
  }
  private onVideo({ adEventId }: VideoSeen): void {
    if (adEventId !== VIDEO) return;
    game.mgrDragonBoat.payForAd();
    this.refreshPaddles();
    this.refreshAd();
  }
}
