/*
 * Fills the floors of the plan's areas, with one painter for each area name. `areas` turns an
 * area's rectangle into a box and hands it to the painter found in `floors`, which adds its shapes
 * from back to front, because later drawings cover earlier ones. Every painter starts with a fill
 * or grass that reaches past the area by `BEYOND`, and lays its details on that. Random places,
 * sizes and colours come from `noise` at a grid position, with its own salt for each choice, so a
 * new run gives the same ground.
 */
import * as plan from '#content/city/plan';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { grass, HALL, kerb, PAVING, plain, RED_STONE, slabs, tufts } from './surfaces';
import { type Box, forCells, type GroundCanvas, noise } from './TileCanvas';

function petals(canvas: GroundCanvas, box: Box, every = 46): void {
  if (!canvas.fine) return;
  // About 62 of 100 cells get a petal. It may lie up to 40 to the right and 34 below the cell's
  // corner whatever `every` is, so with small cells the petals mix across cells and can leave the
  // box a little.
  forCells(box, every, every * 0.87, (x, y) => {
    if (noise(x, y, 41) > 0.62) return;
    const cx = Math.round(x + 40 * noise(x, y, 42));
    const cy = Math.round(y - 34 * noise(x, y, 43));
    canvas.add([cx - 6, cy - 5, cx + 6, cy + 5], oval(cx, -cy, 4.4, 2.6, noise(x, y, 44) < 0.5 ? '#ffd6e4' : '#ffb0cb'));
  });
}

const VALLEY = { rock: '#7a6aa8', moss: '#8fe0ad', grass: '#a6f0bf', shade: '#79cfa0' };

/** Paints the valley of the peach garden: grass up to the rocks, a path from one end to the other, and petals under each tree. */
function peachGarden(canvas: GroundCanvas, box: Box): void {
  const [left, bottom, right, top] = box;
  plain(canvas, wider(box), VALLEY.grass);
  forCells(box, 420, 260, (x, y) => {
    const [cx, cy, size] = [x + 380 * noise(x, y, 56), y - 220 * noise(x, y, 57), 90 + 130 * noise(x, y, 58)];
    canvas.add([cx - size, cy - size, cx + size, cy + size], oval(cx, -cy, size, size * 0.42, noise(x, y, 59) < 0.6 ? VALLEY.moss : '#bdfbd0'));
  });
  tufts(canvas, box, { every: 64, flowers: 0.3, blade: '#63bd8d' });
  // This is an SVG y, so its sign is already turned. The path below uses it directly, and for a
  // map y the distance from the middle is `y + middle`.
  const middle = -(bottom + top) / 2;
  const way = `M${left - 90} ${middle + 160}C${left + 700} ${middle - 260} ${right - 800} ${middle + 380} ${right + 90} ${middle - 120}`;
  canvas.add(
    box,
    line(way, VALLEY.shade, 134) + line(way, '#e0bd92', 118) + line(way, '#fbe3bd', 102) + line(way, '#f0d2a6', 6, 'stroke-dasharray="26 60"'),
  );
  // Both gardens walk the same list of trees, so the test of the position keeps each garden to its
  // own.
  for (const [kind, x, y] of plan.trees) {
    if (kind < 17 || x < left || x > right || y < bottom || y > top) continue;
    canvas.add([x - 90, y - 40, x + 100, y + 40], oval(x + 6, -y, 84, 30, '#c8ffe0', 'opacity=".5"'));
    // Smaller cells make the petals denser here: 170 by 56 units give 9 by 4 cells, hence about 22
    // petals a tree.
    petals(canvas, [x - 80, y - 26, x + 90, y + 30], 20);
  }
  petals(canvas, box);
  // Rocks on the three sides without a wall. They leave a gap for the path.
  for (let x = left; x <= right; x += 74) boulder(canvas, x, bottom + 6);
  // With bottom 0 and top 1000, `middle` is -500: a rock at y 800 is 300 away and is painted, one
  // at 700 is 200 away and is left out. The path's ends lie 160 and 120 from the middle and its
  // widest line reaches 67 further, 227 at most, so the gap of 260 has to grow if the path does.
  for (let y = top; y > bottom; y -= 46) for (const x of [left, right]) if (Math.abs(y + middle) > 260) boulder(canvas, x, y);
}
function boulder(canvas: GroundCanvas, x: number, y: number): void {
  // From 30 to 52. The square box also holds the shadow, which is moved down by 9: at size 30 it
  // reaches 18 + 9 = 27 below the middle.
  const size = 30 + 22 * noise(x, y, 51);
  canvas.add(
    [x - size, y - size, x + size, y + size],
    oval(x, 9 - y, size, size * 0.6, dark(VALLEY.rock, 0.45)) +
      oval(x, -y, size, size * 0.6, VALLEY.rock) +
      oval(x - size * 0.2, -y - size * 0.16, size * 0.6, size * 0.26, light(VALLEY.rock, 0.16)),
  );
}

