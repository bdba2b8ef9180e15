import { cfg } from '@/cfg';
import { ASSET, type AssetKind, assets, type Prefab } from '@/engine/assets';
import { growLetters } from '@/engine/layout';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import type { Touch } from '@/engine/touch';
import { game } from '../game';
import { LifeCycleMonitor } from '../LifeCycleMonitor';
import { lend } from '../lend';
import { MsgHandler } from '../MsgHandler';
import { alignToScreen } from '../UITools';
import { anchorOf, bindingOf, handlerName } from './binding';
import { hasPrefab, type ViewKind, viewNameOf } from './registry';
import { SyncMonitor } from './SyncMonitor';

/** Fields that the framework reads from the context of any view. */
export interface ViewContext {
  fOnLoadFinished?(): void;
  viewName?: string;
}

interface Touchable {
  registerOnTouchCallback(callback: (touch: Touch) => void): void;
  triggerOnTouchCallback(touch: Touch): void;
}

let lastView = 1;
/** Other names for the same parts: money is called both money and gold. */
const alsoCalled = { labelMoney: 'labelGold', nodeMoney: 'nodeGold' } as const;

/** Moves all nodes that keep to an edge of the screen to their places. */
const alignAll = (root: Node): void =>
  root.walk((node) => {
    const anchor = anchorOf(node);
    if (anchor) alignToScreen(node, anchor);
  });

/** A piece of a screen: a node that loads its prefab by name and finds the prefab's named parts as fields. */
export class ViewBase<C extends object = object> extends Node {
  static readonly kind: ViewKind = 'node';

  readonly context: C & ViewContext;
  /** Milliseconds after which loading the prefab is given up. */
  protected readonly patience: number = 10_000;
  readonly _customUuid = ++lastView;
  readonly _msgHander = new MsgHandler();
  readonly _monitor = new SyncMonitor();
  _prefabRef: Prefab | null = null;
  nodeResource: Node | null = null;

  constructor(context?: C) {
    super();
    this.context = context ?? ({} as C);
    const life = this.addComponent(LifeCycleMonitor);
    life.setOnLoadCallback(() => this.onLoad());
    life.setStartCallback(() => this.start?.());
    if (this.update) life.setUpdateCallback((dt) => this.update!(dt));
    if (this.lateUpdate) life.setLateUpdateCallback((dt) => this.lateUpdate!(dt));
  }

  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;

