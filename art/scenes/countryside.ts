/*
 * Draws outdoor props as SVG strings from a width and a height, and for some of them the text of a
 * sign. The origin is the middle of the foot, so x runs from -w / 2 to w / 2 and whatever stands
 * above the ground has a negative y. Strings are joined from back to front: a later part covers an
 * earlier one, and changing the order changes what is hidden. `shed` and `cottage` take colours
 * first and return a prop, and the table `countryside` gives the props their names. Shares of w
 * and h stretch with the prop, while plain numbers keep their size.
 */
import felling from '../games/felling';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import type { Drawing } from '../picture';
import { herd } from '../things/herd';
import type { Prop } from './props';
import { board, shadow } from './signs';

const WOOD = '#b98a5c';
const DARK_WOOD = '#8a5a3c';

/** Draws a fence of planks between posts. If the fence runs away from the viewer, its posts are drawn one behind the other. */
const fence: Prop = (w, h) => {
  // A shape taller than wide is taken as a fence that runs away from the viewer. `new fence`
  // depends on this: it calls `fence` with a width of 20 for its sides and a height of 46 for its
  // front and back.
  if (h > w) {
    // Posts of 56 units every 60, counted from the far end. A height of 200 gives three, at -200,
    // -140 and -80. Below 60 there are none and only the thin rail is left.
    const posts = Array.from({ length: Math.floor(h / 60) }, (_, i) => rect(-8, -h + i * 60, 16, 56, i % 2 ? WOOD : '#c79a6c', 4)).join('');
    return rect(-3, -h, 6, h, DARK_WOOD) + posts;
  }
  // The upper limit on x makes the last post end at the right edge instead of beyond it. A width
  // of 200 gives posts at -100, -26, 48 and 88, where the last would otherwise stand at 122.
  const posts = Array.from({ length: Math.ceil(w / 74) + 1 }, (_, i) => rect(Math.min(-w / 2 + i * 74, w / 2 - 12), -h, 12, h, DARK_WOOD, 4)).join(
    '',
  );
  // Posts come last, so they cross in front of both rails.
  return (
    oval(0, 1, w / 2, 4, '#3b2a6b', 'opacity=".14"') +
    rect(-w / 2, -h * 0.82, w, h * 0.22, WOOD, 3) +
    rect(-w / 2, -h * 0.44, w, h * 0.22, WOOD, 3) +
    posts
  );
};

/**
 * Takes the colours once and returns a prop that can be drawn at different sizes.
 */
const shed =
  (roof: string, wall: string): Prop =>
  (w, h) => {
    const ridge = -h * 0.96;
    // The height of the wall is -eaves, so the wall meets the ground at 0. With h = 200 it is 92
    // high and the ridge lies at 192.
    const eaves = -h * 0.46;
    const tiles = Array.from({ length: Math.floor(w / 44) }, (_, i) => {
      // Spreads the seams evenly from 22 inside the left edge to 22 inside the right one. A width
      // of 240 gives five seams, 49 apart, from -98 to 98. The step needs at least two seams,
      // which means a width of 88 or more.
      const x = -w / 2 + 22 + i * ((w - 44) / Math.floor(w / 44 - 1));
      // The upper end is drawn in to 0.9 of x because the roof narrows by the same share, from w /
      // 2 at the eaves to 0.45 of w at the ridge.
      return line(`M${x * 0.9} ${ridge + 8}L${x} ${eaves}`, dark(roof, 0.14), 4);
    });
    // The roof reaches 10 units below the eaves and hides the top of the wall and its planks. The
    // two openings have a fixed height and end 92 below the eaves, so h should be at least 200 to
    // keep them off the ground.
    return (
      shadow(w) +
      rect(-w * 0.47, eaves, w * 0.94, -eaves, wall, 4) +
      Array.from({ length: Math.floor(w / 60) }, (_, i) => rect(-w * 0.47 + 20 + i * 58, eaves + 8, 3, -eaves - 8, dark(wall, 0.12))).join('') +
      [-0.32, 0.32]
        .map((at) => rect(w * at - 40, eaves + 40, 80, 52, '#5f4636', 6) + rect(w * at - 40, eaves + 62, 80, 6, light(wall, 0.3)))
        .join('') +
      path(`M${-w / 2} ${eaves + 10}L${-w * 0.45} ${ridge}H${w * 0.45}L${w / 2} ${eaves + 10}Z`, roof) +
      tiles.join('') +
      rect(-w * 0.46, ridge - 6, w * 0.92, 14, light(roof, 0.25), 6)
    );
  };