/** Paints a puddle of mud in which pigs lie. */
function puddle(canvas: GroundCanvas, { x, y, width, height }: plan.Rect): void {
  // Here x and y are the middle of the rectangle, whereas `areas` takes them as the lower left
  // corner.
  const [rx, ry] = [width / 2, height / 2];
  canvas.add(
    [x - rx, y - ry, x + rx, y + ry],
    oval(x, -y, rx, ry, '#d3ab79') +
      oval(x - rx * 0.04, -y + ry * 0.05, rx * 0.88, ry * 0.84, '#b08560') +
      oval(x + rx * 0.06, -y + ry * 0.12, rx * 0.72, ry * 0.62, '#9a7051') +
      oval(x - rx * 0.3, -y - ry * 0.24, rx * 0.2, ry * 0.12, '#cfa882') +
      oval(x + rx * 0.32, -y + ry * 0.34, rx * 0.1, ry * 0.08, '#cfa882'),
  );
}

const GLOWS = ['#8fe0f0', '#ff9fd0', '#ffd45e'];
/** Paints crystals that light the cave. */
function crystals(canvas: GroundCanvas, x: number, y: number, color: string): void {
  // The paths are written around 0, 0, so `g` has to bring them to the crystal's place. Only the
  // glow is given in map positions.
  canvas.add(
    [x - 60, y - 40, x + 60, y + 60],
    oval(x, -y, 54, 30, color, 'opacity=".16"') +
      g(
        x,
        -y,
        path('M-10 8L-5-26L3-36L10 8Z', color) + path('M3-36L10 8H3Z', dark(color, 0.2)) + path('M-22 10L-18-8L-13-14L-7 10Z', light(color, 0.3)),
      ),
  );
}

/** Map units by which the ground of a place goes on beyond its edges. */
const BEYOND = 1100;
const wider = ([left, bottom, right, top]: Box): Box => [left - BEYOND, bottom - BEYOND, right + BEYOND, top + BEYOND];

/**
 * The keys are area names from the plan. An area added there needs an entry here, or `areas`
 * throws.
 */
