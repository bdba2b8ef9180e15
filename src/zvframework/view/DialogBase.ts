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
  /** Stands there at once, without its opening animation. */
  bImmediately?: boolean;
  /** Called once, when the dialog has closed, for whatever reason. */
  fOnDialogClose?(): void;
  /** Where the player stepped here from, and where he is again when he leaves. */
  cameFrom?: { view: string; context: object };
}

/** How long a dialog that opens waits for its pictures, in milliseconds. */
const PICTURES = 4000;
/** Seconds in which a finger may be on its way to a close disc that is gone with its dialog. */
const REACHES = 2.5;
/** No finger gets there. */
const NOWHERE: Rect = { x: 1e6, y: 1e6, width: 0, height: 0 };
const awaitsPicture = (node: Node): boolean => node.active && (node.getComponent(Sprite)?.isComing || node.children.some(awaitsPicture));

const SHADE = 0x3b2a6b;
/** Views give shadows as black of 220 of 255; in violet, half as dense, they look as dark. Only a full one hides everything. */
const shadeOf = (opacity: number): number => (opacity >= 255 ? 255 : opacity * 0.6);

/** A view above the world. While it is open it is known by name, and the game clock and the world ask it what may go on. */
export class DialogBase<C extends object = object> extends ViewBase<C & DialogContext> {
  static override readonly kind = 'dialog';
  /** Open dialogs by name. */
  static CUR_VIEWS: Record<string, DialogBase> = {};
  /** `CUR_VIEWS` as a list: everybody in the street looks at it in each frame. */
  private static named: readonly DialogBase[] = [];
  /** All of them, also several of one name, in the order in which they were opened. */
  static opened: DialogBase[] = [];
  static readonly GOLBAL_DIALOG_NAME_DICT: Record<string, string> = {};
  static readonly ACTION_TAG_OPEN = 1;
  static readonly ACTION_TAG_CLOSE = 2;

  /** Covers the whole screen: world and HUD are hidden meanwhile. */
  bFullScreen = false;
  /** The game clock may run while this dialog is open. */
  bTimeLapse = false;
  /** It stands all the same while this one is read, whatever lies below. */
  protected readonly bHoldsClock: boolean = false;
  /**
   * How high messages stand over this dialog, from the middle of the screen, where below the clock they would cover what is played.
   * @piece screens
   */
  tipsAt?: number;
  /**
   * What has to be read while one answers somebody over this dialog: the answers of a story stay below it.
   * @piece screens
   */
  readsAbove?: Node;
  /** What is said in passing waits until it has been read and closed. */
  bReadAlone = false;
  /** Whether the game on this screen uses the space key. Only enter presses buttons there. */
  readonly bPlaysWithSpace: boolean = false;
  /** The manager that keeps the shift that is worked here, as in `mgrShift`: whatever closes the dialog, the shift is settled. */
  keptBy?: keyof Game;
  /** While it closes, handlers ignore what is touched. */
  bClosing = false;
  bOpenCompleted = false;
  readonly DEFAULT_SHADOW_OPACITY = 220;
  readonly _viewName: string;
  layerShadow: LayerColor | null = null;
  private closed = false;
  /** Has an opening of its own, which begins with `onOpenDialogCompleted`, and waits for its pictures all the same. */
  protected readonly bOpensItself: boolean = false;
  /** Unseen, until its pictures have come. */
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

  /** The open one of this class: `vStoryDialog.instance`. */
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
  /** Answers whether any of the dialogs that `run` has opened is still there. One whose class is on its way gives its place, and its context, to another. */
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
   * Hands over what is paid for and not yet given, when the day or another screen closes the dialog, and not the player.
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
   * Closes with a word as soon as what it shows is over: a festival's last midnight comes while one looks, too.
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
  /** At once, without its animation. */
  doRealClose(): void {
    this.closeDialog(true);
  }

  /**
   * Gives way to another screen of the same house, such as its shop. Whoever leaves that one is back here, and not in the street.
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
  /** As the player does it. */
  private stepBack(): void {
    const { cameFrom } = this.context;
    this.closeDialog();
    if (cameFrom) DialogBase.comeTo(cameFrom.view, { ...cameFrom.context });
  }
  /** It may still be open below. */
  private static comeTo(view: string, context: object): void {
    if (!DialogBase.CUR_VIEWS[view]) game.mgrDirector.openNamed(view, context);
  }

  /** Close discs and back arrows of all dialogs. */
  onTouchButtonClose(): void {
    if (!this.bClosing) this.stepBack();
  }
  onTouchButtonBack(): void {
    this.onTouchButtonClose();
  }

  onTouchLayerShadow(touch: Touch): void {
    if (!touch.isClick()) return;
    if (!this.bOpenCompleted || !this.isClickShadowClose()) {
      // It may mean what lies there below the shade.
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
    // After the view has filled its parts.
    this.waitLoadingFinished(() => this.whenPainted(() => this.playOpening()));
    MsgHandler.sendMsg('MSG_DIALOG_ONLOAD', {
      viewName: this._viewName,
      dialog: this,
      customUuid: this._customUuid,
      zIndex: this.context.globalDialogzIndex ?? Const.GLOBAL_ORDER_DIALOG,
      bDisableInt: this.context.bDisableInt,
    });
  }

  /** The network is gone, or the game has been renewed since this page was opened. A shade without anything on it would hold the player for ever. */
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

  /** On a slow line its words would hang in the air. Where nobody looks on, nobody waits. */
  private whenPainted(open: () => void): void {
    const root: Node = this.nodeResource!;
    const until = platform.ticks() + PICTURES;
    const isReady = () => !awaitsPicture(root) || platform.ticks() >= until;
    if (!platform.isBrowser || this.bClosing || (this.context.bImmediately && !this.bOpensItself) || root === this || isReady()) {
      open();
      return;
    }
    this.bAwaits = true;
    const { clip } = root;
    root.opacity = 0;
    // Nobody buys by a button that he can't see.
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

  /** A finger on its way to the close disc of what has closed by itself means nothing in the street either; another dialog has a disc of its own. */
  private coverDisc(): void {
    const { node } = (this as { buttonClose?: { node?: Node } }).buttonClose ?? {};
    if (!node?.isValid || !node.activeInHierarchy) return;
    cover(node.worldBounds, GOES_ON);
    if (!node.hitTest(engine.touches.lastPlace)) cover(node.worldBounds, REACHES, BELOW);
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

  /** Hands its name on to an older dialog of the same name that is still open, so that a game that pauses for it goes on pausing. */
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
