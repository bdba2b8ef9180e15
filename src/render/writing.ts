import { CanvasTextMetrics, Text, TextStyle } from 'pixi.js';
import type { Outline } from '@/engine/label';
import type { Face } from '@/engine/text/font';
import { fetchSigns, fontOf } from './fonts';

/** Pixels that a design unit has on this screen: texts are drawn as sharp as that. */
export const sharpness = { resolution: 2 };

export interface Look {
  face: Face;
  size: number;
  weight: number;
  color: number;
  outline: Outline | null;
  lineHeight?: number;
  align?: 'left' | 'center' | 'right';
}

const styles = new Map<string, TextStyle>();
/** Texts that shrink to fit bring sizes of their own, without end. */
const MOST_STYLES = 500;

/** Equal words in one style share their picture. */
function styleOf(look: Look, key: string): TextStyle {
  let style = styles.get(key);
  if (!style) {
    if (styles.size >= MOST_STYLES) styles.clear();
    style = new TextStyle({
      ...fontOf(look.face, look.weight),
      fontSize: look.size,
      fill: look.color,
      padding: 4,
      ...(look.lineHeight && { lineHeight: look.lineHeight }),
      ...(look.align && { align: look.align }),
      ...(look.outline && { stroke: { color: look.outline.color, width: look.outline.width, join: 'round' } }),
    });
    styles.set(key, style);
  }
  return style;
}

/**
 * With the first text of a size browsers look for signs that the typeface lacks, which takes them a while. The usual sizes have it behind
 * them, one a frame, before a screen opens with many of them at once.
 */
export async function measureSizes(looks: readonly Pick<Look, 'face' | 'size' | 'weight'>[]): Promise<void> {
  for (const { face, size, weight } of looks) {
    await new Promise(requestAnimationFrame);
    CanvasTextMetrics.measureText('永兴', new TextStyle({ ...fontOf(face, weight), fontSize: size }));
  }
}

/** A text that is only drawn anew when it looks different: one that fades or moves costs nothing. */
export class Writing extends Text {
  private shown = '';

  write(text: string, look: Look): void {
    const { resolution } = sharpness;
    const key = JSON.stringify(look);
    const next = `${resolution} ${key} ${text}`;
    if (next === this.shown) return;
    this.shown = next;
    const coming = fetchSigns(look.face, text);
    if (!coming) this.draw(text, styleOf(look, key), resolution);
    else coming.then(() => this.shown === next && !this.destroyed && this.draw(text, styleOf(look, key), resolution));
  }

  private draw(text: string, style: TextStyle, resolution: number): void {
    this.text = text;
    this.resolution = resolution;
    this.style = style;
  }
}
