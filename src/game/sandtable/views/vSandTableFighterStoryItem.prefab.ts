/*
 * Lays three looks of a chapter over each other at the same spot, each with its own label.
 */
import { color } from '@/kit/style';
import { area, bubble, group, text, touchable } from '@/kit/words';

/**
 * Equals the `cell` size of the list in the story dialog.
 */
const SIZE = { width: 234, height: 44 } as const;
/**
 * Starts hidden, so nothing shows until `fillData` turns on a look.
 */
const look = <const N extends string, const L extends string>(field: N, label: L, skin: string, ink: number) =>
  group(field, bubble(skin, [text(label, 'title', { color: ink })], { ...SIZE, justify: 'center', padding: 0 }), { x: 0, y: 0, hidden: true });

/** A chapter: open, chosen, or still locked. */
export default touchable(
  'buttonChapter',
  area(SIZE, [
    look('nodeOpen', 'labelOpen', 'tab', color.ink),
    look('nodeSelect', 'labelSelct', 'tabOn', color.white),
    look('nodeLock', 'labelLock', 'cardOff', color.ink2),
  ]),
);
