import { ASSET, type Asset, assets } from '@/engine/assets';
import { Camera } from '@/engine/camera';
import { engine, FRAME } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import type { Touch } from '@/engine/touch';
import { runSteps, type Step, step } from '@/world/clock/runSteps';
import { ComRocker } from '@/world/control/ComRocker';
import { GameController } from '@/world/control/GameController';
import { picturesRound } from '@/world/control/picturesRound';
import { roleStart } from '@/world/role/roleStart';
import { game } from '@/zvframework/game';
import { lend } from '@/zvframework/lend';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Preload } from '@/zvframework/mgrDirector';
import { Timer } from '@/zvframework/Timer';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { scene } from '@/zvframework/view/view';
import { CROWD, firstSight } from '../firstSight';
import { frame } from '../frame';
import { LateTaps } from '../LateTaps';
import { Prompts } from '../prompts';
import type prefab from './vGameScene.prefab';

/** Seconds until later files are fetched: then a newcomer has found their feet, and the line is free. */
const LATER_FILES_DELAY = 40;
/** Map units above a person's feet at which a tap means that person. */
const PERSON_TAP_HEIGHT = 30;

/** Given at once while the testers' switch is on: two contacts, and the job in the subway. */
const quickStart: readonly Step[] = [step('mgrPlot', 'addWechat', 4), step('mgrPlot', 'addWechat', 11), step('mgrSubway', 'douyinGet')];

/**
 * The screen on which the game is played: the town, and over it the HUD. That is an ordinary view, `vHud`, made here with `{ scene }` as its context
 * and put into `nodeUI`. `frame.ts` says what happens in each frame.
 */
export abstract class WorldScene extends scene<typeof prefab>() {
  gameController!: GameController;
  camera!: Camera;
  private crowd: Asset | null = null;
  private lateTaps!: LateTaps;
  /** What a tap asked for while the phone rang, and on which day. */
  private afterCall: { lift(): void; day: number } | undefined;
  /** Whether there is a joystick. The HUD takes it away where the player can't walk. */
  bSteering = true;

  /** Sets `ins` of the life's own scene, by which dialogs reach the HUD. */
  protected abstract publish(on: boolean): void;

  /** Loads what is seen at once, so that the town is there when the curtain lifts. */
  override _getPreloadRess(): Preload[] {
    return [...picturesRound(roleStart()), ...firstSight];
  }

  override onResourceLoaded(): void {
    game.mgrDirector.fillBehindCurtain(this, this.fill());
  }

  private *fill(): Generator<void> {
    this.publish(true);
    lend(this, () => game.mgrDay, ['bInLight', 'bCuring', 'startMorning', 'cure', 'updateMainTask']);
    this.crowd = assets.cached(CROWD, ASSET.spriteFrame)?.addRef() ?? null;
    MsgHandler.registerListeners(this, {
      MSG_HIDE_GAME_UI: this.onMsgHideUi,
      MSG_SHOW_GAME_UI: this.onMsgShowUi,
      MSG_TAP_BESIDE: this.onTapBeside,
    });
    yield* this.loadMap();
    this.registerTouch();
    // A life that was closed in the hospital goes on there: the HUD opens it, once.
    game.mgrDay.bCuring = false;
    yield;
    game.mgrDay.startMorning();
    yield;
    this.nodeUI.addChild(game.mgrDirector.createView('vHud', { scene: this }));
    yield;
    engine.on(FRAME.hide, () => game.mgrRecord.forceRecord(), this);
    game.mgrPhone.playCurMusic();
    game.mgrRank.tryAlertPropagatePage();
    if (game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1) runSteps('the quick start', quickStart);
    game.mgrOpening.tryStart();
    this.loopTipDialog();
    Timer.callLater(LATER_FILES_DELAY, () => assets.fetchLater(), this);
    // The first save takes ten times as long as the next ones, because the packer has to warm up. So it is made now.
    if (!platform.isBrowser) return;
    yield;
    game.mgrRecord.forceRecord();
  }

  /** Shows one by one what asks for the player's attention. */
  loopTipDialog(): void {
    const prompts = new Prompts();
    Timer.callLoop(1, () => prompts.tick(), this);
  }

  private *loadMap(): Generator<void> {
    this.camera = this.nodeCammera.addComponent(Camera);
    this.camera.content = this.nodeRoot;
    this.gameController = this.nodeRoot.addComponent(GameController);
    this.gameController.camera = this.camera;
    yield* this.gameController.build();
    // Tells the save point on which the player stands that they were put there, and have saved already.
    MsgHandler.sendMsg('MSG_FLY_TO_SAVE_POINT');
  }

