import { Node } from '@/engine/node';
import { RichText } from '@/engine/richText';
import { name } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { bubble, icon, say, touchable } from '@/kit/words';

const words: Piece<{ richTextSeriesTaskTip: RichText }> = piece(() => {
  const node = new Node();
  node.color = color.ink;
  const text = node.addComponent(RichText);
  text.set({ fontSize: 16, maxWidth: 320 });
  return name(node, 'richTextSeriesTaskTip', text);
});

/** The tip that a story can begin nearby. A tap leads there. */
export const seriesTip = touchable(
  'nodeSeriesTaskTip',
  bubble('panelSmall', [icon('speech-balloon', 24), words, say('前往', 'note', { size: 14, color: color.plate })], {
    row: true,
    gap: 8,
    padding: { left: 14, right: 16, top: 9, bottom: 14 },
  }),
  // Below the tips under the clock, so that none covers it.
  { x: 0, y: 144, anchor: 'LT', hidden: true },
);
