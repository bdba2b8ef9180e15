import type { Component, ComponentClass } from './component';
import { Emitter } from './emitter';
import { apply, boundsOf, type Matrix, multiply, type Point, type Rect, unapply } from './geometry';
import { life } from './life';

/** Bits for all that can have changed about a node since it was last drawn. */
export const CHANGED = { transform: 1, look: 2, order: 4, children: 8, active: 16, size: 32 } as const;

/** Limits of `zIndex`. */
export const MIN_Z = -32768;
export const MAX_Z = 32767;

/** Nodes on the screen that have changed. The renderer reads this list once in each frame, before the engine empties it. */
export const changedNodes: Node[] = [];

/** Nodes that have left the running scene. The renderer forgets them, with all below them. */
export const leftNodes: Node[] = [];

let lastUuid = 0;
let arrivals = 0;

/**
 * A place in the scene with children, size and components. y grows upward, angles are degrees counter-clockwise,
 * opacity is 0–255 and multiplies down the tree. Children are drawn by `zIndex`, then in the order in which they came.
 */
export class Node extends Emitter {
  readonly uuid = ++lastUuid;
  /** False for good after `destroy()`. */
  isValid = true;
  /** Whether the node stops touches although it has no touch listeners. */
  blocksTouch = false;
  /** Whether the node is a button. On a small touch screen it also takes taps that just miss it. */
  isButton = false;
  /** Whether keys can press this node like a button, although it is only a part of a larger node that answers touches. */
  isKeyStop = false;
  /**
   * Whether this node is the ground on which things move, such as the content of a camera. Bodies and flying particles keep their places on the
   * ground when the camera moves it.
   */
  isGround = false;
  /** Whether the node fades as one picture, so that no part of it shows through another. Meanwhile it is drawn twice. */
  fadesAsOne = false;
  /** Whether this is a layer of many things, most of them outside the screen: those cost nothing to draw. Set it before things are added. */
  isLayer = false;
  /** Nothing below this node is drawn or touched outside this rectangle of its own space. A mask sets it. */
  clip: Rect | null = null;

  private _parent: Node | null = null;
  private _children: Node[] = [];
  /** Whether the list of children was given out, perhaps to a loop that still runs. The next change then makes a new list. */
  private childrenSeen = false;
  private _ordered: readonly Node[] | null = null;
  private components: Component[] = [];

  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle = 0;
  private _skewX = 0;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _opacity = 255;
  private _color = 0xffffff;
  private _zIndex = 0;
  private _active = true;
  private inScene = false;
  /** Bits of `CHANGED`, for the renderer. */
  _changes = 0;
  /** The object with which the renderer draws this node. */
  _drawn: object | null = null;
  /** For a node on a layer: what the renderer knows about its size, and whether it is off the screen. */
  _sight: object | null = null;
  /** Place of this node in the order in which siblings were added. */
  _arrival = 0;

  constructor(public name = '') {
    super();
  }

  // ——— tree

  get parent(): Node | null {
    return this._parent;
  }
  set parent(parent: Node | null) {
    if (parent) parent.addChild(this);
    else this.removeFromParent();
  }

  /** Children in the order in which they were added. */
  get children(): readonly Node[] {
    this.childrenSeen = true;
    return this._children;
  }

  /** Children in the order in which they are drawn: the last lies on top. */
  get orderedChildren(): readonly Node[] {
    this._ordered ??= this._children.some((child) => child._zIndex !== 0) ? [...this._children].sort((a, b) => a._zIndex - b._zIndex) : this.children;
    return this._ordered;
  }

  /** Returns the list of children for a change: a copy, if a loop may still use the old list. */
  private changeChildren(): Node[] {
    if (this.childrenSeen) this._children = [...this._children];
    this.childrenSeen = false;
    this._ordered = null;
    this.mark(CHANGED.children);
    return this._children;
  }

