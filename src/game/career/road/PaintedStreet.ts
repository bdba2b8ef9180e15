import { cfg } from '@/cfg';
import { CHANGED, Node } from '@/engine/node';
import { picture } from '@/kit/build';

const [WIDTH, HEIGHT] = [1440, 414] as const;
/** Where houses stand: their middles from the left one on, and how high over the middle of the street. */
const HOUSES = { first: -399, next: 190, y: 36 } as const;
const land = (name: string): Node => picture(`game/careerRoad/${name}`, { width: WIDTH, height: HEIGHT });

/** The same street twice, in pencil and over it in colour, as far as somebody has painted. */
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
        layer.addChild(picture(layer === this.colour ? house : `${house}Pencil`)).setPosition(HOUSES.first + i * HOUSES.next, HOUSES.y);
      }
    }
  }
  /** To here it has colour, counted from the middle. */
  paint(to: number): void {
    if (to === this.painted) return;
    this.painted = to;
    this.colour.clip = { x: -WIDTH / 2, y: -HEIGHT / 2, width: Math.max(0, to + WIDTH / 2), height: HEIGHT };
    this.colour.mark(CHANGED.look);
    this.edge.setPosition(to, 0);
    this.edge.active = to > -WIDTH / 2 && to < WIDTH / 2;
  }
}
