import { cfg } from '@/cfg';
import { CHANGED, Node } from '@/engine/node';
import { picture } from '@/kit/build';

const [WIDTH, HEIGHT] = [1440, 414] as const;
/** Half the width of the street. Painted up to −`ENDS` it is all in pencil, up to `ENDS` all in colour. */
export const ENDS = WIDTH / 2;
/** Height of the ground under the houses, from the middle of the picture. */
const GROUND = 36;
/** Returns the x of a house's middle. `place` counts from 0 on each page. */
export const houseAt = (place: number): number => -399 + 190 * place;
const land = (name: string): Node => picture(`game/careerRoad/${name}`, { width: WIDTH, height: HEIGHT });

/** A street that is drawn twice: in pencil, and above that in colour, as far as the player's life has come. */
export class PaintedStreet extends Node {
  private readonly sketch = this.addChild(land('landPencil'));
  private readonly colour = this.addChild(land('land'));
  private readonly edge = this.addChild(picture('game/careerRoad/edge', { width: 120, height: HEIGHT }));

  private painted: number | null = null;

  showHouses(stageIds: readonly number[]): void {
    for (const layer of [this.sketch, this.colour]) {
      for (const old of [...layer.children]) old.destroy();
      for (const [i, id] of stageIds.entries()) {
        const { house } = cfg.get_working_road_task_db(id)!;
        layer.addChild(picture(layer === this.colour ? house : `${house}Pencil`)).setPosition(houseAt(i), GROUND);
      }
    }
  }
  /** Shows the colours up to x = `to`, measured from the middle. */
  paint(to: number): void {
    if (to === this.painted) return;
    this.painted = to;
    this.colour.clip = { x: -ENDS, y: -HEIGHT / 2, width: Math.max(0, to + ENDS), height: HEIGHT };
    this.colour.mark(CHANGED.look);
    this.edge.setPosition(to, 0);
    this.edge.active = to > -ENDS && to < ENDS;
  }
}