  addChild<T extends Node>(child: T, zIndex?: number): T {
    if (!child.isValid) throw new Error(`"${child.name}" is destroyed and can't join "${this.name}"`);
    for (let up: Node | null = this; up; up = up._parent)
      if (up === (child as Node)) throw new Error(`"${child.name}" can't become its own descendant`);
    if (zIndex !== undefined) child.zIndex = zIndex;
    if (child._parent === this) return child;
    child.removeFromParent();
    child._parent = this;
    child._arrival = ++arrivals;
    this.changeChildren().push(child);
    if (this.inScene) child.enterScene();
    this.emit('child-added', child);
    return child;
  }

  /** Adds this node to the parent of `other`, which it will replace, right below `other`. Nodes that were added later stay above both. */
  joinBelow(other: Node): this {
    const parent = other._parent;
    if (!parent) return this;
    parent.addChild(this, other.zIndex);
    const siblings = parent.changeChildren();
    siblings.splice(siblings.indexOf(this), 1);
    siblings.splice(siblings.indexOf(other), 0, this);
    this._arrival = other._arrival;
    return this;
  }

  /** Takes the node out of the scene. It keeps its components, children and listeners, and can be added again. */
  removeFromParent(): void {
    const parent = this._parent;
    if (!parent) return;
    if (this._drawn) leftNodes.push(this);
    this.leaveScene();
    this._parent = null;
    const siblings = parent.changeChildren();
    siblings.splice(siblings.indexOf(this), 1);
    parent.emit('child-removed', this);
  }

  removeAllChildren(): void {
    for (const child of this.children) child.destroy();
  }

  getChildByName(name: string): Node | null {
    return this._children.find((child) => child.name === name) ?? null;
  }

  /** Returns the node at a path such as `a/b/c` below this one. */
  getChildByPath(path: string): Node | null {
    let at: Node | null = this;
    for (const name of path.split('/')) at = at?.getChildByName(name) ?? null;
    return at;
  }

  /** Returns the first descendant of this name, parents before children. */
  find(name: string): Node | null {
    for (const child of this.children) {
      const found = child.name === name ? child : child.find(name);
      if (found) return found;
    }
    return null;
  }

  /** Visits this node and all below it, parents first. */
  walk(visit: (node: Node) => void): void {
    visit(this);
    for (const child of this.children) child.walk(visit);
  }

  /** Calls `onDestroy`, then ends the components and children. A second call does nothing. */
  destroy(): void {
    if (!this.isValid) return;
    this.onDestroy();
    this.isValid = false;
    this.emit('destroyed', this);
    this.removeFromParent();
    for (const component of this.components) this.endComponent(component);
    this.components = [];
    for (const child of this.children) child.destroy();
    this._children = [];
    this._ordered = null;
    this.offAll();
  }

  protected onDestroy(): void {}

  // ——— place and size