/**
 * Some paths write the minus sign as text before a number, as in V-, which needs a positive h. The
 * wall goes up to 0.56 of h and the roof starts at 0.52, so the overlap closes the joint. The
 * board is added only when there is a sign.
 */
const cottage =
  (roof: string, wall: string): Prop =>
  (w, h, { sign }) =>
    shadow(w) +
    rect(-w * 0.42, -h * 0.56, w * 0.84, h * 0.56, wall, 5) +
    rect(w * 0.3, -h * 0.56, w * 0.12, h * 0.56, dark(wall, 0.16)) +
    rect(-w * 0.44, -14, w * 0.88, 14, '#b9a3a0', 3) +
    path(`M-34 0V-${h * 0.3}Q0-${h * 0.4} 34-${h * 0.3}V0Z`, DARK_WOOD) +
    rect(-34, -h * 0.16, 68, 6, WOOD) +
    [-0.3, 0.22].map((at) => rect(w * at - 20, -h * 0.42, 40, 34, '#fff6d8', 5) + rect(w * at - 15, -h * 0.42 + 5, 30, 24, '#a8d8ee', 3)).join('') +
    path(`M${-w * 0.53}-${h * 0.52}L${-w * 0.36}-${h * 0.96}H${w * 0.36}L${w * 0.53}-${h * 0.52}Z`, roof) +
    [0.64, 0.76, 0.87].map((at) => line(`M${-w * (0.6 - at * 0.2)} ${-h * at}H${w * (0.6 - at * 0.2)}`, dark(roof, 0.13), 4)).join('') +
    (sign ? board(0, -h * 0.46, sign, '#c8422f', 20) : '');

/**
 * The text shrinks to fit the board: with w = 120, four characters get the limit of 26, and six
 * get 110 / 6, about 18. Without a sign two strokes stand in for writing, so the division by the
 * length is never reached.
 */
const signpost: Prop = (w, h, { sign }) =>
  oval(2, 0, 18, 4, '#3b2a6b', 'opacity=".2"') +
  rect(-5, -h * 0.6, 10, h * 0.6, DARK_WOOD, 3) +
  rect(-w / 2, -h, w, h * 0.48, dark(WOOD, 0.2), 7) +
  rect(-w / 2, -h - 3, w, h * 0.48, '#e3b681', 7) +
  (sign
    ? text(0, -h * 0.72, sign, Math.min(26, (w - 10) / sign.length), '#5b3a24')
    : line(`M${-w * 0.3} ${-h * 0.82}h${w * 0.6}M${-w * 0.3} ${-h * 0.68}h${w * 0.4}`, '#a9764a', 4));