const floors: Record<string, (canvas: GroundCanvas, box: Box) => void> = {
  AreaPigFarm(canvas, box) {
    grass(canvas, wider(box));
    // The village lane, with its ruts.
    const lane: Box = [box[0] - BEYOND, -855, box[2] + BEYOND, -745];
    plain(canvas, [lane[0], lane[1] - 6, lane[2], lane[3] + 6], '#c9a673');
    plain(canvas, lane, '#dfc08f');
    // `rect` takes the upper left corner, so `-y - 4` puts the middle of a rut 8 units high on y.
    for (const y of [-825, -780]) canvas.add([lane[0], y - 6, lane[2], y + 6], rect(lane[0], -y - 4, lane[2] - lane[0], 8, '#d2b07c', 4));
    // Bare ground in front of the houses, where people have worn off the grass.
    const trodden = (grown: number) =>
      `M${11210 - grown} 310C${11400 - grown} ${190 - grown} 12300 ${200 - grown} ${12540 + grown} 300C${12680 + grown} 420 ${12560 + grown} ${620 + grown} 12180 ${640 + grown}C12060 ${650 + grown} 12000 700 ${11980 + grown} 760H${11820 - grown}C11800 700 11740 ${650 + grown} 11600 ${650 + grown}C${11200 - grown} ${640 + grown} ${11080 - grown} 460 ${11210 - grown} 310Z`;
    // The outline's numbers are SVG values, so its y from 180 to 760 lies between -760 and -180 on
    // the map. The box must be changed along with the outline. The larger shape comes first and
    // shows as a rim.
    canvas.add([11050, -780, 12720, -150], path(trodden(10), '#c9a673') + path(trodden(0), '#e8cb96'));
    for (const place of plan.places.pigvillage ?? []) if (place.name === 'PigFarmPuddle') puddle(canvas, place);
  },
  AreaYear2024(canvas, box) {
    slabs(canvas, wider(box), PAVING);
    const street: Box = [box[0] - BEYOND, -1000, box[2] + BEYOND, -600];
    slabs(canvas, street, RED_STONE);
    kerb(canvas, street, 'tb');
    // Paving round the fireworks, and a carpet up to the stage.
    canvas.add(
      [16950, -210, 18450, 960],
      oval(17700, -375, 700, 540, '#f6cfae') + oval(17700, -375, 640, 490, '#f1e1c6') + oval(17700, -375, 240, 180, '#f6cfae'),
    );
    plain(canvas, [20230, -120, 20470, 520], '#e2553f');
    // The stripes are 6 wide and lie 8 inside both edges of the carpet, which runs from 20230 to
    // 20470.
    for (const x of [20238, 20456]) plain(canvas, [x, -120, x + 6, 520], '#ffd23f');
  },
  AreaMuseum(canvas, box) {
    plain(canvas, wider(box), '#7a6070');
    slabs(canvas, box, HALL);
    const [left, bottom, right, top] = box;
    // Carpets that lead past the stands.
    for (const y of [bottom + 60, bottom + 560, bottom + 1060]) {
      plain(canvas, [left + 120, y, right - 120, y + 96], '#b9473a', 10);
      plain(canvas, [left + 130, y + 9, right - 130, y + 87], '#d2604c', 6);
    }
    plain(canvas, [left, top - 160, right, top], '#d5bf9f');
  },
  AreaCollapse(canvas, box) {
    plain(canvas, wider(box), '#33294a');
    plain(canvas, box, '#6b587c', 40);
    const [left, bottom, right, top] = box;
    // A centre moves up to 200 right and 120 down from its cell's corner. The margins of 300 and
    // 170 keep it 100 from the right edge and 50 from the bottom, enough for a crystal, which
    // needs 60 and 40.
    forCells([left + 60, bottom + 170, right - 300, top - 60], 210, 130, (x, y) => {
      const chance = noise(x, y, 45);
      const cx = x + 200 * noise(x, y, 46);
      const cy = y - 120 * noise(x, y, 47);
      const wide = 50 + 90 * chance;
      canvas.add([cx - wide, cy - wide, cx + wide, cy + wide], oval(cx, -cy, wide, wide * 0.42, chance < 0.5 ? '#5f4e70' : '#77648a'));
      // One number decides size, colour and extras. At 0.9 the spot is 131 to each side, light,
      // and bears a crystal; from 0.4 to 0.84 it bears a stone, and below that nothing. `noise`
      // stays under 1, so the index never runs past `GLOWS`.
      if (chance > 0.84) crystals(canvas, cx, cy, GLOWS[Math.floor(noise(x, y, 48) * GLOWS.length)]!);
      else if (chance > 0.4)
        canvas.add(
          [cx - 20, cy - 20, cx + 20, cy + 20],
          oval(cx + 3, -cy + 3, 13, 7, '#4f4060') + oval(cx, -cy, 12, 8, '#8d7a9c') + oval(cx - 3, -cy - 2, 6, 3, '#a898b4'),
        );
    });
  },
  AreaPeachGarden1: peachGarden,
  AreaPeachGarden2: peachGarden,
};

/** Paints the places outside the city. Each has its own kind of floor. */
export function areas(canvas: GroundCanvas): void {
  for (const { name, x, y, width, height } of plan.areas) {
    const box: Box = [x, y, x + width, y + height];
    const floor = floors[name];
    if (!floor) throw new Error(`art/ground/areas.ts: ${name} has no floor`);
    floor(canvas, box);
    // These come after the floor, so they lie over whatever it painted in the box.
    if (name === 'AreaPigFarm') tufts(canvas, box, { every: 130, flowers: 0.8 });
  }
}
