import { Text } from 'pixi.js';
import type { Outline } from '@/engine/label';
import type { Face } from '@/engine/text/font';

/** Pixels that a design unit has on this screen: texts are drawn as sharp as that. */
export const sharpness = { resolution: 2 };

const families = { title: 'ZCOOL KuaiLe', text: 'Noto Sans SC Variable' } as const;
/** The title face has one weight; browsers would smear it to make another. */
const weightOf = (face: Face, weight: number) => (face === 'title' ? '400' : (String(weight) as '600'));
export const css = (face: Face, weight: number, size: number, lineHeight: number): string =>
  `${weightOf(face, weight)} ${size}px/${lineHeight}px "${families[face]}"`;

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
    this.text = text;
    this.resolution = resolution;
    this.style = {
      fontFamily: families[look.face],
      fontSize: look.size,
      fontWeight: weightOf(look.face, look.weight),
      fill: look.color,
      padding: 4,
      ...(look.lineHeight && { lineHeight: look.lineHeight }),
      ...(look.align && { align: look.align }),
      ...(look.outline && { stroke: { color: look.outline.color, width: look.outline.width, join: 'round' } }),
    };
  }
}
