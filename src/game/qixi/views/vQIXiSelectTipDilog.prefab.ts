/*
 * Lays out the window that asks the player to confirm a partner. Portrait and words stay empty
 * until the dialog fills them for the chosen woman.
 */
import { windowDialog } from '@/kit/screens';
import { image, mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '说好了？', width: 460, gap: 14, red: true }, [
  image('spriteFace', { width: 140, height: 161 }),
  text('labelWords', 'body', { width: 380, textAlign: 'center' }),
  row([plainButton('buttonLater', '再想想', { width: 150, height: 54 }), mainButton('buttonOk', '说好了', { width: 180, height: 58 })], { gap: 16 }),
]);
