import { windowDialog } from '@/kit/screens';
import { area, deco, group, image, mainButton, row, say, text } from '@/kit/words';

/** News about an employee: the face in a turning light, what has changed, and a line of text. */
export const staffNews = (title: string, button: string) =>
  windowDialog({ title, width: 440, closable: false, gap: 12 }, [
    area({ width: 200, height: 170 }, [
      group('nodeLight', deco('rays'), { x: 0, y: 0 }),
      image('spriteHead', { width: 145, height: 167 }, { x: 0, y: 0 }),
    ]),
    group('nodeChange', row([image('spriteLast', 44), say('→', 'name'), image('spriteCur', 56)], { gap: 12 })),
    text('labelNews', 'body', { width: 370, textAlign: 'center' }),
    mainButton('buttonSure', button, { width: 190, height: 56 }),
  ]);
