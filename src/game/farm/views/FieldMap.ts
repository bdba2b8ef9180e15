/*
 * Draws every bed of every field and reports which plant the player taps. `fieldMap` builds the
 * nodes once and collects them in `beds`; `refresh` then paints them from the farm's records, and
 * `choose` searches the same list. The owner sets `fOnChosen` and calls `refresh` after building
 * and after each change, because nothing here watches the records.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { fill, name, type Place, picture, settle, show, skin, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { grid_state, seed_stage } from '../codes';
import { soilLook } from '../looks';
import type { FarmGrid } from '../record';

/**
 * The soil picture and the selection frame take their sizes from this too.
 */
const BED = { width: 40, height: 46 } as const;

/** The icon for what a plant needs; '' for nothing. */
function callOf({ seedStage, state }: Readonly<FarmGrid>): string {
  // The first match wins, so a withered plant shows no other need, and a ripe plant that is dry
  // shows the droplet instead of the basket.
  if (seedStage === seed_stage.withered) return 'icon/wilted-flower';
  if (state === grid_state.dry) return 'icon/droplet';
  if (state === grid_state.pest) return 'icon/bug';
  return seedStage === seed_stage.mature ? 'icon/basket' : '';
}
interface Bed {
  id: number;
  node: Node;
  soil: Sprite;
  plant: Sprite;
  call: Sprite;
}

/** All fields on one page, with their plants and what those need. A tap chooses the nearest plant. */
export class FieldMap extends Component {
  /**
   * Receives the bed's id in `farm_grid_db`, not its position in `beds`.
   */
  fOnChosen: (gridIdx: number) => void = () => {};
  readonly beds: Bed[] = [];
  frame!: Node;

  override onLoad(): void {
    registerTouchHandler(this.node, (touch) => touch.isClick() && this.choose(touch));
  }
  private choose(touch: Touch): void {
    const finger = touch.getLocation();
    // Beds sit inside nested boxes, so their middles are converted to world coordinates before
    // they are compared with the finger.
    const far = ({ node }: Bed): number => {
      const { x, y } = node.toWorld({ x: 0, y: 0 });
      return Math.hypot(x - finger.x, y - finger.y);
    };
    // Only beds whose plant picture is on take part, so this depends on the last `refresh`. There
    // is no limit to the distance: a tap on an empty bed picks the nearest plant, and without
    // plants nothing happens. `filter` makes a new array, so sorting leaves `beds` in order.
    const [nearest] = this.beds.filter(({ plant }) => plant.node.active).sort((a, b) => far(a) - far(b));
    if (nearest) this.fOnChosen(nearest.id);
  }

  refresh(chosenId: number): void {
    for (const { id, node, soil, plant, call } of this.beds) {
      const { fieldId, gridId } = cfg.get_farm_grid_db(id)!;
      const grid = game.mgrFarm.getGridInfo(fieldId, gridId)!;
      // An empty bed finds no seed row, and its plant picture is switched off below.
      const seed = cfg.get_farm_seed_db(grid.seedId);
      show(soil, grid.bUnlock ? soilLook(grid) : 'game/farm/grass');
      plant.node.active = seed !== undefined;
      if (seed) show(plant, seed.nameIcon);
      const calls = callOf(grid);
      call.node.active = calls !== '';
      if (calls) show(call, calls);
      // All beds share one frame. If no bed has `chosenId`, the frame isn't touched.
      if (id === chosenId) node.addChild(this.frame, -1);
    }
  }
}

function bed(id: number): Bed {
  const node = new Node().setContentSize(BED.width, BED.height);
  const part = (width: number, height: number, x = 0, y = 0) => {
    const child = node.addChild(picture('', { width, height })).setPosition(x, y);
    return child.getComponent(Sprite)!;
  };
  return { id, node, soil: part(BED.width, BED.height), plant: part(27, 27, 0, -1), call: part(21, 21, 11, 13) };
}

export const fieldMap = <const N extends string>(field: N, place: Place = {}): Piece<{ [K in N]: FieldMap }> =>
  piece(() => {
    const node = new Node();
    const map = node.addComponent(FieldMap);
    // Ten larger than a bed each way, 50 by 56, so that its rim shows around the soil.
    map.frame = skin('slotOn', BED.width + 10, BED.height + 10);
    const fields = Object.values(cfg.get_farm_field_db_map()).map((row) => {
      const own = Object.values(cfg.get_farm_grid_db_map())
        .filter(({ fieldId }) => fieldId === row.id)
        .map(({ id }) => bed(id));
      // These must be the same objects whose nodes are added below, or `refresh` would paint beds
      // that nobody sees.
      map.beds.push(...own);
      const beds = new Node();
      for (const one of own) beds.addChild(one.node);
      const box = new Node();
      box.addChild(words(row.name, 'label').node);
      box.addChild(fill(beds, 'grid', [], { columns: 4, gap: 2 }));
      return fill(box, 'column', [], { gap: 2 });
    });
    const page = new Node();
    for (const one of fields) page.addChild(one);
    node.addChild(fill(page, 'grid', [], { columns: 2, gap: 12 }));
    // Read only after `fill` has laid out the page, since the size comes from its contents.
    node.setContentSize(page.width, page.height);
    return name(settle(node, place), field, map, place);
  });
