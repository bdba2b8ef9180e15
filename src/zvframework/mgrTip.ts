import type { PortraitFace } from '#art/people/portraits';
import { CLIP_EVENT } from '@/engine/animator';
import type { SpriteFrame } from '@/engine/assets';
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween, tweensOf } from '@/engine/tween';
import type { SpeakerLook } from '@/kit/SpeakingPortrait';
import { Const } from './Const';
import { game } from './game';
import { Manager } from './Manager';
import { MsgHandler } from './MsgHandler';
import { streak } from './smallEffects';
import { Timer } from './Timer';
import { random } from './tools/random';
import { DialogBase, type DialogContext } from './view/DialogBase';
import type { ViewBase } from './view/ViewBase';

interface MsgTip {
  text: string;
  /** Position in design units, from the lower left corner. Without it the text appears below the clock. */
  startPosition?: Point;
  color?: number | undefined;
  outlineColor?: number | undefined;
  deltaY?: number | undefined;
  /** Whether the text waits until all dialogs are closed and no scene plays. */
  bInPassing?: true;
  /** Whether the text still matters when its turn comes. */
  isNews?(): boolean;
  /** Whether the text tells why something can't be done. It disappears together with the dialog in which the player tried it. */
  bWhyNot?: true;
}
export interface PromptContext extends DialogContext {
  title?: string;
  content?: string;
  btnTexts: string[];
  /** Functions for the buttons, in the same order. */
  callbacks: ((() => void) | undefined)[];
  /** Whether the right button leads to a video. */
  bAd?: boolean;
  /** Whether the left answer is highlighted, because the right one loses something or leads elsewhere. */
  bLeftInvites?: boolean;
  /** Whether the player can close the question without an answer, because each answer does something. */
  bMayLeave?: boolean;
  horizontalAlign?: 'left' | 'center' | 'right';
  /** A person who looks over the upper edge of the dialog and says a line. */
  keeper?: SpeakerLook;
}
export interface GotItem {
  itemId: number;
  amount: number;
  category?: number;
  /** Name to show instead of the item's own: money may be called a wage. */
  called?: string;
}
/** The person or shop that buys what a job has brought. */
export interface Buyer {
  /** Name on the map. */
  place: string;
  name: string;
  /** 元 that the buyer pays for everything. */
  pays: number;
}
/** The giver of a reward, and what they say. */
export interface Thanks {
  name: string;
  /** Name of the portrait. */
  who: string;
  face: PortraitFace;
  says: string;
}
interface ShownTip extends ViewBase {
  readonly text: string;
  showAgain(): void;
  giveWay(): void;
}
export interface LoadingOverlay extends ViewBase {
  setText(progress: string): void;
}
interface Badge extends ViewBase {
  setCount(count: number): void;
}

export interface ItemDescription extends ViewBase {
  itemId: number;
  fillData(itemId: number): void;
}

const GHOST = 48;

/** A node with its badge. */
type Badged = Node & { __mark?: Badge | undefined };

/** Shows messages, questions, rewards and effects above all screens. */
export class mgrTip extends Manager {
  private static queue: MsgTip[] = [];
  private static msgTipTimer: Timer | null = null;
  private static loadingKeys = new Set<string>();
  private static loadingView: LoadingOverlay | null = null;
  private static root: Node | null = null;

  /** The layer above dialogs, for messages and flying items. */
  static getTipRootNode(): Node {
    mgrTip.root ??= game.mgrDirector.getUIRoot().addChild(new Node('tips'), Const.GLOBAL_ORDER_TIP);
    return mgrTip.root;
  }

  // ——— short notices

