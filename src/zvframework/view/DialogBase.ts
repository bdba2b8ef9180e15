import { type AnimationClip, poser } from '@/engine/animationClip';
import { ASSET, type Asset, assets } from '@/engine/assets';
import { engine, FRAME } from '@/engine/engine';
import type { Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { Const } from '../Const';
import { type Game, game } from '../game';
import { LayerColor } from '../LayerColor';
import { MsgHandler } from '../MsgHandler';
import { Timer } from '../Timer';
import { registerTouchHandler } from '../touchHandler';
import { CLIP_CLOSE, CLIP_OPEN } from './dialogClips';
import { BELOW, catchLateKey, catchLateTap, catchSecondTap, cover, GOES_ON } from './lateTap';
import { ViewBase } from './ViewBase';

export interface DialogContext {
  /** Set by `openDialog`: the name under which the dialog can be found while it is open. */
  __viewName?: string;
  globalDialogzIndex?: number;
  bDisableInt?: boolean;
  /** Whether the dialog opens without its animation. */
  bImmediately?: boolean;
  /** Called once, when the dialog has closed, for whatever reason. */
  fOnDialogClose?(): void;
  /** The dialog from which the player has come, and to which they return. */
  cameFrom?: { view: string; context: object };
}

/** Milliseconds that a dialog waits for its pictures before it opens. */
const PICTURES_TIMEOUT_MS = 4000;
/** Seconds in which a finger may still be on its way to the close button of a dialog that is gone. */
const DISC_COVER_SECONDS = 2.5;
/** An area that no finger can reach. */
const NOWHERE: Rect = { x: 1e6, y: 1e6, width: 0, height: 0 };
const awaitsPicture = (node: Node): boolean => node.active && (node.getComponent(Sprite)?.isComing || node.children.some(awaitsPicture));

const SHADE = 0x3b2a6b;
/**
 * Returns the opacity of the violet shade behind a dialog. Views ask for that of a black shade, 0 to 255, and 60 % of it is enough. 255 stays,
 * because such a shade has to hide everything.
 */
const shadeOf = (opacity: number): number => (opacity >= 255 ? 255 : opacity * 0.6);

/** Base class of views above the world. An open dialog can be found by its name, and decides whether the game clock and the world go on. */
export class DialogBase<C extends object = object> extends ViewBase<C & DialogContext> {
  static override readonly kind = 'dialog';
  /** Open dialogs by name. */
  static CUR_VIEWS: Record<string, DialogBase> = {};
  /** `CUR_VIEWS` as a list, because everybody in the street uses it in each frame. */
  private static named: readonly DialogBase[] = [];
  /** All open dialogs, also several with the same name, in the order in which they were opened. */
  static opened: DialogBase[] = [];
  static readonly GOLBAL_DIALOG_NAME_DICT: Record<string, string> = {};
  static readonly ACTION_TAG_OPEN = 1;
  static readonly ACTION_TAG_CLOSE = 2;

  /** Whether the dialog covers the whole screen. World and HUD are hidden meanwhile. */
  bFullScreen = false;
  /** Whether the game clock goes on while this dialog is open. */
  bTimeLapse = false;
  /** Whether the clock stands still while this dialog is open, even if another open dialog lets it run. */
  protected readonly bHoldsClock: boolean = false;
  /**
   * Height of messages over this dialog, from the middle of the screen. For dialogs whose game they would cover in their usual place below the clock.
   * @piece screens
   */
  tipsAt?: number;
  /**
   * A part that must stay readable during a talk over this dialog: the answers are placed below it.
   * @piece screens
   */
  readsAbove?: Node;
  /** Whether other messages wait until this dialog is closed. */
  bReadAlone = false;
  /** Whether the game on this screen uses the space key. Only enter presses buttons there. */
  readonly bPlaysWithSpace: boolean = false;
  /** Name of the manager whose shift is worked in this dialog. `mgrShift` settles the shift, whatever closes the dialog. */
  keptBy?: keyof Game;
  /** Whether the dialog is closing. Handlers ignore touches then. */
  bClosing = false;
  bOpenCompleted = false;
  readonly DEFAULT_SHADOW_OPACITY = 220;
  readonly _viewName: string;
  layerShadow: LayerColor | null = null;
  private closed = false;
  /** Whether the dialog has an opening animation of its own, which begins with `onOpenDialogCompleted`. Such a dialog waits for its pictures too. */
  protected readonly bOpensItself: boolean = false;
  /** Whether the dialog is invisible because its pictures are still loading. */
  private bAwaits = false;

  constructor(context?: C & DialogContext) {
    super(context);
    this._viewName = this.context.__viewName ?? '';
    DialogBase.opened.push(this as unknown as DialogBase);
    if (this._viewName) DialogBase.publish(this._viewName, this as unknown as DialogBase);
  }

  private static publish(name: string, dialog: DialogBase | undefined): void {
    if (dialog) {
      DialogBase.CUR_VIEWS[name] = dialog;
      Reflect.set(globalThis, name, dialog);
    } else {
      delete DialogBase.CUR_VIEWS[name];
      Reflect.deleteProperty(globalThis, name);
    }
    DialogBase.named = Object.values(DialogBase.CUR_VIEWS);
  }

  /** The open dialog of this class: `vStoryDialog.instance`. */
  static get instance(): DialogBase | null {
    return DialogBase.opened.findLast((dialog) => dialog instanceof this) ?? null;
  }

  static get GLOBAL_DIALOG_COUNT(): number {
    return DialogBase.opened.length;
  }

  static hasDialogExists(): boolean {
    return DialogBase.GLOBAL_DIALOG_COUNT > 0;
  }
  static isDialogExist(): boolean {
    return DialogBase.named.length > 0;
  }
  /**
   * Returns a function that tells whether any dialog that `run` has opened is still open. It compares contexts, because a dialog that is still
   * loading is later replaced by another one with the same context.
   */
  static openedBy(run: () => void): () => boolean {
    const before = new Set(DialogBase.opened);
    run();
    const contexts = DialogBase.opened.flatMap((dialog) => (before.has(dialog) ? [] : dialog.context));
    return () => DialogBase.opened.some(({ context }) => contexts.includes(context));
  }
  static isFullScreen(): boolean {
    return DialogBase.named.some((dialog) => dialog.bFullScreen);
  }
  static isTimeLapse(): boolean {
    const { named } = DialogBase;
    return named.length === 0 || (named.some((dialog) => dialog.bTimeLapse) && !named.some((dialog) => dialog.bHoldsClock));
  }
  static clearViews(): void {
    DialogBase.CUR_VIEWS = {};
    DialogBase.named = [];
  }

  isShadowEnabled(): boolean {
    return true;
  }
  getShadowOpacity(): number {
    return this.DEFAULT_SHADOW_OPACITY;
  }
  isClickShadowClose(): boolean {
    return false;
  }
  playOpenDialogSound(): void {}
  _isFullscreenDialog(): boolean {
    return false;
  }
  onOpenDialogCompleted(): void {}
  /**
   * Hands over what was paid for and not yet given, when something else than the player closes the dialog.
   * @piece work
   */
  onForcedClose(): void {}

  /** `flag` closes at once, without the animation. */
  closeDialog(flag = false): void {
    if (this.bClosing && !(flag && !this.closed)) return;
    this.bClosing = true;
    if (flag || !this.nodeResource || this.bAwaits) {
      this.finishClosing();
      return;
    }
    stopTweens(this.nodeResource, DialogBase.ACTION_TAG_OPEN);
    this.playClip(CLIP_CLOSE, DialogBase.ACTION_TAG_CLOSE, () => {
      catchLateTap();
      this.coverDisc();
      this.finishClosing();
    });
  }

  /**
   * Closes the dialog with a message as soon as `isOn` is false, for instance when a festival ends at midnight.
   * @piece screens
   */
  leaveAfter(isOn: () => boolean, word: string): void {
    const look = () => {
      if (this.bClosing || isOn()) return;
      game.mgrTip.showMsgTip(word);
      this.closeDialog();
    };
    if (isOn()) Timer.callLoop(1, look, this);
  }
  /** Closes the dialog at once, without its animation. */
  doRealClose(): void {
    this.closeDialog(true);
  }

  /**
   * Replaces this dialog with another one of the same house, such as its shop. A player who leaves that one is back here, and not in the street.
   * @piece screens
   */
  stepTo(view: string, context: object = {}): void {
    if (this.bClosing) return;
    const { cameFrom, fOnDialogClose, ...here } = this.context;
    if (cameFrom?.view === view) this.stepBack();
    else {
      this.closeDialog();
      DialogBase.comeTo(view, { ...context, cameFrom: { view: this._viewName, context: here } });
    }
  }
  /** Closes the dialog and returns to the one from which the player has come. */
  private stepBack(): void {
    const { cameFrom } = this.context;
    this.closeDialog();
    if (cameFrom) DialogBase.comeTo(cameFrom.view, { ...cameFrom.context });
  }
  /** Opens a view, unless it is still open below. */
  private static comeTo(view: string, context: object): void {
    if (!DialogBase.CUR_VIEWS[view]) game.mgrDirector.openNamed(view, context);
  }

  /** Called by the close buttons and back arrows of all dialogs. */
  onTouchButtonClose(): void {
    if (!this.bClosing) this.stepBack();
  }
  onTouchButtonBack(): void {
    this.onTouchButtonClose();
  }

  onTouchLayerShadow(touch: Touch): void {
    if (!touch.isClick()) return;
    if (!this.bOpenCompleted || !this.isClickShadowClose()) {
      // The tap may be meant for something that lies there below the shade.
      MsgHandler.sendMsg('MSG_TAP_BESIDE', touch.getLocation());
      return;
    }
    MsgHandler.sendMsg('MSG_GUIDE_POINT', { id: 'DialogBase.shadow.click' });
    this.closeDialog();
  }

  protected override onLoad(): void {
    if (this.isShadowEnabled()) this.addShadow();
    super.onLoad();
  }

  protected override joinScreen(): void {
    super.joinScreen();
    this.playOpenDialogSound();
    // Opens the dialog after the view has filled its parts.
    this.waitLoadingFinished(() => this.whenPainted(() => this.playOpening()));
    MsgHandler.sendMsg('MSG_DIALOG_ONLOAD', {
      viewName: this._viewName,
      dialog: this,
      customUuid: this._customUuid,
      zIndex: this.context.globalDialogzIndex ?? Const.GLOBAL_ORDER_DIALOG,
      bDisableInt: this.context.bDisableInt,
    });
  }

  /**
   * Called if the dialog can't be loaded, because the network is gone or the game was updated after this page was opened. An empty shade would block
   * the player for ever.
   */
  protected override onMissing(error: Error): void {
    super.onMissing(error);
    game.mgrTip?.showMsgTip('这一页没取来，刷新一下再试');
    this.closeDialog(true);
  }

  protected override onDestroy(): void {
    this.leaveRegistry();
    engine.offTarget(this);
    super.onDestroy();
  }

  /**
   * Opens the dialog when its pictures have loaded: on a slow line the texts would appear without their background. Outside a browser nothing waits.
   */
  private whenPainted(open: () => void): void {
    const root: Node = this.nodeResource!;
    const until = platform.ticks() + PICTURES_TIMEOUT_MS;
    const isReady = () => !awaitsPicture(root) || platform.ticks() >= until;
    if (!platform.isBrowser || this.bClosing || (this.context.bImmediately && !this.bOpensItself) || root === this || isReady()) {
      open();
      return;
    }
    this.bAwaits = true;
    const { clip } = root;
    root.opacity = 0;
    // Nobody should press a button that can't be seen yet.
    root.clip = NOWHERE;
    const stop = engine.on(
      FRAME.beforeDraw,
      () => {
        if (!isReady()) return;
        stop();
        this.bAwaits = false;
        root.opacity = 255;
        root.clip = clip;
        open();
      },
      this,
    );
  }

  private playOpening(): void {
    if (this.bClosing) return;
    catchSecondTap(this);
    const opened = () => {
      this.bOpenCompleted = true;
      this.onOpenDialogCompleted();
    };
    if (this.context.bImmediately) opened();
    else this.playClip(CLIP_OPEN, DialogBase.ACTION_TAG_OPEN, opened);
  }

  /**
   * Stops taps on the close button of a dialog that has closed, because a finger may still be on its way there. If the dialog has closed by itself,
   * the street is covered longer, but not other dialogs, which have a button of their own there.
   */
  private coverDisc(): void {
    const { node } = (this as { buttonClose?: { node?: Node } }).buttonClose ?? {};
    if (!node?.isValid || !node.activeInHierarchy) return;
    cover(node.worldBounds, GOES_ON);
    if (!node.hitTest(engine.touches.lastPlace)) cover(node.worldBounds, DISC_COVER_SECONDS, BELOW);
  }
  private finishClosing(): void {
    if (this.closed) return;
    this.closed = true;
    catchLateKey();
    this.leaveRegistry();
    const { fOnDialogClose } = this.context;
    this.destroy();
    fOnDialogClose?.();
    MsgHandler.sendMsg('MSG_DIALOG_CLOSE', { viewName: this._viewName, dialog: this, customUuid: this._customUuid });
  }

  /**
   * Removes the dialog from the lists of open ones. Its name goes to an older dialog of the same name that is still open, so that a game that pauses
   * for it stays paused.
   */
  private leaveRegistry(): void {
    const self = this as unknown as DialogBase;
    DialogBase.opened = DialogBase.opened.filter((dialog) => dialog !== self);
    if (!this._viewName || DialogBase.CUR_VIEWS[this._viewName] !== self) return;
    DialogBase.publish(
      this._viewName,
      DialogBase.opened.findLast(({ _viewName }) => _viewName === this._viewName),
    );
  }

  private addShadow(): void {
    const shadow = new LayerColor(SHADE, shadeOf(this.getShadowOpacity()));
    const cover = () => shadow.setContentSize(engine.width + 4, engine.height + 4);
    cover();
    engine.on(FRAME.resize, cover, this);
    engine.on(
      FRAME.beforeDraw,
      () => {
        shadow.opacity = this.bFullScreen ? 0 : 255;
      },
      this,
    );
    registerTouchHandler(shadow, (touch) => this.onTouchLayerShadow(touch));
    this.layerShadow = this.addChild(shadow, -1);
  }

  private playClip(path: string, tag: number, done: () => void): void {
    const clip = assets.cached<Asset<AnimationClip>>(path, ASSET.clip)?.data;
    const root: Node | null = this.nodeResource;
    if (!clip || !root || root === this) {
      done();
      return;
    }
    const pose = poser(clip, root);
    pose(0);
    tween(root)
      .withTag(tag)
      .over(clip.duration, (part) => pose(part * clip.duration))
      .call(done)
      .start();
  }
}
