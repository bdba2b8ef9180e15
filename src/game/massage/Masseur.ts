/*
 * Shows the chosen masseur's face and words. use has to come before meet or say, since both work
 * on the parts it stores. Words bring the talk face unless another is given, and empty words bring
 * back the smile.
 */
import { Component } from '@/engine/component';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import type { Speaking } from '@/world/stage/Speaking';

export type MasseurFace = 'smile' | 'talk' | 'wow';

/** The masseur beside the bed, with a face that changes while he speaks. */
export class Masseur extends Component {
  private parts!: { picture: Sprite; speaking: Speaking };
  private id = 1;

  use(picture: Sprite, speaking: Speaking): this {
    this.parts = { picture, speaking };
    return this;
  }
  meet(therapistId: number): void {
    this.id = therapistId;
    this.say('');
  }
  say(words: string, face: MasseurFace = words ? 'talk' : 'smile'): void {
    show(this.parts.picture, `game/massage/therapist${this.id}${face}`);
    this.parts.speaking.say(words, 0);
  }
}
