import { dark, g, light, line, oval, path, rect, rng } from '../gen/svg';
import type { Drawing } from '../picture';

/** How deep sheds are on the map, and how high their front is. */
const [DEPTH, EAVES, GABLE] = [550, 130, 218];
const DOOR = { width: 132, height: 112 } as const;
const WOOD = '#8a5a3c';

/** A part of a shed: gable to the front, roof behind it. One sees in by its door, where it has one. */
function bay(width: number, roof: string, wall: string, bDoor: boolean): Drawing {
  const [half, top] = [width / 2, DEPTH - 24];
  const [left, right, foot] = [-half + 10, half - 10, 0];
  const apex = -GABLE;
  const back = -(top - (GABLE - EAVES));
  const slope = (side: -1 | 1, c: string) =>
    path(`M0 ${apex - 8}V${-top}L${side * (half + 4)} ${back}V${-EAVES + 14}Z`, c) +
    [0.16, 0.32, 0.48, 0.64, 0.8]
      .map((at) => line(`M${side * half * at} ${apex + (GABLE - EAVES) * at - 6}V${-top + (GABLE - EAVES) * at + 4}`, dark(c, 0.1), 4))
      .join('');
  const planks = Array.from({ length: Math.floor(width / 34) }, (_, i) => {
    const x = left + 24 + i * 34;
    const high = EAVES + (GABLE - EAVES) * (1 - Math.abs(x) / half) - 14;
    return Math.abs(x) < DOOR.width / 2 + 8 && bDoor
      ? rect(x, -high, 3, high - DOOR.height - 8, dark(wall, 0.12))
      : rect(x, -high, 3, high, dark(wall, 0.12));
  }).join('');
  const front = bDoor
    ? `M${left} ${foot}V${-EAVES + 8}L0 ${apex}L${right} ${-EAVES + 8}V${foot}H${DOOR.width / 2}V${-DOOR.height}H${-DOOR.width / 2}V${foot}Z`
    : `M${left} ${foot}V${-EAVES + 8}L0 ${apex}L${right} ${-EAVES + 8}V${foot}Z`;
  const inner = bDoor
    ? line(`M${-DOOR.width / 2} 0V${-DOOR.height}H${DOOR.width / 2}V0`, WOOD, 9) +
      rect(-DOOR.width / 2 - 12, -DOOR.height - 14, DOOR.width * 1.9, 8, dark(WOOD, 0.2), 3)
    : rect(-44, -92, 88, 56, '#5f4636', 6) + rect(-44, -68, 88, 6, light(wall, 0.3)) + line('M0-92V-36', light(wall, 0.3), 6);
  return {
    width: width + 24,
    height: DEPTH + 20,
    svg: g(
      half + 12,
      DEPTH + 8,
      slope(-1, roof) +
        slope(1, dark(roof, 0.14)) +
        path(front, wall) +
        planks +
        oval(0, -GABLE + 56, 19, 19, WOOD) +
        oval(0, -GABLE + 56, 14, 14, '#ffdf7e') +
        line(`M0 ${-GABLE + 42}v28M-14 ${-GABLE + 56}h28`, WOOD, 4) +
        inner +
        line(`M${-half - 4} ${-EAVES + 12}L0 ${apex - 6}L${half + 4} ${-EAVES + 12}`, light(roof, 0.4), 13) +
        rect(-6, -top, 12, top - GABLE, light(roof, 0.25), 4),
    ),
  };
}
/** Where another part can be built: string between pegs, and wood that somebody has begun to pile. */
function plot(width: number): Drawing {
  const [w, h] = [width - 20, 300];
  const pegs = [
    [12, 12],
    [w - 12, 12],
    [w - 12, h - 12],
    [12, h - 12],
  ];
  return {
    width: w,
    height: h,
    svg:
      rect(8, 8, w - 16, h - 16, '#c98d52', 18, 'opacity=".18"') +
      line(`M12 12H${w - 12}V${h - 12}H12Z`, '#fff4dc', 3) +
      pegs.map(([x, y]) => rect(x! - 4, y! - 14, 8, 24, WOOD, 3)).join('') +
      g(w / 2, h * 0.62, [0, 1, 2, 3].map((i) => rect(-70 + i * 9, -i * 12, 130 - i * 14, 11, i % 2 ? '#dcae74' : '#c98d52', 4)).join('')) +
      [0.2, 0.78, 0.36]
        .map((at, i) =>
          line(`M${w * at} ${h * (0.3 + i * 0.2)}l-6-12M${w * at} ${h * (0.3 + i * 0.2)}l1-15M${w * at} ${h * (0.3 + i * 0.2)}l7-11`, '#6fae4a', 4),
        )
        .join(''),
  };
}
/** Boards, straw and a trough along the back wall. */
function floor(width: number): Drawing {
  const random = rng(width);
  const boards = Array.from({ length: 11 }, (_, i) => rect(0, i * 50, width, 48, i % 2 ? '#c99a68' : '#c19060')).join('');
  const straw = Array.from({ length: Math.round(width / 3) }, () => {
    const [x, y] = [random() * (width - 30) + 10, 70 + random() * (DEPTH - 100)];
    return line(`M${x} ${y}l${8 + random() * 12} ${-5 + random() * 10}`, random() < 0.5 ? '#f2d79a' : '#ffe6ac', 3.4);
  }).join('');
  return {
    width,
    height: DEPTH,
    svg:
      rect(0, 0, width, DEPTH, '#a9764a', 6) +
      boards +
      rect(0, 0, width, 58, '#7a5036') +
      rect(0, 0, width, 44, '#8f6244') +
      Array.from({ length: Math.floor(width / 46) }, (_, i) => rect(14 + i * 46, 0, 4, 44, '#7a5036')).join('') +
      rect(24, 48, width - 48, 30, '#6b4a34', 8) +
      rect(28, 46, width - 56, 20, '#9ccf5f', 8) +
      Array.from({ length: Math.floor(width / 20) }, (_, i) => line(`M${34 + i * 19} 58l4-16`, '#7fbf4f', 4)).join('') +
      straw,
  };
}
const leaf: Drawing = {
  width: DOOR.width,
  height: DOOR.height,
  svg:
    rect(0, 0, DOOR.width, DOOR.height, WOOD, 6) +
    rect(7, 7, DOOR.width - 14, DOOR.height - 12, '#c79a6c', 4) +
    line(`M12 ${DOOR.height - 10}L${DOOR.width - 12} 12M12 12L${DOOR.width - 12} ${DOOR.height - 10}`, WOOD, 8) +
    oval(DOOR.width - 22, DOOR.height * 0.52, 5.5, 5.5, '#ffd23f'),
};

