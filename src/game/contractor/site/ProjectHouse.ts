import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { ZVPointLight } from '@/world/light/ZVPointLight';

const STOREY = 78;
const STOREYS = 3;
/** Rows of bricks in a storey. */
const ROWS = 6;
const ROW = 12;

/** The house behind the workers shows their progress: a storey for each phase, and a row of bricks for each sixth of a phase. */
export class ProjectHouse extends Component {
  /** Storey of the current phase, and its rows of bricks. */
  private storey!: Node;
  private rows: Sprite[] = [];

  /** Storeys below the current phase are lived in, those above it are only a scaffold. */
  build(phase: number): void {
    this.node.removeAllChildren();
    for (let storey = 1; storey <= STOREYS; storey++) {
      const floor = this.node.addChild(new Node()).setPosition(0, STOREY * (storey - 0.5));
      const part = (which: string): Node => floor.addChild(picture(`game/crew/${which}`));
      if (storey < phase) {
        part('storeyDone');
        const lights = part('storeyLit');
        lights.getComponent(Sprite)!.material = 'light';
        lights.addComponent(ZVPointLight).startHour = 17;
      } else if (storey === phase) {
        this.storey = floor;
        part('storeyBare');
        this.rows = Array.from({ length: ROWS }, (_, i) => {
          const row = part('row').setPosition(0, (i + 0.8) * ROW - STOREY / 2);
          const sprite = row.getComponent(Sprite)!;
          sprite.type = 'filled';
          return sprite;
        });
        part('pillars');
      } else part('scaffold');
    }
    this.show(0);
  }
  /** Finishes the storey: the scaffold goes, and lights come on behind the new windows. */
  moveIn(): void {
    const { storey } = this;
    this.rows = [];
    storey.removeAllChildren();
    storey.addChild(picture('game/crew/storeyDone'));
    const lights = storey.addChild(picture('game/crew/storeyLit'));
    lights.getComponent(Sprite)!.material = 'light';
    lights.opacity = 0;
    tween(lights).delay(0.5).to(0.4, { opacity: 255 }).start();
    storey.scaleY = 0.8;
    tween(storey).to(0.4, { scaleY: 1 }, ease.backOut).start();
  }
  /** `part`: how much of the storey is built, 0 to 1. */
  show(part: number): void {
    for (const [i, row] of this.rows.entries()) {
      const range = Math.max(0, Math.min(1, part * ROWS - i));
      if (row.fill.range !== range) row.fill = { kind: 'horizontal', start: 0, range };
    }
  }
}
