import { dark, light, line, oval, path, rect } from '../gen/svg';

// Cars from above, 120 long and 50 wide, driving to the right. The game turns the same drawing to every angle. Shadow and lower edge always point
// down on the screen, so they are separate pictures under the car.

const HULL = 'M-60-15C-60-22-55-25-47-25H40C52-25 60-19 60-11V11C60 19 52 25 40 25H-47C-55 25-60 22-60 15Z';
const GLASS = '#a8dcee';
const TYRE = '#3a3450';

/** The outline of a car in white. The game tints it: dark for the shadow on the ground, and in the car's colour for its lower edge. */
export const hull = path(HULL, '#ffffff');
export const wheel = rect(-10, -5, 20, 10, TYRE, 3);

export const roofSign = (words: string, color: string): string =>
  rect(-20, -18, 40, 38, dark(color, 0.3), 5) + rect(-20, -20, 40, 38, color, 5) + words;

/** Draws a car without its wheels and lights. */
export function body(color: string, more = ''): string {
  const deep = dark(color, 0.22);
  return (
    path(HULL, color) +
    path('M-47-25H40C52-25 60-19 60-11V-8C58-16 50-20 40-20H-47C-53-20-57-18-60-14V-15C-60-22-55-25-47-25Z', light(color, 0.5)) +
    (color === '#fffaf0' ? rect(-60, -5, 120, 10, '#4a9ad0') : '') +
    path('M12-20C20-20 27-19 31-17C35-9 35 9 31 17C27 19 20 20 12 20C16 10 16-10 12-20Z', GLASS) +
    path('M18-19.500L25-18.500C28-12 29-5 29 1L19 9C20 0 20-10 18-19.500Z', '#fff', 'opacity=".45"') +
    path('M-34-18C-38-10-38 10-34 18L-27 20C-30 10-30-10-27-20Z', GLASS) +
    rect(-26, -22, 36, 4, GLASS, 2) +
    rect(-26, 18, 36, 4, GLASS, 2) +
    rect(-28, -17.5, 41, 35, light(color, 0.26), 8) +
    rect(-25, -15, 35, 5, '#fff', 2.5, 'opacity=".4"') +
    line('M40-14C46-8 46 8 40 14', deep, 2) +
    oval(19, -27.5, 4, 3, deep) +
    oval(19, 27.5, 4, 3, deep) +
    rect(53, -20, 6, 9, '#fff6c8', 3) +
    rect(53, 11, 6, 9, '#fff6c8', 3) +
    rect(-61, -21, 5.5, 11, '#c8402f', 2.5) +
    rect(-61, 10, 5.5, 11, '#c8402f', 2.5) +
    more
  );
}

const pair = (draw: (side: 1 | -1) => string): string => draw(-1) + draw(1);
export const brakeLights = pair(
  (side) => oval(-62, 15 * side, 13, 10, '#ff5a3c', 'opacity=".45"') + rect(-61, 15.5 * side - 5.5, 5.5, 11, '#ff4a33', 2.5),
);
export const reversingLights = pair((side) => oval(-61, 6 * side, 8, 6, '#fff', 'opacity=".4"') + rect(-61, 6 * side - 3, 5, 6, '#fff', 2));
/** Draws the turn signals at one side of a car, as seen by the driver. 1: right. −1: left. */
export const signal = (side: 1 | -1): string =>
  [
    [53, 17],
    [-56, 18],
  ]
    .map(([x, y]) => oval(x!, y! * side, 11, 9, '#ffb02e', 'opacity=".45"') + oval(x!, y! * side, 5, 4.5, '#ffd76a'))
    .join('');