/** A corner with straw and a window, for whoever is looked at from near. */
const stall: Drawing = {
  width: 264,
  height: 238,
  svg:
    rect(0, 0, 264, 238, '#d9b077', 20) +
    rect(0, 0, 264, 176, '#e9cc9c', 20) +
    [44, 88, 132, 176, 220].map((x) => rect(x, 0, 3, 168, '#dcb980')).join('') +
    rect(22, 24, 82, 66, '#8a5a3c', 9) +
    rect(28, 30, 70, 54, '#a8d8ee', 6) +
    path('M28 70Q48 56 98 72V78Q98 84 92 84H34Q28 84 28 78Z', '#8fcf5a') +
    line('M63 30V84M28 57H98', '#8a5a3c', 5) +
    oval(132, 204, 112, 20, '#e6c67e') +
    Array.from({ length: 22 }, (_, i) => line(`M${22 + i * 10.5} ${206 - (i % 3) * 8}l${12 - (i % 4) * 6}-9`, i % 2 ? '#fff0b8' : '#f2d79a', 4)).join(
      '',
    ),
};
const sunset: Drawing = {
  width: 264,
  height: 200,
  svg:
    rect(0, 0, 264, 200, '#ffcf9a', 20) +
    oval(132, 128, 104, 86, '#ffe2ac') +
    oval(132, 126, 44, 44, '#fff3cf') +
    path('M0 132Q70 104 140 128T264 122V180Q264 200 244 200H20Q0 200 0 180Z', '#8fb86a') +
    path('M0 156Q90 132 264 160V180Q264 200 244 200H20Q0 200 0 180Z', '#7aa65c') +
    [30, 70, 204, 236].map((x, i) => oval(x, 164 + (i % 2) * 14, 4, 4, '#fff') + oval(x, 164 + (i % 2) * 14, 1.8, 1.8, '#ffd45e')).join(''),
};

const cow = ['#c8422f', '#e9bd90'] as const;
const sheep = ['#5f7fb5', '#ecdcc2'] as const;
/** Each shed from its door on: a new part with each level. */
const sheds = { cow: [280, 300, 300], sheep: [280, 340, 310] } as const;

export default Object.fromEntries([
  ...Object.entries(sheds).flatMap(([name, widths]) =>
    widths.flatMap((width, i): [string, Drawing][] => {
      const [roof, wall] = name === 'cow' ? cow : sheep;
      return [
        [`${name}Bay${i + 1}`, bay(width, roof, wall, i === 0)],
        [`${name}Floor${i + 1}`, floor(width)],
        ...(i > 0 ? [[`${name}Plot${i + 1}`, plot(width)] as [string, Drawing]] : []),
      ];
    }),
  ),
  ['door', leaf],
  ['stall', stall],
  ['sunset', sunset],
]) as Record<string, Drawing>;
