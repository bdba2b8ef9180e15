import { cfg } from '@/cfg';
import { ASSET, type Asset, type AssetKind, assets, type SpriteFrame } from '@/engine/assets';
import { engine, FRAME } from '@/engine/engine';
import { Node } from '@/engine/node';
import { MissingAsset, platform } from '@/engine/platform/platform';
import { Sprite } from '@/engine/sprite';
import { TOUCH, type Touch } from '@/engine/touch';
import type { SoundId } from '@/zvframework/sounds';
import { Const } from './Const';
import { game } from './game';
import { LayerColor } from './LayerColor';
import { Manager } from './Manager';
import { MsgHandler } from './MsgHandler';
import { TaskManager } from './TaskManager';
import { registerTouchHandler } from './touchHandler';
import { ComingDialog } from './view/ComingDialog';
import { DialogBase, type DialogContext } from './view/DialogBase';
import { PlaceholderDialog } from './view/PlaceholderDialog';
import { PlaceholderView } from './view/PlaceholderView';
import { hasView, missView, viewClass } from './view/registry';
import type { ViewBase } from './view/ViewBase';
import type { Told, ViewName } from './view/view';

export interface Preload {
  path: string;
  assetType: AssetKind;
}

/** A row that stands for a file: code names the row by its id, and the file is loaded. */
export interface SpineRow {
  id: string;
  /** Path of the figure's data. Several rows may share one. */
  jsonFileName: string;
}
export interface ParticleRow {
  id: string;
  name?: string;
  filename: string;
  positionType?: string;
  /** Whether the effect removes itself when it has ended. */
  bPlayOnce?: boolean;
}
export interface AnimNodeRow {
  id: string;
  prefabFileName: string;
}
export interface SoundRow {
  id: SoundId;
  /** 1 music, 2 effect. */
  type: 1 | 2;
  name: string;
  fileName: string;
}
declare module '@/cfg' {
  interface Tables {
    spine_db: SpineRow;
    particle_db: ParticleRow;
    anim_node_db: AnimNodeRow;
    sound_db: SoundRow;
  }
}

const layer = (name: string, zIndex: number): Node => engine.canvas.addChild(new Node(name), zIndex);

/** Changes scenes, opens dialogs and makes views by name, and loads what they need. */
export class mgrDirector extends Manager {
  private static sceneRoot: Node;
  private static uiRoot: Node;
  private static topRoot: Node;
  private static curScene: ViewBase | null = null;
  private static curtain: WarpCurtain | null = null;
  /** Nodes of the running scene change: the curtain, the dark ground behind it, and the node that stops touches. */
  private static hung: readonly Node[] = [];

  /** Called before the first scene. */
  static openRoots(): void {
    engine.on(FRAME.resize, () => mgrDirector.onViewResize(), mgrDirector);
    mgrDirector.sceneRoot = layer('scene', 0);
    mgrDirector.uiRoot = layer('ui', 1);
    mgrDirector.topRoot = layer('top', 2);
    mgrDirector.registerRootClick();
  }

  // ——— the screen

  static get width(): number {
    return engine.width;
  }
  static get height(): number {
    return engine.height;
  }
  static get fullWidth(): number {
    return engine.width;
  }
  static get fullHeight(): number {
    return engine.height;
  }
  static get size(): { width: number; height: number } {
    return { width: engine.width, height: engine.height };
  }
  static get fullSize(): { width: number; height: number } {
    return mgrDirector.size;
  }
  static onViewResize(): void {
    MsgHandler.sendMsg('MSG_VIEW_RESIZE');
  }
  /** The layer of dialogs, tips and banners. */
  static getUIRoot(): Node {
    return mgrDirector.uiRoot;
  }
  /** The layer above everything, for changes of the scene. */
  static getRoot(): Node {
    return mgrDirector.topRoot;
  }
  static getSceneRoot(): Node {
    return mgrDirector.sceneRoot;
  }
  static getCanvas(): Node {
    return engine.canvas;
  }
  /** Returns by how much a high screen reaches below the design, in design units. */
  static getBottomSurplusHeight(): number {
    return (engine.height - Const.RESOLUTION_RANGE.minHeight) / 2;
  }
  static getCurScene(): ViewBase | null {
    return mgrDirector.curScene;
  }

  // ——— scenes

  static removeCurScene(): void {
    mgrDirector.closeAllViews();
    mgrDirector.curScene?.destroy();
    mgrDirector.curScene = null;
  }

  /** Removes the curtain of an unfinished scene change. Otherwise it would wait for ever for a scene that never comes. */
  private static takeCurtainDown(): void {
    if (!mgrDirector.curtain) return;
    for (const node of mgrDirector.hung) node.destroy();
    mgrDirector.curtain = null;
  }

