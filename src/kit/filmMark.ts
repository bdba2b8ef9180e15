import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { picture } from './build';

/** Icons of the clapper: what they stand on is had for a short film. */
const CLAPPERS: ReadonlySet<string> = new Set(['video', 'clapper-board']);

/** Seconds until a window has opened, and shows where its title is. */
const OPENED = 0.6;

/** Where the player sees it for the first time he is told what it means. */
class FilmMark extends Component {
  private seen = 0;

  override update(dt: number): void {
    this.seen += dt;
    if (this.seen < OPENED) return;
    this.enabled = false;
    game.mgrAd.explainFilms();
  }
}

/** `icon/<which>`, in a square. */
export function symbolOf(which: string, size: number): Node {
  const node = picture(`icon/${which}`, { width: size, height: size });
  if (CLAPPERS.has(which)) node.addComponent(FilmMark);
  return node;
}
