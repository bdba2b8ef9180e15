/*
 * Lays out the window for a find: turning rays with pictures before them, a text and two buttons.
 * It can't be closed otherwise, so the player has to choose. The dialog class reaches the parts by
 * the names given here.
 */
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { turning } from '@/kit/turning';
import { area, blueButton, image, mainButton, picture, row, text } from '@/kit/words';

export default windowDialog({ title: '坑里有东西', closable: false, width: 500, gap: 14 }, [
  area({ width: 220, height: 170 }, [
    turning(image('nodeLight', 210, { ...here, path: '2d/ui/kit/rays' })),
    picture('game/mapElement/bury3', { width: 168, height: 77, x: 0, y: -40 }),
    picture('icon/red-question-mark', { width: 62, height: 62, x: 0, y: 18 }),
  ]),
  text('labelDesc', 'body', { width: 420, textAlign: 'center' }),
  row([blueButton('buttonContinue', '接着挖', { width: 190 }), mainButton('buttonQuit', '就它了', { width: 190 })], { gap: 18 }),
]);