  static enterScene(name: string, context: Record<string, unknown> = {}): ViewBase {
    mgrDirector.takeCurtainDown();
    mgrDirector.removeCurScene();
    MsgHandler.sendMsg('MSG_WARP_SCENE_START');
    Object.assign(context, { warpDelayTime: 0, viewName: name });
    const scene = mgrDirector.placeScene(name, context);
    MsgHandler.sendMsg('MSG_WARP_SCENE_COMPLETED', { viewName: name });
    return scene;
  }

  /** Changes the scene behind a curtain; no touch gets through until it has lifted. */
  static warpSceneWithEffect(name: string, context: Record<string, unknown> = {}, callback?: () => void): void {
    mgrDirector.takeCurtainDown();
    const blocker = new Node('warp').setContentSize(engine.width * 2, engine.height * 2);
    registerTouchHandler(blocker, () => {}, true);
    mgrDirector.topRoot.addChild(blocker, Const.GLOBAL_ORDER_WARP + 5);
    const black = new LayerColor(0x2b2440).setContentSize(engine.width * 2, engine.height * 2);
    mgrDirector.topRoot.addChild(black, Const.GLOBAL_ORDER_WARP + 6);
    const curtain = mgrDirector.createView('vWarpSceneNode') as ViewBase & WarpCurtain;
    mgrDirector.curtain = curtain;
    mgrDirector.hung = [blocker, black, curtain];
    curtain.setFinishCb(() => {
      mgrDirector.curtain = null;
      curtain.destroy();
      callback?.();
      blocker.destroy();
      MsgHandler.sendMsg('MSG_WARP_SCENE_COMPLETED', { viewName: name });
    });
    mgrDirector.removeCurScene();
    MsgHandler.sendMsg('MSG_WARP_SCENE_START');
    curtain.setEnterCb(() => {
      const { fOnLoadFinished } = context as { fOnLoadFinished?: () => void };
      Object.assign(context, {
        viewName: name,
        fOnLoadFinished: () => {
          fOnLoadFinished?.();
          curtain.loadFinish();
        },
      });
      mgrDirector.placeScene(name, context);
      black.destroy();
    });
    mgrDirector.topRoot.addChild(curtain, Const.GLOBAL_ORDER_WARP + 8);
  }
  static warpSceneWithEffect1(name: string, context?: Record<string, unknown>, callback?: () => void): void {
    mgrDirector.warpSceneWithEffect(name, context, callback);
  }

  /**
   * Fills a large scene piece by piece behind the curtain, so that the minibus on the curtain keeps moving. Without a curtain or a browser the whole
   * work is done at once.
   */
  static fillBehindCurtain(view: ViewBase, work: Generator<void>): void {
    const { curtain } = mgrDirector;
    function* pieces(): Generator<void> {
      while (view.isValid && !work.next().done) yield;
    }
    if (!curtain || !platform.isBrowser) {
      while (!work.next().done);
      return;
    }
    curtain.waitForFilling();
    engine.inPieces(pieces(), (dt) => curtain.drive(dt));
  }

  private static placeScene(name: string, context: object): ViewBase {
    const scene = mgrDirector.createView(name, context);
    mgrDirector.curScene = scene;
    mgrDirector.sceneRoot.addChild(scene);
    return scene;
  }

  // ——— views

  /** Creates a view by its name. A view that doesn't exist is replaced by a label with its name. */
  static createView(name: string, context: object = {}): ViewBase {
    const View = viewClass(name);
    if (View) return new View(context);
    missView(name);
    return new PlaceholderView({ ...context, missing: name });
  }

  /** Opens a dialog by its name. One that doesn't exist is replaced by a plain box that can be closed, so that nothing waits for it for ever. */
  static openDialog<Name extends ViewName>(name: Name, ...[given]: Told<Name>): DialogBase {
    const context: DialogContext = given ?? {};
    context.__viewName = name;
    const dialog = mgrDirector.makeDialog(name, context);
    mgrDirector.uiRoot.addChild(dialog, context.globalDialogzIndex ?? Const.GLOBAL_ORDER_DIALOG);
    return dialog;
  }

  /** Opens a dialog whose name is only known at run time: from table rows, samples, or views that a test has registered. */
  static openNamed(name: string, context: object = {}): DialogBase {
    return mgrDirector.openDialog(name as ViewName, context);
  }

  private static makeDialog(name: string, context: DialogContext): DialogBase {
    if (viewClass(name)) return mgrDirector.createView(name, context) as DialogBase;
    if (hasView(name)) return new ComingDialog(context, () => mgrDirector.createView(name, context) as DialogBase);
    return new PlaceholderDialog(Object.assign(context, { missing: name })) as unknown as DialogBase;
  }

