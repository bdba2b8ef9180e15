import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { picture, skin, words } from './build';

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

/** Whether an icon becomes the tag 免费. */
export const isFreeTag = (which: string): boolean => CLAPPERS.has(which) && !films.bRun;

/** A tag that fits into the place of an icon. */
function freeTag(size: number): Node {
  const fontSize = Math.max(14, Math.min(18, Math.round(size * 0.5)));
  const { node } = words('免费', 'title', { size: fontSize });
  const tag = skin('badgeSun', node.width + 10, fontSize + 8);
  tag.addChild(node).y = 1;
  return tag;
}

/** `icon/<which>`, in a square. Where no film runs, the clapper's place says that it costs nothing. */
export function symbolOf(which: string, size: number): Node {
  if (isFreeTag(which)) return freeTag(size);
  const node = picture(`icon/${which}`, { width: size, height: size });
  if (CLAPPERS.has(which)) node.addComponent(FilmMark);
  return node;
}
