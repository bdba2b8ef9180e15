import { Text } from 'pixi.js';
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

/** A text that is only drawn anew when it looks different: one that fades or moves costs nothing. */
export class Writing extends Text {
  private shown = '';

  write(text: string, look: Look): void {
    const { resolution } = sharpness;
    const next = JSON.stringify([text, look, resolution]);
    if (next === this.shown) return;
    this.shown = next;
    const coming = fetchSigns(look.face, text);
    if (!coming) this.draw(text, look, resolution);
    else coming.then(() => this.shown === next && !this.destroyed && this.draw(text, look, resolution));
  }

  private draw(text: string, look: Look, resolution: number): void {
    this.text = text;
    this.resolution = resolution;
    this.style = {
      ...fontOf(look.face, look.weight),
      fontSize: look.size,
      fill: look.color,
      padding: 4,
      ...(look.lineHeight && { lineHeight: look.lineHeight }),
      ...(look.align && { align: look.align }),
      ...(look.outline && { stroke: { color: look.outline.color, width: look.outline.width, join: 'round' } }),
    };
  }
}
