import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { picture, skin, words } from './build';

/** Whether a video may run before the player gets its reward. The host decides it. */
export const films = { bRun: true };

/** Icons on buttons that cost no money, but usually a short video. */
const CLAPPERS: ReadonlySet<string> = new Set(['video', 'clapper-board']);

/** Seconds until a window has opened. */
const OPENED = 0.6;

/** Explains the video icon when the player sees it for the first time. */
class FilmMark extends Component {
  private seen = 0;

  override update(dt: number): void {
    this.seen += dt;
    if (this.seen < OPENED) return;
    this.enabled = false;
    game.mgrAd.explainFilms();
  }
}

/** Whether this icon is replaced by the tag 免费. */
export const isFreeTag = (which: string): boolean => CLAPPERS.has(which) && !films.bRun;

/** The tag 免费, which fits into the place of an icon. */
function freeTag(size: number): Node {
  const fontSize = Math.max(14, Math.min(18, Math.round(size * 0.5)));
  const { node } = words('免费', 'title', { size: fontSize });
  const tag = skin('badgeSun', node.width + 10, fontSize + 8);
  tag.addChild(node).y = 1;
  return tag;
}

/** Draws `icon/<which>` in a square. If no videos run, the tag 免费 takes the place of the icon for a video. */
export function symbolOf(which: string, size: number): Node {
  if (isFreeTag(which)) return freeTag(size);
  const node = picture(`icon/${which}`, { width: size, height: size });
  if (CLAPPERS.has(which)) node.addComponent(FilmMark);
  return node;
}
