/*
 * Builds a detector button with three lights and a pulsing ring, and shows on them how strong a
 * detection is. `radar` creates the nodes in their resting state and hands ring and lights to the
 * component through `use`, which has to happen before `show`. From then on `show` changes the
 * display whenever the detection differs from the last one.
 */
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { name, type Place, picture, settle, skin } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { roundButton } from '@/kit/words';
import type { Detection } from '@/world/digging/detection';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';

/**
 * Number of lights that are lit, and also the divisor for the length of a pulse.
 */
const strengths: Record<Detection, number> = { none: 0, phase1: 1, phase2: 2, phase3: 3 };

/** A detector with three lights, and a ring that pulses faster near a hidden thing. */
export class Radar extends Component {
  private shown: Detection = 'none';
  private readonly lights: Node[] = [];
  private ring!: Node;

  use(ring: Node, lights: readonly Node[]): void {
    this.ring = ring;
    this.lights.push(...lights);
  }
  show(detection: Detection): void {
    // Repeated calls with the same value must not restart the pulse.
    if (detection === this.shown) return;
    this.shown = detection;
    const strength = strengths[detection];
    for (const [i, light] of this.lights.entries()) light.color = i < strength ? color.tomato : color.line;
    stopTweens(this.ring);
    this.ring.active = strength > 0;
    // A pulse lasts 1.2, 0.6 or 0.4 seconds for strengths 1 to 3. Strength 0 would divide by zero.
    if (strength > 0)
      tween(this.ring)
        .set({ scale: 0.9, opacity: 200 })
        .to(1.2 / strength, { scale: 1.35, opacity: 0 }, ease.quadOut)
        .repeat()
        .start();
  }
}

/** A detector. The view uses `radar.show(…)`, and `buttonDetector` for touches. */
export const radar = (place: Place): Piece<{ radar: Radar; buttonDetector: ScleableButton }> =>
  piece(() => {
    const node = settle(picture('', { width: 76, height: 76 }), place);
    const ring = node.addChild(picture('2d/ui/kit/round76-danger'));
    // Matches the initial 'none' in `Radar`, for which `show` returns early.
    ring.active = false;
    node.addChild(roundButton('buttonDetector', 'detector', '探测').build());
    const lights = [-1, 0, 1].map((side) => {
      const light = node.addChild(skin('fill', 13, 13));
      light.color = color.line;
      light.setPosition(side * 18, 49 - Math.abs(side) * 5);
      return light;
    });
    const control = node.addComponent(Radar);
    control.use(ring, lights);
    return name(node, 'radar', control, place);
  });
