/*
 * Lays out one message above three answer buttons. The names given here become the typed fields
 * that the dialog class fills. Message text and answers start without content, because they are
 * set anew for each message.
 */
import { windowDialog } from '@/kit/screens';
import { area, column, group, inset, plainButton, spot, text } from '@/kit/words';

/**
 * Text boxes take 560 - 40 = 520, which fits between paddings of 16.
 */
const WIDTH = 560;
const SAYS = { width: WIDTH - 40, height: 46, size: 17 } as const;

/** Messages that viewers write between two streams, shown one after the other. */
export default windowDialog({ title: '留言', keeper: { who: 'Streamer', says: '一句一句回，都是真人。' }, width: 640, gap: 12 }, [
  text('labelCount', 'note'),
  inset(
    [area({ width: WIDTH - 40, height: 36 }, [spot('nodeWho', { x: 0, y: 0 })]), text('labelMessage', 'body', { width: WIDTH - 40, height: 84 })],
    { width: WIDTH, gap: 6, padding: 16 },
  ),
  group(
    'nodeAnswers',
    column(
      [
        plainButton('buttonAnswer1', ' ', { ...SAYS, label: 'labelAnswer1' }),
        plainButton('buttonAnswer2', ' ', { ...SAYS, label: 'labelAnswer2' }),
        plainButton('buttonAnswer3', ' ', { ...SAYS, label: 'labelAnswer3' }),
      ],
      { gap: 8 },
    ),
  ),
]);
