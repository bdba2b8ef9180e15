/*
 * Draws a labelled area over the game and passes taps on it to a callback, which decides whether
 * the area stays. Each view object has one area at most: drawing again removes the old one. Banner
 * and interstitial views differ only in name and depth.
 */
import { engine } from '@/engine/engine';
import { MAX_Z, type Node } from '@/engine/node';
import { box, fill, write } from '../../checker/paint';
import { isTouchEventClick, registerTouchHandler } from '../../checker/touch';

interface ViewStyle {
  left: number;
  top: number;
  width: number;
  height: number;
}

/**
 * An area with which the player can close an ad that has no button for it. A touch calls `callback`, and removes the area unless that returns true.
 */
abstract class ZVAdViewBase {
  abstract readonly name: string;
  protected root: Node | null = null;

  protected draw({ left, top, width, height }: ViewStyle, zIndex: number, callback: () => unknown): void {
    this.onAdvClose();
    this.root = box(engine.canvas, this.name, { x: left, y: top, width, height }, zIndex);
    const content = box(this.root, 'content', { width, height });
    fill(content, 0x000000, 127);
    write(content, 'X 关闭', { width, height, size: 25, overflow: 'shrink' });
    registerTouchHandler(content, (touch) => {
      if (touch.bMove) return;
      // Moves are skipped above, so the label stays enlarged until the touch ends.
      content.scale = touch.bBegin ? 1.1 : 1;
      // A callback that draws a new area on this view must return true, or the new one is removed
      // here.
      if (isTouchEventClick(touch) && callback() !== true) this.onAdvClose();
    });
  }
  onAdvShow(): void {}
  onAdvClicked(): void {}
  onAdvClose(): void {
    this.root?.destroy();
    this.root = null;
  }
  onAdvDestroy(): void {
    this.onAdvClose();
  }
}

export class ZVBannerView extends ZVAdViewBase {
  readonly name = 'BannerView';
  createView(style: ViewStyle, callback: () => unknown): void {
    if (style && callback) this.draw(style, MAX_Z, callback);
  }
}
export class ZVInterView extends ZVAdViewBase {
  readonly name = 'ZVInterView';
  createView(style: ViewStyle, callback: () => unknown): void {
    // One below the banner's area, which stays on top where both overlap.
    if (style && callback) this.draw(style, MAX_Z - 1, callback);
  }
}
