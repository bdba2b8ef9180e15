import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { picture } from './build';

/** Whether one may run before somebody gets what it pays for: the host knows. */
export const films = { bRun: true };

/** Icons of the clapper: what they stand on costs no money, but perhaps a short film. */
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

/** `icon/<which>`, in a square. Where no film runs, a helping hand takes the place of the clapper. */
export function symbolOf(which: string, size: number): Node {
  const bClapper = CLAPPERS.has(which);
  const node = picture(`icon/${bClapper && !films.bRun ? 'helping-hand' : which}`, { width: size, height: size });
  if (bClapper) node.addComponent(FilmMark);
  return node;
}