  /** Returns `kind/name`, or '' for a view that builds itself. */
  _getResourceName(): string {
    const name = viewNameOf(this.constructor);
    return hasPrefab(name) ? `${(this.constructor as typeof ViewBase).kind}/${name}` : '';
  }
  /** Returns assets that are loaded before the prefab, so that the view is complete when it appears. */
  _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    return [];
  }
  /** Called when the view has its parts, so that it can fill them. */
  onResourceLoaded(): void {}
  /** Registers the listeners that every view needs and reports its opening, before the view fills its parts. */
  protected joinScreen(): void {
    this.context.fOnLoadFinished?.();
    MsgHandler.registerListeners(this, { MSG_SHOW_POINT_DEBUG_INFO: this.onMsgShowPointDebugInfo, MSG_VIEW_RESIZE: this.alignParts });
    const stage = this.pointEvent();
    if (stage) sdk()?.statisOnStageStart(...stage);
  }
  isFullscreenView(): boolean {
    return false;
  }
  onMsgShowPointDebugInfo(): void {}

  isResourceLoaded(): boolean {
    return this.nodeResource?.isValid ?? false;
  }
  isLoadingFinished(): boolean {
    return this.isResourceLoaded();
  }
  waitLoadingFinished(callback: () => void): void {
    this._monitor.monitorAsyncValueValid('nodeResource', () => callback());
  }
  getNodeCustomUuid(): number {
    return this._customUuid;
  }
  registerAsyncValue(name: string, value: unknown): void {
    this._monitor.registerAsyncValue(name, value);
  }
  unregisterAsyncValue(name: string): void {
    this._monitor.unregisterAsyncValue(name);
  }
  getCurrentAsyncValue(name: string): unknown {
    return this._monitor.getCurrentAsyncValue(name);
  }
  monitorAsyncValue(name: string, callback: (value: unknown, extra?: unknown) => void, extra?: unknown): void {
    this._monitor.monitorAsyncValue(name, callback, extra);
  }
  monitorAsyncValueExists(name: string, callback: (value: unknown) => void): void {
    this._monitor.monitorAsyncValueExists(name, callback);
  }
  monitorAsyncValueValid(name: string, callback: (value: unknown) => void): void {
    this._monitor.monitorAsyncValueValid(name, callback);
  }

  protected onLoad(): void {
    this.loadResource();
  }

  protected override onDestroy(): void {
    const stage = this.nodeResource ? this.pointEvent() : null;
    if (stage) sdk()?.statisOnStageEnd(stage[0], 1, stage[1]);
    this._prefabRef?.decRef();
    this._prefabRef = null;
  }

  protected loadResource(): void {
    const name = this._getResourceName();
    if (!name) {
      this.nodeResource = this;
      this.joinScreen();
      this.onResourceLoaded();
      this.registerAsyncValue('nodeResource', this);
      return;
    }
    const path = `view/${name}`;
    const ready = assets.cached<Prefab>(path, ASSET.prefab);
    const preload = this._getPreloadRess().filter((one) => !assets.cached(one.path, one.assetType));
    if (ready && preload.length === 0) {
      this.build(ready);
      return;
    }
    // Loading is given up at this moment, so that a missing picture doesn't keep the view from opening.
    const until = platform.ticks() + this.patience;
    const wanted = () => this.isValid && platform.ticks() < until;
    let open = preload.length;
    const next = () => {
      if (open-- > 0) return;
      assets.load<Prefab>(path, ASSET.prefab, (error, prefab) => (prefab ? this.build(prefab) : this.onMissing(error!)), wanted);
    };
    for (const one of preload) assets.load(one.path, one.assetType, next, wanted);
    next();
  }

  protected onMissing(error: Error): void {
    console.error('警告] view load prefab:', error);
  }

  private build(prefab: Prefab): void {
    if (!this.isValid) {
      console.warn(`ViewBase._loadResource when nodeResource laod finished, this is unvaliad!:${prefab.path}`);
      return;
    }
    let node: Node;
    try {
      node = prefab.data();
    } catch (error) {
      this.onMissing(error as Error);
      return;
    }
    this._prefabRef = prefab.addRef();
    node.setPosition(0, 0);
    this.bindParts(node);
    this.addChild(node);
    this.nodeResource = node;
    try {
      this.joinScreen();
      this.onResourceLoaded();
      // Enlarges texts that can use the room of hidden parts.
      growLetters(node);
    } finally {
      // A view that fails while it fills its parts still opens, so that it can be closed.
      this.registerAsyncValue('nodeResource', node);
    }
  }

  /** Sets the view's fields to the prefab's named parts, and connects its buttons with their handlers. */
  private bindParts(root: Node): void {
    const wired: Record<string, (touch: Touch) => void> = {};
    const called = new Set<string>();
    alignAll(root);
    root.walk((node) => {
      const binding = bindingOf(node);
      if (!binding) return;
      const { field, part, touchable, lends } = binding;
      Reflect.set(this, field, part);
      if (lends) lend(this, () => lends);
      if (!touchable) return;
      const button = part as Touchable;
      called.add(handlerName(field));
      const handler: unknown = Reflect.get(this, handlerName(field));
      // `bind` keeps the number of parameters: a handler without any is called for taps only.
      if (typeof handler === 'function') button.registerOnTouchCallback(handler.bind(this));
      // A button that the view wires itself can be pressed by a method of the usual name too. If several buttons have the same name, the method
      // presses the last one.
      else wired[handlerName(field)] = (touch) => button.triggerOnTouchCallback(touch);
    });
    // Reports handlers without a button: with a misspelt name the button would do nothing.
    for (const name of Object.getOwnPropertyNames(Object.getPrototypeOf(this)))
      if (name.startsWith('onTouchButton') && !called.has(name))
        console.error(`${this.constructor.name}.${name} has no button of that name in its prefab`);
    Object.assign(this, wired);
    for (const [field, other] of Object.entries(alsoCalled))
      if (field in this && !(other in this)) Reflect.set(this, other, Reflect.get(this, field));
  }

  /** Moves parts to the edges of the screen. Also called when the size of the screen changes. */
  protected alignParts(): void {
    if (this.nodeResource) alignAll(this.nodeResource);
  }

  /** Returns id and detail of the event that counts how often this view opens and closes, null if it isn't counted. */
  private pointEvent(): [id: string, detail: string] | null {
    const name = this._getResourceName().split('/').at(-1)!.slice(0, 100);
    const row = name ? cfg.get_ui_open_close_point_event_db(name) : undefined;
    if (!row?.pointEventId) return null;
    let detail = '1';
    for (const field of [row.followContextFiled1, row.followContextFiled2, row.followContextFiled3]) {
      if (!field) break;
      detail += `_${String(Reflect.get(this.context, field) ?? 0)}`;
    }
    return [String(row.pointEventId), detail];
  }
}

/** Row of a view whose openings are counted. */
export interface PointEventRow {
  id: string;
  pointEventId: number;
  /** Names of context fields that go into the detail, up to the first empty one. */
  followContextFiled1?: string;
  followContextFiled2?: string;
  followContextFiled3?: string;
}
declare module '@/cfg' {
  interface Tables {
    ui_open_close_point_event_db: PointEventRow;
  }
}
interface StageReports {
  statisOnStageStart(id: string, detail: string): void;
  statisOnStageEnd(id: string, result: number, detail: string): void;
}
const sdk = () => (game as { mgrSdk?: StageReports }).mgrSdk;
