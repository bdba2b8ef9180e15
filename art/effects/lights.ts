import { hats } from '../gen/hats';
import { person } from '../gen/person';
import { g, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { cast } from '../people/cast';
import { centred, type Drawing } from '../picture';
import { thing } from '../things/thing';

const SIZE = 205;
const [GOLD, CREAM, RED, PINK] = ['#ffc53a', '#fff3b0', '#ff5a3f', '#ff8fb0'];

const icon = (name: string, size = SIZE): Drawing => centred(size + 10, size + 10, thing(name, 0, 0, size));
const star = (x: number, y: number, size: number, color = GOLD): string =>
  g(x, y, path('M0-11L3.300-4L11-3L5.300 2.400L6.800 10L0 6.200L-6.800 10L-5.300 2.400L-11-3L-3.300-4Z', color), 0, size);
/** Draws sparks between two circles, `near` and `far` from the middle. */
const sparks = (amount: number, near: number, far: number, colors: readonly string[]): string => {
  const chance = rng(amount);
  return many(amount, (i) => {
    const [turn, at] = [(2 * Math.PI * (i + 0.6 * chance())) / amount, near + (far - near) * chance()];
    return oval(Math.cos(turn) * at, Math.sin(turn) * at, 4, 4, colors[i % colors.length]!);
  });
};
/** Draws a person's head, with its middle at x, y. */
const head = (who: keyof typeof cast, x: number, y: number, size: number): string =>
  `<svg x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}" viewBox="-80 -283 160 160">${person(cast[who]!)}</svg>`;

/** Draws a house with light in all its windows. */
const house = (x: number, width: number, height: number, roof: string, wall: string): string => {
  const floors = Math.floor((height - 14) / 34);
  const windows = many(floors, (floor) =>
    many(Math.floor(width / 30), (i) => rect(x + 9 + i * 29, -height + 16 + floor * 34, 17, 19, floor % 2 === i % 2 ? GOLD : CREAM)),
  );
  return (
    path(`M${x - 8} ${-height}L${x + width / 2} ${-height - 36}L${x + width + 8} ${-height}Z`, roof) +
    line(`M${x} 0V${-height}M${x + width} 0V${-height}`, wall, 6) +
    windows
  );
};

/** A picture in the sky. `stands`: seconds until its lights begin to fall. */
export type LightPicture = Drawing & { stands?: number };
/** Returns the picture of a secret firework, which follows when others are launched in a certain order. It stays in the sky longer. */
const secret = (drawing: Drawing): LightPicture => ({ ...drawing, stands: 3.6 });

/** Pictures that fireworks draw into the sky. Each becomes some hundred lights, so only large, bright shapes can be recognised. */
export const lights: Record<string, LightPicture> = {
  cat: icon('cat-face'),
  baozi: icon('baozi'),
  dog: icon('dog-face'),
  umbrella: icon('umbrella'),
  bike: icon('bicycle', 250),
  fish: icon('tropical-fish'),
  heart: icon('heart-with-arrow'),
  rabbit: icon('rabbit-face'),
  stars: centred(250, 250, star(0, 4, 8.6) + sparks(34, 96, 122, [CREAM, GOLD, PINK, '#9fd8ff'])),
  // The character 福, luck. It stands upside down, as at New Year, because 倒 (upside down) sounds like 到 (arrived).
  luck: centred(245, 245, g(0, 0, rect(-82, -82, 164, 164, RED, 6), 45) + g(0, 0, text(0, 52, '福', 148, '#ffe066'), 180)),
  willow: centred(
    280,
    270,
    many(17, (i) => {
      const at = (i - 8) / 8;
      return line(`M${at * 16}-112Q${at * 96}-138 ${at * 130} ${-34 + 128 * (1 - Math.abs(at)) + 22 * (i % 2)}`, i % 2 ? GOLD : CREAM, 5);
    }),
  ),
  town: centred(430, 260, text(0, 62, '永兴', 184, GOLD) + sparks(64, 185, 210, [RED, PINK, CREAM, '#8fe0b8'])),
  dragon: secret(icon('dragon', 350)),
  // The pupils are black, so that no lights are placed there.
  lion: secret(centred(340, 330, g(0, 258, hats.lion(RED, GOLD).replaceAll('#33304a', '#000000'), 0, 1.95))),
  train: secret(centred(420, 330, thing('locomotive', 20, 60, 270) + text(-80, -70, '家', 110, CREAM))),
  family: secret(
    centred(
      400,
      380,
      head('NPCFather', -86, -86, 178) + head('NPCMother', 86, -86, 178) + head('role', -86, 90, 178) + head('NPCSister', 86, 90, 178),
    ),
  ),
  dinner: secret(
    centred(380, 340, thing('pot-of-food', 0, 40, 300) + line('M-60-120q-16-16 0-32t0-32M0-130q-16-16 0-32M60-120q-16-16 0-32t0-32', CREAM, 9)),
  ),
  night: secret(
    centred(
      470,
      330,
      g(
        0,
        140,
        house(-215, 92, 84, RED, '#b9a0ff') +
          house(-108, 62, 152, '#5fc0ff', '#b9a0ff') +
          house(-26, 92, 118, '#ff9a3d', '#b9a0ff') +
          house(84, 62, 186, PINK, '#b9a0ff') +
          house(162, 62, 84, '#6fe08f', '#b9a0ff'),
      ) +
        oval(-140, -105, 38, 38, CREAM) +
        star(-30, -120, 1.6) +
        star(30, -70, 1.2, CREAM) +
        star(190, -60, 1.7),
    ),
  ),
};
