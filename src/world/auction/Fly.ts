import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { name, picture, show } from '@/kit/build';
import { piece } from '@/kit/piece';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';

const WINDOW = { x: -640, y: 230 } as const;
const FLAP = 0.06;
/** How far it swerves on its way. */
const SWERVE = 46;
/** How often it swerves on its way. */
const BENDS = 2.5;
const wings = (bUp: boolean): string => `game/auction/fly${bUp ? 2 : 1}`;

/** A fly in the auction hall, which sits down on the neighbour who bids next. */
export class Fly extends Component {
  private beat = 0;
  private bUp = false;

  override update(dt: number): void {
    this.beat += dt;
    if (this.beat < FLAP) return;
    this.beat = 0;
    this.bUp = !this.bUp;
    show(this.node.getComponent(Sprite)!, wings(this.bUp));
  }

  /** Flies to one place after the other, and sits on the last when the time is over. */
  visit(places: readonly Point[], seconds: number): void {
    const { node } = this;
    game.mgrSound.play(SOUND.flyHums);
    stopTweens(node);
    const flight = tween(node);
    for (const place of places) {
      let from = node.position;
      flight
        .call(() => {
          from = node.position;
          node.scaleX = place.x < from.x ? -1 : 1;
        })
        .over(seconds / places.length, (part) => {
          const bend = Math.sin(part * Math.PI * 2 * BENDS) * SWERVE * (1 - part);
          const rise = Math.sin(part * Math.PI) * SWERVE;
          node.setPosition(from.x + (place.x - from.x) * part, from.y + (place.y - from.y) * part + rise + bend);
        });
    }
    flight.start();
  }
  /** Flies out of the window, because no neighbour will bid. `by`: a place that it passes. */
  leave(seconds = 2.4, by?: Point): void {
    this.visit(by ? [by, WINDOW] : [WINDOW], seconds);
  }
}

export const fly = piece<{ fly: Fly }>(() => {
  const node = picture(wings(false)).setPosition(WINDOW.x, WINDOW.y);
  return name(node, 'fly', node.addComponent(Fly));
});