  static showMsgTip(text: string, startPosition?: Point, color?: number, outlineColor?: number, deltaY?: number): void {
    mgrTip.sayOnce({ text, ...(startPosition && { startPosition }), color, outlineColor, deltaY });
  }
  private static sayOnce(tip: MsgTip): void {
    const { text } = tip;
    // On the title screen `mgrPerform` isn't loaded yet.
    if (game.mgrPerform?.isPerforming() || mgrTip.queue.some((other) => other.text === text)) return;
    // Several taps on the same thing show one text again, and not several copies of it.
    const shown = mgrTip.getTipRootNode().children.find((other) => (other as ShownTip).text === text) as ShownTip | undefined;
    if (shown) shown.showAgain();
    else if (tip.bWhyNot) mgrTip.hangUp(tip);
    else mgrTip.say(tip);
  }
  private static hangUp(tip: MsgTip): void {
    mgrTip.getTipRootNode().addChild(game.mgrDirector.createView('vMsgTip', tip));
  }
  /**
   * Shows news in the street when nobody talks, and again if a talk began before the player had read them. `isNews`: whether they still matter by
   * then.
   * @piece street
   */
  static tellInPassing(text: string, isNews = () => true): void {
    mgrTip.say({ text, bInPassing: true, isNews });
  }
  /** Shows the text at once, unless others have to be read first. */
  static say(tip: MsgTip): void {
    mgrTip.queue.push(tip);
    if (mgrTip.msgTipTimer) return;
    mgrTip.msgTipTimer = Timer.callLoop(1, () => mgrTip.drainTips(), true);
    mgrTip.drainTips();
  }

  /** The texts that are visible now. */
  private static readonly hanging = (): Node[] => mgrTip.getTipRootNode().children.filter((tip) => 'showAgain' in tip);
  static isTelling(): boolean {
    return mgrTip.hanging().length > 0 || mgrTip.shownCard !== undefined;
  }
  /** A card with news below the clock. While it is visible, texts appear below it and nobody phones the player. */
  static card: Node | null = null;
  static get shownCard(): Node | undefined {
    return mgrTip.card?.isValid && mgrTip.card.activeInHierarchy ? mgrTip.card : undefined;
  }
  /** Called when a screen that was already open shows something to read or to choose: visible texts give way. */
  static makeRoom(): void {
    for (const tip of mgrTip.hanging()) (tip as ShownTip).giveWay();
  }
  /** Removes all visible texts. */
  static hush(): void {
    for (const tip of mgrTip.hanging()) tip.destroy();
  }

  /**
   * Tells the player why something can't be done, and returns `false`. `return game.mgrTip.refuse('余额不足!');` The text appears at once and replaces
   * the last such answer, at `startPosition` if the player looks there.
   * @piece screens
   */
  static refuse(why: string, bTip = true, startPosition?: Point): false {
    if (bTip) mgrTip.sayOnce({ text: why, bWhyNot: true, ...(startPosition && { startPosition }) });
    return false;
  }

  private static drainTips(): void {
    mgrTip.queue = mgrTip.queue.filter(({ isNews }) => isNews?.() ?? true);
    const bTalks = DialogBase.hasDialogExists() || game.mgrPerform?.isPerforming();
    const bReads = DialogBase.opened.some(({ bReadAlone }) => bReadAlone);
    const next = mgrTip.queue.findIndex(({ bInPassing }) => !(bInPassing ? bTalks : bReads));
    const [tip] = next < 0 ? [] : mgrTip.queue.splice(next, 1);
    if (tip) mgrTip.hangUp(tip);
    if (tip || mgrTip.queue.length > 0) return;
    mgrTip.msgTipTimer?.stop();
    mgrTip.msgTipTimer = null;
  }

  // ——— questions

