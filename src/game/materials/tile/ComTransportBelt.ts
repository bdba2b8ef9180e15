import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';

/** The end of the belt. */
export const checkOutPosX = 650;

/** The belt: two pictures that follow each other in a loop. */
export class ComTransportBelt extends Component {
  private panel!: { readonly transportSpeed: number };
  private belts: [belt1: Node, belt2: Node] | null = null;

  initSpeed(panel: { readonly transportSpeed: number }, belt1: Node, belt2: Node): void {
    this.panel = panel;
    this.belts = [belt1, belt2];
    belt2.x = belt1.x - belt1.width;
  }
  /** Called by the workshop, so that the belt stops with it. */
  tryUpdate(dt: number): void {
    if (!this.belts) return;
    const [belt1, belt2] = this.belts;
    for (const belt of this.belts) belt.x += this.panel.transportSpeed * dt;
    if (belt1.x >= checkOutPosX) belt1.x = belt2.x - belt1.width;
    if (belt2.x >= checkOutPosX) belt2.x = belt1.x - belt1.width;
  }
}
