/*
 * Plays one touch on a slider, from the press to beyond the end of the track, and checks the
 * events sent and where the knob stops.
 */
import { expect, it } from 'vitest';
import { engine } from './engine';
import { Node } from './node';
import { NodePlatform } from './platform/nodePlatform';
import { usePlatform } from './platform/platform';
import { SLIDE, Slider } from './slider';

usePlatform(new NodePlatform());

it('a slider moves its knob with the finger, without a jump, and not past the ends', () => {
  engine.start();
  const track = engine.canvas.addChild(new Node().setContentSize(200, 10));
  const slider = track.addComponent(Slider);
  slider.knob = track.addChild(new Node().setContentSize(40, 40));
  slider.progress = 0.5;
  const heard: number[] = [];
  track.on(SLIDE, (part: number) => heard.push(part));
  const { x, y } = track.toWorld();
  // The edge of the knob reaches above the thin track.
  engine.touches.began(1, { x: x + 15, y: y + 15 });
  // The press was 15 right of the knob's middle, so `grip` is −15: (65 − 15 + 100) / 200 = 0.75.
  engine.touches.moved(1, { x: x + 65, y: y + 15 });
  engine.touches.moved(1, { x: x + 400, y: y + 15 });
  // The press itself sends nothing, because it leaves the progress at 0.5.
  expect([heard, slider.knob.x]).toEqual([[0.75, 1], 100]);
});
