/*
 * Keeps an on/off state and draws it as one of two skins on the node's sprite. The touch handler
 * lives from `onLoad` to `onDestroy`; a click flips the state through the setter, and the touch
 * then goes on to the registered callback.
 */
import { Component } from '@/engine/component';
import { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { registerTouchHandler, type TouchHandler, unregisterTouchHandler, whenTouched } from '@/zvframework/touchHandler';
import { show } from './build';

/** A switch or a check box. A tap changes it, and then calls the view. */
export class Switch extends Component {
  /** Skins for off and on. */
  skins: readonly [string, string] = ['switchOff', 'switchOn'];
  private _on = false;
  private callback: TouchHandler | null = null;

  get on(): boolean {
    return this._on;
  }
  /**
   * Redraws but doesn't call the callback, so code can set the state without a reaction from the
   * view.
   */
  set on(on: boolean) {
    this._on = on;
    const sprite = this.node.getComponent(Sprite);
    if (sprite) show(sprite, `2d/ui/kit/${this.skins[on ? 1 : 0]}`);
  }

  override onLoad(): void {
    registerTouchHandler(this.node, (touch) => {
      // Flips before the callback runs, so the callback reads the new state from `on`.
      if (touch.isClick()) this.on = !this._on;
      this.triggerOnTouchCallback(touch);
    });
  }
  override onDestroy(): void {
    unregisterTouchHandler(this.node);
  }
  registerOnTouchCallback(callback: TouchHandler): void {
    this.callback = whenTouched(callback);
  }
  triggerOnTouchCallback(touch: Touch): void {
    this.callback?.(touch);
  }
}
