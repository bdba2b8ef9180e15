import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';

/** Where things leave the belt, and its pictures begin anew. */
export const checkOutPosX = 650;

/** Two pictures of a belt that follow each other. */
export class ComTransportBelt extends Component {
  private panel!: { readonly transportSpeed: number };
  private belts: [belt1: Node, belt2: Node] | null = null;

  initSpeed(panel: { readonly transportSpeed: number }, belt1: Node, belt2: Node): void {
    this.panel = panel;
    this.belts = [belt1, belt2];
    belt2.x = belt1.x - belt1.width;
  }
  /** Its own frames do nothing: it stands still when the hall does. */
  tryUpdate(dt: number): void {
    if (!this.belts) return;
    const [belt1, belt2] = this.belts;
    for (const belt of this.belts) belt.x += this.panel.transportSpeed * dt;
    if (belt1.x >= checkOutPosX) belt1.x = belt2.x - belt1.width;
    if (belt2.x >= checkOutPosX) belt2.x = belt1.x - belt1.width;
  }
}
