/*
 * Lays out the window for a found letter; the dialog class fills the three texts when it opens. It
 * isn't closable, so the button is the way out.
 */
import { windowDialog } from '@/kit/screens';
import { inset, mainButton, text } from '@/kit/words';

/**
 * With 20 of padding on both sides the sheet takes 440 of the window's 500.
 */
const WIDE = 400;

/** The sheet of a lost letter. */
export default windowDialog({ title: '捡到一封信', width: 500, closable: false, gap: 16, keeper: { who: 'role', says: '', face: 'talk' } }, [
  inset(
    [
      text('labelTo', 'title', { width: WIDE, textAlign: 'left' }),
      text('labelContent', 'body', { width: WIDE, textAlign: 'left' }),
      text('labelFrom', 'label', { width: WIDE, textAlign: 'right' }),
    ],
    { gap: 10, padding: 20 },
  ),
  mainButton('buttonOk', '折好放回去', { width: 200, height: 56 }),
]);
