import { dark, light, line, oval, path } from '../gen/svg';

interface Cloak {
  /** The part of a cloak behind the body: `hanging` while the person stands, `blown` while they run. */
  hanging: string;
  blown: string;
  /** The clasp in front of the chest. */
  clasp: string;
}

const HANGING = 'M-32-4C-46 26-54 66-56 106C-36 116-22 108-6 115C12 108 30 116 50 106C48 66 42 26 30-4Z';
const BLOWN = 'M-30-6C-62 2-104 30-140 74C-122 86-112 78-104 92C-90 86-78 92-70 106C-46 98-30 104-14 100C4 70 20 30 28-4Z';
const COLLAR = 'M-34-10C-20 4 20 4 34-10L30 6C14 18-14 18-30 6Z';

const cape = (color: string): Cloak => ({
  hanging: path(HANGING, color) + path('M-6 115C12 108 30 116 50 106C48 66 42 26 30-4H8C14 40 8 80-6 115Z', dark(color, 0.2)),
  blown: path(BLOWN, color) + path('M-104 92C-90 86-78 92-70 106C-46 98-30 104-14 100C4 70 20 30 28-4L2-5C-20 40-60 74-104 92Z', dark(color, 0.2)),
  clasp: path(COLLAR, light(color, 0.18)) + oval(2, 9, 7, 7, '#ffc53a') + oval(2, 9, 3, 3, '#ffe9a8'),
});

/** A cloak of straw in three layers, as farmers wear it in the rain. */
const straw = ((): Cloak => {
  const face = '#c9a45c';
  const blades = (from: number, to: number, lean: number) =>
    line(Array.from({ length: 9 }, (_, i) => `M${-36 + i * 9 + lean * 0.4} ${from}L${-42 + i * 10.5 + lean} ${to}`).join(''), dark(face, 0.28), 3);
  return {
    hanging: path(HANGING, face) + blades(8, 40, 0) + blades(46, 76, 0) + blades(82, 108, 0),
    blown: path(BLOWN, face) + blades(14, 40, -26) + blades(46, 70, -52),
    clasp: path(COLLAR, light(face, 0.2)) + line('M-6 8L2 22M8 8L2 22', '#8a5a3c', 4),
  };
})();

/** Cloaks round the shoulders. The origin lies between the shoulders. */
export const cloaks: Record<string, Cloak> = { red: cape('#e0402f'), violet: cape('#7a5ac0'), storm: cape('#3f7fb8'), straw };