  static alertPrompt(
    title: string,
    content: string,
    buttonText: string,
    callback?: () => void,
    horizontalAlign: PromptContext['horizontalAlign'] = 'center',
  ): DialogBase {
    const context: PromptContext = { title, content, btnTexts: [buttonText], callbacks: [callback], horizontalAlign };
    return game.mgrDirector.openDialog('vPromptDialog', context);
  }
  /** Asks a question with two answers, and highlights the right one. If that one would lose something, use `alertLoss`. */
  static alertPrompt2(
    title: string,
    content: string,
    leftText: string,
    rightText: string,
    leftCallback?: (() => void) | null,
    rightCallback?: (() => void) | null,
    bAd = false,
  ): DialogBase {
    const callbacks = [leftCallback ?? undefined, rightCallback ?? undefined];
    return game.mgrDirector.openDialog('vPromptDialog', { title, content, btnTexts: [leftText, rightText], callbacks, bAd } satisfies PromptContext);
  }
  /**
   * Asks before something is lost: `keep` is the highlighted answer, on the left as in every such question. With `onKeep` the player can also close
   * the question without an answer.
   * @piece screens
   */
  static alertLoss(title: string, content: string, keep: string, lose: string, onLose: () => void, onKeep?: () => void): DialogBase {
    const context: PromptContext = {
      title,
      content,
      btnTexts: [keep, lose],
      callbacks: [onKeep, onLose],
      bLeftInvites: true,
      bMayLeave: onKeep !== undefined,
    };
    return game.mgrDirector.openDialog('vPromptDialog', context);
  }
  static alertCloseablePrompt(title: string, content: string, leftText: string, rightText: string, callback: () => void, bAd = false): DialogBase {
    if (game.mgrSdk.getCopNumberValueByKey('b_native_banner_button_show11') === 1) {
      return game.mgrDirector.openDialog('vPromptDialogWithNativeBannerButton', {
        title,
        content,
        btnText: rightText,
        callback,
        bAd,
      } as DialogContext);
    }
    return mgrTip.alertPrompt2(title, content, leftText, rightText, null, callback);
  }
  static showNativeBanner(bannerEventId: string, viewName: string): void {
    game.mgrBannerInt.showBanner(bannerEventId, viewName);
  }
  /** Shows other games at the lower edge of a view, if the host wants that. */
  static showJumpOtherGameBanner(view: Node, offset: Point = { x: 0, y: 0 }): void {
    if (game.mgrChannel.canGameInterPush3()) view.addChild(game.mgrDirector.createView('vGuessYouLike', { ...offset }));
  }
  static showPicker<T>(_title: string, options: { text: string; value: T }[], callback: (value: T) => void): void {
    game.mgrDirector.openDialog('vDebugPickerDialog', { conf: options, callback: callback as (value: unknown) => void });
  }

  // ——— loading overlay

  static showLoadingTip(key: string, _position?: unknown, opacity = 150, delay = 0, tip?: string): void {
    const first = mgrTip.loadingKeys.size === 0;
    mgrTip.loadingKeys.add(key);
    if (!first) return;
    mgrTip.loadingView = game.mgrDirector.createView('vLoadingTip', { opacity, tip, delay }) as LoadingOverlay;
    game.mgrDirector.getUIRoot().addChild(mgrTip.loadingView, Const.GLOBAL_ORDER_TIP - 1);
  }
  static hideLoadingTip(key: string): void {
    if (!mgrTip.loadingKeys.delete(key) || mgrTip.loadingKeys.size > 0) return;
    mgrTip.loadingView?.destroy();
    mgrTip.loadingView = null;
  }
  /** Shows how far a preload is, if the loading overlay is visible. */
  static updateLoadingProgress(text: string): void {
    mgrTip.loadingView?.setText(text);
  }
  static closeWaitingDialog(): void {
    mgrTip.hideLoadingTip('useCdk');
  }

  // ——— notices of items that the caller has already added

