import { beasts } from '../animals/beasts';
import { birdParts, birds } from '../animals/birds';
import { beastFaces, drawHead, headSize, moodThings } from '../animals/faces';
import { g, line, oval, path, rect } from '../gen/svg';

const coats = ['cow', 'cowPied', 'cowBrown', 'sheep', 'sheepPied', 'sheepBrown'];
/** What an animal wears to show its quality, from the worst to the best. */
const worn = ['silly', '', 'rosette', 'wreath', 'crown'] as const;

/** Draws the portrait of an animal. */
function portrait(coat: string, lv: number, bShe: boolean, bChild: boolean): string {
  const beast = beasts[coat]!;
  const size = headSize[beast.kind];
  const thing = worn[lv - 1]!;
  const bare = { ...beast, ...(bChild && { wears: undefined }) };
  const grown = !bChild && beast.kind === 'sheep' ? moodThings.horns : '';
  const head =
    g(0, 0, drawHead(bare, beastFaces.head), 0, 1 / size) +
    (bShe ? moodThings.bow : grown) +
    g(8, -36, thing ? g(0, 0, moodThings[thing], 0, thing === 'silly' ? 1 : 0.9) : '', -7);
  return g(13.6, bChild ? 22 : 21, head, 0, bChild ? 0.25 : 0.285);
}
const hen = (name: string): string => {
  const { trunk, head, wing, leg } = birdParts(birds[name]!);
  return g(13, 28, g(-6, -26, leg) + g(10, -26, leg) + g(0, -50, trunk) + g(26, -76, head) + g(4, -54, wing), 0, 0.225);
};

/** Icons of the ranch's animals, and of their products. */
export const herd: Record<string, string> = {
  ...Object.fromEntries(
    coats.flatMap((coat) =>
      worn.flatMap((_, i) =>
        [true, false].flatMap((bShe) =>
          [true, false].map((bChild) => [
            `herd-${coat}-${i + 1}-${bShe ? 'she' : 'he'}${bChild ? '-child' : ''}`,
            portrait(coat, i + 1, bShe, bChild),
          ]),
        ),
      ),
    ),
  ),
  hen: hen('chicken'),
  'hen-speckled': hen('chickenSpeckled'),
  'milk-can':
    path('M7 29V14C7 10 11 9 11 6H21C21 9 25 10 25 14V29Z', '#b8c2d6') +
    path('M19 6H21C21 9 25 10 25 14V29H19Z', '#9aa6c0') +
    oval(16, 5.6, 6, 2.4, '#fff') +
    rect(7, 21, 18, 2.6, '#8f9ab6') +
    line('M7 14C2 14 2 20 7 20M25 14C30 14 30 20 25 20', '#8f9ab6', 1.8) +
    rect(9.4, 12, 2.6, 9, '#e8eef8', 1.3),
  fleece:
    [
      [8, 21, 6.4],
      [24, 21, 6.4],
      [16, 21, 7.4],
      [11, 14, 6.2],
      [21, 14, 6],
      [16, 10, 5.4],
    ]
      .map(([x, y, r]) => oval(x!, y! + 1.2, r!, r! * 0.9, '#dcd0d8') + oval(x!, y!, r!, r! * 0.9, '#fff8ee'))
      .join('') + line('M9 14q2.500 2.500 5 0M17 20q2.500 2.500 5 0M13 8.500q2 2 4 0', '#d8c8d0', 1.2),
};
