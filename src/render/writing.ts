import { CanvasTextMetrics, Text, TextStyle } from 'pixi.js';
import type { Outline } from '@/engine/label';
import type { Face } from '@/engine/text/font';
import { fetchSigns, fontOf } from './fonts';

/** Screen pixels for a design unit. Texts are drawn as sharp as that. */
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
/** Most styles that are kept, because texts that shrink to fit bring ever new sizes. */
const MOST_STYLES = 500;

/** Returns the same style for equal looks, so that equal texts share their picture. */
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
 * Measures one text in each of the usual sizes, one a frame, before a screen opens with many of them. The first text of a size is slow, because
 * browsers look for characters that the typeface lacks.
 */
export async function measureSizes(looks: readonly Pick<Look, 'face' | 'size' | 'weight'>[]): Promise<void> {
  for (const { face, size, weight } of looks) {
    await new Promise(requestAnimationFrame);
    CanvasTextMetrics.measureText('永兴', new TextStyle({ ...fontOf(face, weight), fontSize: size }));
  }
}

/** A text that is drawn anew only when it looks different. Fading and moving cost nothing. */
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