/** Draws a picture of the tree-felling game, with its foot on the ground. */
const fromTheWoods = (name: string, x: number, y = 0, size = 1): string => {
  // The name must be a drawing of the felling game. An unknown one throws here, when the missing
  // value is taken apart.
  const { width, height, svg } = (felling as Record<string, Drawing>)[name]!;
  // Centres the scaled drawing on x and lets its lowest 12 units hang below y. A drawing 100 high
  // at size 0.5 is placed 44 above y.
  return g(x - (width * size) / 2, y - (height - 12) * size, svg, 0, size);
};
/** Draws the way into the wood: pines, and a gate of logs between them. */
const woodGate: Prop = (w, h, { sign = '' }) => {
  // The back row stands 34 above the ground line and so looks farther off. The remainder runs
  // through pine1, pine2 and pine3 and starts again, while the sizes switch between 0.92 and 1.06.
  const back = [-0.34, -0.17, 0.02, 0.2, 0.36].map((at, i) => fromTheWoods(`pine${(i % 3) + 1}`, w * at, -34, 0.92 + (i % 2) * 0.14));
  const front = [-0.35, 0.35].map((at, i) => fromTheWoods(`pine${i + 1}`, w * at, -4, 1.02));
  // x is the middle of the post. The lighter strip on its left side makes it look round.
  const post = (x: number) => rect(x - 13, -h * 0.72, 26, h * 0.72, DARK_WOOD, 6) + rect(x - 13, -h * 0.72, 9, h * 0.72, WOOD, 5);
  // Reaches past the middle of each post by 0.05 of w, so the beam rests on both of them.
  const beam = rect(-w * 0.27, -h * 0.74, w * 0.54, 24, DARK_WOOD, 12) + rect(-w * 0.27, -h * 0.74, w * 0.54, 10, WOOD, 5);
  // Offsets of a small pile: two logs 34 apart, which just touch as each is 17 in half width, and
  // a third 28 higher between them.
  const logs = [
    [0, 0],
    [34, 0],
    [17, -28],
  ].map(
    ([x, y]) =>
      oval(w * 0.2 + x!, -15 + y!, 17, 16, DARK_WOOD) +
      oval(w * 0.2 + x!, -15 + y!, 12, 11, '#f0c890') +
      oval(w * 0.2 + x!, -15 + y!, 5, 4, '#d9a060'),
  );
  // The path lies between the two rows of pines, and the gate stands before both.
  return (
    oval(0, 0, w * 0.5, 11, '#3b2a6b', 'opacity=".16"') +
    back.join('') +
    path(`M${-w * 0.17} 0Q${-w * 0.08} ${-h * 0.3} ${-w * 0.05} ${-h * 0.44}H${w * 0.05}Q${w * 0.08} ${-h * 0.3} ${w * 0.17} 0Z`, '#e8cfa2') +
    front.join('') +
    post(-w * 0.22) +
    post(w * 0.22) +
    beam +
    board(0, -h * 0.58, sign, '#8a5a3c', 34) +
    fromTheWoods('stump', -w * 0.3, 0, 0.9) +
    logs.join('')
  );
};