  static addGotItemTip(itemId: number, amount: number, _param?: unknown, context: DialogContext & { category?: number } = {}): void {
    const items = [{ itemId, amount }];
    if (Object.keys(context).length > 0) game.mgrDirector.openDialog('vGotItemDialog', Object.assign(context, { items }));
    else mgrTip.addGotItemsTip(items);
  }
  /** Shows items that the player got. With a `buyer` the player can go and sell them at once. */
  static addGotItemsTip(items: readonly GotItem[], buyer?: Buyer): void {
    if (items.length === 0 || mgrTip.lieBeside(items)) return;
    game.mgrDirector.openDialog('vGotItemDialog', { items: items.map((item) => ({ ...item })), buyer });
  }
  /** Shows that a neighbour's favour has risen. Items of the same moment are added to this dialog. */
  static showThanks(thanks: Thanks, items: readonly GotItem[]): void {
    game.mgrDirector.openDialog('vGotItemDialog', { thanks, items: items.map((item) => ({ ...item })) });
  }
  /** Adds items to the reward dialog if it is still open, so that the player has only one dialog to close. Returns whether it was open. */
  private static lieBeside(items: readonly GotItem[]): boolean {
    const top = DialogBase.opened.at(-1) as (DialogBase<{ items?: GotItem[] }> & { fillItems?(): void }) | undefined;
    if (top?._viewName !== 'vGotItemDialog' || top.bClosing || !top.context.items) return false;
    for (const item of items) {
      const same = top.context.items.find(
        ({ itemId, category, called }) => itemId === item.itemId && category === item.category && called === item.called,
      );
      if (same) same.amount += item.amount;
      else top.context.items.push({ ...item });
    }
    top.fillItems?.();
    return true;
  }
  static addGotItemTipGroup(entries: { itemId: number; amount: number; customerContext?: object; notBlue?: boolean }[]): void {
    mgrTip.addGotItemsTip(entries);
  }

  // ——— badges

  /** Shows a number on a node's badge; 0 removes the badge. Offsets are in design units: −5 if left out, 0 if `null`. */
  static setCountBadgeValue(
    node: Badged,
    count: number,
    viewName = 'vMark',
    offsetX: number | null = -5,
    offsetY: number | null = -5,
    scale = 1,
  ): void {
    if (!(count > 0)) {
      node.__mark?.destroy();
      node.__mark = undefined;
      return;
    }
    if (!node.__mark?.isValid) node.__mark = node.addChild(game.mgrDirector.createView(viewName, { count }) as Badge, 99);
    const badge = node.__mark;
    badge.setPosition((node.width / 2) * 0.8 + (offsetX ?? 0), (node.height / 2) * 0.8 + (offsetY ?? 0));
    badge.scale = scale;
    badge.setCount(count);
  }
  static getBadge(node: Badged): Node | undefined {
    return node.__mark;
  }

  // ——— flying icons and coins

  private static flyer(path: string, width: number, height: number, from: Point): Node {
    const node = new Node('flyer');
    // The picture is a child of the flying node, so that a trail can lie under it.
    const picture = node.addChild(new Node().setContentSize(width, height));
    const sprite = picture.addComponent(Sprite);
    sprite.sizeMode = 'custom';
    sprite.loadSpriteFrame(path);
    const root = mgrTip.getTipRootNode();
    node.position = root.toLocal(from);
    return root.addChild(node);
  }
  private static target(to: Point): Point {
    return mgrTip.getTipRootNode().toLocal(to);
  }

  /**
   * Lets an item fly in an arc to a place.
   * @piece screens
   */
  static showItemJumpTo(path: string, width: number, height: number, from: Point, to: Point, done?: () => void): void {
    const node = mgrTip.flyer(path, width, height, from);
    tween(node)
      .jump(0.5, mgrTip.target(to), 100)
      .call(() => done?.())
      .removeSelf()
      .start();
  }

  static showItemGenerateFlyTo(path: string, width: number, height: number, from: Point, to: Point, done?: () => void): void {
    const node = mgrTip.flyer(path, width, height, from);
    node.scale = 0;
    tween(node)
      .to(0.3, { scale: 1 }, ease.backOut)
      .to(0.5, mgrTip.target(to))
      .call(() => done?.())
      .removeSelf()
      .start();
  }