  /**
   * Closes all dialogs, the newest first, also those that open meanwhile. Whatever was paid for is handed over before, and a dialog that fails
   * doesn't stop the others.
   */
  static closeAllViews(): void {
    const closed = new Set<DialogBase>();
    for (;;) {
      const newest = DialogBase.opened.findLast((dialog) => !closed.has(dialog));
      if (!newest) return;
      closed.add(newest);
      try {
        if (!newest.bClosing) newest.onForcedClose();
        newest.closeDialog(true);
      } catch (error) {
        console.error(`${newest.constructor.name} did not close well`, error);
      }
    }
  }

  // ——— resources

  /** Returns the file and the kind of asset for a table id. A path stays as it is. */
  static convertPreLoadRessInfo(path: string, type: AssetKind): [file: string, kind: AssetKind] {
    if (type === ASSET.skeleton) return [cfg.get_spine_db(path)?.jsonFileName ?? path, type];
    if (type === ASSET.particle) return [cfg.get_particle_db(path)?.filename ?? path, type];
    if (type === ASSET.clip && cfg.get_anim_node_db(path)) return [cfg.get_anim_node_db(path)!.prefabFileName, ASSET.prefab];
    if (type === ASSET.audio) return [cfg.get_sound_db(path)?.fileName ?? path, type];
    return [path, type];
  }

  static preloadRess(list: readonly Preload[], done: () => void, retain = false, progress?: (finished: number, total: number) => void): void {
    const open = list.filter(({ path, assetType }) => !assets.cached(...mgrDirector.convertPreLoadRessInfo(path, assetType)));
    if (open.length === 0) done();
    else mgrDirector.preloadRess1(open, done, retain, progress);
  }

  static preloadRess1(list: readonly Preload[], done: () => void, retain = false, progress?: (finished: number, total: number) => void): void {
    const tip = (game as { mgrTip?: { updateLoadingProgress(text: string): void } }).mgrTip;
    const tasks = new TaskManager((finished, total) => {
      tip?.updateLoadingProgress(`${Math.round((100 * finished) / total)}%`);
      progress?.(finished, total);
    });
    tasks.push(
      list.map(
        ({ path, assetType }) =>
          (finished) =>
            mgrDirector.preloadRes(path, assetType, finished),
      ),
    );
    tasks.start(() => {
      done();
      if (retain) for (const { path, assetType } of list) assets.cached(...mgrDirector.convertPreLoadRessInfo(path, assetType))?.addRef();
    });
  }

  static preloadRes(path: string, kind: AssetKind, done: () => void): void {
    mgrDirector.loadRes(...mgrDirector.convertPreLoadRessInfo(path, kind), () => done());
  }

  /** Loads an asset, and reports an error if it doesn't exist. `bound`: `callback` isn't called any more once the node is destroyed. */
  static loadRes(path: string, kind: AssetKind, callback: (error: Error | null, asset: Asset | null) => void, node?: Node, bound = false): void {
    const wanted = () => !bound || (node?.isValid ?? false);
    const answer = (error: Error | null, asset: Asset | null) => {
      if (!error || error instanceof MissingAsset || wanted()) callback(error, asset);
    };
    assets.load(path, kind, answer, wanted);
  }

  static tryGetRes(path: string, type: AssetKind): Asset | null {
    return assets.cached(path, type);
  }

  static createSpriteNode(path: string): Node {
    const node = new Node();
    node.addComponent(Sprite).loadSpriteFrame(path);
    return node;
  }

  /** Shows a small ring at every touch, also at those that a button takes. */
  static registerRootClick(): void {
    engine.scene.off(TOUCH.start, undefined, mgrDirector);
    const show = (touch: Touch) => {
      const { x, y } = touch.getLocation();
      const tip = (game as { mgrTip?: { playAnimNodeOnce(id: string, x: number, y: number): void } }).mgrTip;
      tip?.playAnimNodeOnce('131_shubiao_dianji', x, y);
    };
    engine.scene.on(TOUCH.start, show, mgrDirector, true);
  }
}

/** The curtain between two scenes. */
export interface WarpCurtain {
  /** Sets what is called when the curtain covers the screen. */
  setEnterCb(call: () => void): void;
  /** Sets what is called when the curtain has lifted. */
  setFinishCb(call: () => void): void;
  loadFinish(): void;
  /** Tells the curtain that the scene behind it is still being filled. The curtain lifts a moment after that. */
  waitForFilling(): void;
  /** Moves the minibus on the curtain, to show that the game goes on while everything else stands still. */
  drive(dt: number): void;
}

export type { SpriteFrame };

declare module './game' {
  interface Game {
    mgrDirector: typeof mgrDirector;
  }
}
