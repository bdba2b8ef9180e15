import { line, oval, rect } from '../gen/svg';
import type { Drawing, Sides } from '../picture';

const GROUND = '#2c2444';
const ASKS = '#ffef6b';
const sliced = (width: number, height: number, svg: string): Drawing => {
  const end = height / 2 - 1;
  return { width, height, svg, slice: [end, end, end, end] as Sides };
};
const badge = (color: string): Drawing => sliced(40, 22, rect(0, 0, 40, 22, color, 11) + rect(6, 2.5, 28, 3, '#ffffff', 1.5, 'opacity=".35"'));

/** Backgrounds for the comments of a stream's viewers, and badges in several colours. */
export default {
  line: sliced(40, 34, rect(0, 0, 40, 34, GROUND, 17, 'opacity=".64"')),
  /** The background of a comment that waits for the streamer's answer. */
  ask: sliced(40, 34, rect(1.25, 1.25, 37.5, 31.5, GROUND, 15.75, `fill-opacity=".74" stroke="${ASKS}" stroke-width="2.5"`)),
  mark: { width: 20, height: 20, svg: oval(10, 10, 10, 10, ASKS) + line('M5.5 8h9M5.5 12.5h5', '#5c3510', 2.4) },
  ...Object.fromEntries(
    ['#d5687b', '#a77429', '#4790c3', '#b465d1', '#4f4f53'].map((color, i) => [`2d/ui/liveStreaming/3/art0${i + 1}`, badge(color)]),
  ),
} satisfies Record<string, Drawing>;
