import type { PortraitFace } from '#art/people/portraits';
import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { game } from '@/zvframework/game';
import { show } from './build';

export interface SpeakerLook {
  /** The person's name on the map, such as `NPCHotel`; `role` is the player. */
  who: string;
  says: string;
  /** `happy` if missing. */
  face?: PortraitFace;
}
/**
 * For people who change their clothes, by their names on the map: returns the figure that they have now. Features add them from a file of their
 * `world/` folder.
 */
export const dressed = new Map<string, () => string>();

interface Parts {
  portrait: Sprite;
  /** Hands that hold on to the edge of a window. */
  hands?: Sprite;
  line: Label;
  /** Width at which lines break. */
  widest: number;
}

/** A person's portrait on a screen, and the bubble with their line. */
export class SpeakingPortrait extends Component {
  private parts!: Parts;
  private look: SpeakerLook = { who: '', says: '' };

  use(parts: Parts, look: SpeakerLook): void {
    this.parts = parts;
    this.meet(look);
  }

  /** The bubble round the person's words. */
  get bubble(): Node {
    return this.parts.line.node.parent!;
  }
  /** Shows another line, and the face that goes with it. */
  say(says: string, face = this.look.face): void {
    this.meet({ ...this.look, says, ...(face && { face }) });
  }
  /** Shows another picture of the person until their next line; without a path the usual one. */
  strike(path = `portrait/${this.figure}/${this.look.face ?? 'happy'}`): void {
    show(this.parts.portrait, path);
  }
  private get figure(): string {
    const { who } = this.look;
    return who === 'role' ? game.mgrGameRole.figure : (dressed.get(who)?.() ?? who);
  }
  /** Puts another person in the same place. */
  meet(look: SpeakerLook): void {
    this.look = look;
    const { hands, line, widest } = this.parts;
    this.strike();
    if (hands) show(hands, `portrait/${this.figure}/hands`);
    // The bubble becomes as narrow as its words.
    line.node.width = widest;
    line.string = look.says;
    line.node.width = Math.ceil(line.textWidth);
    this.bubble.active = look.says !== '';
  }
}
