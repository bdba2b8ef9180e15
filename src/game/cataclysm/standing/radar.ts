import type { Graphics } from '@/engine/graphics';

/** A shape in a chart with five axes. */
export interface Series {
  /** 0 to 1 for each axis; larger values are drawn as 1. */
  values: readonly number[];
  lineColor?: number;
  fillColor?: number;
  joinColor?: number;
  lineWidth?: number;
}
const RADIUS = 72;
const ORANGE = 0xfca50c;
const PALE = 153 / 255;

/** The first axis points up, the others follow anticlockwise. */
const cornersOf = (values: readonly number[]) =>
  values.map((value, k) => {
    const turn = ((90 + 72 * k) * Math.PI) / 180;
    const far = RADIUS * Math.min(value, 1);
    return { x: far * Math.cos(turn), y: far * Math.sin(turn) };
  });

export function drawRadar(pen: Graphics, series: Series | readonly Series[]): void {
  pen.clear();
  pen.fillAlpha = PALE;
  pen.strokeAlpha = PALE;
  for (const { values, lineColor = ORANGE, fillColor = ORANGE, joinColor = ORANGE, lineWidth = 0 } of [series].flat() as Series[]) {
    const corners = cornersOf(values);
    Object.assign(pen, { fillColor, strokeColor: lineColor, lineWidth });
    pen.polygon(corners).fill().stroke();
    Object.assign(pen, { strokeColor: joinColor, lineWidth: 1 });
    for (const { x, y } of corners) for (const radius of [2, 0.65]) pen.circle(x, y, radius).stroke();
  }
}
