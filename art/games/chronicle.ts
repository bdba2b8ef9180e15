import * as city from '../gen/city';
import { g, line, many, mix, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

// The picture with which a new chapter of the town begins: the first morning, with the town's book on a window sill. The sky goes on to both sides
// for wide screens.
const [WIDE, HIGH] = [1440, 660] as const;
const MIDDLE = WIDE / 2;
const PAPER = '#fffaf0';
const lines = (x: number, y: number, width: number, count: number): string =>
  many(count, (i) => rect(x, y + i * 26, width - (i % 3) * 34, 4, '#e9dcc4', 2));

const timeChangeBg = drawn(
  WIDE,
  HIGH,
  many(22, (i) => rect(0, i * 20, WIDE, 21, mix('#ffb37a', '#fff0cf', i / 21))) +
    many(14, (i) => path(`M${MIDDLE} 400L${-300 + i * 150} -60H${-230 + i * 150}Z`, '#fff', 'opacity=".28"')) +
    oval(MIDDLE, 400, 120, 120, '#ffe08a') +
    g(0, 430, city.skyline(WIDE, 5, '#f2a98a', '#fbd9b4', 200)) +
    city.cloud(170, 110, 1.1) +
    city.cloud(1190, 90, 0.9) +
    rect(0, 430, WIDE, 230, '#c98d5c') +
    rect(0, 430, WIDE, 12, '#e8b47c') +
    many(5, (i) => line(`M0 ${482 + i * 44}H${WIDE}`, '#b67a4b', 3)) +
    // The book
    g(
      MIDDLE,
      294,
      rect(-410, -146, 820, 296, C.shade, 20, 'opacity=".25"') +
        rect(-408, -150, 816, 288, '#c4543f', 18) +
        rect(-392, -138, 392, 262, '#f4ead6', 10) +
        rect(0, -138, 392, 262, '#f4ead6', 10) +
        rect(-388, -142, 386, 262, PAPER, 10) +
        rect(2, -142, 386, 262, PAPER, 10) +
        lines(-350, -96, 300, 7) +
        rect(-7, -142, 14, 264, '#eadcc2'),
    ),
);
const leaf = drawn(380, 250, rect(0, 0, 380, 250, '#eadfc9', 8) + rect(0, 0, 376, 247, PAPER, 8) + lines(40, 160, 300, 3));

export default { timeChangeBg, leaf } satisfies Record<string, Drawing>;