  /**
   * Lets coins burst apart and gather at a purse.
   * @piece screens
   */
  static showGoldBoomTo(from: Point, to: Point, count: number, done?: () => void): void {
    const land = () => {
      done?.();
      MsgHandler.sendMsg('MSG_GOLD_FLY_END');
    };
    mgrTip.showItemBoomTo('2d/ui/_common/money', 38, 30, from, to, count, land);
  }
  /**
   * Lets items burst apart and gather at a place.
   * @piece screens
   */
  static showItemBoomTo(
    path: string,
    width: number,
    height: number,
    from: Point,
    to: Point,
    count: number,
    done?: () => void,
    noStreak = false,
  ): void {
    const pieces = Math.max(5, Math.min(10, count));
    const goal = mgrTip.target(to);
    let flying = pieces;
    for (let i = 0; i < pieces; i++) {
      const node = mgrTip.flyer(path, width, height, from);
      const turn = random() * 2 * Math.PI;
      const reach = random(50, 100);
      if (!noStreak) node.addChild(streak(), -1);
      tween(node)
        .by(0.15, { x: Math.cos(turn) * reach, y: Math.sin(turn) * reach }, ease.quadOut)
        .delay(random() * 0.5)
        .to(0.3, goal, ease.quadIn)
        .call(() => {
          if (--flying === 0) done?.();
        })
        .removeSelf()
        .start();
    }
  }

  // ——— effects by id

  static playParticleOnce(particleId: string, worldX: number, worldY: number, scale = 1): void {
    const particle = game.mgrPool.get('particle', particleId);
    if (!particle) return;
    particle.setAutoRemoveOnFinish(true);
    particle.scale = scale;
    mgrTip.show(particle, { x: worldX, y: worldY });
  }
  static playAnimNodeOnce(animNodeId: string, worldX: number, worldY: number): void {
    const animation = game.mgrPool.get('animNode', animNodeId);
    if (!animation) return;
    // The last frame still has to be seen, so the animation returns to the pool with the next.
    animation.registerEventCallback((event) => {
      if (event === CLIP_EVENT.lastFrame) Timer.callLater(1 / 60, () => game.mgrPool.put(animation));
    });
    mgrTip.show(animation, { x: worldX, y: worldY });
  }
  private static show(node: Node, at: Point): void {
    const root = mgrTip.getTipRootNode();
    node.position = root.toLocal(at);
    root.addChild(node);
  }

  /** Lets a node swell and shrink again `times` times: for wins, losses, or whose turn it is. */
  static playNodeGhost(node: Node, times = 1): void {
    const { scaleX, scaleY } = node;
    const large = { scaleX: scaleX * 1.15, scaleY: scaleY * 1.15 };
    if (tweensOf(node, GHOST).length > 0) return;
    tween(node).withTag(GHOST).to(0.1, large, ease.quadOut).to(0.2, { scaleX, scaleY }, ease.quadIn).repeat(times).start();
  }

  /** Returns a picture of what a node shows now, for use in a sprite. The picture is freed with the last sprite that uses it. */
  static screenShot(node: Node): SpriteFrame | null {
    return engine.capture?.(node) ?? null;
  }

  // ——— description of an item

  /** Shows a box with an item's name and description at a place. If the last box is passed as `existing`, it moves there. */
  static showItemDetailDescItem(itemId: number, parent: Node, worldPosition: Point, existing?: ItemDescription | null, _kind = 0): ItemDescription {
    const box = existing?.isValid ? existing : (game.mgrDirector.createView('vItemGeneralDesc') as ItemDescription);
    if (box.parent !== parent) parent.addChild(box, 99);
    box.position = parent.toLocal(worldPosition);
    box.fillData(itemId);
    return box;
  }
}

declare module './game' {
  interface Game {
    mgrTip: typeof mgrTip;
  }
}
