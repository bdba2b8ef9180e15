import type { Node } from './node';
import { ScrollView } from './scrollView';

/** Event of the page view's node when another page has become the current one. */
export const PAGE_TURNING = 'page-turning';

/**
 * `TURNING_PART`: part of a page that a finger must move to turn it. `TURNING_SPEED`: design units per second at which a shorter way is enough.
 * `TURN`: seconds for turning a page.
 */
const TURNING_PART = 0.2;
const TURNING_SPEED = 400;
const TURN = 0.3;

/** Pages side by side, each as wide as the window. The view always comes to rest on one of them. */
export class PageView extends ScrollView {
  private readonly _pages: Node[] = [];
  private _current = 0;

  get pages(): readonly Node[] {
    return this._pages;
  }
  get currentPage(): number {
    return this._current;
  }

  /** Call once, right after the component was added. */
  openPages(): this {
    this.open(true, false);
    this.node.on('size-changed', () => this.arrange(), this);
    return this;
  }
  addPage(page: Node): void {
    this._pages.push(page);
    this.content.addChild(page);
    this.arrange();
  }

  scrollToPage(index: number, seconds = TURN): void {
    const next = Math.max(0, Math.min(this._pages.length - 1, index));
    this.scrollTo({ x: next * this.node.width, y: 0 }, seconds);
    if (next === this._current) return;
    this._current = next;
    this.node.emit(PAGE_TURNING, next);
  }

  protected override drop(speed: number): void {
    const way = this.offset.x - this._current * this.node.width;
    const turns = Math.abs(speed) > TURNING_SPEED ? Math.sign(speed) : Math.abs(way) > this.node.width * TURNING_PART ? Math.sign(way) : 0;
    this.scrollToPage(this._current + turns);
  }

  private arrange(): void {
    const { width, height } = this.node;
    for (const [i, page] of this._pages.entries())
      page.setPosition((i + 0.5) * width + (page.anchorX - 0.5) * page.width, -height / 2 + (page.anchorY - 0.5) * page.height);
    this.content.setContentSize(width * this._pages.length, height);
    this.scrollTo({ x: this._current * width, y: 0 });
  }
}
