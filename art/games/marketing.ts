/*
 * Builds three pictures for advertising a district: an evening street, a man in a dumpling costume
 * and a tilted stamp. Each is one SVG string layered from back to front. The costume draws the
 * same person twice, once for the limbs and once for the face in its opening.
 */
import { skyline } from '../gen/city';
import { person } from '../gen/person';
import { shop } from '../gen/shops';
import { g, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';

// ——— the evening street for an advertisement

const evening = (() => {
  const [wide, high, foot] = [1440, 576, 352] as const;
  // Sky and skyline reach below the ground line on purpose, since the street is painted over them
  // from 348 down. The paving lines fan out from the middle, 720: a line that starts at -20 ends
  // at -740 * 1.6 + 720 = -464, while one from 760 ends at 784.
  return drawn(
    wide,
    high,
    '<linearGradient id="dusk" x2="0" y2="1"><stop offset="0" stop-color="#5a58a0"/><stop offset=".6" stop-color="#c07fa6"/><stop offset="1" stop-color="#ffbd94"/></linearGradient>' +
      rect(0, 0, wide, 440, 'url(#dusk)') +
      g(0, 300, skyline(wide, 6, '#6c6bab', '#ffd48a', 190)) +
      g(700, foot, shop('kite', 1)) +
      g(1010, foot, shop('wonton', 2)) +
      rect(0, foot - 4, wide, high, '#cdb4c4') +
      [382, 430, 500].map((y) => line(`M0 ${y}H${wide}`, '#b79bb4', 3)).join('') +
      many(20, (i) => line(`M${i * 78 - 20} ${foot - 4}L${(i * 78 - 740) * 1.6 + 720} ${high}`, '#b79bb4', 3)) +
      oval(1110, 430, 260, 70, '#ffe0a0', 'opacity=".45"'),
  );
})();
/** 小盛, who advertises the new district in a dumpling costume. */
const suit = (() => {
  const { xiaosheng } = cast;
  // One outline serves twice. The darker copy is 3 percent larger and sits 8 lower, so it shows as
  // a shaded rim.
  const dough = (color: string) =>
    path(
      'M-124-104C-146-76-126-52-92-62C-74-38-28-34 0-42C30-32 76-38 92-62C124-52 146-78 122-106C134-152 106-194 62-208C78-230 66-254 42-244C36-264 10-264 2-246C-10-264-36-262-40-242C-66-250-78-228-60-208C-108-190-134-148-124-104Z',
      color,
    );
  // The dough hides the head of the first figure, and a second figure is drawn into the opening.
  // Its clip is 5 smaller than the oval beneath, which leaves a rim around the face. The mitts
  // come last, mirrored by `side`.
  return drawn(
    320,
    340,
    g(
      160,
      326,
      oval(0, -2, 66, 10, C.shade, 'opacity=".22"') +
        person(xiaosheng!, { legF: [34, -10], legB: [-36, 10], armF: [-100, -12], armB: [112, 22] }, 'happy') +
        g(0, 8, dough('#e2c498'), 0, 1.03) +
        dough('#fff3da') +
        line('M-58-206C-40-192-30-186-24-172M-20-212C-16-198-14-192-12-180M22-212C18-198 16-192 14-180M58-204C42-192 34-186 28-174', '#dcbf94', 5) +
        line('M-106-92q10 14 26 14M104-92q-10 14-26 14M-70-64q14 10 32 10M70-64q-14 10-32 10', '#e6cba2', 5) +
        oval(2, -124, 62, 58, '#e0bf92') +
        `<clipPath id="peep">${oval(2, -124, 57, 53, '#000')}</clipPath><g clip-path="url(#peep)">${rect(-70, -190, 150, 130, '#5a3a4a')}${g(-2, 56, person(xiaosheng!, {}, 'happy'), 0, 0.94)}</g>` +
        [-1, 1]
          .map((side) =>
            g(
              side * 116,
              -160,
              rect(-12, -44, 24, 52, '#ffffff', 11) + oval(0, -50, 14, 14, '#ffd2a6') + oval(side * -10, -44, 6, 7, '#f4bd8c'),
              side * 26,
            ),
          )
          .join(''),
    ),
  );
})();
const stamp = drawn(
  132,
  66,
  g(66, 33, rect(-54, -22, 108, 44, 'none', 10, `stroke="${C.tomato}" stroke-width="5"`) + text(0, 10, '已定制', 27, C.tomato), -9),
);

/** The marketing of the new district, as `game/marketing/<name>`. */
export default { evening, suit, stamp } satisfies Record<string, Drawing>;
