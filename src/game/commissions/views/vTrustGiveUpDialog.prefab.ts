/*
 * Lays out the question beside the neighbour's face, with the two answers in a row below.
 */
import { windowDialog } from '@/kit/screens';
import { dangerButton, image, plainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '放弃委托', width: 460, gap: 16 }, [
  row([image('spriteIconHaed', 92), text('labelDesc', 'body', { width: 290 })], { gap: 16 }),
  row([plainButton('buttonBack', '再想想', { width: 150, height: 52 }), dangerButton('buttonGiveUp', '放弃', { width: 150, height: 52 })], {
    gap: 16,
  }),
]);