/** Things in the fields, in the hills and in the village. */
export const countryside: Record<string, Prop> = {
  hill: (w, h) => {
    // k stretches the outline sideways and top stretches it upwards. Each T mirrors the control
    // point before it, which keeps the slope free of corners where the curves join.
    const slope = (k: number, top: number) =>
      `M${-w * 0.5 * k} 0Q${-w * 0.4 * k} ${-h * 0.2} ${-w * 0.28 * k} ${-h * 0.55 * top}T${-w * 0.02} ${-h * top}Q${w * 0.16 * k} ${-h * 0.98 * top} ${w * 0.26 * k} ${-h * 0.6 * top}T${w * 0.5 * k} 0Z`;
    const bushes = [-0.36, -0.2, 0.02, 0.2, 0.37].map((at, i) => {
      // Scatters the bushes without chance, so the hill looks the same each time: the heights are
      // 18, 55, 32, 69 and 46.
      const y = -18 - ((i * 37) % 60);
      return oval(w * at, y, 34, 24, '#5fae4a') + oval(w * at - 7, y - 8, 22, 14, '#79c25c');
    });
    return (
      oval(w * 0.05, 0, w * 0.52, 18, '#3b2a6b', 'opacity=".16"') +
      path(slope(1, 1), '#86bb74') +
      path(
        `M${w * 0.02} ${-h}Q${w * 0.18} ${-h * 0.95} ${w * 0.26} ${-h * 0.6}T${w * 0.5} 0H${w * 0.14}Q${w * 0.2} ${-h * 0.5} ${w * 0.02} ${-h}Z`,
        '#73a869',
      ) +
      path(
        `M${-w * 0.2} ${-h * 0.72}Q${-w * 0.06} ${-h * 1.02} ${w * 0.06} ${-h * 0.97}Q${-w * 0.06} ${-h * 0.84} ${-w * 0.14} ${-h * 0.6}Z`,
        '#a6d08c',
      ) +
      bushes.join('')
    );
  },
  'wood gate': woodGate,
  railway: (w, h) => {
    // Each sleeper is 18 wide with 14 free on both sides, which makes the step of 46. At a width
    // of 230 five of them fill the bed evenly.
    const sleepers = Array.from({ length: Math.floor(w / 46) }, (_, i) => rect(-w / 2 + 14 + i * 46, -h * 0.78, 18, h * 0.62, '#a07a5c', 3)).join('');
    const rail = (y: number) => rect(-w / 2, y, w, 9, '#6f7290', 2) + rect(-w / 2, y, w, 3, '#b9bccb');
    // The rails come after the sleepers, so they run across them.
    return rect(-w / 2, -h, w, h, '#d8cbb8', 10) + rect(-w / 2, -h * 0.9, w, h * 0.82, '#cbbca8', 8) + sleepers + rail(-h * 0.66) + rail(-h * 0.32);
  },
  fence,
  'new fence': (w, h) =>
    `${g(0, -h + 46, fence(w, 46, {}))}${g(-w / 2 + 10, 0, fence(20, h, {}))}${g(w / 2 - 10, 0, fence(20, h, {}))}${fence(w, 46, {})}`,
  'new wall': fence,
  // One sail is drawn pointing up from 0,0 and turned four times, 90 degrees apart, so it pivots
  // at the hub. Its length of 104 does not follow h, so a small mill gets sails that are large for
  // it. The hub is drawn last and covers the inner ends.
  windmill: (w, h) =>
    shadow(w) +
    path(`M${-w * 0.26} 0L${-w * 0.17} ${-h * 0.62}H${w * 0.17}L${w * 0.26} 0Z`, '#fff3dc') +
    path(`M${w * 0.06} 0L${w * 0.05} ${-h * 0.62}H${w * 0.17}L${w * 0.26} 0Z`, '#e3d3bd') +
    path('M-18 0V-42Q0-60 18-42V0Z', DARK_WOOD) +
    rect(-12, -h * 0.42, 24, 28, '#a8d8ee', 12) +
    path(`M${-w * 0.21} ${-h * 0.6}Q0 ${-h * 0.86} ${w * 0.21} ${-h * 0.6}Z`, '#c8422f') +
    [20, 110, 200, 290]
      .map((turn) =>
        g(
          0,
          -h * 0.66,
          rect(-3, -104, 6, 104, DARK_WOOD, 2) + rect(3, -102, 22, 74, '#ffe9bd', 3) + line('M3-84H25M3-66H25M3-48H25', '#e0a94a', 2.5),
          turn,
        ),
      )
      .join('') +
    oval(0, -h * 0.66, 9, 9, '#5b6c9c'),
  barn: shed('#c8422f', '#e0795c'),
  'hay bales': (w, h) =>
    oval(4, 0, w / 2, 9, '#3b2a6b', 'opacity=".18"') +
    [
      [-0.24, 0],
      [0.24, 0],
      [0, -0.46],
    ]
      .map(([x, y]) =>
        g(
          w * x!,
          h * y!,
          rect(-w * 0.23, -h * 0.46, w * 0.46, h * 0.46, '#d9a648', 8) +
            rect(-w * 0.23, -h * 0.46, w * 0.46, h * 0.36, '#f0c868', 8) +
            line(`M${-w * 0.1} ${-h * 0.46}V0M${w * 0.1} ${-h * 0.46}V0`, '#b8823a', 3) +
            line(`M${-w * 0.18} ${-h * 0.3}h18M${w * 0.02} ${-h * 0.2}h16M${-w * 0.06} ${-h * 0.36}h12`, '#ffe08a', 2.4),
        ),
      )
      .join('') +
    line(`M${-w * 0.5} 0l8-14M${w * 0.46} 2l10-12M${w * 0.3} 4l4-12`, '#f0c868', 3),
  'milk cans': (w) =>
    [-0.3, 0.3, 0]
      .map((at, i) => g(w * at, i === 2 ? 8 : 0, oval(3, 0, 20, 5, '#3b2a6b', 'opacity=".2"') + g(-32, -58, herd['milk-can']!, 0, 2)))
      .join(''),
  // The tip of the roof lies at 1.06 of h, a little above the given height. The stone ring is
  // always 34 high, while the posts end at 0.3 of h.
  well: (w, h) =>
    shadow(w) +
    rect(-w * 0.42, -34, w * 0.84, 34, '#b9b3c4', 8) +
    oval(0, -34, w * 0.42, 13, '#d9d5e0') +
    oval(0, -34, w * 0.31, 9, '#4f7fa6') +
    [-1, 1].map((side) => rect(side * w * 0.36 - 4, -h * 0.86, 8, h * 0.56, DARK_WOOD, 3)).join('') +
    path(`M${-w * 0.54} ${-h * 0.78}L0 ${-h * 1.06}L${w * 0.54} ${-h * 0.78}Z`, '#c8422f') +
    rect(-9, -h * 0.62, 18, 16, WOOD, 3),
  sign: signpost,
  'sign board': signpost,
  'back door': (w, h) =>
    rect(-w / 2, -h, w, h, '#8fb0b8', 6) +
    rect(-w / 2 + 7, -h + 7, w - 14, h - 10, '#dff4f2', 4) +
    rect(-2, -h + 7, 4, h - 10, '#8fb0b8') +
    oval(10, -h * 0.46, 4, 4, '#5b6c9c'),
  greenhouse: (w, h) => {
    // The step uses w - 8, the width less one rib, so the seventh rib ends exactly at the right
    // edge. With w = 248 the ribs stand 40 apart.
    const ribs = Array.from({ length: 7 }, (_, i) => rect(-w / 2 + (i * (w - 8)) / 6, -h, 8, h, '#eefaf6', 4)).join('');
    // The glass is see-through, so the shadow and whatever is drawn behind the prop shine through
    // it.
    return (
      shadow(w) +
      rect(-w / 2, -h, w, h, '#c4ebe2', 40, 'opacity=".62"') +
      ribs +
      [0.25, 0.5, 0.75].map((at) => rect(-w / 2, -h * at, w, 6, '#eefaf6')).join('') +
      rect(-w / 2, -h, w, 12, '#8fd0c0', 6)
    );
  },
  'dog house': cottage('#c8422f', '#e3b681'),
  'water pool': (w, h) =>
    shadow(w) +
    rect(-w / 2, -h * 0.6, w, h * 0.6, '#a9a3b8', 14) +
    oval(0, -h * 0.62, w / 2, h * 0.3, '#c9c4d4') +
    oval(0, -h * 0.62, w * 0.44, h * 0.22, '#79c6e6') +
    oval(-w * 0.16, -h * 0.66, 18, 4, '#d8f2fb'),
  phonograph: (w, h) =>
    oval(2, 0, w * 0.4, 6, '#3b2a6b', 'opacity=".2"') +
    rect(-w * 0.34, -h * 0.38, w * 0.68, h * 0.38, '#a9764a', 6) +
    rect(-w * 0.38, -h * 0.42, w * 0.76, 8, DARK_WOOD, 3) +
    line(`M0 ${-h * 0.42}Q${w * 0.26} ${-h * 0.56} ${w * 0.06} ${-h * 0.66}`, '#e0a94a', 7) +
    path(`M${w * 0.1} ${-h * 0.6}L${-w * 0.4} ${-h}Q${-w * 0.5} ${-h * 0.66} ${-w * 0.2} ${-h * 0.56}Z`, '#ffc53a') +
    oval(-w * 0.36, -h * 0.78, 12, 24, '#e0a94a'),
  'pig house': cottage('#b5563f', '#f6c3cf'),
  'breeding house': cottage('#d9825b', '#fbeaa6'),
  'cooking pan': (w, h) =>
    shadow(w) +
    rect(-w * 0.4, -h * 0.34, w * 0.8, h * 0.34, '#b9746a', 8) +
    path(`M-18 0V-20Q0-34 18-20V0Z`, '#4a3346') +
    oval(0, -7, 11, 7, '#ff9a3d') +
    path(`M${-w * 0.48} ${-h * 0.44}H${w * 0.48}Q${w * 0.3} ${-h * 0.2} 0 ${-h * 0.2}T${-w * 0.48} ${-h * 0.44}Z`, '#5b5a78') +
    oval(0, -h * 0.44, w * 0.48, h * 0.11, '#77769a') +
    oval(0, -h * 0.44, w * 0.4, h * 0.08, '#e8b96a') +
    [-18, 8, 26].map((x, i) => line(`M${x} ${-h * 0.56}q7-10 0-20t0-${14 + i * 4}`, '#fff', 5, 'opacity=".6"')).join(''),
  // The feed is a smaller oval over the dark one, which leaves a ring as the rim.
  trough: (w, h) =>
    oval(2, 0, w * 0.5, 5, '#3b2a6b', 'opacity=".2"') +
    path(`M${-w / 2} ${-h * 0.6}H${w / 2}L${w * 0.38} 0H${-w * 0.38}Z`, WOOD) +
    oval(0, -h * 0.6, w / 2, 9, DARK_WOOD) +
    oval(0, -h * 0.62, w * 0.4, 6, '#e8b96a'),
  // The light arch lies inside the dark one and leaves it visible as an edge. A quadratic curve
  // only gets halfway to its control point, so the dark arch peaks at 0.46 of h and not 0.62,
  // which leaves room for the sign at 0.56. The remainder puts the bushes at 0.1 and 0.3 of h in
  // turn.
  cave: (w, h, { sign }) =>
    shadow(w) +
    path(
      `M${-w / 2} 0Q${-w * 0.48} ${-h * 0.5} ${-w * 0.26} ${-h * 0.72}T0 ${-h}Q${w * 0.2} ${-h * 0.96} ${w * 0.3} ${-h * 0.66}T${w / 2} 0Z`,
      '#a59aa8',
    ) +
    path(
      `M${w * 0.08} ${-h * 0.98}Q${w * 0.24} ${-h * 0.9} ${w * 0.32} ${-h * 0.62}T${w / 2} 0H${w * 0.26}Q${w * 0.3} ${-h * 0.5} ${w * 0.08} ${-h * 0.98}Z`,
      '#8d8195',
    ) +
    path(`M${-w * 0.17} 0V${-h * 0.3}Q0 ${-h * 0.62} ${w * 0.17} ${-h * 0.3}V0Z`, '#4f4459') +
    path(`M${-w * 0.12} 0V${-h * 0.26}Q0 ${-h * 0.5} ${w * 0.12} ${-h * 0.26}V0Z`, '#ffd9a0') +
    [-0.38, -0.3, 0.28, 0.38]
      .map(
        (at, i) => oval(w * at, -h * (0.1 + 0.2 * (i % 2)), 44, 32, '#ff9fbd') + oval(w * at - 8, -h * (0.1 + 0.2 * (i % 2)) - 8, 28, 18, '#ffc4d6'),
      )
      .join('') +
    (sign ? board(0, -h * 0.56, sign, '#a8352a', 36) : ''),
  'planting spot': (w) =>
    oval(0, -12, w * 0.48, 20, '#cdb083') +
    oval(0, -13, w * 0.4, 15, '#a9764a') +
    line('M0-14v-14m0 4q-12-2-12-12q12 0 12 10m0-2q0-12 12-14q0 12-12 14', '#5fae4a', 4),
  'money tree': (w, h) => {
    // Each coin hangs 0.09 of h above the one before, from 0.5 to 0.86, while the list sets its
    // place sideways. The darker square makes the hole.
    const coins = [-0.3, -0.08, 0.16, 0.32, 0.02]
      .map((at, i) => oval(w * at, -h * (0.5 + 0.09 * i), 9, 9, '#ffc53a') + rect(w * at - 3, -h * (0.5 + 0.09 * i) - 3, 6, 6, '#dd9322', 1))
      .join('');
    // The coins have to follow the crown, or the leaves would cover them.
    return (
      shadow(w * 0.7) +
      path('M-9 0Q-4-40-8-70H10Q6-40 12 0Z', '#9a6a4c') +
      oval(-w * 0.22, -h * 0.56, w * 0.26, h * 0.18, '#4f9d3c') +
      oval(w * 0.22, -h * 0.56, w * 0.27, h * 0.19, '#5fae4a') +
      oval(0, -h * 0.74, w * 0.32, h * 0.24, '#6fbf4f') +
      oval(-12, -h * 0.8, w * 0.18, h * 0.12, '#9ad97a') +
      coins
    );
  },
};