  /** Listens for taps on the map and for the joystick. */
  private registerTouch(): void {
    this.nodeTouch.setContentSize(4 * engine.width, 4 * engine.height);
    registerTouchHandler(this.nodeTouch, (touch) => this.onTouchMap(touch), true);
    const { nodeTouch, nodeRoot, noderockeClickRange, nodeUI } = this;
    this.lateTaps = new LateTaps([nodeTouch, nodeRoot, noderockeClickRange, nodeUI]).joinBelow(noderockeClickRange);
    const rocker = this.noderockeClickRange.addComponent(ComRocker);
    Object.assign(rocker, {
      bar: this.nodeRockerBar,
      bg: this.nodeRockerBg,
      checkArena: this.noderockeClickRange,
      msgMove: 'MSG_MAIN_ROLE_MOVE',
      msgEnd: 'MSG_MAIN_ROLE_MOVE_END',
      // A tap beside the joystick means the town. One on the joystick does so only if somebody stands below it.
      onTap: (at: Point) => {
        if (!this.nodeRockerBg.hitTest(at) || this.gameController.isSomebodyAt(this.camera.toContent(at))) this.onTapMap(at);
      },
    });
    game.mgrHud.stick = this.nodeRockerBg;
    game.mgrGuide.registerGuideNode('vGameScene.nodeRocker', this.nodeRockerBg);
  }

  private onTouchMap(touch: Touch): void {
    if (touch.isClick()) this.onTapMap(touch.getLocation());
  }
  /**
   * Carries out a tap that was meant for the street just as a dialog came up: the player goes to that step, person or door when the dialog has
   * closed.
   */
  private onTapBeside(at: Point): void {
    if (!this.lateTaps.isMeantBelow()) return;
    const { screen, nearest } = game.mgrHud;
    const place = this.camera.toContent(at);
    if (screen?.leadsFrom(at)) {
      const lift = engine.touches.pressIn(this, at);
      // Nothing may open over a phone call.
      if (DialogBase.CUR_VIEWS.vMobileDialog) this.afterCall = { lift, day: game.mgrGameTimer.getCurDayIndex() };
      else lift();
    } else if (screen?.isAtAction(at)) nearest && this.gameController.touchMap({ x: nearest.x, y: nearest.y + PERSON_TAP_HEIGHT });
    else if (this.gameController.isSomebodyAt(place)) this.gameController.touchMap(place);
  }
  private onTapMap(at: Point): void {
    // The finger may have come down before something opened over the street.
    if (DialogBase.hasDialogExists() || game.mgrCar.isDriving()) return;
    if (game.mgrPerform.isPerforming()) {
      game.mgrPerform.goOn();
      return;
    }
    // Taps from beside the joystick don't pass through `lateTaps`.
    if (this.lateTaps.bDeaf) return;
    // A tap that comes before the large button, which appears on arrival, must not lead elsewhere.
    if (this.gameController.role?.isLed && game.mgrHud.screen?.isAtAction(at)) return;
    const place = this.camera.toContent(at);
    // A tap just beside a button meant that button, or somebody who stands there, but no way.
    if (game.mgrHud.screen?.hasMissed(at) && !this.gameController.isSomebodyAt(place)) {
      if (game.mgrHud.screen.isAtAction(at)) game.mgrHud.goBack();
      return;
    }
    this.gameController.touchMap(place);
    game.mgrGuide.trySendMsg('operateRocker');
  }

  override update(dt: number): void {
    const step = Math.min(dt, LONGEST_FRAME);
    game.mgrGameTimer.addServerTime(step);
    if (this.gameController) for (const part of frame) part(this, step);
    this.lateTaps?.update(this.gameController.role?.isLed === true);
    this.liftFinger();
  }
  /** Carries out what a tap asked for while the phone rang, unless a new day has begun since. */
  private liftFinger(): void {
    const { afterCall } = this;
    if (!afterCall || this.lateTaps.bCovered) return;
    this.afterCall = undefined;
    if (afterCall.day === game.mgrGameTimer.getCurDayIndex()) afterCall.lift();
  }

  onMsgHideUi(): void {
    this.showUi(false);
  }
  onMsgShowUi(): void {
    this.showUi(true);
  }
  private showUi(on: boolean): void {
    for (const node of [this.nodeUI, this.noderockeClickRange] as Node[]) node.opacity = on ? 255 : 0;
  }

  protected override onDestroy(): void {
    engine.offTarget(this);
    this.crowd?.decRef();
    this.publish(false);
    super.onDestroy();
  }
}