  get x(): number {
    return this._x;
  }
  set x(x: number) {
    if (this._x === x) return;
    this._x = x;
    this.mark(CHANGED.transform);
  }
  get y(): number {
    return this._y;
  }
  set y(y: number) {
    if (this._y === y) return;
    this._y = y;
    this.mark(CHANGED.transform);
  }
  get position(): Point {
    return { x: this.x, y: this.y };
  }
  set position({ x, y }: Point) {
    this.x = x;
    this.y = y;
  }
  setPosition(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  /** Sets both scales. Reads the horizontal one. */
  get scale(): number {
    return this._scaleX;
  }
  set scale(scale: number) {
    this.scaleX = scale;
    this.scaleY = scale;
  }
  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(scale: number) {
    if (this._scaleX === scale) return;
    this._scaleX = scale;
    this.mark(CHANGED.transform);
  }
  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(scale: number) {
    if (this._scaleY === scale) return;
    this._scaleY = scale;
    this.mark(CHANGED.transform);
  }
  get angle(): number {
    return this._angle;
  }
  set angle(angle: number) {
    if (this._angle === angle) return;
    this._angle = angle;
    this.mark(CHANGED.transform);
  }
  /** Shear in degrees: heights stay, and x grows by y · tan(skewX). */
  get skewX(): number {
    return this._skewX;
  }
  set skewX(angle: number) {
    if (this._skewX === angle) return;
    this._skewX = angle;
    this.mark(CHANGED.transform);
  }

  get width(): number {
    return this._width;
  }
  set width(width: number) {
    this.setContentSize(width, this._height);
  }
  get height(): number {
    return this._height;
  }
  set height(height: number) {
    this.setContentSize(this._width, height);
  }
  /** Sends "size-changed" if the size is a new one. */
  setContentSize(width: number, height: number): this {
    if (this._width === width && this._height === height) return this;
    this._width = width;
    this._height = height;
    this.mark(CHANGED.transform | CHANGED.look | CHANGED.size);
    this.emit('size-changed');
    return this;
  }
  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(anchor: number) {
    this.setAnchorPoint(anchor, this._anchorY);
  }
  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(anchor: number) {
    this.setAnchorPoint(this._anchorX, anchor);
  }
  setAnchorPoint(x: number, y: number): this {
    if (this._anchorX === x && this._anchorY === y) return this;
    this._anchorX = x;
    this._anchorY = y;
    this.mark(CHANGED.transform | CHANGED.look | CHANGED.size);
    return this;
  }

  // ——— look and order

  get opacity(): number {
    return this._opacity;
  }
  set opacity(opacity: number) {
    const clamped = Math.max(0, Math.min(255, opacity));
    if (this._opacity === clamped) return;
    this._opacity = clamped;
    this.mark(CHANGED.look);
  }
  /** 0xrrggbb, multiplied with what this node draws; children keep their own. */
  get color(): number {
    return this._color;
  }
  set color(color: number) {
    if (this._color === color) return;
    this._color = color;
    this.mark(CHANGED.look);
    this.emit('color-changed');
  }
  get zIndex(): number {
    return this._zIndex;
  }
  set zIndex(zIndex: number) {
    if (this._zIndex === zIndex) return;
    this._zIndex = zIndex;
    if (this._parent) this._parent._ordered = null;
    this.mark(CHANGED.order);
  }

  get active(): boolean {
    return this._active;
  }
  set active(active: boolean) {
    if (this._active === active) return;
    this._active = active;
    this.mark(CHANGED.active);
    this._parent?.emit('child-switched', this);
    if (!this._parent?.inScene) {
      // Tells the renderer now, because otherwise it would show this node as before when the parent comes back.
      if (this._drawn) changedNodes.push(this);
      return;
    }
    if (active) this.enterScene();
    else this.leaveScene();
  }
  /** Whether the node is in the running scene, with all its ancestors active. */
  get activeInHierarchy(): boolean {
    return this.inScene;
  }

  /** Makes this node the root of the running scene. */
  becomeRoot(): void {
    this.enterScene();
  }

  // ——— coordinates; the origin of a node is its anchor

  get localMatrix(): Matrix {
    const turn = (this._angle * Math.PI) / 180;
    const cos = Math.cos(turn);
    const sin = Math.sin(turn);
    const shear = this._skewX === 0 ? 0 : Math.tan((this._skewX * Math.PI) / 180);
    const a = cos * this._scaleX;
    const b = sin * this._scaleX;
    return { a, b, c: -sin * this._scaleY + a * shear, d: cos * this._scaleY + b * shear, e: this._x, f: this._y };
  }
  get worldMatrix(): Matrix {
    let matrix = this.localMatrix;
    for (let up = this._parent; up; up = up._parent) {
      if (up._angle === 0 && up._skewX === 0) {
        // A quicker way for upright nodes, which nearly all are.
        matrix.a *= up._scaleX;
        matrix.b *= up._scaleY;
        matrix.c *= up._scaleX;
        matrix.d *= up._scaleY;
        matrix.e = matrix.e * up._scaleX + up._x;
        matrix.f = matrix.f * up._scaleY + up._y;
      } else matrix = multiply(up.localMatrix, matrix);
    }
    return matrix;
  }
  toWorld(point: Point = { x: 0, y: 0 }): Point {
    return apply(this.worldMatrix, point);
  }
  toLocal(world: Point): Point {
    return unapply(this.worldMatrix, world);
  }
  /** The node's rectangle in its own space. */
  get localBounds(): Rect {
    return { x: -this.width * this._anchorX, y: -this.height * this._anchorY, width: this.width, height: this.height };
  }
  /** The upright rectangle around this node without its children, in world space. */
  get worldBounds(): Rect {
    const { x, y, width, height } = this.localBounds;
    const matrix = this.worldMatrix;
    return boundsOf([
      apply(matrix, { x, y }),
      apply(matrix, { x: x + width, y }),
      apply(matrix, { x, y: y + height }),
      apply(matrix, { x: x + width, y: y + height }),
    ]);
  }
  /** Whether a world point lies on this node. Subclasses with another outline override it. */
  hitTest(world: Point): boolean {
    const { x, y } = this.toLocal(world);
    const bounds = this.localBounds;
    return x >= bounds.x && x < bounds.x + bounds.width && y >= bounds.y && y < bounds.y + bounds.height;
  }

  // ——— components

  addComponent<T extends Component>(type: ComponentClass<T>): T {
    const component = new type();
    component.node = this;
    this.components = [...this.components, component];
    this.mark(CHANGED.look);
    this.refreshLife(component);
    return component;
  }
  getComponent<T extends Component>(type: abstract new () => T): T | null {
    for (const component of this.components) if (component instanceof type) return component;
    return null;
  }
  getComponents<T extends Component>(type: abstract new () => T): T[] {
    return this.components.filter((component): component is T => component instanceof type);
  }
  getComponentInChildren<T extends Component>(type: abstract new () => T): T | null {
    const own = this.getComponent(type);
    if (own) return own;
    for (const child of this.children) {
      const found = child.getComponentInChildren(type);
      if (found) return found;
    }
    return null;
  }
  /** Returns the node's component of that class, and adds one if there is none. */
  needComponent<T extends Component>(type: ComponentClass<T>): T {
    return this.getComponent(type) ?? this.addComponent(type);
  }
  removeComponent(component: Component): void {
    if (!this.components.includes(component)) return;
    this.endComponent(component);
    this.components = this.components.filter((other) => other !== component);
    this.mark(CHANGED.look);
  }

  /** Starts or stops a component together with its node. Called when the component or the node is switched on or off. */
  refreshLife(component: Component): void {
    if (this.inScene && component.isValid && !component._loaded) {
      component._loaded = true;
      component.onLoad?.();
      if (!component.isValid) return;
    }
    const run = this.inScene && component.enabled && component.isValid;
    if (run === component._running) return;
    component._running = run;
    if (run) {
      life.enter(component);
      component.onEnable?.();
    } else {
      life.leave(component);
      component.onDisable?.();
    }
  }

  /** Tells the renderer that something of this node has changed. */
  mark(change: number): void {
    if (!this.inScene) {
      this._changes |= change;
      return;
    }
    if (this._changes === 0) changedNodes.push(this);
    this._changes |= change;
  }

  private enterScene(): void {
    if (this.inScene || !this._active || !this.isValid) return;
    this.inScene = true;
    this._changes = 0;
    this.mark(CHANGED.transform | CHANGED.look | CHANGED.order | CHANGED.children | CHANGED.active);
    this.onEnterScene();
    for (const component of this.components) this.refreshLife(component);
    for (const child of this.children) if (this.inScene) child.enterScene();
  }

  private leaveScene(): void {
    if (!this.inScene) return;
    this.inScene = false;
    this.emit('left-scene');
    for (const component of this.components) this.refreshLife(component);
    for (const child of this.children) child.leaveScene();
  }

  /** Called when the node comes into the running scene, before its components are enabled. */
  protected onEnterScene(): void {}

  private endComponent(component: Component): void {
    if (!component.isValid) return;
    if (component._running) {
      component._running = false;
      life.leave(component);
      component.onDisable?.();
    }
    component.isValid = false;
    if (component._loaded) component.onDestroy?.();
    component.release?.();
  }
}
